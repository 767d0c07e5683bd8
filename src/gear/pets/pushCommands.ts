import type { ICommand } from '../../core/mvc/ICommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShenChongData } from './ShenChongData';
import type { ShenChongBagEvent } from './ShenChongEvents';

/** The `bagType` of pets. */
const PET = 6;

/** Stores all copies of pets in the bag that the server has sent. */
export class ShenChongBagCommand implements ICommand<ShenChongBagEvent> {
  execute({ data }: ShenChongBagEvent): void {
    if (!data) return;
    const store = ShenChongData.instance;
    store.shenChBagList.length = 0;
    if (!Array.isArray(data)) return;
    for (const { bagType, itemId, num } of data)
      if (bagType === PET) store.changeCount({ itemId, number: num });
    HongDianData.instance.update++;
  }
}
