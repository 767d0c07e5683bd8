/*
 * Shows the current timed tasks, lets the player refresh them and claim their rewards. Opening the
 * page dispatches a request, and a change of `TimetaskData.update` redraws everything from that
 * shared data. The page never changes the data itself: a refresh or a claim goes out as an event,
 * and the display follows with the next update. Each row computes its progress, marks and button
 * anew on every draw.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { LanguageManager } from '../../core/text/LanguageManager';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { GuideManager } from '../../ui/managers/GuideManager';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { TimetaskPanelSkin, TimetaskRenderSkin } from './skins';
import { TIMED_TASKS, TimetaskData } from './TimetaskData';
import { TaskTypeDefinition, type TimetaskVo } from './TimetaskDefinition';
import { TimetaskEvent, TimetaskLQEvent, TimetaskShXEvent } from './TimetaskEvents';

/** Tuning value: the price of a refresh. */
const PRICE = 201;
const TOO_LITTLE_GOLD = 100120;
const [FREE_LEFT, DAYS, ENDED, ASK_PRICE, ASK_FREE] = [1005907, 1005908, 1005910, 1005909, 1005911];
/** The text id of a grade's name is this plus the task's `quality`. */
const NAMES = 1005910;
const [CLAIM, CLAIMED] = [1005904, 1005917];
const BAR = 220;

export interface TimetaskPanel extends Parts<typeof TimetaskPanelSkin> {}

/** The timed tasks with the time left, and a button to refresh them. */
export class TimetaskPanel extends UIComponent {
  static override readonly skin = TimetaskPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = TimetaskRender;
    // The introduction comes from the shop hall row of this activity, not from the language table.
    this.lb.text = ShopHallDefinition.instance.row(TIMED_TASKS).intro;
    this.cost.text = tuning(PRICE);
    for (const button of [this.btn, this.btn0]) button.on('tap', refresh);
    watch(this, TimetaskData.instance, 'update', this.showTasks);
  }

  override create(): void {
    this.bar.scrollV = 0;
    dispatch(new TimetaskEvent());
  }

  private showTasks(): void {
    const { titles, isKnown, end, canRefresh, freeRefreshes } = TimetaskData.instance;
    // The placeholder for an empty list is passed only once the data is known. Until then an empty
    // `titles` does not yet mean that there are no tasks.
    showRecords(this.list, titles, isKnown ? this.none : undefined);
    countdown(this.time, end, { days: DAYS, ended: ENDED });
    const free = freeRefreshes > 0;
    // The two buttons lie at the same place, so exactly one of them is visible. The line below
    // them shows the free refreshes left or the price, and neither when `canRefresh` is false.
    this.btn0.visible = free;
    this.btn.visible = !free;
    for (const button of [this.btn, this.btn0]) AutoUtil.setBtnEabled(button, canRefresh);
    this.lb1.visible = free && canRefresh;
    this.lb1.text = lang(FREE_LEFT, freeRefreshes);
    this.gold.visible = this.cost.visible = !free && canRefresh;
  }
}

function refresh(): void {
  // The price is worked out at the tap. With a free refresh left it is 0, so the check of the gold
  // lets a player with no gold through and the question names no price.
  const price = TimetaskData.instance.freeRefreshes > 0 ? 0 : tuning(PRICE);
  if (RoleData.instance.gold < price) {
    ErrorCode.addCode(TOO_LITTLE_GOLD);
    return;
  }
  ask(price > 0 ? lang(ASK_PRICE, price) : lang(ASK_FREE), {
    ok() {
      dispatch(new TimetaskShXEvent());
    },
  });
}

export interface TimetaskRender extends Parts<typeof TimetaskRenderSkin> {}

/** A timed task with its progress and its two rewards. */
export class TimetaskRender extends ListRenderer<Readonly<TimetaskVo>> {
  static override readonly skin = TimetaskRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    for (const cell of [this.first, this.second])
      cell.on('tap', () => cell.vo && ShowRewardPanel.instance.show(cell.vo as Thing));
    // The row reads `vo` at the tap, not when the handler is attached, so the handler stays right
    // when the row is given another task.
    this.btn.on('tap', () => dispatch(new TimetaskLQEvent({ id: this.vo!.id })));
    this.goBtn.on('tap', () => GuideManager.show(this.vo!.guide));
  }

  protected override draw(task: Readonly<TimetaskVo>): void {
    const tasks = TimetaskData.instance;
    const { id, quality, intro, guide, task_type_id } = task;
    const { value } = TaskTypeDefinition.instance.row(task_type_id);
    const taken = tasks.rewardIds.includes(id);
    const taken1 = tasks.rewardIds1.includes(id);
    // A task whose first reward is taken counts as complete whatever its counter says. Otherwise
    // the counter is capped at the goal and a missing one is 0: with a `value` of 5, a counter of
    // 7 shows 5/5, and a counter of 2 shows 2/5 with a bar of 220 * 2 / 5 = 88.
    const done = taken ? value : Math.min(value, tasks.jindut[id] ?? 0);

    this.quality.source = `259_json.259_1${quality}`;
    this.nameLb.text = lang(NAMES + quality);
    this.intro.text = LanguageManager.getInstance().getReplaceString(intro, tasks.goalOf(task));
    this.rateLb.text = `${done}/${value}`;
    this.hp.width = value > 0 ? (BAR * done) / value : 0;
    this.hp.visible = this.hp.width > 0;

    // Both rewards of a task are the same thing, so one lookup fills both cells. Without a reward
    // both are hidden.
    const [thing] = thingsOf(tasks.rewards[id]);
    this.first.data = this.second.data = thing;
    this.first.visible = this.second.visible = !!thing;
    this.firstDone.visible = taken;
    this.secondDone.visible = taken1;
    // The lock covers the second reward until it becomes available, and is never drawn over one
    // that has been taken.
    this.bg1.visible = !tasks.hasSecond && !taken1;

    const claims = tasks.canClaim(id);
    // Three cases share one place: an enabled button to claim, a disabled one once something was
    // taken and nothing is left to claim, and otherwise the button that leads to the task, if it
    // has a `guide`.
    this.btn.visible = claims || taken || taken1;
    this.btn.label = lang(claims ? CLAIM : CLAIMED);
    AutoUtil.setBtnEabled(this.btn, claims);
    this.goBtn.visible = !this.btn.visible && !!guide;
  }
}
