import { Common } from '../../core/Common';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import type { GuideEvent } from './GuideEvents';

/** Tells the server which step of the tutorial is done. */
export class GuideCommand implements ICommand<GuideEvent> {
  execute({ id, step }: GuideEvent): void {
    console.log('第一次：', id, step);
    Common.service.send(RmList.GUIDE_COMPLETE, { id, step }, this.result, this);
  }

  result(ok: boolean): void {
    if (ok) console.log('第二次');
  }
}
