import { DebrisVo } from '../../core/tables/DebrisDefinition';
import { getRewards } from '../../core/tables/rewards';
import type { Label } from '../../engine';

/** The fields that every cell reads. Some lists of the server say `number` for `num`. */
interface Drawn {
  name: string;
  quality: number;
  /** Name of the icon, without its ending. */
  pic: string;
  num?: number | null;
  number?: number;
  /** Badge of a reward, from 1; 0 for none. */
  rwbg?: number;
  itemId?: number;
  intro?: string;
  /** Where to get more of it, as `GetFromPanel` reads it. */
  guide?: string;
}

/**
 * Things without a kind of their own: goods, items, fragments, skins. Where the difference matters, their class tells
 * it.
 */
export interface PlainThing extends Drawn {
  readonly kind?: undefined;
}

export interface EquipThing extends Drawn {
  readonly kind: 'equip';
  stage: number;
  /** Above 0 if it is part of a set. */
  suit_id: number;
  enhanceLv?: number;
}

export interface GemThing extends Drawn {
  readonly kind: 'gem';
  level: number;
}

export interface JadeThing extends Drawn {
  readonly kind: 'jade';
  /** Id of the only hero who can wear it, or 0 if all can. */
  jadeVo: { hero_id: number };
  level?: number;
  starLv?: number;
}

export interface TreasureThing extends Drawn {
  readonly kind: 'treasure';
  /** Its attributes, in one string. */
  effect: string;
  skill_type: number;
  /** 1 if it shines. */
  client_effect: number;
  /** Description of its effect, for players. */
  readonly effectText: string;
}

export interface OtherThing extends Drawn {
  readonly kind: 'pet' | 'star' | 'weapon';
}

/**
 * Anything that a player can have, for cells to draw and for popups to describe. The records of the features name
 * their kind, `readonly kind = 'equip'`, and have the fields that go with it.
 */
export type Thing = PlainThing | EquipThing | GemThing | JadeThing | TreasureThing | OtherThing;

/** The things of a reward string, see `getRewards`. */
export function thingsOf(rewards: string | undefined, multiplier = 1): Thing[] {
  return getRewards(rewards, multiplier);
}

const firsts = new Map<string, Thing>();

/**
 * The first thing of a price. Never change it: red dots look at many prices at once, so each is read only once and
 * shared.
 */
export function firstOf(price = ''): Thing | undefined {
  const known = firsts.get(price) ?? thingsOf(price)[0];
  if (known) firsts.set(price, known);
  return known;
}

export function amountOf({ num, number }: Drawn): number {
  return num || number || 0;
}

export function frameOf(quality: number): string {
  return `ui_json.ui_5${quality}`;
}

/** The level to which the player has brought a thing, as text for its icon. */
export function levelText(thing: Thing): string {
  if (thing.kind === 'equip') return thing.enhanceLv ? `+${thing.enhanceLv}` : '';
  return thing.kind === 'jade' && thing.level ? `Lv.${thing.level}` : '';
}

/** Number of characters in a line below an icon. */
const LINE = 6;

/**
 * The lines of a name below an icon. A long name has two. Words in brackets make up the second one if both lines then
 * fit.
 */
export function nameLines({ name }: Drawn): string[] {
  if (name.length <= LINE) return [name];
  const bracket = name.search(/[（(]/);
  const suits = bracket > 0 && Math.max(bracket, name.length - bracket) <= LINE;
  const end = suits ? bracket : Math.ceil(name.length / 2);
  return [name.slice(0, end), name.slice(end)];
}

/** Writes the name of a thing below its icon, and smaller if even two lines are too long. */
export function writeNameBelow(label: Label, thing: Drawn, size = 17): void {
  const lines = nameLines(thing);
  const longest = Math.max(1, ...lines.map(({ length }) => length));
  label.text = lines.join('\n');
  label.size = Math.min(size, Math.floor(label.width / longest));
}

/** Key of a thing's icon. Fragments of a treasure look like the treasure itself. */
export function iconOf(thing: Thing): string {
  const made = thing instanceof DebrisVo ? thingsOf(thing.reward)[0] : undefined;
  return `${made?.kind === 'treasure' ? made.pic : thing.pic}_png`;
}
