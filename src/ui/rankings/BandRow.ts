import type { Band } from '../../core/tables/HDRankRewardDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import { showRank } from '../ranks';
import { showRewards } from '../rewards';
import { BandRowSkin } from './rowSkins';

/** A band of places that bring the same reward. Ranks beyond `most` show as "2000+". */
export interface BandRecord extends Band {
  most?: number;
}

export interface BandRow extends Parts<typeof BandRowSkin> {}

/** Shows what a band of places brings. */
export class BandRow extends ListRenderer<BandRecord> {
  static override readonly skin = BandRowSkin;

  protected override draw({ from, to, reward, most }: BandRecord): void {
    showRank(this.pic, this.lb, [from, to], { most });
    this.lb.size = this.lb.text.length > 7 ? 17 : 24;
    showRewards(this.list, reward);
  }
}
