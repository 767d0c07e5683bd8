import { box, clear, disc, fill, glowing, inside, random, shade } from '../draw/pen';
import { hills, pavilion, pine } from '../draw/scenes';
import type { Rule } from './rule';

/** A far land by night, hardly lighter than the lacquer on which it lies: fills what a short list leaves empty. */
export const vistaRules: Rule[] = [
  {
    match: /^vista_png$/,
    size: [616, 210],
    fixed: true,
    draw(g, w, h) {
      const next = random('vista');
      inside(g, box(0, 0, w, h, 8), () => {
        fill(
          g,
          disc(w * 0.76, 62, 70),
          glowing(g, w * 0.76, 62, 70, clear('#ffcf8a', 0.2), clear('#ffcf8a', 0)),
        );
        fill(g, disc(w * 0.76, 62, 21), clear('#ffdca0', 0.3));
        hills(g, w, h * 0.58, 62, '#4a2f22', '#2c1b14', next);
        hills(g, w, h * 0.8, 44, '#3d261b', '#22140f', next);
        pavilion(g, w * 0.27, h * 0.83, 62, '#5b3a26', '#2a1811', 3);
        pine(g, w * 0.06, h * 1.02, 112, '#160c08', '#30200f');
        pine(g, w * 0.94, h * 1.02, 128, '#160c08', '#30200f', -1);
        // It rises out of the dark.
        g.globalCompositeOperation = 'destination-in';
        fill(
          g,
          box(0, 0, w, h),
          shade(g, 0, 0, 0, h, 'rgba(0,0,0,.85)', 'rgba(0,0,0,.8)', 'rgba(0,0,0,.35)'),
        );
        g.globalCompositeOperation = 'source-over';
      });
    },
    keys: () => ['vista_png'],
  },
];
