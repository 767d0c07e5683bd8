/*
 * Lists the tasks of one kind, and lets each row either lead to the place where the task is done
 * or claim its reward. Opening the page only scrolls to the top and dispatches the request;
 * drawing is left to showTasks, which runs on 'taskUpdate'. The weekly page is the same class with
 * another kind and period.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { FunVo } from '../../core/tables/FunVo';
import { LanguageManager } from '../../core/text/LanguageManager';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { Channel, openChat } from '../../social/chat/openChat';
import { GuideManager } from '../../ui/managers/GuideManager';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { TargetData, TaskPeriod } from '../TargetData';
import { TargetTaskHydEvent1, TargetTaskTakeEvent, TargetTaskTakeEvent1 } from '../TargetEvents';
import { TaskKind, type TaskVo } from '../TaskDefinition';
import { type Task, TaskRow } from '../TaskRow';
import { TargetDailyPanel1Skin } from './skins';
import { showStrip } from './strip';

export interface TargetDailyPanel1 extends Parts<typeof TargetDailyPanel1Skin> {}

/** The page with the daily tasks. */
export class TargetDailyPanel1 extends UIComponent {
  static override readonly skin = TargetDailyPanel1Skin;

  /**
   * The weekly page overrides both fields. A subclass sets its own values only after the base
   * constructor has finished, so no code run from that constructor may rely on them.
   */
  protected readonly kind: TaskKind = TaskKind.daily;
  protected readonly period: TaskPeriod = TaskPeriod.daily;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = TargetDailyRender3;
    watch(this, TargetData.instance, 'taskUpdate', this.showTasks);
  }

  override create(): void {
    this.bar.scrollV = 0;
    dispatch(new TargetTaskHydEvent1());
    // The weekly page stops here: only the daily one reports steps to the tutorial.
    if (this.kind !== TaskKind.daily) return;
    tutorial.did('tasks.daily');
    if (!TargetData.instance.setNote1(TaskKind.daily)) tutorial.did('tasks.nothing');
  }

  private showTasks(): void {
    showRecords(this.list, TargetData.instance.setTask(this.kind), this.none);
    showStrip(this, this.period);
  }
}

/** The page with the weekly tasks. */
export class TargetDailyPanel2 extends TargetDailyPanel1 {
  protected override readonly kind = TaskKind.weekly;
  protected override readonly period = TaskPeriod.weekly;
}

/** Id of the task whose button opens the chat. */
const SPEAK = 13;

/** A daily or weekly task in the list. */
export class TargetDailyRender3 extends TaskRow<TaskVo> {
  protected task(task: TaskVo): Task {
    const { taskId, name, intro, value, judge, reward, active, taskState, progress_bar, guide } = task;
    const text = LanguageManager.getInstance().getReplaceString(intro, value);
    // Such a task counts as one whole. With a judge of 320 and a value of 500 the row gets 0 of 1
    // instead of 320 of 500, and have stays 0 whatever judge is, so only the state can tell that
    // it is done.
    const whole = progress_bar === 1;
    // A task stays when go would have nowhere to lead. SPEAK is the exception: it opens the chat
    // whatever its guide says.
    return {
      name,
      text,
      have: whole ? 0 : judge,
      need: whole ? 1 : value,
      reward,
      points: active,
      state: taskState,
      stays: !GuideManager.leads(guide) && taskId !== SPEAK,
    };
  }

  protected go({ taskId, function_id, guide }: TaskVo): void {
    if (!FunVo.checkCondition(function_id)) return;
    if (taskId === SPEAK) openChat(Channel.world);
    else GuideManager.show(guide);
  }

  /**
   * Weekly rewards have an event of their own that carries just the id. Any other type is sent as
   * daily, whatever the record says.
   */
  protected claim({ taskId, type }: TaskVo): void {
    const event =
      type === TaskKind.weekly
        ? new TargetTaskTakeEvent1({ id: taskId })
        : new TargetTaskTakeEvent({ taskId, type: TaskKind.daily });
    dispatch(event);
  }
}
