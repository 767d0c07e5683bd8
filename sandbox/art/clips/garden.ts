import { drawMotif } from '../draw/motifs';
import type { Puppet } from '../figures/puppets';
import { folk, stroll, walker } from './city';
import { clip } from './clip';
import { petals } from './looks';

/** Clips of the heroes' garden: blossoms in the wind, and the staff. */
export const gardenClips: Partial<Record<string, () => Puppet>> = {
  taohuayuan: petals,
  // A maid carries wine to the hall. The gardener, who walks around with his broom, follows.
  garden_maid: () =>
    clip(14000, [
      walker(folk('qiaojie', { woman: true, gear: 'buns', beard: 'none' }), -52, 30, stroll(14000, 104)),
      {
        w: 30,
        h: 30,
        x: -44,
        y: -12,
        draw: (g) => drawMotif(g, 'wine', 0, 0, 22),
        moves: stroll(14000, 104),
      },
    ]),
  garden_keeper: () =>
    clip(18000, [walker(folk('laoweng', { gear: 'loose', beard: 'long' }), -40, 20, stroll(18000, 88, 16))]),
};
