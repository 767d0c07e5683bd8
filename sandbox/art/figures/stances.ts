import type { Point } from '../../../src/engine/display/geometry';

/**
 * How a person stands at rest. The places of the hands are measured from the hip, and the shoulders are at ±30, −68.
 * The arms bend by themselves. The angles of weapons are degrees from upright, positive to the front.
 */
export interface Pose {
  /** The far hand, which holds the weapon. */
  far: Point;
  weapon: number;
  near: Point;
  /** The angle of whatever the near hand holds. */
  off?: number;
  /**
   * "front" if the weapon is in front of the body, and "near" if the near hand holds it. Otherwise it is behind the
   * body.
   */
  held?: 'front' | 'near';
  lean?: number;
  /** Whether the weapon stands on the ground. */
  grounded?: boolean;
  /** The places of the near and the far foot. Usually the near one carries the weight. */
  feet?: readonly [near: number, far: number];
  /** Whether the person leans forward onto the far foot. */
  forward?: boolean;
  /** How far the knees are bent. */
  crouch?: number;
}

const hip: Point = { x: -32, y: -14 };

/** Three ways to place the feet: standing firm, ready for a blow, and one step ahead. */
const firm = { feet: [-30, 40], crouch: 4 } as const;
const ready = { feet: [-34, 46], crouch: 7 } as const;
const ahead = { feet: [-50, 44], forward: true, crouch: 8 } as const;

const stances = {
  guard: { far: { x: 81, y: -33 }, weapon: 12, near: { x: -36, y: -6 } },
  upright: { far: { x: 66, y: -46 }, weapon: 3, near: hip, grounded: true },
  /** Both hands on the pommel of a sword whose point is on the ground. */
  planted: { far: { x: 24, y: -42 }, weapon: 180, near: { x: 8, y: -38 }, held: 'front' },
  /** The fan is in front of the chest, and the other hand behind the back. */
  screen: { far: { x: 52, y: -52 }, weapon: -6, near: { x: -34, y: -10 } },
  lunge: { far: { x: 84, y: -52 }, weapon: 54, near: { x: -4, y: -34 }, lean: 6, ...ahead },
  twin: { far: { x: 86, y: -62 }, weapon: 32, near: { x: -76, y: -44 }, off: -38, ...firm },
  /** The weapon lies over the near shoulder. */
  shoulder: { far: { x: 60, y: -18 }, weapon: -50, near: { x: -2, y: -46 }, held: 'near' },
  toast: { far: { x: 74, y: -92 }, weapon: 24, near: { x: -52, y: -22 }, off: -64, lean: -5 },
  read: { far: { x: 52, y: -44 }, weapon: 4, near: { x: -44, y: -24 }, off: 0 },
  wall: { far: { x: 82, y: -58 }, weapon: 22, near: { x: -22, y: -30 }, ...firm },
  command: { far: { x: 84, y: -76 }, weapon: 34, near: { x: -38, y: -20 }, off: -24 },
  /** One hand strokes the beard. */
  beard: { far: { x: 68, y: -40 }, weapon: 2, near: { x: 10, y: -62 }, grounded: true },
  raise: { far: { x: 82, y: -84 }, weapon: 38, near: hip, ...ready },
  aim: { far: { x: 86, y: -62 }, weapon: 0, near: { x: 12, y: -62 }, ...firm },
  prowl: { far: { x: 82, y: -46 }, weapon: 48, near: { x: -70, y: -36 }, off: -142, lean: 8, ...ready },
  dance: { far: { x: 74, y: -106 }, weapon: 40, near: { x: -74, y: -50 }, off: -26, lean: -3 },
  feast: { far: { x: 84, y: -20 }, weapon: 14, near: { x: -58, y: -52 }, off: 0 },
  ride: { far: { x: 78, y: -62 }, weapon: 30, near: { x: 10, y: -22 } },
} satisfies Record<string, Pose>;

export type Stance = keyof typeof stances;

export const poseOf = (stance: Stance): Pose => stances[stance];

/** Lengths of the upper and the lower half of a limb. */
export type Limb = readonly [upper: number, lower: number];

export const ARM: Limb = [32, 34];

/**
 * Turns both halves of a limb so that its end reaches a place, or gets as near as it can. An elbow bends backwards. A
 * knee bends forwards (`side` −1).
 */
export function bend(
  joint: Point,
  end: Point,
  [upper, lower]: Limb = ARM,
  side = 1,
): [upper: number, lower: number] {
  const [dx, dy] = [end.x - joint.x, end.y - joint.y];
  const far = Math.min(Math.max(Math.hypot(dx, dy), 12), upper + lower - 0.5);
  const corner = (a: number, b: number, c: number) => Math.acos((a * a + b * b - c * c) / (2 * a * b));
  const degrees = 180 / Math.PI;
  const line = Math.atan2(-dx, dy);
  const atJoint = corner(upper, far, lower);
  return [(line + side * atJoint) * degrees, -side * (atJoint + corner(lower, far, upper)) * degrees];
}
