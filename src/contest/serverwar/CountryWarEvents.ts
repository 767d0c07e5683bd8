import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

type Id = number | string;

/** Asks how the war stands. */
export class CountryWarEvent extends mvcEvent('war.CountryWarEvent') {}

/** Signs up, or draws another number. */
export class CountryWarSignEvent extends mvcEvent('war.CountryWarSignEvent') {}
export class CountryWarSeqEvent extends mvcEvent('war.CountryWarSeqEvent') {}

/** Asks for the fighters of a server, and for the fights of two servers. */
export class CountryWarCountryInfoEvent extends mvcEvent<{ countryId: Id }>(
  'war.CountryWarCountryInfoEvent',
) {}
export class CountryWarGameEvent extends mvcEvent<{ teamId: Id }>('war.CountryWarGameEvent') {}

/** The player watches the fight that `CountryWarData` has chosen: its report is wanted. */
export class CountryWarReportEvent extends mvcEvent('war.CountryWarReportEvent') {}

/** Ask for the rankings, the hall of fame and the best servers. */
export class CountryWarRankEvent extends mvcEvent('war.CountryWarRankEvent') {}
export class CountryWarHallEvent extends mvcEvent('war.CountryWarHallEvent') {}
export class CountryWarPeakEvent extends mvcEvent('war.CountryWarPeakEvent') {}

/** Likes somebody in the hall of fame. */
export class CountryWarLikeEvent extends mvcEvent<{ pid: Id }>('war.CountryWarLikeEvent') {}

/** The player's number and the likes that he has left. */
export class CountryWarSeqChangeEvent extends pushEvent<{ seqNum?: number; like?: number }>(
  'core.CountryWarSeqChangeEvent',
) {}

/** The next stage of the round. */
export class CountryWarStateChangeEvent extends pushEvent<{ stage?: number }>(
  'core.CountryWarStateChangeEvent',
) {}
