import type { Pen } from '../draw/pen';

/** How a skin uses a picture. */
export interface Use {
  width?: number;
  height?: number;
  /** Whether only its middle is stretched. */
  sliced: boolean;
  /** The kind of the part that shows it: image, button, toggle, … */
  kind: string;
  /** The part's name in its skin, "closeBtn". */
  part: string;
  /** The skin's name and size. */
  skin: string;
  skinWidth: number;
  skinHeight: number;
  /** The button's state that shows it, "up" for all else. */
  state: 'up' | 'down' | 'selected' | 'disabled';
  /** What is written on the button. */
  text?: string;
}

/** How pictures with a certain name are drawn. The first rule that fits wins. */
export interface Rule {
  match: RegExp;
  /** For what a pattern cannot tell: whether there is such a record. */
  fits?: (found: RegExpMatchArray) => boolean;
  /** In points, where no skin gives a size. */
  size: [number, number];
  /** Screens may show it in other sizes, but it has this one shape. */
  fixed?: boolean;
  /** What else than its name it is drawn from: when that changes, it is drawn anew. */
  from?: (found: RegExpMatchArray) => unknown;
  draw(g: Pen, w: number, h: number, found: RegExpMatchArray, use?: Use): void;
  /** Keys that exist even if neither a skin nor the code names them. */
  keys?: () => string[];
  /** Each has a sister for when a finger is on it, whose key goes on with this. The last group of `match` finds it. */
  pressed?: string;
  /** Frames that no skin names are files of their own: there are many, and few are ever seen. */
  apart?: boolean;
}

export const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
