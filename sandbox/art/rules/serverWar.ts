import { flag } from '../draw/houses';
import { drawMotif } from '../draw/motifs';
import { glint, halo } from '../draw/ornaments';
import {
  at,
  blue,
  bronze,
  clear,
  disc,
  fill,
  gold,
  ink,
  jade,
  oval,
  red,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { mapGround } from '../draw/scenes';
import { city } from '../draw/strongholds';
import { signs } from './byUse';
import { type Rule, range } from './rule';

/** Four cities at war. */
export const serverWarRules: Rule[] = [
  {
    match: /^248_map_jpg$/,
    size: [640, 1136],
    draw(g, w, h) {
      mapGround(g, w, h, 'server war');
      // Evening lies over the land, so that lines and names read.
      fill(
        g,
        (pen) => pen.rect(0, 0, w, h),
        shade(g, 0, 0, 0, h, 'rgba(58,24,20,.72)', 'rgba(96,44,24,.28)', 'rgba(40,18,16,.78)'),
      );
    },
  },
  {
    match: /^248_json\.city(\d)$/,
    size: [150, 140],
    fixed: true,
    draw(g, w, h, [, style]) {
      halo(g, w / 2, h * 0.6, w * 0.5, 'rgba(255,214,140,.5)');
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
