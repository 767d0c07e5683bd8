/** Frames that are no longer than this always count in full, in ms: two of a screen with 60 a second. */
const SMOOTH = 34;
/** How much a frame says about those to come. */
const WEIGHT = 0.1;

/**
 * How much time passes in the game while a frame is made. A screen that opens can take a frame many times as long as
 * the others; all that moves would jump, and what begins just then would be over before anybody saw it. So no frame
 * counts for more than two of the usual ones. On a phone that is slow all the time the game keeps its pace.
 */
export class Pace {
  private usual = SMOOTH / 2;

  get longest(): number {
    return Math.max(SMOOTH, 2 * this.usual);
  }

  count(passed: number): number {
    const counted = Math.min(passed, this.longest);
    this.usual += (counted - this.usual) * WEIGHT;
    return counted;
  }
}
