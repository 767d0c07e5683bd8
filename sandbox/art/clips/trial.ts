/*
 * Builds burning cauldrons as short clips from a pulsing halo, three flames, the cauldron and
 * sparks, listed in that order. One factory takes the colour, the height of the fire and a seed,
 * and returns a function, so a clip is made only when that function is called.
 */
import { drawMotif } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import { green, orange, purple, type Tone } from '../draw/pen';
import type { Puppet } from '../figures/puppets';
import { clip, type Layer, pulse, sparks } from './clip';

/** A burning cauldron for a difficulty of the guild's trial. The harder the trial, the higher the fire. */
const ordeal = (tone: Tone, height: number, seed: string) => (): Puppet =>
  clip(900, [
    {
      w: 220,
      h: 220,
      y: -50,
      draw: (g) => halo(g, 0, 0, 108, tone.light, 0),
      alpha: pulse,
    },
    ...[-26, 26, 0].map(
      (x, i): Layer => ({
        w: 130,
        h: 150,
        x,
        y: i === 2 ? -24 - height * 0.42 : -14 - height * 0.24,
        // With a height of 84 the outer flames are drawn at 55.44 and the last one, in the middle,
        // at 84.
        draw: (g) => drawMotif(g, 'fire', 0, 0, height * (i === 2 ? 1 : 0.66), tone),
        moves: { scaleY: i % 2 ? [1, 1.12, 0.96, 1] : [1.05, 0.94, 1.08, 1.05], scaleX: [1, 0.95, 1] },
      }),
    ),
    { w: 150, h: 150, y: 36, draw: (g) => drawMotif(g, 'cauldron', 0, 0, 136, tone) },
    ...sparks(6, 100, 150, tone, seed),
  ]);

export const trialClips: Record<string, () => Puppet> = {
  putong1: ordeal(green, 84, 'putong1'),
  kunnan1: ordeal(orange, 108, 'kunnan1'),
  emeng1: ordeal(purple, 132, 'emeng1'),
};
