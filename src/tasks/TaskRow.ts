import type { Parts } from '../engine';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { SmallGoodRender } from '../ui/cells/SmallGoodRender';
import { type Thing, thingsOf } from '../ui/cells/things';
import { ShowRewardPanel } from '../ui/popups/ShowRewardPanel';
import { showRewards } from '../ui/rewards';
import { TaskState } from './TaskDefinition';
import { TaskRowSkin } from './window/skins';

/** What a row shows about a task. */
export interface Task {
  name: string;
  text: string;
  have: number;
  need: number;
  /** Reward strings: the rewards, and the points shown on the left. */
  reward: string;
  points?: string;
  state: TaskState;
  /** Whether there is no place to go to for this task, so that the button is missing. */
  stays?: boolean;
}

const BAR = 286;

export interface TaskRow<T> extends ListRenderer<T>, Parts<typeof TaskRowSkin> {}

/**
 * A row with a task, its progress and its reward. A subclass maps its records with `task` and handles the buttons
 * with `go` and `claim`.
 */
export abstract class TaskRow<T> extends ListRenderer<T> {
  static override readonly skin = TaskRowSkin;

  protected abstract task(record: T): Task;
  protected abstract go(record: T): void;
  protected abstract claim(record: T): void;

  override childrenCreated(): void {
    super.childrenCreated();
    this.goBtn.on('tap', () => this.go(this.vo!));
    this.btn.on('tap', () => this.claim(this.vo!));
    this.points.on('tap', () => ShowRewardPanel.instance.show(this.points.vo as Thing));
  }

  protected override draw(record: T): void {
    const { name, text, need, reward, points = '', state, stays, ...task } = this.task(record);
    const have = state === TaskState.running ? Math.min(task.have, need) : need;
    this.nameLb.text = name;
    this.note.text = text;
    this.countLb.text = `${have}/${need}`;
    this.hp.width = need > 0 ? (BAR * have) / need : 0;
    this.hp.visible = this.hp.width > 0;
    const [point] = thingsOf(points);
    this.points.visible = !!point;
    this.points.data = point;
    showRewards(this.list, reward, SmallGoodRender);
    this.goBtn.visible = state === TaskState.running && !stays;
    this.btn.visible = state === TaskState.claimable;
    this.done.visible = state === TaskState.claimed;
  }
}
