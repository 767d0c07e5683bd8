/*
 * Fills one row of the ranking in `CrossRankPanel` from a player's record: place, head, name and
 * score.
 */
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRank } from '../../ui/ranks';
import type { CrossRankVo } from './CrossServiceData';
import { CrossRankRenderSkin } from './cellSkins';

export interface CrossRankRender extends Parts<typeof CrossRankRenderSkin> {}

/** A player in the ranking of the selection. */
export class CrossRankRender extends ListRenderer<CrossRankVo> {
  static override readonly skin = CrossRankRenderSkin;

  protected override draw(player: CrossRankVo): void {
    // Both are optional in the record. A missing place becomes 0, which means no place and has the
    // text given as `none`; a missing score is written as 0.
    const { rank = 0, score = 0 } = player;
    showRank(this.pic, this.lb, rank, { medals: 2, none: lang(1003525) });
    this.head.noNameData = player;
    this.nameLb.text = playerName(player);
    this.scoreLb.text = lang(1005224, score);
  }
}
