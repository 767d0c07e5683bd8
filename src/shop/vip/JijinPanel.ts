import { ActivityData } from '../../activity/ActivityData';
import { ActivityPayEvent } from '../../activity/ActivityEvents';
import { LianLuData } from '../../bag/forge/LianLuData';
import { BattleData } from '../../campaign/BattleData';
import { Constants } from '../../core/Constants';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition, FunVo } from '../../core/tables/FunVo';
import type { TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { Button, closest, type Parts, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { openWindow } from '../../ui/window/openWindow';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { priceText, showPrice } from '../realMoney';
import { ShopDefinition } from '../ShopDefinition';
import { JijinPanelSkin, JijinRender1Skin } from './skins';
import { FUNDS, FundStep, VipShopData } from './VipShopData';
import { JijinRewardEvent } from './VipShopEvents';

/** Text ids for the first fund. Each is followed by the same text for the other funds. */
const TEXTS = { name: 1009064, lock: 1009067, unlocked: 1009070, progress: 1009079 };
const BOUGHT = 1009173;
const ENDED = 1004325;
const LABELS = {
  [FundStep.needsFund]: 1009175,
  [FundStep.claim]: 1009176,
  [FundStep.ahead]: 1009177,
  [FundStep.done]: 0,
};

/** Opacity of claimed rewards, and of rewards that need the fund. */
const FADED = 0.5;
const LOCKED = 0.8;
/** Height of a step with the gap below it. */
const ROW = 146;

/** The animation for each fund. */
const WORKS = ['jianzhao', 'nuxiao03', 'kongxian'];

/** Leads to where the player makes progress for each fund. */
const GO = [
  () => {
    if (!FunVo.checkCondition(Fun.campaign)) return;
    BattleData.instance.toId = RoleData.instance.nowChapterId;
    openWindow(Constants.UI_ID_BATTLE);
  },
  () => {
    if (FunVo.checkCondition(Fun.recruiting)) openWindow(Constants.UI_ID_RECRUIT);
  },
  () => {
    if (!FunVo.checkCondition(Fun.forgeBuilding)) return;
    LianLuData.instance.anNiu = 1;
    openWindow(Constants.UI_ID_LIANLU);
  },
];

interface Row {
  fund: number;
  step: TaskBoxVo;
}

export interface JijinRender1 extends Parts<typeof JijinRender1Skin> {}

/** A step of a fund, with a free reward and additional ones for players who have bought the fund. */
export class JijinRender1 extends ListRenderer<Row> {
  static override readonly skin = JijinRender1Skin;

  protected override draw({ fund, step }: Row): void {
    const shop = VipShopData.instance;
    const state = shop.stepOf(fund, step);
    const [free, paid] = shop.claimed(fund, step);
    this.bg.source = `213_json.213db2_${fund + 1}`;
    this.note.text = lang(TEXTS.progress + fund, shop.progressOf(fund), step.value);
    showRewards(this.reward0, thingsOf(step.reward).slice(0, 1));
    showRewards(this.list, shop.paidReward(step));
    this.reward0.alpha = free ? FADED : 1;
    this.list.alpha = paid ? FADED : shop.isBought(fund) ? 1 : LOCKED;
    this.free.visible = free;
    this.lock.visible = !shop.isBought(fund);
    this.recImg.visible = state === FundStep.done;
    this.btn0.visible = state !== FundStep.done;
    // If the free reward is already claimed, the button has the label for the additional one.
    const label = LABELS[state === FundStep.claim && free ? FundStep.needsFund : state];
    this.btn0.label = label ? lang(label) : '';
    this.btn0.note.visible = state === FundStep.claim;
  }
}
export interface JijinPanel extends Parts<typeof JijinPanelSkin> {}

/** Growth funds. A player who buys one gets additional rewards for each step, even for steps already reached. */
export class JijinPanel extends UIComponent {
  static override readonly skin = JijinPanelSkin;

  private fund = 0;

  protected override childrenCreated(): void {
    this.list.cellClass = JijinRender1;
    this.list.on('tap', ({ target }) => {
      const row = closest(target, Button) && closest(target, JijinRender1)?.vo;
      if (row) this.act(row);
    });
    onSubTab(this.list1, (place) => this.choose(place));
    this.btn0.on('tap', this.buy, this);
    hear(this, HongDianData.instance, 'update', this.showFunds);
    watch(this, ActivityData.instance, 'update', this.show);
  }

  override create(): void {
    const shop = VipShopData.instance;
    const waiting = FUNDS.findIndex((_, i) => shop.setNote2(i));
    const wanted = shop.anNiuId ?? Math.max(0, waiting);
    shop.anNiuId = undefined;
    this.turnTo(wanted);
  }

  private choose(fund: number): void {
    if (FunVo.checkCondition(FUNDS[fund]!.gate)) this.turnTo(fund);
  }

  private turnTo(fund: number): void {
    this.fund = fund;
    this.bar.scrollV = 0;
    this.show();
    later(this, 100, this.scrollToOpen);
  }

  private showFunds(): void {
    const names = FUNDS.map((_, i) => TEXTS.name + i);
    showSubTabs(this.list1, names, this.fund, (place) => VipShopData.instance.setNote2(place));
  }

  private get goods() {
    return ShopDefinition.instance.getShopBuyType(FUNDS[this.fund]!.id)[0];
  }

  private show(): void {
    const { fund, goods } = this;
    const shop = VipShopData.instance;
    const isBought = shop.isBought(fund);
    const { id, gate } = FUNDS[fund]!;
    const isOpen = FunVo.isOpen(gate);
    const runs = isOpen && !!ActivityData.instance.actList[id];
    this.showFunds();
    this.works.show(WORKS[fund]!);
    this.lock.visible = !isBought;
    // While the function of the fund is locked, the text says how to unlock it, and the disabled button shows the
    // price.
    const about = lang((isBought ? TEXTS.unlocked : TEXTS.lock) + fund);
    this.lockTips.text = isOpen ? about : FunDefinition.instance.row(gate).note;
    this.btn0.enabled = runs && !isBought && !!goods;
    if (goods && (this.btn0.enabled || !isOpen)) showPrice(this.btn0, goods.rmb);
    else {
      this.btn0.xb.visible = false;
      this.btn0.label = lang(isBought ? BOUGHT : ENDED);
    }
    showRecords(
      this.list,
      shop.stepsOf(fund).map((step): Row => ({ fund, step })),
    );
  }

  /** Scrolls to the first step that is not finished. */
  private scrollToOpen(): void {
    const shop = VipShopData.instance;
    const idle = (step: TaskBoxVo) =>
      [FundStep.done, FundStep.needsFund].includes(shop.stepOf(this.fund, step));
    const first = shop.stepsOf(this.fund).findIndex((step) => !idle(step));
    if (first <= 0) return;
    tween(this.bar).to({ scrollV: Math.min(ROW * first, this.bar.maxV) }, 20 * first);
  }

  private buy(): void {
    const { goods, fund } = this;
    if (!goods || !this.btn0.enabled) return;
    const pay = () => dispatch(new ActivityPayEvent(FUNDS[fund]!.id, goods.id));
    ask(lang(1009174, priceText(goods.rmb)), { ok: pay });
  }

  /** The action of a step's button. */
  act({ fund, step }: Row): void {
    const shop = VipShopData.instance;
    const state = shop.stepOf(fund, step);
    if (state === FundStep.ahead) GO[fund]!();
    else if (state === FundStep.needsFund) this.buy();
    else if (state === FundStep.claim)
      dispatch(new JijinRewardEvent(FUNDS[fund]!.id, step.id, shop.waiting(fund, step)));
  }
}
