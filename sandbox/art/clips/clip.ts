import type { Key, SkeletonAnimation } from '../../../src/engine/resources/formats';
import { glint } from '../draw/ornaments';
import { hash, type Pen, type Tone } from '../draw/pen';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import type { Frame } from '../gallery';

type Track = readonly number[] | Key[];

/** A moving picture within a clip. It is drawn around 0, 0. Layers with the same `draw` and size share a picture. */
export interface Layer {
  w: number;
  h: number;
  draw(g: Pen): void;
  x?: number;
  y?: number;
  alpha?: Track;
  moves?: Partial<Record<'x' | 'y' | 'rotation' | 'scaleX' | 'scaleY', Track>>;
}

/** All names under which screens ask for the only animation of a clip. */
const names = [
  'daiji',
  'daiji0',
  'daiji1',
  'daiji2',
  'daiji01',
  'daiji02',
  'daoji',
  'newAnimation',
  'out',
  'gongji',
];

/** Makes a clip from a few moving pictures. With `loops` 1 it plays once and then stays as it is. */
export function clip(
  duration: number,
  layers: Layer[],
  loops = 0,
  more: Record<string, SkeletonAnimation> = {},
): Puppet {
  const id = (i: number) => `part${i}`;
  const pictureOf = ({ w, h, draw }: Layer) =>
    layers.findIndex((other) => other.draw === draw && other.w === w && other.h === h);
  const largest = Math.max(...layers.map(({ w, h }) => w * h));
  const play = motion(
    duration,
    Object.fromEntries(layers.map(({ moves }, i) => [id(i), moves ?? {}])),
    Object.fromEntries(layers.flatMap(({ alpha }, i) => (alpha ? [[id(i), { alpha }]] : []))),
    loops,
  );
  return {
    scale: largest > 360 * 360 ? 1 : largest > 180 * 180 ? 1.6 : 2,
    skeleton: {
      bones: layers.map(({ x = 0, y = 0 }, i) => ({ name: id(i), x, y })),
      slots: layers.map((layer, i) => ({ name: id(i), bone: id(i), picture: id(pictureOf(layer)) })),
      animations: { ...Object.fromEntries(names.map((name) => [name, play])), ...more },
    },
    pictures: layers.flatMap((layer, i): Frame[] => {
      if (pictureOf(layer) !== i) return [];
      const { w, h, draw } = layer;
      return [
        {
          name: id(i),
          w,
          h,
          draw(g) {
            g.translate(w / 2, h / 2);
            draw(g);
          },
        },
      ];
    }),
  };
}

export const pulse = [0.55, 1, 0.55];
export const both = (track: Track) => ({ scaleX: track, scaleY: track });

/** Sparks that rise one after the other. */
export function sparks(count: number, w: number, h: number, tone: Tone, seed: string): Layer[] {
  return Array.from({ length: count }, (_, i) => {
    const r = hash(`${seed}${i}`);
    const size = 14 + (r % 18);
    const begin = (i / count) * 900;
    return {
      w: size,
      h: size,
      x: ((r >>> 5) % w) - w / 2,
      y: ((r >>> 12) % h) - h / 2,
      draw: (g: Pen) => glint(g, 0, 0, size / 2, tone.light),
      alpha: keyed([0, 0], [begin, 0], [begin + 260, 1], [begin + 700, 0]),
      moves: {
        y: keyed([0, 10], [begin, 10], [begin + 700, -34]),
        ...both(keyed([0, 0.4], [begin, 0.4], [begin + 300, 1.2], [begin + 700, 0.3])),
      },
    };
  });
}
