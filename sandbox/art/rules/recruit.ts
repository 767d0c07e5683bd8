import { type ButtonTone, button, drawSign } from '../draw/buttons';
import { lantern } from '../draw/houses';
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, brushStroke, cloudPattern, corners, halo } from '../draw/ornaments';
import { emptySlot, lacquer, padlock } from '../draw/panels';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
  texture,
  write,
} from '../draw/pen';
import { landscape, lights } from '../draw/scenes';
import { badge } from './byUse';
import { type Rule, range } from './rule';

/** The night behind new heroes. They step out of a light in the colour of their quality. */
function night(g: Pen, w: number, h: number, [, grade]: RegExpMatchArray) {
  const whole = box(0, 0, w, h);
  const tone = gradeTone(Number(grade || 3));
  const near = mix(tone.deep, '#140a0c', 0.45);
  fill(g, whole, shade(g, 0, 0, 0, h, '#0b0710', mix(near, '#0b0710', 0.4), near, '#140a0c', '#080507'));
  cloudPattern(g, whole, w, h, tone.plain, 0.12, 120);
  const [x, y] = [w / 2, h * 0.42];
  fill(
    g,
    whole,
    glowing(g, x, y, w * 0.85, clear(tone.light, 0.5), clear(tone.plain, 0.26), clear(tone.deep, 0)),
  );
  // Further down is the floor on which they stand. It mirrors the light.
  fill(
    g,
    `M0 ${h * 0.63} L${w} ${h * 0.63} L${w} ${h} L0 ${h} Z`,
    shade(g, 0, h * 0.63, 0, h, 'rgba(0,0,0,0)', 'rgba(6,3,4,.78)', 'rgba(4,2,3,.92)'),
  );
}

/** The back of a hero's card: red lacquer, a bronze ring and the sign of a general. */
function cardBack(g: Pen, w: number, h: number) {
  const shape = box(3, 3, w - 6, h - 6, 11);
  lacquer(g, shape, 0, h, [red.plain, red.deep]);
  cloudPattern(g, shape, w, h, gold.light, 0.22, 30);
  const r = w * 0.33;
  inside(g, shape, () => halo(g, w / 2, h / 2, w * 0.62, gold.plain, 14));
  fill(g, disc(w / 2, h / 2, r), glowing(g, w / 2, h / 2 - r * 0.4, r * 1.5, '#7a2a20', red.deep, '#240a08'));
  bronzeEdge(g, disc(w / 2, h / 2, r), h / 2 - r, h / 2 + r, 4);
  stroke(g, disc(w / 2, h / 2, r * 0.84), clear(bronze.light, 0.5), 1.2);
  write(g, '将', w / 2, h / 2, {
    size: r * 1.3,
    fill: shade(g, 0, h / 2 - r, 0, h / 2 + r, '#fffbe0', gold.plain, gold.dark),
    glow: clear(gold.plain, 0.7),
  });
  bronzeEdge(g, shape, 0, h, 4);
  corners(g, 11, 11, w - 22, h - 22, 17);
}

/** The stamp on a hero whom the player has never had before, written with a quick brush across a corner. */
function isNew(g: Pen, w: number, h: number) {
  at(
    g,
    w / 2,
    h / 2,
    1,
    () => {
      brushStroke(g, -w / 2, -h * 0.32, w, h * 0.64, scarlet.dark, 'new', 1);
      brushStroke(g, -w * 0.42, -h * 0.22, w * 0.84, h * 0.44, scarlet.plain, 'new2', 0.9);
      write(g, '新', 0, 0, {
        size: h * 0.62,
        fill: '#fffbe8',
        line: scarlet.deep,
        glow: clear(gold.light, 0.6),
      });
    },
    -10,
  );
}

/** The tavern in the evening: lanterns under the beams, jars along the wall, and the town behind the window. */
function tavern(g: Pen, w: number, h: number) {
  const floor = h * 0.5;
  const wall = box(0, 0, w, floor);
  fill(g, wall, shade(g, 0, 0, 0, floor, '#4a2417', '#8a4a28', '#6a351e'));
  texture(g, wall, 'wood', 0.5);
  const [x, y, ww, hh] = [w * 0.17, h * 0.12, w * 0.66, h * 0.27];
  inside(g, box(x, y, ww, hh, 10), () => {
    g.translate(x, y);
    landscape(g, ww, hh, 'tavern', lights.dusk);
    g.translate(-x, -y);
  });
  for (let i = 1; i < 6; i++) stroke(g, `M${x + (ww * i) / 6} ${y} v${hh}`, '#3a1810', 5);
  for (const t of [0.3, 0.8]) stroke(g, `M${x} ${y + hh * t} h${ww}`, '#3a1810', 5);
  bronzeEdge(g, box(x, y, ww, hh, 10), y, y + hh, 7);
  for (const [at, size] of [
    [0.06, 74],
    [0.13, 58],
    [0.88, 60],
    [0.95, 76],
  ] as const)
    drawMotif(g, 'wine', w * at, floor - size * 0.42, size, scarlet);
  const ground = box(0, floor, w, h - floor);
  fill(g, ground, shade(g, 0, floor, 0, h, '#6a3a22', '#3a1c12', '#190b08'));
  for (let i = -8; i <= 8; i++)
    stroke(g, `M${w / 2 + i * w * 0.08} ${floor} L${w / 2 + i * w * 0.3} ${h}`, 'rgba(15,5,2,.4)', 2.4);
  fill(g, ground, glowing(g, w / 2, floor + 60, w * 0.7, 'rgba(255,190,100,.4)', 'rgba(255,150,60,0)'));
  g.fillStyle = shade(g, 0, h * 0.065, 0, h * 0.1, '#7a2a20', '#2b100d');
  g.fillRect(0, h * 0.065, w, h * 0.032);
  for (const [at, size] of [
    [0.1, 34],
    [0.3, 26],
    [0.7, 26],
    [0.9, 34],
  ] as const)
    lantern(g, w * at, h * 0.148 + (size > 30 ? 14 : 0), size);
}

/** The background of the recruiting pools: a terrace under a great golden sky. */
function terrace(g: Pen, w: number, h: number) {
  landscape(g, w, h, 'terrace', lights.dusk);
  const whole = box(0, 0, w, h);
  fill(g, whole, glowing(g, w / 2, h * 0.36, w * 0.8, 'rgba(255,226,150,.55)', 'rgba(255,190,90,0)'));
  fill(g, whole, shade(g, 0, h * 0.5, 0, h, 'rgba(40,12,8,0)', 'rgba(40,12,8,.75)', 'rgba(24,8,6,.96)'));
}

/** A seat of the tavern between two posts. It is free, taken (12) or still locked (19). */
function seat(g: Pen, w: number, h: number, [, kind]: RegExpMatchArray) {
  const shape = box(5, 5, w - 10, h - 10, 12);
  const isTaken = kind === '12';
  const isClosed = kind === '19';
  const tone: [string, string] = isTaken
    ? ['#b4552c', '#3c130c']
    : isClosed
      ? ['#4b4039', '#1b1512']
      : ['#7a4a30', '#26120c'];
  lacquer(g, shape, 0, h, tone);
  inside(g, shape, () => {
    if (!isClosed) halo(g, w / 2, h * 0.5, w * 0.7, isTaken ? gold.light : '#d98a4a', isTaken ? 12 : 0);
    fill(g, oval(w / 2, h * 0.76, w * 0.42, h * 0.07), 'rgba(20,6,3,.45)');
  });
  if (isClosed) padlock(g, w / 2, h * 0.38, w * 0.34);
  // The wine that waits for the next guest.
  else if (!isTaken) drawMotif(g, 'wine', w * 0.5, h * 0.62, w * 0.56, scarlet);
  bronzeEdge(g, shape, 0, h, isTaken ? 4.5 : 3);
}

/** The words on the buttons of the pools. */
const calls: Record<string, [string, ButtonTone]> = {
  one: ['招募一次', 'jade'],
  ten: ['招募十次', 'red'],
  9: ['全部加速', 'bronze'],
  24: ['全部招募', 'red'],
};

/** A table with wine and dishes, under a cloth that reaches the floor. */
function feast(g: Pen, w: number, h: number) {
  const top = h * 0.34;
  fill(g, oval(w / 2, h * 0.93, w * 0.49, h * 0.07), 'rgba(15,5,2,.5)');
  const cloth = `M${w * 0.05} ${top} L${w * 0.95} ${top} L${w * 0.92} ${h * 0.94} L${w * 0.08} ${h * 0.94} Z`;
  stroke(g, cloth, ink.black, 5);
  fill(g, cloth, shade(g, 0, top, 0, h, red.plain, red.dark, red.deep));
  inside(g, cloth, () => cloudPattern(g, box(0, 0, w, h), w, h, gold.light, 0.35, 46));
  for (let i = 1; i < 9; i++)
    stroke(
      g,
      `M${w * (0.05 + i * 0.1)} ${top + 12} L${w * (0.08 + i * 0.0935)} ${h * 0.93}`,
      'rgba(40,5,5,.28)',
      5,
    );
  stroke(g, `M${w * 0.078} ${h * 0.87} L${w * 0.922} ${h * 0.87}`, bronze.plain, 3.4);
  const edge = box(w * 0.02, top - h * 0.04, w * 0.96, h * 0.11, 6);
  fill(g, edge, shade(g, 0, top, 0, top + h * 0.1, '#8a4a28', '#4a2012'));
  bronzeEdge(g, edge, top, top + h * 0.11, 2.6);
  const things = ['wine', 'meat', 'peach', 'cake', 'gourd'] as const;
  for (const [i, thing] of things.entries())
    drawMotif(g, thing, w * (0.17 + i * 0.165), top - h * 0.15, h * 0.34, scarlet);
}

export const recruitRules: Rule[] = [
  {
    match: /^218_reveal(\d?)_jpg$/,
    size: [760, 1560],
    draw: night,
    keys: () => range(1, 4).map((grade) => `218_reveal${grade}_jpg`),
  },
  { match: /^218_bg3_jpg$/, size: [640, 1136], draw: tavern },
  {
    match: /^218_1_bg0_jpg$/,
    size: [640, 1136],
    draw: terrace,
    keys: () => ['218_1_bg0_jpg'],
  },
  { match: /^218_json\.218_back$/, size: [150, 210], draw: cardBack },
  { match: /^218_json\.218_new$/, size: [110, 80], fixed: true, draw: isNew },
  {
    match: /^218_json\.218_(12|13|19)$/,
    size: [148, 244],
    draw: seat,
    keys: () => ['12', '13', '19'].map((kind) => `218_json.218_${kind}`),
  },
  {
    // The place of a hero whom the player has yet to choose.
    match: /^ui_json\.rolexz$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h) {
      emptySlot(g, w, h);
      drawSign(g, w / 2, h / 2, w * 0.5, 'plus', gold.light);
    },
  },
  { match: /^218_json\.218_table$/, size: [460, 132], draw: feast },
  {
    match: /^218_json\.218_(one|ten|9|24)$/,
    size: [250, 76],
    draw(g, w, h, [, call = ''], use) {
      const [text, tone] = calls[call] ?? ['', 'red'];
      button(g, w, h, tone, use?.state);
      write(g, text, w / 2, h * 0.46, { size: h * 0.48, fill: '#fff6dc', line: '#3a1710', width: 5 });
    },
    keys: () => Object.keys(calls).map((call) => `218_json.218_${call}`),
  },
  {
    match: /^218_json\.218_2([23])$/,
    size: [22, 22],
    draw(g, w, h, [, kind]) {
      const isShown = kind === '2';
      fill(
        g,
        disc(w / 2, h / 2, w * 0.4),
        isShown ? glowing(g, w / 2, h / 2, w * 0.4, '#fffbe0', gold.plain) : '#2a1510',
      );
      stroke(g, disc(w / 2, h / 2, w * 0.36), bronze.plain, 2);
    },
    keys: () => ['218_json.218_22', '218_json.218_23'],
  },
  { match: /^218_json\.218_event$/, size: [78, 78], draw: (g, w, h) => badge(g, w, h, 'firecracker', '') },
  {
    match: /^218_json\.218_ready$/,
    size: [134, 42],
    draw: (g, w, h) => brushStroke(g, 0, 0, w, h, ink.black, 'ready', 0.85),
  },
];
