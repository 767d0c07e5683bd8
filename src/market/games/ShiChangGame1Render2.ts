import type { Parts, Skin } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { showRank } from '../../ui/ranks';
import { OwnPlaceSkin, ShiChangGame1Render2Skin } from './placeSkins';
import type { scg1RankVo } from './ShiChangGameData';

/** The last place of the ranking. The server sends 51 for everyone beyond it. */
const RANKED = 50;

export interface ShiChangGame1Render2 extends Parts<typeof ShiChangGame1Render2Skin> {}

/** A place in the ranking of a game. */
export class ShiChangGame1Render2 extends ListRenderer<scg1RankVo> {
  static override readonly skin: Skin = ShiChangGame1Render2Skin;

  protected override draw({ rank, name, pic, picFrame, lv, value }: scg1RankVo): void {
    showRank(this.pic, this.lb, rank, { most: RANKED });
    Object.assign(this.head, { sex: pic, titleId: picFrame, lv });
    this.nameLb.text = name;
    fitText(this.nameLb, 22);
    this.value.text = value;
  }
}

/** The player's own place, below the others. */
export class OwnPlace extends ShiChangGame1Render2 {
  static override readonly skin = OwnPlaceSkin;
}
