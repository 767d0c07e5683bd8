/*
 * Asks for the best servers on `create` and fills the list when `peakUpdate` reports a change. The
 * list and the separate row for the player's server are both read from `CountryWarData`, so the
 * answer needs no other path to the panel.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { CountryWarData } from './CountryWarData';
import { CountryWarPeakEvent } from './CountryWarEvents';
import { CountryWarPeakRender } from './CountryWarPeakRender';
import { CountryWarPeakPanelSkin } from './skins';

export interface CountryWarPeakPanel extends Parts<typeof CountryWarPeakPanelSkin> {}

/** The best servers of all seasons, with the player's own server below them. */
export class CountryWarPeakPanel extends UIComponent {
  static override readonly skin = CountryWarPeakPanelSkin;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CountryWarPeakRender;
    watch(this, CountryWarData.instance, 'peakUpdate', this.showServers);
  }

  override create(): void {
    super.create();
    dispatch(new CountryWarPeakEvent());
  }

  private showServers(): void {
    const { peakList, myCountryVo } = CountryWarData.instance;
    showRecords(this.list, peakList, this.none);
    // The player's server may have no entry. The row is then hidden, whether or not the list above
    // has records.
    this.own.visible = !!myCountryVo;
    this.own.data = myCountryVo;
  }
}
