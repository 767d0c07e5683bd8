/** Frames up to this length, in ms, always count in full. It is two frames at 60 a second. */
const SMOOTH = 34;
/** How much each frame changes the usual length. */
const WEIGHT = 0.1;

/**
 * How much time passes in the game during a frame. The frame in which a screen opens can take many times as long as
 * the others. Everything that moves would jump, and what has just begun would be over before anybody saw it. So no
 * frame counts for more than two usual ones. A phone that is always slow still plays at full speed.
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
