import type { ReportItem } from '../../../src/battle/report/reportItems';
import { WarType } from '../../../src/battle/WarType';
import { HOUR, SECOND } from '../../../src/core/time/units';
import { NEWEST, REGION } from '../../account/servers';
import { findRow } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { type Battle, duel, endOf, lordOf } from '../battle/fight';
import { lineUpOf, teamOf } from '../battle/lineups';
import { at, day, midnight, now } from '../clock';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, spend } from '../goods';
import { powerOf } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { dailyState, type Player, players } from '../Player';
import { sendMail } from '../social/mail';
import { tuning } from '../tuning';

const ROUNDS = 3;
/** Which servers meet in each round, by their index in `REGION`. */
const PAIRS = [
  [
    [0, 1],
    [2, 3],
  ],
  [
    [0, 2],
    [1, 3],
  ],
  [
    [0, 3],
    [1, 2],
  ],
] as const;
const STREAK = 3;
const LIKES = 3;

/** When the stages of a day end: signing up, preparing and fighting. After that the round is over. */
const STAGES = [19 * HOUR, 20 * HOUR, 20.5 * HOUR];
const FIGHTING = 3;

/**
 * Tuning values: the price of drawing another number, the level from which players can sign up, and the places in the
 * hall of fame.
 */
const [PRICE, LEVEL, HALL] = [144, 145, 157];
const [TOO_LATE, NOT_THERE] = [100408, 100141];

/** The highest number that players can draw. */
const NUMBERS = 999;

/**
 * The player's number in today's fights, 0 before signing up. Neighbours sign up every day, with numbers that lie far
 * apart.
 */
const today = dailyState((player) => {
  const i = neighbours.indexOf(player);
  return { seqNum: i < 0 ? 0 : 1 + ((61 * i + 97 * day()) % NUMBERS), likes: LIKES };
});

const round = () => (day() % ROUNDS) + 1;
/** The first season began with the server. */
const first = Math.floor(day() / ROUNDS);
const season = () => Math.floor(day() / ROUNDS) - first + 1;
const startOf = (r: number) => midnight(r - round());
const stage = () => 1 + STAGES.filter((end) => now() - midnight() >= end).length;

/** The server that a player fights for. Players from outside the region fight for the newest. */
const serverOf = ({ msid }: Player): number => (REGION.includes(msid) ? msid : NEWEST);

interface Fighter {
  pid: number;
  dmg: number;
  killNum: number;
}
interface Duel {
  atk: Fighter;
  def: Fighter;
  winPid: number;
  reportId: number;
  runTime: number;
}
interface MatchUp {
  teamId: number;
  round: number;
  sides: [number, number];
  fights: Duel[];
}

/** The matches of this season, and the reports of their fights. */
const matchUps = new Map<number, MatchUp>();
const reports = new Map<number, ReportItem[]>();
let lastReport = 0;

const teamIdOf = (r: number, n: number) => 1000 * season() + 10 * r + n + 1;

/** The players of a server who have signed up today, in the order of their numbers. */
const signedUp = (server: number): Player[] =>
  players
    .all()
    .filter((one) => today(one).seqNum > 0 && serverOf(one) === server)
    .sort((a, b) => today(a).seqNum - today(b).seqNum);

const damageOf = ({ sides }: Battle, side: 0 | 1) =>
  Math.round(sides[1 - side]!.reduce((sum, one) => sum + one.before - one.after, 0));

/**
 * Lets the players fight one against one. The winner stays for up to three fights. A side that runs out of players
 * begins again with its first, until all have fought.
 */
function fightOut(teams: readonly Player[][]): Duel[] {
  const next = [0, 0];
  const kills = [0, 0];
  const fights: Duel[] = [];
  const armed = teams.map((team) =>
    team.map((player) => ({ player, lord: lordOf(player), teams: [teamOf(player, WarType.TYPE1)] })),
  );
  while (armed.some((team, side) => next[side]! < team.length)) {
    const [one, two] = armed.map((team, side) => team[next[side]! % team.length]!);
    const battle = duel(one!, two!);
    const [atk, def] = [one!.player, two!.player];
    const winner = battle.won ? 0 : 1;
    kills[winner]!++;
    const reportId = ++lastReport;
    reports.set(reportId, [...battle.report, endOf(battle)]);
    fights.push({
      atk: { pid: atk.pid, dmg: damageOf(battle, 0), killNum: battle.won ? kills[0]! : 0 },
      def: { pid: def.pid, dmg: damageOf(battle, 1), killNum: battle.won ? 0 : kills[1]! },
      winPid: (battle.won ? atk : def).pid,
      reportId,
      runTime: battle.report.length * SECOND,
    });
    for (const side of [0, 1])
      if (side !== winner || kills[side]! >= STREAK) {
        next[side]!++;
        kills[side] = 0;
      }
  }
  return fights;
}

/** Whether the player still has a hero of the team. Without any the player can't fight. */
const hasTeam = (player: Player) => {
  const team = Object.values(lineUpOf(player, WarType.TYPE1));
  return heroes(player).some(({ id }) => team.includes(id));
};

function matchUp(r: number, n: number): MatchUp {
  const teamId = teamIdOf(r, n);
  const known = matchUps.get(teamId) ?? {
    teamId,
    round: r,
    fights: [],
    sides: PAIRS[r - 1]![n]!.map((i) => REGION[i]!) as [number, number],
  };
  matchUps.set(teamId, known);
  const isFought = r < round() || stage() >= FIGHTING;
  if (isFought && known.fights.length === 0) {
    // In rounds from before the server began, only neighbours have fought.
    const came = (one: Player) => hasTeam(one) && (r === round() || neighbours.includes(one));
    known.fights = fightOut(known.sides.map((server) => signedUp(server).filter(came)));
  }
  return known;
}

const fought = () =>
  Array.from({ length: round() }, (_, i) => [0, 1].map((n) => matchUp(i + 1, n)))
    .flat()
    .filter((one) => one.round < round() || stage() > FIGHTING);

const winnerOf = ({ fights, sides }: MatchUp) => {
  const wins = fights.filter(({ atk, winPid }) => atk.pid === winPid).length;
  return wins * 2 > fights.length ? sides[0] : sides[1];
};

/** The player who did the most damage in one fight. */
const bestOf = ({ fights }: MatchUp): Fighter | undefined =>
  fights.flatMap(({ atk, def }) => [atk, def]).sort((a, b) => b.dmg - a.dmg)[0];

/**
 * How often each player was the best of a match, in all seasons. It starts with made-up seasons from before the
 * server began.
 */
const mvps = shared(new Map(neighbours.slice(0, 8).map(({ pid }, i) => [pid, 9 - i])));

const likes = shared(new Map<number, number>());
const likesOf = (pid: number) => likes.get(pid) ?? 7 * (mvps.get(pid) ?? 0);

/** Damage, longest streak and best fights of each player in this season, the most damage first. */
function heroesOfWar() {
  const sums = new Map<number, { dmg: number; kill: number; mvp: number }>();
  for (const match of fought()) {
    const best = bestOf(match);
    for (const { pid, dmg, killNum } of match.fights.flatMap(({ atk, def }) => [atk, def])) {
      const one = sums.get(pid) ?? { dmg: 0, kill: 0, mvp: 0 };
      sums.set(pid, { dmg: one.dmg + dmg, kill: Math.max(one.kill, killNum), mvp: one.mvp });
    }
    if (best) sums.get(best.pid)!.mvp++;
  }
  return [...sums].sort(([, a], [, b]) => b.dmg - a.dmg);
}

/** The average power of each server's players. It takes long to add up, so it is kept for the season. */
const powers = new Map<number, number>();

function averagePower(server: number): number {
  const own = neighbours.filter((one) => serverOf(one) === server);
  const known = powers.get(server) ?? own.reduce((sum, one) => sum + powerOf(one), 0) / own.length;
  powers.set(server, known);
  return Math.round(known);
}

/** The four servers by their wins, the best first. */
function standings() {
  const won = fought().map(winnerOf);
  return REGION.map((id) => {
    const score = 100 * won.filter((one) => one === id).length;
    const name = findRow('server_name', { id })?.name ?? `S${id}`;
    return { id, name, score, avgFighting: averagePower(id) };
  })
    .sort((a, b) => b.score - a.score || b.avgFighting - a.avgFighting)
    .map((one, i) => ({ ...one, rank: i + 1 }));
}

const byPid = (pid: number) => players.find((one) => one.pid === pid)!;

function memberOf(player: Player) {
  const { pid, name, level, vip, pictureId } = player;
  return {
    pid,
    name,
    level,
    vip,
    picture: pictureId,
    fighting: powerOf(player),
    countryId: serverOf(player),
    seqNum: today(player).seqNum,
    hallOfFameRnk: 0,
    mvpNum: mvps.get(pid) ?? 0,
  };
}

/** Draws a number that nobody on the player's server has, and that the player did not have before. */
function draw(player: Player): { seqNum: number } {
  const taken = signedUp(serverOf(player)).map((one) => today(one).seqNum);
  const free = Array.from({ length: NUMBERS }, (_, i) => i + 1).filter((one) => !taken.includes(one));
  const seqNum = pick(free);
  today(player).seqNum = seqNum;
  return { seqNum };
}

function tell(player: Player): void {
  const { seqNum, likes: like } = today(player);
  player.push(5610, { seqNum, like });
  player.push(5611, { stage: stage() });
}

/**
 * The numbers under which `country_battle_reward` lists rewards: for a round or the season, for a deed or a place,
 * and for which deed.
 */
const Prize = { round: 1, season: 2 } as const;
const [DEED, PLACE] = [1, 2];
const [WON, FOUGHT, STREAKS] = [5, 6, 7];
const MAILS = { [Prize.round]: 274, [Prize.season]: 275 };

/** Pays all who have fought for what their server has reached. Players in `best` get more for their streaks. */
function pay(type: 1 | 2, fought: MatchUp[], places: number[], winners: number[], best: number[] = []): void {
  const prize = (period: number, reward: number) =>
    findRow('country_battle_reward', { type, period_type: period, reward_type: reward })?.reward ?? '';
  const pids = fought.flatMap(({ fights }) => fights.flatMap(({ atk, def }) => [atk.pid, def.pid]));
  for (const player of [...new Set(pids)].map(byPid)) {
    const server = serverOf(player);
    const place = places.indexOf(server) + 1;
    const rewards = [prize(DEED, winners.includes(server) ? WON : FOUGHT), prize(PLACE, place)];
    if (best.includes(player.pid)) rewards.push(prize(DEED, STREAKS));
    sendMail(player, MAILS[type], rewards.join(';'), `${season()}#${round()}#${place}`);
  }
}

function endRound(): void {
  const today = [0, 1].map((n) => matchUp(round(), n));
  for (const pid of today.flatMap((one) => bestOf(one)?.pid ?? [])) mvps.set(pid, (mvps.get(pid) ?? 0) + 1);
  const places = standings().map(({ id }) => id);
  pay(Prize.round, today, places, today.map(winnerOf));
  if (round() < ROUNDS) return;
  const all = heroesOfWar();
  const longest = Math.max(...all.map(([, { kill }]) => kill));
  const best = all.filter(([, { kill }]) => kill === longest).map(([pid]) => pid);
  pay(Prize.season, fought(), places, places.slice(0, 1), best);
}

/** Starts each stage on time, even if nobody looks. */
function wake(): void {
  const next = [...STAGES, 24 * HOUR].map((end) => midnight() + end).find((end) => end > now())!;
  at(next, () => {
    if (stage() === 1 && round() === 1) for (const old of [matchUps, reports, powers]) old.clear();
    if (stage() === FIGHTING) for (const n of [0, 1]) matchUp(round(), n);
    if (stage() > FIGHTING) endRound();
    for (const player of players.all()) if (player.connection) tell(player);
    wake();
  });
}
wake();

/** Four servers fight every evening. The players who have signed up meet those of another server one by one. */
export const feature: Feature = {
  tell,
  newDay: tell,
  replies: {
    COUNTRY_WAR_INFO(player) {
      const teams = Array.from({ length: round() }, (_, i) => [
        i + 1,
        [0, 1].map((n) => {
          const one = matchUp(i + 1, n);
          const isOver = fought().includes(one);
          return {
            teamId: one.teamId,
            atkCountryId: one.sides[0],
            defCountryId: one.sides[1],
            winCountryId: isOver ? winnerOf(one) : 0,
            mvpPid: isOver ? (bestOf(one)?.pid ?? 0) : 0,
          };
        }),
      ]);
      return {
        regionId: 1,
        season: season(),
        round: round(),
        curCountryId: serverOf(player),
        roundTime: [1, 2, 3].map((r) => Math.floor(startOf(r) / SECOND)),
        countryInfos: standings(),
        teams: Object.fromEntries(teams),
      };
    },
    COUNTRY_WAR_SIGN(player) {
      if (stage() > 1 || player.level < tuning(LEVEL)) refuse(TOO_LATE);
      const { seqNum } = today(player);
      return seqNum ? { seqNum } : draw(player);
    },
    COUNTRY_WAR_SEQ_CHANGE(player) {
      if (stage() > 1 || !today(player).seqNum) refuse(TOO_LATE);
      spend(player, `[gold:0:${tuning(PRICE)}]`);
      return draw(player);
    },
    COUNTRY_WAR_COUNTRY_INFO: (_, { countryId }: { countryId: number | string }) =>
      signedUp(Number(countryId)).map(memberOf),
    COUNTRY_WAR_GAME_INFO(_, { teamId }: { teamId: number | string }) {
      const { fights } = matchUps.get(Number(teamId)) ?? refuse(NOT_THERE);
      const pids = new Set(fights.flatMap(({ atk, def }) => [atk.pid, def.pid]));
      return { members: [...pids].map((pid) => memberOf(byPid(pid))), teamGroups: fights };
    },
    COUNTRY_WAR_REPORT: (_, { reportId }: { reportId: number | string }) =>
      reports.get(Number(reportId)) ?? refuse(NOT_THERE),
    COUNTRY_WAR_RANK: () =>
      heroesOfWar()
        .slice(0, 50)
        .map(([pid, sums]) => ({ pid, name: byPid(pid).name, countryId: serverOf(byPid(pid)), ...sums })),
    COUNTRY_WAR_HALL(player) {
      const all = [...mvps].sort(([, a], [, b]) => b - a);
      const halls = all.slice(0, tuning(HALL)).map(([pid, mvp]) => {
        const { name, pictureId } = byPid(pid);
        return {
          pid,
          name,
          countryId: serverOf(byPid(pid)),
          like: likesOf(pid),
          mvp,
          picture: pictureId,
        };
      });
      const place = all.findIndex(([pid]) => pid === player.pid);
      return { halls, rank: place + 1, mvp: mvps.get(player.pid) ?? 0 };
    },
    COUNTRY_WAR_LIKE(player, { pid }: { pid: number | string }) {
      const own = today(player);
      if (own.likes <= 0) refuse(NOT_THERE);
      own.likes--;
      likes.set(Number(pid), likesOf(Number(pid)) + 1);
      gain(player, '[copper:0:5000]', true);
      return {};
    },
    COUNTRY_WAR_PEAK(player) {
      const own = serverOf(player);
      const list = Array.from({ length: 18 }, (_, i) => {
        const id = ((i * 7) % 18) + 1;
        return { id, rank: i + 1, winCnt: 40 - 2 * i, totalCnt: 48 };
      });
      return [...list, list.find(({ id }) => id === own) ?? { id: own, rank: 0, winCnt: 1, totalCnt: 3 }];
    },
  },
};
