/*
 * Supplies the hero page with one group per quality, while the base class handles tabs and
 * drawing. The answer to `ask` raises `update` in `TuJianData`, and that redraws the page.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { TuJianData } from './TuJianData';
import { TuJianRoleInfoEvent } from './TuJianEvents';
import { type HeroGroup, TuJianHeroRender } from './TuJianHeroRender';
import { TuJianPanel } from './TuJianPanel';

/** The best quality first. */
const QUALITIES = [4, 3, 2, 1];

/** All heroes of the game, grouped by quality. The sub-tabs filter them by country. */
export class TuJianHeroPanel extends TuJianPanel {
  /**
   * The place of a label is itself the country number passed to `getHero`, with 0 for all, so
   * reordering the labels would change what they filter.
   */
  protected override readonly subTabs = [1001194, 1001195, 1001196, 1001197, 1001198];

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = TuJianHeroRender;
    hear(this, TuJianData.instance, 'update', this.update);
  }

  protected override get isKnown() {
    // An empty list is truthy, so a player without heroes still gets the page.
    return !!TuJianData.instance.heroList;
  }

  protected override get count() {
    return TuJianData.instance.heroCount;
  }

  protected override groups(): HeroGroup[] {
    return QUALITIES.map((quality) => ({
      quality,
      heroes: TuJianData.instance.getHero(quality, this.selected),
    })).filter(({ heroes }) => heroes.length > 0);
  }

  protected override ask(): void {
    dispatch(new TuJianRoleInfoEvent());
  }
}
