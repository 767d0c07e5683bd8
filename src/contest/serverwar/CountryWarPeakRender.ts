/*
 * Draws one server as a row with its place, name, share of wins and number of wins. The player's
 * own server gets the ink that stands out.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRank } from '../../ui/ranks';
import { type CountryVo, CountryWarData } from './CountryWarData';
import { nameInk } from './nameInk';
import { CountryWarPeakRenderSkin } from './rowSkins';

const UNRANKED = 1006562;

export interface CountryWarPeakRender extends Parts<typeof CountryWarPeakRenderSkin> {}

/** A server among the best of all seasons, with its wins. */
export class CountryWarPeakRender extends ListRenderer<CountryVo> {
  static override readonly skin = CountryWarPeakRenderSkin;

  protected override draw({ id, name, rank, winCnt = 0, totalCnt = 0 }: CountryVo): void {
    // A rank below 0 is treated like 0, which selects the text for unranked servers. That text
    // gets a smaller size in the next step.
    showRank(this.pic, this.lb, Math.max(0, rank), { none: lang(UNRANKED) });
    this.lb.size = rank > 0 ? 22 : 17;
    this.nameLb.text = lang(1006504, id, name);
    this.nameLb.color = nameInk(id === CountryWarData.instance.curCountryId);
    // Rounded down, so 2 wins out of 3 show as 66%. Without any fights the share is 0% instead of
    // a division by zero.
    this.num0.text = `${totalCnt ? Math.floor((winCnt / totalCnt) * 100) : 0}%`;
    this.num1.text = lang(1006526, winCnt);
  }
}
