/*
 * Draws one server as a row with its place, name, average strength and score. A missing strength
 * or score is shown as 0, while `rank` is passed on as it comes.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRank } from '../../ui/ranks';
import { type CountryVo, CountryWarData } from './CountryWarData';
import { nameInk } from './nameInk';
import { CountryWarRankRender1Skin } from './rowSkins';

export interface CountryWarRankRender1 extends Parts<typeof CountryWarRankRender1Skin> {}

/** A server in the ranking of the war. */
export class CountryWarRankRender1 extends ListRenderer<CountryVo> {
  static override readonly skin = CountryWarRankRender1Skin;

  protected override draw({ id, name, rank, avgFighting = 0, score = 0 }: CountryVo): void {
    showRank(this.pic, this.lb, rank);
    this.nameLb.text = lang(1006504, id, name);
    // The server is compared by `id`, not by name, so the highlight does not depend on the text
    // shown.
    this.nameLb.color = nameInk(id === CountryWarData.instance.curCountryId);
    this.num0.text = AutoUtil.getNumberStr(avgFighting);
    this.num1.text = score;
  }
}
