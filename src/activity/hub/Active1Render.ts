/*
 * Draws one cell of the strip in `Active1` from a `GiftDay`. Each draw sets every part of the
 * skin, so a reused cell keeps no mark of the day it showed before.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import type { ShopVo } from '../../shop/ShopDefinition';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, frameOf, iconOf, thingsOf } from '../../ui/cells/things';
import { Gift } from '../ActivityData';
import { Active1RenderSkin } from './skins';

const DAY = 1004622;

export interface GiftDay {
  goods: ShopVo;
  /** The day, counted from 0. */
  day: number;
  state: Gift;
  isSelected: boolean;
}

export interface Active1Render extends Parts<typeof Active1RenderSkin> {}

/** One of the first seven days, with the best item of its gift. */
export class Active1Render extends ListRenderer<GiftDay> {
  static override readonly skin = Active1RenderSkin;

  protected override draw({ goods, day, state, isSelected }: GiftDay): void {
    // Takes the first item of the reward. If there is none, frame, picture and amount stay blank.
    const [best] = thingsOf(goods.reward);
    const isClaimed = state === Gift.claimed;
    // Days count from 0 but pictures from 1: day 0 uses `232_jl1_png`, or `232_jl1_1_png` once
    // claimed.
    this.bg.source = `232_jl${day + 1}${isClaimed ? '_1' : ''}_png`;
    this.dianji.visible = isSelected;
    this.lb.text = lang(DAY, day + 1);
    this.frame.source = best ? frameOf(best.quality) : '';
    this.pic.source = best ? iconOf(best) : '';
    this.pic.grey = this.frame.grey = isClaimed;
    this.num.text = best && amountOf(best) > 1 ? `x${amountOf(best)}` : '';
    this.lq.visible = isClaimed;
    this.lq0.visible = state === Gift.next;
    this.lq1.visible = state === Gift.waiting;
  }
}
