import { offered } from '../features';
import { DebrisDefinition } from './DebrisDefinition';
import { DropDefinition } from './DropDefinition';
import { HeroPfDefinition } from './HeroPfDefinition';
import { ItemDefinition } from './ItemDefinition';
import type { Reward } from './RewardVo';
import { UnitDefinition } from './UnitDefinition';

/** One entry of a reward string, ready to become a record. */
export interface RewardEntry {
  id: number;
  num: number;
  /** How often it stands there; once if absent. */
  times?: number;
  /** 0 for none. */
  badge: number;
  /** Random attributes of a piece of equipment. */
  attributes: Record<string, number>;
}

/** Makes the record of an entry: a fresh one that the caller may change. Nothing leaves the entry out. */
export type RewardMaker = (entry: RewardEntry) => Reward | undefined;

declare module '../features' {
  interface Feature {
    /** Things in reward strings that a feature has a table of, by their goods codes. */
    rewardKinds?: Readonly<Record<string, RewardMaker>>;
  }
}

/** Sets what most records take from their entry. */
export function counted<R extends Reward>(reward: R, { num, badge }: RewardEntry): R {
  reward.num = num;
  reward.rwbg = badge;
  return reward;
}

const makers: Readonly<Record<string, RewardMaker>> = {
  item: (entry) => counted(ItemDefinition.instance.getVo(entry.id), entry),
  chip: (entry) => counted(DebrisDefinition.instance.getVo(entry.id), entry),
  hero_skin: (entry) => counted(HeroPfDefinition.instance.getVo(entry.id), entry),
  // Whatever its count, an entry is one hero.
  hero: (entry) => counted(UnitDefinition.instance.getHero(entry.id), { ...entry, num: entry.times ?? 1 }),
  drop: (entry) => DropDefinition.instance.getVo(entry.id),
};

/** What makes a thing, by its goods code. */
export function rewardMaker(code: string): RewardMaker | undefined {
  return offered('rewardKinds')[code] ?? makers[code];
}
