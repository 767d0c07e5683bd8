import type { SkeletonFile } from '../../../src/engine/resources/formats';
import { at, type Pen } from '../draw/pen';
import type { Frame } from '../gallery';
import type { Look } from './looks';
import {
  type Brush,
  drawBackHair,
  drawBlink,
  drawBody,
  drawCape,
  drawForearm,
  drawGround,
  drawHead,
  drawShin,
  drawSkirt,
  drawThigh,
  drawUpperArm,
  drawWeapon,
} from './people';

type Bone = SkeletonFile['bones'][number];

/** A picture on a bone: where it reaches, from the joint, and how it is drawn. */
export interface Piece {
  name: string;
  bone: string;
  /** Left, top, right and bottom. */
  reach: [number, number, number, number];
  draw(g: Pen): void;
  /** Seen only when an animation shows it. */
  hidden?: boolean;
}

/** A figure at rest: feet at 0, 0, and 280 units high for a person. */
export interface Body {
  bones: Bone[];
  pieces: Piece[];
}

/** `tall`: 0 for the small, big-headed fighters, 1 for the large standing figures. */
export function person(look: Look, tall: number, pen = 3): Body {
  const leg = 1 + tall * 0.42;
  const hip = -82 * leg - 6;
  const head = 1 - tall * 0.22;
  const bones: Bone[] = [
    { name: 'ground' },
    { name: 'root' },
    { name: 'body', parent: 'root', x: 0, y: hip },
    { name: 'torso', parent: 'body', x: 0, y: -76, scaleX: 1 - tall * 0.06 },
    { name: 'cape', parent: 'body', x: -4, y: -74, scaleX: 1 + tall * 0.3, scaleY: 1 + tall * 0.42 },
    { name: 'head', parent: 'body', x: 2, y: -84 - 32 * head, scaleX: head, scaleY: head },
    { name: 'hair', parent: 'head' },
    // A robe reaches the feet, however long the legs are.
    { name: 'skirt', parent: 'body', scaleY: look.robe ? 1 + tall * 0.42 : 1 },
    { name: 'farThigh', parent: 'body', x: 13, y: 6, rotation: -6 - tall * 5, scaleY: leg },
    { name: 'farShin', parent: 'farThigh', x: 0, y: 36, rotation: 6 + tall * 4 },
    { name: 'nearThigh', parent: 'body', x: -12, y: 6, rotation: 8 + tall * 5, scaleY: leg },
    { name: 'nearShin', parent: 'nearThigh', x: 0, y: 36, rotation: -6 - tall * 4 },
    { name: 'farArm', parent: 'body', x: 30, y: -68, rotation: -34 },
    { name: 'farHand', parent: 'farArm', x: 0, y: 32, rotation: -42 },
    { name: 'nearArm', parent: 'body', x: -31, y: -68, rotation: 22 + tall * 22 },
    { name: 'nearHand', parent: 'nearArm', x: 0, y: 32, rotation: -34 - tall * 54 },
    { name: 'weapon', parent: 'farHand', x: 0, y: 35, rotation: 88 },
  ];
  const part = (name: string, bone: string, reach: Piece['reach'], draw: (brush: Brush) => void): Piece => ({
    name,
    bone,
    reach,
    draw: (g) => draw({ g, look, pen }),
  });
  const pieces = [
    part('ground', 'ground', [-64, -18, 64, 18], ({ g }) => drawGround(g)),
    ...(look.cape ? [part('cape', 'cape', [-66, -16, 42, 144], drawCape)] : []),
    part('hair', 'hair', [-104, -144, 40, 114], drawBackHair),
    ...(look.weapon === 'none' ? [] : [part('weapon', 'weapon', [-48, -156, 48, 78], drawWeapon)]),
    part('farArm', 'farArm', [-22, -20, 22, 44], (b) => drawUpperArm(b, false)),
    part('farHand', 'farHand', [-24, -12, 26, 46], (b) => drawForearm(b, false)),
    part('farThigh', 'farThigh', [-16, -10, 16, 40], (b) => drawThigh(b, false)),
    part('farShin', 'farShin', [-16, -14, 30, 48], (b) => drawShin(b, false)),
    part('nearThigh', 'nearThigh', [-16, -10, 16, 40], (b) => drawThigh(b, true)),
    part('nearShin', 'nearShin', [-16, -14, 30, 48], (b) => drawShin(b, true)),
    part('skirt', 'skirt', [-50, -12, 50, 92], drawSkirt),
    part('body', 'torso', [-40, -18, 40, 92], drawBody),
    part('head', 'head', [-64, -96, 44, 92], drawHead),
    { ...part('blink', 'head', [-22, -8, 28, 16], drawBlink), hidden: true },
    part('nearArm', 'nearArm', [-22, -20, 22, 44], (b) => drawUpperArm(b, true)),
    part('nearHand', 'nearHand', [-24, -12, 26, 46], (b) => drawForearm(b, true)),
  ];
  return { bones, pieces };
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

/** The figure's pictures and slots, drawn `scale` times as large. */
export function dress(body: Body, scale: number): { frames: Frame[]; slots: SkeletonFile['slots'] } {
  const frames = body.pieces.map(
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
  const slots = body.pieces.map(({ name, bone, hidden, reach: [left, top, right, bottom] }) => ({
    name,
    bone,
    picture: name,
    ...(hidden && { alpha: 0 }),
    x: ((left + right) / 2) * scale,
    y: ((top + bottom) / 2) * scale,
  }));
  return { frames, slots };
}
