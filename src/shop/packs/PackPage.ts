/*
 * Shows one limited-time pack with its reward, its time left and a button that pays for it or
 * claims it. On creation the page asks the server for the pack's state, which ends up in
 * `TimelimitHdData`; a change of `update` there redraws the page through `show`. A tap reads the
 * same stored state again, so the action follows the data and not the button's label.
 */
import { ActivityPayEvent } from '../../activity/ActivityEvents';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showCentredRewards } from '../../ui/rewards';
import { showPrice } from '../realMoney';
import { TimelimitHdQueryEvent, TimelimitHdRecEvent } from './packEvents';
import { PackPageSkin } from './skins';
import { TimelimitHdData } from './TimelimitHdData';

const CLAIM = 1001035;

/** The hero on the page of each pack. `x` leaves room for the hero's weapon. */
const HEROES: Partial<Record<number, { look: string; x: number; glow: string }>> = {
  280: { look: 'lvbu_l', x: 320, glow: 'wujianggx' },
  281: { look: 'zhaoyun_l', x: 262, glow: 'zhuangbeigx' },
};

export interface PackPage extends Parts<typeof PackPageSkin> {}

/** A limited-time pack. The page is used on a tab of `TimelimitHdModule` and in `TimelimitHdPanel`. */
export class PackPage extends UIComponent {
  static override readonly skin = PackPageSkin;

  constructor(private readonly pack: number) {
    super();
    const hero = HEROES[pack];
    if (hero) this.hero.x = hero.x;
    this.hero.show(hero?.look ?? '');
    this.glow.show(hero?.glow ?? '');
    this.btn1.on('tap', this.act, this);
    watch(this, TimelimitHdData.instance, 'update', this.show);
  }

  override create(): void {
    const shopType = this.pack;
    // A pack that neither runs nor waits to be claimed is not asked for.
    if (TimelimitHdData.instance.getBol(shopType)) dispatch(new TimelimitHdQueryEvent({ shopType }));
  }

  private show(): void {
    const { instance: packs } = TimelimitHdData;
    const { pack } = this;
    const goods = packs.goodsOf(pack);
    countdown(this.time, packs.endOf(pack), {
      before: 1002901,
      ended: 1004325,
      // `end` keeps a pack that is paid for, so it can still be claimed after its time is up.
      onEnd: () => packs.end(pack),
    });
    this.offer.visible = !!goods;
    if (!goods) return;
    const waits = !!packs.packOf(pack)?.status;
    showCentredRewards(this.list, goods.reward, this.bar.width);
    this.buyLimit.text = lang(1009236, packs.left(pack), goods.buy_number);
    this.note.visible = waits;
    showPrice(this.btn1, goods.rmb);
    // The claim label has to be set after `showPrice`, which has prepared the same button for a
    // sale.
    if (!waits) return;
    this.btn1.xb.visible = false;
    this.btn1.label = lang(CLAIM);
  }

  private act(): void {
    const { pack } = this;
    const offer = TimelimitHdData.instance.packOf(pack);
    // Until a state is stored, there are no goods to pay for, so a tap does nothing.
    if (!offer) return;
    if (!offer.status) dispatch(new ActivityPayEvent(pack, offer.shopListId));
    else dispatch(new TimelimitHdRecEvent({ shopType: pack }));
  }
}
