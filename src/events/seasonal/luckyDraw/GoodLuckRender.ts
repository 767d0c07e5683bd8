import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { GoodLuckData } from './GoodLuckData';
import type { LuckyGoods } from './GoodLuckRender1';
import { GoodLuckRenderSkin } from './skins';

const BACKS = 5;

export interface Card extends LuckyGoods {
  /** Index of the picture on the back of the card. */
  back: number;
}

export interface GoodLuckRender extends Parts<typeof GoodLuckRenderSkin> {}

/** A card on the board. It lies face down, or open if its prize can't be won any more. */
export class GoodLuckRender extends ListRenderer<Card> {
  static override readonly skin = GoodLuckRenderSkin;

  get isClosed(): boolean {
    return this.bg.visible;
  }

  protected override draw({ goods, kind, back }: Card): void {
    const isClosed = !GoodLuckData.instance.isWonOut(kind, goods);
    this.bg.source = `254_json.254_${(back % BACKS) + 1}`;
    this.bg.visible = isClosed;
    this.prize.visible = !isClosed;
    this.prize.data = goods;
  }
}
