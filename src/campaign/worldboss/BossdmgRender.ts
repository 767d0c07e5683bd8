/*
 * Draws one row of a ranking by damage, with the first three ranks in gold. The row for the edge
 * of the battle shares all the drawing and changes just the skin.
 */
import type { Parts, Skin } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { showRank } from '../../ui/ranks';
import type { RankInfos } from '../BossData';
import { BossdmgRenderSkin, BossHarmrankRenderSkin } from './skins';

const BEST = 3;
const GOLD = 0xffd800;
const WHITE = 0xffffff;

export interface BossdmgRender extends Parts<typeof BossdmgRenderSkin> {}

/** A player's damage to the world boss. */
export class BossdmgRender extends ListRenderer<RankInfos> {
  static override readonly skin: Skin = BossdmgRenderSkin;

  protected override draw({ rank = 0, name = '', dmg = 0 }: RankInfos): void {
    showRank(this.pic, this.lb, rank);
    this.namelb.text = name;
    fitText(this.namelb, 17, 12);
    this.dmg.text = AutoUtil.getNumberStr(dmg);
    // Sets the colours on each draw, so `BossharmrankPanle` has to colour the player's own row
    // after giving it its data.
    this.namelb.color = this.dmg.color = rank <= BEST ? GOLD : WHITE;
  }
}

/** A row in the ranking at the edge of the battle. */
export class BossHarmrankRender extends BossdmgRender {
  static override readonly skin = BossHarmrankRenderSkin;
}
