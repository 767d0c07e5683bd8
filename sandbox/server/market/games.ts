import { findRow, type Row, readRows } from '../../tables/pack';
import { afterAnswer } from '../allOrNothing';
import { attempt } from '../attempts';
import { at, now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, sumOf, times } from '../goods';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { tuning, tuningText } from '../tuning';

type Game = 'lumber' | 'lasso' | 'mine';
const ATTEMPTS = { lumber: 104, lasso: 106, mine: 107 } as const;
const [READY, LASTS, LATE] = [3, 30, 0.5];
/**
 * Tuning values: for how many seconds nothing can hit the player, how many strokes in a row it takes for that, and
 * what catches in a row bring.
 */
const [SAFE, ROW, BONUS] = [468, 469, 486];
/**
 * Tuning values of the mine: how many ores there are, how many seconds a point of energy takes, the most energy, and
 * what a look costs.
 */
const [ORES, COMES, MOST, LOOK] = [494, 497, 498, 499];
const SQUARES = 18;
const THROW = 900;
const RANKED = 50;
const OUTSIDE = 51;
const [NOT_RUNNING, TIRED, NOTHING] = [100141, 100161, 100152];
const START_SWEEP: Record<'lumber' | 'lasso', string> = {
  lumber: '[item:1404:3];[item:1405:3]',
  lasso: '[item:1401:3];[item:1402:3]',
};

interface Tree {
  treeId: number;
  dropNodes: number[];
}

/** A game of woodcutting or of the lasso that is under way. It ends by the server's clock. */
interface Run {
  began: number;
  score: number;
  /** How many strokes or catches in a row. */
  row: number;
  rewards: string[];
  trees: Tree[];
  cut: number;
  safeUntil: number;
  last: number;
  forget(): void;
}

interface Ore {
  pos: number;
  /** What lies in the square, 0 for nothing, and whether the player knows it. */
  type: number;
  seen: boolean;
  paid: boolean;
  strokes: number;
  perfect: number;
  done: boolean;
}

const own = playerState(() => ({
  runs: {} as Partial<Record<Game, Run>>,
  best: { lumber: 0, lasso: 0, mine: 0 },
  /** What the player's best game has brought. A player who skips a game gets the same again. */
  loot: { ...START_SWEEP },
  ores: newMine(),
  energy: tuning(MOST),
  next: 0,
}));

const left = ({ began }: Run) => {
  const passed = (now() - began) / 1000;
  const readyTime = Math.max(0, Math.ceil(READY - passed));
  return { readyTime, subTime: Math.max(0, Math.floor(LASTS - Math.max(0, passed - READY))) };
};

/** The score of the best neighbour in each game. */
const BEST: Record<Game, number> = { lumber: 280, lasso: 52, mine: 180 };

/** The ranking of a game. Stronger neighbours have higher scores. The player's own entry is the last. */
function ranking(player: Player, game: Game) {
  const face = ({ name, pictureId, titleId, level }: Player) => ({
    name,
    pic: pictureId,
    picFrame: titleId,
    lv: level,
  });
  const scoreOf = (one: Player) => {
    const i = neighbours.indexOf(one);
    const usual = i >= 0 && i < RANKED ? Math.round(BEST[game] * (1 - i / 55)) : 0;
    return Math.max(usual, own(one).best[game]);
  };
  const all = players
    .all()
    .map((one) => ({ one, value: scoreOf(one) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value);
  const place = all.findIndex(({ one }) => one === player) + 1;
  const rows = all.slice(0, RANKED).map(({ one, value }, i) => ({ rank: i + 1, value, ...face(one) }));
  const last = { rank: place && place <= RANKED ? place : OUTSIDE, value: scoreOf(player), ...face(player) };
  return Object.fromEntries([...rows, last].map((row, i) => [i + 1, row]));
}

function start(player: Player, game: 'lumber' | 'lasso', trees: Tree[] = []): Run {
  attempt(player, 'permission', ATTEMPTS[game]);
  const state = own(player);
  state.runs[game]?.forget();
  const run: Run = {
    began: now(),
    score: 0,
    row: 0,
    rewards: [],
    trees,
    cut: 0,
    safeUntil: 0,
    last: 0,
    forget: at(now() + 1000 * (READY + LASTS + LATE), () => end(player, game)),
  };
  state.runs[game] = run;
  return run;
}

function end(player: Player, game: 'lumber' | 'lasso'): void {
  const state = own(player);
  const run = state.runs[game];
  if (!run) return;
  run.forget();
  delete state.runs[game];
  if (game === 'lasso') run.score += bonusOf(run.row);
  const rewards = sumOf(run.rewards);
  gain(player, rewards);
  if (run.score > state.best[game]) {
    state.best[game] = run.score;
    if (rewards) state.loot[game] = rewards;
  }
  did(player, 'market.game');
  player.push(game === 'lumber' ? 6903 : 6913, {
    bestScore: state.best[game],
    curScore: run.score,
    rewards,
  });
}

const running = (player: Player, game: Game): Run => own(player).runs[game] ?? refuse(NOT_RUNNING);

function sweep(player: Player, game: 'lumber' | 'lasso'): { rewards: string } {
  attempt(player, 'permission', ATTEMPTS[game]);
  const rewards = own(player).loot[game];
  gain(player, rewards);
  did(player, 'market.game');
  return { rewards };
}

// Woodcutting

/** The branches of a tree from its foot up: -1 or 1 for the side on which one grows, 0 for none. */
const nodesOf = (treeId: number): number[] =>
  (findRow('wf_lumbering_tree', { id: treeId })?.group ?? '')
    .split(';')
    .map((pair) => Number(pair[3]) - Number(pair[1]));

const dropsOf = ({ treeId }: Tree) => nodesOf(treeId).length;

function forest(): Tree[] {
  const rows = readRows('wf_lumbering_tree');
  return Array.from({ length: 20 }, () => {
    const treeId = Number(pick(rows).id);
    return {
      treeId,
      dropNodes: [2 + Math.floor(Math.random() * 4), 7].slice(0, Math.random() < 0.4 ? 2 : 1),
    };
  });
}

/** What there is at a node, counted from the foot of the first tree: its branch, and whether something hangs there. */
function nodeAt({ trees }: Run, index: number): { branch: number; drops: boolean } {
  let rest = index;
  for (const tree of trees) {
    const size = dropsOf(tree);
    if (rest < size) return { branch: nodesOf(tree.treeId)[rest]!, drops: tree.dropNodes.includes(rest + 1) };
    rest -= size;
  }
  return { branch: 0, drops: false };
}

function pointsFor(cut: number): number {
  const band = readRows('wf_lumbering').find(({ condition = '' }) => {
    const [from, to] = condition.split(';').map(Number);
    return cut >= from! && cut <= to!;
  });
  return amountIn(band?.Integral) || 1;
}

function cut(player: Player, side: number) {
  const run = running(player, 'lumber');
  if (left(run).readyTime > 0) refuse(NOT_RUNNING);
  const { drops } = nodeAt(run, run.cut);
  run.cut++;
  const falls = nodeAt(run, run.cut).branch;
  const isHit = falls === (side === 0 ? -1 : 1) && run.safeUntil <= now();
  const reward = drops && !isHit ? `[item:${pick([1404, 1405, 1406])}:1]` : '';
  if (reward) run.rewards.push(reward);
  // The stroke counts even if a branch comes down after it.
  run.score += pointsFor(run.cut);
  run.row++;
  const isSafe = run.row >= tuning(ROW);
  if (isSafe) Object.assign(run, { row: 0, safeUntil: now() + 1000 * tuning(SAFE) });
  if (isHit) afterAnswer(() => end(player, 'lumber'));
  return {
    curScore: run.score,
    doubleHitCnt: run.row,
    reward,
    status: isHit ? 1 : 0,
    invincibleTime: isSafe ? tuning(SAFE) : 0,
  };
}

// The lasso

/** The points for so many catches in a row. The player gets them after the first miss. */
function bonusOf(row: number): number {
  const steps = tuningText(BONUS)
    .split('|')
    .map((step) => step.split(';').map(Number));
  return steps.filter(([need = 0]) => row >= need).at(-1)?.[1] ?? 0;
}

function throwLasso(player: Player, loopId: number, result: number) {
  const run = running(player, 'lasso');
  if (left(run).readyTime > 0 || now() - run.last < THROW) refuse(NOT_RUNNING);
  run.last = now();
  const animal: Row | undefined = findRow('wf_loop', { id: loopId });
  if (result === 1 && animal) {
    run.score += Number(animal.score);
    run.row++;
    run.rewards.push(animal.reward ?? '');
  } else {
    run.score += bonusOf(run.row);
    run.row = 0;
  }
  return { curScore: run.score, doubleHitCnt: run.row };
}

const lassoState = (run: Run) => ({
  ...left(run),
  doubleHitCnt: run.row,
  curScore: run.score,
  rewards: sumOf(run.rewards),
});

// The mine

function newMine(): Ore[] {
  const types = Array.from({ length: SQUARES }, (_, i) =>
    i < tuning(ORES) ? pick([1, 2, 3], (type) => 4 - type) : 0,
  );
  return types
    .map((type) => ({ type, order: Math.random() }))
    .sort((a, b) => a.order - b.order)
    .map(({ type }, i) => ({
      pos: i + 1,
      type,
      seen: false,
      paid: false,
      strokes: 0,
      perfect: 0,
      done: false,
    }));
}

const shown = ({ pos, type, seen, done }: Ore) => ({
  pos,
  type: seen ? type : -1,
  state: done ? 2 : seen && type > 0 ? 1 : 0,
});

function miner(player: Player) {
  const state = own(player);
  while (state.energy < tuning(MOST) && state.next && state.next <= now()) {
    state.energy++;
    state.next += 1000 * tuning(COMES);
  }
  if (state.energy >= tuning(MOST)) state.next = 0;
  else state.next ||= now() + 1000 * tuning(COMES);
  return state;
}

const oreAt = (player: Player, pos: number) =>
  own(player).ores.find((ore) => ore.pos === Number(pos)) ?? refuse(NOTHING);

/** The answer about an ore. If that was the mine's last one, it also brings a new mine. */
function refreshed(player: Player, ore: Ore) {
  const state = own(player);
  const isEmpty = state.ores.every(({ type, done }) => type === 0 || done);
  if (isEmpty) state.ores = newMine();
  return { curMineral: shown(ore), ...(isEmpty && { minerals: state.ores.map(shown) }) };
}

function strike(player: Player, pos: number, isPerfect: boolean) {
  const ore = oreAt(player, pos);
  if (!ore.paid || ore.done) refuse(NOTHING);
  ore.strokes++;
  if (isPerfect) ore.perfect++;
  if (ore.strokes < ore.type) return { curMineral: shown(ore), reward: '', perfectCnt: 0 };
  ore.done = true;
  const reward = times(`[item:${1406 + ore.type}:1];[market_material:0:${10 * ore.type}]`, 1 + ore.perfect);
  own(player).best.mine += ore.type * (1 + ore.perfect);
  gain(player, reward);
  did(player, 'market.game');
  return { ...refreshed(player, ore), reward, perfectCnt: ore.perfect };
}

/** The games of the market: woodcutting, the lasso, and the mine. */
export const feature: Feature = {
  veteran(player) {
    Object.assign(own(player).best, { lumber: 96, lasso: 31, mine: 58 });
    own(player).loot = {
      lumber: '[item:1404:3];[item:1405:4];[item:1406:2]',
      lasso: '[item:1401:8];[item:1402:5];[item:1403:2]',
    };
  },
  replies: {
    SCGAME_6900(player) {
      const run = own(player).runs.lumber;
      if (!run) return { status: false, data: ranking(player, 'lumber') };
      const { trees, cut: cutNode, score: curScore } = run;
      return { status: true, data: { trees, cutNode, curScore, ...left(run) } };
    },
    SCGAME_6901(player) {
      const run = start(player, 'lumber', forest());
      return { trees: run.trees, cutNode: 0, ...left(run) };
    },
    SCGAME_6902: (player, { cutTree }: { cutTree: number }) => cut(player, Number(cutTree)),
    SCGAME_6904: (player) => sweep(player, 'lumber'),
    SCGAME_6905: (player) => ({ rewards: own(player).loot.lumber }),
    SCGAME_6910(player) {
      const run = own(player).runs.lasso;
      return run
        ? { status: true, data: lassoState(run) }
        : { status: false, data: ranking(player, 'lasso') };
    },
    SCGAME_6911: (player) => lassoState(start(player, 'lasso')),
    SCGAME_6912: (player, { loopId, result }: { loopId: number; result: number }) =>
      throwLasso(player, loopId, Number(result)),
    SCGAME_6914: (player) => sweep(player, 'lasso'),
    SCGAME_6915: (player) => ({ rewards: own(player).loot.lasso }),
    SCGAME_6920: (player) => ranking(player, 'mine'),
    SCGAME_6921(player) {
      const { ores, energy, next } = miner(player);
      return { minerals: ores.map(shown), energy, intervalSec: Math.ceil(next / 1000) };
    },
    SCGAME_6922(player, { pos }: { pos: number }) {
      const state = miner(player);
      const ore = oreAt(player, pos);
      if (ore.seen) refuse(NOTHING);
      if (state.energy < tuning(LOOK)) refuse(TIRED);
      state.energy -= tuning(LOOK);
      miner(player);
      ore.seen = true;
      return refreshed(player, ore);
    },
    SCGAME_6923: (player, { pos, perfect }: { pos: number; perfect: number }) =>
      strike(player, pos, Number(perfect) === 1),
    SCGAME_6924(player) {
      const state = own(player);
      state.ores = newMine();
      return state.ores.map(shown);
    },
    /** A player pays only once for an ore. */
    SCGAME_6925(player, { pos }: { pos: number }) {
      const ore = oreAt(player, pos);
      if (ore.done || (ore.seen && ore.type === 0)) refuse(NOTHING);
      if (!ore.paid) attempt(player, 'permission', ATTEMPTS.mine);
      Object.assign(ore, { seen: true, paid: ore.type > 0 });
      return ore.type > 0 ? shown(ore) : refreshed(player, ore);
    },
  },
};
