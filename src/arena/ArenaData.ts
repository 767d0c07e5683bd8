import { Data, watched } from '../core/mvc/Data';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import type { UnitVo } from '../core/tables/UnitVo';
import { only } from '../core/util/only';

/** What the player hears when he has never stood so high before. */
export interface RankRise {
  /** Where he stands now, and where he stood at best until then. */
  curRank: number;
  hrank: number;
  gold: number;
}

/** A player of the arenas. */
export interface ArenaRankVo {
  pid: number | string;
  name: string;
  /** 0: none. */
  rank: number;
  fighting: number;
  pictureId?: number;
  level?: number;
  title?: number;
  /** He does not fight today. */
  lable?: boolean | number;
  /** Who defends him, by their places, 1 to 10. */
  posHeroIdMap?: Record<string, { heroId: number; modelId?: number }>;
}

/** A player of the graded arena. */
export interface GradedVo extends ArenaRankVo {
  gradingId: number;
  star: number;
  /** 0: he can be fought now. */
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

/** The last place that has a number. */
export const LAST_PLACE = 2000;

const PLACES = 10;
/** So many stand on the board of the graded arena. */
const LISTED = 3;

/** The ladder, which everybody climbs by beating somebody better, and the graded arena. */
export class ArenaData extends Data {
  static get instance(): ArenaData {
    return only(ArenaData);
  }

  /** The player's place; 0: none yet. */
  curRank = 0;
  /** Whom he meets today, the best first. */
  gladiators: readonly ArenaRankVo[] = [];
  /** Whom the player has challenged: others may be offered by now. */
  rival: ArenaRankVo | undefined;
  /** Rises when the server has told of them. */
  @watched update = 0;
  /** News of a rise that he has not seen yet. */
  @watched zhlDate: RankRise | undefined = undefined;
  /** Whether he has lined up a defence, and how strong it is. */
  isShangzhen = 0;
  @watched fighting = 0;
  @watched countUpdate = 0;

  /** His grade, its stars and its points; 0 before the server has told. */
  gradingId = 0;
  star = 0;
  starScore = 0;
  /** He meets players of his strength: the number of their zone, and from which power to which, "1000;2000". */
  zone = 0;
  zoneRange = '';
  ranks: readonly GradedVo[] = [];
  challenges: readonly GradedVo[] = [];
  @watched stepUpdate = 0;
  /** To a higher grade, and has not been told yet. */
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

/** Who defends a player, by his place in the line-up. */
export function defendersOf({ posHeroIdMap = {} }: ArenaRankVo): (UnitVo | undefined)[] {
  return Array.from({ length: PLACES }, (_, i) => {
    const { heroId = 0, modelId = 0 } = posHeroIdMap[i + 1] ?? {};
    if (!heroId) return undefined;
    return Object.assign(UnitDefinition.instance.getHero(heroId), { model: modelId });
  });
}
