import type { ICommand } from '../../core/mvc/ICommand';
import { EquipjewelDefinition } from './EquipjewelDefinition';
import { GemData } from './GemData';
import type { BagGemInfoEvent } from './GemEvents';

/** Stores the new counts of gems that the server has sent. */
export class BagGemInfoCommand implements ICommand<BagGemInfoEvent> {
  execute({ data }: BagGemInfoEvent): void {
    const gems = GemData.instance;
    for (const entry of Object.values(data ?? {})) {
      // One of the values is the number of the push, not a gem.
      if (!entry || typeof entry === 'string') continue;
      const hero = Math.max(0, Number(entry.heroPid) || 0);
      const num = Number(entry.num);
      const gem = Object.assign(EquipjewelDefinition.instance.getVoById(entry.itemId), {
        s_Id: Number(entry.id),
        s_bagType: entry.bagType,
        s_heroId: hero,
        s_hole: entry.hole,
        num: hero ? 1 : num,
      });
      gems.updateEquipjewelVos(gem, num);
    }
    gems.Chaangeupdate++;
  }
}
