/*
 * Turns a task of the trial into the row that `TaskRow` draws, and then adds a picture and a hint
 * for unfinished tasks. Claiming sends the task's id and type as an event.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { LanguageManager } from '../../core/text/LanguageManager';
import { TargetTaskTakeEvent } from '../../tasks/TargetEvents';
import { TaskState, type TaskVo } from '../../tasks/TaskDefinition';
import { type Task, TaskRow } from '../../tasks/TaskRow';
import { AutoUtil } from '../../ui/AutoUtil';
import { frameOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { guildBoss } from './CountryTrialDefinition';

const FRAME = { boss: 9, other: 4 };

/** A task of the trial. A task about a boss of the guild shows the boss. */
export class CountryTaskRender extends TaskRow<TaskVo> {
  private readonly hint = AutoUtil.getLabel(20, tint.inkSoft, 144, 'center');

  constructor() {
    super();
    this.hint.text = '未完成';
    this.hint.stroke = 0;
    AutoUtil.add(this.hint, this, 440, 62);
  }

  protected task({ name, intro, judge, quantity, value, reward, taskState }: TaskVo): Task {
    // A quantity of 0 counts as 1, so that the progress reads 0/1 and not 0/0.
    const need = quantity || 1;
    // A task that is no longer running counts as full. With a need of 5 and a `judge` of 3, it
    // shows 3/5 while running and 5/5 afterwards.
    const have = taskState === TaskState.running ? judge : need;
    const text = LanguageManager.getInstance().getReplaceString(intro, `${have}/${need}`, value);
    return { name, text, have, need, reward, state: taskState, stays: true };
  }

  protected override draw(task: TaskVo): void {
    super.draw(task);
    this.hint.visible = task.taskState === TaskState.running;
    // A quantity of 0 also marks a task about a boss, and `value` is then the boss's id.
    const boss = task.quantity === 0 ? guildBoss(task.value) : undefined;
    const { points } = this;
    points.visible = true;
    points.touchEnabled = false;
    // The frame and the picture are set in both cases, so a row that is drawn again for another
    // task keeps no old boss.
    points.bg.source = frameOf(boss ? FRAME.boss : FRAME.other);
    points.pic.source = boss ? `${leaderOf(boss.monster_group).pic}_png` : '252_json.tasks';
  }

  protected go(): void {}

  protected claim({ taskId, type }: TaskVo): void {
    dispatch(new TargetTaskTakeEvent({ taskId, type }));
  }
}
