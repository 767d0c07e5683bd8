import { Channel } from '../../core/boot/Channel';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { openVipShop } from '../../ui/dialogs/Dialog';
import { onRecordTap, showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { Module } from '../../ui/window/Module';
import { FristRechargeController } from './FristRechargeController';
import { FristRechargeData } from './FristRechargeData';
import { FirstRecharteBtnSkin, FirstRecharteRenderSkin, FristRechargeModuleSkin } from './skins';
import { FristRechargeDrawEvent, FristRechargeEvent } from './VipShopEvents';

const TIERS = [1, 2, 3];
const TOMORROW = 1004523;
const CLAIMED = 1004202;

interface Tier {
  tier: number;
  selected: boolean;
}

export interface FirstRecharteBtn extends Parts<typeof FirstRecharteBtnSkin> {}

/** The button that selects a tier. It shows the amount to pay. */
export class FirstRecharteBtn extends ListRenderer<Tier> {
  static override readonly skin = FirstRecharteBtnSkin;

  protected override draw({ tier, selected }: Tier): void {
    const topUp = FristRechargeData.instance;
    this.btn.label = topUp.tier(tier).name.replaceAll('[br]', '\n');
    this.btn.selected = selected;
    this.pic1.visible = topUp.openDay(tier) !== undefined;
  }
}

/** Number of rewards that fit on a day's card. */
const SHOWN = 2;

interface Day {
  tier: number;
  day: number;
}

export interface FirstRecharteRender extends Parts<typeof FirstRecharteRenderSkin> {}

/** The rewards of a tier for one day. */
export class FirstRecharteRender extends ListRenderer<Day> {
  static override readonly skin = FirstRecharteRenderSkin;

  protected override draw({ tier, day }: Day): void {
    const topUp = FristRechargeData.instance;
    const isClaimed = topUp.isClaimed(tier, day);
    this.img.source = `231_json.231_${day - 1}`;
    showRewards(this.list, thingsOf(topUp.tier(tier).days[day - 1]).slice(0, SHOWN));
    this.list.alpha = isClaimed ? 0.5 : 1;
    this.lq0.visible = isClaimed;
  }
}

export interface FristRechargeModule extends Parts<typeof FristRechargeModuleSkin> {}

/** The window with the rewards for the first top-ups: three tiers with three days each. */
export class FristRechargeModule extends Module {
  static override readonly skin = FristRechargeModuleSkin;
  protected override background = 'room_feast_jpg';
  protected override hasCurrencies = true;
  protected override hasTabs = false;

  private tier = 1;

  constructor() {
    super();
    FristRechargeController.listen();
    this.topUi.title.source = 'wz_json.15';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.count.visible = !Channel.is_jp;
    this.tiers.cellClass = FirstRecharteBtn;
    this.days.cellClass = FirstRecharteRender;
    onRecordTap(this.tiers, ({ tier }: Tier) => {
      this.tier = tier;
      this.show();
    });
    this.btn.on('tap', () => openVipShop(0));
    this.btn1.on('tap', this.claim, this);
    watch(this, HongDianData.instance, 'update', this.show);
  }

  override create(): void {
    this.tier = 1;
    super.create();
    this.show();
    dispatch(new FristRechargeEvent());
  }

  private show(): void {
    const { tier } = this;
    const topUp = FristRechargeData.instance;
    const day = topUp.openDay(tier);
    this.hero.show(`${topUp.tier(tier).intro}_l`);
    this.count.text = lang(1004504, topUp.payAmount ?? 0);
    showRecords(
      this.tiers,
      TIERS.map((one): Tier => ({ tier: one, selected: one === tier })),
    );
    showRecords(
      this.days,
      topUp.tier(tier).days.map((_, i): Day => ({ tier, day: i + 1 })),
    );
    this.btn.visible = !topUp.isReached(tier);
    this.btn1.visible = day !== undefined;
    this.btn2.visible = !this.btn.visible && !this.btn1.visible;
    this.btn2.label = lang(topUp.isFinished(tier) ? CLAIMED : TOMORROW);
  }

  private claim(): void {
    const { tier: id } = this;
    const day = FristRechargeData.instance.openDay(id);
    if (day) dispatch(new FristRechargeDrawEvent({ id, day }));
  }
}
