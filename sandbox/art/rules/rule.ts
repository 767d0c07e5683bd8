import type { Pen } from '../draw/pen';

/** A part of a skin that shows the picture. */
export interface Use {
  width?: number;
  height?: number;
  /** Whether only the middle of the picture is stretched. */
  sliced: boolean;
  /** The kind of the part: image, button, toggle, … */
  kind: string;
  /** The name of the part in its skin, such as "closeBtn". */
  part: string;
  /** The name of the skin. Its size follows. */
  skin: string;
  skinWidth: number;
  skinHeight: number;
  /** The state of the button in which the picture shows. "up" for all other parts. */
  state: 'up' | 'down' | 'selected' | 'disabled';
  /** The text on the button. */
  text?: string;
}

/** How to draw the pictures whose keys match a pattern. The first rule that fits wins. */
export interface Rule {
  match: RegExp;
  /** An extra check for what a pattern cannot tell, such as whether a table has this row. */
  fits?: (found: RegExpMatchArray) => boolean;
  /** The size in points, for pictures to which no skin gives one. */
  size: [number, number];
  /** Whether the picture always has the shape of `size`. Screens may show it larger or smaller. */
  fixed?: boolean;
  /** Data that the drawing depends on besides its key. When it changes, the picture is drawn again. */
  from?: (found: RegExpMatchArray) => unknown;
  draw(g: Pen, w: number, h: number, found: RegExpMatchArray, use?: Use): void;
  /** Keys that exist even if neither a skin nor the code names them. */
  keys?: () => string[];
  /** The ending of a second key, for the same button while it is pressed. The last group of `match` finds it. */
  pressed?: string;
  /** Whether each frame that no skin names is a file of its own. There are many of them, and few are ever seen. */
  apart?: boolean;
}

export const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
