import { BattleData } from '../../campaign/BattleData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { TimerUtil } from '../../core/time/TimerUtil';
import { TimeUtil } from '../../core/time/TimeUtil';
import { only } from '../../core/util/only';
import type { DisplayObject, Parts, TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { thingsOf } from '../../ui/cells/things';
import { showRewards } from '../../ui/rewards';
import { tutorial } from '../guide/tutorial';
import { OffLineRewardEvent1 } from './IdleEvents';
import { IdlePopup } from './IdlePopup';
import { GuajiRwPanelSkin } from './skins';

declare module '../../core/panels' {
  interface Panels {
    GuajiRwPanel: GuajiRwPanel;
    TotalRewardPanel: { show(): void };
  }
}

const HOUR = 3600;
const DAY = 24 * HOUR;
const MOST_HOURS = 107;

export interface GuajiRwPanel extends Parts<typeof GuajiRwPanelSkin> {}

/** What lies in the idle chest, and for how long it has been filling. One tap claims all of it. */
export class GuajiRwPanel extends IdlePopup {
  static override readonly skin = GuajiRwPanelSkin;

  static get instance(): GuajiRwPanel {
    return only(GuajiRwPanel);
  }

  constructor() {
    super();
    const text = (id: number, ...args: (string | number)[]) => Common.language.getLanguage(id, ...args);
    this.title.text = text(1001033);
    this.title0.text = text(1001046);
    this.lb.text = text(1008739, mostHours());
    this.lb0.text = text(1001048);
    this.btn2.label = text(1001035);
    BindUtil.bindSetter(this.quickChange, RoleData.instance, 'rewardChange1', this);
  }

  protected override get closers(): DisplayObject[] {
    return [this.btn, this.bg1, this.eft1];
  }

  show(): void {
    RoleData.instance.fristBol = true;
    this.quickChange();
    this.open();
    tutorial.did('idle.open');
  }

  /** Another content, or another time. */
  quickChange(): void {
    this.showChest();
    this.showTime();
    const things = thingsOf(RoleData.instance.offlineReward);
    showRewards(this.list, things);
    BattleData.instance.note = things.length > 0;
  }

  /** The time goes on while the popup is closed, until the server tells it anew. */
  subTime(): void {
    this.showTime();
    RoleData.instance.offlineTime++;
  }

  private showTime(): void {
    const { offlineTime } = RoleData.instance;
    this.timeLb.text = Common.language.getLanguage(1008744) + idleTime(offlineTime);
    if (offlineTime < mostHours() * HOUR) TimerUtil.addFun(this.subTime, this);
    else TimerUtil.delFun(this.subTime, this);
  }

  protected override onTap(event: TouchInput): void {
    const { target } = event;
    if (target === this.btn2) MvcEventDispatcher.dispatch(Constants.CORE, new OffLineRewardEvent1());
    else if (target === this.lb0) this.showTotal();
    else super.onTap(event);
  }

  private showTotal(): void {
    const total = panel('TotalRewardPanel');
    if (!total) return;
    this.close();
    BattleData.instance.panpelBol = true;
    total.show();
  }
}

/** The chest fills no further after so many hours. */
function mostHours(): number {
  return tuning(MOST_HOURS);
}

/** How long the chest has been filling: 01:05:00, and in days and hours where it is full after days. */
export function idleTime(seconds: number): string {
  const hours = mostHours();
  const time = Math.min(seconds, hours * HOUR);
  if (time < hours * HOUR || hours < 24) return TimeUtil.format(time, 's', '', '', '', '', true);
  if (hours === 24) return '24:00:00';
  return Common.language.getLanguage(1007502, Math.floor(time / DAY), Math.floor((time % DAY) / HOUR));
}
