import { blue, gold, hash, jade, pick, purple, scarlet, type Tone } from '../draw/pen';
import { type Row, records, rows } from '../world';

export type Headgear =
  | 'crown'
  | 'helmet'
  | 'band'
  | 'scholar'
  | 'feathers'
  | 'loose'
  | 'buns'
  | 'pins'
  | 'tail'
  | 'flower'
  | 'phoenix'
  | 'soldier';
export type Weapon =
  'sword' | 'spear' | 'blade' | 'halberd' | 'bow' | 'fan' | 'axe' | 'staff' | 'swords' | 'none';

/** What makes one person look like himself wherever he appears. */
export interface Look {
  woman: boolean;
  skin: string;
  hair: Tone;
  eyes: string;
  gear: Headgear;
  beard: 'none' | 'moustache' | 'goatee' | 'long' | 'full';
  /** Armour and what hangs under it. */
  armour: Tone;
  cloth: Tone;
  cape: Tone | undefined;
  robe: boolean;
  weapon: Weapon;
  /** The character on the chest: the family name. */
  emblem: string;
  mood: number;
}

export const hairs: Tone[] = [
  { light: '#5a5263', plain: '#2c2632', dark: '#17121b', deep: '#0c090f' },
  { light: '#7a5a42', plain: '#45301f', dark: '#271910', deep: '#150d08' },
  { light: '#556a94', plain: '#2b3a5e', dark: '#162038', deep: '#0c1222' },
  { light: '#8a4b3c', plain: '#56251c', dark: '#32120e', deep: '#1c0907' },
  { light: '#ffffff', plain: '#d3d3da', dark: '#9494a4', deep: '#5d5d70' },
];
const skins = ['#ffe3c8', '#fbd6b4', '#f0c29a', '#dda87c'];
const cloths: Tone[] = [
  scarlet,
  blue,
  jade,
  purple,
  gold,
  { light: '#fff7e6', plain: '#e0d2b4', dark: '#a99877', deep: '#6a5c41' },
];
/** Colours of the four countries. */
const countries: Record<string, Tone> = { 1: blue, 2: jade, 3: scarlet, 4: purple };
export const steel: Tone = { light: '#f1f5f8', plain: '#9fadba', dark: '#56636f', deep: '#272f37' };
/** Plain brown clothes. */
export const workwear: Tone = { light: '#d8b98a', plain: '#a47c4e', dark: '#6b4c2c', deep: '#3a2716' };
export const leather: Tone = { light: '#a8724c', plain: '#6e4129', dark: '#432416', deep: '#24120a' };
const black: Tone = { light: '#8b8390', plain: '#47404c', dark: '#28222c', deep: '#141016' };

const female = /[婵蝉乔香姬妃婉娘凤莺燕芸瑶嫣女兰英缘月莲蓉]|(chan|qiao|ji|niang|xiang|nv)\d*$/;
const isOld = /[老公翁仙诩懿祖忠盖]/;

export function lookOf(name: string, row: Row | undefined = personRow(name)): Look {
  const called = row?.name ?? '';
  const seed = hash(row?.real_hero && row.real_hero !== '0' ? `hero ${row.real_hero}` : name);
  const dice = (n: number, shift: number) => (seed >>> shift) % n;
  if (name === 'nvzhujue') return lady;
  if (isLord(name)) return lord;
  const soldier = !row?.hero_job && /兵|卒|卫|士|bing|zu$/.test(`${called}${name}`);
  const woman = !soldier && (row?.sex ? row.sex === '2' : female.test(called) || female.test(name));
  const wise = row ? row.act_type === '2' || /[谋术法智]/.test(row.title ?? '') : false;
  const country = countries[row?.country ?? ''];
  const quality = Number(row?.quality ?? 1);
  const men: Headgear[] = wise
    ? ['scholar', 'crown', 'loose']
    : ['helmet', 'crown', 'band', 'feathers', 'helmet', 'loose'];
  const women: Headgear[] = ['buns', 'pins', 'tail', 'flower', 'phoenix'];
  const cloth = country ?? pick(cloths, dice(6, 4));
  const weapons: Weapon[] = wise
    ? ['fan', 'staff', 'fan']
    : ['sword', 'spear', 'blade', 'halberd', 'axe', 'spear', 'swords'];
  const look: Look = {
    woman,
    skin: pick(skins, woman ? dice(2, 2) : dice(4, 2)),
    hair: isOld.test(called) ? (hairs[4] as Tone) : pick(hairs, dice(4, 6)),
    eyes: pick(['#3c2416', '#234a6b', '#5a2a1a', '#2d5a45', '#573a7a'], dice(5, 8)),
    gear: soldier ? 'soldier' : pick(woman ? women : men, dice(woman ? 5 : men.length, 10)),
    beard:
      woman || soldier
        ? 'none'
        : isOld.test(called)
          ? 'long'
          : pick(['none', 'none', 'moustache', 'goatee', 'full', 'long'] as const, dice(6, 13)),
    armour: soldier ? steel : quality >= 4 ? gold : pick([steel, black, gold, cloth], dice(4, 16)),
    cloth,
    cape: soldier ? undefined : pick([scarlet, cloth, purple, blue, cloth], dice(5, 18)),
    robe: wise || (woman && dice(2, 21) === 0),
    weapon: soldier
      ? pick(['spear', 'sword', 'blade'] as const, dice(3, 20))
      : /弓|箭|射/.test(`${called}${row?.title ?? ''}`)
        ? 'bow'
        : pick(weapons, dice(weapons.length, 22)),
    emblem: [...called.replace(/^.*[·]/, '')][0] ?? '将',
    mood: dice(3, 24),
  };
  // The rebels of the yellow scarves.
  if (called.startsWith('黄巾'))
    Object.assign(look, { gear: 'band', cloth: gold, armour: wise ? gold : black });
  return { ...look, ...famous[called] };
}

/** Whom everybody knows looks as everybody knows him. */
const famous: Record<string, Partial<Look>> = {
  关羽: {
    skin: '#e2906c',
    beard: 'long',
    gear: 'scholar',
    hair: hairs[0],
    weapon: 'blade',
    armour: gold,
    robe: false,
    mood: 2,
  },
  张飞: {
    skin: '#c98d62',
    beard: 'full',
    gear: 'band',
    hair: hairs[0],
    weapon: 'spear',
    armour: black,
    robe: false,
    mood: 2,
  },
  赵云: {
    skin: skins[0],
    beard: 'none',
    gear: 'helmet',
    weapon: 'spear',
    armour: steel,
    cape: { light: '#ffffff', plain: '#e6ecf2', dark: '#a3b1c2', deep: '#64748a' },
    robe: false,
  },
  刘备: { beard: 'moustache', gear: 'crown', weapon: 'swords', robe: false, armour: gold },
  诸葛亮: {
    skin: skins[0],
    beard: 'goatee',
    gear: 'scholar',
    weapon: 'fan',
    robe: true,
    cloth: { light: '#ffffff', plain: '#dfe9e2', dark: '#93aea2', deep: '#4c665b' },
    mood: 1,
  },
  黄忠: { beard: 'long', gear: 'helmet', hair: hairs[4], weapon: 'bow', armour: gold, robe: false },
  马超: { beard: 'none', gear: 'helmet', weapon: 'spear', armour: steel, cape: jade, robe: false },
  曹操: {
    beard: 'goatee',
    gear: 'crown',
    weapon: 'sword',
    armour: black,
    cape: scarlet,
    robe: false,
    mood: 2,
  },
  司马懿: { beard: 'moustache', gear: 'scholar', hair: hairs[4], weapon: 'fan', robe: true },
  典韦: { skin: '#c98d62', beard: 'full', gear: 'loose', weapon: 'axe', armour: black, robe: false, mood: 2 },
  夏侯惇: { beard: 'moustache', gear: 'helmet', weapon: 'blade', armour: steel, robe: false, mood: 2 },
  郭嘉: { beard: 'none', gear: 'loose', weapon: 'fan', robe: true, mood: 1 },
  孙权: {
    beard: 'full',
    gear: 'crown',
    hair: hairs[3],
    eyes: '#2d6a8a',
    weapon: 'sword',
    armour: gold,
    robe: false,
  },
  孙策: { beard: 'none', gear: 'band', weapon: 'spear', armour: gold, robe: false, mood: 1 },
  周瑜: {
    skin: skins[0],
    beard: 'none',
    gear: 'loose',
    weapon: 'sword',
    armour: steel,
    cape: scarlet,
    robe: false,
    mood: 1,
  },
  甘宁: { beard: 'moustache', gear: 'feathers', weapon: 'swords', armour: black, robe: false },
  陆逊: { skin: skins[0], beard: 'none', gear: 'crown', weapon: 'fan', robe: true, mood: 1 },
  吕布: {
    skin: skins[0],
    beard: 'none',
    gear: 'feathers',
    weapon: 'halberd',
    armour: gold,
    cape: scarlet,
    robe: false,
    mood: 2,
  },
  董卓: {
    skin: '#d6a07a',
    beard: 'full',
    gear: 'crown',
    weapon: 'blade',
    armour: gold,
    robe: false,
    mood: 2,
  },
  貂蝉: {
    woman: true,
    skin: skins[0],
    gear: 'pins',
    weapon: 'fan',
    robe: true,
    beard: 'none',
    cloth: { light: '#ffd9ec', plain: '#ef7fb2', dark: '#a93f74', deep: '#5c1c3c' },
  },
  小乔: { woman: true, skin: skins[0], gear: 'buns', weapon: 'fan', robe: true, beard: 'none' },
  华佗: { beard: 'long', gear: 'scholar', hair: hairs[4], weapon: 'staff', robe: true, mood: 1 },
  张角: { beard: 'long', gear: 'loose', weapon: 'staff', robe: true, cloth: gold, mood: 2 },
};

const lord: Look = {
  woman: false,
  skin: '#fbd9b9',
  hair: hairs[0] as Tone,
  eyes: '#3c2416',
  gear: 'crown',
  beard: 'none',
  armour: gold,
  cloth: scarlet,
  cape: scarlet,
  robe: false,
  weapon: 'sword',
  emblem: '君',
  mood: 0,
};

const lady: Look = {
  ...lord,
  woman: true,
  skin: '#ffe3c8',
  gear: 'phoenix',
  weapon: 'sword',
  eyes: '#5a2a1a',
};

const isLord = (name: string) => /^(n[av]n?zhujue|zhugong|nanrole)$/.test(name);

const personTables = ['hero_list', 'monster_model'];

/** The hero or monster with that picture; a skin counts as its hero. */
export function personRow(name: string): Row | undefined {
  const found = records().get(name);
  if (found && personTables.includes(found.table)) return found.row;
  if (found?.table !== 'hero_skin') return undefined;
  return rows('hero_list').find(({ id }) => id === found.row.hero_id);
}

export const isPerson = (name: string) => isLord(name) || personRow(name) !== undefined;
