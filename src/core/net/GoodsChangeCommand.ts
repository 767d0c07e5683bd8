import { BagData } from '../../bag/inventory/BagData';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import type { GoodsChange, GoodsChangeEvent } from '../CoreEvents';
import { offered } from '../features';
import type { ICommand } from '../mvc/ICommand';

/** What lies in the bag. */
const THINGS = ['item', 'hero', 'chip', 'equip', 'star', 'treasure', 'pet', 'wing'];

/** Writes new counts of goods where the player's things are kept. */
export class GoodsChangeCommand implements ICommand<GoodsChangeEvent> {
  execute({ data }: GoodsChangeEvent): void {
    if (!Array.isArray(data)) return;
    for (const entry of data) {
      entry.id = entry.pid;
      applyChange(entry);
    }
    HongDianData.instance.update++;
  }
}

/** Writes one new count where it belongs. */
export function applyChange(entry: GoodsChange): void {
  const { type, number } = entry;
  const keeper = offered('keepers')[type];
  if (THINGS.includes(type)) BagData.instance.changeBag(entry);
  else if (keeper) keeper.change?.(entry);
  else if (type === 'lord_exp') RoleData.instance.exp = number;
  // Currencies and points: their fields are named after their goods codes.
  else Object.assign(RoleData.instance, { [type]: number });
}
