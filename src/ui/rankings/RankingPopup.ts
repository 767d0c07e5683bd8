import { watch } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts, Words } from '../../engine';
import { type BillVo, PaiHangData } from '../../social/rankings/PaiHangData';
import { Popup } from '../popups/Popup';
import { showRecords } from '../records';
import { RankRow, type Standing } from './RankRow';
import { LIST, RankingPopupSkin } from './skins';

/** Height of the line with the rule. */
const RULE = 34;

/** A ranking to show. Its functions read `PaiHangData`, and run again whenever a ranking comes. */
export interface RankingView {
  title: Words;
  /** What the players are ranked by. It shows below the title. */
  rule?: Words;
  /** Headings of the columns. */
  heads: readonly [rank: Words, player: Words, value?: Words];
  rows(): readonly BillVo[];
  /** The player's own place. Undefined before the answer has come. */
  own(): BillVo | undefined;
  value(row: BillVo): string;
  /** A picture before each value. */
  icon?: string;
  /** A line below each name, such as what its place requires. */
  note?(rank: number): string;
  /** What a place brings. The value then stands below the name. */
  reward?(rank: number): string | undefined;
  /** Number of places to list, even if nobody holds them. Without it there are 50. */
  places?: number;
  /** Ranks beyond this one show as "1000+". */
  most?: number;
}

export interface RankingPopup extends Parts<typeof RankingPopupSkin> {}

/**
 * Shows the best players of a ranking, and the player's own place below them:
 *
 *     RankingPopup.instance.show({
 *       title: 1002300,
 *       heads: [1002349, 1002350],
 *       ...askRanking(Ranking.arena),
 *       value: (row) => String(row.value),
 *     });
 */
export class RankingPopup extends Popup {
  static override readonly skin = RankingPopupSkin;

  static get instance(): RankingPopup {
    return only(RankingPopup);
  }

  private shown: RankingView | undefined;

  constructor() {
    super();
    this.list.cellClass = RankRow;
  }

  protected override childrenCreated(): void {
    watch(this, PaiHangData.instance, 'update', this.showRanking);
  }

  show(view: RankingView): void {
    this.shown = view;
    this.title.text = lang(view.title);
    const heads = [this.head0, this.head1, this.head2];
    for (const [i, head] of heads.entries()) head.text = view.heads[i] ? lang(view.heads[i]) : '';
    this.rule.text = view.rule ? lang(view.rule) : '';
    const lower = view.rule ? RULE : 0;
    for (const head of heads) head.y = this.rule.y + lower;
    Object.assign(this.bar, { y: LIST.y + lower, height: LIST.height - lower, scrollV: 0 });
    this.open();
    this.showRanking();
  }

  private showRanking(): void {
    const { shown: view } = this;
    if (!view) return;
    const byRank = new Map(view.rows().map((row) => [Number(row.rank), row]));
    const places = Array.from({ length: view.places ?? 50 }, (_, i) => byRank.get(i + 1) ?? { rank: i + 1 });
    const standing = (row: Partial<BillVo>): Standing => {
      const value = row.name ? view.value(row as BillVo) : '';
      const { icon, most } = view;
      if (view.reward) return { row, value: '', note: value, reward: view.reward(row.rank ?? 0), most };
      return { row, value, icon, note: view.note?.(row.rank ?? 0), most };
    };
    showRecords(this.list, places.map(standing));
    const own = view.own();
    this.own.visible = !!own;
    if (own) this.own.data = standing(own);
  }
}
