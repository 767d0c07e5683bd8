import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { CommandNumber } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ActivityData } from '../ActivityData';
import { DrawData } from './DrawData';

/** The details of one tap on a draw button. */
export interface Draw {
  activity: number;
  times: number;
  /** How many draws the player had used before. */
  used: number;
  request: CommandNumber;
  payload: object;
}

/** Draws at the wheel of any event. */
export class DrawEvent extends mvcEvent<Draw>('DrawEvent') {}

/** Sends the draw. The reply holds the ids of the goods that were won: a list, or a single id. */
export class DrawCommand extends ServerCommand<DrawEvent, readonly number[] | number | undefined> {
  command = ({ data }: DrawEvent) => data!.request;
  override readonly goesOut = 'alone';

  override payload({ data }: DrawEvent) {
    return data!.payload;
  }

  done(won: readonly number[] | number | undefined, { data }: DrawEvent): void {
    if (won === undefined) return;
    const { activity, times, used } = data!;
    const state = ActivityData.instance.actList[activity];
    // The server may already have pushed the new count before this reply.
    if (state && (state.useCnt ?? 0) === used) {
      state.useCnt = used + times;
      if (state.cnt) state.cnt = Math.max(0, state.cnt - times);
    }
    DrawData.instance.tell(activity, [won].flat().map(Number));
    ActivityData.instance.update++;
    HongDianData.instance.update++;
  }

  override refused(): void {
    DrawData.instance.update++;
  }
}
