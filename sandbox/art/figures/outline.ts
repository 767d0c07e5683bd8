import { createCanvas } from '@napi-rs/canvas';
import { halo } from '../draw/ornaments';
import { at, type Paint, type Pen, shade } from '../draw/pen';
import { lookOf } from './looks';
import { type Body, drawAtRest, person, reachOf } from './rig';

/** Shares of the picture's height: where the feet are, and how tall a person is without anything above the head. */
const [FOOT, TALL] = [0.95, 0.76];

/**
 * The outline of a hero in front of a light, for somebody who is yet to come. All of the figure fits into the
 * picture.
 */
export function outline(g: Pen, w: number, h: number, name: string, colours: readonly [string, string]) {
  halo(g, w / 2, h * 0.56, w * 0.5, '#ffd68c', 24);
  const hero = person(lookOf(name), 1, 2);
  const draw = (pen: Pen) => drawAtRest(pen, hero, ['ground']);
  const [left, top, right] = reachOf(draw, 480);
  const scale = Math.min((TALL * h) / 280, (FOOT * h) / -top, w / (right - left));
  const x = Math.min(Math.max(w / 2, -left * scale), w - right * scale);
  const { a, d } = g.getTransform();
  const layer = createCanvas(Math.ceil(w * a), Math.ceil(h * d));
  const pen = layer.getContext('2d');
  pen.scale(a, d);
  at(pen, x, h * FOOT, scale, () => draw(pen));
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = shade(pen, 0, 0, 0, h, ...colours);
  pen.fillRect(0, 0, w, h);
  g.drawImage(layer, 0, 0, w, h);
}

/** The directions in which the bright edge of a silhouette shows. */
const AROUND = Array.from({ length: 12 }, (_, i) => (i * Math.PI) / 6);

/** A figure in one colour with a bright edge, for a place that waits for somebody. Its feet are at 0, 0. */
export function silhouette(
  g: Pen,
  body: Body,
  { size, edge, width }: { size: number; edge: string; width: number },
  colours: readonly [string, string],
) {
  const { a, d } = g.getTransform();
  const [w, h, foot] = [360 * size, 380 * size, 360 * size];
  const painted = (paint: (pen: Pen) => Paint) => {
    const layer = createCanvas(Math.ceil(w * a), Math.ceil(h * d));
    const pen = layer.getContext('2d');
    pen.scale(a, d);
    at(pen, w / 2, foot, size, () => drawAtRest(pen, body, ['ground']));
    pen.globalCompositeOperation = 'source-atop';
    pen.fillStyle = paint(pen);
    pen.fillRect(0, 0, w, h);
    return layer;
  };
  const light = painted(() => edge);
  for (const turn of AROUND)
    g.drawImage(light, -w / 2 + Math.cos(turn) * width, -foot + Math.sin(turn) * width, w, h);
  g.drawImage(
    painted((pen) => shade(pen, 0, 0, 0, foot, ...colours)),
    -w / 2,
    -foot,
    w,
    h,
  );
}
