import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { Hall } from '../CountryData';

/** Requests the halls. */
export class CountryJxEvent extends mvcEvent('core.CountryJxEvent') {}

/** Gives things to a hall. `itemMap` has the amounts by the items' ids in the bag. */
export class CountryJxRWEvent extends mvcEvent<{ hall: Hall; itemMap: Record<number, number> }>(
  'war.CountryJxRWEvent',
) {}

/** Opens the chest of a level that all halls have reached. */
export class CountryLingQEvent extends mvcEvent<{ contributeLv: number }>('core.CountryLingQEvent') {}

/** Requests the guild's level, and the levels whose rewards the player has taken. */
export class CountryLvEvent extends mvcEvent('core.CountryLvEvent') {}

/** Takes the reward of a level of the guild. */
export class CountryLvLqEvent extends mvcEvent<{ lv: number }>('core.CountryLvLqEvent') {}

/** Requests the ranking by honour. */
export class CountryPhEvent extends mvcEvent('CountryPhEvent') {}
