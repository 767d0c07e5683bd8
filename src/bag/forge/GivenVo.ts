import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { ItemVo } from '../../core/tables/ItemDefinition';
import { getRewards } from '../../core/tables/rewards';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import type { Thing } from '../../ui/cells/things';

/** Kinds of things that the player gets from the forge. */
export enum Gives {
  /** The key is the `coding` of the goods. */
  goods = 1,
  item = 2,
  /** The amount is the hero's level. */
  hero = 3,
  equipment = 4,
  lifeStar = 5,
  treasure = 6,
}

/** Something that the player will get, and how much of it. */
export type Given = [kind: Gives, key: string | number, amount: number];

/** Adds to a list of rewards. Amounts of the same thing are summed. */
export function addAtt(list: Given[], [kind, key, amount]: Given): void {
  const known = list.find((one) => one[0] === kind && one[1] === key);
  if (known) known[2] = Number(known[2]) + Number(amount);
  else list.push([kind, key, amount]);
}

/** Adds the goods and items of a reward string, `times` over. */
export function addRewards(list: Given[], rewards: string, times = 1): void {
  for (const thing of getRewards(rewards)) {
    if (thing instanceof ItemVo) addAtt(list, [Gives.item, thing.itemId, thing.num * times]);
    else if (thing instanceof GoodsVo) addAtt(list, [Gives.goods, thing.coding, thing.num * times]);
  }
}

/** Drops entries with an amount of 0 or less. */
export const realOnly = (list: readonly Given[]): Given[] => list.filter(([, , amount]) => amount > 0);

const CODES: Partial<Record<Gives, string>> = {
  [Gives.item]: 'item',
  [Gives.equipment]: 'equip',
  [Gives.lifeStar]: 'star',
  [Gives.treasure]: 'treasure',
};

/** Turns the list into records for cells. */
export function getLianLushuju(list: readonly Given[]): (Thing | HeroVo)[] {
  return list.flatMap(([kind, key, amount]): (Thing | HeroVo)[] => {
    if (kind === Gives.hero)
      return [Object.assign(UnitDefinition.instance.getHero(Number(key)), { level: amount })];
    return getRewards(kind === Gives.goods ? `[${key}:0:${amount}]` : `[${CODES[kind]}:${key}:${amount}]`);
  });
}
