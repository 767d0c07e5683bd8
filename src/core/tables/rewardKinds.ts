import { offered } from '../features';
import { DebrisDefinition } from './DebrisDefinition';
import { DropDefinition } from './DropDefinition';
import { HeroPfDefinition } from './HeroPfDefinition';
import { ItemDefinition } from './ItemDefinition';
import type { Reward } from './RewardVo';
import { UnitDefinition } from './UnitDefinition';

/** One entry of a reward string, in the form from which a record is made. */
export interface RewardEntry {
  id: number;
  num: number;
  /** How many equal entries the string has; 1 if absent. */
  times?: number;
  /** The badge on the reward's cell; 0 for none. */
  badge: number;
  /** The random attributes of a piece of equipment. */
  attributes: Record<string, number>;
}

/** Makes a new record of an entry, which the caller may change. Undefined leaves the entry out. */
export type RewardMaker = (entry: RewardEntry) => Reward | undefined;

declare module '../features' {
  interface Feature {
    /** Makers for the things that a feature has a table of, by their code in reward strings. */
    rewardKinds?: Readonly<Record<string, RewardMaker>>;
  }
}

/** Copies the count and the badge of an entry to its record. */
export function counted<R extends Reward>(reward: R, { num, badge }: RewardEntry): R {
  reward.num = num;
  reward.rwbg = badge;
  return reward;
}

const makers: Readonly<Record<string, RewardMaker>> = {
  item: (entry) => counted(ItemDefinition.instance.getVo(entry.id), entry),
  chip: (entry) => counted(DebrisDefinition.instance.getVo(entry.id), entry),
  hero_skin: (entry) => counted(HeroPfDefinition.instance.getVo(entry.id), entry),
  // An entry is one hero, whatever its count says.
  hero: (entry) => counted(UnitDefinition.instance.getHero(entry.id), { ...entry, num: entry.times ?? 1 }),
  drop: (entry) => DropDefinition.instance.getVo(entry.id),
};

/** The maker for the things with this code. */
export function rewardMaker(code: string): RewardMaker | undefined {
  return offered('rewardKinds')[code] ?? makers[code];
}
