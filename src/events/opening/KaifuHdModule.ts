import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';
import { OpeningTab } from './KaifuHdData';

const { recruits, days, races, packs, topUps } = OpeningTab;

/** The window for the events in the server's first days. Each running event has its own page. */
export class KaifuHdModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_KAIFUHUODONG, 'wz_json.13', [recruits, days, races, packs, topUps]);
  }
}
