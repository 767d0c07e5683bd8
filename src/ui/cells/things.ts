import { DebrisVo } from '../../core/tables/DebrisDefinition';
import { getRewards } from '../../core/tables/rewards';
import type { Label } from '../../engine';

/** What every cell reads of its record. Some lists of the server say `number` for `num`. */
interface Drawn {
  name: string;
  quality: number;
  /** Icon without its ending. */
  pic: string;
  num?: number | null;
  number?: number;
  /** Badge of a reward, from 1; 0 for none. */
  rwbg?: number;
  itemId?: number;
  intro?: string;
  /** Where-to-get list. */
  guide?: string;
}

/** Goods, items, fragments, looks: everything that is told by its class or needs no telling. */
export interface PlainThing extends Drawn {
  readonly kind?: undefined;
}

export interface EquipThing extends Drawn {
  readonly kind: 'equip';
  stage: number;
  /** Above 0: part of a set. */
  suit_id: number;
  enhanceLv?: number;
}

export interface GemThing extends Drawn {
  readonly kind: 'gem';
  level: number;
}

export interface JadeThing extends Drawn {
  readonly kind: 'jade';
  /** The one hero who can wear it; 0 for any. */
  jadeVo: { hero_id: number };
  level?: number;
  starLv?: number;
}

export interface TreasureThing extends Drawn {
  readonly kind: 'treasure';
  /** Attribute string. */
  effect: string;
  skill_type: number;
  /** 1: it shines. */
  client_effect: number;
  /** What it does, as players read it. */
  readonly effectText: string;
}

export interface OtherThing extends Drawn {
  readonly kind: 'pet' | 'star' | 'weapon';
}

/**
 * What cells draw and detail popups explain: anything that a player can have. Records of the features name
 * their kind, `readonly kind = 'equip'`, and have the fields that go with it.
 */
export type Thing = PlainThing | EquipThing | GemThing | JadeThing | TreasureThing | OtherThing;

/** The things of a reward string, see `getRewards`. */
export function thingsOf(rewards: string | undefined, multiplier = 1): Thing[] {
  return getRewards(rewards, multiplier);
}

const firsts = new Map<string, Thing>();

/** The first thing of a price, for reading only. Red dots look at many prices at once, so each is read only once. */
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

/** The level to which a player has brought a thing, as its icon tells it. */
export function levelText(thing: Thing): string {
  if (thing.kind === 'equip') return thing.enhanceLv ? `+${thing.enhanceLv}` : '';
  return thing.kind === 'jade' && thing.level ? `Lv.${thing.level}` : '';
}

/** So many signs go into a line below an icon. */
const LINE = 6;

/** A name as it stands below an icon: a long one in two lines, the second with what is in brackets if that suits. */
export function nameLines({ name }: Drawn): string[] {
  if (name.length <= LINE) return [name];
  const bracket = name.search(/[（(]/);
  const suits = bracket > 0 && Math.max(bracket, name.length - bracket) <= LINE;
  const end = suits ? bracket : Math.ceil(name.length / 2);
  return [name.slice(0, end), name.slice(end)];
}

/** Writes it there, smaller where even two lines are too long. */
export function writeNameBelow(label: Label, thing: Drawn, size = 17): void {
  const lines = nameLines(thing);
  const longest = Math.max(1, ...lines.map(({ length }) => length));
  label.text = lines.join('\n');
  label.size = Math.min(size, Math.floor(label.width / longest));
}

/** Fragments of a treasure look like the treasure itself. */
export function iconOf(thing: Thing): string {
  const made = thing instanceof DebrisVo ? thingsOf(thing.reward)[0] : undefined;
  return `${made?.kind === 'treasure' ? made.pic : thing.pic}_png`;
}
