import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { serverNow } from '../../core/time/serverNow';
import { HOUR } from '../../core/time/units';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { ServiceDefinition } from '../../login/ServiceDefinition';
import { CountryWarReportEvent } from './CountryWarEvents';

export type Id = number | string;

/** Stages of a round. The server says when the next one begins. */
export enum WarStage {
  signUp = 1,
  preparing = 2,
  fighting = 3,
  over = 4,
}

/** When each stage ends, in ms after the start of the round. */
const ENDS = [19 * HOUR, 20 * HOUR, 20.5 * HOUR];

/** Rounds of a season, and match-ups in each round. */
export const ROUNDS = 3;
export const PAIRS = 2;

/** A server that takes part. */
export interface CountryVo {
  id: number;
  name: string;
  /** The server's place. In the list of the best servers, 0 means that it has none. */
  rank: number;
  score: number;
  avgFighting: number;
  /** Fights that the server has won, and all its fights. */
  winCnt: number;
  totalCnt: number;
}

/** A match-up: two servers that fight each other. */
export interface CountryFightVo {
  teamId: number;
  atkCountryId: number;
  defCountryId: number;
  /** The server that has won, and the best player. */
  winCountryId?: number;
  mvpPid?: Id;
}

/** What a player has done in a fight. */
export interface Fought {
  pid: Id;
  killNum: number;
  dmg: number;
}

/** A fight between two players of a match-up. */
export interface CountryTeamVo {
  /** Number of the fight, from 1. */
  idx: number;
  atk?: Fought;
  def?: Fought;
  winPid: Id;
  reportId: Id;
  /** How long the fight shows, in ms. */
  runTime: number;
}

/** A player who fights for their server. */
export interface CountryRankVo {
  pid: Id;
  name: string;
  fighting: number;
  /** Id of the portrait. */
  picture: number;
  countryId: number;
  level?: number;
  vip?: number;
  /** The player's number in the order of the fights. */
  seqNum?: number;
  rank?: number;
  dmg?: number;
  kill?: number;
  /** How often the player was the best of a match-up. */
  mvp?: number;
  mvpNum?: number;
  hallOfFameRnk?: number;
  like?: number;
}

/** How a fight shows in the list. */
export enum FightState {
  ahead = 1,
  live = 3,
  over = 4,
}

/** How many fights are listed around the one that is watched. */
const WINDOW = 5;

/** The war between servers: the match-ups, the stage of the round, and the fight that the player watches. */
export class CountryWarData extends Data {
  static get instance(): CountryWarData {
    return only(CountryWarData);
  }

  /**
   * These rise when the server has sent the war, its stage, the players of a server, the fights of a match-up, the
   * rankings, the hall of fame, or the best servers.
   */
  @watched update = 0;
  @watched stageChange = 0;
  @watched countryChange = 0;
  @watched teamsGroupChange = 0;
  @watched rankUpdate = 0;
  @watched hallUpdate = 0;
  @watched peakUpdate = 0;

  season = 0;
  /** The present round of the season, from 1, and the round on the map. */
  round = 0;
  showRound = 0;
  /** When each round begins, in ms. */
  roundTime: number[] = [];
  /** Id of the player's own server. */
  curCountryId = 0;
  @watched stage: WarStage | 0 = 0;
  /** Whether the player has been called to the fights. */
  hasCalled = false;
  /** The player's number in the order of the fights; 0: they have not signed up. */
  @watched seqNum = 0;
  /** How many likes the player can still give, and whether there is anybody to like. */
  @watched like = 0;
  canLike = false;

  /** The servers, sorted by id. The map has them in this order. */
  countryList: CountryVo[] = [];
  /** The match-ups, two for each round. If a round has fewer, a place is empty. */
  teamList: (CountryFightVo | undefined)[] = [];
  /** The players of one server who have signed up. */
  countryInfo: CountryRankVo[] = [];
  roleRankList: CountryRankVo[] = [];
  /** The players in the hall of fame. An empty seat has the id 0. */
  hallList: CountryRankVo[] = [];
  myMvp = 0;
  myRank = 0;
  peakList: CountryVo[] = [];
  myCountryVo: CountryVo | undefined;

  /** The match-up whose fights are loaded. */
  teamId: Id = 0;
  fightTeamGroup: CountryTeamVo[] = [];
  /** The players in these fights by id, and the ids of each side in the order in which they fight. */
  roleList: Partial<Record<string, CountryRankVo>> = {};
  atkIds: Id[] = [];
  defIds: Id[] = [];

  /** Number and report of the fight that is watched, and the fights listed around it. */
  @watched midIdx = 0;
  midReportId: Id = 0;
  report5: CountryTeamVo[] = [];

  /** The servers, the best first, with their names from the server list. */
  get countryRankList(): CountryVo[] {
    return [...this.countryList]
      .sort((a, b) => a.rank - b.rank || a.id - b.id)
      .map((server) => ({ ...server, name: ServiceDefinition.instance.getService(server.id) }));
  }

  /** When the present stage of the round ends; 0 after the last one. */
  get stageEnd(): number {
    const start = this.roundTime[this.round - 1];
    const after = this.stage ? ENDS[this.stage - 1] : undefined;
    return start && after ? start + after : 0;
  }

  /** Whether the round on the map is decided. */
  isPassRound(): boolean {
    return this.showRound < this.round || this.stage === WarStage.over;
  }

  /** Whether the match-up whose fights are loaded is decided. The map may show another round by now. */
  get isDecided(): boolean {
    const place = this.teamList.findIndex((team) => team && Number(team.teamId) === Number(this.teamId));
    return place < PAIRS * (this.round - 1) || this.stage === WarStage.over;
  }

  getCountryById(id: Id | undefined): CountryVo | undefined {
    return this.countryList.find((server) => Number(server.id) === Number(id));
  }

  getTeam(id: Id): CountryFightVo | undefined {
    return this.teamList.find((team) => team && Number(team.teamId) === Number(id));
  }

  /** The match-ups of a round. */
  pairsOf(round: number): (CountryFightVo | undefined)[] {
    return this.teamList.slice(PAIRS * (round - 1), PAIRS * round);
  }

  getRole(pid: Id | undefined): CountryRankVo | undefined {
    return this.roleList[String(pid)];
  }

  /** Id of the match-up in which the player's own server fights now; 0: none. */
  getNowTeamId(): number {
    const own = this.pairsOf(this.round).find(
      (pair) => pair && [pair.atkCountryId, pair.defCountryId].includes(this.curCountryId),
    );
    return own?.teamId ?? 0;
  }

  /** The fight that is watched. */
  getNowTeamInfo(): CountryTeamVo | undefined {
    return this.fightTeamGroup.find(({ idx }) => idx === this.midIdx);
  }

  /** Whether the player can sign up and has not done so. */
  canSignUp(): boolean {
    return this.stage === WarStage.signUp && this.seqNum === 0;
  }

  hasLikes(): boolean {
    return this.like > 0 && this.canLike;
  }

  /**
   * The fight that shows as live, or undefined when all are over. The server has fought them all before the first one
   * shows.
   */
  getLive(): CountryTeamVo | undefined {
    const start = this.roundTime[this.round - 1] ?? 0;
    let left = serverNow() - start - ENDS[WarStage.preparing - 1]!;
    const fights = this.fightTeamGroup;
    const all = fights.reduce((sum, { runTime }) => sum + runTime, 0);
    if (left >= all) return undefined;
    let live = fights[0];
    for (const fight of fights) {
      left -= fight.runTime;
      if (left < 0) break;
      live = fight;
    }
    return live;
  }

  getWarState({ idx }: CountryTeamVo): FightState {
    if (this.isDecided) return FightState.over;
    if (this.stage !== WarStage.fighting) return FightState.ahead;
    const live = this.getLive();
    if (!live || idx < live.idx) return FightState.over;
    return idx === live.idx ? FightState.live : FightState.ahead;
  }

  /**
   * What each player has done in the match-up, the most damage first. The damage is that of all fights together,
   * `kill` that of the player's best fight.
   */
  getHurtList(): CountryRankVo[] {
    const sums = new Map<string, CountryRankVo>();
    for (const fought of this.fightTeamGroup.flatMap(({ atk, def }) => [atk, def])) {
      const role = this.getRole(fought?.pid);
      if (!fought || !role) continue;
      const { dmg = 0, kill = 0 } = sums.get(String(role.pid)) ?? {};
      const best = Math.max(kill, fought.killNum);
      sums.set(String(role.pid), { ...role, dmg: dmg + fought.dmg, kill: best });
    }
    return [...sums.values()].sort((a, b) => b.dmg! - a.dmg! || a.kill! - b.kill!);
  }

  isOwn(pid: Id | undefined): boolean {
    return Number(pid) === Number(RoleData.instance.pid);
  }

  /** Chooses the fight to watch, and the fights that are listed around it. */
  set5Report(idx: number, reportId: Id): void {
    const fights = this.fightTeamGroup;
    const first = Math.max(0, Math.min(idx - 1 - Math.floor(WINDOW / 2), fights.length - WINDOW));
    this.report5 = fights.slice(first, first + WINDOW);
    this.midReportId = reportId;
    this.midIdx = idx;
  }

  /** Goes on to the next fight. Returns false if there is none. */
  nextWar(): boolean {
    const next = this.fightTeamGroup.find(({ idx }) => idx === this.midIdx + 1);
    if (!next) return false;
    this.set5Report(next.idx, next.reportId);
    dispatch(new CountryWarReportEvent());
    return true;
  }
}
