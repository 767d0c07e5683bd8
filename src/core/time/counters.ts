import { ArenaData } from '../../arena/ArenaData';
import { BanquetData } from '../../bonds/banquet/BanquetData';
import { JiBanData } from '../../bonds/JiBanData';
import { BossData } from '../../campaign/BossData';
import { CopyData } from '../../campaign/CopyData';
import { TowerData } from '../../challenge/TowerData';
import { CrossServiceData } from '../../contest/CrossServiceData';
import { ChinaHdData } from '../../events/seasonal/ChinaHdData';
import { SummerHdData } from '../../events/seasonal/SummerHdData';
import { MaoXianData } from '../../expedition/MaoXianData';
import { YewaiData } from '../../expedition/YewaiData';
import { YtTianxiaData } from '../../expedition/YtTianxiaData';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { BackyardData } from '../../market/BackyardData';
import { ShenMiShopData } from '../../shop/ShenMiShopData';
import { WelfareData } from '../../tasks/WelfareData';
import type { Data } from '../mvc/Data';

/** What the client keeps counts of, and whose screens show them. */

type Raise = () => void;
interface Shown {
  /** The server told the counter. */
  told?: Raise;
  /** The player bought more. */
  bought?: Raise;
}

/** Raises change counters of a data object, so that the screens that watch them draw anew. */
function raise<D extends Data>(get: () => D, ...counters: (keyof D)[]): Raise {
  return () => {
    const data = get() as Record<keyof D, number>;
    for (const counter of counters) data[counter]++;
  };
}

const both = (shown: Raise): Shown => ({ told: shown, bought: shown });
const all =
  (...shown: Raise[]): Raise =>
  () => {
    for (const one of shown) one();
  };
const redDots = raise(() => HongDianData.instance, 'update');

export const PERMISSIONS: Partial<Record<number, Shown>> = {
  /** All-people boss. */
  100: {
    told: raise(() => BossData.instance, 'numChange', 'numChange1'),
    bought: raise(() => BossData.instance, 'numChange1'),
  },
  /** Tower. */
  101: both(raise(() => TowerData.instance, 'numUpdate')),
  /** Courtyard. */
  103: { bought: raise(() => BackyardData.instance, 'updateMain') },
  /** The three games of the market. */
  104: both(raise(() => BossData.instance, 'numChange')),
  106: both(raise(() => BossData.instance, 'numChange')),
  107: both(raise(() => BossData.instance, 'numChange')),
  /** Bond banquets. */
  108: both(raise(() => BanquetData.instance, 'numupdate')),
  /** Guild trial: revives and bosses. */
  109: both(raise(() => CountryData.instance, 'numChange')),
  110: both(raise(() => CountryData.instance, 'numChange')),
  /** Caravans. */
  111: both(raise(() => BossData.instance, 'numChange')),
  /** Realm campaign. */
  112: both(raise(() => YtTianxiaData.instance, 'numChange')),
  /** Bond battles. */
  113: both(
    all(
      raise(() => JiBanData.instance, 'numChange'),
      raise(() => BossData.instance, 'numChange'),
    ),
  ),
  /** The fortune cat. */
  116: both(
    all(
      raise(() => WelfareData.instance, 'welfare5Update'),
      redDots,
    ),
  ),
};

/** The daily dungeons, told together. */
export const DUNGEONS = [1, 2, 3, 4];
/** Selection fights across servers: bought by a request of their own. */
export const SELECTION = 18;
/** Adventure energy and guild work: what is bought is strength, not attempts. */
export const ENERGY = 20;
export const WORK = 22;

const dungeons = both(raise(() => CopyData.instance, 'update'));

export const VIP_POWERS: Partial<Record<number, Shown>> = {
  1: dungeons,
  2: dungeons,
  3: dungeons,
  4: dungeons,
  /** World boss. */
  6: {
    told: all(
      raise(() => BossData.instance, 'worldupdate'),
      raise(() => HongDianData.instance, 'iconUpdate'),
    ),
    bought: all(
      raise(() => BossData.instance, 'worldChangeupdate'),
      redDots,
    ),
  },
  /** Quick fight. */
  7: { told: raise(() => RoleData.instance, 'quickChange') },
  9: { bought: redDots },
  17: { bought: redDots },
  /** Arenas. */
  10: both(raise(() => ArenaData.instance, 'countUpdate')),
  11: both(raise(() => ArenaData.instance, 'countUpdate')),
  /** Mines. */
  12: {
    told: raise(() => YewaiData.instance, 'update'),
    bought: all(
      raise(() => YewaiData.instance, 'countpdate'),
      redDots,
    ),
  },
  [SELECTION]: both(raise(() => CrossServiceData.instance, 'buyupdate')),
  /** Special shops. */
  19: { told: raise(() => ShenMiShopData.instance, 'update') },
  [ENERGY]: {
    told: raise(() => MaoXianData.instance, 'update'),
    bought: all(
      raise(() => MaoXianData.instance, 'numchangeupdate'),
      redDots,
    ),
  },
  /** Gifts to friends. */
  21: { told: raise(() => MaoXianData.instance, 'liwupdate') },
  [WORK]: { bought: redDots },
  /** Guild trial. */
  23: both(raise(() => CountryData.instance, 'trailUpdate')),
  24: both(raise(() => SummerHdData.instance, 'buzhNum')),
  25: {
    told: raise(() => YewaiData.instance, 'shlUpdate'),
    bought: raise(() => YewaiData.instance, 'numUpdate'),
  },
  /** Glory dungeon. */
  26: both(raise(() => CopyData.instance, 'update1')),
  27: {
    told: raise(() => ChinaHdData.instance, 'update'),
    bought: raise(() => ChinaHdData.instance, 'tiaozhNum'),
  },
  /** Destiny board. */
  28: both(raise(() => YewaiData.instance, 'destinyTimesChange')),
};
