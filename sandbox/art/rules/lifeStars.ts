/*
 * Paints the pictures of a starry sky: stars lit and dark, the threads and rings around them, the
 * instruments, and stardust. The names and grades of the stars come from the rows of level 1 in a
 * table, which the star rules ask both to list their keys and to decide whether a key is theirs.
 * Scattered glints take their numbers from a generator with a fixed name, so a picture comes out
 * the same each time, but one more call to `next` shifts all that follow. Most painters work from
 * the back to the front, so the order of their calls is the order of depth.
 */
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, glint } from '../draw/ornaments';
import {
  apart,
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  orange,
  oval,
  type Pen,
  poly,
  random,
  shade,
  stroke,
} from '../draw/pen';
import { darkStar, lifeStar, nightPanel, nightSky } from '../draw/stars';
import { rows } from '../world';
import { badge } from './byUse';
import type { Rule } from './rule';

/**
 * A function, so that the table is read when keys are matched or listed and not while the module
 * loads. Values in the table are text, hence the comparison with '1'.
 */
const stars = () => rows('hero_fate').filter(({ level }) => level === '1');

/** A thread of light between two stars. While it is dark only a hint of it shows. */
function thread(g: Pen, w: number, h: number, isLit: boolean) {
  const y = h / 2;
  if (isLit) {
    // The first gradient runs from top to bottom and fades out at both edges, the second runs
    // along the thread and forms a thin bright core on its middle line.
    g.fillStyle = shade(g, 0, 0, 0, h, clear('#9fb6ff', 0), clear('#b9caff', 0.55), clear('#9fb6ff', 0));
    g.fillRect(0, 0, w, h);
    g.fillStyle = shade(g, 0, 0, w, 0, clear('#fff4d0', 0.5), '#ffffff', clear('#fff4d0', 0.5));
    g.fillRect(0, y - 0.9, w, 1.8);
    return;
  }
  // One dot every 9 points, kept 3 points clear of both ends. A width of 140 gives 15 dots, from x
  // = 3 to x = 129.
  for (let x = 3; x < w - 3; x += 9) fill(g, disc(x, y, 1), clear('#b9c6f2', 0.5));
}

/** The ring of an old instrument, around the chosen star. */
function ring(g: Pen, w: number) {
  g.translate(w / 2, w / 2);
  // The 3 points leave room for the outer half of the wide glow. At a width of 96 the radius is
  // 45, and the glow reaches 47.5 of the 48 there are.
  const r = w / 2 - 3;
  stroke(g, disc(0, 0, r), clear('#ffe7a8', 0.25), 5);
  stroke(g, disc(0, 0, r), '#ffe7a8', 1.8);
  for (let i = 0; i < 24; i++)
    at(
      g,
      0,
      0,
      1,
      () => {
        // `i % 6` is 0 at 0, 90, 180 and 270 degrees, which get long marks in full strength. The
        // other twenty are shorter and fainter. All start on the ring and point inwards.
        g.fillStyle = clear('#ffe7a8', i % 6 ? 0.6 : 1);
        g.fillRect(-0.7, -r, 1.4, i % 6 ? 4 : 9);
      },
      i * 15,
    );
}

/** An armillary sphere: bronze rings within bronze rings, carried by dragons. */
function sphere(g: Pen, w: number, h: number) {
  const [x, y, r] = [w / 2, h * 0.42, w * 0.37];
  const metal = shade(g, x - r, y - r, x + r, y + r, '#fff0c0', '#d5a95a', '#7a5228', '#e8c27a');
  // The dark stroke is 4 wider than the metal, so 2 points of it show on each side and part a hoop
  // from whatever lies behind it.
  const hoop = (rx: number, ry: number, turn: number, width: number) => {
    stroke(g, oval(x, y, rx, ry, turn), '#0a0d1c', width + 4);
    stroke(g, oval(x, y, rx, ry, turn), metal, width);
    stroke(g, oval(x, y, rx, ry, turn), clear('#fffbe0', 0.5), 1);
  };
  fill(g, disc(x, y, w / 2), glowing(g, x, y, w / 2, clear('#9fb6ff', 0.5), clear('#9fb6ff', 0)));
  // Two curved legs that mirror each other and a straight post between them. They are stroked
  // before the base, which covers their feet.
  const legs = `M${x - r * 0.7} ${h * 0.94} C${x - r * 0.9} ${h * 0.78} ${x - r * 0.2} ${h * 0.86} ${x - r * 0.5} ${y + r * 0.9} M${x + r * 0.7} ${h * 0.94} C${x + r * 0.9} ${h * 0.78} ${x + r * 0.2} ${h * 0.86} ${x + r * 0.5} ${y + r * 0.9} M${x} ${h * 0.94} L${x} ${y + r}`;
  g.lineCap = 'round';
  stroke(g, legs, '#0a0d1c', 15);
  stroke(g, legs, metal, 10);
  fill(g, box(x - r * 0.98, h * 0.92, r * 1.96, h * 0.07, 6), '#0a0d1c');
  fill(g, box(x - r * 0.95, h * 0.93, r * 1.9, h * 0.05, 4), metal);
  // These two hoops lie behind the light in the middle. The small one and the great round one
  // follow after the light and so pass in front of it.
  hoop(r, r * 0.3, -0.4, 6);
  hoop(r * 0.36, r, 0.3, 6);
  fill(
    g,
    disc(x, y, r * 0.5),
    glowing(g, x, y, r * 0.5, '#ffffff', clear('#a9c0ff', 0.7), clear('#6f8cf0', 0)),
  );
  glint(g, x, y, r * 0.42);
  hoop(r * 0.7, r * 0.22, 0.5, 5);
  hoop(r, r, 0, 10);
  // Twelve rivets, 30 degrees apart, on the middle line of the great hoop.
  for (let i = 0; i < 12; i++) at(g, x, y, 1, () => fill(g, disc(0, -r, 2.6), '#4b2f14'), i * 30);
}

/** The furnace in which stars turn to dust. */
function furnace(g: Pen, w: number, h: number) {
  const next = random('furnace');
  const y = h * 0.44;
  fill(
    g,
    disc(w / 2, y, w / 2),
    glowing(g, w / 2, y, w / 2, clear('#a9c0ff', 0.75), clear('#7d6cc0', 0.25), clear('#7d6cc0', 0)),
  );
  drawMotif(g, 'cauldron', w / 2, h * 0.66, w * 0.62, gold);
  for (let i = 0; i < 16; i++) {
    // How far a spark has risen: 0 at the mouth of the cauldron, 1 at the top of the picture. The
    // swarm narrows on the way, from 0.5 of the width at the bottom to 0.3 at the top.
    const up = next();
    glint(
      g,
      w / 2 + (next() - 0.5) * w * 0.5 * (1 - up * 0.4),
      h * 0.46 * (1 - up),
      5 + next() * 10,
      i % 3 ? '#dfe8ff' : '#f0b4ff',
    );
  }
}

export const lifeStarRules: Rule[] = [
  { match: /^lifesky_jpg$/, size: [640, 1136], draw: (g, w, h) => nightSky(g, w, h) },
  {
    match: /^(star_\w+?)2_png$/,
    size: [90, 90],
    fixed: true,
    // The name of the star plays no part here, so all stars look the same while they are dark.
    draw: (g, w, h) => at(g, w / 2, h / 2, 1, () => darkStar(g, Math.min(w, h) / 2)),
    keys: () => stars().map(({ pic }) => `${pic}2_png`),
  },
  {
    match: /^(star_\w+?)_png$/,
    // The pattern alone would take many names that start with `star_`. A key without a row in the
    // table is left to later rules.
    fits: ([, pic]) => stars().some((row) => row.pic === pic),
    size: [90, 90],
    fixed: true,
    draw(g, w, h, [, pic]) {
      // `fits` has already found a row with this picture. The 1 only steps in when that row has no
      // quality.
      const grade = Number(stars().find((row) => row.pic === pic)?.quality ?? 1);
      at(g, w / 2, h / 2, 1, () => {
        const r = Math.min(w, h) / 2;
        fill(
          g,
          disc(0, 0, r * 0.9),
          glowing(g, 0, 0, r * 0.9, '#1b2654', clear('#101736', 0.9), clear('#101736', 0)),
        );
        lifeStar(g, r * 0.92, gradeTone(grade), grade);
      });
    },
    keys: () => stars().map(({ pic }) => `${pic}_png`),
  },
  {
    match: /^221_json\.thread(On)?$/,
    size: [140, 12],
    fixed: true,
    draw: (g, w, h, [, on]) => thread(g, w, h, !!on),
    keys: () => ['221_json.thread', '221_json.threadOn'],
  },
  { match: /^221_json\.ring$/, size: [96, 96], fixed: true, draw: (g, w) => ring(g, w) },
  {
    // A ripple that runs outwards from a star that has just lit up.
    match: /^221_json\.ripple$/,
    size: [220, 220],
    fixed: true,
    draw(g, w) {
      const r = w / 2;
      // The light is clear in the middle, brightest in the fourth of its five colours and clear
      // again at the rim, which leaves a ring and not a disc.
      const light = glowing(
        g,
        r,
        r,
        r,
        clear('#fff3cf', 0),
        clear('#fff3cf', 0),
        clear('#fff3cf', 0.1),
        '#fff8e4',
        clear('#fff3cf', 0),
      );
      fill(g, disc(r, r, r), light);
    },
  },
  {
    match: /^221_json\.spark$/,
    size: [60, 60],
    fixed: true,
    draw(g, w) {
      fill(
        g,
        disc(w / 2, w / 2, w / 2),
        glowing(g, w / 2, w / 2, w / 2, '#ffffff', clear('#ffe9b0', 0.6), clear('#ffcf80', 0)),
      );
      glint(g, w / 2, w / 2, w / 2);
    },
  },
  {
    match: /^221_json\.night\w*$/,
    size: [628, 270],
    // Whatever follows `night` in the key, the same panel is drawn in the size that is asked for.
    draw: (g, w, h) => nightPanel(g, w, h),
  },
  { match: /^221_json\.sphere$/, size: [250, 270], fixed: true, draw: sphere },
  { match: /^221_json\.furnace$/, size: [240, 240], fixed: true, draw: furnace },
  {
    // An empty place for a star.
    match: /^221_json\.socket$/,
    size: [86, 86],
    fixed: true,
    draw(g, w) {
      const r = w / 2;
      fill(g, disc(r, r, r - 3), glowing(g, r, r, r, clear('#1a2554', 0.85), clear('#0d1430', 0.85)));
      stroke(g, disc(r, r, r - 4), clear('#aebbe8', 0.5), 1.4);
      stroke(g, disc(r, r, r - 9), clear('#aebbe8', 0.18), 1);
    },
  },
  {
    match: /^221_json\.do(Resonate|Bag|Shop)$/,
    size: [74, 74],
    fixed: true,
    // The pattern admits three words only, so the last branch stands for `Resonate`.
    draw: (g, w, h, [, what]) => {
      if (what === 'Bag') badge(g, w, h, 'chest', '', 'up', orange);
      else if (what === 'Shop') badge(g, w, h, 'coin', '', 'up', gold);
      else badge(g, w, h, 'star', '', 'up', gold);
    },
  },
  {
    // The dial of an astrolabe.
    match: /^astrolabe_png$/,
    size: [90, 90],
    fixed: true,
    draw(g, w) {
      const r = w * 0.4;
      g.translate(w / 2, w / 2);
      fill(g, disc(0, 0, r), glowing(g, 0, -r * 0.3, r * 1.2, '#3a56a8', '#1c2a60', '#0d1536'));
      bronzeEdge(g, disc(0, 0, r), -r, r, 6);
      // 28 dots, about 12.9 degrees apart. Every seventh is larger, which marks the four quarters.
      for (let i = 0; i < 28; i++)
        at(g, 0, 0, 1, () => fill(g, disc(0, -r * 0.82, i % 7 ? 1.1 : 2.6), '#ffe7a8'), (i * 360) / 28);
      // These points are measured from the centre and do not grow with `w`. They fit the fixed
      // size of 90: the farthest lies about 23 out, inside the dots at 0.82 * 36 = 29.5.
      const dipper: [number, number][] = [
        [-22, -8],
        [-12, -13],
        [-3, -9],
        [5, -3],
        [7, 9],
        [20, 12],
        [23, 0],
      ];
      stroke(g, poly(dipper, false, true), clear('#cfdcff', 0.7), 1.2);
      for (const [x, y] of dipper) glint(g, x, y, 6.5);
    },
    keys: () => ['astrolabe_png'],
  },
  {
    // Stardust, loose or in a bowl.
    match: /^stardust(1?)_png$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h, [, inBowl]) {
      // Loose dust and the bowl share one name and the same order of calls, so both show the same
      // scatter, only flatter in the bowl.
      const next = random('dust');
      const light = inBowl ? '#f0b4ff' : '#a5dcff';
      fill(
        g,
        disc(w / 2, h * 0.46, w * 0.44),
        glowing(g, w / 2, h * 0.46, w * 0.44, clear(light, 0.8), clear(light, 0)),
      );
      if (inBowl) {
        fill(g, oval(w / 2, h * 0.6, w * 0.33, h * 0.13), '#7b3fa6');
        fill(
          g,
          `M${w * 0.17} ${h * 0.6} Q${w * 0.22} ${h * 0.9} ${w / 2} ${h * 0.9} Q${w * 0.78} ${h * 0.9} ${w * 0.83} ${h * 0.6} Q${w / 2} ${h * 0.78} ${w * 0.17} ${h * 0.6} Z`,
          shade(g, w * 0.17, 0, w * 0.83, 0, '#fbe9b7', '#d5a95a', '#8f6330'),
        );
      }
      for (let i = 0; i < 34; i++) {
        // The root spreads the grains evenly over the area. Without it half of them would crowd
        // into the inner half of the radius, which is only a quarter of the disc.
        const [angle, far] = [next() * Math.PI * 2, Math.sqrt(next())];
        const [x, y] = [
          w / 2 + Math.cos(angle) * far * w * 0.27,
          h * (inBowl ? 0.5 : 0.48) + Math.sin(angle) * far * h * (inBowl ? 0.13 : 0.25),
        ];
        glint(g, x, y, 2.5 + next() * 7, i % 3 ? '#ffffff' : light);
      }
    },
    keys: () => ['stardust_png', 'stardust1_png'],
  },
  {
    match: /^starlamp_png$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h) {
      apart(g, () => {
        fill(
          g,
          disc(w / 2, h * 0.42, w * 0.42),
          glowing(g, w / 2, h * 0.42, w * 0.42, clear('#fff1b8', 0.9), clear('#ffcf70', 0)),
        );
        drawMotif(g, 'lantern', w / 2, h * 0.54, w * 0.8, gold);
      });
    },
    keys: () => ['starlamp_png'],
  },
];
