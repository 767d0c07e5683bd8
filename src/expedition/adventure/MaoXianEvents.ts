import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { SquareState } from './MaoXianData';

/** Requests the board. */
export class MaoXianEvent extends mvcEvent('MaoXianEvent') {}

/** Goes to a square. */
export class MaoXianTanSEvent extends mvcEvent<{ gridId: number }>('MaoXianTanSEvent') {}

/** Does what there is to do on a square. For a pet, a `param` of 1 uses bait. */
export class MaoXianChuFEvent extends mvcEvent<{ gridId: number; param: 0 | 1 }>('MaoXianChuFEvent') {}

/** Steps back from a monster. */
export class MaoXianChongZhEvent extends mvcEvent<{ gridId: number }>('MaoXianChongZhEvent') {}

/** Returns to the previous board. */
export class MaoXianBackEvent extends mvcEvent('MaoXianBackEvent') {}

/** A square has changed. `result` is that of a capture. */
export class MaoXianChangeEvent extends pushEvent<{
  gridId: number;
  state: SquareState;
  result?: number;
  reward?: string;
}>('core.MaoXianChangeEvent') {}
