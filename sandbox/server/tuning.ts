import { findRow } from '../tables/pack';

/** A tuning value of the tables, as it stands there: a price, a list. */
export const tuningText = (id: number): string => findRow('game_config', { id })?.value ?? '';

/** One that is a number. */
export const tuning = (id: number): number => Number(tuningText(id));
