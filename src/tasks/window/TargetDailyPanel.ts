/*
 * Draws the rows of chests and, above them, the rewards of the next level not yet reached. Opening
 * the page dispatches a request event and at once draws what TargetData already holds; later
 * 'taskUpdate' and 'active' changes run the same showBoxes. Taps on the pass picture, the buy
 * button or a row's sell all end in sellPass, which does nothing for players who have the pass.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { thingsOf } from '../../ui/cells/things';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { LaneRow } from '../LaneRow';
import type { LanesVo } from '../LanesVo';
import { LANE_ROW } from '../laneSkins';
import { TargetData, TaskPeriod } from '../TargetData';
import { TargetTaskHydEvent, TargetTaskHydEvent1 } from '../TargetEvents';
import { TargetDailyPanelSkin } from './skins';
import { showStrip } from './strip';
import { TargetDailyTip } from './TargetDailyTip';

const NEXT = 1002536;
const [BUY, BOUGHT] = [1002538, 1002539];
/** Number of rows that fit on the screen. */
const BELOW = 4;

export interface TargetDailyPanel extends Parts<typeof TargetDailyPanelSkin> {}

/** The page with the chests that activity points open: free ones, and richer ones for players with the pass. */
export class TargetDailyPanel extends UIComponent {
  static override readonly skin = TargetDailyPanelSkin;

  private opening = false;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = TargetDailyRender1;
    for (const part of [this.pass, this.buyBtn]) part.on('tap', sellPass);
    watch(this, TargetData.instance, ['taskUpdate', 'active'], this.showBoxes);
  }

  override create(): void {
    this.opening = true;
    if (!TargetData.instance.setNote2()) tutorial.did('tasks.noBox');
    dispatch(new TargetTaskHydEvent1());
    this.showBoxes();
  }

  private showBoxes(): void {
    const tasks = TargetData.instance;
    const { taskList1, taskList2, active, hasPass } = tasks;
    showRecords(this.list, taskList1);
    showStrip(this, TaskPeriod.boxes);
    AutoUtil.setBtnEabled(this.buyBtn, !hasPass);
    this.buyBtn.label = lang(hasPass ? BOUGHT : BUY);
    // Entries with a tab of 0 or less are skipped. With levels at 20, 40 and 60 points and 45
    // active, this gives index 2. Once each level is reached it gives -1, which empties the
    // rewards and the text.
    const next = taskList1.findIndex(({ tab, value }) => tab > 0 && value > active);
    // Both lists are read at the same index, so they must keep the same order of levels.
    const rewards = next < 0 ? [] : [taskList1[next]!.reward, taskList2[next]?.reward ?? ''];
    showRewards(
      this.next,
      rewards.flatMap((reward) => thingsOf(reward)),
    );
    this.nextLb.text = next < 0 ? '' : lang(NEXT, taskList1[next]!.value);
    // The records may come after the page has opened, so the flag stays set until a call finds
    // rows. Later updates then leave the player's scroll position alone.
    if (!this.opening || taskList1.length === 0) return;
    this.opening = false;
    AutoUtil.showScrollerEft(this.bar, LANE_ROW * tasks.lanes.placeOfInterest(BELOW));
  }
}

function sellPass(): void {
  if (!TargetData.instance.hasPass) TargetDailyTip.instance.show();
}

/** A row with the free chest of a level and the chest of the pass. */
export class TargetDailyRender1 extends LaneRow {
  protected get lanes(): LanesVo {
    return TargetData.instance.lanes;
  }

  protected claim({ level }: TaskBoxVo): void {
    dispatch(new TargetTaskHydEvent({ lv: level }));
    tutorial.did('tasks.claimBox');
  }

  protected sell(): void {
    sellPass();
  }
}
