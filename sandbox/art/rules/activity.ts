import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, brushStroke, cloudPattern, halo, seal } from '../draw/ornaments';
import { label } from '../draw/panels';
import {
  at,
  blue,
  box,
  bronze,
  clear,
  cyan,
  fill,
  gold,
  grey,
  ink,
  inside,
  jade,
  mix,
  notched,
  orange,
  oval,
  type Pen,
  path,
  purple,
  random,
  type Shape,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
  write,
} from '../draw/pen';
import { pedestal } from '../draw/ring';
import { chamber, landscape, lights } from '../draw/scenes';
import { drawThing, things } from '../things';
import { type Rule, range } from './rule';

type Sign = readonly [motif: MotifName, tone: Tone];

/** The icons on the tabs of events. */
const signs: Record<string, Sign> = {
  '247_json.247_1': ['calendar', scarlet],
  '247_json.247_2': ['lantern', scarlet],
  '247_json.247_3': ['cart', gold],
  '247_json.247_4': ['chest', gold],
  '247_json.247_32': ['chest', scarlet],
  '247_json.247_33': ['chest', purple],
  '247_json.247_34': ['chest', jade],
  '247_json.247_5': ['ingot', gold],
  '247_json.247_6': ['tally', jade],
  '247_json.247_7': ['gift', purple],
  '247_json.247_8': ['flower', scarlet],
  '247_json.247_9': ['hammer', orange],
  '247_json.247_10': ['wheel', gold],
  '247_json.247_11': ['gift', jade],
  '247_json.247_13': ['dice', cyan],
  '247_json.261_16a': ['wheel', scarlet],
  '247_json.ticket': ['token', gold],
  '247_json.247_n1_1': ['coin', gold],
  '247_json.247_n2_1': ['scroll', blue],
  '230_json.230_0': ['star', gold],
  '230_json.230_1': ['flag', scarlet],
  '230_json.230_2': ['swords', orange],
  '230_json.230_3': ['hero', jade],
  '230_json.230_4': ['tower', blue],
  '230_json.230_5': ['crown', purple],
  '230_json.230_6': ['ingot', gold],
  '272_json.272_3': ['trophy', gold],
  '272_json.recruits': ['hero', scarlet],
  '272_json.days': ['calendar', jade],
  '272_json.races': ['trophy', orange],
  '272_json.ranking': ['crown', gold],
  '272_json.prizes': ['chest', orange],
  '272_json.shop': ['cart', jade],
  '234_json.234_1': ['peach', scarlet],
  '234_json.234_2': ['chest', orange],
  '234_json.234_3': ['wheel', scarlet],
  '234_json.234_4': ['hammer', gold],
  '234_json.234_5': ['crown', purple],
  '234_json.234_6': ['dragon', cyan],
  '232_json.232_2': ['token', orange],
  '232_json.232_3': ['helmet', scarlet],
  '232_json.232_5': ['ingot', gold],
  '232_json.232_6': ['tally', purple],
};

/** The colours of events, by the number that the client uses for them. */
export const colours = [scarlet, blue, gold, purple, jade, orange, cyan];

const townLights = [lights.dusk, lights.night, lights.dawn, lights.autumn];

/** The row with the picture of a reward. */
function pictureOf(code: string, id: string): Row | undefined {
  if (code === 'item' || code === 'equip') return findRow(code, { id });
  return findRow('goods', { coding: code });
}

/** Events whose pages show buttons instead of rewards. */
const BARE = ['201', '211', '212', '213', '214', '215', '222', '223'];

/** The pictures of the five best rewards of an event. */
function treasuresOf(activity: string): string[] {
  if (BARE.includes(activity)) return [];
  const rewards = findRows('shop_list', { shop_id: activity }).map(({ reward = '' }) => reward);
  const found = [...rewards.join().matchAll(/\[(\w+):(\d+):/g)].flatMap(([, code = '', id = '']) => {
    const { pic = '', quality } = pictureOf(code, id) ?? {};
    return pic in things ? { pic, quality: Number(quality) } : [];
  });
  const best = found.sort((one, other) => other.quality - one.quality).map(({ pic }) => pic);
  return [...new Set(best)].slice(0, 5);
}

const familyOf = ({ name = '' }: Row) => name.split('·')[0];

const sistersOf = (row: Row) => readRows('shop_hall').filter((other) => familyOf(other) === familyOf(row));

/** The picture that tells an event from others of the same name: its best reward that no earlier one shows. */
function markOf(activity: string): string | undefined {
  const taken = new Set<string>();
  for (const { id = '' } of sistersOf(findRow('shop_hall', { id: activity }) ?? {})) {
    const treasures = treasuresOf(id);
    const mark = treasures.find((pic) => !taken.has(pic)) ?? treasures[0];
    if (id === activity) return mark;
    if (mark) taken.add(mark);
  }
  return undefined;
}

export function firework(g: Pen, x: number, y: number, r: number, colour: string) {
  halo(g, x, y, r, colour);
  for (let i = 0; i < 14; i++) {
    const turn = (i * Math.PI) / 7;
    const [dx, dy] = [Math.cos(turn), Math.sin(turn)];
    stroke(
      g,
      `M${x + dx * r * 0.25} ${y + dy * r * 0.25} L${x + dx * r * 0.8} ${y + dy * r * 0.8 + 3}`,
      colour,
      1.8,
    );
  }
}

/** Two strings of lanterns across a street. */
export function lanterns(g: Pen, w: number, tone: Tone, size = 40) {
  stroke(g, `M0 4 Q${w * 0.25} 56 ${w * 0.5} 6 Q${w * 0.75} 56 ${w} 4`, ink.black, 2);
  for (let i = 0; i < 8; i++) {
    const x = (w / 8) * (i + 0.5);
    const part = (x % (w / 2)) / (w / 2);
    drawMotif(g, 'lantern', x, 30 + Math.sin(part * Math.PI) * 24, size, i % 2 ? scarlet : tone);
  }
}

/** A town on the evening of a feast, with strings of lanterns and a heap of the event's rewards. */
function banner(g: Pen, w: number, h: number, activity: string) {
  const next = random(`feast ${activity}`);
  landscape(
    g,
    w,
    h * 1.25,
    `feast ${activity}`,
    townLights[Number(activity) % townLights.length] ?? lights.dusk,
  );
  g.fillStyle = shade(g, 0, 0, w, 0, 'rgba(30,10,8,.05)', 'rgba(30,10,8,.3)', 'rgba(30,10,8,.4)');
  g.fillRect(0, 0, w, h);
  for (const [x, y, r] of [
    [300, 44, 34],
    [590, 60, 40],
    [40, 60, 30],
  ] as const)
    firework(g, x, y, r, next() > 0.5 ? scarlet.light : gold.light);
  lanterns(g, w, gold);
  melt(g, w, h, 46);
  // The heap lies to the right of the remaining time, and below it.
  const heap = treasuresOf(activity);
  if (heap.length > 0) fill(g, oval(w - 112, h - 24, 104, 13), 'rgba(20,8,4,.5)');
  heap.forEach((pic, i) => {
    const x = w - 112 + (i - (heap.length - 1) / 2) * 36;
    drawThing(g, pic, x, h - 46 - (i % 2) * 10, 64 - (i % 2) * 6);
  });
}

/** Fades the lower edge of a page's head into what lies below. */
function melt(g: Pen, w: number, h: number, depth: number) {
  g.globalCompositeOperation = 'destination-out';
  g.fillStyle = shade(g, 0, h - depth, 0, h, 'rgba(0,0,0,0)', 'rgba(0,0,0,1)');
  g.fillRect(0, h - depth, w, depth);
  g.globalCompositeOperation = 'source-over';
}

/** Tints the town in the colour of the event, most strongly behind the event's name. */
function veil(g: Pen, w: number, h: number, tone: Tone) {
  g.fillStyle = shade(g, 0, 0, w, 0, clear(tone.dark, 0.25), clear(tone.dark, 0.72), clear(tone.deep, 0.82));
  g.fillRect(0, 0, w, h);
  // The rewards lie below the name.
  melt(g, w, h, h * 0.6);
}

/** The background of an event's tab. Its middle is dark, so that an icon of the same colour stands out. */
function ground(g: Pen, w: number, h: number, tone: Tone) {
  const shape = notched(2, 2, w - 4, h - 4, 14);
  fill(g, shape, shade(g, 0, 0, 0, h, tone.plain, tone.plain, tone.dark));
  inside(g, shape, () => {
    const dusk = g.createRadialGradient(w / 2, h * 0.46, 6, w / 2, h * 0.46, w * 0.56);
    dusk.addColorStop(0, clear(tone.deep, 0.95));
    dusk.addColorStop(0.6, clear(tone.deep, 0.6));
    dusk.addColorStop(1, clear(tone.deep, 0));
    g.fillStyle = dusk;
    g.fillRect(0, 0, w, h);
  });
  bronzeEdge(g, shape, 0, h, 2.4);
}

/** Width of the seal beside an event's name, in points. */
const SEAL = 70;

/**
 * The name of an event in calligraphy. In "累充豪礼·锻兵" the part behind the dot tells the event from others of its kind,
 * and stands on a seal.
 */
function eventName(g: Pen, w: number, h: number, name: string) {
  const [family = '', own] = name.split('·');
  const room = own ? w - SEAL : w;
  brushStroke(g, 4, 8, w - 8, h - 18, clear(ink.black, 0.72), name);
  write(g, family, room / 2 + (own ? 6 : 0), h / 2, {
    size: Math.min(80, (room - (own ? 24 : 40)) / family.length),
    glow: clear(scarlet.dark, 0.95),
    line: ink.black,
    width: 7,
    fill: shade(g, 0, h / 2 - 40, 0, h / 2 + 40, '#ffffff', gold.light, gold.plain),
  });
  if (own) seal(g, w - SEAL / 2 - 6, h / 2 + 2, SEAL - 8, own);
}

/** Mixed into the colours of all cards, so that many of them side by side stay quiet. */
const LACQUER = '#3a1a18';

const edgeOf = (w: number, h: number) => notched(4, 3, w - 8, h - 8, 12);

/** A lacquered board. */
function board(g: Pen, w: number, h: number, tone: Tone) {
  const shape = edgeOf(w, h);
  fill(g, notched(4, 6, w - 8, h - 8, 12), 'rgba(10,4,2,.55)');
  fill(
    g,
    shape,
    shade(
      g,
      0,
      0,
      0,
      h,
      mix(tone.dark, LACQUER, 0.35),
      mix(tone.deep, LACQUER, 0.55),
      mix(tone.deep, ink.black, 0.55),
    ),
  );
  cloudPattern(g, shape, w, h, gold.light, 0.07, 54);
  bronzeEdge(g, shape, 0, h, 2.6);
}

/** A `board` with a strip for a heading. Each offer of an event lies on one. */
function card(g: Pen, w: number, h: number, tone: Tone) {
  board(g, w, h, tone);
  const shape = edgeOf(w, h);
  inside(g, shape, () => {
    g.fillStyle = shade(g, 0, 0, w * 0.75, 0, clear(tone.light, 0.4), clear(tone.light, 0));
    g.fillRect(0, 0, w, 44);
    g.fillStyle = shade(g, 0, 0, w * 0.8, 0, clear(gold.light, 0.8), clear(gold.light, 0));
    g.fillRect(0, 43, w, 1.6);
  });
  bronzeEdge(g, shape, 0, h, 2.6);
}

/** A large card with light behind the hero who stands on it. */
function poster(g: Pen, w: number, h: number, tone: Tone) {
  card(g, w, h, tone);
  inside(g, notched(7, 6, w - 14, h - 14, 12), () => {
    halo(g, w / 2, h * 0.42, w * 0.56, tone.light, 20);
    fill(g, oval(w / 2, h * 0.6, w * 0.36, 22), 'rgba(10,4,2,.5)');
  });
}

/** The board of a pack. Its hero or its chest stands on the left. */
function billboard(g: Pen, w: number, h: number, tone: Tone) {
  card(g, w, h, tone);
  inside(g, notched(7, 6, w - 14, h - 14, 12), () => {
    halo(g, 108, h * 0.46, 126, tone.light, 16);
    at(g, 20, h - 54, 1, () => pedestal(g, 176, 50, tone));
  });
}

/** Goods in the light, on a round pedestal. */
function display(g: Pen, w: number, h: number, tone: Tone) {
  card(g, w, h, tone);
  inside(g, notched(7, 6, w - 14, h - 14, 12), () => {
    halo(g, w / 2, 106, 104, tone.light, 16);
    at(g, w / 2 - 78, 143, 1, () => pedestal(g, 156, 34, tone));
  });
}

/** A shield with room for a level. */
function shield(g: Pen, w: number, h: number, tone: Tone) {
  const [left, middle, right] = [8, w / 2, w - 8];
  const shape: Shape = (pen) =>
    path(
      pen,
      `M${middle} 4 Q${w * 0.72} 16 ${right} 14 L${right} ${h * 0.56} Q${right - 4} ${h * 0.84} ${middle} ${h - 5} ` +
        `Q${left + 4} ${h * 0.84} ${left} ${h * 0.56} L${left} 14 Q${w * 0.28} 16 ${middle} 4 Z`,
    );
  fill(g, shape, shade(g, 0, 0, 0, h, tone.light, tone.plain, tone.deep));
  inside(g, shape, () => {
    halo(g, w / 2, h * 0.46, w * 0.5, ink.black);
    fill(g, oval(w / 2, h * 0.46, w * 0.37, h * 0.34), clear(tone.deep, 0.75));
  });
  bronzeEdge(g, shape, 0, h, 4);
}

/** A stage whose left half is lit. */
function stage(g: Pen, w: number, h: number, tone: Tone) {
  card(g, w, h, tone);
  inside(g, notched(7, 6, w - 14, h - 14, 12), () => {
    halo(g, 178, 250, 220, tone.light, 18);
    at(g, 32, 332, 1, () => pedestal(g, 292, 76, tone));
  });
}

/** The contents of the packs that have pictures, by the number of the pack. */
const treasures: [MotifName, MotifName, MotifName, Tone][] = [
  ['coin', 'gift', 'coin', jade],
  ['gift', 'coin', 'scroll', blue],
  ['swords', 'gift', 'potion', cyan],
  ['helmet', 'chest', 'ingot', purple],
  ['tally', 'chest', 'gem', orange],
  ['crown', 'chest', 'ingot', scarlet],
  ['dragon', 'ingot', 'chest', gold],
];

/** A pack, with light breaking out behind its contents. */
function pack(g: Pen, w: number, h: number, number: number) {
  const [first, left, right, tone] = treasures[(number - 1) % treasures.length]!;
  card(g, w, h, tone);
  inside(g, notched(5, 4, w - 10, h - 10, 12), () => {
    halo(g, w * 0.67, 96, 92, tone.light, 14);
    fill(g, oval(w * 0.67, 142, 74, 12), 'rgba(10,4,2,.5)');
    drawMotif(g, left, w * 0.54, 118, 62, gold);
    drawMotif(g, right, w * 0.8, 120, 60, tone);
    drawMotif(g, first, w * 0.67, 92, 86, tone);
  });
}

/** The background without a strip of events at its foot. */
const NO_SILL = 'activityHall';

/** The backgrounds of the pages: the common hall in festive light. */
const grounds: Record<string, Tone> = {
  activityBg: scarlet,
  activityBg1: orange,
  activityBg2: gold,
  activityBg3: purple,
  activityBg4: { ...orange, dark: '#4a2a1c', deep: '#20110b' },
  [NO_SILL]: { ...orange, dark: '#4a2a1c', deep: '#20110b' },
  '247_3_bg': jade,
  '247_55_bg': blue,
};

/** Height at which the lists of events end. */
const SILL = 1010;

/** The wooden board at the foot of a page. Lists scroll behind it, and the strip of events stands in front. */
function sill(g: Pen, w: number, h: number, colour: string) {
  const board = box(0, SILL, w, h - SILL);
  fill(
    g,
    board,
    shade(g, 0, SILL, 0, h, mix(colour, ink.black, 0.35), mix(colour, ink.black, 0.7), '#0e0806'),
  );
  texture(g, board, 'wood', 0.3);
  fill(g, box(0, SILL + 4, w, 26), shade(g, 0, SILL + 4, 0, SILL + 30, 'rgba(0,0,0,.4)', 'rgba(0,0,0,0)'));
  fill(g, box(0, SILL, w, 4), shade(g, 0, SILL, 0, SILL + 4, bronze.light, bronze.dark));
}

export const activityRules: Rule[] = [
  {
    // The first seven days. A day looks different once its gift has been claimed.
    match: /^232_jl(\d)(_1)?_png$/,
    size: [126, 196],
    draw: (g, w, h, [, day, isClaimed]) =>
      card(
        g,
        w,
        h,
        isClaimed ? grey : day === '7' ? gold : (colours[Number(day) % colours.length] ?? scarlet),
      ),
    keys: () => range(1, 7).flatMap((day) => [`232_jl${day}_png`, `232_jl${day}_1_png`]),
  },
  {
    match: /^232_json\.232_next$/,
    size: [110, 38],
    draw(g, w, h) {
      label(g, w, h);
      write(g, '明日可领', w / 2, h / 2, { size: 21, fill: gold.light });
    },
  },
  {
    match: /^(activityBg\d?|activityHall|247_\d+_bg)_jpg$/,
    size: [640, 1348],
    draw(g, w, h, [, name = '']) {
      chamber(g, w, h);
      const { dark, deep } = grounds[name] ?? scarlet;
      g.fillStyle = shade(g, 0, 0, 0, h, clear(dark, 0.5), clear(deep, 0.62));
      g.fillRect(0, 0, w, h);
      if (name !== NO_SILL) sill(g, w, h, deep);
    },
    keys: () => Object.keys(grounds).map((name) => `${name}_jpg`),
  },
  {
    match: /^247_json\.card(\d)$/,
    size: [612, 158],
    draw: (g, w, h, [, colour]) => card(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `247_json.card${colour}`),
    apart: true,
  },
  ...(
    [
      ['day', 146],
      ['last', 300],
    ] as const
  ).map(
    ([name, width]): Rule => ({
      // The days of a fund; the last one is broader.
      match: new RegExp(`^234_json\\.${name}(\\d)$`),
      size: [width, 304],
      draw: (g, w, h, [, colour]) => card(g, w, h, colours[Number(colour)] ?? scarlet),
      keys: () => colours.map((_, colour) => `234_json.${name}${colour}`),
      apart: true,
    }),
  ),
  {
    match: /^234_json\.medal(\d)$/,
    size: [116, 122],
    draw: (g, w, h, [, colour]) => shield(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `234_json.medal${colour}`),
  },
  {
    match: /^232_json\.stage(\d)$/,
    size: [612, 230],
    draw: (g, w, h, [, colour]) => billboard(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `232_json.stage${colour}`),
    apart: true,
  },
  {
    match: /^232_json\.goods(\d)$/,
    size: [300, 272],
    draw: (g, w, h, [, colour]) => display(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `232_json.goods${colour}`),
    apart: true,
  },
  {
    match: /^247_json\.tile(\d)$/,
    size: [300, 244],
    draw: (g, w, h, [, colour]) => card(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `247_json.tile${colour}`),
    apart: true,
  },
  {
    // `board` is where the prizes are drawn. `shelf` holds the rewards for a number of draws.
    match: /^247_json\.(board|shelf)(\d)$/,
    size: [612, 506],
    draw: (g, w, h, [, , colour]) => board(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.flatMap((_, colour) => [`247_json.board${colour}`, `247_json.shelf${colour}`]),
    apart: true,
  },
  {
    // The stages on which the best offers stand.
    match: /^247_json\.247_2_(\d)$/,
    size: [612, 500],
    draw: (g, w, h, [, number]) => stage(g, w, h, colours[Number(number) % colours.length] ?? scarlet),
    keys: () => range(1, 4).map((number) => `247_json.247_2_${number}`),
    apart: true,
  },
  {
    match: /^247a_json\.247_7_(\d+)$/,
    size: [300, 240],
    draw: (g, w, h, [, number]) => pack(g, w, h, Number(number)),
    keys: () => treasures.map((_, i) => `247a_json.247_7_${i + 1}`),
  },
  {
    match: /^event_(\d+)_png$/,
    size: [640, 310],
    fixed: true,
    from: ([, activity = '']) => treasuresOf(activity),
    draw: (g, w, h, [, activity = '']) => banner(g, w, h, activity),
    keys: () => readRows('shop_hall').map(({ id }) => `event_${id}_png`),
  },
  {
    match: /^eventname_(\d+)_png$/,
    size: [380, 114],
    fixed: true,
    from: ([, id = '']) => findRow('shop_hall', { id })?.name,
    draw: (g, w, h, [, id = '']) => eventName(g, w, h, findRow('shop_hall', { id })?.name ?? ''),
    keys: () => readRows('shop_hall').map(({ id }) => `eventname_${id}_png`),
  },
  {
    // The mark in the corner of an event's tab.
    match: /^247_json\.mark(\d+)$/,
    size: [44, 44],
    fixed: true,
    from: ([, activity = '']) => markOf(activity),
    draw(g, w, h, [, activity = '']) {
      const mark = markOf(activity);
      if (!mark) return;
      halo(g, w / 2, h / 2, w / 2, ink.black);
      drawThing(g, mark, w / 2, h / 2, w * 0.94);
    },
    keys: () =>
      readRows('shop_hall').flatMap((row) => (sistersOf(row).length > 1 ? [`247_json.mark${row.id}`] : [])),
  },
  {
    // The veil has no pattern, because it is stretched over the head of a page.
    match: /^247_json\.veil(\d)$/,
    size: [128, 62],
    fixed: true,
    draw: (g, w, h, [, colour]) => veil(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `247_json.veil${colour}`),
  },
  {
    match: /^247_json\.ground(\d)$/,
    size: [94, 90],
    draw: (g, w, h, [, colour]) => ground(g, w, h, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `247_json.ground${colour}`),
  },
  {
    // The poster that greets the player once a day.
    match: /^advert(\d)_png$/,
    size: [580, 720],
    draw: (g, w, h, [, number]) => poster(g, w, h, colours[Number(number)] ?? scarlet),
    keys: () => colours.map((_, number) => `advert${number}_png`),
  },
  {
    match:
      /^(?:247_json\.(?:247_(?:\d+|n\d_1)|261_16a|ticket)|272_json\.(?:272_3|[a-z]+)|23[024]_json\.23[024]_\d)$/,
    fits: ([name]) => name in signs,
    size: [76, 76],
    draw(g, w, h, [name]) {
      const [motif, tone] = signs[name] ?? ['gift', scarlet];
      halo(g, w / 2, h / 2, w / 2, tone.light);
      drawMotif(g, motif, w / 2, h / 2, Math.min(w, h) * 0.92, tone);
    },
    keys: () => Object.keys(signs),
  },
];
