/*
 * Draws a milestone's row from its state and sends the claim when the button is tapped. The tap
 * changes nothing in the row itself: the reply goes into `PaiHangData`, and the panel that watches
 * it draws the list again with the new state.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { LanguageManager } from '../../core/text/LanguageManager';
import { green, lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { showRewards } from '../../ui/rewards';
import { PaiHangRwEvent1 } from './PaiHangEvents';
import { MilestoneList, MilestoneState, type PaiHangRwVo } from './PaiHangRwDefinition';
import { PaiHangRwRenderSkin } from './popupSkins';

const VACANT = 1003533;
/**
 * The full width of `hp` in `PaiHangRwRenderSkin`. The two have to change together.
 */
const BAR = 240;

export interface PaiHangRwRender extends Parts<typeof PaiHangRwRenderSkin> {}

/** A milestone: its goal, the player who reached it first, and its reward. */
export class PaiHangRwRender extends ListRenderer<PaiHangRwVo> {
  static override readonly skin = PaiHangRwRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', () => {
      // Read at the time of the tap, so it is the milestone the cell holds now. The event's `type`
      // is the ranking's number, not the milestone's own `type`, which tells the server's list
      // from the player's.
      const { id, rankType } = this.vo!;
      dispatch(new PaiHangRwEvent1({ id, type: rankType }));
    });
  }

  protected override draw(milestone: PaiHangRwVo): void {
    const { intro, value, reward, isTrue, exp, expBg } = milestone;
    // `value` holds both values with a semicolon between them: "5;20" fills the two gaps, while
    // "5" leaves the second one empty.
    const [first = '', second = ''] = value.split(';').map(green);
    this.lb.html = LanguageManager.getInstance().getReplaceString(intro, first, second);
    showRewards(this.rewards, reward);
    // The two buttons and the picture share one area, and each belongs to a different state, so
    // they don't overlap.
    this.btn.visible = isTrue === MilestoneState.claimable;
    this.btn0.visible = isTrue === MilestoneState.running;
    this.img.visible = isTrue === MilestoneState.claimed;
    this.hpBg.visible = this.count.visible = exp > 0;
    this.hp.visible = exp > 0;
    // Progress of 30 out of 120 gives 240 × 0.25 = 60, and 150 out of 120 stops at 240. When
    // `expBg` is 0, `exp` is divided by itself, which fills the bar.
    this.hp.width = BAR * Math.min(1, exp / (expBg || exp));
    this.count.text = `${exp}/${expBg}`;
    this.showHolder(milestone);
  }

  /**
   * A reached milestone of the server shows the player who got there first. All others show a flag, which is raised
   * at the goal.
   */
  private showHolder({ type, isTrue, name, pid, pictureId, level, titleId }: PaiHangRwVo): void {
    // A milestone counts as reached both before and after its reward is claimed.
    const isReached = isTrue !== MilestoneState.running;
    const isShared = type === MilestoneList.server;
    this.head.visible = isShared && isReached;
    if (this.head.visible) this.head.showFace({ pid, pictureId, level, titleId, show: true });
    this.flag.visible = !this.head.visible;
    this.flag.source = isReached ? '223_json.223_6' : '223_json.223_7';
    this.nameLb.text = isShared ? (isReached && name) || lang(VACANT) : '';
    fitText(this.nameLb, 17, 13);
  }
}
