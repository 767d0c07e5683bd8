/** Something that levels up by using up other things. */
export interface Growth {
  level: number;
  /** Experience within that level. */
  exp: number;
  /** The highest level. */
  cap: number;
  /** Experience from a level to the next one. Exactly that much is not enough: it takes more. */
  need(level: number): number;
}

/**
 * The level that a thing reaches with the `added` experience, and its experience there. At the highest level it keeps
 * all the rest.
 */
export function project({ level, exp, cap, need }: Growth, added: number): { level: number; exp: number } {
  let left = exp + added;
  let at = level;
  while (at < cap && left > need(at)) left -= need(at++);
  return { level: at, exp: left };
}
