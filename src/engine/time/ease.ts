/** Turns the share of the time that has passed into the share of the way covered. Both go from 0 to 1. */
export type Ease = (t: number) => number;

const power =
  (n: number): Ease =>
  (t) =>
    t ** n;

/** The same curve backwards: what began slowly ends slowly. */
const out =
  (curve: Ease): Ease =>
  (t) =>
    1 - curve(1 - t);

const inOut =
  (curve: Ease): Ease =>
  (t) =>
    t < 0.5 ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2;

const backIn: Ease = (t) => t * t * (2.70158 * t - 1.70158);

function bounceOut(t: number): number {
  const hop = (middle: number, low: number) => 7.5625 * (t - middle) ** 2 + low;
  if (t < 1 / 2.75) return hop(0, 0);
  if (t < 2 / 2.75) return hop(1.5 / 2.75, 0.75);
  if (t < 2.5 / 2.75) return hop(2.25 / 2.75, 0.9375);
  return hop(2.625 / 2.75, 0.984375);
}

export const ease = {
  linear: (t: number) => t,
  quadIn: power(2),
  quadOut: out(power(2)),
  quadInOut: inOut(power(2)),
  cubicInOut: inOut(power(3)),
  quartIn: power(4),
  quartOut: out(power(4)),
  quartInOut: inOut(power(4)),
  /** Swings back before it goes. */
  backIn,
  /** Goes too far and comes back. */
  backOut: out(backIn),
  bounceOut,
} satisfies Record<string, Ease>;
