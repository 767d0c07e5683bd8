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
    /** Shows a hero in the look of a voucher: 1 one that a shop sells, 2 one of the player's. */
    RolePfPanel1: { show(voucher: HeldItem | ShopVo, mode: number): void };
  }
}

const NEW_NAME = 110;
const FROM_BAG = 2;

/** Tells about an item that was tapped in the bag, with a button that uses it. `use` is for what has a way of its own. */
export function showItem(item: HeldItem, use = canUse(item) ? useItem : undefined): void {
  noteSeen(item);
  if (item.lbtype === ItemType.heroSkin) withPanel('RolePfPanel1', (panel) => panel.show(item, FROM_BAG));
  else PromptPanel.instance.show(item, use);
}

/** The same for what equipment needs: only boxes are used in the bag itself. */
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

/** Presents and keepsakes are needed elsewhere, and no link leads there. */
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
