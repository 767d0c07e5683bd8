import { blue, gold, hash, jade, pick, purple, scarlet, type Tone } from '../draw/pen';
import { type Row, records, rows } from '../world';
import type { Harness, Pauldron } from './armour';
import type { Beards, Moustache } from './beards';
import { black, hairs, skins, steel } from './brush';
import type { Brows, Gaze } from './eyes';
import type { Jaw, Mouth, Nose } from './faces';
import { foes } from './foes';
import { giants } from './giants';
import type { Fringe } from './hair';
import type { Headgear } from './headgear';
import { finery, heroes, unadorned } from './heroes';
import type { Mount } from './mounts';
import type { Stance } from './stances';
import type { Weapon } from './weapons';
import type { Back, Cape, Chest, Pattern } from './worn';

/** Everything that decides how a person looks, wherever they appear. */
export interface Look {
  woman: boolean;
  skin: string;
  hair: Tone;
  eyes: string;
  gear: Headgear;
  beard: Beards;
  moustache?: Moustache;
  /** The colour of the armour. Those of the cloth under it and of the cape follow. */
  armour: Tone;
  cloth: Tone;
  cape: Tone | undefined;
  robe: boolean;
  /** From 1 for soldiers to 4 for the most famous. A higher rank is dressed more richly. */
  rank?: number;
  /** The kind of the cuirass, and of the plates over the shoulders. */
  harness?: Harness;
  pauldron?: Pauldron;
  /** Whether a robe lies over one shoulder of the armour. */
  draped?: boolean;
  /** The colour of the cloth tied round a robe. */
  sash?: Tone;
  weapon: Weapon;
  /** The character on the chest. It is the family name. */
  emblem: string;
  /** The hair over the forehead, if nothing covers it, and whether strands hang in front of the ears. */
  fringe?: Fringe;
  locks?: boolean;
  gaze?: Gaze;
  brows?: Brows;
  /** Whether one brow is raised. */
  cocked?: boolean;
  winks?: boolean;
  nose?: Nose;
  mouth?: Mouth;
  jaw?: Jaw;
  age?: 'young' | 'grown' | 'ripe' | 'old';
  ears?: 'large';
  earring?: Tone;
  /** The make-up around the eyes, on the lips, and between the brows. */
  makeup?: string;
  lips?: string;
  sign?: 'drop' | 'plum' | 'flame';
  build?: Build;
  stance?: Stance;
  mount?: Mount;
  /** What the second hand holds. */
  off?: Weapon;
  shield?: Weapon;
  back?: Back;
  chest?: Chest;
  cloak?: Cape;
  /** The pattern woven into the robe. */
  pattern?: Pattern;
  /** Whether the upper body is naked. */
  bare?: boolean;
  /** For monsters. */
  strange?: 'headless' | 'faceless' | 'foureyed';
  tusks?: boolean;
  mark?: 'patch' | 'scar' | 'scars' | 'paint' | 'tattoo';
}

/** Factors on the usual size. `belly` runs from 0 to 1, and `stoop` is how many degrees the person bends forward. */
export interface Build {
  wide?: number;
  belly?: number;
  legs?: number;
  head?: number;
  size?: number;
  stoop?: number;
}

const cloths: Tone[] = [
  scarlet,
  blue,
  jade,
  purple,
  gold,
  { light: '#fff7e6', plain: '#e0d2b4', dark: '#a99877', deep: '#6a5c41' },
];
/** The colours of the four countries. */
const countries: Record<string, Tone> = { 1: blue, 2: jade, 3: scarlet, 4: purple };
/** Plain brown clothes. */
export const workwear: Tone = { light: '#d8b98a', plain: '#a47c4e', dark: '#6b4c2c', deep: '#3a2716' };

const female = /[婵蝉乔香姬妃婉娘凤莺燕芸瑶嫣女兰英缘月莲蓉]|(chan|qiao|ji|niang|xiang|nv)\d*$/;
const isOld = /[老公翁仙诩懿祖忠盖]/;

export function lookOf(name: string): Look {
  const row = personRow(name);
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
    : ['sword', 'spear', 'blade', 'halberd', 'axe', 'spear', 'saber'];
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
    rank: soldier ? 1 : quality,
    emblem: [...called.replace(/^.*[·]/, '')][0] ?? '将',
    gaze: woman
      ? pick(['doe', 'fox', 'proud'] as const, dice(3, 11))
      : pick(['usual', 'narrow', 'round', 'phoenix', 'fierce'] as const, dice(5, 11)),
    brows: woman ? 'willow' : pick(['usual', 'bushy', 'rising', 'thin', 'gentle'] as const, dice(5, 14)),
    jaw: woman
      ? 'heart'
      : pick([undefined, 'square', 'long', 'round', 'gaunt', 'fine'] as const, dice(6, 17)),
    nose: woman ? 'small' : pick(['straight', 'broad', 'hooked'] as const, dice(3, 19)),
    pattern: pick(['clouds', 'waves', 'petals', 'stars'] as const, dice(4, 25)),
  };
  const sketch = heroes[row?.pic ?? ''] ?? foes[row?.pic ?? ''] ?? giants[row?.pic ?? ''];
  return {
    ...look,
    ...(sketch && { ...unadorned, ...sketch.face, ...sketch.head, ...sketch.dress, ...sketch.stand }),
    ...finery[name],
  };
}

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
  rank: 3,
  harness: 'chased',
  pauldron: 'jewelled',
  gaze: 'bold',
  brows: 'rising',
  jaw: 'fine',
  locks: true,
};

const lady: Look = {
  ...lord,
  woman: true,
  skin: '#ffe3c8',
  gear: 'phoenix',
  eyes: '#5a2a1a',
  gaze: 'proud',
  brows: 'willow',
  jaw: 'heart',
  makeup: '#e0783c',
  sign: 'drop',
};

const isLord = (name: string) => /^(n[av]n?zhujue|zhugong|nanrole)$/.test(name);

const personTables = ['hero_list', 'monster_model'];

/** The row of the hero or monster with this picture. A skin has the row of its hero. */
export function personRow(name: string): Row | undefined {
  const found = records().get(name);
  if (found && personTables.includes(found.table)) return found.row;
  if (found?.table !== 'hero_skin') return undefined;
  return rows('hero_list').find(({ id }) => id === found.row.hero_id);
}

export const isPerson = (name: string) => isLord(name) || personRow(name) !== undefined;
