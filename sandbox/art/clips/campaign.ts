/*
 * Builds the clips of the campaign map: strongholds, some of them with smoke, and the states and
 * effects of a place, such as ruins, clearing and building works. A picture that does not move
 * forms the bottom layer, and smoke, a hammer or sparks are laid over it. Clips with smoke share
 * one duration, which must leave time for the last puff.
 */
import { drawMotif } from '../draw/motifs';
import { clear, disc, fill, glowing, gold, grey, type Pen, scarlet } from '../draw/pen';
import { plot, ruins, stronghold, strongholdNames, works } from '../draw/strongholds';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, sparks } from './clip';
import { rays } from './looks';

const still = (draw: (g: Pen) => void): Layer => ({ w: 200, h: 210, draw });

/** Smoke that rises from one spot. */
function smoke(x: number, y: number, colour: string, size = 34, rise = 54): Layer[] {
  // Three puffs start at 0, 900 and 1800 and take 1700 each, so the last is gone at 3500, within
  // the 3600 of the clip. Until its start a puff waits, invisible, at its spot.
  return [0, 1, 2].map((i) => {
    const begin = i * 900;
    return {
      w: size,
      h: size,
      x,
      y,
      draw: (g: Pen) =>
        fill(
          g,
          disc(0, 0, size / 2),
          glowing(g, 0, 0, size / 2, clear(colour, 0.7), clear(colour, 0.35), clear(colour, 0)),
        ),
      alpha: keyed([0, 0], [begin, 0], [begin + 300, 0.9], [begin + 1700, 0]),
      moves: {
        x: keyed([0, 0], [begin, 0], [begin + 1700, 16]),
        y: keyed([0, 0], [begin, 0], [begin + 1700, -rise]),
        ...both(keyed([0, 0.4], [begin, 0.4], [begin + 1700, 1.7])),
      },
    };
  });
}

const SMOKE = 3600;

/** The spots where buildings smoke. */
const CHIMNEYS: Partial<Record<string, [number, number]>> = {
  build_iron: [50, -6],
  build_copper: [26, -46],
  build_clothes: [-34, -36],
  stronghold1: [-8, 0],
  stronghold6: [0, -60],
};

function standing(name: string): Puppet {
  // A name without an entry gives no smoke, and the stronghold then stands still. Smoke is added
  // after the building so that it rises in front of it; names that begin with build get pale
  // smoke, the others dark.
  const chimney = CHIMNEYS[name];
  const layers = [still((g) => stronghold(g, name))];
  if (chimney) layers.push(...smoke(...chimney, name.startsWith('build') ? '#f2ece0' : '#4a403a'));
  return clip(SMOKE, layers);
}

/** The strongholds of the campaign, and the effects that play over them. */
export const campaignClips: Record<string, () => Puppet> = {
  ...Object.fromEntries(strongholdNames.map((name) => [name, () => standing(name)])),
  // Rays behind a boss who is introduced.
  tiaozhanqd02: () => rays(scarlet),
  feixu: () => clip(SMOKE, [still(ruins)]),
  qingli: () => clip(SMOKE, [...smoke(-16, 20, '#3a3230', 46, 70), ...smoke(20, 24, '#5a4c44', 40, 60)]),
  kongdi: () => clip(SMOKE, [still(plot)]),
  jianzhao: () =>
    clip(1200, [
      still(works),
      {
        w: 70,
        h: 70,
        x: 34,
        y: -16,
        // The hammer comes down by 300, is raised again by 700 and rests until 1200. It ends at
        // the angle where it began, so a repeat shows no jump.
        draw: (g) => drawMotif(g, 'hammer', 0, 0, 52, grey),
        moves: { rotation: keyed([0, -40, 'in'], [300, 26, 'out'], [700, -40], [1200, -40]) },
      },
      ...sparks(5, 60, 30, gold, 'works').map((spark) => ({ ...spark, x: (spark.x ?? 0) + 14, y: 4 })),
    ]),
};
