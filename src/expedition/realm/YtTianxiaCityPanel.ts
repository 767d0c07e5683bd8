/*
 * Lists the cities where the player holds a post, with counts and summed incomes. Opening the
 * panel shows what `YtTianxiaData` holds and asks the server for a fresh list, whose arrival
 * raises `cityschange` and so redraws everything. Taps on a row lead to defending the post or,
 * after a question, to giving it up.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { closest, type Parts } from '../../engine';
import { ask } from '../../ui/dialogs/ask';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { YtTianxiaCityPanelSkin } from './citySkins';
import { incomeText } from './incomeText';
import { defend } from './realmBattles';
import { YtTianxiaCityRender } from './YtTianxiaCityRender';
import { cityRow, isVillage, type Post, YtTianxiaData } from './YtTianxiaData';
import { YtTianxiaCityChxEvent, YtTianxiaEndEvent } from './YtTianxiaEvents';

const [VILLAGES, CITIES, TOTAL, SO_MANY] = [1009320, 1009321, 1009322, 1009323];
const GIVE_UP = 1009342;
/**
 * The id of the tuning value that is filled into the question before a post is given up.
 */
const PAUSE = 554;

export interface YtTianxiaCityPanel extends Parts<typeof YtTianxiaCityPanelSkin> {}

/** The cities where the player holds a post, and the sum of their incomes. */
export class YtTianxiaCityPanel extends UIComponent {
  static override readonly skin = YtTianxiaCityPanelSkin;

  private readonly realm = YtTianxiaData.instance;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.touchThrough = true;
    this.list.cellClass = YtTianxiaCityRender;
    // One listener serves all rows: `closest` climbs from the tapped part to its cell. Taps
    // outside a cell, or on one without data, do nothing.
    this.list.on('tap', ({ target }) => {
      const cell = closest(target, YtTianxiaCityRender);
      if (!cell?.vo) return;
      if (cell.zhfbtn.contains(target)) defend(cell.vo);
      else if (cell.fqibtn.contains(target)) this.giveUp(cell.vo);
    });
    // `update` matters too, because the guild bonus depends on the other officers of a city, who
    // can change while the player's own posts stay the same.
    watch(this, this.realm, ['cityschange', 'update'], this.showCities);
  }

  override create(): void {
    super.create();
    dispatch(new YtTianxiaCityChxEvent());
  }

  private showCities(): void {
    const { ownCities: posts } = this.realm;
    showRecords(this.list, posts, this.none);
    this.noneLb.visible = posts.length === 0;
    const villages = posts.filter(({ row }) => isVillage(cityRow(row.city_id))).length;
    const count = (kind: number, many: number) => `${lang(kind)}：${lang(SO_MANY, many)}`;
    this.cityLb.text = count(CITIES, posts.length - villages);
    this.villageLb.text = count(VILLAGES, villages);
    this.showTotal(posts);
  }

  private showTotal(posts: readonly Post[]): void {
    // Sums amounts whatever they consist of and borrows the icon of the first thing found, so it
    // relies on all posts paying the same kinds. Incomes of 100 + 20 and 50 + 0 give 170.
    const incomes = posts.map((post) => this.realm.income(post));
    const firsts = incomes.reduce((sum, { amount, bonus }) => sum + amount + bonus, 0);
    const seconds = incomes.reduce((sum, { second }) => sum + (second?.num ?? 0), 0);
    const first = incomes.find((income) => income.first)?.first;
    const second = incomes.find((income) => income.second)?.second;
    // Without a first income its line hides itself, so the label has to carry the zero.
    this.totalLb.text = `${lang(TOTAL)}：${first ? '' : incomeText(0)}`;
    this.first.show(first, incomeText(firsts));
    this.second.show(second, incomeText(seconds));
  }

  /**
   * The post stays listed until the server has agreed; then `delOffice` removes it.
   */
  private giveUp({ row }: Post): void {
    ask(lang(GIVE_UP, tuning(PAUSE)), { ok: () => dispatch(new YtTianxiaEndEvent({ officialId: row.id })) });
  }
}
