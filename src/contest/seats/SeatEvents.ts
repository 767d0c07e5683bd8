import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { LogLineVo } from '../../ui/log/LogLineVo';
import type { CrossAllRoleVo, CrossAllVo } from './SeatData';

/** The player's own state, which is part of each answer. Durations are in ms. */
export interface SeatState {
  type: number;
  loc?: number;
  curRank?: number;
  log_rank?: number;
  award?: number;
  likeNum?: number;
  /** Time until the phase ends, until the player can be challenged, and until they can challenge others. */
  endTime?: number;
  pro?: number;
  cd?: number;
  /** Numbers of the cards that the player has turned over. */
  llo?: number[];
  use?: CrossAllRoleVo[];
  /** The time on the clock of the zone's server. `proTime` of the seats is on that clock. */
  time?: number;
  /** Whether the player's seat has changed, and the rank of the old one. */
  i?: boolean;
  irank?: number;
}

/** The whole state, with the ranking. */
export interface FullState extends SeatState {
  ar?: string;
  date?: string;
  sv?: number;
  ars?: (number | string)[];
  rank?: CrossAllVo[];
}

/** Requests the state of the fight. */
export class CrossAllChaEvent extends mvcEvent('war.CrossAllChaEvent') {}

/** Takes a seat that nobody holds, or tells the server that the player has seen a worse one than their own. */
export class CrossAllZhDEvent extends mvcEvent<{ lo: number }>('war.CrossAllZhDEvent') {}

/** Like a player who holds a seat, and claim the reward for a number of likes. */
export class CrossAllPHEvent extends mvcEvent<{ rank: number; area: number }>('CrossAllPHEvent') {}
export class CrossAllPHRwEvent extends mvcEvent('CrossAllPHRwEvent') {}

/** Requests the log of the player's seat. */
export class CrossAllRzhEvent extends mvcEvent<{ take(lines: LogLineVo[]): void }>('core.CrossAllRzhEvent') {}

/** Requests the ranking of a zone. */
export class CrossAllPHEvent1 extends mvcEvent<{ area: number }>('CrossAllPHEvent1') {}

/** The next phase. `startTime` is how long it is until the fight begins, in ms. */
export class CrossAllEvent extends pushEvent<{ type?: number; status?: number; startTime?: number }>(
  'core.CrossAllEvent',
) {}

/** The state of the fight, which the server sends unasked. */
export class CrossAllChaEvent1 extends pushEvent<FullState>('core.CrossAllChaEvent1') {}
