import { WarType } from '../../../src/battle/WarType';
import { HOUR, MINUTE } from '../../../src/core/time/units';
import { shared } from '../allOrNothing';
import { beginFight, duel } from '../battle/fight';
import { lineUpNotes, lineUpOf } from '../battle/lineups';
import { at, calendar, midnight, now } from '../clock';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState, players } from '../Player';
import { payPlace, prizeOf } from '../prizes';
import { tuning, tuningText } from '../tuning';
import { armed, faceOf, powerIn, rivalNotes } from './rivals';

const SEATS = 24;
const ZONES = [1, 2, 3];
const [PROTECTED, COOLDOWN] = [5 * MINUTE, 3 * MINUTE];

/** Each day: results until eleven, waiting until noon, fighting until ten in the evening, and results again. */
const Phase = { results: 1, waiting: 2, fighting: 3 } as const;
const HOURS = [
  { until: 11, phase: Phase.results },
  { until: 12, phase: Phase.waiting },
  { until: 22, phase: Phase.fighting },
  { until: 24, phase: Phase.results },
];

/** The number of the ranking that pays at the end of the day. */
const PRIZES = 601;
/** Tuning values: how many likes a player gives a day, and the reward for giving them all. */
const [LIKES, LIKE_REWARD] = [224, 225];
/** Lines of the log: a seat taken, an attack that failed, a seat lost, a seat defended. */
const Line = { took: 601, failed: 602, lost: 603, kept: 604 };
const [CLOSED, EMPTY_TEAM, RESTING, SAFE, LOWER, MOVED] = [100408, 100279, 1757, 100410, 100411, 100403];

interface Seat {
  /** Where the seat's card lies. */
  lo: number;
  rank: number;
  player?: Player;
  safeUntil: number;
  likes: number;
}

/** The order of the cards says nothing about the ranks of their seats. */
const seats: Seat[] = shared(
  Array.from({ length: SEATS }, (_, i) => {
    const rank = ((i * 7 + 5) % SEATS) + 1;
    const isTaken = rank % 6 !== 0;
    const seat: Seat = { lo: i + 1, rank, safeUntil: 0, likes: 90 - 3 * rank };
    if (isTaken) seat.player = neighbours[rank + 5]!;
    return seat;
  }),
);

const state = playerState(() => ({
  /** The player's best rank so far, and until when they can't attack. */
  best: 0,
  restUntil: 0,
  /** The seat that the player has lined up for, and who held it at that time. */
  facing: undefined as { seat: Seat; holder: Player } | undefined,
  log: [] as [id: number, params: string, time: number][],
}));
const today = dailyState(() => ({ revealed: [] as number[], liked: [] as string[], award: 0 }));

const phase = () => {
  const { hour } = calendar();
  return HOURS.find(({ until }) => hour < until)!;
};
const endOfPhase = () => midnight() + phase().until * HOUR;
const seatOf = (player: Player) => seats.find((seat) => seat.player === player);
const left = (time: number) => Math.max(0, time - now());

function note(player: Player, id: number, ...params: (string | number)[]): void {
  const { log } = state(player);
  log.unshift([id, params.join('#'), now()]);
  log.splice(50);
}

/** The answer to 5051. `i` says that the player's seat has changed. */
function seatState(player: Player, before?: number) {
  const { best, restUntil } = state(player);
  const { revealed, liked, award } = today(player);
  const own = seatOf(player);
  return {
    loc: own?.rank ?? 0,
    log_rank: best,
    curRank: own?.rank ?? 0,
    award,
    likeNum: liked.length,
    endTime: left(endOfPhase()),
    type: phase().phase,
    llo: revealed,
    time: now(),
    pro: left(own?.safeUntil ?? 0),
    cd: left(restUntil),
    ...(before !== undefined && { i: true, irank: before }),
    use: seats.map(({ lo, rank, player: holder, safeUntil }) => ({
      lo,
      rank,
      pid: 0,
      ...(holder && {
        ...faceOf(holder),
        picture: holder.pictureId,
        fighting: powerIn(holder, WarType.TYPE23),
        proTime: safeUntil,
        battle: false,
      }),
    })),
  };
}

/** The likes that players have given the holder of a seat, by zone and rank. */
const likes = shared(new Map<string, number>());

/** The seats of a zone by rank. In other zones other neighbours hold them. */
function ranking(player: Player, zone: number) {
  const { liked } = today(player);
  return [...seats]
    .sort((a, b) => a.rank - b.rank)
    .flatMap((seat) => {
      const holder = zone === 1 ? seat.player : neighbours[(seat.rank * 2 + zone * 9) % neighbours.length];
      if (!holder) return [];
      const { name, sid, pictureId, titleId } = faceOf(holder, zone);
      const key = `${zone} ${seat.rank}`;
      return [
        {
          rank: seat.rank,
          sid,
          name,
          picture: pictureId,
          titleId,
          num: seat.likes + (likes.get(key) ?? 0),
          like: liked.includes(key),
        },
      ];
    });
}

function fullState(player: Player, before?: number) {
  const { month, date } = calendar();
  const isReady = [1, 2, 3].every((num) => Object.keys(lineUpOf(player, WarType.TYPE23, num)).length > 0);
  return {
    ...seatState(player, before),
    ar: '1:1:20',
    date: `${month}/${date}`,
    sv: isReady ? 1 : 0,
    ars: ZONES,
    rank: ranking(player, 1),
  };
}

function take(player: Player, seat: Seat): number {
  const old = seatOf(player);
  const before = old?.rank ?? 0;
  if (old) Object.assign(old, { player: seat.player, safeUntil: 0 });
  Object.assign(seat, { player, safeUntil: now() + PROTECTED });
  const own = state(player);
  own.best = own.best ? Math.min(own.best, seat.rank) : seat.rank;
  return before;
}

lineUpNotes[WarType.TYPE23] = (player, num, [lo]) => {
  const seat = seats.find((one) => one.lo === Number(lo));
  const holder = seat?.player;
  state(player).facing = holder && { seat, holder };
  return holder ? rivalNotes(holder, WarType.TYPE23, num) : {};
};

function tell(player: Player): void {
  const { phase: type } = phase();
  const startTime = type === Phase.waiting ? left(endOfPhase()) : 0;
  player.push(5052, { type, status: 1, startTime });
}

/** Pays for each seat. Players who have only turned over cards get the prize for the place behind the last seat. */
function payPlaces(): void {
  for (const player of players.all()) {
    const rank = seatOf(player)?.rank;
    if (rank) payPlace(player, '席位争夺', rank, prizeOf(PRIZES, rank));
    else if (today(player).revealed.length > 0)
      payPlace(player, '席位争夺', `${SEATS}+`, prizeOf(PRIZES, SEATS + 1));
  }
}

function wake(): void {
  const { phase: ended } = phase();
  at(endOfPhase() + 1, () => {
    if (ended === Phase.fighting) payPlaces();
    for (const player of players.all()) if (player.connection) tell(player);
    wake();
  });
}
wake();

/** Twenty-four seats under face-down cards. To get a better one, the player fights its holder with three teams. */
export const feature: Feature = {
  tell,
  veteran(player) {
    today(player).revealed = [1, 2, 3, 4, 5];
    note(player, Line.kept, neighbours[20]!.name);
    // The veteran takes a vacant seat, so nobody loses one.
    const free = seats.filter((seat) => seat.rank >= 12 && !seat.player);
    const seat = free.sort((a, b) => a.rank - b.rank)[0];
    if (!seat) return;
    take(player, seat);
    seat.safeUntil = 0;
    today(player).revealed.push(seat.lo);
  },
  replies: {
    CROSS_ALL_CHAXUN: (player) => fullState(player),
    CROSS_ALL_ZHANDONG(player, { lo }: { lo: number }) {
      const seat = seats.find((one) => one.lo === Number(lo)) ?? refuse(CLOSED);
      if (phase().phase !== Phase.fighting) refuse(CLOSED);
      const { revealed } = today(player);
      if (!revealed.includes(seat.lo)) revealed.push(seat.lo);
      const own = seatOf(player);
      const isWorse = own && own.rank < seat.rank;
      // The tap has only turned the card over.
      if (isWorse || seat === own) return seatState(player);
      if (!seat.player) {
        const before = take(player, seat);
        note(player, Line.took, seat.rank);
        return seatState(player, before);
      }
      const { facing } = state(player);
      // The player thought that the seat was vacant. No fight begins before they have seen its holder.
      if (facing?.seat !== seat) return seatState(player);
      if (facing.holder !== seat.player) refuse(MOVED);
      if (state(player).restUntil > now()) refuse(RESTING);
      if (seat.safeUntil > now()) refuse(SAFE);
      return challenge(player, seat, seat.player);
    },
    CROSS_ALL_RIZHI: (player) => state(player).log,
    CROSS_ALL_DIANZAN(player, { rank, area }: { rank: number; area: number }) {
      const { liked } = today(player);
      const key = `${area} ${rank}`;
      if (liked.length >= tuning(LIKES) || liked.includes(key)) refuse(LOWER);
      liked.push(key);
      likes.set(key, (likes.get(key) ?? 0) + 1);
      return {};
    },
    CROSS_ALL_DIANZANREWARD(player) {
      const own = today(player);
      if (own.award || own.liked.length < tuning(LIKES)) refuse(LOWER);
      own.award = 1;
      gain(player, tuningText(LIKE_REWARD));
      return {};
    },
    CROSS_ALL_PHSIDCHAX: (player, { area }: { area: number }) => ranking(player, Number(area)),
  },
};

function challenge(player: Player, seat: Seat, holder: Player): object {
  const isReady = Object.keys(lineUpOf(player, WarType.TYPE23, 1)).length > 0;
  if (!isReady) refuse(EMPTY_TEAM);
  const battle = duel(armed(player, WarType.TYPE23, false), armed(holder, WarType.TYPE23, false));
  state(player).restUntil = now() + COOLDOWN;
  // A player who attacks is no longer protected.
  const own = seatOf(player);
  if (own) own.safeUntil = 0;
  const prize = '[prestige:0:30]';
  if (!battle.won) {
    note(player, Line.failed, holder.name);
    note(holder, Line.kept, player.name);
    beginFight(player, WarType.TYPE23, battle, { prize });
    return {};
  }
  // The winner gets the seat before watching the battle. Otherwise another player could fight for it meanwhile.
  const before = take(player, seat);
  note(player, Line.took, seat.rank);
  note(holder, Line.lost, player.name, seat.rank);
  holder.push(5057, fullState(holder));
  beginFight(player, WarType.TYPE23, battle, {
    prize,
    seen: () => player.push(5057, fullState(player, before)),
  });
  return {};
}
