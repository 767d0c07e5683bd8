import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

type Id = number | string;

/** Requests the state of the war. */
export class CountryWarEvent extends mvcEvent('war.CountryWarEvent') {}

/** Sign up, and draw another number. */
export class CountryWarSignEvent extends mvcEvent('war.CountryWarSignEvent') {}
export class CountryWarSeqEvent extends mvcEvent('war.CountryWarSeqEvent') {}

/** Request the players of a server, and the fights of a match-up. */
export class CountryWarCountryInfoEvent extends mvcEvent<{ countryId: Id }>(
  'war.CountryWarCountryInfoEvent',
) {}
export class CountryWarGameEvent extends mvcEvent<{ teamId: Id }>('war.CountryWarGameEvent') {}

/** Requests the report of the fight that `CountryWarData` has chosen, to watch it. */
export class CountryWarReportEvent extends mvcEvent('war.CountryWarReportEvent') {}

/** Request the rankings, the hall of fame and the best servers. */
export class CountryWarRankEvent extends mvcEvent('war.CountryWarRankEvent') {}
export class CountryWarHallEvent extends mvcEvent('war.CountryWarHallEvent') {}
export class CountryWarPeakEvent extends mvcEvent('war.CountryWarPeakEvent') {}

/** Likes a player in the hall of fame. */
export class CountryWarLikeEvent extends mvcEvent<{ pid: Id }>('war.CountryWarLikeEvent') {}

/** The player's number, and the likes that they can still give. */
export class CountryWarSeqChangeEvent extends pushEvent<{ seqNum?: number; like?: number }>(
  'core.CountryWarSeqChangeEvent',
) {}

/** The next stage of the round. */
export class CountryWarStateChangeEvent extends pushEvent<{ stage?: number }>(
  'core.CountryWarStateChangeEvent',
) {}
