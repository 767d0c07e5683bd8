import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the state that the trial's red dots need. */
export class CountryTrialEvent extends mvcEvent('core.CountryTrialEvent') {}

/** Requests the whole trial. With `enter`, the trial opens when the answer has come. */
export class CountryTrial5533Event extends mvcEvent<{ enter: boolean } | undefined>(
  'core.CountryTrial5533Event',
) {}

/** Chooses the difficulty for this week. */
export class CountryTrial5534Event extends mvcEvent<{ stage: number }>('core.CountryTrial5534Event') {}

/** Opens the chest of a beaten boss. */
export class CountryTrial5531Event extends mvcEvent<{ id: number }>('core.CountryTrial5531Event') {}

/** Requests the heroes' health. */
export class CountryTrial5536Event extends mvcEvent('core.CountryTrial5536Event') {}

/** How a revival is paid for. */
export enum Revival {
  paid = 1,
  item = 2,
}

/** Revives a hero. */
export class CountryTrial5537Event extends mvcEvent<{ heroPid: number; type: Revival }>(
  'core.CountryTrial5537Event',
) {}
