import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { RankRise } from './ArenaData';

/** Requests the player's place and opponents. */
export class ArenaEvent extends mvcEvent('war.ArenaEvent') {}

/** Takes the reward of a fight without fighting. */
export class ArenaSaoDEvent extends mvcEvent('war.ArenaSaoDEvent') {}

/** The player has reached their best place so far. */
export class ArenaUpChangeEvent extends pushEvent<RankRise>('core.ArenaUpChangeEvent') {}

/** Requests the player's grade and opponents in the graded arena. */
export class ArenaStepEvent extends mvcEvent('war.ArenaStepEvent') {}

/** Pays for other opponents in the graded arena. */
export class ArenaStepRefreshEvent extends mvcEvent('war.ArenaStepRefreshEvent') {}
