import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Module } from '../../ui/window/Module';
import { CountryWarController } from './CountryWarController';
import { CountryWarData } from './CountryWarData';
import { CountryWarEvent } from './CountryWarEvents';

const MAP = 0;

/** The war between servers: its map, the rankings, the hall of fame, and the best servers of all time. */
export class CountryWarModule extends Module {
  protected override background = 'room_court_jpg';

  constructor() {
    super();
    CountryWarController.listen();
    const war = CountryWarData.instance;
    this.topUi.title.source = 'wz_json.58';
    this.dataList = [
      {
        idx: MAP,
        txt: '国战',
        background: '248_map_jpg',
        page: () => import('./CountryWarPanel').then((m) => m.CountryWarPanel),
        dot: () => war.canSignUp(),
      },
      {
        idx: 1,
        txt: 1006532,
        page: () => import('./CountryWarRankPanel').then((m) => m.CountryWarRankPanel),
      },
      {
        idx: 2,
        txt: 1006547,
        page: () => import('./CountryWarHall').then((m) => m.CountryWarHall),
        dot: () => war.hasLikes(),
      },
      {
        idx: 3,
        txt: 1006553,
        page: () => import('./CountryWarPeakPanel').then((m) => m.CountryWarPeakPanel),
      },
    ];
  }

  /**
   * The map always loads the war. The other tabs need to know which servers take part, if the map has not been open.
   */
  override showPanel(): void {
    const { countryList } = CountryWarData.instance;
    if (this.tab !== MAP && countryList.length === 0) dispatch(new CountryWarEvent());
  }
}
