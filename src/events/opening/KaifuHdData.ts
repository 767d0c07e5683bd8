import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Constants } from '../../core/Constants';
import { Data, watched } from '../../core/mvc/Data';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { DAY } from '../../core/time/units';
import { only } from '../../core/util/only';
import { hasPages, isListed, pagesOf } from '../../ui/window/HubPageVo';
import type { Race } from './KaifuHdEvents';

/** The tabs in the window of the opening events. Links use these numbers. */
export enum OpeningTab {
  recruits,
  days,
  races,
  packs = 5,
  topUps,
}

/** Kind of the event with seven days of tasks. */
export const SEVEN_DAYS_KIND = 201;
const DAYS = 7;

/** A player in one of the races. */
export interface Racer {
  rank: number;
  name: string;
  /** The value that decides the rank: power, campaign stage or tower floor. */
  value: number;
  lv: number;
  /** Ids of the player's portrait and title. */
  playPic: number;
  playPicFrame: number;
}

interface Standing {
  /** Best player first. */
  list: readonly Racer[];
  own?: Racer;
  /** When the list was received, in ms of the server's clock. */
  at: number;
}

/** State of the events in the server's first days. */
export class KaifuHdData extends Data {
  static get instance(): KaifuHdData {
    return only(KaifuHdData);
  }

  /** Rises whenever a race is received. */
  @watched timeUpdate1 = 0;
  private readonly races: Partial<Record<Race, Standing>> = {};

  /** The last known standings of a race, or undefined if none were received. */
  raceOf(race: Race): Standing | undefined {
    return this.races[race];
  }

  /**
   * Stores the standings of a race. The last entry is the player's own. The list is empty until somebody takes part.
   */
  takeRace(race: Race, entries: readonly Racer[]): void {
    this.races[race] = { list: entries.slice(0, -1), own: entries[entries.length - 1], at: serverNow() };
    this.timeUpdate1++;
  }

  /** Marks all races as outdated, so that each is requested again when it is next shown. */
  outdateRaces(): void {
    for (const standing of Object.values(this.races)) standing.at = 0;
  }

  /** Current day of the seven-day event, counted from 1. Higher than 7 once the event is over. */
  get day(): number {
    const left = ActivityData.instance.getLastTime(TimeHdData.instance.idOf({ kind: SEVEN_DAYS_KIND }));
    return DAYS - Math.floor(left / DAY);
  }

  /** Whether the window of the opening events can be opened and has pages. */
  getBolAll(): boolean {
    return FunVo.isOpen(Fun.opening) && hasPages(Constants.UI_ID_KAIFUHUODONG);
  }

  /** Whether the icon of the window has a red dot. Top-up rewards only light the dot on their own tab. */
  setNoteAll(): boolean {
    return pagesOf(Constants.UI_ID_KAIFUHUODONG).some(
      (page) => page.tab !== OpeningTab.topUps && isListed(page) && !!page.dot?.(),
    );
  }
}
