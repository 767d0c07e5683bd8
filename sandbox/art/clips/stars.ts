/*
 * Builds a looping night sky out of layers: three large patches of light at the back, sixteen
 * glittering stars over them and one falling star on top. All layers share the length `NIGHT`, and
 * their values at the end lead back to the start. Hashes of the star numbers, not chance, place
 * the stars, so the sky is the same each time it is built.
 */
import { glint } from '../draw/ornaments';
import { clear, disc, fill, glowing, hash } from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { clip, type Layer } from './clip';

const NIGHT = 9000;

/**
 * The night air over the mountains: single stars glitter, light drifts along the river, and now and then a star
 * falls.
 */
function nightAir(): Puppet {
  const glitter = Array.from({ length: 16 }, (_, i): Layer => {
    const r = hash(`night${i}`);
    const size = 12 + (r % 14);
    // Stays below 7400, so a star is dark again before 8900 and its keys remain in order up to
    // `NIGHT`.
    const begin = (r >>> 5) % (NIGHT - 1600);
    return {
      w: size,
      h: size,
      x: ((r >>> 3) % 560) - 280,
      y: ((r >>> 9) % 430) - 330,
      draw: (g) => glint(g, 0, 0, size / 2, i % 3 ? '#e8eeff' : '#ffe9c4'),
      alpha: keyed([0, 0], [begin, 0], [begin + 600, 0.9], [begin + 1500, 0], [NIGHT, 0]),
    };
  });
  const drift = ([x, y, size, colour]: readonly [number, number, number, string], i: number): Layer => ({
    w: size,
    h: size,
    x,
    y,
    draw: (g) =>
      fill(
        g,
        disc(0, 0, size / 2),
        glowing(g, 0, 0, size / 2, clear(colour, 0.3), clear(colour, 0.1), clear(colour, 0)),
      ),
    alpha: i % 2 ? [0.4, 1, 0.4] : [1, 0.4, 1],
    moves: { x: [-14, 14, -14] },
  });
  return clip(NIGHT, [
    ...(
      [
        [-150, 60, 300, '#6a78d8'],
        [20, -60, 320, '#8a6cc8'],
        [180, -190, 280, '#5a8ad0'],
      ] as const
    ).map(drift),
    ...glitter,
    {
      w: 130,
      h: 8,
      x: -40,
      y: -300,
      // The head is at the left end and the tail trails to the right. The star moves 310 to the
      // left and 194 down, a slope of 32 degrees, which the fixed rotation matches.
      draw(g) {
        fill(g, disc(-58, 0, 4), glowing(g, -58, 0, 4, '#ffffff', clear('#dfe8ff', 0)));
        const tail = g.createLinearGradient(-60, 0, 64, 0);
        tail.addColorStop(0, 'rgba(255,255,255,.95)');
        tail.addColorStop(1, 'rgba(190,205,255,0)');
        fill(g, 'M-60 -1.6 L64 0 L-60 1.6 Z', tail);
      },
      alpha: keyed([0, 0], [5200, 0], [5350, 1], [5900, 0], [NIGHT, 0]),
      moves: {
        rotation: [-32, -32],
        x: keyed([0, 120], [5200, 120], [5950, -190], [NIGHT, -190]),
        y: keyed([0, -60], [5200, -60], [5950, 134], [NIGHT, 134]),
      },
    },
  ]);
}

/** Clips of the sky over a hero. */
export const starClips: Record<string, () => Puppet> = { xingyun: nightAir };
