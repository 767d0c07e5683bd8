/*
 * Lists the rewards of one type from the configuration table. `show` picks the title, filters and
 * sorts the rows, and each cell then draws either a place or a named achievement. The filter and
 * the cell belong together: the cell relies on the filter to let through only achievements that
 * have a name.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRank } from '../../ui/ranks';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { CountryWarDefinition, type CountryWarVo, Period } from './CountryWarDefinition';
import { CountryWarRewardPanelSkin, CountryWarRewardRenderSkin } from './popupSkins';

/** Titles of the two lists, for servers and for players. */
const TITLES = [1006541, 1006542];
/** Names of the rewards for achievements by type, and how many places have a reward of their own. */
const NAMES: Record<number, number> = { 5: 1006544, 6: 1006545, 7: 1006540 };
const PLACES = 4;

/**
 * Places up to 4 pass. Other rows pass only if their type is a key of `NAMES`, so type 6 is listed
 * and type 8 is not.
 */
const isShown = ({ period_type, reward_type }: CountryWarVo) =>
  period_type === Period.place ? reward_type <= PLACES : reward_type in NAMES;

export interface CountryWarRewardRender extends Parts<typeof CountryWarRewardRenderSkin> {}

/** The reward for a place, or for an achievement. */
export class CountryWarRewardRender extends ListRenderer<CountryWarVo> {
  static override readonly skin = CountryWarRewardRenderSkin;

  protected override draw({ period_type, reward_type, reward }: CountryWarVo): void {
    const isPlace = period_type === Period.place;
    // An achievement is passed as rank 0, so its name appears where a place would show its rank.
    showRank(this.pic, this.lb, isPlace ? reward_type : 0, {
      none: isPlace ? '' : lang(NAMES[reward_type]!),
    });
    showRewards(this.rewards, reward);
  }
}

export interface CountryWarRewardPanel extends Parts<typeof CountryWarRewardPanelSkin> {}

/** The rewards of the war. */
export class CountryWarRewardPanel extends Popup {
  static override readonly skin = CountryWarRewardPanelSkin;

  static get instance(): CountryWarRewardPanel {
    return only(CountryWarRewardPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CountryWarRewardRender;
  }

  show(type: 1 | 2): void {
    this.title.text = lang(TITLES[type - 1]!);
    // Both types use the same scroller, so the position left by one list would carry over to the
    // other.
    this.bar.scrollV = 0;
    const rows = CountryWarDefinition.instance.by('type', type).filter(isShown);
    // `filter` returns a new array, so the sorting leaves the table's own order alone. Rows are
    // ordered by period first, and by reward type within a period.
    showRecords(
      this.list,
      rows.sort((a, b) => a.period_type - b.period_type || a.reward_type - b.reward_type),
    );
    this.open();
  }
}
