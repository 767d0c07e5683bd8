import { createCanvas } from '@napi-rs/canvas';
import { at, clear, type Pen, shade } from '../draw/pen';
import { lookOf } from './looks';
import { drawAtRest, person } from './rig';

/** The heroes who loom behind the gate, the farthest first: the place of the feet, the size and the direction. */
const LEGENDS = [
  ['zhaoyun', 84, 716, 1.5, 1],
  ['lvbu', 582, 740, 1.42, -1],
  ['guanyu', 318, 838, 1.86, 1],
] as const;

/** Heroes as large as mountains in the evening haze. `haze` holds the colours at its top and at its foot. */
export function legends(g: Pen, w: number, h: number, haze: readonly [string, string]) {
  const { a, d } = g.getTransform();
  for (const [name, x, y, size, flip] of LEGENDS) {
    const layer = createCanvas(Math.ceil(w * a), Math.ceil(h * d));
    const pen = layer.getContext('2d');
    pen.scale((w / 640) * a, (h / 1136) * d);
    at(pen, x, y, size, () => drawAtRest(pen, person(lookOf(name), 1, 2), ['ground']), 0, flip);
    pen.globalCompositeOperation = 'source-atop';
    pen.fillStyle = shade(
      pen,
      0,
      290,
      0,
      600,
      clear(haze[0], 0.5),
      clear(haze[0], 0.66),
      clear(haze[1], 0.96),
    );
    pen.fillRect(0, 0, 640, 1136);
    g.drawImage(layer, 0, 0, w, h);
  }
}
