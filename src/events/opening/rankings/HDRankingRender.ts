/*
 * Draws a band of ranks with its reward and, for a single top rank, the player who holds it. The
 * holder is looked up in `PaiHangData` and is not part of the record, so rows must be drawn again
 * when standings arrive.
 */
import type { HDRankRewardVo } from '../../../core/tables/HDRankRewardDefinition';
import type { Parts } from '../../../engine';
import { type BillVo, PaiHangData } from '../../../social/rankings/PaiHangData';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { fitText } from '../../../ui/placing';
import { showRank } from '../../../ui/ranks';
import { showRewards } from '../../../ui/rewards';
import { openProfile } from '../../../ui/window/openProfile';
import { HDRankingRenderSkin } from './cellSkins';
import { valueText } from './texts';

const MEDALS = 3;

export interface HDRankingRender extends Parts<typeof HDRankingRenderSkin> {}

/** The reward for a range of ranks. For the first three ranks, it also shows the player who holds it. */
export class HDRankingRender extends ListRenderer<HDRankRewardVo> {
  static override readonly skin = HDRankingRenderSkin;

  private holder: BillVo | undefined;

  constructor() {
    super();
    this.nameLb.on('tap', (event) => {
      // Marks the tap as dealt with, because a tap on the row opens the standings in
      // `HDRankingModule`.
      event.handled = true;
      if (this.holder) openProfile(this.holder.pid);
    });
  }

  protected override draw({ ranking_id, from, to, reward }: HDRankRewardVo): void {
    showRank(this.pic, this.lb, [from, to]);
    const list = PaiHangData.instance.of(ranking_id)?.list ?? [];
    // True for 1–1, 2–2 and 3–3, but not for a band such as 4–10.
    const isMedal = from === to && from <= MEDALS;
    // Set on every draw, so a reused row does not keep its former holder.
    this.holder = isMedal ? list.find(({ rank }) => Number(rank) === from) : undefined;
    this.group.visible = !!this.holder;
    this.lb0.visible = !this.holder;
    if (this.holder) {
      this.nameLb.text = this.holder.name;
      fitText(this.nameLb, 21);
      this.note.text = valueText(ranking_id, this.holder.value);
    }
    showRewards(this.list, reward);
  }
}
