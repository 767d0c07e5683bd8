import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { TargetData, TaskPeriod } from '../TargetData';
import { TargetTaskHydEvent, TargetTaskHydEvent1 } from '../TargetEvents';
import { TargetDailyPanelSkin, TargetDailyRender1Skin } from './skins';
import { showStrip } from './strip';
import { TargetDailyTip } from './TargetDailyTip';

const NEXT = 1002536;
const [BUY, BOUGHT] = [1002538, 1002539];
const ROW = 141;
/** Rows below the one that the page scrolls to. */
const BELOW = 4;

export interface TargetDailyPanel extends Parts<typeof TargetDailyPanelSkin> {}

/** The boxes that the activity points open: free ones, and richer ones for who has the pass. */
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
    const next = taskList1.findIndex(({ tab, value }) => tab > 0 && value > active);
    const rewards = next < 0 ? [] : [taskList1[next]!.reward, taskList2[next]?.reward ?? ''];
    showRewards(
      this.next,
      rewards.flatMap((reward) => thingsOf(reward)),
    );
    this.nextLb.text = next < 0 ? '' : lang(NEXT, taskList1[next]!.value);
    if (!this.opening || taskList1.length === 0) return;
    this.opening = false;
    AutoUtil.showScrollerEft(this.bar, ROW * placeOfInterest());
  }
}

/** The first box that can be opened, else the last one that was. */
function placeOfInterest(): number {
  const tasks = TargetData.instance;
  const { taskList1, taskLvs } = tasks;
  const ready = taskList1.findIndex((_, place) => tasks.canOpen(place));
  const last = taskList1.map(({ id }) => taskLvs.includes(id)).lastIndexOf(true);
  return Math.max(0, Math.min(ready < 0 ? last : ready, taskList1.length - BELOW));
}

function sellPass(): void {
  if (!TargetData.instance.hasPass) TargetDailyTip.instance.show();
}

export interface TargetDailyRender1 extends Parts<typeof TargetDailyRender1Skin> {}

/** A place of the boxes: how far it is to there, the free box and the one of the pass. */
export class TargetDailyRender1 extends ListRenderer<TaskBoxVo> {
  static override readonly skin = TargetDailyRender1Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.free.on('tap', () => ShowRewardPanel.instance.show(this.free.vo as Thing));
    this.btn.on('tap', this.open, this);
    this.btn1.on('tap', () => (TargetData.instance.hasPass ? this.open() : sellPass()));
  }

  private open(): void {
    const event = new TargetTaskHydEvent({ lv: this.vo!.level });
    dispatch(event);
    tutorial.did('tasks.claimBox');
  }

  protected override draw(box: TaskBoxVo): void {
    const tasks = TargetData.instance;
    const { taskList1, taskList2, taskLvs, taskLvs1, active, hasPass } = tasks;
    const place = taskList1.indexOf(box);
    const paid = taskList2[place];
    const reached = active >= box.value;
    const freeOpened = taskLvs.includes(box.id);
    const paidOpened = !!paid && taskLvs1.includes(paid.id);

    [this.free.data] = thingsOf(box.reward);
    showRewards(this.list, paid?.reward, BossRWRender);
    this.free.grey = this.freeDone.visible = freeOpened;
    this.list.grey = paidOpened;
    this.paidMark.visible = !hasPass && !paidOpened;
    this.value.text = box.value;
    this.mark.grey = !reached;
    this.fillTrack(active, taskList1[place - 1]?.value ?? 0, box.value, taskList1[place + 1]?.value);

    this.done.visible = freeOpened && paidOpened;
    this.btn.visible = !freeOpened;
    this.btn1.visible = freeOpened && !paidOpened;
    AutoUtil.setBtnEabled(this.btn, reached);
  }

  /** The way to this box ends in the middle of its row, where the way to the next one begins. */
  private fillTrack(active: number, from: number, here: number, next = here): void {
    const share = (a: number, b: number) => (b > a ? Math.max(0, (active - a) / (b - a)) : 0);
    const before = from > 0 ? 2 * share(from, here) - 1 : share(0, here);
    const parts = [before, 2 * share(here, next)].map((part) => Math.min(1, Math.max(0, part)));
    this.fill.height = (ROW / 2) * (parts[0]! + parts[1]!);
    this.fill.visible = this.fill.height > 0;
  }
}
