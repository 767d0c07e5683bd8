import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';
import { OpeningTab } from './KaifuHdData';

const { recruits, days, races, packs, topUps } = OpeningTab;

/** The events of the server's first days: all that run just now, each on a page of its own. */
export class KaifuHdModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_KAIFUHUODONG, [recruits, days, races, packs, topUps]);
    this.topUi.title.source = 'wz_json.13';
    this.topUi.img.width = 240;
  }
}
