/*
 * Draws one player as a row with place, name and results. Results that are missing from the record
 * count as 0, so the row shows a number in each column. The name is built from the server and the
 * player's name.
 */
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { showRank } from '../../ui/ranks';
import { type CountryRankVo, CountryWarData } from './CountryWarData';
import { nameInk } from './nameInk';
import { CountryWarRankRenderSkin } from './rowSkins';

export interface CountryWarRankRender extends Parts<typeof CountryWarRankRenderSkin> {}

/** A player in the ranking of the war. */
export class CountryWarRankRender extends ListRenderer<CountryRankVo> {
  static override readonly skin = CountryWarRankRenderSkin;

  protected override draw({
    pid,
    name,
    countryId,
    rank = 0,
    dmg = 0,
    mvp = 0,
    kill = 0,
  }: CountryRankVo): void {
    showRank(this.pic, this.lb, rank);
    this.nameLb.text = playerName({ sid: countryId, name });
    // Must follow the new text, since the fit depends on how long the name is. Cells can be drawn
    // again with another player.
    fitText(this.nameLb, 20);
    this.nameLb.color = nameInk(CountryWarData.instance.isOwn(pid));
    this.num0.text = AutoUtil.getNumberStr(dmg);
    this.num1.text = lang(1006526, mvp);
    this.num2.text = kill;
  }
}
