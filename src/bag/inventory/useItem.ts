import { SingleRoleData } from '../../arena/SingleRoleData';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { FunVo } from '../../core/tables/FunVo';
import { ItemType } from '../../core/tables/ItemVo';
import { RoleData } from '../../heroes/RoleData';
import { GuideManager } from '../../ui/managers/GuideManager';
import type { HeldItem } from './BagData';
import { BagHdianEvent } from './BagEvents';
import { BagUseData } from './BagUseData';
import { PromptPanel } from './PromptPanel';

declare module '../../core/panels' {
  interface Panels {
    /** Shows a hero in the look of a voucher. */
    RolePfPanel1: { show(voucher: HeldItem, mode: number): void };
    /** Lets the player choose what is in a box. */
    BagRwPanel: { show(box: HeldItem, count: number): void };
  }
}

const NEW_NAME = 110;
const FROM_BAG = 2;
/** The profile's page where the player changes how others see him. */
const TITLES = 1;

/** Shows what was tapped in the bag, with a button that uses it. */
export function showItem(item: HeldItem): void {
  if (item.redStatus) MvcEventDispatcher.dispatch(Constants.UI_ID_BACKPACK, new BagHdianEvent(item.id));
  if (item.lbtype === ItemType.heroSkin) panel('RolePfPanel1')?.show(item, FROM_BAG);
  else PromptPanel.instance.show(item, useItem);
}

function useItem(item: HeldItem, count: number): void {
  switch (item.lbtype) {
    case ItemType.gift:
    case ItemType.supply:
      BagUseData.instance.use(item, count);
      break;
    case ItemType.choiceBox:
      BagUseData.instance.heChenId = item.itemId;
      panel('BagRwPanel')?.show(item, count);
      break;
    case ItemType.material:
    case ItemType.blueprint:
      if (item.itemId === NEW_NAME) showProfile();
      else if (item.use_guide && item.lock > 0 && FunVo.checkCondition(item.lock))
        GuideManager.show(item.use_guide);
  }
}

function showProfile(): void {
  const profile = SingleRoleData.instance;
  profile.anNiu = TITLES;
  profile.pid = Number(RoleData.instance.pid);
  panel('SingleRoleModule')?.show();
}
