/*
 * Shows the rank rewards of one race at a time in a popup, with a row of sub-tabs to change the
 * race. A tap on a tab and each call of `show` go through the same method, which redraws tabs and
 * list. The last place stays in a field, so the popup reopens on it.
 */
import { bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { BandRow } from '../../../ui/rankings/BandRow';
import { showRecords } from '../../../ui/records';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { races } from './races';
import { KaifuHd2Children1Skin } from './skins';

export interface KaifuHd2Children1Panel extends Parts<typeof KaifuHd2Children1Skin> {}

/** The rewards for the ranks of each race. */
export class KaifuHd2Children1Panel extends Popup {
  static override readonly skin = KaifuHd2Children1Skin;

  static get instance(): KaifuHd2Children1Panel {
    return only(KaifuHd2Children1Panel);
  }

  private chosen = 0;

  constructor() {
    super();
    this.list.cellClass = BandRow;
    onSubTab(this.list0, (place) => this.turnTo(place));
  }

  show(): void {
    this.turnTo(this.chosen);
    this.open();
  }

  private turnTo(place: number): void {
    this.chosen = place;
    const names = races.map(({ name }) => name);
    showSubTabs(this.list0, names, place);
    this.bar.scrollV = 0;
    // `place` is an index into `races`, so the tabs must keep that order: place 2 is power, with
    // bands 801.
    showRecords(this.list, bandsOf(races[place]!.bands));
  }
}
