/*
 * Turns the events of the contest into server requests and writes the answers into
 * `CrossServiceData`. In a command, `payload` forms the request, `done` takes the answer, and
 * `opens`, where there is one, shows a popup or a battle. Where `done` raises a watched counter,
 * it does so after filling the fields, because the panels redraw on the counter and read the
 * fields then. The popups are named through `withPanel` and not imported here.
 */
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { PageQuery, ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { VipData } from '../../ui/tries/VipData';
import {
  CrossDrawBoxEvent,
  CrossFinalEvent,
  CrossGuessEvent,
  CrossMatchEvent,
  CrossRankEvent,
  CrossServiceEvent,
  type CrossStateChangeEvent,
  CrossTeamEvent,
  CrossWatchEvent,
  CrossWatchWarEvent,
} from './CrossEvents';
import { type CrossRankVo, CrossServiceData, FINAL, type Id, type Match, Stage } from './CrossServiceData';
import { FIGHTS } from './fights';

declare module '../../core/panels' {
  interface LazyPanels {
    /** These show the match and the teams that `CrossServiceData` holds. */
    CrossGuessPanel: { show(): void };
    CrossTeamPanel: { show(): void };
  }
}

const BET_TAKEN = 100162;
const BOXES = 3;
const TEAMS = [1, 2, 3];
/** From this `msArenaState` on, a round is running. Below it, only finished matches can be seen. */
const UNDER_WAY = 3;
const CLOSED = -1;

const contest = () => CrossServiceData.instance;

/** The server sends a player's name as `name` or as `playerName`. */
const named = <P extends CrossRankVo & { playerName?: string }>(player: P): P => ({
  ...player,
  name: player.name || player.playerName || '',
});

/**
 * '1;20' gives [1, 20]. An empty text, a single number or a 0 on either side gives undefined, so a
 * range is either whole or absent.
 */
const rangeOf = (text = '') => {
  const [from, to] = text.split(';').map(Number);
  return from && to ? ([from, to] as const) : undefined;
};

interface Info {
  zone: number;
  zoneRange?: string;
  score?: number;
  rank?: number;
  challengeNum?: number;
  useChallengeNum?: number;
  reward?: number[];
  isPrimary?: number;
}

class CrossServiceCommand extends ServerQuery<CrossServiceEvent, Info | undefined> {
  command = RmList.CROSS_INFO;

  done(info: Info | undefined): void {
    if (!info) return;
    const { zone, zoneRange, score = 0, rank = 0, challengeNum = 0, useChallengeNum = 0 } = info;
    // The answer holds no record of the player, so the own row for the ranking is put together
    // from the role and the login. `CrossRankCommand` replaces it if the player is in the list.
    const { pid = 0, nickName: name, level, pictureId, titleId } = RoleData.instance;
    const sid = Number(Channel.loginVars.sid);
    Object.assign(contest(), {
      zone,
      zoneRange: rangeOf(zoneRange),
      score,
      rank,
      challengeNum,
      useChallengeNum,
      reward: info.reward ?? [],
      isPrimary: info.isPrimary ?? 0,
      myRank: { pid, name, sid, level, pictureId, titleId, rank, score },
    });
    contest().update++;
    VipData.instance.reqNum([FIGHTS.vip]);
  }
}

class CrossMatchCommand extends ServerCommand<CrossMatchEvent, CrossRankVo | undefined> {
  command = RmList.CROSS_MATCH;

  done(rival: CrossRankVo | undefined): void {
    if (!rival) return;
    contest().energyInfo = named(rival);
    // Starts the search in `CrossSelectPanel`, which reads `energyInfo` to load the opponent's
    // figure, so the rival must be stored before this.
    contest().matchChange++;
  }
}

class CrossDrawBoxCommand extends ServerCommand<CrossDrawBoxEvent> {
  command = RmList.CROSS_SELECT_DRAW;

  override payload({ data }: CrossDrawBoxEvent) {
    return { rewardId: data.idx };
  }

  done(_: unknown, { data: { idx } }: CrossDrawBoxEvent): void {
    // With [1] held and 2 claimed this gives [1, 2], and `nextBox` moves on to the lowest level
    // that is not in it. The set keeps a level from being listed twice.
    contest().reward = [...new Set([...contest().reward, idx])];
    ShowRwPanel.instance.show(TaskBoxDefinition.instance.row(idx, BOXES).reward);
    contest().drawUpdate++;
  }
}

class CrossRankCommand extends ServerQuery<CrossRankEvent, CrossRankVo[]> {
  command = RmList.CROSS_SELECT_RANK;

  done(players: unknown): void {
    if (!Array.isArray(players)) return;
    contest().rankList = (players as CrossRankVo[]).map(named);
    const own = contest().rankList.find(({ pid }) => Number(pid) === Number(RoleData.instance.pid));
    // A player who is not in the list keeps the earlier record, so the own row does not vanish.
    if (own) contest().myRank = own;
    contest().rankUpdate++;
  }
}

interface Finals {
  zone: number;
  maxZone?: number;
  zoneRange?: string;
  /** When the stage ends, in seconds of the server's clock. */
  enterSec?: number;
  playerPosMap?: Record<string, CrossRankVo>;
  /** Matches won, by the player's id. */
  result?: Partial<Record<string, number>>;
  msArenaState?: number;
  round?: number;
  state?: number;
}

class CrossFinalCommand extends PageQuery<CrossFinalEvent, Finals | undefined> {
  command = RmList.CROSS_FINAL_INFO;

  done(finals: Finals | undefined): void {
    if (!finals) return;
    const { zone, maxZone = 0, zoneRange, enterSec = 0, playerPosMap = {}, result = {} } = finals;
    const { msArenaState = 0, round = 0, state = Stage.settled } = finals;
    // The position comes as the key of the map, and the wins in a separate map by player id. No
    // entry there leaves `winTime` undefined, which the readers take as 0.
    const playerInfo = Object.entries(playerPosMap).map(([pos, player]) => ({
      ...named(player),
      pos: Number(pos),
      winTime: result[String(player.pid)],
    }));
    // Example: no round under way, the stage settled and a player with 4 wins give round 5, so
    // `markOf` answers 'view' for the earlier rounds. Without any wins the round is 0, and no
    // match gets a mark.
    const hasResults = state === Stage.settled && playerInfo.some(({ winTime = 0 }) => winTime > 0);
    Object.assign(contest(), {
      finalZone: zone,
      finalRange: rangeOf(zoneRange),
      maxZone,
      stageEnd: enterSec * 1000,
      playerInfo,
      state,
      round: msArenaState >= UNDER_WAY ? round : hasResults ? FINAL : 0,
    });
    contest().finalUpdate++;
  }
}

/** A match as requests name it: by its two players and their zone. */
const placeOf = ({ atk, def, zone }: Match) => ({ zone, atkPid: atk, defPid: def });

interface Bets {
  result?: Partial<Record<string, number>>;
  guessNum?: number;
  guessPid?: Id;
  winPid?: Id;
}

class CrossWatchCommand extends PageQuery<CrossWatchEvent, Bets | undefined> {
  command = RmList.CROSS_FIGHT_INFO;
  override readonly shows = 'CrossGuessPanel';

  override payload({ data }: CrossWatchEvent) {
    return placeOf(data);
  }

  done(bets: Bets | undefined, { data }: CrossWatchEvent): void {
    if (!bets) return;
    // `isOpen` only steers `opens`, so it is left out of the stored match.
    const { isOpen: _, ...match } = data;
    const { result = {}, guessNum = 0, guessPid = 0, winPid = 0 } = bets;
    // Missing values become 0 or empty, so no bets of the match shown before stay behind.
    // `guessNum` is itself watched and therefore comes after the others.
    Object.assign(contest(), { match, result, guessPid, winPid, guessNum });
    contest().matchUpdate++;
  }

  override opens(bets: Bets | undefined, { data }: CrossWatchEvent): void {
    // `isOpen` marks a refresh from the popup itself: the data is new, but the popup must not be
    // opened once more.
    if (bets && !data.isOpen) withPanel('CrossGuessPanel', (popup) => popup.show());
  }
}

class CrossGuessCommand extends ServerCommand<CrossGuessEvent> {
  command = RmList.CROSS_FINAL_QUIZ;

  override payload({ data }: CrossGuessEvent) {
    return { ...placeOf(data), guessPid: data.guessPid, guessNum: data.guessNum };
  }

  done(_: unknown, { data: { guessPid, guessNum } }: CrossGuessEvent): void {
    const data = contest();
    // The bet is added to the totals held here, without a new request. With 10 tokens on the
    // player, 2 of them the player's own, a bet of 3 gives 13 and 5. `guessNum` has to change
    // last, since it makes the popup redraw, which reads the other two.
    data.result = { ...data.result, [guessPid]: (data.result[String(guessPid)] ?? 0) + guessNum };
    data.guessPid = guessPid;
    data.guessNum += guessNum;
    ErrorCode.addCode(BET_TAKEN);
  }
}

class CrossWatchWarCommand extends ServerCommand<CrossWatchWarEvent, unknown[] | undefined> {
  command = RmList.CROSS_FIGHT_REPORT;

  override payload({ data }: CrossWatchWarEvent) {
    return placeOf(data);
  }

  done(): void {}

  override opens(report: unknown[] | undefined): void {
    if (report) startBattle(WarType.TYPEd1, { report });
  }
}

class CrossTeamCommand extends PageQuery<CrossTeamEvent, Partial<Record<number, HeroVo[]>> | undefined> {
  command = RmList.CROSS_TEAM_INFO;
  override readonly shows = 'CrossTeamPanel';

  done(teams: Partial<Record<number, HeroVo[]>> | undefined): void {
    if (!teams) return;
    // Gives three lists in the order of `TEAMS`, empty for a team that was not sent. Where the
    // table and the server both have a field, the server's value wins.
    contest().armies = TEAMS.map((team) =>
      (teams[team] ?? []).map((hero) => Object.assign(UnitDefinition.instance.getHero(hero.heroId), hero)),
    );
  }

  override opens(teams: unknown): void {
    if (teams) withPanel('CrossTeamPanel', (popup) => popup.show());
  }
}

/**
 * The server can open or close the finals itself. After it has closed them, the clock does not open them again before
 * their normal end.
 */
export class CrossStateChangeCommand implements ICommand<CrossStateChangeEvent> {
  execute({ data }: CrossStateChangeEvent): void {
    // 0 and anything that is not a number become -1, closed early. Other numbers are kept as they
    // come, so 1 means that the finals are on.
    contest().openState = typeof data === 'number' && data !== 0 ? data : CLOSED;
  }
}

/** Sends the requests of the contest across servers. */
export class CrossServiceController extends FrontController {
  constructor() {
    super(Constants.UI_ID_CROSSSERVICE);
    this.addCommand(CrossServiceEvent, CrossServiceCommand);
    this.addCommand(CrossRankEvent, CrossRankCommand);
    this.addCommand(CrossMatchEvent, CrossMatchCommand);
    this.addCommand(CrossDrawBoxEvent, CrossDrawBoxCommand);
    this.addCommand(CrossFinalEvent, CrossFinalCommand);
    this.addCommand(CrossWatchEvent, CrossWatchCommand);
    this.addCommand(CrossGuessEvent, CrossGuessCommand);
    this.addCommand(CrossWatchWarEvent, CrossWatchWarCommand);
    this.addCommand(CrossTeamEvent, CrossTeamCommand);
  }
}
