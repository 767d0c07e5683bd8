import { WarType } from '../../../src/battle/WarType';
import { findRow, type Row, readRows } from '../../tables/pack';
import { afterAnswer } from '../allOrNothing';
import { sold } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { now } from '../clock';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, makers, spend } from '../goods';
import { type Player, playerState } from '../Player';
import { tuning } from '../tuning';

/** The board has seven rows of five squares. */
const [ROW, SQUARES] = [5, 35];
const [START, BOSS] = [2, 32];
/**
 * Tuning values: up to how much energy comes back by itself, how many seconds a point of it takes, and what things
 * cost or give.
 */
const [MOST, SECONDS, SPRING, GOLD_CHEST, STEP, BACK] = [132, 133, 134, 135, 136, 158];
const [TIRED, NOT_THERE] = [100161, 100141];
const ENERGY = 20;

const Kind = {
  start: 1,
  boss: 2,
  rock: 3,
  chest: 4,
  goldChest: 5,
  spring: 6,
  probe: 7,
  weak: 8,
  strong: 9,
  pet: 10,
} as const;
const State = { covered: 0, seen: 1, entered: 2, cleared: 3 } as const;
/** Squares that are cleared as soon as the player stands on them. */
const AT_ONCE: readonly number[] = [0, Kind.chest, Kind.spring, Kind.probe];
/** The columns of the level table that say how many squares there are of each kind. */
const MIX = {
  obstacle: Kind.rock,
  trap: Kind.spring,
  probe: Kind.probe,
  box: Kind.chest,
  goldbox: Kind.goldChest,
  pet: Kind.pet,
  monster1: Kind.weak,
  monster2: Kind.strong,
};

interface Square {
  id: number;
  eventType: number;
  eventId: number;
  state: number;
}

const boards = playerState(() => ({
  level: 1,
  here: START,
  squares: laidOut(1),
  energy: tuning(MOST),
  /** When the next point of energy comes, in ms. */
  next: 0,
}));

const levelRow = (level: number) => findRow('forest_main', { id: level }) ?? refuse(NOT_THERE);

function neighboursOf(index: number): number[] {
  const column = index % ROW;
  const beside = [...(column < ROW - 1 ? [index + 1] : []), ...(column > 0 ? [index - 1] : [])];
  return [...beside, index + ROW, index - ROW].filter((one) => one >= 0 && one < SQUARES);
}

function around(index: number): number[] {
  const row = (one: number) => Math.floor(one / ROW);
  return Array.from({ length: SQUARES }, (_, i) => i).filter(
    (one) =>
      one !== index && Math.abs(row(one) - row(index)) <= 1 && Math.abs((one % ROW) - (index % ROW)) <= 1,
  );
}

const eventOf = (kind: number, row: Row): number => {
  if (kind === Kind.weak) return Number(row.monster1_group);
  if (kind === Kind.strong) return Number(row.monster2_group);
  if (kind === Kind.boss) return Number(row.monster3_group);
  if (kind === Kind.chest) return Number(row.box_reward);
  return kind === Kind.pet ? Number(pick(readRows('pet_main'), ({ pro }) => Number(pro)).id) : 0;
};

/** A new board. Its rocks never cut off any square. */
function laidOut(level: number): Map<number, Square> {
  const row = levelRow(level);
  const kinds: number[] = Object.entries(MIX).flatMap(([column, kind]) =>
    Array<number>(Number(row[column])).fill(kind),
  );
  const free = Array.from({ length: SQUARES }, (_, i) => i).filter((i) => i !== START && i !== BOSS);
  const squares = new Map<number, Square>();
  const put = (id: number, eventType: number) =>
    squares.set(id, { id, eventType, eventId: eventOf(eventType, row), state: State.covered });
  put(START, Kind.start).get(START)!.state = State.cleared;
  put(BOSS, Kind.boss);
  for (const kind of kinds) put(free.splice(Math.floor(Math.random() * free.length), 1)[0]!, kind);
  return isOpen(squares) ? squares : laidOut(level);
}

function isOpen(squares: Map<number, Square>): boolean {
  const reached = new Set([START]);
  for (const index of reached)
    for (const next of neighboursOf(index)) if (squares.get(next)?.eventType !== Kind.rock) reached.add(next);
  const rocks = [...squares.values()].filter(({ eventType }) => eventType === Kind.rock);
  return reached.size === SQUARES - rocks.length;
}

/** The player's board, with the energy that has come back up to now. */
function boardOf(player: Player) {
  const board = boards(player);
  const step = tuning(SECONDS) * 1000;
  while (board.energy < tuning(MOST) && board.next && board.next <= now()) {
    board.energy++;
    board.next += step;
  }
  if (board.energy >= tuning(MOST)) board.next = 0;
  else board.next ||= now() + step;
  return board;
}

function tire(player: Player, cost: number): void {
  const board = boardOf(player);
  if (board.energy < cost) refuse(TIRED);
  board.energy -= cost;
  tell(player, 0);
}

/** Tells the client how much energy the player has. With `show` the player reads how much was gained. */
function tell(player: Player, show: 0 | 1): void {
  const { energy } = boardOf(player);
  player.push(6000, [{ type: 'energy', pid: 0, itemId: 0, number: energy, redStatus: 0, show }]);
}

function boardState(player: Player) {
  const { level, here, squares, energy, next } = boardOf(player);
  return {
    location: here,
    energy,
    level,
    intervalSec: Math.ceil(next / 1000),
    mapInfo: Object.fromEntries(squares),
    progressInfo: Object.fromEntries([...squares].map(([id, { state }]) => [id, state])),
  };
}

const squareOf = (player: Player, id: number): Square => {
  const { squares } = boards(player);
  const square = squares.get(id) ?? { id, eventType: 0, eventId: 0, state: State.covered };
  squares.set(id, square);
  return square;
};

/** The client is told about energy that comes as a reward. It adds bought energy by itself. */
makers.energy = (player, _, amount) => {
  boardOf(player).energy += amount;
  tell(player, 1);
};
sold[`vip_permission ${ENERGY}`] = (player, num, reward) => {
  boardOf(player).energy += num * amountIn(reward);
};

/** Swaps two squares, so that something of this kind lies on square `id`. */
function bring(player: Player, id: number, kind: number): void {
  const { squares } = boards(player);
  const there = squareOf(player, id);
  const other = [...squares.values()].find(({ eventType }) => eventType === kind);
  if (!other) return;
  const { eventType, eventId } = there;
  Object.assign(there, { eventType: other.eventType, eventId: other.eventId });
  Object.assign(other, { eventType, eventId });
}

function move(player: Player, id: number): void {
  const board = boardOf(player);
  const square = squareOf(player, id);
  const isNext = neighboursOf(id).some((one) => board.squares.get(one)?.state === State.cleared);
  if (!isNext || square.state > State.seen) refuse(NOT_THERE);
  tire(player, tuning(STEP));
  board.here = id;
  square.state = AT_ONCE.includes(square.eventType) ? State.cleared : State.entered;
  if (square.eventType === Kind.chest)
    gain(player, findRow('task_box', { id: square.eventId })?.reward ?? '');
  if (square.eventType === Kind.spring) {
    board.energy += tuning(SPRING);
    tell(player, 0);
  }
  if (square.eventType !== Kind.probe) return;
  for (const one of around(id).map((near) => squareOf(player, near)))
    if (one.state === State.covered) one.state = State.seen;
}

/** Marks a square as cleared. The client is told after the answer. */
function clear(player: Player, square: Square, result = 0, reward = ''): void {
  square.state = State.cleared;
  const { id: gridId, state } = square;
  afterAnswer(() => player.push(6019, { gridId, state, result, reward }));
}

/** Tries to catch a pet, once. Bait doubles the chance. */
function capture(player: Player, square: Square, withBait: boolean): void {
  const {
    pro,
    cost = '',
    win_reward = '',
    lose_reward = '',
  } = findRow('pet_main', { id: square.eventId }) ?? {};
  if (withBait) spend(player, cost);
  const isCaught = Math.random() * 100 < Number(pro) * (withBait ? 2 : 1);
  const reward = isCaught ? win_reward : lose_reward;
  gain(player, reward);
  clear(player, square, isCaught ? 1 : 2, reward);
  if (!isCaught) square.eventType = 0;
}

function meet(player: Player, square: Square): void {
  const { monster2_reward = '', monster3_reward = '' } = levelRow(boards(player).level);
  const isBoss = square.eventType === Kind.boss;
  const enemies = wavesOf(String(square.eventId));
  beginFight(player, WarType.TYPE14, fight(teamOf(player, WarType.TYPE14), enemies, [lordOf(player)]), {
    prize: isBoss ? monster3_reward : monster2_reward,
    seen(won) {
      if (!won) return;
      clear(player, square);
      if (isBoss) enter(player, boards(player).level + 1);
    },
  });
}

/** Starts a level. After the last level the player plays it again. */
function enter(player: Player, level: number): void {
  const next = findRow('forest_main', { id: level }) ? level : level - 1;
  Object.assign(boards(player), { level: next, here: START, squares: laidOut(next) });
}

function act(player: Player, id: number, param: number): object {
  const square = squareOf(player, id);
  if (square.state !== State.entered) refuse(NOT_THERE);
  const row = levelRow(boards(player).level);
  switch (square.eventType) {
    case Kind.goldChest: {
      spend(player, `[gold:0:${tuning(GOLD_CHEST)}]`);
      gain(player, row.goldbox_reward ?? '');
      clear(player, square, 0, row.goldbox_reward);
      return {};
    }
    case Kind.weak: {
      gain(player, row.monster1_reward ?? '');
      clear(player, square);
      return { res: row.monster1_reward };
    }
    case Kind.pet:
      capture(player, square, param === 1);
      return {};
    case Kind.strong:
    case Kind.boss:
      meet(player, square);
      return {};
    default:
      return refuse(NOT_THERE);
  }
}

/** Adventures in the woods: the player goes square by square towards the boss, past chests, monsters and pets. */
export const feature: Feature = {
  veteran(player) {
    enter(player, 4);
    for (const id of [7, 12]) squareOf(player, id).state = State.cleared;
    // Next to the squares that the veteran has cleared lies a bit of everything.
    bring(player, 1, Kind.pet);
    bring(player, 3, Kind.goldChest);
    bring(player, 6, Kind.probe);
    bring(player, 8, Kind.strong);
    bring(player, 13, Kind.chest);
    boards(player).energy = 88;
  },
  replies: {
    WAR_MAOXIAN: boardState,
    WAR_MAOXIANTANSU(player, { gridId }: { gridId: number }) {
      move(player, Number(gridId));
      return { location: boards(player).here };
    },
    WAR_MAOXIANGEZI: (player, { gridId, param = 0 }: { gridId: number; param?: number }) =>
      act(player, Number(gridId), Number(param)),
    /** The player steps back from a monster, which stays where it is. */
    WAR_MAOXIANCONGZHI(player, { gridId }: { gridId: number }) {
      const square = squareOf(player, Number(gridId));
      if (square.state !== State.entered) refuse(NOT_THERE);
      square.state = State.seen;
      const { squares } = boards(player);
      boards(player).here =
        neighboursOf(square.id).find((one) => squares.get(one)?.state === State.cleared) ?? START;
      return {};
    },
    WAR_MAOXIANBACK(player) {
      const { level } = boards(player);
      if (level <= 1) refuse(NOT_THERE);
      tire(player, tuning(BACK));
      enter(player, level - 1);
      return boardState(player);
    },
  },
};
