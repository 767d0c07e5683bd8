import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { serverNow } from '../../core/time/serverNow';
import { HOUR } from '../../core/time/units';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { ServiceDefinition } from '../../login/ServiceDefinition';
import { CountryWarReportEvent } from './CountryWarEvents';

export type Id = number | string;

/** How far the round is. The server says when the next one begins. */
export enum WarStage {
  signUp = 1,
  preparing = 2,
  fighting = 3,
  over = 4,
}

/** When each stage of a round ends, in ms after its start. */
const ENDS = [19 * HOUR, 20 * HOUR, 20.5 * HOUR];

/** Rounds of a season, and how many meet in each. */
export const ROUNDS = 3;
export const PAIRS = 2;

/** A server that takes part. */
export interface CountryVo {
  id: number;
  name: string;
  /** Its place; in the peak list 0: none. */
  rank: number;
  score: number;
  avgFighting: number;
  /** Fights won, and all. */
  winCnt: number;
  totalCnt: number;
}

/** Two servers that meet. */
export interface CountryFightVo {
  teamId: number;
  atkCountryId: number;
  defCountryId: number;
  /** The server that has won, and who was best. */
  winCountryId?: number;
  mvpPid?: Id;
}

/** What somebody has done in a fight. */
export interface Fought {
  pid: Id;
  killNum: number;
  dmg: number;
}

/** One fight between players of the two. */
export interface CountryTeamVo {
  /** Its number, from 1. */
  idx: number;
  atk?: Fought;
  def?: Fought;
  winPid: Id;
  reportId: Id;
  /** How long it shows, in ms. */
  runTime: number;
}

/** Somebody who fights for his server. */
export interface CountryRankVo {
  pid: Id;
  name: string;
  fighting: number;
  /** Id of his portrait. */
  picture: number;
  countryId: number;
  level?: number;
  vip?: number;
  /** His number in the order of the fights. */
  seqNum?: number;
  rank?: number;
  dmg?: number;
  kill?: number;
  /** How often he was the best. */
  mvp?: number;
  mvpNum?: number;
  hallOfFameRnk?: number;
  like?: number;
}

/** What a fight is to who looks at the list. */
export enum FightState {
  ahead = 1,
  live = 3,
  over = 4,
}

/** So many fights show round the one that is watched. */
const WINDOW = 5;

/** The war between servers: who meets whom, how the round goes on, and the fight that the player watches. */
export class CountryWarData extends Data {
  static get instance(): CountryWarData {
    return only(CountryWarData);
  }

  /** Raised when the war, its stage, the fighters of a server, a match-up, a ranking or the best servers came. */
  @watched update = 0;
  @watched stageChange = 0;
  @watched countryChange = 0;
  @watched teamsGroupChange = 0;
  @watched rankUpdate = 0;
  @watched hallUpdate = 0;
  @watched peakUpdate = 0;

  season = 0;
  /** The round of the season, from 1, and the one on the map. */
  round = 0;
  showRound = 0;
  /** When each round begins, in ms. */
  roundTime: number[] = [];
  /** The player's own server. */
  curCountryId = 0;
  @watched stage: WarStage | 0 = 0;
  /** Whether he has been called to the fights. */
  hasCalled = false;
  /** The player's number; 0: he has not signed up. */
  @watched seqNum = 0;
  /** Likes that he may still give, and whether there is anybody to like. */
  @watched like = 0;
  canLike = false;

  /** The servers by their ids, as they stand on the map. */
  countryList: CountryVo[] = [];
  /** Two a round. An empty place where a round has fewer. */
  teamList: (CountryFightVo | undefined)[] = [];
  /** Those of one server who have signed up. */
  countryInfo: CountryRankVo[] = [];
  roleRankList: CountryRankVo[] = [];
  /** The best players. An empty seat has no id. */
  hallList: CountryRankVo[] = [];
  myMvp = 0;
  myRank = 0;
  peakList: CountryVo[] = [];
  myCountryVo: CountryVo | undefined;

  /** The two whose fights are there. */
  teamId: Id = 0;
  fightTeamGroup: CountryTeamVo[] = [];
  /** Who fights in them, by his id, and the ids of each side in the order in which they come. */
  roleList: Partial<Record<string, CountryRankVo>> = {};
  atkIds: Id[] = [];
  defIds: Id[] = [];

  /** Number and report of the fight that is watched, and the fights around it. */
  @watched midIdx = 0;
  midReportId: Id = 0;
  report5: CountryTeamVo[] = [];

  /** The servers, the best first, with the names under which players choose them. */
  get countryRankList(): CountryVo[] {
    return [...this.countryList]
      .sort((a, b) => a.rank - b.rank || a.id - b.id)
      .map((server) => ({ ...server, name: ServiceDefinition.instance.getService(server.id) }));
  }

  /** When the stage of the round ends that runs now; 0 after the last. */
  get stageEnd(): number {
    const start = this.roundTime[this.round - 1];
    const after = this.stage ? ENDS[this.stage - 1] : undefined;
    return start && after ? start + after : 0;
  }

  /** Whether all has been decided on the map that shows. */
  isPassRound(): boolean {
    return this.showRound < this.round || this.stage === WarStage.over;
  }

  /** Whether all has been decided between the two whose fights are there. The map may have gone on to another round. */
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

  /** Those who meet in a round. */
  pairsOf(round: number): (CountryFightVo | undefined)[] {
    return this.teamList.slice(PAIRS * (round - 1), PAIRS * round);
  }

  getRole(pid: Id | undefined): CountryRankVo | undefined {
    return this.roleList[String(pid)];
  }

  /** In which match-up the player's own server fights now; 0: in none. */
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

  /** Signing up waits for the player. */
  canSignUp(): boolean {
    return this.stage === WarStage.signUp && this.seqNum === 0;
  }

  hasLikes(): boolean {
    return this.like > 0 && this.canLike;
  }

  /**
   * All fights have been fought when they begin to show, one after the other: which of them is on now. Nothing when all
   * are over.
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

  /** What each has done in all fights of the match-up together, the most damage first. */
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

  /** Chooses the fight to watch. */
  set5Report(idx: number, reportId: Id): void {
    const fights = this.fightTeamGroup;
    const first = Math.max(0, Math.min(idx - 1 - Math.floor(WINDOW / 2), fights.length - WINDOW));
    this.report5 = fights.slice(first, first + WINDOW);
    this.midReportId = reportId;
    this.midIdx = idx;
  }

  /** On to the next fight. Says whether there is one. */
  nextWar(): boolean {
    const next = this.fightTeamGroup.find(({ idx }) => idx === this.midIdx + 1);
    if (!next) return false;
    this.set5Report(next.idx, next.reportId);
    dispatch(new CountryWarReportEvent());
    return true;
  }
}
