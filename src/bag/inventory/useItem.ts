import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { FunVo } from '../../core/tables/FunVo';
import { ItemType } from '../../core/tables/ItemDefinition';
import type { ShopVo } from '../../shop/ShopDefinition';
import { GuideManager } from '../../ui/managers/GuideManager';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { openProfile } from '../../ui/window/openProfile';
import { type HeldItem, isNew } from './BagData';
import { BagHdianEvent } from './BagEvents';
import { BagRwPanel } from './BagRwPanel';
import { BagUseData } from './BagUseData';
import { PromptPanel } from './PromptPanel';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Shows the skin of a voucher. `mode`: 1 for a voucher in a shop, 2 for one in the bag. */
    RolePfPanel1: { show(voucher: HeldItem | ShopVo, mode: number): void };
  }
}

const NEW_NAME = 110;
const FROM_BAG = 2;

/** Shows an item that was tapped in the bag. `use` is what its button does; without it there is no button. */
export function showItem(item: HeldItem, use = canUse(item) ? useItem : undefined): void {
  noteSeen(item);
  if (item.lbtype === ItemType.heroSkin) withPanel('RolePfPanel1', (panel) => panel.show(item, FROM_BAG));
  else PromptPanel.instance.show(item, use);
}

/** Like `showItem`, for the equipment pages. Only choice boxes can be used there. */
export function showGear(item: HeldItem): void {
  if (item.lbtype === ItemType.choiceBox) {
    showItem(item);
    return;
  }
  noteSeen(item);
  ShowRewardPanel.instance.show(item);
}

function noteSeen(item: HeldItem): void {
  if (isNew(item)) dispatch(new BagHdianEvent(item.id));
}

const USED_IN_THE_BAG: number[] = [ItemType.gift, ItemType.supply, ItemType.choiceBox];

/** Whether the item can be used from the bag, or has a link to where it is used. */
const canUse = ({ lbtype, itemId, use_guide, lock }: HeldItem): boolean =>
  USED_IN_THE_BAG.includes(lbtype) || itemId === NEW_NAME || (!!use_guide && lock > 0);

function useItem(item: HeldItem, count: number): void {
  switch (item.lbtype) {
    case ItemType.gift:
    case ItemType.supply:
      BagUseData.instance.use(item, count);
      break;
    case ItemType.choiceBox:
      BagRwPanel.instance.show(item, count);
      break;
    case ItemType.material:
    case ItemType.blueprint:
      if (item.itemId === NEW_NAME) openProfile();
      else if (item.use_guide && item.lock > 0 && FunVo.checkCondition(item.lock))
        GuideManager.show(item.use_guide);
  }
}
