import { ArenaData, LAST_PLACE, type RankRise } from '../../arena/ArenaData';
import { hear } from '../../core/mvc/life';
import { withPanel } from '../../core/panels';
import { greenOnDark, lang } from '../../core/text/lang';
import { after, type Parts } from '../../engine';
import { placeText } from '../../ui/ranks';
import { WarData } from '../WarData';
import { ResultPage, showLord } from './ResultPage';
import { RankPageSkin } from './skins';

declare module '../../core/panels' {
  interface LazyPanels {
    ArenaUpPanel: { show(rise: RankRise): void };
  }
}

/** ms until the player reads how far he has risen. */
const TO_RISE = 1200;

/** What a duel of the arena has changed of the player's rank, as markup. */
export function rankText(won: boolean, rank: number, challenged: number): string {
  if (!won) return lang(1002343, placeText(rank, LAST_PLACE));
  const rise = rank - challenged;
  return lang(rise < 0 ? 1002334 : 1002333, greenOnDark(challenged), greenOnDark(rise));
}

/** The result of a duel of the arena. */
export interface RankPage extends Parts<typeof RankPageSkin> {}
export class RankPage extends ResultPage {
  static override readonly skin = RankPageSkin;

  protected override childrenCreated(): void {
    this.nextBtn1.on('tap', () => this.leave());
    // The server may tell it only when he sees the result.
    hear(this, ArenaData.instance, 'zhlDate', this.tellRise);
  }

  show(): void {
    const { atkInfo, defInfo, warResult, warMode } = WarData.instance;
    showLord(this.pic0, this.nameLb, atkInfo);
    showLord(this.pic1, this.nameLb0, defInfo);
    this.fristLb.html = rankText(warResult, ArenaData.instance.curRank, warMode);
    this.tellRise();
  }

  /** He hears it once, when he has seen that he has won. */
  private tellRise(): void {
    const { zhlDate } = ArenaData.instance;
    if (!zhlDate) return;
    ArenaData.instance.zhlDate = undefined;
    after(TO_RISE, () => withPanel('ArenaUpPanel', (panel) => panel.show(zhlDate)));
  }
}
