import { Module } from '../../ui/window/Module';
import { CountryGhPanel } from '../members/CountryGhPanel';
import { CountryGXPanel } from './CountryGXPanel';
import { CountryJxData } from './CountryJxData';
import { CountryLvPanel } from './CountryLvPanel';
import { CountryPhPanel } from './CountryPhPanel';

/** The guild's affairs: what its members give, its levels, who is in it, and who has the most honour. */
export class CountryDaTModule extends Module {
  protected override background = 'room_guild_jpg';

  constructor() {
    super();
    this.dataList = [
      { idx: 0, txt: 1008436, page: () => CountryGXPanel, dot: () => CountryJxData.instance.setNote3() },
      { idx: 1, txt: 1008437, page: () => CountryLvPanel, dot: () => CountryJxData.instance.setNote1() },
      { idx: 2, txt: 1008438, page: () => CountryGhPanel },
      { idx: 3, txt: 1008439, page: () => CountryPhPanel },
    ];
    this.topUi.title.source = 'wz_json.50';
  }
}
