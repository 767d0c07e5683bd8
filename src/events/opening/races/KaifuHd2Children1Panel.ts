import { bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { BandRow } from '../../../ui/rankings/BandRow';
import { onRecordTap, showRecords } from '../../../ui/records';
import { BagRender, type SubTab } from '../../../ui/window/BagRender';
import { races } from './races';
import { KaifuHd2Children1Skin } from './skins';

export interface KaifuHd2Children1Panel extends Parts<typeof KaifuHd2Children1Skin> {}

/** What the places in each of the races bring. */
export class KaifuHd2Children1Panel extends Popup {
  static override readonly skin = KaifuHd2Children1Skin;

  static get instance(): KaifuHd2Children1Panel {
    return only(KaifuHd2Children1Panel);
  }

  private chosen = 0;

  constructor() {
    super();
    this.list0.cellClass = BagRender;
    this.list.cellClass = BandRow;
    onRecordTap(this.list0, (_: SubTab, { itemIndex }) => this.turnTo(itemIndex));
  }

  show(): void {
    this.turnTo(this.chosen);
    this.open();
  }

  private turnTo(place: number): void {
    this.chosen = place;
    const signs = races.map(({ name }, i) => ({ txt: name, selected: i === place, dot: false }));
    showRecords(this.list0, signs);
    this.bar.scrollV = 0;
    showRecords(this.list, [...bandsOf(races[place]!.bands)]);
  }
}
