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

/** The pages of the window of the first days, as links name them. */
export enum OpeningTab {
  recruits,
  days,
  races,
  packs = 5,
  topUps,
}

/** The seven days of tasks. */
export const SEVEN_DAYS_KIND = 201;
const DAYS = 7;

/** A player in a race. */
export interface Racer {
  rank: number;
  name: string;
  /** What he is ranked by: his power, his stage, his floor. */
  value: number;
  lv: number;
  /** His portrait, and his title. */
  playPic: number;
  playPicFrame: number;
}

interface Standing {
  /** The best first. */
  list: readonly Racer[];
  own?: Racer;
  /** When it came, in ms of the server's clock. */
  at: number;
}

/** The events of the server's first days. */
export class KaifuHdData extends Data {
  static get instance(): KaifuHdData {
    return only(KaifuHdData);
  }

  /** Rises with each race that has come. */
  @watched timeUpdate1 = 0;
  private readonly races: Partial<Record<Race, Standing>> = {};

  /** A race as it came last; nothing before. */
  raceOf(race: Race): Standing | undefined {
    return this.races[race];
  }

  /** Takes in a race. The last entry is the player's own. Before anybody has begun there is none. */
  takeRace(race: Race, entries: readonly Racer[]): void {
    this.races[race] = { list: entries.slice(0, -1), own: entries[entries.length - 1], at: serverNow() };
    this.timeUpdate1++;
  }

  /** Has each race asked for anew when it next shows. */
  outdateRaces(): void {
    for (const standing of Object.values(this.races)) standing.at = 0;
  }

  /** Which of the seven days it is, the first being 1; later than the seventh when they are over. */
  get day(): number {
    const left = ActivityData.instance.getLastTime(TimeHdData.instance.idOf({ kind: SEVEN_DAYS_KIND }));
    return DAYS - Math.floor(left / DAY);
  }

  /** Whether the player gets to the window, and it has something to show. */
  getBolAll(): boolean {
    return FunVo.isOpen(Fun.opening) && hasPages(Constants.UI_ID_KAIFUHUODONG);
  }

  /** Whether something waits there. What was topped up lights its own tab alone. */
  setNoteAll(): boolean {
    return pagesOf(Constants.UI_ID_KAIFUHUODONG).some(
      (page) => page.tab !== OpeningTab.topUps && isListed(page) && !!page.dot?.(),
    );
  }
}
