/** Directions and distances between points, and random draws. */
export class MathUtil {
  /** The direction from one point to another in degrees: 0 is right, 90 down, 180 left, −90 up. */
  static getAngle(x1: number, y1: number, x2: number, y2: number): number {
    // Adding 0 turns −0 into 0. With −0, the direction to the left would be −180.
    return (Math.atan2(y2 - y1 + 0, x2 - x1 + 0) * 180) / Math.PI;
  }

  static getDistence(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  /** Draws one of several things. `chances` holds the chance of each in percent. */
  static draw<T>(things: readonly T[], chances: readonly number[]): T | undefined {
    let drawn = 100 * Math.random();
    return things.find((_, i) => {
      drawn -= chances[i] ?? 0;
      return drawn < 0;
    });
  }
}
