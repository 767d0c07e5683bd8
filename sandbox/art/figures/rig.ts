import { createCanvas } from '@napi-rs/canvas';
import type { Point } from '../../../src/engine/display/geometry';
import type { SkeletonFile } from '../../../src/engine/resources/formats';
import { at, gold, type Pen } from '../draw/pen';
import type { Frame } from '../gallery';
import type { Brush } from './brush';
import { drawBlink } from './eyes';
import { drawHead, drawShout } from './faces';
import type { Look } from './looks';
import type { Arms } from './motion';
import { mountPieces } from './mounts';
import {
  drawBackHair,
  drawBody,
  drawForearm,
  drawGround,
  drawShin,
  drawSkirt,
  drawThigh,
  drawUpperArm,
} from './people';
import { bend, type Pose, poseOf } from './stances';
import { weapons } from './weapons';
import { backs, capes } from './worn';

type Bone = SkeletonFile['bones'][number];

/** A picture on a bone. */
export interface Piece {
  name: string;
  bone: string;
  /** Left, top, right and bottom, from the joint; measured when nobody says. */
  reach?: [number, number, number, number];
  draw(g: Pen): void;
  /** Seen only when an animation shows it. */
  hidden?: boolean;
}

/** A figure at rest: feet at 0, 0, and 280 units high for a person. */
export interface Body {
  bones: Bone[];
  pieces: Piece[];
  /** Larger or smaller than others. */
  size: number;
  mounted?: boolean;
  arms?: Arms;
  shoots?: boolean;
}

/** Small riders are smaller than others, or their heads would be out of the picture. */
const RIDING = 0.84;

/** `tall`: 0 for the small, big-headed fighters, 1 for the large standing figures. */
export function person(look: Look, tall: number, pen = 3, change: Partial<Pose> = {}): Body {
  const { wide = 1, legs = 1, head: skull = 1, size = 1, stoop = 0 } = look.build ?? {};
  const { mount, weapon, off, shield } = look;
  const pose: Pose = { ...poseOf(look.stance ?? 'guard'), ...change };
  const {
    far,
    near,
    lean = 0,
    stride = 0,
  } = look.stance || !tall ? pose : { ...pose, near: { x: -30, y: -21 } };
  const leg = (1 + tall * 0.42) * legs;
  const hip = -82 * leg - 6;
  const head = (1 - tall * 0.22) * skull;
  const shoulder = 30 * wide;
  const arm = 1 + (wide - 1) * 0.6;
  const reach = { x: far.x + (shoulder - 30) * 0.7, y: far.y };
  const other = { x: near.x - (near.x < 0 ? (shoulder - 30) * 0.7 : 0), y: near.y };
  const [farArm, farHand] = bend({ x: shoulder, y: -68 }, reach);
  const [nearArm, nearHand] = bend({ x: -shoulder - 1, y: -68 }, other);
  const spread = tall * 5 + stride;
  const inNear = pose.held === 'near';
  const bones: Bone[] = [
    { name: 'ground' },
    { name: 'root' },
    ...(mount ? saddle(tall) : []),
    mount
      ? { name: 'body', parent: 'mountTrunk', x: -8, y: -40, rotation: lean }
      : { name: 'body', parent: 'root', x: 0, y: hip, rotation: lean + stoop },
    { name: 'torso', parent: 'body', x: 0, y: -76, scaleX: 1 - tall * 0.06 },
    { name: 'cape', parent: 'body', x: -4, y: -74, scaleX: (1 + tall * 0.3) * wide, scaleY: 1 + tall * 0.42 },
    { name: 'back', parent: 'body', x: -4, y: -60, scaleX: 1 + tall * 0.12, scaleY: 1 + tall * 0.12 },
    {
      name: 'head',
      parent: 'body',
      x: 2,
      y: look.strange === 'headless' ? -50 : -84 - 32 * head - tall * (look.woman ? 8 : 3),
      rotation: -lean * 0.6 - stoop * 0.7,
      scaleX: head,
      scaleY: head,
    },
    { name: 'hair', parent: 'head' },
    // A robe reaches the feet, however long the legs are.
    {
      name: 'skirt',
      parent: 'body',
      rotation: -lean - stoop,
      scaleY: mount ? 0.62 : look.robe ? (1 + tall * 0.42) * legs : 1,
    },
    ...(mount ? riding() : walking(leg, spread, lean + stoop)),
    { name: 'farArm', parent: 'body', x: shoulder, y: -68, rotation: farArm, scaleX: arm },
    { name: 'farHand', parent: 'farArm', x: 0, y: 32, rotation: farHand },
    { name: 'nearArm', parent: 'body', x: -shoulder - 1, y: -68, rotation: nearArm, scaleX: arm },
    { name: 'nearHand', parent: 'nearArm', x: 0, y: 32, rotation: nearHand },
    {
      name: 'weapon',
      parent: inNear ? 'nearHand' : 'farHand',
      y: 35,
      rotation: pose.weapon - (inNear ? nearArm + nearHand : farArm + farHand),
    },
    { name: 'off', parent: 'nearHand', x: 0, y: 35, rotation: (pose.off ?? 0) - nearArm - nearHand },
  ];
  const part = (name: string, bone: string, draw: (brush: Brush) => void): Piece => ({
    name,
    bone,
    draw: (g) => draw({ g, look, pen }),
  });
  const held = weapon === 'none' ? [] : [part('weapon', 'weapon', weapons[weapon])];
  const steed = mount ? mountPieces(mount, { look, pen }) : [];
  const legsOf = (near: boolean) => {
    const side = near ? 'near' : 'far';
    return [
      part(`${side}Thigh`, `${side}Thigh`, (b) => drawThigh(b, near)),
      part(`${side}Shin`, `${side}Shin`, (b) => drawShin(b, near)),
    ];
  };
  const pieces = [
    {
      ...part('ground', 'ground', ({ g }) =>
        drawGround(g, mount ? 96 : 62, tall && (look.rank ?? 0) > 3 ? gold : undefined),
      ),
      reach: mount ? GROUND.rider : GROUND.walker,
    },
    ...(mount ? legsOf(false) : []),
    ...steed,
    ...(look.cape ? [part('cape', 'cape', capes[look.cloak ?? 'plain'])] : []),
    ...(look.back ? [part('back', 'back', backs[look.back])] : []),
    part('hair', 'hair', drawBackHair),
    ...(pose.held ? [] : held),
    part('farArm', 'farArm', (b) => drawUpperArm(b, false)),
    part('farHand', 'farHand', (b) => drawForearm(b, false)),
    ...(mount ? [] : legsOf(false)),
    ...legsOf(true),
    part('skirt', 'skirt', drawSkirt),
    part('body', 'torso', drawBody),
    part('head', 'head', drawHead),
    { ...part('shout', 'head', drawShout), hidden: true },
    { ...part('blink', 'head', drawBlink), hidden: true },
    ...(pose.held === 'front' ? held : []),
    part('nearArm', 'nearArm', (b) => drawUpperArm(b, true)),
    ...(inNear ? held : []),
    ...(off ? [part('off', 'off', weapons[off])] : []),
    part('nearHand', 'nearHand', (b) => drawForearm(b, true)),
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

/** How the arms differ from those of the usual stance, whose blows they strike. The hand with the weapon leads. */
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

const walking = (leg: number, spread: number, lean: number): Bone[] => [
  { name: 'farThigh', parent: 'body', x: 13, y: 6, rotation: -6 - spread - lean, scaleY: leg },
  { name: 'farShin', parent: 'farThigh', x: 0, y: 36, rotation: 6 + spread * 0.8 },
  { name: 'nearThigh', parent: 'body', x: -12, y: 6, rotation: 8 + spread - lean, scaleY: leg },
  { name: 'nearShin', parent: 'nearThigh', x: 0, y: 36, rotation: -6 - spread * 0.8 },
];

const riding = (): Bone[] => [
  { name: 'farThigh', parent: 'body', x: 10, y: 2, rotation: -62 },
  { name: 'farShin', parent: 'farThigh', x: 0, y: 34, rotation: 70 },
  { name: 'nearThigh', parent: 'body', x: -6, y: 4, rotation: -52 },
  { name: 'nearShin', parent: 'nearThigh', x: 0, y: 34, rotation: 62 },
];

function saddle(tall: number): Bone[] {
  const leg = 1 + tall * 0.3;
  const foot = (name: string, x: number, y: number): Bone => ({
    name,
    parent: 'mountTrunk',
    x,
    y,
    scaleY: leg,
  });
  return [
    { name: 'mountTrunk', parent: 'root', x: -4, y: -20 - 46 * leg },
    foot('mountLegA', 42, 20),
    foot('mountLegB', -50, 20),
    foot('mountLegC', 60, 16),
    foot('mountLegD', -34, 16),
    { name: 'mountTail', parent: 'mountTrunk', x: -68, y: -16 },
    { name: 'mountHead', parent: 'mountTrunk', x: 58, y: -14 },
  ];
}

/** Draws a body as it stands at rest, with its feet at 0, 0. */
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

/** Where the middle of the face is when the body stands at rest. */
export function faceOf({ bones }: Body): Point {
  const place = (name: string): Point => {
    const { x = 0, y = 0, parent } = bones.find((bone) => bone.name === name) ?? {};
    if (!parent) return { x, y };
    const { rotation = 0 } = bones.find((bone) => bone.name === parent) ?? {};
    const [from, turn] = [place(parent), (rotation * Math.PI) / 180];
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    return { x: from.x + x * cos - y * sin, y: from.y + x * sin + y * cos };
  };
  return place('head');
}

/** Where a piece reaches, found by drawing it once, small. */
function measured({ reach, draw }: Piece): [number, number, number, number] {
  if (reach) return reach;
  const canvas = createCanvas(EASEL, EASEL);
  const g = canvas.getContext('2d');
  g.translate(EASEL / 2, EASEL / 2);
  g.scale(SKETCH, SKETCH);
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
  const unit = (pixel: number) => (pixel - EASEL / 2) / SKETCH;
  return [unit(left) - 1, unit(top) - 1, unit(right) + 1, unit(bottom) + 1];
}
const SKETCH = 0.5;
const EASEL = 240;

/** The figure's pictures and slots, drawn `scale` times as large. */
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
