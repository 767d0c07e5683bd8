import { flag } from '../draw/houses';
import { roadOver } from '../draw/maps';
import { drawMotif } from '../draw/motifs';
import { glint, halo } from '../draw/ornaments';
import {
  at,
  blue,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  jade,
  orange,
  oval,
  red,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { city } from '../draw/strongholds';
import { outline } from '../figures/outline';
import { signs } from './byUse';
import { type Rule, range } from './rule';

/** Where the four cities stand on the map, in the order of the road. */
const SEATS = [
  [159, 740],
  [483, 698],
  [507, 392],
  [131, 362],
] as const;

/** Burning villages: place and size. */
const FIRES = [
  [378, 318, 34],
  [104, 574, 32],
  [570, 594, 34],
  [122, 214, 28],
  [540, 84, 26],
] as const;

export const serverWarRules: Rule[] = [
  {
    match: /^248_map_jpg$/,
    // Includes the land below the game, which the tallest phones show.
    size: [640, 1348],
    draw(g, w, h) {
      roadOver(g, w, h, 9, SEATS);
      // Darkens the land, so that lines and names are legible.
      fill(
        g,
        (pen) => pen.rect(0, 0, w, h),
        shade(g, 0, 0, 0, h, 'rgba(16,22,52,.8)', 'rgba(34,44,86,.46)', 'rgba(12,16,40,.84)'),
      );
      for (const [x, y, size] of FIRES) {
        fill(
          g,
          disc(x, y, size * 2.4),
          glowing(g, x, y, size * 2.4, 'rgba(255,160,70,.6)', 'rgba(255,120,50,0)'),
        );
        drawMotif(g, 'fire', x, y - size * 0.2, size, orange);
      }
    },
  },
  {
    match: /^248_json\.city(\d)$/,
    size: [150, 140],
    fixed: true,
    draw(g, w, h, [, style]) {
      halo(g, w / 2, h * 0.6, w * 0.5, '#ffd68c');
      at(g, w / 2, h * 0.6, w / 124, () => city(g, Number(style)));
    },
    keys: () => range(0, 3).map((style) => `248_json.city${style}`),
  },
  signs('248', 84, {
    rules: ['scroll', gold],
    serverGifts: ['castle', jade],
    playerGifts: ['gift', scarlet],
  }),
  {
    match: /^248_json\.swords$/,
    size: [84, 84],
    fixed: true,
    draw(g, w, h) {
      fill(g, disc(w / 2, h / 2, w * 0.44), shade(g, 0, 0, 0, h, red.plain, red.deep));
      stroke(g, disc(w / 2, h / 2, w * 0.42), bronze.light, 3);
      drawMotif(g, 'swords', w / 2, h / 2, w * 0.7, blue);
    },
  },
  {
    match: /^248_json\.won$/,
    size: [62, 62],
    fixed: true,
    draw(g, w, h) {
      fill(g, disc(w / 2, h / 2, w * 0.46), ink.black);
      fill(g, disc(w / 2, h / 2, w * 0.43), shade(g, 0, 0, 0, h, scarlet.plain, scarlet.deep));
      stroke(g, disc(w / 2, h / 2, w * 0.37), gold.light, 2);
      write(g, '胜', w / 2, h / 2, { size: h * 0.56, fill: '#fff3c8' });
    },
  },
  {
    match: /^248_json\.own$/,
    size: [52, 64],
    fixed: true,
    draw: (g, w, h) => flag(g, w * 0.3, h - 2, h - 4, jade.plain, '我'),
  },
  {
    match: /^248_json\.seat$/,
    size: [200, 96],
    fixed: true,
    draw(g, w, h) {
      const step = (y: number, rx: number, thick: number) => {
        fill(g, oval(w / 2, y + thick, rx, rx * 0.24), ink.black);
        fill(
          g,
          oval(w / 2, y + thick - 2, rx - 2, rx * 0.24 - 1),
          shade(g, 0, y, w, y, '#6d3a1c', '#a8652c', '#57290f'),
        );
        fill(g, oval(w / 2, y, rx - 2, rx * 0.24 - 1), shade(g, 0, y - 20, 0, y + 20, '#f0c877', '#a96c2c'));
        stroke(g, oval(w / 2, y, rx - 5, rx * 0.24 - 3), clear('#fff4c4', 0.7), 1.6);
      };
      step(h * 0.5, w * 0.46, 16);
      step(h * 0.34, w * 0.32, 10);
      glint(g, w * 0.24, h * 0.46, 10);
    },
  },
  {
    // A silhouette on a seat that nobody has earned yet.
    match: /^248_json\.vacant$/,
    size: [144, 170],
    fixed: true,
    draw: (g, w, h) => outline(g, w, h, 'guanyu', ['#c98f45', '#4f2b14']),
  },
  {
    match: /^248_json\.like$/,
    size: [88, 32],
    draw(g, w, h) {
      fill(g, (pen) => pen.roundRect(1, 1, w - 2, h - 2, h / 2), ink.black);
      fill(
        g,
        (pen) => pen.roundRect(3, 3, w - 6, h - 6, h / 2),
        shade(g, 0, 0, 0, h, scarlet.plain, scarlet.deep),
      );
      drawMotif(g, 'heart', h * 0.6, h / 2, h * 0.74, scarlet);
    },
  },
  {
    match: /^248_json\.mvp$/,
    size: [60, 28],
    fixed: true,
    draw: (g, w, h) =>
      write(g, 'MVP', w / 2, h / 2, { size: h * 0.8, fill: gold.light, line: red.deep, printed: true }),
  },
];
