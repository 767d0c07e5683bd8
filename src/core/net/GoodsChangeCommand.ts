import { BagData } from '../../bag/inventory/BagData';
import { SummerHdData } from '../../events/seasonal/SummerHdData';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShopData } from '../../shop/ShopData';
import type { GoodsChange, GoodsChangeEvent } from '../CoreEvents';
import type { ICommand } from '../mvc/ICommand';

/** The exchange shop that has a currency of its own. */
const PLOY_SHOP = 17;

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
  const { type, itemId = 0, number } = entry;
  const guild = CountryData.instance;
  switch (type) {
    case 'item':
    case 'hero':
    case 'chip':
    case 'equip':
    case 'star':
    case 'treasure':
    case 'pet':
    case 'wing':
      BagData.instance.changeBag(entry);
      break;
    case 'lord_exp':
      RoleData.instance.exp = number;
      break;
    case 'contry_exp':
      guild.countrylv = itemId;
      guild.exp = number;
      break;
    case 'honour':
      guild.honourToday = number;
      guild.totalHonour = itemId;
      break;
    case 'devote':
    case 'work':
      guild[type] = number;
      break;
    case 'medicine':
    case 'fish':
    case 'wood':
      guild[`${type}Lv`] = itemId;
      guild[`${type}Exp`] = number;
      guild.ziyunUpdate++;
      break;
    case 'ploy_res':
      if (itemId === PLOY_SHOP) ShopData.instance.ploy_res1 = number;
      ShopData.instance.value = number;
      break;
    case 'hd_item1':
    case 'hd_item2':
    case 'hd_item3':
    case 'hd_item4':
    case 'hd_item5':
    case 'hd_zhuanpan':
      SummerHdData.instance[type] = number;
      break;
    default:
      // Currencies and points: their fields are named after their goods codes.
      Object.assign(RoleData.instance, { [type]: number });
  }
}
