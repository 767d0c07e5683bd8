/*
 * Requests a ranking and its milestones when the page is created, and draws them from
 * `PaiHangData` once they are there. The answers don't come back to the panel: commands store
 * them, and the raised counters `update` and `rwupdate` trigger the redraw. All boards share these
 * counters, so an answer for another board redraws this page too, from its own unchanged entry.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import type { Standing } from '../../ui/rankings/RankRow';
import { showRecords } from '../../ui/records';
import type { Board } from './boards';
import { type BillVo, PaiHangData } from './PaiHangData';
import { PaiHangEvent, PaiHangRwEvent } from './PaiHangEvents';
import { PaiHangLevelRender } from './PaiHangLevelRender';
import { PaiHangRwPanel } from './PaiHangRwPanel';
import { PaiHangPanelSkin } from './skins';

export interface PaiHangPanel extends Parts<typeof PaiHangPanelSkin> {}

/** One ranking: the three best on the podium, the others in the list below, and the player's own place. */
export class PaiHangPanel extends UIComponent {
  static override readonly skin = PaiHangPanelSkin;

  constructor(private readonly board: Board) {
    super();
    this.list.cellClass = PaiHangLevelRender;
    this.gmPic.on('tap', () => PaiHangRwPanel.instance.show(board.rankType));
    watch(this, PaiHangData.instance, 'update', this.showRanking);
    watch(this, PaiHangData.instance, 'rwupdate', this.showDot);
  }

  /**
   * The two requests use different numbers: for the campaign, 110 asks for the ranking and 3 for
   * its milestones.
   */
  override create(): void {
    dispatch(new PaiHangEvent({ type: this.board.type }));
    dispatch(new PaiHangRwEvent({ type: this.board.rankType }));
  }

  private showRanking(): void {
    const ranking = PaiHangData.instance.of(this.board.type);
    const podium = [this.first, this.second, this.third];
    for (const place of [...podium, this.own]) place.visible = !!ranking;
    if (!ranking) return;
    const { list, myPaiMing } = ranking;
    // Places are found by rank and not by position in the list, so its order doesn't matter. A
    // place nobody holds still gets its rank, which the podium cell needs for the medal.
    for (const [i, place] of podium.entries())
      place.data = this.standing(list.find(({ rank }) => rank === i + 1) ?? { rank: i + 1 });
    // A row without a rank, or with rank 0, fails this comparison and is left out.
    const others = list.filter(({ rank }) => rank > podium.length);
    showRecords(
      this.list,
      others.map((row) => this.standing(row)),
      this.none,
    );
    this.own.visible = !!myPaiMing;
    if (myPaiMing) this.own.data = this.standing(myPaiMing);
  }

  private standing(row: Partial<BillVo>): Standing {
    const { value, icon } = this.board;
    return { row, value: row.name ? value(row as BillVo) : '', icon };
  }

  private showDot(): void {
    this.gmPic.note.visible = PaiHangData.instance.waits(this.board.rankType);
  }
}
