import { Data, watched } from '../core/mvc/Data';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import type { UnitVo } from '../core/tables/UnitVo';
import { only } from '../core/util/only';

/** News that the player has reached their best place so far. */
export interface RankRise {
  /** The new place, and the best one before. */
  curRank: number;
  hrank: number;
  gold: number;
}

/** A player on the ladder or in the graded arena. */
export interface ArenaRankVo {
  pid: number | string;
  name: string;
  /** 0: none. */
  rank: number;
  fighting: number;
  pictureId?: number;
  level?: number;
  title?: number;
  /** Whether this player does not fight today. */
  lable?: boolean | number;
  /** The defending heroes by place, 1 to 10. */
  posHeroIdMap?: Record<string, { heroId: number; modelId?: number }>;
}

/** A player of the graded arena. */
export interface GradedVo extends ArenaRankVo {
  gradingId: number;
  star: number;
  /** 0: the player can be fought now. */
  status?: number;
}

export interface ArenaReply {
  curRank?: number;
  battleStatusType?: number;
  fighting?: number;
  gladiators?: readonly ArenaRankVo[];
}

export interface StepReply {
  gradingId: number;
  star: number;
  starScore: number;
  zone: number;
  zoneRange: string;
  ranks?: readonly GradedVo[];
  challenges?: readonly GradedVo[];
}

/** The last place that is shown as a number. */
export const LAST_PLACE = 2000;

const PLACES = 10;
/** How many players the list of the graded arena has. */
const LISTED = 3;

/** The ladder, on which players rise by beating better ones, and the graded arena. */
export class ArenaData extends Data {
  static get instance(): ArenaData {
    return only(ArenaData);
  }

  /** The player's place; 0: none yet. */
  curRank = 0;
  /** Today's opponents, the best first. */
  gladiators: readonly ArenaRankVo[] = [];
  /** The opponent whom the player has challenged. `gladiators` may have changed since. */
  rival: ArenaRankVo | undefined;
  /** Rises when the server has sent the ladder. */
  @watched update = 0;
  /** News of a rise that the player has not seen yet. */
  @watched zhlDate: RankRise | undefined = undefined;
  /** Whether the player has set up a defence, and its power. */
  isShangzhen = 0;
  @watched fighting = 0;
  @watched countUpdate = 0;

  /** The player's grade, with its stars and points. 0 before the server has sent them. */
  gradingId = 0;
  star = 0;
  starScore = 0;
  /** Number of the player's zone, whose players have about the same power, and its range of power: "1000;2000". */
  zone = 0;
  zoneRange = '';
  ranks: readonly GradedVo[] = [];
  challenges: readonly GradedVo[] = [];
  @watched stepUpdate = 0;
  /** Whether the player has reached a higher grade, and has yet to read about it. */
  hasRisen = false;

  setArena({ curRank = 0, battleStatusType = 0, fighting = 0, gladiators = [] }: ArenaReply): void {
    this.curRank = curRank;
    this.isShangzhen = battleStatusType;
    this.fighting = fighting;
    this.gladiators = [...gladiators].sort((a, b) => a.rank - b.rank);
    this.update++;
  }

  setStep({ ranks = [], challenges = [], ...standing }: StepReply): void {
    this.hasRisen ||= this.gradingId > 0 && standing.gradingId > this.gradingId;
    const { gradingId, star, starScore, zone, zoneRange } = standing;
    Object.assign(this, { gradingId, star, starScore, zone, zoneRange, challenges });
    this.ranks = ranks.filter(({ rank }) => rank <= LISTED);
    this.stepUpdate++;
  }
}

/** A player's defending heroes, by place. */
export function defendersOf({ posHeroIdMap = {} }: ArenaRankVo): (UnitVo | undefined)[] {
  return Array.from({ length: PLACES }, (_, i) => {
    const { heroId = 0, modelId = 0 } = posHeroIdMap[i + 1] ?? {};
    if (!heroId) return undefined;
    return Object.assign(UnitDefinition.instance.getHero(heroId), { model: modelId });
  });
}
