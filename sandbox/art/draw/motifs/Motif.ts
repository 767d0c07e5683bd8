import type { Pen, Tone } from '../pen';

/** A thing drawn around 0, 0, about 80 wide and high. `tone` colours what may have any colour. */
export type Motif = (g: Pen, tone: Tone) => void;
