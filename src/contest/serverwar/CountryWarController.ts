/*
 * Turns events about the war into server requests and writes the replies into the one
 * CountryWarData instance. A view dispatches an event, the controller starts the command paired
 * with it, and done stores the answer. The lists and other plain fields are not watched, so a
 * command fills them first and then raises a counter such as update or hallUpdate, which tells the
 * views to redraw. A fight report is handled differently: it is not stored but starts a battle,
 * and the fight it belongs to comes from midReportId.
 */
import { exitWar } from '../../battle/leaving';
import { startBattle } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { PageQuery, ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { ServiceDefinition } from '../../login/ServiceDefinition';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import {
  type CountryFightVo,
  type CountryRankVo,
  type CountryTeamVo,
  type CountryVo,
  CountryWarData,
  type Fought,
  type Id,
  PAIRS,
  ROUNDS,
} from './CountryWarData';
import {
  CountryWarCountryInfoEvent,
  CountryWarEvent,
  CountryWarGameEvent,
  CountryWarHallEvent,
  CountryWarLikeEvent,
  CountryWarPeakEvent,
  CountryWarRankEvent,
  CountryWarReportEvent,
  CountryWarSeqEvent,
  CountryWarSignEvent,
} from './CountryWarEvents';

const [SIGNED_UP, LIKED] = [100198, 100199];
/** ms between two fights that show one after the other. */
const PAUSE = 4000;
/** Number of seats in the hall of fame. Empty ones show as well. */
const SEATS = 5;
const MAP = 1;

/**
 * Looks the instance up at each use, so nothing is created while the modules load.
 */
const war = () => CountryWarData.instance;

interface Info {
  season: number;
  round: number;
  /** When each round begins, in seconds. */
  roundTime?: number[];
  curCountryId: number;
  countryInfos?: CountryVo[];
  /** The match-ups by round. */
  teams?: Partial<Record<number, CountryFightVo[]>>;
}

class CountryWarCommand extends ServerQuery<CountryWarEvent, Info | undefined> {
  command = RmList.COUNTRY_WAR_INFO;

  done(info: Info | undefined): void {
    const {
      countryInfos = [],
      teams = {},
      roundTime = [],
      season = 0,
      round = 0,
      curCountryId = 0,
    } = info ?? {};
    // teams is keyed from 1. With {1: [a, b], 2: [c]} the flat list becomes a, b, c, undefined:
    // the empty place stays, so that pairsOf(2), which slices 2 to 4, finds c. A round without an
    // entry adds nothing, so the slices count on rounds that follow each other without a gap.
    const pairs = Array.from({ length: ROUNDS }, (_, i) => {
      const met = teams[i + 1];
      return met ? Array.from({ length: PAIRS }, (_, n) => met[n]) : [];
    });
    // showRound goes back to the present round, so each reply also moves the map there.
    Object.assign(war(), {
      season,
      round,
      curCountryId,
      roundTime: roundTime.map((time) => time * 1000),
      countryList: [...countryInfos].sort((a, b) => a.id - b.id),
      teamList: pairs.flat(),
      showRound: round,
    });
    // Comes after the assignment, because none of the fields above is watched and listeners read
    // them when this rises.
    war().update++;
  }

  /** Lets the map say that there is no war. */
  override refused(_event: CountryWarEvent, why?: object): void {
    if (why) war().update++;
  }
}

class CountryWarSignCommand extends ServerCommand<CountryWarSignEvent, { seqNum: number } | undefined> {
  command = RmList.COUNTRY_WAR_SIGN;

  done(reply?: { seqNum: number }): void {
    if (!reply) return;
    // canSignUp compares with === 0, so a number sent as text has to be converted here.
    war().seqNum = Number(reply.seqNum);
    HongDianData.instance.update++;
    ErrorCode.addCode(SIGNED_UP);
  }
}

class CountryWarSeqCommand extends ServerCommand<CountryWarSeqEvent, { seqNum: number } | undefined> {
  command = RmList.COUNTRY_WAR_SEQ_CHANGE;

  done(reply?: { seqNum: number }): void {
    if (reply) war().seqNum = Number(reply.seqNum);
  }
}

class CountryWarCountryInfoCommand extends PageQuery<CountryWarCountryInfoEvent, CountryRankVo[]> {
  command = RmList.COUNTRY_WAR_COUNTRY_INFO;

  /** The server expects this id as text. */
  override payload({ data }: CountryWarCountryInfoEvent): { countryId: string } {
    return { countryId: String(data.countryId) };
  }

  /**
   * An undefined reply counts as an empty list and still raises the counter, so the panel can show
   * that nobody has signed up.
   */
  done(members: CountryRankVo[] = []): void {
    war().countryInfo = members;
    war().countryChange++;
  }
}

interface Game {
  members?: CountryRankVo[];
  teamGroups?: CountryTeamVo[];
}

/**
 * Gives undefined for a missing side. The zeros come after the spread, so they also replace
 * undefined values; without them the sums in getHurtList would become NaN.
 */
const deedsOf = (side?: Fought) => side && { ...side, dmg: side.dmg ?? 0, killNum: side.killNum ?? 0 };

class CountryWarGameCommand extends PageQuery<CountryWarGameEvent, Game | undefined> {
  command = RmList.COUNTRY_WAR_GAME_INFO;

  done({ members = [], teamGroups = [] }: Game = {}): void {
    // Ids of one side in the order of their first fight. A player who stays on for several fights
    // counts once: 7, 7, 9 gives 7, 9. Fights without that side are skipped.
    const ids = (side: 'atk' | 'def') => [
      ...new Set(teamGroups.flatMap((fight) => (fight[side] ? [fight[side].pid] : []))),
    ];
    // idx is set from the place in the reply, because nextWar looks for midIdx + 1 and needs
    // numbers without gaps. The pause becomes part of runTime, so a fight of 10000 ms takes 14000,
    // and getLive needs no pause of its own.
    Object.assign(war(), {
      roleList: Object.fromEntries(members.map((member) => [member.pid, member])),
      fightTeamGroup: teamGroups.map((fight, i) => ({
        ...fight,
        atk: deedsOf(fight.atk),
        def: deedsOf(fight.def),
        idx: i + 1,
        runTime: (fight.runTime ?? 0) + PAUSE,
      })),
      atkIds: ids('atk'),
      defIds: ids('def'),
    });
    war().teamsGroupChange++;
  }
}

/** Whether the player still watches the fights. */
const isWatching = () =>
  Common.scene.nowSceneId === Constants.SCENE_ID_WAR && WarData.instance.warType === WarType.TYPE15;

/**
 * The event carries no data: payload reads midReportId, so set5Report has to run before the event
 * is dispatched. done and opens test the reply in the same way, so an array starts the battle and
 * anything else ends the replay.
 */
class CountryWarReportCommand extends ServerCommand<CountryWarReportEvent, unknown[]> {
  command = RmList.COUNTRY_WAR_REPORT;

  override payload(): { reportId: Id } {
    return { reportId: war().midReportId };
  }

  done(items: unknown[] | undefined): void {
    if (!Array.isArray(items)) this.refused();
  }

  override opens(report: unknown[] | undefined): void {
    if (Array.isArray(report)) startBattle(WarType.TYPE15, { report, map: MAP });
  }

  /** There is no next fight, so the player leaves the replay. */
  override refused(): void {
    if (isWatching()) exitWar();
  }
}

class CountryWarRankCommand extends ServerQuery<CountryWarRankEvent, CountryRankVo[]> {
  command = RmList.COUNTRY_WAR_RANK;

  done(players: CountryRankVo[] = []): void {
    // The place follows from the order of the reply and replaces a rank that came with the player.
    war().roleRankList = players.map((player, i) => ({ ...player, rank: i + 1 }));
    war().rankUpdate++;
  }
}

interface Hall {
  halls?: CountryRankVo[];
  mvp?: number;
  rank?: number;
}

class CountryWarHallCommand extends ServerQuery<CountryWarHallEvent, Hall | undefined> {
  command = RmList.COUNTRY_WAR_HALL;

  done({ halls = [], mvp = 0, rank = 0 }: Hall = {}): void {
    const vacant = { pid: 0, name: '', fighting: 0, picture: 0, countryId: 0 };
    // Two players give two real seats and three vacant ones; seven players give seven seats. The
    // vacant object is shared here, but the spread below makes a copy for each seat, so a change
    // to one does not reach the others.
    const seats = Array.from({ length: Math.max(SEATS, halls.length) }, (_, i) => halls[i] ?? vacant);
    // canLike looks at halls and not at seats, since the filled-up list is never empty.
    Object.assign(war(), {
      hallList: seats.map((seat, i) => ({ ...seat, rank: i + 1 })),
      myMvp: mvp,
      myRank: rank,
      canLike: halls.length > 0,
    });
    war().hallUpdate++;
    HongDianData.instance.update++;
  }
}

class CountryWarLikeCommand extends ServerCommand<CountryWarLikeEvent> {
  command = RmList.COUNTRY_WAR_LIKE;

  done(_: unknown, { data }: CountryWarLikeEvent): void {
    ErrorCode.addCode(LIKED);
    // Both ids are converted, because an id may be a number or text.
    const liked = war().hallList.find(({ pid }) => Number(pid) === Number(data.pid));
    if (liked) liked.like = (liked.like ?? 0) + 1;
    // like is watched and the hall redraws on it, so the player's own count has to be raised
    // before this.
    war().like--;
    HongDianData.instance.update++;
  }
}

class CountryWarPeakCommand extends ServerQuery<CountryWarPeakEvent, CountryVo[]> {
  command = RmList.COUNTRY_WAR_PEAK;

  /** The last server in the list is the player's own. */
  done(servers: CountryVo[] = []): void {
    const named = servers.map((server) => ({
      ...server,
      name: ServiceDefinition.instance.getService(server.id),
    }));
    // pop also shortens the array, so it must come before peakList is set; otherwise the player's
    // server would be listed among the best. An empty reply leaves myCountryVo undefined.
    war().myCountryVo = named.pop();
    war().peakList = named;
    war().peakUpdate++;
  }
}

/** Sends the requests of the war between servers. */
export class CountryWarController extends FrontController {
  /**
   * This pairing decides which event starts which command. A command names only its server
   * message; the event in its type parameters does not exist at run time.
   */
  constructor() {
    super(Constants.UI_ID_COUNTRY_WAR);
    this.addCommand(CountryWarEvent, CountryWarCommand);
    this.addCommand(CountryWarSignEvent, CountryWarSignCommand);
    this.addCommand(CountryWarSeqEvent, CountryWarSeqCommand);
    this.addCommand(CountryWarCountryInfoEvent, CountryWarCountryInfoCommand);
    this.addCommand(CountryWarGameEvent, CountryWarGameCommand);
    this.addCommand(CountryWarReportEvent, CountryWarReportCommand);
    this.addCommand(CountryWarRankEvent, CountryWarRankCommand);
    this.addCommand(CountryWarHallEvent, CountryWarHallCommand);
    this.addCommand(CountryWarLikeEvent, CountryWarLikeCommand);
    this.addCommand(CountryWarPeakEvent, CountryWarPeakCommand);
  }
}
