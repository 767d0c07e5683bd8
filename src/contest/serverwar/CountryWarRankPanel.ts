/*
 * Shows two rankings on one page, each list with its own cell class. `create` asks for the
 * rankings, and `showRanks` draws everything again from `CountryWarData` when either `rankUpdate`
 * or `update` changes. Both signals are needed, because the two texts for empty lists depend on
 * different counters.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { CountryWarData } from './CountryWarData';
import { CountryWarRankEvent } from './CountryWarEvents';
import { CountryWarRankRender } from './CountryWarRankRender';
import { CountryWarRankRender1 } from './CountryWarRankRender1';
import { CountryWarRankPanelSkin } from './skins';

export interface CountryWarRankPanel extends Parts<typeof CountryWarRankPanelSkin> {}

/** The ranking of the servers, and the ranking of the players below it. */
export class CountryWarRankPanel extends UIComponent {
  static override readonly skin = CountryWarRankPanelSkin;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.servers.cellClass = CountryWarRankRender1;
    this.list.cellClass = CountryWarRankRender;
    watch(this, CountryWarData.instance, ['rankUpdate', 'update'], this.showRanks);
  }

  override create(): void {
    super.create();
    dispatch(new CountryWarRankEvent());
  }

  private showRanks(): void {
    const { season, countryRankList, roleRankList, update, rankUpdate } = CountryWarData.instance;
    // Without a season the ribbons and their titles are both left out.
    this.silk0.visible = this.silk1.visible = !!season;
    this.season0.text = season ? lang(1006533, season) : '';
    this.season1.text = season ? lang(1006557, season) : '';
    showRecords(this.servers, countryRankList);
    // The servers wait for `update` and the players for `rankUpdate`. Neither list is handled as
    // empty before its own counter is above 0.
    this.none0.visible = update > 0 && countryRankList.length === 0;
    showRecords(this.list, roleRankList, rankUpdate > 0 ? this.none : undefined);
  }
}
