/*
 * Builds three short effects for a hero: light that bursts upward, sparks that draw together, and
 * words that pop up and fade. A builder makes a list of layers, gives them tracks of time and
 * value through keyed, and hands both to clip for the finished puppet. The scatter of streaks and
 * sparks comes from hash of a fixed text with the index, so no random source is involved. The
 * tracks end within the length that is given to clip.
 */
import { brushStroke, glint, halo } from '../draw/ornaments';
import { clear, fill, glowing, gold, hash, ink, oval, purple, shade, type Tone, write } from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer } from './clip';

/**
 * Length in ms. The latest streak starts at 200 and comes to rest at 620, so a later start or a
 * longer climb needs a larger value here.
 */
const RISE = 690;
/** Distance from the effect's origin down to the feet of a large hero. */
const FEET = 130;

/** Light bursts from the ground below a hero and carries sparks up past him. */
function rise(tone: Tone): Puppet {
  // With r = 123 a streak starts at 150, is 113 long and climbs 453. When begin is 0 the first two
  // keys share time 0, and they hold the same value.
  const streaks = Array.from({ length: 14 }, (_, i): Layer => {
    const r = hash(`rise${i}`);
    const begin = (r % 5) * 50;
    const long = 60 + (r % 70);
    return {
      w: 12,
      h: long,
      x: -170 + i * 26,
      y: FEET,
      draw: (g) =>
        fill(
          g,
          oval(0, 0, 3.4, long / 2 - 2),
          shade(g, 0, -long / 2, 0, long / 2, '#ffffff', tone.light, clear(tone.plain, 0)),
        ),
      alpha: keyed([0, 0], [begin, 0], [begin + 90, 1], [begin + 400, 0]),
      moves: { y: keyed([0, 0], [begin, 0, 'out'], [begin + 420, -330 - (r % 130)]) },
    };
  });
  return clip(
    RISE,
    [
      {
        w: 420,
        h: 130,
        y: FEET,
        // The scale comes before the fill so that it flattens the gradient along with the circle:
        // the radius of 200 becomes 60 in height, which fits the layer's 130.
        draw: (g) => {
          g.scale(1, 0.3);
          fill(
            g,
            oval(0, 0, 200, 200),
            glowing(g, 0, 0, 200, '#ffffff', clear(tone.light, 0.8), clear(tone.plain, 0)),
          );
        },
        alpha: keyed([0, 0], [80, 1], [RISE, 0]),
        moves: both(keyed([0, 0.3, 'out'], [320, 1.15], [RISE, 1.3])),
      },
      {
        w: 340,
        h: 520,
        y: FEET - 250,
        draw: (g) =>
          fill(
            g,
            'M-120 250 L-165 -250 L165 -250 L120 250 Z',
            shade(g, 0, -250, 0, 250, clear(tone.light, 0), clear(tone.light, 0.5), clear('#ffffff', 0.75)),
          ),
        alpha: keyed([0, 0], [140, 0.9], [RISE, 0]),
        moves: { scaleX: keyed([0, 0.35, 'out'], [260, 1]) },
      },
      ...streaks,
    ],
    1,
  );
}

const GATHER = 1700;

/** Sparks fly together from all sides, and the place where they meet begins to shine. */
function gather(tone: Tone): Puppet {
  // The sparks start on a rough ring: i = 4 is a quarter turn, so x is about 0 and y is far. A
  // spark reaches the middle 640 after begin and fades between 620 and 680, so it goes out on
  // arrival. The latest start, 880, ends at 1560, before GATHER.
  const sparks = Array.from({ length: 16 }, (_, i): Layer => {
    const r = hash(`gather${i}`);
    const angle = (i / 16) * Math.PI * 2;
    const far = 110 + (r % 70);
    const begin = (r % 9) * 110;
    const size = 18 + (r % 16);
    return {
      w: size,
      h: size,
      draw: (g) => glint(g, 0, 0, size / 2, tone.light),
      alpha: keyed([0, 0], [begin, 0], [begin + 120, 1], [begin + 620, 1], [begin + 680, 0]),
      moves: {
        x: keyed([0, Math.cos(angle) * far], [begin, Math.cos(angle) * far, 'in'], [begin + 640, 0]),
        y: keyed([0, Math.sin(angle) * far], [begin, Math.sin(angle) * far, 'in'], [begin + 640, 0]),
      },
    };
  });
  return clip(
    GATHER,
    [
      {
        w: 220,
        h: 220,
        draw: (g) => halo(g, 0, 0, 106, tone.light, 14),
        alpha: keyed([0, 0], [500, 0.9], [1300, 1], [GATHER, 0]),
        moves: { rotation: [0, 120], ...both(keyed([0, 0.2], [500, 0.8], [1300, 1], [GATHER, 1.5])) },
      },
      ...sparks,
    ],
    1,
  );
}

/** Words over a hero. They are small, because other heroes stand close by. */
function words(text: string, tone: Tone): Puppet {
  // One full size per character suits Chinese signs: four of them give 104, and the strip adds 8
  // on both sides.
  const size = 26;
  const width = text.length * size;
  // Both layers use this track and the next one, so the strip and the words stay together. Inside
  // words the name hides the function rise.
  const rise = keyed([0, 14, 'out'], [260, 0], [1200, 0], [1500, -12]);
  const shown = keyed([0, 0], [160, 1], [1200, 1], [1500, 0]);
  return clip(
    1500,
    [
      {
        w: width + 16,
        h: size * 1.5,
        draw: (g) => brushStroke(g, -width / 2 - 8, -size * 0.75, width + 16, size * 1.5, ink.black, text),
        alpha: shown,
        moves: { y: rise },
      },
      {
        w: width + 12,
        h: size * 1.6,
        draw: (g) =>
          write(g, text, 0, 0, {
            size,
            fill: shade(g, 0, -size / 2, 0, size / 2, '#ffffff', tone.light, tone.plain),
          }),
        alpha: shown,
        moves: { y: rise, ...both(keyed([0, 1.5, 'out'], [260, 1])) },
      },
    ],
    1,
  );
}

/** Effects for a hero who has become stronger. */
export const growthClips: Record<string, () => Puppet> = {
  zhanlitisheng01: () => rise(gold),
  zhanlitisheng02: () => words('战力提升', gold),
  lizi03: () => gather(purple),
};
