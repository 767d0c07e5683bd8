import { createCanvas } from '@napi-rs/canvas';
import { halo } from '../draw/ornaments';
import { at, type Pen, shade } from '../draw/pen';
import { lookOf } from './looks';
import { drawAtRest, person } from './rig';

/** A hero of whom no more than his outline shows, in a light: somebody is yet to come. */
export function outline(g: Pen, w: number, h: number, name: string, colours: readonly [string, string]) {
  halo(g, w / 2, h * 0.52, w * 0.5, '#ffd68c', 24);
  const { a, d } = g.getTransform();
  const layer = createCanvas(Math.ceil(w * a), Math.ceil(h * d));
  const pen = layer.getContext('2d');
  pen.scale(a, d);
  at(pen, w / 2, h * 0.78, (1.25 * w) / 380, () => drawAtRest(pen, person(lookOf(name), 0, 2.5), ['ground']));
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = shade(pen, 0, 0, 0, h, ...colours);
  pen.fillRect(0, 0, w, h);
  g.drawImage(layer, 0, 0, w, h);
}
