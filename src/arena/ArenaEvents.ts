import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { RankRise } from './ArenaData';

/** Asks where the player stands, and for others to fight. */
export class ArenaEvent extends mvcEvent('war.ArenaEvent') {}

/** Takes what a fight would bring, without one. */
export class ArenaSaoDEvent extends mvcEvent('war.ArenaSaoDEvent') {}

/** The player stands higher than ever. */
export class ArenaUpChangeEvent extends pushEvent<RankRise>('core.ArenaUpChangeEvent') {}

/** Asks for the player's grade, and for whom he can fight for a higher one. */
export class ArenaStepEvent extends mvcEvent('war.ArenaStepEvent') {}

/** Pays for others to fight. */
export class ArenaStepRefreshEvent extends mvcEvent('war.ArenaStepRefreshEvent') {}
