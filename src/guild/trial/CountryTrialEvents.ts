import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks whether anything of the trial calls for the player. */
export class CountryTrialEvent extends mvcEvent('core.CountryTrialEvent') {}

/** Asks for the whole trial. `enter`: the player wants to go there, and does when the answer is there. */
export class CountryTrial5533Event extends mvcEvent<{ enter: boolean } | undefined>(
  'core.CountryTrial5533Event',
) {}

/** Chooses the difficulty, once and for all. */
export class CountryTrial5534Event extends mvcEvent<{ stage: number }>('core.CountryTrial5534Event') {}

/** Opens the chest of a beaten boss. */
export class CountryTrial5531Event extends mvcEvent<{ id: number }>('core.CountryTrial5531Event') {}

/** Asks for the heroes' health. */
export class CountryTrial5536Event extends mvcEvent('core.CountryTrial5536Event') {}

/** How a hero comes back to life. */
export enum Revival {
  paid = 1,
  item = 2,
}

/** Brings a hero back to life. */
export class CountryTrial5537Event extends mvcEvent<{ heroPid: number; type: Revival }>(
  'core.CountryTrial5537Event',
) {}
