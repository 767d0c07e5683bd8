import { mvcEvent } from '../../core/mvc/MvcEvent';

// Blueprints are named by their number in the table, and fires from 1 to 4.

/** Asks what lies in the fires. */
export class LianLuChxEvent extends mvcEvent('war.LianLuChxEvent') {}

/** Forges what a blueprint shows. */
export class LianLuDzaoEvent extends mvcEvent<{ id: number; type: number }>('LianLuDzaoEvent') {}
/** In place of a fire: any that is free. */
export const ANY_FIRE = -1;

/** Takes out what is done. */
export class LianLuLingqEvent extends mvcEvent<{ type: number }>('LianLuLingqEvent') {}

/** Finishes at once what lies in a fire, or in all of them. */
export class LianLuEndEvent extends mvcEvent<{ type: number }>('war.LianLuEndEvent') {}
export class LianLuEndAllEvent extends mvcEvent('war.LianLuEndAllEvent') {}

/** Gives copies of one blueprint for another. */
export class LianLuDzaoEvent1 extends mvcEvent<{ id1: number; id2: number }>('LianLuDzaoEvent1') {}

/** What requests call the kinds of things. */
export type Kind = 'hero' | 'equip' | 'star' | 'treasure' | 'pet' | 'item';

/** Melts things down; the id of a stack stands there once for each piece. */
export class LianLuEvent extends mvcEvent<{ type: Kind; resolvePids: readonly (number | string)[] }>(
  'LianLuEvent',
) {}

/** Asks which blueprints are taken apart by themselves, by their stages, and says so. */
export class LianLuDzaoCchEvent1 extends mvcEvent('LianLuDzaoCchEvent1') {}
export class LianLuDzaoCchEvent extends mvcEvent<{ ids: readonly number[] }>('LianLuDzaoCchEvent') {}

// Heroes and equipment are named by the ids that the server gives them.

/** Makes something as new. */
export class LianLuChShEvent extends mvcEvent<{ type: Kind; targetPid: number }>('LianLuChShEvent') {}

/** Turns a hero into what awakens him. */
export class LianLuRoleEvent extends mvcEvent<{ targetPid: number }>('LianLuRoleEvent') {}

/** Tries to improve a piece to the next of its line. */
export class LianLuHChEvent extends mvcEvent<{ targetPid: number }>('LianLuHChEvent') {}
