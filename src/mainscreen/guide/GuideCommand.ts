import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import type { GuideEvent } from './GuideEvents';

/** Tells the server which step of the tutorial is done. */
export class GuideCommand extends ServerCommand<GuideEvent> {
  command = RmList.GUIDE_COMPLETE;

  override payload({ id, step }: GuideEvent) {
    console.log('第一次：', id, step);
    return { id, step };
  }

  done(): void {
    console.log('第二次');
  }
}
