import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { Hall } from '../CountryData';

/** Asks for the halls. */
export class CountryJxEvent extends mvcEvent('core.CountryJxEvent') {}

/** Gives things to a hall: how many of each, by their ids in the bag. */
export class CountryJxRWEvent extends mvcEvent<{ hall: Hall; itemMap: Record<number, number> }>(
  'war.CountryJxRWEvent',
) {}

/** Opens the chest of a level that all halls have reached. */
export class CountryLingQEvent extends mvcEvent<{ contributeLv: number }>('core.CountryLingQEvent') {}

/** Asks for the guild's level, and whose rewards the player has taken. */
export class CountryLvEvent extends mvcEvent('core.CountryLvEvent') {}

/** Takes the reward of a level of the guild. */
export class CountryLvLqEvent extends mvcEvent<{ lv: number }>('core.CountryLvLqEvent') {}

/** Asks for the ranking by honour. */
export class CountryPhEvent extends mvcEvent('CountryPhEvent') {}
