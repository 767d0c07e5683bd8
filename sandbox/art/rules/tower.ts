/*
 * Paints the pictures of the tower screens: the land, four tower faces and cards, signs, and the
 * furniture of the seats. The large scenes are left to the shared tower drawings, which receive
 * the tower's number as read from the picture name. The smaller pieces are built here in layers
 * from back to front, so the order of the calls decides what stays visible.
 */
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, halo } from '../draw/ornaments';
import { slip } from '../draw/panels';
import {
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  jade,
  oval,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { towerCard, towerFace, towerLand } from '../draw/towers';
import { signs } from './byUse';
import { type Rule, range } from './rule';

function jadeTone(): Tone {
  return { light: jade.light, plain: jade.plain, dark: jade.dark, deep: jade.deep };
}

/** The four towers, their stairs and the seats of their lords. */
export const towerRules: Rule[] = [
  { match: /^226_bg_jpg$/, size: [640, 1136], draw: towerLand },
  {
    match: /^226_tower(\d)_jpg$/,
    size: [640, 1136],
    draw: (g, w, h, [, tower]) => towerFace(g, w, h, Number(tower)),
    keys: () => range(1, 4).map((tower) => `226_tower${tower}_jpg`),
  },
  {
    match: /^226_json\.card(\d)$/,
    size: [294, 426],
    fixed: true,
    draw: (g, w, h, [, tower]) => towerCard(g, w, h, Number(tower)),
    keys: () => range(1, 4).map((tower) => `226_json.card${tower}`),
  },
  signs('226', 84, {
    rules: ['scroll', gold],
    gifts: ['gift', scarlet],
    log: ['book', jadeTone()],
  }),
  {
    // The row of the player's own seat.
    match: /^226_json\.own$/,
    size: [604, 152],
    draw: (g, w, h) => slip(g, w, h, gold),
    keys: () => ['226_json.own'],
  },
  {
    // An empty seat.
    match: /^226_json\.throne$/,
    size: [116, 116],
    fixed: true,
    draw(g, w, h) {
      // The radius stops 8 short of the edge, 50 for a size of 116, which leaves room for the
      // outer half of the strokes.
      const [x, y, r] = [w / 2, h / 2, w / 2 - 8];
      fill(g, disc(x, y, r), glowing(g, x, y, r, '#5b4334', '#38251b', '#1d120c'));
      stroke(g, disc(x, y, r), ink.black, 7);
      // Narrower than the black stroke on the same circle, so 1.5 of black remains visible on
      // either side of the bronze.
      stroke(g, disc(x, y, r), bronze.dark, 4);
      drawMotif(g, 'crown', x, y, r * 1.3, grey);
    },
  },
  {
    match: /^226_json\.stand$/,
    size: [120, 40],
    fixed: true,
    draw(g, w, h) {
      // The shadow sits 3 lower than the plate and ends 1 above the bottom of the picture, so it
      // shows mainly below the front edge.
      fill(g, oval(w / 2, h / 2 + 3, w / 2 - 3, h / 2 - 4), clear(ink.black, 0.4));
      fill(
        g,
        oval(w / 2, h / 2, w / 2 - 4, h / 2 - 5),
        shade(g, 0, 0, w, 0, '#a5966f', '#d8cba6', '#97875f'),
      );
      stroke(g, oval(w / 2, h / 2, w / 2 - 12, h / 2 - 9), clear(bronze.dark, 0.7), 1.6);
    },
  },
  {
    // The light behind the contents of a chest, and a plate below.
    match: /^226_json\.chest$/,
    size: [192, 150],
    fixed: true,
    draw(g, w, h) {
      // The light is centred at 62, above the plate that begins at h - 38, or 112. The plate is
      // painted afterwards and covers the light's lower part.
      halo(g, w / 2, 62, 88, gold.light, 14);
      const plate = box(14, h - 38, w - 28, 34, 8);
      fill(g, plate, shade(g, 0, h - 38, 0, h, '#7a2a22', '#3a1210'));
      bronzeEdge(g, plate, h - 38, h, 3);
    },
  },
];
