import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { SquareState } from './MaoXianData';

/** Asks for the board. */
export class MaoXianEvent extends mvcEvent('MaoXianEvent') {}

/** Goes to a square. */
export class MaoXianTanSEvent extends mvcEvent<{ gridId: number }>('MaoXianTanSEvent') {}

/** Does what is to be done on a square; for a pet `param` 1 is with bait. */
export class MaoXianChuFEvent extends mvcEvent<{ gridId: number; param: 0 | 1 }>('MaoXianChuFEvent') {}

/** Steps back from a monster. */
export class MaoXianChongZhEvent extends mvcEvent<{ gridId: number }>('MaoXianChongZhEvent') {}

/** Returns to the board before this one. */
export class MaoXianBackEvent extends mvcEvent('MaoXianBackEvent') {}

/** A square has changed; `result` tells how a capture has ended. */
export class MaoXianChangeEvent extends pushEvent<{
  gridId: number;
  state: SquareState;
  result?: number;
  reward?: string;
}>('core.MaoXianChangeEvent') {}
