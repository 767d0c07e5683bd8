/*
 * Paints pictures that belong to rows of the game's tables, found by the resource name. Several
 * rules share one pattern and differ only in their test: people, pets and skills come first, then
 * any record, then a record's name with a digit after it. The general tests also accept names that
 * the special ones claim, so this order has to stay. Names, skills and qualities from the rows
 * decide the text, motif and colour, and a hash of the name settles what the row leaves open.
 */
import { drawMotif, type MotifName, motifFor } from '../draw/motifs';
import { bronzeEdge, brushStroke, halo } from '../draw/ornaments';
import { gradeEdge } from '../draw/panels';
import {
  at,
  blue,
  box,
  bronze,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  grey,
  hash,
  ink,
  inside,
  jade,
  notched,
  orange,
  type Pen,
  pick,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
  write,
} from '../draw/pen';
import { bannerArt, heroCard, portrait } from '../figures/busts';
import { isPerson, lookOf, personRow } from '../figures/looks';
import { skills } from '../things/skills';
import { records, rows } from '../world';
import type { Rule } from './rule';
import { range } from './rule';

/** The name of a hero's special skill, which appears as he uses it. */
function skillWords(g: Pen, w: number, h: number, name: string) {
  const { cloth } = lookOf(name);
  // The person's row holds the id of the special skill. If there is no such row or skill, the
  // words fall back to 绝技, "special skill".
  const skill = rows('skill_list').find(({ id }) => id === personRow(name)?.skill_hero);
  brushStroke(g, 0, h * 0.2, w, h * 0.62, ink.black, `${name}6`, 0.85);
  write(g, skill?.name ?? '绝技', w / 2, h / 2, {
    size: h * 0.68,
    fit: w - 40,
    line: cloth.deep,
    glow: cloth.light,
    fill: shade(g, 0, h * 0.15, 0, h * 0.85, '#ffffff', '#fff1b8', gold.plain),
  });
}

/**
 * A person's row comes first, then any other record. An unknown picture gives an empty name.
 */
const nameOf = (pic: string) => personRow(pic)?.name ?? records().get(pic)?.row.name ?? '';

/** A hero's name. It is ivory, which is legible on the colour of every grade, so it can stay when the hero awakens. */
function nameArt(g: Pen, w: number, h: number, pic: string) {
  const ivory = shade(g, 0, 0, 0, h, '#ffffff', '#fff3d6', '#efce93');
  const called = nameOf(pic);
  // A picture much taller than wide sets the name as a column. At 40 × 120, three letters are
  // centred at y = 20, 60 and 100 with a size of 34.4, the smaller of 0.86 of the width and the 40
  // available to each.
  if (h > w * 1.3) {
    [...called].forEach((letter, i) => {
      write(g, letter, w / 2, (h * (i + 0.5)) / called.length, {
        size: Math.min(w * 0.86, h / called.length),
        fill: ivory,
      });
    });
    return;
  }
  write(g, called, w / 2, h / 2, {
    size: h * 0.82,
    fit: w - 8,
    line: ink.dark,
    fill: ivory,
  });
}

function cardFrame(g: Pen, w: number, h: number, grade: number) {
  // Grade 5 is grey here instead of the usual tone of that grade. The overlay makes the same
  // exception, and the two must agree, since they belong to one card.
  const tone = grade === 5 ? grey : gradeTone(grade);
  const shape = notched(3, 3, w - 6, h - 6, 9);
  fill(g, shape, shade(g, 0, 0, 0, h, tone.dark, tone.deep));
  texture(g, shape, 'cloth', 0.7);
  stroke(g, shape, ink.black, 6);
  stroke(g, shape, shade(g, 0, 0, w * 0.3, h, tone.light, tone.plain, tone.dark, tone.plain), 3.6);
}

/** Lies over the picture of a card: only an edge, and a plate for the name at the foot. */
function cardOverlay(g: Pen, w: number, h: number, grade: number) {
  const tone = grade === 5 ? grey : gradeTone(grade);
  const foot = h * 0.17;
  // The rectangle below covers the whole card, but the clip keeps only the plate. At 180 × 252
  // that is a strip from about y = 202 to 245, growing denser towards its foot.
  inside(g, box(w * 0.04, h - foot - w * 0.04, w * 0.92, foot, 6), () => {
    g.fillStyle = shade(g, 0, h - foot, 0, h, clear(tone.deep, 0.2), clear(tone.deep, 0.95));
    g.fillRect(0, 0, w, h);
  });
  // Grades 0 and 1 get the same edge as grade 2.
  gradeEdge(g, w, h, tone, Math.max(2, grade));
}

/**
 * Computed once, as the module loads, so the records are already read on import. The call may
 * stand above the function because function declarations are hoisted.
 */
const faces = [...people()];

function people(): string[] {
  return [...records()]
    .filter(([, { table }]) => ['hero_list', 'hero_skin', 'monster_model'].includes(table))
    .map(([name]) => name);
}

/** The motif for each piece of equipment, by its place on the hero. */
const worn: Record<string, MotifName> = { 2: 'helmet', 3: 'armour', 4: 'boots' };

function item(g: Pen, w: number, h: number, name: string) {
  // A name without a record still gets a picture: the empty row leaves the motif to the name
  // itself and its hash.
  const { table, row } = records().get(name) ?? { table: '', row: {} };
  const { name: motif, tone } = motifFor(row.name || name, hash(name));
  const place = table === 'equip' ? worn[row.type ?? ''] : undefined;
  // Equipment with a known place drops the motif's own tone and shows its quality. Other things
  // use quality only if the motif brings no tone. A missing quality counts as 3, and 0 is raised
  // to 1.
  const colour = (place ? undefined : tone) ?? gradeTone(Math.max(1, Number(row.quality ?? 3)));
  drawMotif(g, place ?? motif, w / 2, h / 2, Math.min(w, h) * 0.86, colour);
}

/**
 * The first match wins, so the order matters: a name with both 火 and 龙 gets fire, not the dragon.
 * The patterns must stay without the g flag, which would make test remember its position from one
 * name to the next.
 */
const schools: [RegExp, Tone, MotifName][] = [
  [/火|炎|焚|怒|烈/, scarlet, 'fire'],
  [/雷|电|霆/, gold, 'bolt'],
  [/冰|雪|寒|霜/, cyan, 'snow'],
  [/水|波|潮|江|洪/, blue, 'wave'],
  [/风|扇|羽|鹤/, jade, 'wind'],
  [/医|疗|治|仁|春|德|青囊/, jade, 'lotus'],
  [/盾|守|护|铁壁|坚/, blue, 'shield'],
  [/箭|射|弓/, orange, 'bow'],
  [/枪|矛|刺|突/, scarlet, 'spear'],
  [/刀|斩|劈|砍/, scarlet, 'blade'],
  [/舞|花|月|倾/, purple, 'flower'],
  [/策|谋|计|略|阵/, purple, 'chess'],
  [/龙/, jade, 'dragon'],
  [/魂|鬼|咒|术|天/, purple, 'soul'],
];

/** A skill's icon on a background in the colour of its element. */
function skillIcon(g: Pen, w: number, h: number, name: string) {
  const called = records().get(name)?.row.name ?? '';
  const own = skills[called];
  const school = schools.find(([word]) => word.test(called));
  // The skill's own tone goes first, then that of its school, then a grade taken from the hash: a
  // hash of 7 gives 1 + 2 = 3.
  const tone = own?.[0] ?? school?.[1] ?? gradeTone(1 + (hash(name) % 5));
  const motif = school?.[2] ?? pick(['swords', 'sword', 'axe', 'drum', 'flag', 'tally'] as const, hash(name));
  const shape = box(3, 3, w - 6, h - 6, w * 0.14);
  fill(g, shape, glowing(g, w / 2, h * 0.45, w * 0.75, tone.plain, tone.dark, tone.deep));
  inside(g, shape, () => halo(g, w / 2, h / 2, w * 0.62, tone.light, 10));
  // A skill's own drawing is made around the origin, so it is moved to the centre and scaled. At a
  // width of 80 the factor is 64 / 92, about 0.7.
  if (own) inside(g, shape, () => at(g, w / 2, h / 2, (w * 0.8) / 92, () => own[1](g)));
  else drawMotif(g, motif, w / 2, h / 2, w * 0.74, tone);
  bronzeEdge(g, shape, 0, h, 2.8);
}

/** Pictures that belong to a row of the tables: heroes, items, skills and places. */
export const recordRules: Rule[] = [
  {
    // The two figures that a new player can choose from.
    match: /^btn_json\.role([01])$/,
    size: [108, 108],
    draw(g, w, h, [, lady]) {
      const name = lady === '1' ? 'nvzhujue' : 'nanzhujue';
      // The card is drawn 1.25 times as high as the picture, 135 for 108, so the circle shows its
      // upper part and cuts off the foot.
      inside(g, disc(w / 2, h / 2, w * 0.46), () => heroCard(g, w, h * 1.25, name));
      bronzeEdge(g, disc(w / 2, h / 2, w * 0.45), 0, h, 5);
    },
  },
  {
    match: /^(nanrole)_png$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h) => portrait(g, w, h, 'nanzhujue'),
    keys: () => ['nanrole_png'],
  },
  {
    match: /^(\w+?)_(4|8)_png$/,
    fits: ([, name = '']) => isPerson(name),
    size: [180, 252],
    fixed: true,
    // The last argument is true for names ending in _8 and false for _4.
    draw: (g, w, h, [, name = '', kind]) => heroCard(g, w, h, name, kind === '8'),
    keys: () => faces.flatMap((name) => [`${name}_4_png`, `${name}_8_png`]),
  },
  {
    match: /^(\w+?)_5_png$/,
    fits: ([, name = '']) => isPerson(name),
    size: [356, 240],
    fixed: true,
    draw: (g, w, h, [, name = '']) => bannerArt(g, w, h, name),
    keys: () => faces.map((name) => `${name}_5_png`),
  },
  {
    match: /^(\w+?)_6_png$/,
    fits: ([, name = '']) => isPerson(name),
    size: [320, 96],
    fixed: true,
    draw: (g, w, h, [, name = '']) => skillWords(g, w, h, name),
    keys: () => faces.map((name) => `${name}_6_png`),
  },
  {
    match: /^(\w+?)_268(s?)_png$/,
    fits: ([, name = '']) => isPerson(name),
    size: [110, 110],
    fixed: true,
    draw(g, w, h, [, name = '', dim]) {
      // The group for the "s" is an empty string when the letter is absent, which turns to false.
      // With the letter, the card is drawn like the _8 variant.
      inside(g, disc(w / 2, h / 2, w * 0.47), () => heroCard(g, w, h * 1.2, name, Boolean(dim)));
      stroke(
        g,
        disc(w / 2, h / 2, w * 0.46),
        shade(g, 0, 0, 0, h, bronze.light, bronze.plain, bronze.dark),
        3,
      );
    },
    keys: () => rows('hero_list').flatMap(({ pic }) => [`${pic}_268_png`, `${pic}_268s_png`]),
  },
  {
    match: /^(\w+)_png$/,
    fits: ([, name = '']) => isPerson(name),
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, name = '']) => portrait(g, w, h, name),
    keys: () => faces.map((name) => `${name}_png`),
  },
  {
    match: /^(\w+)_png$/,
    fits: ([, name = '']) => records().get(name)?.table === 'pet_main',
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, name = '']) => portrait(g, w, h, name),
    keys: () => rows('pet_main').map(({ pic }) => `${pic}_png`),
  },
  {
    match: /^(?:rolewz|herowz)_json\.(\w+?)(?:_268)?$/,
    size: [132, 44],
    fixed: true,
    // The lazy group leaves a final _268 to the optional part of the pattern. A greedy one would
    // swallow it, and no row would be found under that name.
    draw: (g, w, h, [, name = '']) => nameArt(g, w, h, name),
    keys: () =>
      [...rows('hero_list'), ...rows('monster_model')].flatMap(({ pic }) => [
        `rolewz_json.${pic}`,
        `herowz_json.${pic}_268`,
      ]),
  },
  {
    match: /^266bg(\d)_png$/,
    size: [180, 252],
    draw: (g, w, h, [, grade]) => cardFrame(g, w, h, Number(grade)),
    keys: () => range(0, 9).map((n) => `266bg${n}_png`),
  },
  {
    match: /^266bg(\d)_2_png$/,
    size: [180, 252],
    draw: (g, w, h, [, grade]) => cardOverlay(g, w, h, Number(grade)),
    keys: () => range(0, 9).map((n) => `266bg${n}_2_png`),
  },
  {
    match: /^(\w+)_png$/,
    fits: ([, name = '']) => records().get(name)?.table === 'skill_list',
    size: [80, 80],
    fixed: true,
    draw: (g, w, h, [, name = '']) => skillIcon(g, w, h, name),
    // Skills are listed by their icon, not by a pic as heroes and pets are, and skillIcon looks
    // the record up under that same name.
    keys: () => rows('skill_list').map(({ icon }) => `${icon}_png`),
  },
  {
    match: /^(\w+)_png$/,
    // Accepts any record at all, so it must stay below the rules for people, pets and skills, or
    // those would be drawn as items.
    fits: ([, name = '']) => records().has(name),
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, name = '']) => item(g, w, h, name),
    keys: () =>
      [...records()]
        .filter(([, { table }]) => !['title', 'buff_list', 'skill_list', 'hero_skin'].includes(table))
        .map(([name]) => `${name}_png`),
  },
  {
    // A treasure or a weapon. It looks the same at all of its grades.
    match: /^(\w+?)\d_png$/,
    // One digit is cut off before the lookup, so a name ending in 12 is sought with the 1 still on
    // it. A record whose full name ends in a digit is already covered by the rule above.
    fits: ([, name = '']) => records().has(name),
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, name = '']) => item(g, w, h, name),
  },
];
