import { MAP } from '../../../src/campaign/map/cities';
import { chapterGround, realm } from '../draw/maps';
import { bronzeEdge } from '../draw/ornaments';
import { at, inside, notched } from '../draw/pen';
import { landscape, lights } from '../draw/scenes';
import { city, isStronghold, stronghold, strongholdNames } from '../draw/strongholds';
import { type Rule, range } from './rule';

/** The campaign's maps, its strongholds and what is built there. */
export const campaignRules: Rule[] = [
  { match: /^269_map_jpg$/, size: [MAP.width, MAP.height], fixed: true, draw: realm },
  {
    match: /^269_bgs(\d)_jpg$/,
    size: [640, 1136],
    draw: (g, w, h, [, pic]) => chapterGround(g, w, h, Number(pic)),
    keys: () => range(1, 5).map((pic) => `269_bgs${pic}_jpg`),
  },
  {
    match: /^269_json\.city(\d)$/,
    size: [130, 110],
    fixed: true,
    draw: (g, w, h, [, style]) => at(g, w / 2, h * 0.62, 1, () => city(g, Number(style))),
    keys: () => range(0, 4).map((style) => `269_json.city${style}`),
  },
  {
    match: /^269_json\.(\w+)$/,
    fits: ([, name = '']) => isStronghold(name),
    size: [120, 110],
    fixed: true,
    draw: (g, w, h, [, name = '']) => at(g, w / 2, h * 0.54, 0.72, () => stronghold(g, name)),
    keys: () => strongholdNames.map((name) => `269_json.${name}`),
  },
  {
    // The building's own page.
    match: /^(\w+)2_png$/,
    fits: ([, name = '']) => isStronghold(name),
    size: [480, 280],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      const shape = notched(2, 2, w - 4, h - 4, 12);
      inside(g, shape, () => {
        landscape(g, w, h * 0.9, name, lights.dawn);
        at(g, w / 2, h * 0.6, 1.85, () => stronghold(g, name));
      });
      bronzeEdge(g, shape, 0, h, 3);
    },
    keys: () => strongholdNames.slice(6).map((name) => `${name}2_png`),
  },
];
