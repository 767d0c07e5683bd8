import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { CountryWarReportEvent } from './CountryWarEvents';

type Id = number | string;

/** A server that takes part. */
export interface CountryVo {
  id: number;
  name: string;
}

/** Two servers that meet. */
export interface CountryFightVo {
  teamId: number;
  atkCountryId: number;
  defCountryId: number;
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
}

/** Somebody who fights for his server. */
export interface CountryRankVo {
  pid: Id;
  name: string;
  fighting: number;
  /** Id of his portrait. */
  picture: number;
  countryId: number;
}

/** So many fights show round the one that is watched. */
const WINDOW = 5;

/** The war between servers: who meets whom, and the fight that the player watches. */
export class CountryWarData extends Data {
  static get instance(): CountryWarData {
    return only(CountryWarData);
  }

  countryList: CountryVo[] = [];
  /** An empty place where a round has fewer than two. */
  teamList: (CountryFightVo | undefined)[] = [];
  /** The two whose fights are there. */
  teamId = 0;
  fightTeamGroup: CountryTeamVo[] = [];
  /** Who fights in them, by his id, and the ids of each side in the order in which they come. */
  roleList: Partial<Record<string, CountryRankVo>> = {};
  atkIds: Id[] = [];
  defIds: Id[] = [];

  /** Number and report of the fight that is watched, and the fights around it. */
  @watched midIdx = 0;
  midReportId: Id = 0;
  report5: CountryTeamVo[] = [];

  getCountryById(id: Id | undefined): CountryVo | undefined {
    return this.countryList.find((server) => Number(server.id) === Number(id));
  }

  getTeam(id: Id): CountryFightVo | undefined {
    return this.teamList.find((team) => team && Number(team.teamId) === Number(id));
  }

  getRole(pid: Id | undefined): CountryRankVo | undefined {
    return this.roleList[String(pid)];
  }

  /** The fight that is watched. */
  getNowTeamInfo(): CountryTeamVo | undefined {
    return this.fightTeamGroup.find(({ idx }) => idx === this.midIdx);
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
