import { mvcEvent } from '../../core/mvc/MvcEvent';

/** The player watches the fight that `CountryWarData` has chosen: its report is wanted. */
export class CountryWarReportEvent extends mvcEvent('CountryWarReportEvent') {}
