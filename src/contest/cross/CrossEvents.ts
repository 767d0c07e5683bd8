import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Id, Match } from './CrossServiceData';

/** Ask how the player stands in the selection, and for its ranking. */
export class CrossServiceEvent extends mvcEvent('war.CrossServiceEvent') {}
export class CrossRankEvent extends mvcEvent('war.CrossRankEvent') {}

/** Looks for an opponent. */
export class CrossMatchEvent extends mvcEvent('war.CrossMatchEvent') {}

/** Claims a chest, by its level. */
export class CrossDrawBoxEvent extends mvcEvent<{ idx: number }>('war.CrossDrawBoxEvent') {}

/** Asks for the finals of a zone; 0: of the player's own. */
export class CrossFinalEvent extends mvcEvent<{ zone: number }>('war.CrossFinalEvent') {}

/** Asks for a match and the bets on it, and opens its popup. `isOpen`: that shows it already, or has been closed since. */
export class CrossWatchEvent extends mvcEvent<Match & { isOpen?: boolean }>('war.CrossWatchEvent') {}

/** Bets on one of the two. */
export class CrossGuessEvent extends mvcEvent<Match & { guessPid: Id; guessNum: number }>(
  'war.CrossGuessEvent',
) {}

/** Asks for a match's report, to see it. */
export class CrossWatchWarEvent extends mvcEvent<Match>('war.CrossWatchWarEvent') {}

/** Asks for a player's three teams. */
export class CrossTeamEvent extends mvcEvent<{ pid: Id }>('war.CrossTeamEvent') {}

/** The finals begin or end: a number, or nothing. */
export class CrossStateChangeEvent extends pushEvent<number | object>('core.CrossStateChangeEvent') {}
