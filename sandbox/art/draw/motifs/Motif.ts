import type { Pen, Tone } from '../pen';

/** Draws a thing around 0, 0, about 80 wide and high. `tone` colours the parts that may have any colour. */
export type Motif = (g: Pen, tone: Tone) => void;
