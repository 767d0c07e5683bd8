/*
 * Draws one level of a two-lane reward track and passes its taps on. `draw` takes a `LanesVo` from
 * the subclass, finds the row's place in it, and derives the marks, buttons and track from the two
 * boxes at that place and their neighbours. The buttons only call the subclass's `claim` or
 * `sell`.
 */
import type { TaskBoxVo } from '../core/tables/TaskBoxDefinition';
import type { Parts, Skin } from '../engine';
import { AutoUtil } from '../ui/AutoUtil';
import { BossRWRender } from '../ui/cells/BossRWRender';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { type Thing, thingsOf } from '../ui/cells/things';
import { ShowRewardPanel } from '../ui/popups/ShowRewardPanel';
import { showRewards } from '../ui/rewards';
import type { LanesVo } from './LanesVo';
import { LANE_ROW, LaneRowSkin } from './laneSkins';

export interface LaneRow extends Parts<typeof LaneRowSkin> {}

/** A row for two lanes of rewards: the points needed, the free reward, and the rewards for players who have paid. */
export abstract class LaneRow extends ListRenderer<TaskBoxVo> {
  static override readonly skin: Skin = LaneRowSkin;

  protected abstract readonly lanes: LanesVo;
  protected abstract claim(box: TaskBoxVo): void;
  protected abstract sell(): void;

  override childrenCreated(): void {
    super.childrenCreated();
    this.free.on('tap', () => ShowRewardPanel.instance.show(this.free.vo as Thing));
    this.btn.on('tap', () => this.claim(this.vo!));
    this.btn1.on('tap', () => (this.lanes.hasPaid ? this.claim(this.vo!) : this.sell()));
  }

  protected override draw(box: TaskBoxVo): void {
    const { lanes } = this;
    const { free, paid, points, hasPaid } = lanes;
    // Found by identity, so the row must be given the very object that `lanes.free` holds. The
    // paid box and both neighbours hang on this index.
    const place = free.indexOf(box);
    const reached = points >= box.value;
    const freeTaken = lanes.isTaken(box);
    const paidTaken = lanes.isTaken(paid[place]);

    [this.free.data] = thingsOf(box.reward);
    showRewards(this.list, paid[place]?.reward, BossRWRender);
    this.free.grey = this.freeDone.visible = freeTaken;
    this.list.grey = paidTaken;
    this.paidMark.visible = !hasPaid && !paidTaken;
    this.value.text = box.value;
    this.mark.grey = !reached;
    this.fillTrack(points, free[place - 1]?.value ?? 0, box.value, free[place + 1]?.value);

    // Exactly one of these three shows: `btn` until the free reward is taken, then `btn1` until
    // the paid one is, then `done`.
    this.done.visible = freeTaken && paidTaken;
    this.btn.visible = !freeTaken;
    this.btn1.visible = freeTaken && !paidTaken;
    AutoUtil.setBtnEabled(this.btn, reached);
  }

  /**
   * Fills the track beside the row. The stretch to this row's mark ends in the middle of the row, and the stretch to
   * the next mark begins there.
   */
  private fillTrack(points: number, from: number, here: number, next = here): void {
    const share = (a: number, b: number) => (b > a ? Math.max(0, (points - a) / (b - a)) : 0);
    // The previous row paints the first half of the stretch, hence the doubling and the minus 1.
    // From 20 to 40 with 35 points, the share is 0.75 and `before` 0.5, a quarter of the row. The
    // first row has no predecessor and fits its whole stretch in its upper half.
    const before = from > 0 ? 2 * share(from, here) - 1 : share(0, here);
    const parts = [before, 2 * share(here, next)].map((part) => Math.min(1, Math.max(0, part)));
    this.fill.height = (LANE_ROW / 2) * (parts[0]! + parts[1]!);
    this.fill.visible = this.fill.height > 0;
  }
}
