import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** What the player hears when he has never stood so high before. */
export interface RankRise {
  curRank: number;
  hrank: number;
  gold: number;
}

/** The arenas. */
export class ArenaData extends Data {
  static get instance(): ArenaData {
    return only(ArenaData);
  }

  /** The player's place; 0: none yet. */
  curRank = 0;
  /** News of a rise that he has not seen yet. */
  zhlDate: RankRise | undefined;
  /** Whether he has lined up a defence, and how strong it is. */
  isShangzhen = 0;
  @watched fighting = 0;
  @watched countUpdate = 0;
}
