import type { GoodsChange, GoodsChangeEvent } from '../../core/CoreEvents';
import type { ICommand } from '../../core/mvc/ICommand';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { keeperOf } from '../../ui/keepers';
import { BagData } from './BagData';

/** Types of things that the bag stores or shows. Other types are currencies. */
const THINGS = ['item', 'hero', 'chip', 'equip', 'star', 'treasure', 'pet', 'wing'];

/** Stores new counts of things and currencies. */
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

/** Updates the screens and red dots that depend on the new counts. */
export function tellChanges(entries: readonly GoodsChange[]): void {
  HongDianData.instance.update++;
  RoleData.instance.noteChange1++;
  if (entries.some(({ type }) => THINGS.includes(type))) BagData.instance.update++;
}

/** Stores one new count. */
export function applyChange(entry: GoodsChange): void {
  // The server may send numbers as text, and adding those to a balance would join the digits.
  const change = { ...entry, number: Number(entry.number) || 0 };
  if (THINGS.includes(change.type)) BagData.instance.changeBag(change);
  else keeperOf(change.type).change?.(change);
}
