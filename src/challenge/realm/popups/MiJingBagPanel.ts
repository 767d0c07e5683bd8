/*
 * Lists the realm's items and redraws them whenever the bag reports a change. Tapping a record
 * opens its details, with a way to use it if it is medicine. After a use, the popup asks for the
 * heroes' health again.
 */
import { BagData, type HeldItem, ItemFilter } from '../../../bag/inventory/BagData';
import { BagUseController } from '../../../bag/inventory/BagUseController';
import { BagUseData } from '../../../bag/inventory/BagUseData';
import { ItemRender1 } from '../../../bag/inventory/ItemRender1';
import { showGear, showItem } from '../../../bag/inventory/useItem';
import { hear, later, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../../ui/records';
import { MiJingRoleHpEvent } from '../MiJingEvents';
import { MiJingBagPanelSkin } from './skins';

const HELD = 1003126;
/**
 * Used for the text alone: 12 records show as 12/200.
 */
const ROOM = 200;
/** The items that heal heroes. */
const MEDICINES = [21006, 21007];
/**
 * The delay between a reported use and the question about the heroes' health.
 */
const TO_HEAL = 300;

export interface MiJingBagPanel extends Parts<typeof MiJingBagPanelSkin> {}

/** The player's items for the realm. Medicine can be used here. */
export class MiJingBagPanel extends Popup {
  static override readonly skin = MiJingBagPanelSkin;

  static get instance(): MiJingBagPanel {
    return only(MiJingBagPanel);
  }

  constructor() {
    super();
    BagUseController.listen();
    this.list.cellClass = ItemRender1;
    onRecordTap(this.list, this.tell, this);
    this.btn0.on('tap', this.back, this);
    watch(this, BagData.instance, ['update', 'hdianupdate'], this.showItems);
    hear(this, BagUseData.instance, 'update', () =>
      later(this, TO_HEAL, () => dispatch(new MiJingRoleHpEvent())),
    );
  }

  show(): void {
    this.open();
  }

  /**
   * The count is the number of records, so a stack of several pieces counts once.
   */
  private showItems(): void {
    const items = BagData.instance.getitem(ItemFilter.realm);
    showRecords(this.list, items, this.none);
    this.count.text = `${lang(HELD)} ${items.length}/${ROOM}`;
  }

  /**
   * Medicine is used one piece at a time. Other items get no action, just a view of what they are.
   */
  private tell(item: HeldItem): void {
    if (MEDICINES.includes(item.itemId)) showItem(item, () => BagUseData.instance.use(item, 1));
    else showGear(item);
  }
}
