import { createCanvas } from '@napi-rs/canvas';
import type { Point } from '../../../src/engine/display/geometry';
import type { SkeletonFile } from '../../../src/engine/resources/formats';
import { at, type Pen } from '../draw/pen';
import type { Frame } from '../gallery';
import type { Brush } from './brush';
import { drawBlink } from './eyes';
import { drawHead, drawShout } from './faces';
import type { Look } from './looks';
import type { Arms } from './motion';
import { type Mount, mountPieces } from './mounts';
import {
  drawBackHair,
  drawBody,
  drawForearm,
  drawGround,
  drawShin,
  drawSkirt,
  drawThigh,
  drawUpperArm,
  type Size,
} from './people';
import { ARM, bend, type Limb, type Pose, poseOf } from './stances';
import { weapons } from './weapons';
import { backs, capes } from './worn';

type Bone = SkeletonFile['bones'][number];

/** Left, top, right and bottom of a drawing, measured from its origin. */
type Reach = [number, number, number, number];

/** A picture on a bone. */
export interface Piece {
  name: string;
  bone: string;
  /** How far the picture reaches from the joint. It is measured if missing. */
  reach?: Reach;
  draw(g: Pen): void;
  /** Whether the picture shows only during some animations. */
  hidden?: boolean;
}

/** A figure at rest. Its feet are at 0, 0, and a person is 280 units high. */
export interface Body {
  bones: Bone[];
  pieces: Piece[];
  /** Factor on the usual size. */
  size: number;
  mounted?: boolean;
  arms?: Arms;
  shoots?: boolean;
}

/** Small riders are scaled down. Otherwise their heads would be outside the picture. */
const RIDING = 0.84;

/** Builds a person. `tall` is 0 for the small fighters with large heads, and 1 for the large standing figures. */
export function person(look: Look, tall: number, pen = 3, change: Partial<Pose> = {}): Body {
  const { wide = 1, legs: long = 1, head: skull = 1, size = 1, stoop = 0 } = look.build ?? {};
  const { mount, weapon, off, shield } = look;
  const pose: Pose = { ...poseOf(look.stance ?? 'guard'), ...change };
  const {
    far,
    near,
    lean = 0,
  } = look.stance || !tall ? pose : { ...pose, far: { x: 60, y: -42 }, near: { x: -30, y: -21 } };
  const head = (1 - tall * 0.22) * skull;
  const shoulder = 30 * wide;
  // A person at ease lowers the shoulder above the standing leg and raises that hip.
  const sway = mount ? 0 : (pose.forward ? -1 : 1) * (2 + tall * 3) * (look.woman ? 1.6 : 1);
  const bow = lean + stoop - sway * 0.8;
  const arm: Size = [(1 + (wide - 1) * 0.6) * (1 - tall * 0.05), 1 + tall * 0.16];
  const limb: Limb = [ARM[0] * arm[1], ARM[1] * arm[1]];
  /**
   * A hand that touches the body stays in its place. One that is held away from it moves outwards with the length of
   * the arm.
   */
  const hand = (side: number, { x, y }: Point): Point => {
    const away = Math.abs(x) > 46 ? arm[1] : 1;
    const wider = side * x > 0 ? side * (shoulder - 30) * 0.7 : 0;
    return { x: side * 30 + (x - side * 30) * away + wider, y: -68 + (y + 68) * away };
  };
  const [farArm, farHand] = bend({ x: shoulder * 0.92, y: -68 }, hand(1, far), limb);
  const [nearArm, nearHand] = bend({ x: -shoulder - 1, y: -68 }, hand(-1, near), limb);
  const legs = mount
    ? riding(tall)
    : walking((1 + tall * 0.46) * long, look.robe ? { feet: [-15, 20] } : pose, tall, sway);
  const inNear = pose.held === 'near';
  const bones: Bone[] = [
    { name: 'ground' },
    { name: 'root' },
    ...(mount ? saddle(tall, PACES[mount]) : []),
    mount
      ? { name: 'body', parent: 'mountTrunk', x: -8, y: -40 }
      : { name: 'body', parent: 'root', x: 0, y: legs.hip },
    { name: 'torso', parent: 'body', rotation: bow },
    {
      name: 'cape',
      parent: 'torso',
      x: -4,
      y: -74,
      rotation: -bow,
      scaleX: (1 + tall * 0.3) * wide,
      scaleY: 1 + tall * 0.42,
    },
    { name: 'back', parent: 'torso', x: -4, y: -60, scaleX: 1 + tall * 0.12, scaleY: 1 + tall * 0.12 },
    {
      name: 'head',
      parent: 'torso',
      x: 2 + tall * 2,
      y: look.strange === 'headless' ? -50 : -84 - 32 * head - tall * (look.woman ? 8 : 3),
      rotation: sway * 0.6 - lean * 0.6 - stoop * 0.7,
      scaleX: head,
      scaleY: head,
    },
    { name: 'hair', parent: 'head' },
    { name: 'skirt', parent: 'body', rotation: sway * (look.robe ? 0.4 : 1) },
    ...legs.bones,
    { name: 'farArm', parent: 'torso', x: shoulder * 0.92, y: -68, rotation: farArm },
    { name: 'farHand', parent: 'farArm', x: 0, y: limb[0], rotation: farHand },
    { name: 'nearArm', parent: 'torso', x: -shoulder - 1, y: -68, rotation: nearArm },
    { name: 'nearHand', parent: 'nearArm', x: 0, y: limb[0], rotation: nearHand },
    {
      name: 'weapon',
      parent: inNear ? 'nearHand' : 'farHand',
      y: limb[1] + 1,
      rotation: pose.weapon + sway * 0.8 - (inNear ? nearArm + nearHand : farArm + farHand),
    },
    {
      name: 'off',
      parent: 'nearHand',
      y: limb[1] + 1,
      rotation: (pose.off ?? 0) + sway * 0.8 - nearArm - nearHand,
    },
  ];
  const part = (name: string, bone: string, draw: (brush: Brush) => void): Piece => ({
    name,
    bone,
    draw: (g) => draw({ g, look, pen }),
  });
  const drawn = part('weapon', 'weapon', weapon === 'none' ? () => {} : weapons[weapon]);
  const gap = pose.grounded ? -placeOf(bones, 'weapon').y - measured(drawn)[3] : 0;
  const { step, raised, grip } =
    tall && !mount && weapon !== 'none' ? roomFor(drawn, bones, EDGE / size, off ? STEP / 2 : STEP) : PLENTY;
  pose.weapon -= raised;
  for (const bone of bones) {
    if (!bone.parent) bone.x = -step;
    if (bone.name === 'weapon') bone.rotation = (bone.rotation ?? 0) - raised;
  }
  const held = weapon === 'none' ? [] : [gap > 0 ? lengthened(drawn, gap) : slid(drawn, grip)];
  const steed = mount ? mountPieces(mount, { look, pen }) : [];
  const legsOf = (near: boolean) => {
    const side = near ? 'near' : 'far';
    const [thigh, shin] = legs.lengths;
    return [
      part(`${side}Thigh`, `${side}Thigh`, (b) => drawThigh(b, near, thigh, stout)),
      part(`${side}Shin`, `${side}Shin`, (b) => drawShin(b, near, shin, legs.turned[side], stout)),
    ];
  };
  const stout = 1 + (wide - 1) * 0.6;
  // A robe reaches down to the feet, however long the legs are.
  const hem = mount ? 0.62 : look.robe ? (1 + tall * 0.46) * long : 1;
  const pieces = [
    {
      ...part('ground', 'ground', ({ g }) => drawGround(g, mount ? 96 : 62)),
      reach: mount ? GROUND.rider : GROUND.walker,
    },
    ...(mount ? legsOf(false) : []),
    ...steed,
    ...(look.cape ? [part('cape', 'cape', capes[look.cloak ?? 'plain'])] : []),
    ...(look.back ? [part('back', 'back', backs[look.back])] : []),
    part('hair', 'hair', drawBackHair),
    ...(pose.held ? [] : held),
    part('farArm', 'farArm', (b) => drawUpperArm(b, false, arm)),
    part('farHand', 'farHand', (b) => drawForearm(b, false, arm, bow + farArm + farHand)),
    ...(mount ? [] : legsOf(false)),
    ...legsOf(true),
    part('body', 'torso', (b) => {
      b.g.scale(1 - tall * 0.06, 1);
      at(b.g, 0, -76, 1, () => drawBody(b));
    }),
    part('skirt', 'skirt', (b) => drawSkirt(b, hem)),
    part('head', 'head', drawHead),
    { ...part('shout', 'head', drawShout), hidden: true },
    { ...part('blink', 'head', drawBlink), hidden: true },
    ...(pose.held === 'front' ? held : []),
    part('nearArm', 'nearArm', (b) => drawUpperArm(b, true, arm)),
    ...(inNear ? held : []),
    ...(off ? [part('off', 'off', weapons[off])] : []),
    part('nearHand', 'nearHand', (b) => drawForearm(b, true, arm, bow + nearArm + nearHand)),
    ...(shield ? [part('shield', 'off', weapons[shield])] : []),
  ];
  const own = { farArm, farHand, nearArm, nearHand };
  return {
    bones,
    pieces,
    size: mount && !tall ? size * RIDING : size,
    mounted: Boolean(mount),
    ...(look.stance && { arms: armsOf(own, pose, shoulder), shoots: look.stance === 'aim' }),
  };
}

type Joints = Record<'farArm' | 'farHand' | 'nearArm' | 'nearHand', number>;

/**
 * How the arms take over the blows of the usual stance. There the far hand holds the weapon, so whichever hand holds
 * it here does what the far one does there.
 */
function armsOf(own: Joints, pose: Pose, shoulder: number): Arms {
  const usual = poseOf('guard');
  const [farArm, farHand] = bend({ x: shoulder, y: -68 }, usual.far);
  const [nearArm, nearHand] = bend({ x: -shoulder - 1, y: -68 }, usual.near);
  const guard: Joints = { farArm, farHand, nearArm, nearHand };
  const [lead, other] = pose.held === 'near' ? (['near', 'far'] as const) : (['far', 'near'] as const);
  const joint = (name: keyof Joints, as: keyof Joints) => ({ [name]: { as, turned: guard[as] - own[name] } });
  const weapon = usual.weapon - farArm - farHand - (pose.weapon - own[`${lead}Arm`] - own[`${lead}Hand`]);
  return {
    ...joint(`${lead}Arm`, 'farArm'),
    ...joint(`${lead}Hand`, 'farHand'),
    ...joint(`${other}Arm`, 'nearArm'),
    ...joint(`${other}Hand`, 'nearHand'),
    weapon: { as: 'weapon', turned: weapon },
  };
}

const GROUND: Record<string, Piece['reach']> = { walker: [-64, -18, 64, 18], rider: [-98, -26, 98, 26] };

/** Distances from hip to knee, from knee to ankle, and from ankle to sole. */
const [THIGH, SHIN, FOOT] = [36, 30, 13];

interface Legs {
  bones: Bone[];
  lengths: Limb;
  /** The angle between each shin and vertical. */
  turned: Record<'near' | 'far', number>;
  /** Height of the hip. */
  hip: number;
}

/** The legs of a standing person. One leg carries the weight, and the other knee is loose. */
function walking(
  long: number,
  { feet = [-17, 32], forward, crouch = 0 }: Partial<Pose>,
  tall: number,
  sway: number,
): Legs {
  const lengths: Limb = [THIGH * long, (SHIN + FOOT) * long - FOOT];
  const turn = (sway * Math.PI) / 180;
  const joint = (x: number): Point => ({
    x: x * Math.cos(turn) - 6 * Math.sin(turn),
    y: x * Math.sin(turn) + 6 * Math.cos(turn),
  });
  const joints = { near: joint(-12), far: joint(13) };
  const place = (side: 'near' | 'far') => {
    const foot = feet[side === 'near' ? 0 : 1];
    return joints[side].x + (foot - joints[side].x) * (0.45 + tall * 0.55) * Math.min(1, long);
  };
  const carries = forward ? 'far' : 'near';
  // The nearer foot is lower in the picture.
  const ground = { near: 1 + tall, far: -1 - tall * 2 };
  const reach = (lengths[0] + lengths[1]) * 0.995;
  const aside = place(carries) - joints[carries].x;
  const up = Math.sqrt(reach ** 2 - aside ** 2) - crouch * (0.4 + tall * 0.6);
  const hip = ground[carries] - FOOT - up - joints[carries].y;
  const bonesOf = (side: 'near' | 'far'): [Bone[], number] => {
    const ankle = { x: place(side), y: ground[side] - FOOT - hip };
    const [upper, lower] = bend(joints[side], ankle, lengths, -1);
    return [
      [
        { name: `${side}Thigh`, parent: 'body', ...joints[side], rotation: upper },
        { name: `${side}Shin`, parent: `${side}Thigh`, y: lengths[0], rotation: lower },
      ],
      upper + lower,
    ];
  };
  const [[far, farTurn], [near, nearTurn]] = [bonesOf('far'), bonesOf('near')];
  return { bones: [...far, ...near], lengths, turned: { near: nearTurn, far: farTurn }, hip };
}

function riding(tall: number): Legs {
  const long = 1 + tall * 0.16;
  const lengths: Limb = [THIGH * long, SHIN * long];
  return {
    bones: [
      { name: 'farThigh', parent: 'body', x: 10, y: 2, rotation: -62 },
      { name: 'farShin', parent: 'farThigh', y: lengths[0], rotation: 70 },
      { name: 'nearThigh', parent: 'body', x: -6, y: 4, rotation: -52 },
      { name: 'nearShin', parent: 'nearThigh', y: lengths[0], rotation: 62 },
    ],
    lengths,
    turned: { near: 14, far: 12 },
    hip: 0,
  };
}

/** How far each leg swings back, first the forelegs and then the hind legs, and how the head is turned. */
type Pace = readonly [nearFore: number, farFore: number, nearHind: number, farHind: number, head: number];

/** The red horse paws the ground, the white one walks, and the black one throws up its head. */
const PACES: Record<Mount, Pace> = {
  redhorse: [0, -40, 6, -8, -7],
  whitehorse: [-20, 12, 16, -14, 7],
  blackhorse: [-6, 8, 0, 12, -14],
  tiger: [0, 0, 0, 0, 0],
};

function saddle(tall: number, [nearFore, farFore, nearHind, farHind, head]: Pace): Bone[] {
  const leg = 1 + tall * 0.3;
  const foot = (name: string, x: number, y: number, rotation: number): Bone => ({
    name,
    parent: 'mountTrunk',
    x,
    y,
    rotation,
    scaleY: leg,
  });
  return [
    { name: 'mountTrunk', parent: 'root', x: -4, y: -20 - 46 * leg },
    foot('mountLegA', 42, 20, nearFore),
    foot('mountLegB', -50, 20, nearHind),
    foot('mountLegC', 60, 16, farFore),
    foot('mountLegD', -34, 16, farHind),
    { name: 'mountTail', parent: 'mountTrunk', x: -68, y: -16 },
    { name: 'mountHead', parent: 'mountTrunk', x: 58, y: -14, rotation: head },
  ];
}

/** Draws a body at rest, with its feet at 0, 0. */
export function drawAtRest(g: Pen, { bones, pieces }: Body, skip: readonly string[] = []) {
  const within = (bone: string, draw: () => void): void => {
    const found = bones.find(({ name }) => name === bone);
    if (!found) {
      draw();
      return;
    }
    const place = () =>
      at(
        g,
        found.x ?? 0,
        found.y ?? 0,
        1,
        () => {
          g.scale(found.scaleX ?? 1, found.scaleY ?? 1);
          draw();
        },
        found.rotation ?? 0,
      );
    if (found.parent) within(found.parent, place);
    else place();
  };
  for (const piece of pieces)
    if (!piece.hidden && !skip.includes(piece.name)) within(piece.bone, () => piece.draw(g));
}

/** The place of a joint while the body is at rest, and the angle of everything on it. */
function placeOf(bones: readonly Bone[], name: string): Point & { turned: number } {
  const { x = 0, y = 0, parent, rotation = 0 } = bones.find((bone) => bone.name === name) ?? {};
  if (!parent) return { x, y, turned: rotation };
  const from = placeOf(bones, parent);
  const turn = (from.turned * Math.PI) / 180;
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  return { x: from.x + x * cos - y * sin, y: from.y + x * sin + y * cos, turned: from.turned + rotation };
}

/** The middle of the face while the body is at rest. */
export const faceOf = ({ bones }: Body): Point => placeOf(bones, 'head');

/** How far the upper end of a piece reaches to the left and to the right while the body is at rest. */
export function widthOf({ bones, pieces }: Body, name: string): [left: number, right: number] | undefined {
  const piece = pieces.find((one) => one.name === name);
  if (!piece) return undefined;
  const [left, top, right] = measured(piece);
  const { x, turned } = placeOf(bones, piece.bone);
  const turn = (turned * Math.PI) / 180;
  // Measured a little below the point, where blades are broadest.
  const from = x - top * 0.65 * Math.sin(turn);
  return [from + left * Math.cos(turn), from + right * Math.cos(turn)];
}

/** How far a large figure's weapon may reach to the side. Beyond that is the edge of the screen. */
const EDGE = 170;
/**
 * What a figure does, in this order, to keep its weapon on the screen. It steps towards the middle (half as far if it
 * has a second weapon), raises the weapon by some degrees, and holds it further up the shaft.
 */
const [STEP, RAISED, GRIP] = [22, 14, 60];
/** A weapon that reaches this far below the hand has a shaft. */
const SHAFT = 40;

interface Room {
  step: number;
  raised: number;
  grip: number;
}
const PLENTY: Room = { step: 0, raised: 0, grip: 0 };

function roomFor(weapon: Piece, bones: readonly Bone[], edge: number, most: number): Room {
  const [, top, , bottom] = measured(weapon);
  const { x, turned } = placeOf(bones, weapon.bone);
  const slope = (raised: number) => Math.sin(((turned - raised) * Math.PI) / 180);
  const over = x - top * slope(0) - edge;
  if (over <= 0) return PLENTY;
  if (over <= most) return { ...PLENTY, step: over };
  const left = x - top * slope(RAISED) - edge - most;
  const grip = bottom > SHAFT && left > 0 ? Math.min(left / slope(RAISED), GRIP) : 0;
  return { step: most, raised: RAISED, grip };
}

/** Moves a weapon down in the hand, so that it is held further up its shaft. */
const slid = ({ draw, ...piece }: Piece, grip: number): Piece => ({
  ...piece,
  draw(g) {
    g.translate(0, grip);
    draw(g);
  },
});

/** Makes the shaft of a weapon longer below the hand. */
function lengthened({ draw, ...piece }: Piece, more: number): Piece {
  const band = (g: Pen, from: number, to: number, place: () => void) => {
    g.save();
    g.beginPath();
    g.rect(-240, from, 480, to - from);
    g.clip();
    place();
    draw(g);
    g.restore();
  };
  return {
    ...piece,
    draw(g) {
      band(g, -240, PLAIN, () => {});
      band(g, PLAIN, PLAIN + more, () => {
        g.translate(0, PLAIN);
        g.scale(1, more);
        g.translate(0, -PLAIN);
      });
      band(g, PLAIN + more, 240, () => g.translate(0, more));
    },
  };
}
/** Distance below the hand at which a shaft is plain and can be stretched. */
const PLAIN = 60;

const measured = ({ reach, draw }: Piece): Reach => reach ?? reachOf(draw);

/**
 * Measures how far a drawing reaches, by drawing it once at a small size. `most` is the largest distance that it
 * finds.
 */
export function reachOf(draw: (g: Pen) => void, most = 240): Reach {
  const scale = EASEL / 2 / most;
  const canvas = createCanvas(EASEL, EASEL);
  const g = canvas.getContext('2d');
  g.translate(EASEL / 2, EASEL / 2);
  g.scale(scale, scale);
  draw(g);
  const { data } = g.getImageData(0, 0, EASEL, EASEL);
  let [left, top, right, bottom] = [EASEL, EASEL, 0, 0];
  for (let i = 3; i < data.length; i += 4) {
    if (!data[i]) continue;
    const x = (i >> 2) % EASEL;
    const y = Math.floor((i >> 2) / EASEL);
    left = Math.min(left, x);
    right = Math.max(right, x + 1);
    top = Math.min(top, y);
    bottom = Math.max(bottom, y + 1);
  }
  if (right === 0) return [-1, -1, 1, 1];
  const unit = (pixel: number) => (pixel - EASEL / 2) / scale;
  return [unit(left) - 1, unit(top) - 1, unit(right) + 1, unit(bottom) + 1];
}
const EASEL = 240;

/** The pictures and the slots of a figure, drawn `scale` times as large. */
export function dress(body: Body, scale: number): { frames: Frame[]; slots: SkeletonFile['slots'] } {
  const pieces = body.pieces.map((piece) => ({ ...piece, reach: measured(piece) }));
  const frames = pieces.map(
    ({ name, reach: [left, top, right, bottom], draw }): Frame => ({
      name,
      w: (right - left) * scale,
      h: (bottom - top) * scale,
      draw(g) {
        g.scale(scale, scale);
        g.translate(-left, -top);
        draw(g);
      },
    }),
  );
  const slots = pieces.map(({ name, bone, hidden, reach: [left, top, right, bottom] }) => ({
    name,
    bone,
    picture: name,
    ...(hidden && { alpha: 0 }),
    x: ((left + right) / 2) * scale,
    y: ((top + bottom) / 2) * scale,
  }));
  return { frames, slots };
}
