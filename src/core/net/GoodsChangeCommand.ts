import { BagData } from '../../bag/inventory/BagData';
import { HongDianData } from '../../mainscreen/HongDianData';
import type { GoodsChange, GoodsChangeEvent } from '../CoreEvents';
import { keeperOf } from '../config/keepers';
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
  if (THINGS.includes(entry.type)) BagData.instance.changeBag(entry);
  else keeperOf(entry.type).change?.(entry);
}
