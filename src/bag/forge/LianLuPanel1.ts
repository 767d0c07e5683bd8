/*
 * Shows the fires and the cost of the chosen blueprint, and sends the requests to start, finish
 * and collect pieces. Choosing a blueprint and redrawing come from `BlueprintPage`, which calls
 * `showChosen`; the fires and the choice are read from `LianLuData`. Taps only dispatch events.
 * The page changes when the replies raise `update` or `dzaoupdate`, which runs `show` again.
 */
import { ActivityData } from '../../activity/ActivityData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { chooseHowMany } from '../../shop/buying';
import { openFund } from '../../shop/vip/openFund';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, frameOf, iconOf, thingsOf } from '../../ui/cells/things';
import { canPay, haveAndNeedOnDark, isHeld } from '../../ui/holdings';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { type HeldItem, Wait } from '../inventory/BagData';
import { speedUp } from '../speedUp';
import { BlueprintPage } from './BlueprintPage';
import { costOf, FIRES, type Fire, FUND, FUND_FIRE, LianLuData } from './LianLuData';
import {
  ANY_FIRE,
  LianLuChxEvent,
  LianLuDzaoEvent,
  LianLuEndAllEvent,
  LianLuEndEvent,
  LianLuLingqEvent,
} from './LianLuEvents';
import { LianLuRender3 } from './LianLuRender3';
import { LianLuPanel1Skin } from './skins';

const RULES = { text: 1005068, places: 6 };
const NO_BLUEPRINT = 100361;
const NOTHING_TO_FINISH = 100267;
const TOO_LITTLE_MONEY = 100124;
const NEEDS_FUND = 1009133;
/** The shop row that sells the material for forging. */
const MATERIAL = 111;

const PLENTY = 0xf7c893;
const TOO_LITTLE = 0xff5656;

export interface LianLuPanel1 extends Parts<typeof LianLuPanel1Skin> {}

/** The forge's first page: four fires that make equipment from blueprints. */
export class LianLuPanel1 extends BlueprintPage {
  static override readonly skin = LianLuPanel1Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.fires.cellClass = LianLuRender3;
    onRecordTap(this.fires, this.tapFire, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.places));
    this.btn0.on('tap', this.finishAll, this);
    this.btn1.on('tap', () => this.forge(ANY_FIRE));
    for (const part of [this.pic0, this.frame]) part.on('tap', this.explainMaterial, this);
    hear(this, LianLuData.instance, ['update', 'dzaoupdate'], this.show);
    hear(this, ActivityData.instance, 'update', this.show);
  }

  override create(): void {
    // Draws with the fires known so far. The request below then asks for the current ones, and its
    // reply redraws the page.
    super.create();
    tutorial.did('forge.open');
    dispatch(new LianLuChxEvent());
  }

  protected override showChosen(blueprint: HeldItem | undefined): void {
    // Comes before the early return below, because the fires must be drawn even if the player has
    // no blueprint.
    showRecords(this.fires, LianLuData.instance.itemAllist);
    const [material, money] = blueprint ? costOf(blueprint) : [];
    // The costs are shown only if both the material and the money are known; with one of them
    // missing the whole group is hidden.
    this.costs.visible = !!material && !!money;
    if (!material || !money) return;
    this.frame.source = frameOf(material.quality);
    this.pic0.source = iconOf(material);
    this.lb0.runs = haveAndNeedOnDark(material);
    this.pic1.source = iconOf(money);
    this.lb1.text = AutoUtil.getNumberStr(amountOf(money));
    this.lb1.color = isHeld(money) ? PLENTY : TOO_LITTLE;
  }

  private explainMaterial(): void {
    const [material] = thingsOf(LianLuData.instance.dZaoXuanVo?.e_cost);
    ShowRewardPanel.instance.show(material);
  }

  private forge(fire: number): void {
    const { dZaoXuanVo: blueprint, itemAllist } = LianLuData.instance;
    if (!blueprint) {
      ErrorCode.addCode(NO_BLUEPRINT);
      return;
    }
    const [material, money] = costOf(blueprint);
    // The material is checked first, so a player who lacks both is offered the material and hears
    // nothing about money yet. After buying they have to tap again, as nothing here resumes the
    // forging.
    if (!isHeld(material)) chooseHowMany(MATERIAL);
    else if (money && canPay([money], TOO_LITTLE_MONEY)) {
      // Finished pieces count as well until they are collected. With a piece in each of the four
      // fires the tap does nothing.
      if (itemAllist.filter(([, piece]) => piece).length === FIRES.length) return;
      tutorial.did('forge.make');
      dispatch(new LianLuDzaoEvent({ id: blueprint.itemId, type: fire }));
    }
  }

  /**
   * What a tap does depends on the fire's state, tested in this order: closed leads to the fund,
   * free starts a piece, busy offers to speed it up, and finished collects.
   */
  private tapFire([fire, piece]: Fire): void {
    const forge = LianLuData.instance;
    // Fires count from 1 but the times from 0, so fire 3 reads `timelist[2]`. Before the first
    // reply there are no times, and 0 is used.
    const left = forge.timelist[fire - 1] ?? 0;
    if (fire === FUND_FIRE && !forge.chargeJijin) {
      ErrorCode.addLanguage(NEEDS_FUND);
      openFund(FUND);
    } else if (!piece) this.forge(fire);
    else if (left > 0)
      speedUp(Wait.forging, [left], () => {
        tutorial.did('forge.finish');
        dispatch(new LianLuEndEvent({ type: fire }));
      });
    else {
      tutorial.did('forge.collect');
      dispatch(new LianLuLingqEvent({ type: fire }));
    }
  }

  private finishAll(): void {
    // Drops free fires, which have 0, and finished ones, which have 0 or less: [5000, 0, -200,
    // 9000] leaves [5000, 9000].
    const waits = LianLuData.instance.timelist.filter((left) => left > 0);
    if (waits.length === 0) ErrorCode.addCode(NOTHING_TO_FINISH);
    else speedUp(Wait.forging, waits, () => dispatch(new LianLuEndAllEvent()));
  }
}
