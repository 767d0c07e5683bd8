import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { ICommand } from '../../core/mvc/ICommand';
import { DebrisDefinition } from '../../core/tables/DebrisDefinition';
import { GoodsDefinition, GoodsVo } from '../../core/tables/GoodsDefinition';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { ShenChongDefinition } from '../../gear/pets/ShenChongDefinition';
import type { Thing } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { keeperOf } from '../../ui/keepers';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BagData, BagType, chipStack, itemStack } from './BagData';
import type { BagChange, BagChangeEvent, BagErrorChangeEvent, BagInfoEvent } from './BagEvents';
import { applyChange, tellChanges } from './GoodsChangeCommand';

/** Stores all items and fragments that the server has sent. */
export class BagInfoCommand implements ICommand<BagInfoEvent> {
  execute({ data }: BagInfoEvent): void {
    if (!data) return;
    const bag = BagData.instance;
    bag.itemList.length = bag.debrisList.length = 0;
    if (!Array.isArray(data)) return;
    for (const entry of data) {
      const { tableType, itemId } = entry;
      if (tableType === BagType.item) bag.itemList.push(Object.assign(itemStack(itemId), entry));
      if (tableType === BagType.chip) bag.debrisList.push(Object.assign(chipStack(itemId), entry));
    }
    bag.setNote();
    bag.update++;
  }
}

/** Types of things with lists of their own. Other screens show when the player gets them. */
const OTHER_THINGS = ['hero', 'equip', 'star', 'treasure', 'wing'];
const GOLDEN = 0xffcc00;
const SILENT = [...OTHER_THINGS, 'contry_exp', 'medicine', 'fish', 'wood', 'ploy_res'];
/** Floating messages name gains of these types even during a battle. */
const ALWAYS = ['lord_exp', 'prestige', 'honour', 'devote', 'work'];
/** Like `ALWAYS`, for the currencies of seasonal events. */
const SEASONAL = /^hd_(gold1|item[1-5]|zhuanpan)$/;
/** The wheel's tab in the events window. The wheel itself shows what the player has won. */
const WHEEL = 3;

/** Stores new counts, and tells the player what they have gained. */
export class BagChangeCommand implements ICommand<BagChangeEvent> {
  execute({ data }: BagChangeEvent): void {
    if (!Array.isArray(data)) return;
    for (const entry of data) {
      const thing = thingOf(entry);
      const gain = Number(entry.number) - heldOf(entry, thing);
      applyChange(entry);
      if (gain > 0 && isTold(entry)) ErrorCode.addGain(thing, gain);
    }
    tellChanges(data);
  }
}

function thingOf({ type, itemId = 0 }: BagChange): Thing {
  if (type === 'item') return ItemDefinition.instance.getVo(itemId);
  if (type === 'chip') return DebrisDefinition.instance.getVo(itemId);
  // Pets are the only type with a list of its own whose gains are named here.
  if (type === 'pet') return ShenChongDefinition.instance.getVo(itemId);
  return GoodsDefinition.instance.getVo(type);
}

function heldOf({ type, itemId = 0 }: BagChange, thing: Thing): number {
  if (!(thing instanceof GoodsVo)) return holdingOf(thing);
  const keeper = keeperOf(type);
  return keeper.last?.() ?? keeper.count(itemId);
}

function isTold({ type, show }: BagChange): boolean {
  if (show === 1 || SILENT.includes(type)) return false;
  if (type === 'energy') return !Common.ui.shows(Constants.UI_ID_SHENCHONG);
  if (ALWAYS.includes(type) || SEASONAL.test(type)) return true;
  const fights = Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
  const spins = Common.ui.shows(Constants.UI_ID_HUODONG, WHEEL);
  return !fights && !spins;
}

/** Tells the player about an error with the bag. */
export class BagErrorChangeCommand implements ICommand<BagErrorChangeEvent> {
  execute({ data }: BagErrorChangeEvent): void {
    if (data) ErrorCode.addCode(Number(data), '', false, GOLDEN);
  }
}
