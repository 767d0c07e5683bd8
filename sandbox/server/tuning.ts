import { findRow } from '../tables/pack';

/** A tuning value of the tables as text, such as a price or a list. */
export const tuningText = (id: number): string => findRow('game_config', { id })?.value ?? '';

/** A tuning value that is a number. */
export const tuning = (id: number): number => Number(tuningText(id));
