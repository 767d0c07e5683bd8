/*
 * Sells two packs of red equipment in popups that share their code; the second differs in its pack
 * number and its look. A change in `ActivityData` redraws the popup through `show`, which takes
 * goods, purchase state and time from `RedEquipData`. The button starts a payment and marks
 * nothing as bought itself: the popup shows the pack as bought once `ActivityData` says so.
 */
import { ActivityData } from '../../activity/ActivityData';
import { ActivityPayEvent } from '../../activity/ActivityEvents';
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { after, type Parts } from '../../engine';
import { countdown, eventTime } from '../../ui/countdown';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { openWindow } from '../../ui/window/openWindow';
import { showPrice } from '../realMoney';
import { RedEquipData } from './RedEquipData';
import { RedEquipPanelSkin } from './skins';

const PRICE = 1004519;
const BOUGHT = 1006115;
/** Delay in ms until the first pack has faded out. */
const NEXT = 600;

export interface RedEquipPanel extends Parts<typeof RedEquipPanelSkin> {}

/** The first pack with red equipment, sold for a limited time. */
export class RedEquipPanel extends Popup {
  static override readonly skin = RedEquipPanelSkin;

  static get instance(): RedEquipPanel {
    return only(RedEquipPanel);
  }

  /**
   * Without these wide types, the fields would get the literal types 0 and `shenren`, and
   * `RedEquipPanel1` could not override them with other values.
   */
  protected readonly pack: 0 | 1 = 0;
  protected readonly look: string = 'shenren';

  constructor() {
    super();
    this.btn.on('tap', this.buy, this);
    this.btn0.on('tap', this.back, this);
    watch(this, ActivityData.instance, 'update', this.show);
  }

  update(): void {
    if (Channel.showGold) this.open();
  }

  private show(): void {
    const packs = RedEquipData.instance;
    const goods = packs.goodsOf(this.pack);
    const isBought = packs.isBought(this.pack);
    this.mc.show(Channel.is_jp ? '' : this.look);
    this.title.text = goods?.name;
    showCentredRewards(this.list, goods?.reward, this.bar.width);
    this.time.visible = !isBought;
    countdown(this.time, packs.end, { ...eventTime, before: 1004518, onEnd: () => this.close() });
    // The button is also disabled when the time is up or the goods are not in the table, even if
    // the popup is still open.
    this.btn.enabled = !!goods && !isBought && packs.dangQianTime > 0;
    this.btn.xb.visible = false;
    if (isBought) this.btn.label = lang(BOUGHT);
    else showPrice(this.btn, goods?.rmb ?? 0, PRICE);
  }

  private buy(): void {
    const goods = RedEquipData.instance.goodsOf(this.pack);
    if (goods) dispatch(new ActivityPayEvent(goods.shopId, goods.id));
  }

  /** After buying the first pack, the player is offered the second. */
  override back(): void {
    super.back();
    after(NEXT, () => {
      // Checked after the delay, so a purchase or an end of the offer within those 600 ms still
      // counts. The test for pack 0 keeps the second popup from opening the window again when the
      // player leaves it.
      if (this.pack === 0 && RedEquipData.instance.hasSecond) openWindow(Constants.UI_ID_REDZHUANBEI);
    });
  }
}

/** The second pack with red equipment. */
export class RedEquipPanel1 extends RedEquipPanel {
  static override get instance(): RedEquipPanel1 {
    // The inherited getter names `RedEquipPanel` and would return the first popup.
    return only(RedEquipPanel1);
  }

  protected override readonly pack = 1;
  protected override readonly look = 'taozhuang';
}
