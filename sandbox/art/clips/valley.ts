/*
 * Makes the puppets for buildings, bosses and small decorations, each from a function that runs
 * only when its clip is wanted. Plain drawing functions paint one thing around their own origin,
 * and `clip` receives them as layers with a size, a position and sometimes a movement. The tower,
 * the fortress and the altar pass through `standing`, which reconciles an origin at the foot with
 * a layer placed by its middle. The bosses share `lair` and differ in figure, colour and size.
 */
import { buildings } from '../draw/city';
import { house, lantern, platform, tiles } from '../draw/houses';
import { glint } from '../draw/ornaments';
import {
  apart,
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  red,
  shade,
  stroke,
  strokes,
} from '../draw/pen';
import { lights, rock } from '../draw/scenes';
import { stronghold } from '../draw/strongholds';
import { lookOf } from '../figures/looks';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { person } from '../figures/rig';
import { walker } from './city';
import { both, clip, type Layer, pulse } from './clip';
import { petals } from './looks';

/** Clips of the valley of trials. The origin of each is the middle of its base. */

const breath: Layer['moves'] = { scaleY: [1, 1.025, 1] };

/** The lair of a beast: scorched ground, its glow, and the beast. */
const lair = (who: string, tone: string, size: number): Puppet =>
  clip(2600, [
    {
      w: 240,
      h: 120,
      y: -20,
      draw(g) {
        fill(g, oval(0, 20, 108, 34), 'rgba(20,10,4,.35)');
        for (const [x, y, s] of [
          [-80, 8, 30],
          [84, 6, 32],
          [-46, -10, 26],
          [50, -14, 24],
        ] as const)
          rock(g, x, y, s, lights.dusk);
        fill(g, oval(0, 20, 78, 22), shade(g, 0, 0, 0, 40, mix(tone, '#ffffff', 0.5), tone, ink.brown));
        stroke(g, oval(0, 20, 78, 22), ink.black, 3);
        stroke(g, oval(0, 20, 64, 17), bronze.light, 2);
      },
    },
    {
      w: 220,
      h: 200,
      y: -70,
      draw: (g) => fill(g, disc(0, 0, 96), glowing(g, 0, 0, 96, clear(tone, 0.7), clear(tone, 0))),
      alpha: pulse,
    },
    walker(person(lookOf(who), 0, 3.4), 0, 4, breath, size),
  ]);

/** The camps where players hunt the four evil beasts together. */
const camp = (who: string): Puppet => lair(who, '#d9702a', 0.5);

function tower(g: Pen) {
  fill(g, oval(0, 0, 96, 22), 'rgba(20,10,4,.35)');
  for (const [x, y, s] of [
    [-58, -6, 40],
    [58, -6, 42],
    [0, 0, 46],
  ] as const)
    rock(g, x, y, s, lights.dawn);
  platform(g, 0, -14, 132, 18, 40);
  let [y, wide] = [-30, 132];
  for (let i = 0; i < 6; i++) {
    at(g, 0, y, 1, () =>
      house(g, 0, 0, wide, 1, i % 2 ? tiles.blue : tiles.jade, { pillars: 4, door: i ? 'none' : 'open' }),
    );
    // The step up uses the width of the storey just built, so it must come before the shrinking:
    // 132 lifts the next storey by 43.56, and only then does the width fall to 113.52.
    y -= wide * 0.33;
    wide *= 0.86;
  }
  for (const side of [-1, 1]) lantern(g, side * 52, -52, 9);
  glint(g, 0, y + 6, 15);
}

/** An altar with the signs of heaven and earth, and the dice that decide. */
function altar(g: Pen) {
  fill(g, oval(0, 4, 108, 34), 'rgba(20,10,4,.35)');
  for (const [dy, r, top] of [
    [0, 100, '#d8ccb0'],
    [-14, 80, '#efe6d0'],
  ] as const) {
    fill(g, oval(0, dy + 10, r + 2, r * 0.36 + 2), ink.black);
    fill(g, oval(0, dy + 10, r, r * 0.36), shade(g, -r, 0, r, 0, '#8d806a', '#b8aa8c', '#7c705c'));
    fill(g, oval(0, dy, r + 2, r * 0.36 + 2), ink.black);
    fill(g, oval(0, dy, r, r * 0.36), shade(g, -r, 0, r, 0, top, '#ffffff', top));
  }
  apart(g, () => {
    g.translate(0, -14);
    // The same 0.36 flattens the tiers, so circles drawn here lie on the top one.
    g.scale(1, 0.36);
    // The order makes the sign: a dark disc, its right half painted light, then two discs of half
    // the radius that bend the straight border into an S. The small dots come last, or those discs
    // would cover them.
    fill(g, disc(0, 0, 56), ink.dark);
    inside(g, disc(0, 0, 56), () => fill(g, box(-56, -56, 56, 112), '#fffaf0'));
    fill(g, disc(0, -28, 28), '#fffaf0');
    fill(g, disc(0, 28, 28), ink.dark);
    fill(g, disc(0, -28, 9), ink.dark);
    fill(g, disc(0, 28, 9), '#fffaf0');
    stroke(g, disc(0, 0, 57), bronze.plain, 6);
  });
  for (const [x, y] of [
    [-84, -6],
    [84, -6],
    [-50, -34],
    [50, -34],
  ] as const) {
    fill(g, box(x - 7, y - 62, 14, 64, 3), ink.black);
    fill(g, box(x - 5, y - 60, 10, 60, 2), shade(g, x - 5, 0, x + 5, 0, red.dark, red.light, red.deep));
    fill(g, box(x - 8, y - 66, 16, 7, 2), bronze.plain);
    lantern(g, x, y - 76, 9);
  }
}

const die = (g: Pen) => {
  const side = 'M-17 -8 L0 2 L0 24 L-17 13 Z';
  const front = 'M17 -8 L0 2 L0 24 L17 13 Z';
  const top = 'M0 -18 L17 -8 L0 2 L-17 -8 Z';
  for (const [shape, colour] of [
    [side, '#e8d6b0'],
    [front, '#c9ac78'],
    [top, '#fffaf0'],
  ] as const) {
    stroke(g, shape, ink.black, 4);
    fill(g, shape, colour);
  }
  fill(g, oval(0, -8, 5, 3), red.plain);
  for (const [x, y] of [
    [-12, 2],
    [-5, 14],
    [6, 6],
    [12, 3],
    [6, 16],
  ] as const)
    fill(g, disc(x, y, 2), ink.dark);
};

/** A whirl of light in the mouth of the cave. */
const whirl = (g: Pen) => {
  for (let i = 0; i < 5; i++) {
    // Five arms start 72 degrees apart on a circle of radius 38 and end in the middle. Turning the
    // control point 1.1 radians ahead bends them all the same way.
    const a = (i / 5) * Math.PI * 2;
    const [x, y] = [Math.cos(a) * 38, Math.sin(a) * 38];
    stroke(
      g,
      `M${x} ${y} Q${Math.cos(a + 1.1) * 30} ${Math.sin(a + 1.1) * 30} 0 0`,
      'rgba(232,196,255,.85)',
      4,
    );
  }
};

/** A bridge of planks over the river, for a road that runs up the picture. */
function bridge(g: Pen) {
  const deck = 'M-24 44 Q-17 0 -20 -44 L20 -44 Q17 0 24 44 Z';
  stroke(g, deck, ink.black, 6);
  fill(g, deck, shade(g, -24, 0, 24, 0, '#a8703c', '#d9a066', '#a8703c'));
  inside(g, deck, () => {
    for (let y = -40; y < 46; y += 9) stroke(g, `M-26 ${y} L26 ${y}`, clear(ink.brown, 0.55), 2);
  });
  for (const side of [-1, 1]) {
    strokes(g, `M${side * 27} 38 Q${side * 20} -8 ${side * 23} -52`, [ink.black, 7], [red.plain, 4]);
    for (const y of [-48, 0, 40]) {
      // The rail bows inwards at the middle, and the posts follow it: 24 from the centre line at y
      // 0, but 27.36 at y -48.
      const x = side * (24 + Math.abs(y) * 0.07);
      fill(g, box(x - 5, y - 14, 10, 22, 2), ink.black);
      fill(g, box(x - 3.4, y - 12, 6.8, 18, 2), red.plain);
      fill(g, disc(x, y - 14, 4), bronze.light);
    }
  }
}

const standing = (w: number, h: number, draw: (g: Pen) => void): Layer => ({
  w,
  h,
  y: 30 - h / 2,
  // This shift undoes the layer's own y, so 0, 0 of the drawing falls on the origin of the clip.
  // For the tower, 350 high, y is -145 and the shift is 145, which leaves room for 320 above the
  // foot and 30 below it for the shadow.
  draw(g) {
    g.translate(0, h / 2 - 30);
    draw(g);
  },
});

export const valleyClips: Partial<Record<string, () => Puppet>> = {
  // The tower that players climb.
  jianzhu1: () => clip(3000, [standing(220, 350, tower)]),
  // The fortress whose generals players capture.
  jianzhu2: () =>
    clip(3000, [
      standing(230, 230, (g) => {
        // The shift comes after the scaling and is therefore enlarged too: 50 becomes 70.
        g.scale(1.4, 1.4);
        g.translate(0, -50);
        stronghold(g, 'stronghold6');
      }),
    ]),
  // The board of destiny.
  jianzhu3: () =>
    clip(3600, [
      standing(230, 190, altar),
      {
        w: 50,
        h: 60,
        y: -72,
        draw: die,
        moves: { y: [0, -14, 0], rotation: [-10, 14, -10] },
      },
    ]),
  // The entrance to the secret realm.
  jianzhu4: () => {
    // If the entry did not exist, unpacking it would throw when this clip is asked for, not when
    // the module loads.
    const [w, h, draw] = buildings.mijing!;
    return clip(4200, [
      {
        w,
        h,
        y: 30 - h / 2,
        draw(g) {
          g.translate(-w / 2, -h / 2);
          // `draw` here is the function taken from `buildings`, not this method. It paints from a
          // top left corner, hence the shift by half the size.
          draw(g, w, h);
        },
      },
      {
        w: 90,
        h: 90,
        y: -46,
        draw: whirl,
        moves: { rotation: keyed([0, 0, 'linear'], [4200, 360]), ...both([0.9, 1.06, 0.9]) },
      },
    ]);
  },
  boss1: () => lair('kuafu', '#c23a2a', 0.62),
  boss2: () => camp('qiongqi'),
  boss3: () => camp('taotie'),
  boss4: () => camp('taowu'),
  boss5: () => camp('hundun'),
  qiao: () => clip(2000, [{ w: 80, h: 130, draw: bridge }]),
  hua: petals,
};
