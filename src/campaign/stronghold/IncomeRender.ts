/*
 * Turns one output, a pair of minutes and a thing, into the thing's picture and a rate text.
 */
import { AutoUtil } from '../../core/util/AutoUtil';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { type Output, periodText } from '../../ui/cells/SmallGoodRender';
import { amountOf } from '../../ui/cells/things';
import { IncomeRenderSkin } from './skins';

export interface IncomeRender extends Parts<typeof IncomeRenderSkin> {}

/** What a chapter brings of one thing: "100/10m". */
export class IncomeRender extends ListRenderer<Output> {
  static override readonly skin = IncomeRenderSkin;

  protected override draw([minutes, thing]: Output): void {
    this.pic.source = `${thing.pic}_png`;
    // The amount belongs to the whole period. Nothing is divided here, so minutes only reaches the
    // text through periodText.
    this.lb.text = `${AutoUtil.getNumberStr1(amountOf(thing))}/${periodText(minutes)}`;
  }
}
