import { panel } from '../../core/panels';
import type { Reward } from '../../core/tables/RewardVo';
import { getDrop, getRewards } from '../../core/tables/rewards';
import { only } from '../../core/util/only';
import { type Parts, type TouchInput, tween } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { MovieClip } from '../anim/MovieClip';
import { ItemRender } from '../cells/ItemRender';
import type { Thing } from '../cells/things';
import { onRecordTap, showRecords } from '../records';
import { SoundManager } from '../sound/SoundManager';
import { afterBattle, Popup } from './Popup';
import { ShowRewardPanel } from './ShowRewardPanel';
import { ShowRwPanelSkin } from './skins';

declare module '../../core/panels' {
  interface Panels {
    /** Lets the icons of new things fly to where they are kept. */
    BagUseData: { getRewardFromBack(things: Thing[]): void };
  }
}

/** Distance from one cell to the next. */
const STEP = 111;
const CELL = 90;
/** Room at the ends of the row, because names are wider than their cells. */
const EDGE = 10;
const MOST_IN_VIEW = 5;
const SCROLL_TIME = 240;

export interface ShowRwPanel extends Parts<typeof ShowRwPanelSkin> {}

/**
 * Shows in a row what the player has just won. When a tap closes it, the icons fly away. For the contents of a chest
 * that is not won yet, see `ShowRwPanel1`.
 */
export class ShowRwPanel extends Popup {
  static override readonly skin = ShowRwPanelSkin;

  static get instance(): ShowRwPanel {
    return only(ShowRwPanel);
  }

  override readonly above = true;
  reward: Reward[] = [];
  /** Runs once, when the player closes the popup. */
  callBack: (() => void) | undefined;
  private readonly eft = new MovieClip('gongxihuod');

  constructor() {
    super();
    this.eft.touchEnabled = false;
    this.eft.x = 320;
    this.eft.y = 536;
    this.list.cellClass = ItemRender;
    onRecordTap(this.list, (thing: Thing) => ShowRewardPanel.instance.show(thing));
  }

  /** Opens the popup. If the player is still reading the last rewards, the new ones join the row. */
  show(rewards: string | undefined, multiplier = 1, subtitle = ''): void {
    if (!rewards?.length) return;
    afterBattle(() => {
      this.lb0.text = subtitle;
      const won = getRewards(rewards, multiplier);
      this.reward = this.isOpen ? getDrop([...this.reward, ...won]) : won;
      this.placeRow(this.reward.length);
      showRecords(this.list, this.reward);
      this.bar.scrollH = 0;

      this.open();
      this.addChildAt(this.eft, 1);
      this.eft.gotoAndPlay('daiji', 0, 1);
      SoundManager.instance.play('drop_mp3');
      tutorial.did('rewards.open');
    });
  }

  private placeRow(count: number): void {
    const inView = Math.max(1, Math.min(count, MOST_IN_VIEW));
    const row = (inView - 1) * STEP + CELL;
    this.bar.width = row + EDGE * (count > MOST_IN_VIEW ? 1 : 2);
    this.bar.x = 320 - row / 2 - EDGE;
    this.leftBtn.visible = this.rightBtn.visible = count > MOST_IN_VIEW;
  }

  protected override onTap({ target, handled }: TouchInput): void {
    if (handled) return;
    if (target === this.leftBtn) this.scroll(-1);
    else if (target === this.rightBtn) this.scroll(1);
    else this.back();
  }

  private scroll(cells: number): void {
    const last = this.reward.length - MOST_IN_VIEW;
    if (last <= 0) return;
    const now = Math.ceil(this.bar.scrollH / STEP);
    const first = Math.max(0, Math.min(now + cells, last));
    tween(this.bar).to({ scrollH: first * STEP }, SCROLL_TIME);
  }

  override abandon(): void {
    this.back();
  }

  /** Runs whichever way the player leaves the popup. */
  override back(): void {
    this.close();
    panel('BagUseData')?.getRewardFromBack(this.reward);
    this.reward = [];
    tutorial.did('rewards.close');
    const { callBack } = this;
    this.callBack = undefined;
    callBack?.();
  }
}
