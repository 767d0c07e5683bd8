import { BattleData } from '../../campaign/BattleData';
import { everySecond, hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import { DAY, HOUR, SECOND } from '../../core/time/units';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { thingsOf } from '../../ui/cells/things';
import { showRewards } from '../../ui/rewards';
import { tutorial } from '../guide/tutorial';
import { idleSeconds, mostHours } from './hour';
import { OffLineRewardEvent1 } from './IdleEvents';
import { IdlePopup } from './IdlePopup';
import { GuajiRwPanelSkin } from './skins';

declare module '../../core/panels' {
  interface LazyPanels {
    TotalRewardPanel: { show(): void };
  }
}

export interface GuajiRwPanel extends Parts<typeof GuajiRwPanelSkin> {}

/** Shows what lies in the idle chest, and how long it has been filling. One tap claims all of it. */
export class GuajiRwPanel extends IdlePopup {
  static override readonly skin = GuajiRwPanelSkin;

  static get instance(): GuajiRwPanel {
    return only(GuajiRwPanel);
  }

  constructor() {
    super();
    this.lb.text = lang(1008739, mostHours());
    this.btn2.on('tap', () => dispatch(new OffLineRewardEvent1()));
    this.lb0.on('tap', this.showTotal, this);
    hear(this, RoleData.instance, 'rewardChange1', this.quickChange);
    everySecond(this, this.showTime);
  }

  show(): void {
    RoleData.instance.fristBol = true;
    this.quickChange();
    this.open();
    tutorial.did('idle.open');
  }

  /** Runs when the content of the chest has changed, or its time. */
  quickChange(): void {
    this.showChest();
    this.showTime();
    const things = thingsOf(RoleData.instance.offlineReward);
    showRewards(this.list, things);
    BattleData.instance.note = things.length > 0;
  }

  private showTime(): void {
    this.timeLb.text = lang(1008744) + idleTime(idleSeconds());
  }

  private showTotal(): void {
    withPanel('TotalRewardPanel', (total) => {
      this.close();
      BattleData.instance.panpelBol = true;
      total.show();
    });
  }
}

/**
 * How long the chest has been filling, as text: "01:05:00". A full chest that takes more than a day shows days and
 * hours.
 */
export function idleTime(seconds: number): string {
  const hours = mostHours();
  const ms = seconds * SECOND;
  if (ms < hours * HOUR || hours < 24) return TimeUtil.format(seconds, 's', '', '', '', '', true);
  if (hours === 24) return '24:00:00';
  return lang(1007502, Math.floor(ms / DAY), Math.floor((ms % DAY) / HOUR));
}
