import { ArenaData, LAST_PLACE } from '../../arena/ArenaData';
import { tellRise } from '../../arena/rise';
import { hear } from '../../core/mvc/life';
import { greenOnDark, lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { placeText } from '../../ui/ranks';
import { WarData } from '../WarData';
import { ResultPage, showLord } from './ResultPage';
import { RankPageSkin } from './skins';

/** How an arena duel has changed the player's rank, as markup. */
export function rankText(won: boolean, rank: number, challenged: number): string {
  if (!won) return lang(1002343, placeText(rank, LAST_PLACE));
  const rise = rank - challenged;
  return lang(rise < 0 ? 1002334 : 1002333, greenOnDark(challenged), greenOnDark(rise));
}

export interface RankPage extends Parts<typeof RankPageSkin> {}

/** The result of an arena duel. */
export class RankPage extends ResultPage {
  static override readonly skin = RankPageSkin;

  protected override childrenCreated(): void {
    this.nextBtn1.on('tap', () => this.leave());
    // The server may send the rise only after the result has opened.
    hear(this, ArenaData.instance, 'zhlDate', () => tellRise());
  }

  show(): void {
    const { atkInfo, defInfo, warResult, warMode } = WarData.instance;
    showLord(this.pic0, this.nameLb, atkInfo);
    showLord(this.pic1, this.nameLb0, defInfo);
    this.fristLb.html = rankText(warResult, ArenaData.instance.curRank, warMode);
    tellRise();
  }
}
