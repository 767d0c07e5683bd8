/*
 * Draws one block of the prize list and sets its own height to fit the rewards in it.
 */
import type { Parts } from '../../engine';
import type { ShopVo } from '../../shop/ShopDefinition';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { showRewards } from '../../ui/rewards';
import { HuoDong5Render3Skin } from './skins';

export interface Prizes {
  goods: readonly ShopVo[];
  title: string;
  note: string;
}

export interface HuoDong5Render3 extends Parts<typeof HuoDong5Render3Skin> {}

/** The prizes of one rank, with a title. */
export class HuoDong5Render3 extends ListRenderer<Prizes> {
  static override readonly skin = HuoDong5Render3Skin;

  protected override draw({ goods, title, note }: Prizes): void {
    this.title.text = title;
    this.note.text = note;
    // Only the first thing of each reward is shown. Goods whose reward yields nothing are left
    // out.
    showRewards(
      this.list,
      goods.flatMap(({ reward }) => thingsOf(reward)[0] ?? []),
    );
    // Measured after the rewards are laid out. A list at 60 with a height of 180 gives 256.
    this.height = this.bg.height = this.list.y + this.list.height + 16;
  }
}
