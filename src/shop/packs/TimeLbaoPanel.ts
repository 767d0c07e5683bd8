import { ActivityData } from '../../activity/ActivityData';
import { ActivityDrawEvent, ActivityPayEvent } from '../../activity/ActivityEvents';
import { TimeHdData } from '../../activity/TimeHdData';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { ShopDefinition, type ShopVo } from '../../core/tables/ShopDefinition';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { lang } from '../../core/text/lang';
import { Button, closest, type Parts } from '../../engine';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { thingsOf } from '../../ui/cells/things';
import { countdown, eventTime } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { buyOne } from '../buying';
import { limitText } from '../prices';
import { Pack, packState, showPrice } from '../realMoney';
import { ShopData } from '../ShopData';
import { ShopInfoEvent } from '../ShopEvents';
import { PackRow } from '../special/PackRow';
import { TimeLbaoPanelSkin } from './skins';

const CLAIM = 1007815;
const SOLD_OUT = 1007811;
/** From this kind on things are exchanged for what the player has. */
const FIRST_EXCHANGE = 75;

/** A pack that is paid for first and then claimed, or something to exchange. */
export class TimeLbaoRender extends PackRow {
  protected override draw(goods: ShopVo): void {
    super.draw(goods);
    this.btn.icon = 'btn_json.red';
    if (!goods.rmb) return;
    const state = packState(goods);
    this.num.text = limitText(goods, HuoDongData.instance.getState(goods));
    this.btn.enabled = state !== Pack.soldOut;
    if (state === Pack.buy) {
      showPrice(this.btn, goods.rmb);
      return;
    }
    this.btn.xb.visible = false;
    this.btn.label = lang(state === Pack.claim ? CLAIM : SOLD_OUT);
    if (state === Pack.claim) this.btn.icon = 'btn_json.jade';
  }
}

export interface TimeLbaoPanel extends Parts<typeof TimeLbaoPanelSkin> {}

/** One kind of packs for a few days. */
export class TimeLbaoPanel extends UIComponent {
  static override readonly skin = TimeLbaoPanelSkin;

  constructor(private readonly kind: number) {
    super();
    this.list.cellClass = TimeLbaoRender;
    this.list.on('tap', ({ target }) => {
      const goods = closest(target, Button) && closest(target, TimeLbaoRender)?.vo;
      if (goods) this.act(goods);
    });
    hear(this, ShopData.instance, ['update', 'changeUpdate'], this.show);
    watch(this, ActivityData.instance, 'update', this.show);
  }

  private get activity(): number {
    return TimeHdData.instance.getBol(this.kind);
  }

  private get isExchange(): boolean {
    return this.kind >= FIRST_EXCHANGE;
  }

  override create(): void {
    this.bar.scrollV = 0;
    if (this.isExchange && this.activity)
      MvcEventDispatcher.dispatch(Constants.UI_ID_SHOP, new ShopInfoEvent(this.activity));
  }

  private show(): void {
    const { activity, isExchange } = this;
    const goods = isExchange
      ? ShopData.instance.goodsOf(activity)
      : ShopDefinition.instance.getShopBuyType(activity);
    const isKnown = !isExchange || !!ShopData.instance.replyOf(activity);
    this.lb.text = ShopHallDefinition.instance.row(activity).intro;
    countdown(this.time, ActivityData.instance.endOf(activity), { ...eventTime, before: 1007807 });
    showRecords(this.list, [...goods], isKnown ? this.none : undefined);
    this.showWeapon(goods);
  }

  /** The first famed weapon among the goods stands above them. */
  private showWeapon(goods: readonly ShopVo[]): void {
    const isWeapon = ({ kind }: { kind?: string }) => kind === 'weapon';
    const weapon = goods.flatMap(({ reward }) => thingsOf(reward)).find(isWeapon);
    this.weapon.show(weapon ? `${weapon.pic}${weapon.quality}` : '');
  }

  private act(goods: ShopVo): void {
    if (!goods.rmb) {
      buyOne(goods);
      return;
    }
    const { shopId, id } = goods;
    const Event = packState(goods) === Pack.claim ? ActivityDrawEvent : ActivityPayEvent;
    MvcEventDispatcher.dispatch(Constants.CORE, new Event(shopId, id));
  }
}
