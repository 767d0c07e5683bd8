import type { GoodsChange, GoodsChangeEvent } from '../../core/CoreEvents';
import type { ICommand } from '../../core/mvc/ICommand';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { keeperOf } from '../../ui/keepers';
import { BagData } from './BagData';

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
    tellChanges(data);
  }
}

/** Lets everybody know who shows or counts on what has just been written. */
export function tellChanges(entries: readonly GoodsChange[]): void {
  HongDianData.instance.update++;
  RoleData.instance.noteChange1++;
  if (entries.some(({ type }) => THINGS.includes(type))) BagData.instance.update++;
}

/** Writes one new count where it belongs. */
export function applyChange(entry: GoodsChange): void {
  // Balances are added to: a number that came as text would be strung together.
  const change = { ...entry, number: Number(entry.number) || 0 };
  if (THINGS.includes(change.type)) BagData.instance.changeBag(change);
  else keeperOf(change.type).change?.(change);
}
