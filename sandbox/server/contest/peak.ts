import type { ReportItem } from '../../../src/battle/report/reportItems';
import { DAY, HOUR, SECOND } from '../../../src/core/time/units';
import { findRow, findRows, type Row } from '../../tables/pack';
import { activity, claims, sendForgotten, tellActivities } from '../activities';
import { shared } from '../allOrNothing';
import { duel, endOf, lordOf } from '../battle/fight';
import { heroFighter, spotOf } from '../battle/fighters';
import { isPlace } from '../battle/lineups';
import { at, calendar, midnight, now } from '../clock';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { strengthOf } from '../heroes/power';
import { type Hero, heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { payPlace, prizeOf } from '../prizes';
import { seasons } from '../seasons';
import { sellers } from '../shop/payments';
import { forgetPurchases } from '../shop/purchases';
import { faceOf } from './rivals';

const HEROES = 15;
const BANS = 5;
/** The activity that sells the second lane of rewards. It runs as long as the season. */
const SEASON = 109;
/** While this activity runs, the main screen leads to the contest. */
const CONTEST = 2083;
const NAME = '本季巅峰对决';
const PRIZES = 701;
/** Types of rewards: for duels, for points, and for points in the paid lane. */
const [CHESTS, FREE, PAID] = ['15', '16', '17'];
/** The hours between which players can look for a duel. */
const [OPENS, CLOSES] = [8, 23];

/** How long the client waits for a rival, and after how long a neighbour comes. */
const SEARCH = 30 * SECOND;
const PATIENCE = 5 * SECOND;
/** How long both players have to ban heroes, and then to place their own. Neighbours are quicker. */
const BANNING = 45 * SECOND;
const PLACING = 60 * SECOND;
const THINKS = 6 * SECOND;

const Stage = { ban: 1, place: 2, fight: 3 } as const;
const Line = { won: 711, lost: 712, registered: 713 };
const [CLOSED, TOO_FEW, NOT_NOW, NO_CHEST] = [100408, 100412, 100141, 100277];

/** What a player begins a season with. Neighbours always have the same points. */
function fresh(player: Player) {
  const place = neighbours.indexOf(player);
  const code = place < 0 ? 1000 : 2350 - 24 * place;
  return { code, best: code, streak: 0, duels: 0, taken: [] as number[] };
}

const career = playerState((player) => ({
  ...fresh(player),
  heroIds: [] as number[],
  log: [] as { id: number; name: string; time: number }[],
  duel: undefined as Duel | undefined,
  /** What the player reached last season in the paid lane, without having paid for it. */
  missed: [] as string[],
}));

interface Side {
  player: Player;
  heroes: Hero[];
  /** The player's heroes as face-down cards, in the order in which they lie. */
  cards: Hero[];
  /** The heroes that the rival has banned, by the slot of their card. */
  banned: Map<number, Hero>;
  places: Map<number, number>;
  stage: number;
  /** Whether the player has been shown the fight. */
  hasSeen?: boolean;
}

interface Duel {
  sides: [Side, Side];
  stage: number;
  end: number;
  result?: { reports: ReportItem[]; won: 0 | 1 };
  stop?: () => void;
}

const searching = shared(new Map<Player, () => void>());

const isOpen = () => {
  const { hour } = calendar();
  return hour >= OPENS && hour < CLOSES;
};

const nextStart = () => {
  const start = midnight() + OPENS * HOUR;
  return start > now() ? start : start + DAY;
};

/** How long before the opening all players are called. */
const CALL = 600 * SECOND;
function callPlayers(): void {
  at(nextStart() - CALL, () => {
    const start = now() + CALL;
    for (const player of players.all()) player.push(7044, [start, now()]);
    at(start, callPlayers);
  });
}
callPlayers();

const shuffled = <T>(list: readonly T[]): T[] =>
  list
    .map((one) => ({ one, at: Math.random() }))
    .sort((a, b) => a.at - b.at)
    .map(({ one }) => one);

const strongest = (player: Player) =>
  [...heroes(player)]
    .sort((a, b) => strengthOf(player, b).fighting - strengthOf(player, a).fighting)
    .slice(0, HEROES);

/**
 * Ids of the registered heroes that the player still has. With fewer than fifteen, the player must choose others
 * before the next search.
 */
const registered = (player: Player) =>
  career(player).heroIds.filter((wanted) => heroes(player).some(({ id }) => id === wanted));

function sideOf(player: Player): Side {
  const ids = registered(player);
  const own = ids.length > 0 ? heroes(player).filter(({ id }) => ids.includes(id)) : strongest(player);
  return {
    player,
    heroes: own,
    cards: shuffled(own),
    banned: new Map(),
    places: new Map(),
    stage: Stage.ban,
  };
}

const mine = (duel: Duel, player: Player) => duel.sides.find((side) => side.player === player)!;
const other = (duel: Duel, player: Player) => duel.sides.find((side) => side.player !== player)!;
const isBanned = (side: Side, hero: Hero) => [...side.banned.values()].includes(hero);
const left = (side: Side) => side.heroes.filter((hero) => !isBanned(side, hero)).slice(0, 10);

function tell(duel: Duel, player: Player): void {
  const own = mine(duel, player);
  const rival = other(duel, player);
  const slots = [...rival.banned].map(([slot, { heroId }]) => [slot, heroId]);
  // The rival's bans only show when both players are done.
  const isShown = duel.stage > Stage.ban;
  const powerOf = (side: Side) =>
    (isShown ? left(side) : side.heroes).reduce(
      (sum, hero) => sum + strengthOf(side.player, hero).fighting,
      0,
    );
  player.push(7028, {
    matchPeakInfo: {
      ...faceOf(rival.player),
      fighting: powerOf(rival),
      heros: rival.heroes.map(({ heroId }) => heroId),
      foriHeros: Object.fromEntries(slots),
      battleHeros: isShown ? left(rival).map(({ heroId }) => heroId) : [],
      stageHeros: [],
      heroIdInfoMap: Object.fromEntries(
        rival.heroes.map(({ heroId, star, level }) => [heroId, { star, level }]),
      ),
    },
    heros: own.heroes.map(({ id }) => id),
    foriHeros: isShown ? [...own.banned.values()].map(({ id }) => id) : [],
    battleHeros: isShown ? left(own).map(({ id }) => id) : [],
    stageHeros: [],
    stage: own.stage,
    fighting: powerOf(own),
    endTime: duel.end,
  });
}

function tellStage(duel: Duel, player: Player): void {
  const { streak, code } = career(player);
  // The result page shows these numbers.
  if (duel.result) player.push(7042, { winNum: streak, code });
  player.push(7045, { ensembleStage: duel.stage });
  tell(duel, player);
}

/** Begins a stage of the duel. When its time is up, the server acts for players who have not. */
function enter(duel: Duel, stage: number, time: number): void {
  duel.stop?.();
  Object.assign(duel, { stage, end: now() + time });
  for (const side of duel.sides) {
    side.stage = stage;
    if (stage === Stage.place) for (const [i, { id }] of left(side).entries()) side.places.set(id, i + 1);
  }
  if (stage === Stage.fight) {
    fightOut(duel);
    return;
  }
  const stops = [
    at(duel.end, () => {
      for (const side of duel.sides.filter((one) => one.stage === stage)) finish(duel, side);
    }),
    at(now() + THINKS, () => {
      const computer = duel.sides.find(({ player }) => neighbours.includes(player) && !player.connection);
      if (computer) finish(duel, computer);
    }),
  ];
  duel.stop = () => {
    for (const stop of stops) stop();
  };
  for (const { player } of duel.sides) tellStage(duel, player);
}

function finish(duel: Duel, side: Side): void {
  const { stage } = duel;
  if (side.stage > stage) return;
  const rival = other(duel, side.player);
  if (stage === Stage.ban)
    for (let slot = 0; rival.banned.size < BANS && slot < rival.cards.length; slot++)
      if (!rival.banned.has(slot)) rival.banned.set(slot, rival.cards[slot]!);
  side.stage = stage + 1;
  if (rival.stage <= stage) {
    tell(duel, side.player);
    return;
  }
  enter(duel, stage + 1, PLACING);
}

function note(player: Player, id: number, { name }: Player): void {
  const { log } = career(player);
  log.unshift({ id, name, time: now() });
  log.splice(50);
}

function fightOut(duelling: Duel): void {
  const [one, two] = duelling.sides.map((side) => ({
    lord: lordOf(side.player),
    teams: [left(side).map((hero) => heroFighter(side.player, hero, spotOf(side.places.get(hero.id) ?? 1)))],
  }));
  const battle = duel(one!, two!);
  duelling.result = { reports: [...battle.report, endOf(battle)], won: battle.won ? 0 : 1 };
  for (const [i, side] of duelling.sides.entries()) {
    const won = duelling.result.won === i;
    const state = career(side.player);
    state.code = Math.max(0, state.code + (won ? 25 + 5 * Math.min(5, state.streak) : -15));
    state.best = Math.max(state.best, state.code);
    state.streak = won ? state.streak + 1 : 0;
    state.duels++;
    note(side.player, won ? Line.won : Line.lost, duelling.sides[1 - i]!.player);
  }
  for (const { player } of duelling.sides) tellStage(duelling, player);
}

function begin(player: Player, rival: Player): void {
  const duel: Duel = { sides: [sideOf(player), sideOf(rival)], stage: Stage.ban, end: 0 };
  for (const { player } of duel.sides) {
    searching.get(player)?.();
    searching.delete(player);
    career(player).duel = duel;
  }
  enter(duel, Stage.ban, BANNING);
}

function search(player: Player): number {
  const [waiting] = [...searching.keys()].filter((one) => one !== player);
  if (waiting) queueMicrotask(() => begin(player, waiting));
  else {
    const level = career(player).code;
    const stop = at(now() + PATIENCE, () => {
      const free = neighbours.filter((one) => !career(one).duel || career(one).duel?.result);
      const far = (one: Player) => Math.abs(career(one).code - level);
      const near = free.sort((a, b) => far(a) - far(b)).slice(0, 6);
      begin(player, near[Math.floor(Math.random() * near.length)]!);
    });
    searching.set(player, stop);
  }
  return now() + SEARCH;
}

/** All players who take part in this season, the best first. */
const ranked = () =>
  players
    .all()
    .filter((one) => neighbours.includes(one) || career(one).duels > 0)
    .sort((a, b) => career(b).code - career(a).code);

const boxesOf = (type: string) => findRows('task_box', { type });
const takenBy = (player: Player, type: string) =>
  boxesOf(type).filter(({ id }) => career(player).taken.includes(Number(id)));
const hasPaid = (player: Player) => Object.keys(activity(player, SEASON)?.goodsMap ?? {}).length > 0;

/** Marks a reward for duels or points as taken. Returns false if the player can't have it, or had it before. */
function take(player: Player, { id, type, value }: Row, isPaid = hasPaid(player)): boolean {
  const { taken, best, duels } = career(player);
  const isReached = Number(value) <= (type === CHESTS ? duels : best);
  if (!isReached || taken.includes(Number(id)) || (type === PAID && !isPaid)) return false;
  taken.push(Number(id));
  return true;
}

claims.push({
  activity: SEASON,
  goods: () => [CHESTS, FREE, PAID].flatMap(boxesOf),
  claim(player, { goodsMap }, box) {
    const isPaid = Object.keys(goodsMap).length > 0;
    // The first rewards need no points. Without this even players who never came would get them.
    const takesPart = isPaid || career(player).heroIds.length > 0;
    if (!box.type || !takesPart || !take(player, box, isPaid)) refuse(NO_CHEST);
  },
});

seasons(CONTEST);
let begun = now();
seasons(SEASON, () => {
  for (const [i, player] of ranked().entries()) payPlace(player, NAME, i + 1, prizeOf(PRIZES, i + 1));
  for (const player of players.all()) {
    const missed = boxesOf(PAID).filter((box) => take(player, box, true));
    Object.assign(career(player), fresh(player), { missed: missed.map(({ reward = '' }) => reward) });
  }
  begun = now();
});

sellers[SEASON] = (player, goods, ordered) => {
  if (ordered < begun) {
    // Lets the player buy the lane of the new season as well.
    forgetPurchases(player, SEASON, true);
    sendForgotten(player, SEASON, career(player).missed.splice(0));
    return;
  }
  const lane = activity(player, SEASON);
  if (lane) lane.goodsMap[Number(goods.id)] = 1;
  tellActivities(player, SEASON);
};

const duelOf = (player: Player): Duel => {
  const { duel } = career(player);
  return duel && !duel.result ? duel : refuse(NOT_NOW);
};

/** Duels with fifteen heroes on each side, of whom the rival bans five. */
export const feature: Feature = {
  enter(player) {
    const { duel } = career(player);
    if (nextStart() - now() <= CALL) player.push(7044, [nextStart(), now()]);
    if (duel && !duel.result) tellStage(duel, player);
  },
  back(player) {
    const { duel } = career(player);
    if (duel && !mine(duel, player).hasSeen) tellStage(duel, player);
  },
  veteran(player) {
    Object.assign(career(player), {
      heroIds: strongest(player).map(({ id }) => id),
      code: 1320,
      best: 1380,
      streak: 2,
      duels: 6,
      taken: [1501, 1601, 1602],
    });
  },
  replies: {
    WAR_FRISTZHDCHAX(player) {
      const { code, duels, streak } = career(player);
      const boxIds = takenBy(player, CHESTS).map(({ level }) => Number(level));
      const heroIds = registered(player);
      return { open: isOpen(), code, num: duels, winNum: streak, boxIds, area: [1, 20], heroIds };
    },
    WAR_FRISTZHDROLECHAX: registered,
    WAR_FRISTZHDROLEDENGJ(player, { heroIds }: { heroIds: number[] }) {
      const own = heroes(player).filter(({ id }) => heroIds.includes(id));
      if (own.length !== heroIds.length || own.length > HEROES) refuse(TOO_FEW);
      career(player).heroIds = heroIds;
      note(player, Line.registered, player);
      return heroIds;
    },
    WAR_FRISTZHDPIPEI(player) {
      const { duel } = career(player);
      if (!isOpen()) refuse(CLOSED);
      if (registered(player).length < HEROES) refuse(TOO_FEW);
      if ((duel && !duel.result) || searching.has(player)) refuse(NOT_NOW);
      return search(player);
    },
    WAR_FRISTZHDEND(player) {
      searching.get(player)?.();
      searching.delete(player);
      return {};
    },
    /** Turns over a card of the rival, which bans that hero. -1 ends the banning. */
    WAR_FRISTZHDROLEXUANZ(player, { type: slot }: { type: number }) {
      const duel = duelOf(player);
      const [own, rival] = [mine(duel, player), other(duel, player)];
      if (duel.stage !== Stage.ban || own.stage > Stage.ban) refuse(NOT_NOW);
      if (slot < 0) {
        queueMicrotask(() => finish(duel, own));
        return {};
      }
      const card = rival.cards[slot];
      if (!card || rival.banned.has(slot) || rival.banned.size >= BANS) refuse(NOT_NOW);
      rival.banned.set(slot, card);
      tell(duel, player);
      return {};
    },
    WAR_FRISTZHDROLECHAXPOS: (player) => Object.fromEntries(mine(duelOf(player), player).places),
    WAR_FRISTZHDROLEHUAN(player, { heroPid, pos }: { heroPid: number; pos: number }) {
      const { places } = mine(duelOf(player), player);
      if (!isPlace(pos)) refuse(NOT_NOW);
      const from = places.get(Number(heroPid)) ?? refuse(NOT_NOW);
      const [there] = [...places].find(([, place]) => place === pos) ?? [];
      if (there) places.set(there, from);
      places.set(Number(heroPid), pos);
      return {};
    },
    WAR_FRISTZHDSTART(player) {
      const duel = duelOf(player);
      if (duel.stage !== Stage.place) refuse(NOT_NOW);
      queueMicrotask(() => finish(duel, mine(duel, player)));
      return {};
    },
    WAR_FRISTZHDZHANBAO(player) {
      const { duel } = career(player);
      if (!duel?.result) return refuse(NOT_NOW);
      mine(duel, player).hasSeen = true;
      return { reports: duel.result.reports, result: duel.result.won };
    },
    WAR_FRISTZHDLJRW(player, { rewardId }: { rewardId: number }) {
      const box = findRow('task_box', { type: CHESTS, level: rewardId });
      if (!box || !take(player, box)) return refuse(NO_CHEST);
      gain(player, box.reward ?? '');
      return {};
    },
    WAR_FRISTZHDPAIH: () =>
      ranked()
        .slice(0, 100)
        .map((one, i) => ({
          ...faceOf(one),
          picture: one.pictureId,
          rank: i + 1,
          code: career(one).code,
        })),
    /** Gives the free reward of a row, and the one beside it if the second lane is paid for. */
    WAR_FRISTZHDJFRW(player, { id: level }: { id: number }) {
      const claimed = [FREE, PAID].map((type) => {
        const box = findRow('task_box', { type, level });
        if (!box || !take(player, box)) return 0;
        gain(player, box.reward ?? '');
        return Number(box.id);
      });
      if (!claimed.some(Boolean)) refuse(NO_CHEST);
      return claimed;
    },
    WAR_FRISTZHDJFCHAX(player) {
      const [to, pre] = [FREE, PAID].map((type) => takenBy(player, type).map(({ id }) => Number(id)));
      return { to, pre, maxCode: career(player).best, ac: hasPaid(player) ? 1 : 0 };
    },
    WAR_FRISTZHDRZCHAX: (player) => career(player).log,
  },
};
