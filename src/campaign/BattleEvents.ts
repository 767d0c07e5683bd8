import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { Income, Place, StrongholdInfo } from './BattleData';

/** Loads the whole campaign. */
export class BattleEvent extends mvcEvent('core.BattleEvent') {}

/** Clears the ruins of a taken stronghold, which stands at this place of the screen. */
export class BattleRewardEvent extends mvcEvent<Place & { x: number; y: number }>('core.BattleRewardEvent') {}

/** Claims the reward for what was built. */
export class BattleRewardEvent1 extends mvcEvent<Place>('core.BattleRewardEvent1') {}

/** Begins to build the next level. */
export class BattleUpEvent extends mvcEvent<Place>('core.BattleUpEvent') {}

/** Stops building, and gets the price back. */
export class BattleUpCanelEvent extends mvcEvent<Place>('core.BattleUpCanelEvent') {}

/** Ends a build at once. */
export class BattleAddEvent extends mvcEvent<Place>('core.BattleAddEvent') {}

/** Asks which strongholds of a chapter have been built while the player did not look. */
export class BattleChaXEvent extends mvcEvent<{ chapterId: number }>('core.BattleChaXEvent') {}

/** Claims a reward for the development of a chapter. */
export class BattleDrawEvent extends mvcEvent<{ id: number }>('core.BattleDrawEvent') {}

/** Asks how many gift packs have been bought, and buys the next one. */
export class BattleLbEvent extends mvcEvent('core.BattleLbEvent') {}
export class BattleLbEvent1 extends mvcEvent('core.BattleLbEvent1') {}

/** Something has become of a stronghold: it was taken, or built by somebody else's clock. */
export class StrongHoldChangeEvent extends pushEvent<{
  chapter: number;
  strongholdInfo?: StrongholdInfo;
  chaSa?: Income;
}>('core.StrongHoldChangeEvent') {}

/** The strongholds bring more or less than before. */
export class BattleChangeEvent extends pushEvent<Income>('core.BattleChangeEvent') {}
