import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { LogLineVo } from '../../ui/log/LogLineVo';
import type { CrossAllRoleVo, CrossAllVo } from './SeatData';

/** The player's own state, as each answer tells it. Durations in ms. */
export interface SeatState {
  type: number;
  loc?: number;
  curRank?: number;
  log_rank?: number;
  award?: number;
  likeNum?: number;
  /** Until the phase ends, until he can be challenged, until he can challenge. */
  endTime?: number;
  pro?: number;
  cd?: number;
  /** Cards that he has turned over. */
  llo?: number[];
  use?: CrossAllRoleVo[];
  /** The server's clock, by which `use` tells how long seats are protected. */
  time?: number;
  /** His seat has changed; the rank that he had before. */
  i?: boolean;
  irank?: number;
}

/** All of it, with the ranking. */
export interface FullState extends SeatState {
  ar?: string;
  date?: string;
  sv?: number;
  ars?: (number | string)[];
  rank?: CrossAllVo[];
}

/** Asks how the fight stands. */
export class CrossAllChaEvent extends mvcEvent('war.CrossAllChaEvent') {}

/** Takes a seat that nobody holds, or notes one that is worse than the player's own. */
export class CrossAllZhDEvent extends mvcEvent<{ lo: number }>('war.CrossAllZhDEvent') {}

/** Likes who holds a seat, and claims what so many likes bring. */
export class CrossAllPHEvent extends mvcEvent<{ rank: number; area: number }>('CrossAllPHEvent') {}
export class CrossAllPHRwEvent extends mvcEvent('CrossAllPHRwEvent') {}

/** Asks for the log of the player's seat. */
export class CrossAllRzhEvent extends mvcEvent<{ take(lines: LogLineVo[]): void }>('core.CrossAllRzhEvent') {}

/** Asks for the ranking of a zone. */
export class CrossAllPHEvent1 extends mvcEvent<{ area: number }>('CrossAllPHEvent1') {}

/** The next phase, with ms until the fight begins. */
export class CrossAllEvent extends pushEvent<{ type?: number; status?: number; startTime?: number }>(
  'core.CrossAllEvent',
) {}

/** The server tells by itself how the fight stands. */
export class CrossAllChaEvent1 extends pushEvent<FullState>('core.CrossAllChaEvent1') {}
