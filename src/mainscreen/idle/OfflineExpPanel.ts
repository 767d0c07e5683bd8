/*
 * Shows the result of one absence in a popup. `show` takes the reward out of `RoleData`, opens the
 * popup if needed, plays the scroll from its start, and fills in the labels and the experience
 * bar. The reward, the time away and the rates `mRate` and `lRate` must be stored before it runs.
 * The content stays transparent until the scroll has had time to unroll.
 */
import { later } from '../../core/mvc/life';
import { getRewardNum } from '../../core/tables/rewards';
import { green, lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import { only } from '../../core/util/only';
import { cancel, type Parts, stopTweens, tween } from '../../engine';
import { LordDefinition } from '../../heroes/LordDefinition';
import { RoleData } from '../../heroes/RoleData';
import { MovieClip } from '../../ui/anim/MovieClip';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { Popup } from '../../ui/popups/Popup';
import { QuickFightPanel } from './QuickFightPanel';
import { OfflineExpPanelSkin } from './skins';

const MOST_HOURS = 12;
const BAR = 214;
const UNROLLING = 1100;
const FADE_IN = 250;

export interface OfflineExpPanel extends Parts<typeof OfflineExpPanelSkin> {}

/** Welcomes the player back, and tells how much experience idling has brought meanwhile. */
export class OfflineExpPanel extends Popup {
  static override readonly skin = OfflineExpPanelSkin;

  static get instance(): OfflineExpPanel {
    return only(OfflineExpPanel);
  }

  private readonly pic = new RoleHead1();
  /** The scroll on which everything stands. */
  private readonly mc = Object.assign(new MovieClip('guajidiban'), { x: 320, y: 548, touchEnabled: false });
  /**
   * Handle of the timer that starts the fade, kept so that another `show` can cancel it.
   */
  private unrolling = 0;

  constructor() {
    super();
    this.addChildAt(this.mc, 1);
    this.on('tap', this.close, this);
    this.group.addChild(Object.assign(this.pic, { x: 112, y: 440 }));
    this.pic.lvLb.visible = this.pic.img1.visible = false;
  }

  /** Opens the popup, but not if there is no experience to tell of. */
  show(): void {
    const role = RoleData.instance;
    const gained = getRewardNum(role.offlineReward1);
    if (!gained) return;
    // Cleared, because the server may have sent the same absence twice.
    role.offlineReward1 = '';
    // The popup may still be open from an earlier absence. Then it is just unrolled and filled
    // again.
    if (!this.parent) this.open();
    this.unroll();
    this.showPlayer(gained);
    this.showAbsence(gained);
  }

  private unroll(): void {
    stopTweens(this.group);
    this.group.alpha = 0;
    this.mc.gotoAndPlay('daiji', 0, 1);
    // The timer of an earlier call could otherwise fade the content in before the scroll has
    // unrolled again.
    cancel(this.unrolling);
    this.unrolling = later(this, UNROLLING, () => {
      this.mc.gotoAndPlay('daiji1');
      tween(this.group).to({ alpha: 1 }, FADE_IN);
    });
  }

  private showPlayer(gained: number): void {
    const { pictureId, titleId, nickName, level, exp } = RoleData.instance;
    this.pic.sex = pictureId;
    this.pic.titleId = titleId;
    this.nameLb.text = nickName;
    this.lv.text = level;
    const { needed } = LordDefinition.instance.row(level);
    const { bar0, bar1 } = this;
    // `bar0` is the experience that the player has, and `bar1` the gain right after it. With 900
    // of 1000 and a gain of 300, `bar0` is 192.6 wide. The gain would take 64.2, but gets the 21.4
    // that are left of 214. If the level needs nothing, `bar0` is full and `bar1` has no width.
    bar0.width = needed > 0 ? Math.min(BAR, (exp / needed) * BAR) : BAR;
    bar1.x = bar0.x + bar0.width;
    bar1.width = needed > 0 ? Math.min((gained / needed) * BAR, BAR - bar0.width) : 0;
  }

  private showAbsence(gained: number): void {
    // Rounding to four decimals comes before the floor, because 100 * 0.29 is 28.999999999999996
    // and would show as 28. Real fractions are still cut: 12.5 shows as 12.
    const bonus = Math.floor(Number((100 * (QuickFightPanel.mRate + QuickFightPanel.lRate)).toFixed(4)));
    this.add.text = lang(1001054, gained);
    const { offlineTime1 } = RoleData.instance;
    // The time is in milliseconds here. The line stays empty if it is 0.
    this.lb0.html = offlineTime1 > 0 ? lang(1001050, green(TimeUtil.format(offlineTime1))) : '';
    this.lb1.html = lang(1001051, green(lang(1001022, MOST_HOURS)));
    this.lb2.html = lang(1001052, green(gained));
    this.lb3.html = lang(1001053, green(bonus > 0 ? `${bonus}%` : lang(1001055)));
  }
}
