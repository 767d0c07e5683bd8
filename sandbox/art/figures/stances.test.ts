import { expect, test } from 'vitest';
import type { Point } from '../../../src/engine/display/geometry';
import { bend, type Limb } from './stances';

/** The end of a limb that hangs down and is then turned by some degrees. */
const along = ({ x, y }: Point, length: number, turned: number): Point => {
  const angle = (turned * Math.PI) / 180;
  return { x: x - length * Math.sin(angle), y: y + length * Math.cos(angle) };
};

test.each([
  ['an arm held out', { x: 55, y: -10 }, [37, 39], 1],
  ['a hand on the hip', { x: -4, y: 54 }, [37, 39], 1],
  ['a hand over the head', { x: 20, y: -60 }, [32, 34], 1],
  ['a leg one step ahead', { x: 30, y: 88 }, [52, 49], -1],
  ['a leg behind', { x: -40, y: 80 }, [52, 49], -1],
] as [string, Point, Limb, number][])(
  '%s reaches its place and bends to the correct side',
  (_, end, limb, side) => {
    const joint = { x: 12, y: -7 };
    const [upper, lower] = bend(joint, { x: joint.x + end.x, y: joint.y + end.y }, limb, side);
    const middle = along(joint, limb[0], upper);
    const reached = along(middle, limb[1], upper + lower);
    expect(reached.x).toBeCloseTo(joint.x + end.x);
    expect(reached.y).toBeCloseTo(joint.y + end.y);
    // An elbow lies behind the line from shoulder to hand. A knee lies in front of the line from hip to foot.
    const aside = end.x * (middle.y - joint.y) - end.y * (middle.x - joint.x);
    expect(Math.sign(aside)).toBe(side);
  },
);
