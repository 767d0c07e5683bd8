import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { green, lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import { HOUR } from '../../core/time/units';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { AutoUtil } from '../../ui/AutoUtil';
import { MovieClip } from '../../ui/anim/MovieClip';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import type { Thing } from '../../ui/cells/things';
import { Alert } from '../../ui/dialogs/Alert';
import { showRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { watchTries } from '../../ui/tries/tries';
import { hourOfIdling, nextQuickFight, QUICK_FIGHTS } from './hour';
import { QuickFightEvent } from './IdleEvents';
import { IdlePopup } from './IdlePopup';
import { QuickFightPanelSkin } from './skins';

const NONE_LEFT = 100125;
const percent = (id: number) => tuning(id) / 100;

export interface QuickFightPanel extends Parts<typeof QuickFightPanelSkin> {}

/** Sells the output of an hour of idling. The player can buy it a few times a day, and it costs more each time. */
export class QuickFightPanel extends IdlePopup {
  static override readonly skin = QuickFightPanelSkin;

  static get instance(): QuickFightPanel {
    return only(QuickFightPanel);
  }

  /** How much the two cards raise what idling brings: 0.2 means 20 % more. */
  static rate0 = 0;
  static rate1 = 0;
  /** Like `rate0` and `rate1`, but for the player's last absence. */
  static mRate = 0;
  static lRate = 0;

  /** Works out the rates from the card that the player has. */
  static setRate(): void {
    const holdsCard = WelfareData.instance.getVipYueKa();
    const [rate0, rate1] = holdsCard ? [percent(103), percent(104)] : [0, 0];
    if (rate0 === QuickFightPanel.rate0 && rate1 === QuickFightPanel.rate1) return;
    Object.assign(QuickFightPanel, { rate0, rate1 });
    RoleData.instance.rewardChange1++;
  }

  private readonly eft2 = new MovieClip('hourglass');
  /** The cell with the player's experience. */
  private readonly render = new BossRWRender();

  constructor() {
    super();
    this.timeLb.text = lang(1001034) + TimeUtil.format(HOUR);
    AutoUtil.add(this.eft2, this.group, 546, 424, { scaleX: 0.8, scaleY: 0.8, touchEnabled: false });
    AutoUtil.add(this.render, this.group, 289, 482);
    this.btn2.on('tap', this.buy, this);
    this.sold.on('tap', () => ErrorCode.addCode(NONE_LEFT));
    watchTries(this, { vip: QUICK_FIGHTS }, this.quickChange);
  }

  show(): void {
    RoleData.instance.fristBol = true;
    this.open();
  }

  /** Runs when the server has sent how many quick fights are left. */
  quickChange(): void {
    QuickFightPanel.setRate();
    this.showChest();
    this.showOffer();
    const { rate0, rate1 } = QuickFightPanel;
    const things: Thing[] = hourOfIdling(rate0 + rate1);
    const exp = things.findIndex((thing) => thing instanceof GoodsVo && thing.coding === 'lord_exp');
    const [lordExp] = exp < 0 ? [] : things.splice(exp, 1);
    this.render.data = lordExp;
    this.expLb.text = lordExp?.name;
    showRewards(this.list, things);
  }

  private showOffer(): void {
    const next = nextQuickFight();
    const { left = 0, price = 0 } = next ?? {};
    this.lb.html = next ? lang(1001031, green(left)) : '';
    AutoUtil.setBtnEabled(this.btn2, left > 0);
    this.btn2.label = lang(next && left <= 0 ? 1001026 : 1001029);
    this.qian.visible = this.img.visible = left > 0;
    this.qian.text = price;
  }

  private buy(): void {
    Alert.instance.showGoldTip(Number(this.qian.text), () => dispatch(new QuickFightEvent(1)));
  }
}
