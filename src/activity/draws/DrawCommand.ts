import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { CommandNumber } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ActivityData } from '../ActivityData';
import { DrawData } from './DrawData';

/** What an event asks for when somebody draws. */
export interface Draw {
  activity: number;
  times: number;
  /** How often he had drawn before. */
  used: number;
  request: CommandNumber;
  payload: object;
}

/** Draws at a wheel of an event, whichever it is. */
export class DrawEvent extends mvcEvent<Draw>('DrawEvent') {}

/** The answer names what was won, by its goods: one for each draw, or a single one. */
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
    // The server may have told of it before it answers.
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
