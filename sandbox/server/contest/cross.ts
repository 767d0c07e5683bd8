/*
 * Runs the weekly selection, in which players earn points against neighbours with three teams, and
 * the finals on Saturday evening. wake() sets a timer for each change of the evening's phase. When
 * the finals open, the ranking supplies the bracket of zone 1, places are paid and points go back
 * to zero; when they close, bets and final places are paid. The matches of a bracket are all
 * fought out when it is built, and the replies hold back each result until its round has come.
 */
import type { ReportItem } from '../../../src/battle/report/reportItems';
import { WarType } from '../../../src/battle/WarType';
import { HOUR, SECOND } from '../../../src/core/time/units';
import { findRow } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { attempt, attemptsLeft, buy } from '../attempts';
import { beginFight, duel, endOf } from '../battle/fight';
import { lineUpNotes } from '../battle/lineups';
import { at, midnight, now, sinceMonday } from '../clock';
import { type Feature, refuse } from '../Feature';
import { gain, spend } from '../goods';
import { strengthOf } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState, players } from '../Player';
import { payPlace, prizeOf } from '../prizes';
import { sendMail } from '../social/mail';
import { profileParts } from '../social/profiles';
import { tuning } from '../tuning';
import { armed, faceOf, powerIn, rivalNotes, SERVERS, teamInfo } from './rivals';

const ATTEMPTS = 18;
const BOXES = 3;
const TOKEN = 107;
const zones = [1, 2, 3];
/**
 * Must be a power of two, because each level pairs off everyone who is left: 16, 8, 4, 2, 1.
 */
const SEATS = 16;
/** How many heroes the three teams have together. */
const HEROES = 15;

/** Saturday, in days after Monday. */
const SATURDAY = 5;
const EVENING = 21;
/**
 * Tuning values: how many seconds bets and fights take, how many rounds there are, and the most tokens on one match.
 */
const [BETS, FIGHTS, ROUNDS, MOST] = [123, 124, 125, 127];
const BET_MAIL = 273;
/** The rankings that pay prizes, by number. */
const [SELECTION_PRIZES, FINALS_PRIZES] = [200, 201];

const [NOT_OPEN, NOBODY, NO_CHEST, CLOSED] = [100141, 100409, 100277, 100408];

/**
 * The rival stays after a fight, so the same one can be fought again until CROSS_MATCH draws
 * another.
 */
const contest = playerState(() => ({ score: 0, rival: undefined as Player | undefined }));
/**
 * Lost fights count as well, and their number opens the chests. The list holds the rewardId of
 * each chest already taken.
 */
const today = dailyState(() => ({ fights: 0, boxes: [] as number[] }));

/**
 * CROSS_MATCH checks this. CROSS_FIGHT needs no check of its own, since it refuses a player for
 * whom no rival has been drawn.
 */
const takesPart = ({ level }: Player) => level >= 40;
/**
 * Neighbours get points for their place in the list: the first 3000, the twentieth 3000 - 45 * 19
 * = 2145. From the 68th on the number is negative, so ranked() leaves them out unless they have
 * earned enough.
 */
const scoreOf = (player: Player) => {
  const i = neighbours.indexOf(player);
  return contest(player).score + (i < 0 ? 0 : 3000 - 45 * i);
};

function ranked(): Player[] {
  return players
    .all()
    .filter((one) => scoreOf(one) > 0)
    .sort((a, b) => scoreOf(b) - scoreOf(a));
}
/**
 * A player without points isn't in the ranking, and -1 + 1 gives rank 0.
 */
const rankOf = (player: Player) => ranked().indexOf(player) + 1;
profileParts.push((player) => ({ msArena: rankOf(player) }));

/** The power of the player's best heroes. It counts until the player has lined up teams. */
const strongest = (player: Player) =>
  heroes(player)
    .map((hero) => strengthOf(player, hero).fighting)
    .sort((a, b) => b - a)
    .slice(0, HEROES)
    .reduce((sum, fighting) => sum + fighting, 0);

/** Finds a neighbour of about the player's power, but not the same one twice in a row. */
function match(player: Player): Player {
  const own = powerIn(player, WarType.TYPE13) || strongest(player);
  const last = contest(player).rival;
  // Compares powers by their ratio, so half and double the player's power are equally far away.
  // The lower bound of 1 avoids a division by zero for a player without any power.
  const near = neighbours
    .filter((one) => one !== player && one !== last)
    .map((one) => ({ one, gap: Math.abs(Math.log(powerIn(one, WarType.TYPE13) / Math.max(1, own))) }))
    .sort((a, b) => a.gap - b.gap);
  // Picks one of the five nearest at random. With fewer than five candidates the index can miss,
  // and the request is refused.
  return near[Math.floor(Math.random() * 5)]?.one ?? refuse(NOBODY);
}

lineUpNotes[WarType.TYPE13] = (player, num) => {
  const { rival } = contest(player);
  return rival ? rivalNotes(rival, WarType.TYPE13, num) : {};
};

// The finals: sixteen players a zone, on Saturday evenings

interface Match {
  key: string;
  /** 1 and 2 are the first matches of each half, 3 to 5 the later ones. */
  round: number;
  players: [Player, Player];
  /**
   * Index into players, not a pid: 0 if the first player won.
   */
  won: 0 | 1;
  report: readonly ReportItem[];
  /**
   * Each player has one bet per match: the pid it is on and the sum of all tokens placed so far.
   */
  bets: Map<Player, { on: number; num: number }>;
}

/** The last finals by zone. They stay until the next ones begin. */
const brackets = shared(new Map<number, { seats: Player[]; matches: Match[] }>());

/**
 * Builds the bracket on first use and then keeps it, so that everybody sees the same results. Zone
 * 2 takes the neighbours with indexes 16 to 31, zone 3 those from 32 to 47.
 */
function bracketOf(zone: number) {
  const known = brackets.get(zone);
  if (known) return known;
  const all = zone === 1 ? ranked() : neighbours.slice((zone - 1) * SEATS);
  const seats = all.slice(0, SEATS);
  const matches: Match[] = [];
  let left = seats.map((player, i) => ({ player, pos: i + 1 }));
  for (let level = 1; left.length > 1; level++) {
    const next: typeof left = [];
    for (let i = 0; i < left.length; i += 2) {
      const [a, b] = [left[i]!, left[i + 1]!];
      const battle = duel(armed(a.player, WarType.TYPE13, false), armed(b.player, WarType.TYPE13, false));
      // The first level is spread over two rounds: positions 1 to 8 fight in round 1, 9 to 16 in
      // round 2. Level 2 is then round 3, and the last match, on level 4, is round 5.
      const round = level === 1 ? (a.pos > SEATS / 2 ? 2 : 1) : level + 1;
      matches.push({
        key: `${a.player.pid} ${b.player.pid}`,
        round,
        players: [a.player, b.player],
        won: battle.won ? 0 : 1,
        report: Object.freeze([...battle.report, endOf(battle)]),
        bets: new Map(),
      });
      next.push(battle.won ? a : b);
    }
    left = next;
  }
  const bracket = { seats, matches };
  brackets.set(zone, bracket);
  return bracket;
}

/**
 * The round and state of the evening, and when they change. Round 0 with state 0 means that there are no finals now.
 */
function progress(): { round: number; state: number; next: number } {
  const begin = midnight() + EVENING * HOUR;
  const each = (tuning(BETS) + tuning(FIGHTS)) * SECOND;
  const passed = now() - begin;
  // On Saturday before the evening days is 0, so the finals are still to come today. On Sunday it
  // is (5 - 6 + 7) % 7 = 6.
  if (sinceMonday() !== SATURDAY || passed < 0) {
    const days = (SATURDAY - sinceMonday() + 7) % 7;
    return { round: 0, state: 0, next: begin + days * 24 * HOUR };
  }
  // If bets took 120 seconds and fights 60, then 400 seconds after the beginning it would be round
  // 3, 40 seconds into its bets, and the next change would come at 480 seconds.
  const round = Math.floor(passed / each) + 1;
  if (round > tuning(ROUNDS)) return { round: 0, state: 0, next: begin + 7 * 24 * HOUR };
  const isBetting = passed % each < tuning(BETS) * SECOND;
  const start = begin + (round - 1) * each;
  return { round, state: isBetting ? 1 : 2, next: start + (isBetting ? tuning(BETS) * SECOND : each) };
}

const isLive = () => progress().round > 0;
/**
 * A result counts as known once the next round has begun, or when no finals are on.
 */
const isDecided = (match: Match) => !isLive() || match.round < progress().round;

/**
 * The two pids may come in either order. A zone that is missing or not a number means zone 1.
 */
function matchOf(zone: number, atk: number | string, def: number | string): Match {
  const { matches } = bracketOf(Number(zone) || 1);
  const keys = [`${atk} ${def}`, `${def} ${atk}`];
  return matches.find(({ key }) => keys.includes(key)) ?? refuse(NOT_OPEN);
}

/** All tokens on one of the two players. Neighbours have bet as well, so that there is something to compare. */
function betsOn({ bets }: Match, pid: number): number {
  const placed = [...bets.values()].filter(({ on }) => on === pid);
  // The neighbours' share is worked out from the pid, so it stays the same on each request. For
  // pid 13 it is 20 + 91 % 60 = 51.
  return placed.reduce((sum, { num }) => sum + num, 20 + ((pid * 7) % 60));
}

/**
 * Whoever bet on the winner gets twice the tokens, so 3 become 6. Other bets are lost, as the
 * tokens were taken when the bet was placed.
 */
function payBets({ bets, players: both, won }: Match): void {
  for (const [player, { on, num }] of bets)
    if (on === both[won].pid) sendMail(player, BET_MAIL, `[item:${TOKEN}:${num * 2}]`, both[won].name);
}

/** The best of the week go to the finals, and the next selection begins. */
function endSelection(): void {
  // The old brackets must go first, or bracketOf() would return them. The new ones and the prizes
  // need the ranking as it stands, so the points are set to zero last.
  brackets.clear();
  for (const zone of zones) bracketOf(zone);
  for (const [i, player] of ranked().entries())
    payPlace(player, '跨服选拔', i + 1, prizeOf(SELECTION_PRIZES, i + 1));
  for (const player of players.all()) contest(player).score = 0;
}

function endFinals(): void {
  for (const zone of zones) {
    const { seats, matches } = bracketOf(zone);
    for (const match of matches) payBets(match);
    const winsOf = (player: Player) => matches.filter((one) => one.players[one.won] === player).length;
    // The sort keeps the order of equals, so players with the same number of wins are placed by
    // their seats.
    const places = [...seats].sort((a, b) => winsOf(b) - winsOf(a));
    for (const [i, player] of places.entries())
      payPlace(player, '跨服决赛', i + 1, prizeOf(FINALS_PRIZES, i + 1));
  }
}

/**
 * Waits until just after the next change and compares the phase then with the one remembered here.
 * Off to on ends the selection, on to off ends the finals; a change within the evening does
 * neither. Finally it sets the timer for the following change, without which the contest would
 * stop.
 */
function wake(): void {
  const { next, round } = progress();
  at(next + 1, () => {
    const isOn = isLive();
    if (isOn !== round > 0) for (const player of players.all()) player.push(4910, isOn ? 1 : 0);
    if (round === 0 && isOn) endSelection();
    if (round > 0 && !isOn) endFinals();
    wake();
  });
}
wake();

/** Contests between servers: the selection with three teams, and on Saturdays the finals of the best. */
export const feature: Feature = {
  enter(player) {
    if (isLive()) player.push(4910, 1);
  },
  // Sends 0 as well, unlike enter, so that a state told before is replaced.
  back: (player) => player.push(4910, isLive() ? 1 : 0),
  veteran(player) {
    // Neighbours up to index 34 have more, as 3000 - 45 * 34 = 1470, so the veteran starts in the
    // middle of the ranking and outside the finals.
    contest(player).score = 1450;
    Object.assign(today(player), { fights: 5 });
    gain(player, `[item:${TOKEN}:10]`);
  },
  replies: {
    CROSS_INFO(player) {
      const { fights, boxes } = today(player);
      return {
        zone: 1,
        zoneRange: `1;${SERVERS}`,
        score: scoreOf(player),
        rank: rankOf(player),
        challengeNum: attemptsLeft(player, 'vip_permission', ATTEMPTS),
        useChallengeNum: fights,
        reward: boxes,
        isPrimary: takesPart(player) ? 1 : 0,
      };
    },
    CROSS_MATCH(player) {
      if (!takesPart(player)) refuse(CLOSED);
      const rival = match(player);
      contest(player).rival = rival;
      // Here the client expects the name under another key than in rankings.
      const { name: playerName, ...face } = faceOf(rival);
      return { ...face, playerName, fighting: powerIn(rival, WarType.TYPE13) };
    },
    CROSS_FIGHT(player) {
      const rival = contest(player).rival ?? refuse(NOBODY);
      const own = armed(player, WarType.TYPE13);
      attempt(player, 'vip_permission', ATTEMPTS);
      const battle = duel(own, armed(rival, WarType.TYPE13));
      // A win with 3 waves won gives 30 + 15 = 45 points, a defeat 10.
      const points = battle.won ? 30 + 5 * battle.wavesWon : 10;
      today(player).fights++;
      beginFight(player, WarType.TYPE13, battle, {
        points,
        prize: '[prestige:0:20]',
        // The fight counts for the chests at once, but the points are added when this is called.
        // They go to the score as it is then, even if a new selection has begun.
        seen: () => {
          contest(player).score += points;
        },
      });
      return {};
    },
    CROSS_SELECT_BUY(player, { num }: { num: number }) {
      buy(player, 'vip_permission', ATTEMPTS, num);
      return attemptsLeft(player, 'vip_permission', ATTEMPTS);
    },
    CROSS_SELECT_DRAW(player, { rewardId }: { rewardId: number }) {
      const { fights, boxes } = today(player);
      const box = findRow('task_box', { type: BOXES, level: rewardId });
      // Refuses a chest that doesn't exist, was taken today or needs more fights.
      if (!box || boxes.includes(rewardId) || fights < Number(box.value)) refuse(NO_CHEST);
      boxes.push(rewardId);
      gain(player, box.reward ?? '');
      return {};
    },
    CROSS_SELECT_RANK: () =>
      ranked()
        .slice(0, 50)
        .map((one, i) => ({ ...faceOf(one), rank: i + 1, score: scoreOf(one) })),
    CROSS_FINAL_INFO(_, { zone }: { zone: number }) {
      const shown = Number(zone) || 1;
      const { seats, matches } = bracketOf(shown);
      const { round, state, next } = progress();
      // Counts wins in decided matches, so the map doesn't give away fights that are already
      // worked out but not yet due.
      const wins = seats.map(({ pid }) => {
        const won = matches.filter((one) => isDecided(one) && one.players[one.won].pid === pid);
        return [pid, won.length];
      });
      return {
        zone: shown,
        maxZone: zones.length,
        round,
        state,
        enterSec: Math.floor(next / SECOND),
        zoneRange: `${(shown - 1) * SERVERS + 1};${shown * SERVERS}`,
        msArenaState: round > 0 ? 3 : 1,
        playerPosMap: Object.fromEntries(
          seats.map((one, i) => [i + 1, { ...faceOf(one, shown), fighting: powerIn(one, WarType.TYPE13) }]),
        ),
        result: Object.fromEntries(wins),
      };
    },
    CROSS_FIGHT_INFO(player, { atkPid, defPid, zone }: { atkPid: number; defPid: number; zone: number }) {
      const match = matchOf(zone, atkPid, defPid);
      const own = match.bets.get(player);
      // The totals include the player's own bet. Until the match is decided winPid is 0.
      return {
        result: Object.fromEntries(match.players.map(({ pid }) => [pid, betsOn(match, pid)])),
        guessNum: own?.num ?? 0,
        guessPid: own?.on ?? 0,
        winPid: isDecided(match) ? match.players[match.won].pid : 0,
      };
    },
    CROSS_FINAL_QUIZ(
      player,
      bet: { zone: number; atkPid: number; defPid: number; guessPid: number; guessNum: number },
    ) {
      const match = matchOf(bet.zone, bet.atkPid, bet.defPid);
      const { round, state } = progress();
      const own = match.bets.get(player);
      const on = Number(bet.guessPid);
      const num = (own?.num ?? 0) + bet.guessNum;
      // Bets are taken during the betting time of the match's own round, and a player who adds to
      // a bet must stay with the same side.
      if (match.round !== round || state !== 1 || (own && own.on !== on)) refuse(CLOSED);
      // The limit applies to the sum of all bets on the match. Written as a negation, the first
      // test also refuses a missing number, which a plain comparison with <= 0 would let through.
      if (!(bet.guessNum > 0) || num > tuning(MOST)) refuse(CLOSED);
      spend(player, `[item:${TOKEN}:${bet.guessNum}]`);
      match.bets.set(player, { on, num });
      return {};
    },
    CROSS_FIGHT_REPORT(_, { atkPid, defPid, zone }: { atkPid: number; defPid: number; zone: number }) {
      const match = matchOf(zone, atkPid, defPid);
      const { round, state } = progress();
      // The report opens as soon as the bets of its round close, which is earlier than
      // isDecided(): during the fights it can be watched while winPid is still 0.
      if (round > 0 && (match.round > round || (match.round === round && state === 1))) refuse(CLOSED);
      return match.report;
    },
    CROSS_TEAM_INFO: (_, { pid }: { pid: number }) =>
      teamInfo(players.find((one) => one.pid === Number(pid)) ?? refuse(NOBODY), WarType.TYPE13),
  },
};
