import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { Income, Place, StrongholdInfo } from './BattleData';

/** Requests the whole campaign. */
export class BattleEvent extends mvcEvent('core.BattleEvent') {}

/** Clears the ruins of a taken stronghold. `x` and `y` are its place on the screen. */
export class BattleRewardEvent extends mvcEvent<Place & { x: number; y: number }>('core.BattleRewardEvent') {}

/** Claims the reward for a finished build. */
export class BattleRewardEvent1 extends mvcEvent<Place>('core.BattleRewardEvent1') {}

/** Starts to build the next level. */
export class BattleUpEvent extends mvcEvent<Place>('core.BattleUpEvent') {}

/** Cancels a build. The player gets the price back. */
export class BattleUpCanelEvent extends mvcEvent<Place>('core.BattleUpCanelEvent') {}

/** Completes a build at once. */
export class BattleAddEvent extends mvcEvent<Place>('core.BattleAddEvent') {}

/** Asks which buildings of a chapter were finished while the player was not looking. */
export class BattleChaXEvent extends mvcEvent<{ chapterId: number }>('core.BattleChaXEvent') {}

/** Claims a reward for the development of a chapter. */
export class BattleDrawEvent extends mvcEvent<{ id: number }>('core.BattleDrawEvent') {}

/** Asks how many gift packs have been bought, and buys the next one. */
export class BattleLbEvent extends mvcEvent('core.BattleLbEvent') {}
export class BattleLbEvent1 extends mvcEvent('core.BattleLbEvent1') {}

/** A stronghold has changed: it was taken, or its build has ended. */
export class StrongHoldChangeEvent extends pushEvent<{
  chapter: number;
  strongholdInfo?: StrongholdInfo;
  chaSa?: Income;
}>('core.StrongHoldChangeEvent') {}

/** The output of all strongholds has changed. */
export class BattleChangeEvent extends pushEvent<Income>('core.BattleChangeEvent') {}
