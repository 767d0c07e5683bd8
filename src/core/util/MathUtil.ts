/** Ways between points, and drawing lots. */
export class MathUtil {
  /** Degrees of the way from one point to another: 0 to the right, 90 down, 180 to the left, −90 up. */
  static getAngle(x1: number, y1: number, x2: number, y2: number): number {
    // Adding 0 turns −0, which would point left as −180, into 0.
    return (Math.atan2(y2 - y1 + 0, x2 - x1 + 0) * 180) / Math.PI;
  }

  static getDistence(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  /** One of several things, each of which has its chance in a hundred. */
  static draw<T>(things: readonly T[], chances: readonly number[]): T | undefined {
    let drawn = 100 * Math.random();
    return things.find((_, i) => {
      drawn -= chances[i] ?? 0;
      return drawn < 0;
    });
  }
}
