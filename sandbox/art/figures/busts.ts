import { createCanvas } from '@napi-rs/canvas';
import { brushStroke, cloud, halo } from '../draw/ornaments';
import {
  at,
  blue,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inside,
  mix,
  type Pen,
  purple,
  random,
  scarlet,
  shade,
  shadow,
  type Tone,
} from '../draw/pen';
import { ridge } from '../draw/scenes';
import { records } from '../world';
import { beast, isBeast } from './beasts';
import { type Look, lookOf, personRow } from './looks';
import { pets } from './pets';
import { type Body, drawAtRest, faceOf, person, widthOf } from './rig';
import type { Pose, Stance } from './stances';

/** Pets whose head is not at the end of their neck. */
const SIDEWAYS = /^(chitu|dilu|jueying|feidian|jiuselu|qilin)$/;

/** Pets that would not be recognised without their fins or their shell. */
const WHOLE = /^(kun|wenyao|xuanwu)$/;

/** Narrow pictures need a pose in which the hero holds his weapon close to his body. */
const close: Partial<Pose> = { far: { x: 62, y: -28 }, weapon: -4 };
const framed: Partial<Record<Stance, Partial<Pose>>> = {
  ...{ upright: close, lunge: close, raise: close, wall: close, ride: close },
  beard: { far: { x: 56, y: -28 }, weapon: -13 },
  command: { far: { x: 60, y: -56 }, weapon: -4 },
  toast: { far: { x: 58, y: -62 }, weapon: 0 },
  dance: { far: { x: 60, y: -66 }, weapon: 8, near: { x: -58, y: -48 }, off: -10 },
  aim: { far: { x: 66, y: -56 } },
  twin: { far: { x: 58, y: -44 }, weapon: 0, near: { x: -56, y: -44 }, off: 0 },
  prowl: { far: { x: 58, y: -38 }, weapon: -4, near: { x: -56, y: -38 }, off: 4 },
  feast: { far: { x: 70, y: -30 }, weapon: -8 },
  shoulder: { ...close, near: { x: -32, y: -14 }, held: undefined },
  read: { far: { x: 44, y: -44 } },
};

/** Distance from the face to the edge of a card. */
const EDGE = 78;
const ROOM = 13;

/**
 * Returns the hero for a card, and how far he stands beside its middle. He steps aside to make room for a broad
 * weapon. If that is not enough, the weapon leans towards him.
 */
function carrying(look: Look): [Body, aside: number] {
  const pose = look.stance ? framed[look.stance] : {};
  const body = person(look, 0, 2.5, pose);
  const [, right] = widthOf(body, 'weapon') ?? [0, 0];
  const over = Math.max(0, right - faceOf(body).x - EDGE);
  const aside = Math.min(ROOM, over);
  if (over === aside || pose?.weapon === undefined) return [body, aside];
  const lean = Math.min(8, (over - aside) / 1.6);
  return [person(look, 0, 2.5, { ...pose, weapon: pose.weapon - lean }), aside];
}

/** Head and shoulders, with the face in the middle. */
function bust(g: Pen, name: string, x: number, y: number, scale: number, weapon = false) {
  g.save();
  g.translate(x, y);
  g.scale(scale, scale);
  const called = personRow(name)?.name ?? records().get(name)?.row.name ?? '';
  const pet = pets[name]?.(4);
  if (pet) {
    if (WHOLE.test(name)) {
      g.scale(0.5, 0.5);
      g.translate(-8, 92);
    } else {
      const face = faceOf(pet);
      g.scale(0.7, 0.7);
      g.translate(-face.x - (SIDEWAYS.test(name) ? 20 : 0), -face.y + (SIDEWAYS.test(name) ? 40 : 8));
    }
    drawAtRest(g, pet, ['ground', 'aura']);
  } else if (!personRow(name)?.country && isBeast(called)) {
    g.translate(-52, 116);
    drawAtRest(g, beast(name, called));
  } else {
    const look = lookOf(name);
    const [body, aside] = weapon ? carrying(look) : [person(look, 0, 2.5), 0];
    const face = faceOf(body);
    g.translate(-face.x - 2 - aside, -face.y);
    drawAtRest(g, body, weapon ? ['ground'] : ['ground', 'weapon', 'off', 'shield']);
  }
  g.restore();
}

/** Draws with light around, so that the drawing stands out from its background. */
function shining(g: Pen, w: number, h: number, light: string, draw: (g: Pen) => void) {
  const { a, d } = g.getTransform();
  const layer = createCanvas(Math.ceil(w * a), Math.ceil(h * d));
  const pen = layer.getContext('2d');
  pen.scale(a, d);
  draw(pen);
  for (const [colour, blur] of [
    [clear(light, 0.9), 7],
    ['rgba(10,4,2,.6)', 3],
  ] as const) {
    g.save();
    shadow(g, colour, blur, colour === clear(light, 0.9) ? 0 : 3);
    g.drawImage(layer, 0, 0, w, h);
    g.restore();
  }
}

export function portrait(g: Pen, w: number, h: number, name: string) {
  const m = w * 0.055;
  inside(g, box(m, m, w - m * 2, h - m * 2, w * 0.07), () => bust(g, name, w * 0.49, h * 0.57, w / 124));
}

/** Dims everything drawn so far, but not the transparent parts. */
function greyed(g: Pen, w: number, h: number) {
  g.globalCompositeOperation = 'source-atop';
  g.fillStyle = 'rgba(58,54,50,.62)';
  g.fillRect(0, 0, w, h);
  g.globalCompositeOperation = 'source-over';
}

/** The colours of the camps, by their number in the tables. */
const camps: Record<string, Tone> = {
  1: blue,
  2: { light: '#a8f0c0', plain: '#2f9a68', dark: '#14573c', deep: '#082c20' },
  3: scarlet,
  4: purple,
};

/** The land and the sky of a hero's camp. They are brighter behind famous heroes, and sparks fly. */
function homeland(g: Pen, w: number, h: number, name: string) {
  const row = personRow(name);
  const t = camps[row?.country ?? ''] ?? scarlet;
  const rank = Number(row?.quality ?? 4);
  const [x, y] = [w / 2, h * 0.36];
  g.fillStyle = shade(g, 0, 0, 0, h, t.deep, t.dark, mix(t.dark, t.plain, 0.5), t.deep);
  g.fillRect(0, 0, w, h);
  const warm = rank > 3 ? mix(t.light, '#fffbe0', 0.62) : t.light;
  fill(
    g,
    disc(x, y, w * 0.74),
    glowing(g, x, y, w * 0.74, clear(warm, 0.85), clear(t.plain, 0.5), clear(t.plain, 0)),
  );
  if (rank > 2) halo(g, x, y, w * (rank > 3 ? 0.95 : 0.7), warm, rank > 3 ? 22 : 14);
  const next = random(`land of ${name}`);
  for (const [base, rough, colour] of [
    [0.6, 0.035, clear(mix(t.dark, t.plain, 0.4), 0.75)],
    [0.72, 0.045, clear(t.deep, 0.85)],
  ] as const) {
    const height = ridge(next, w, h * rough);
    let hills = `M0 ${h}`;
    for (let at = 0; at <= w; at += 4) hills += ` L${at} ${h * base - height(at)}`;
    fill(g, `${hills} L${w} ${h} Z`, colour);
  }
  g.globalAlpha = 0.34;
  cloud(g, w * 0.2, h * 0.17, w * 0.42, t.light, 1, 1.6);
  cloud(g, w * 0.84, h * 0.3, w * 0.36, t.light, -1, 1.6);
  g.globalAlpha = 1;
  for (let i = 0; i < (rank > 3 ? 26 : rank > 2 ? 12 : 0); i++) {
    const [px, py, size] = [next() * w, next() * h * 0.86, 0.8 + next() * 2];
    fill(
      g,
      disc(px, py, size * 2.4),
      glowing(g, px, py, size * 2.4, clear(gold.light, 0.8), clear(gold.plain, 0)),
    );
    fill(g, disc(px, py, size * 0.6), '#fffbe6');
  }
  return t;
}

/** The picture on a hero's card: the hero in front of the land of his camp. */
export function heroCard(g: Pen, w: number, h: number, name: string, dim = false) {
  inside(g, box(w * 0.04, w * 0.04, w * 0.92, h - w * 0.08, Math.min(w, h) * 0.05), () => {
    const t = homeland(g, w, h, name);
    shining(g, w, h, t.light, (pen) => bust(pen, name, w * 0.46, h * 0.45, w / 172, true));
    g.fillStyle = shade(g, 0, h * 0.66, 0, h, 'rgba(12,6,4,0)', 'rgba(12,6,4,.88)');
    g.fillRect(0, h * 0.66, w, h * 0.34);
  });
  if (dim) greyed(g, w, h);
}

/** A hero who leans into the picture, for banners of skills and notices. */
export function bannerArt(g: Pen, w: number, h: number, name: string) {
  const { cloth } = lookOf(name);
  brushStroke(g, 0, h * 0.1, w, h * 0.84, cloth.deep, name, 0.95);
  halo(g, w * 0.5, h * 0.48, h * 0.5, cloth.light, 16);
  inside(g, box(0, 0, w, h * 0.93, 8), () =>
    at(g, 0, 0, 1, () => bust(g, name, w * 0.48, h * 0.5, h / 128, true), -4),
  );
  // Fades the hero out towards the edges of the picture.
  const [x, y] = [w * 0.14, h * 0.08];
  g.globalCompositeOperation = 'destination-out';
  for (const [fromX, fromY, toX, toY] of [
    [0, 0, x, 0],
    [w, 0, w - x, 0],
    [0, 0, 0, y],
  ] as const)
    fill(g, box(0, 0, w, h), shade(g, fromX, fromY, toX, toY, '#000000', 'rgba(0,0,0,0)'));
  g.globalCompositeOperation = 'source-over';
}
