import type { Parts } from '../../engine';
import { RankRow, type Standing } from '../../ui/rankings/RankRow';
import { PaiHangLevelRenderSkin } from './cellSkins';

const RISEN = 1;

export interface PaiHangLevelRender extends Parts<typeof PaiHangLevelRenderSkin> {}

/** A row of a ranking, with an arrow for players who have risen or fallen since the last one. */
export class PaiHangLevelRender extends RankRow {
  static override readonly skin = PaiHangLevelRenderSkin;

  protected override readonly unranked = 1003513;

  protected override draw(standing: Standing): void {
    super.draw(standing);
    const { rank, rankChange } = standing.row;
    this.change.visible = !!rank && !!rankChange;
    this.change.source = rankChange === RISEN ? '223_json.223_4' : '223_json.223_5';
  }
}
