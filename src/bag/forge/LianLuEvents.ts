import { mvcEvent } from '../../core/mvc/MvcEvent';

// Blueprints are named by their table ids. `type` is a fire, 1 to 4.

/** Asks what lies in the fires. */
export class LianLuChxEvent extends mvcEvent('war.LianLuChxEvent') {}

/** Starts making the piece of a blueprint in a fire. */
export class LianLuDzaoEvent extends mvcEvent<{ id: number; type: number }>('LianLuDzaoEvent') {}
/** Value of `type` for any free fire. */
export const ANY_FIRE = -1;

/** Collects the finished piece of a fire. */
export class LianLuLingqEvent extends mvcEvent<{ type: number }>('LianLuLingqEvent') {}

/** Finishes the piece in one fire, or all pieces, at once. */
export class LianLuEndEvent extends mvcEvent<{ type: number }>('war.LianLuEndEvent') {}
export class LianLuEndAllEvent extends mvcEvent('war.LianLuEndAllEvent') {}

/** Exchanges copies of the blueprint `id1` for the blueprint `id2`. */
export class LianLuDzaoEvent1 extends mvcEvent<{ id1: number; id2: number }>('LianLuDzaoEvent1') {}

/** The kinds of things, as requests name them. */
export type Kind = 'hero' | 'equip' | 'star' | 'treasure' | 'pet' | 'item';

/** Melts or takes things apart. The id of a stack is repeated for each copy. */
export class LianLuEvent extends mvcEvent<{ type: Kind; resolvePids: readonly (number | string)[] }>(
  'LianLuEvent',
) {}

/** Requests the stages of blueprints that automatic choosing takes apart. `LianLuDzaoCchEvent` saves them. */
export class LianLuDzaoCchEvent1 extends mvcEvent('LianLuDzaoCchEvent1') {}
export class LianLuDzaoCchEvent extends mvcEvent<{ ids: readonly number[] }>('LianLuDzaoCchEvent') {}

// The events below name heroes and equipment by the player's ids for them.

/** Resets something to level 1. */
export class LianLuChShEvent extends mvcEvent<{ type: Kind; targetPid: number }>('LianLuChShEvent') {}

/** Converts a hero into the items that awaken heroes like it. */
export class LianLuRoleEvent extends mvcEvent<{ targetPid: number }>('LianLuRoleEvent') {}

/** Tries to turn a piece into the next one of its line. */
export class LianLuHChEvent extends mvcEvent<{ targetPid: number }>('LianLuHChEvent') {}
