import { Module } from '../../ui/window/Module';
import { CountryGhPanel } from '../members/CountryGhPanel';

/** The guild's affairs: who is in it. */
export class CountryDaTModule extends Module {
  protected override background = 'room_council_jpg';

  constructor() {
    super();
    this.dataList = [{ idx: 0, txt: 1008438, page: () => CountryGhPanel }];
    this.topUi.title.source = 'wz_json.50';
    this.topUi.img.width = 240;
  }
}
