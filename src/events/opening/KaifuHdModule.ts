import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';
import { OpeningTab } from './KaifuHdData';

const { recruits, days, races, packs, topUps } = OpeningTab;

/** The events of the server's first days: all that run just now, each on a page of its own. */
export class KaifuHdModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_KAIFUHUODONG, 'wz_json.13', [recruits, days, races, packs, topUps]);
  }
}
