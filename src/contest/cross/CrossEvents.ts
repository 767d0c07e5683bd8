import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Id, Match } from './CrossServiceData';

/** Request the player's standing in the selection, and its ranking. */
export class CrossServiceEvent extends mvcEvent('war.CrossServiceEvent') {}
export class CrossRankEvent extends mvcEvent('war.CrossRankEvent') {}

/** Looks for an opponent. */
export class CrossMatchEvent extends mvcEvent('war.CrossMatchEvent') {}

/** Claims a chest, by its level. */
export class CrossDrawBoxEvent extends mvcEvent<{ idx: number }>('war.CrossDrawBoxEvent') {}

/** Requests the finals of a zone. 0 is the player's own zone. */
export class CrossFinalEvent extends mvcEvent<{ zone: number }>('war.CrossFinalEvent') {}

/** Requests a match and the bets on it, and opens its popup. With `isOpen` it only updates a popup that was open. */
export class CrossWatchEvent extends mvcEvent<Match & { isOpen?: boolean }>('war.CrossWatchEvent') {}

/** Bets on one of the two players. */
export class CrossGuessEvent extends mvcEvent<Match & { guessPid: Id; guessNum: number }>(
  'war.CrossGuessEvent',
) {}

/** Requests a match's report, to watch it. */
export class CrossWatchWarEvent extends mvcEvent<Match>('war.CrossWatchWarEvent') {}

/** Requests a player's three teams. */
export class CrossTeamEvent extends mvcEvent<{ pid: Id }>('war.CrossTeamEvent') {}

/** A number other than 0 opens the finals. Anything else closes them. */
export class CrossStateChangeEvent extends pushEvent<number | object>('core.CrossStateChangeEvent') {}
