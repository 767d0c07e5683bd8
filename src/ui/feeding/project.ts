/** Something that levels up by using up other things. */
export interface Growth {
  level: number;
  /** Its experience in that level. */
  exp: number;
  /** The highest level. */
  cap: number;
  /** What it takes from a level to the next. Exactly as much is not enough: it needs more. */
  need(level: number): number;
}

/** Where so much more experience brings it, and the experience that it has there. At the top that is left over. */
export function project({ level, exp, cap, need }: Growth, added: number): { level: number; exp: number } {
  let left = exp + added;
  let at = level;
  while (at < cap && left > need(at)) left -= need(at++);
  return { level: at, exp: left };
}
