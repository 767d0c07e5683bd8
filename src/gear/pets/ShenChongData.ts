import { BagData, type ChipKind } from '../../bag/inventory/BagData';
import { type Attribute, getAttributesList } from '../../core/config/attributes';
import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import type { OtherThing } from '../../ui/cells/things';
import { ShenChongLvDefinition } from './ShenChongLvDefinition';
import { ShenChongPeiYuDefinition } from './ShenChongPeiYuDefinition';

const BASE = ['att', 'def', 'm_def', 'hp'];
const PERCENT = '_percent';

const raised = (value: number, percent: number) => Math.floor(value * (1 + percent / 10_000));

/** Adds an attribute to a list. A percentage raises the first one that it belongs to, if there is one. */
function add(list: Attribute[], [code, value]: Attribute): void {
  const base = list.find(([known]) => code === known + PERCENT);
  if (base) base[1] = raised(base[1], value);
  else list.push([code, value]);
}

/** The sums of one attribute string, with its percentages worked into what they raise. */
export function mergeAttributes(effect: string): Attribute[] {
  const sums = Object.entries(getAttributesList(effect));
  const rank = (code: string) =>
    BASE.includes(code) ? 0 : BASE.some((base) => code === base + PERCENT) ? 1 : 2;
  const merged: Attribute[] = [];
  for (const attribute of sums.sort(([a], [b]) => rank(a) - rank(b))) add(merged, attribute);
  return merged;
}

/** A pet in the bag. */
export interface HeldPet extends OtherThing {
  readonly kind: 'pet';
  num: number;
  level: number;
  enhance: number;
}

/** The pets. */
export class ShenChongData extends Data {
  static get instance(): ShenChongData {
    return only(ShenChongData);
  }

  readonly shenChBagList: HeldPet[] = [];
  /** The group of pets that the window shows, and the pet in it, from 1 on. */
  anNiu2 = 0;
  anNiu3 = 1;
  @watched bagchange = 0;

  /** What a pet of a quality has at its best: from its cultivation first, then from its level. */
  getBest(quality: number): Attribute[] {
    const stages = ShenChongPeiYuDefinition.instance;
    const levels = ShenChongLvDefinition.instance;
    const fromStage = stages.row(quality, stages.getMaxStage(quality)).effect;
    const fromLevel = levels.row(levels.getMaxLevel(quality), quality).effect;
    const lines = mergeAttributes(fromStage);
    for (const attribute of mergeAttributes(fromLevel)) add(lines, attribute);
    return lines;
  }

  /** Whether there is something to compose of the pieces of a kind. */
  setNote2(kind: ChipKind): boolean {
    return BagData.instance.canCompose(kind);
  }
}
