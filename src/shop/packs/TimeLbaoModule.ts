import { TimeHdData } from '../../activity/TimeHdData';
import { lang } from '../../core/text/lang';
import { HubModule } from '../../ui/window/HubModule';
import { PACK_EVENTS } from '../TimeLbaoData';
import { pages } from './TimeLbaoPanel';

const NAMES = 1007801;

/** The packs that are sold for a few days, a tab for each kind that runs. */
export class TimeLbaoModule extends HubModule {
  protected override hasCurrencies = true;
  protected override onlyListed = true;

  constructor() {
    super();
    const events = TimeHdData.instance;
    this.tabs = PACK_EVENTS.map((kind, id) => ({
      id,
      label: () => lang(NAMES + id),
      icon: () => `264_json.264_tab${id + 1}`,
      listed: () => events.getBol1(kind),
      dot: () => events.setNote3(kind),
      page: () => pages[kind]!,
    }));
    this.topUi.title.source = 'wz_json.13';
  }
}
