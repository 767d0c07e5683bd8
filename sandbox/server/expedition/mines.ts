import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { afterAnswer } from '../allOrNothing';
import { attempt, attemptsLeft } from '../attempts';
import { now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, spend } from '../goods';
import { powerOf } from '../heroes/power';
import { logNews, logOwn } from '../log';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { tuning } from '../tuning';

/**
 * Tuning values: the price of looking again, the most plunders, the price of digging faster, and how many seconds
 * must be left for that.
 */
const [LOOK_AGAIN, PLUNDERS, FASTER, LEAST] = [52, 53, 56, 57];
const [HOUR, DIG, SAVED] = [3600, 600, 300];
/** How many mines a layer has. The last one can't be plundered. */
const KINDS = 4;
const SHOWN = 5;
const OFTEN = 3;
/** Id in the table `permission` of the plunders that can be bought. */
const MORE = 1;
const [NOTHING, BUSY, NONE_LEFT, TOO_OFTEN, SAFE, ENDED, TOO_LATE] = [
  100141, 100111, 3007, 3009, 100139, 3010, 1555,
];
const MINE_LOG = 26;
const ROBBER = 5;

interface Mine {
  type: number;
  endSec: number;
  robbed: number;
}

/** Another player's mine. Without an `owner` it is a robber's. */
interface Other {
  owner?: Player;
  mine: Mine;
}

const seconds = () => Math.floor(now() / 1000);

const fields = playerState((player) => ({
  mine: undefined as Mine | undefined,
  /** The mine that the player has found but not dug yet. */
  found: 0,
  layer: layerOf(player),
  plunders: tuning(PLUNDERS),
  refill: 0,
  others: [] as Other[],
}));

const rowOf = (type: number): Row => findRow('wf_yewai', { id: type }) ?? refuse(NOTHING);

/** The deepest layer that the player's level opens. */
function layerOf(player: Player): number {
  const layers = readRows('wf_yewai').filter(
    ({ level_lord }) => Number.parseInt(level_lord ?? '', 10) <= player.level,
  );
  return Math.max(1, ...layers.map(({ level_mine }) => Number(level_mine)));
}

function refilled(player: Player) {
  const field = fields(player);
  while (field.plunders < tuning(PLUNDERS) && field.refill <= seconds()) {
    field.plunders++;
    field.refill += HOUR;
  }
  return field;
}

const isOver = ({ endSec }: Mine) => endSec <= seconds();

function state(player: Player) {
  const field = refilled(player);
  const layer = layerOf(player);
  const popOut = layer > field.layer ? 1 : 0;
  field.layer = layer;
  const { mine, found, plunders, refill } = field;
  return {
    findDiggings: found,
    currentLayer: layer,
    popOut,
    type: mine?.type ?? 0,
    endSec: mine?.endSec ?? 0,
    nextUpdateSec: refill,
    plunderNum: plunders + attemptsLeft(player, 'permission', MORE),
    reward: mine && isOver(mine) ? rowOf(mine.type).base_reward : '',
  };
}

// Other players' mines

function seek(player: Player): void {
  const layer = layerOf(player);
  const diggers = players.others(player).flatMap((owner): Other[] => {
    const { mine } = fields(owner);
    return mine && !isOver(mine) ? [{ owner, mine }] : [];
  });
  // Starts at a random mine, so that each look finds others.
  const from = Math.floor(Math.random() * diggers.length);
  const invented = (owner?: Player): Other => ({
    owner,
    mine: {
      type: KINDS * (layer - 1) + 1 + Math.floor(Math.random() * KINDS),
      endSec: seconds() + 120 + Math.floor(Math.random() * 480),
      robbed: Math.floor(Math.random() * OFTEN),
    },
  });
  const others = [...[...diggers.slice(from), ...diggers.slice(0, from)].slice(0, SHOWN - 2), invented()];
  while (others.length < SHOWN) {
    const owner = pick(neighbours);
    if (!others.some((one) => one.owner === owner)) others.push(invented(owner));
  }
  fields(player).others = others;
}

const robber = (player: Player) => ({
  pid: ROBBER,
  nickname: '山贼',
  // The portrait of a hero who began as a pirate.
  roleid: 3061,
  level: player.level,
  fightingScore: Math.floor(powerOf(player) * 0.6),
});

function tellOthers(player: Player): void {
  const field = fields(player);
  field.others = field.others.filter(({ mine }) => !isOver(mine));
  if (field.others.length === 0) seek(player);
  const told = field.others.map(({ owner, mine: { type, endSec, robbed } }) => ({
    type,
    endSec,
    recPlunderNum: robbed,
    roleBaseInfoDto: owner
      ? {
          pid: owner.pid,
          nickname: owner.name,
          roleid: owner.pictureId,
          level: owner.level,
          fightingScore: powerOf(owner),
        }
      : robber(player),
  }));
  afterAnswer(() => player.push(6008, told));
}

/** Plunders a mine. The stronger of the two players usually wins. */
function plunder(player: Player, pid: number): object {
  const field = refilled(player);
  const { owner, mine } =
    field.others.find((one) => (one.owner?.pid ?? ROBBER) === Number(pid)) ?? refuse(ENDED);
  if (isOver(mine)) refuse(ENDED);
  if (mine.type % KINDS === 0) refuse(SAFE);
  if (mine.robbed >= OFTEN) refuse(TOO_OFTEN);
  if (field.plunders > 0) field.plunders--;
  else if (attemptsLeft(player, 'permission', MORE) > 0) attempt(player, 'permission', MORE);
  else refuse(NONE_LEFT);
  field.refill = seconds() + HOUR;
  mine.robbed++;
  const theirs = owner ? powerOf(owner) : robber(player).fightingScore;
  const won = powerOf(player) * (0.7 + 0.6 * Math.random()) >= theirs;
  const { plunder_reward: award = '' } = rowOf(mine.type);
  if (won) gain(player, award);
  if (owner) logNews(owner, MINE_LOG, won ? 3 : 4, player.name, mine.type);
  logOwn(player, MINE_LOG, won ? 5 : 6, owner?.name ?? '山贼', mine.type);
  return { battleType: won ? 0 : 1, award: won ? award : '' };
}

/** The field: the player digs a mine for ten minutes, and plunders those of others. */
export const feature: Feature = {
  veteran(player) {
    fields(player).layer = layerOf(player);
    logOwn(player, MINE_LOG, 3, neighbours[11]!.name, 2);
    logOwn(player, MINE_LOG, 4, neighbours[40]!.name, 3);
  },
  replies: {
    WAR_YEWAI(player) {
      tellOthers(player);
      return state(player);
    },
    WAR_YEWAIPICK(player, { type }: { type: number }) {
      const field = fields(player);
      if (field.mine) refuse(BUSY);
      const dug = Number(type) || field.found;
      const row = rowOf(dug);
      // The player can still dig a mine that they found before a deeper layer opened.
      if (dug !== field.found) {
        if (Number(row.level_mine) !== layerOf(player)) refuse(NOTHING);
        spend(player, row.price ?? '');
      }
      Object.assign(field, { found: 0, mine: { type: dug, endSec: seconds() + DIG, robbed: 0 } });
      did(player, 'mine.dig');
      return {};
    },
    /** The first look is free, and each further one costs gold. */
    WAR_YEWAIKANTAN(player) {
      const field = fields(player);
      if (field.mine) refuse(BUSY);
      if (field.found) spend(player, `[gold:0:${tuning(LOOK_AGAIN)}]`);
      const kinds = findRows('wf_yewai', { level_mine: layerOf(player) });
      field.found = Number(pick(kinds, ({ weight }) => Number(weight)).id);
      return field.found;
    },
    WAR_YEWAISUDU(player) {
      const { mine } = fields(player);
      if (!mine || mine.endSec - seconds() < tuning(LEAST) - 1) return refuse(TOO_LATE);
      spend(player, `[gold:0:${tuning(FASTER)}]`);
      mine.endSec -= SAVED;
      return {};
    },
    WAR_YEWAIUPDATE(player) {
      seek(player);
      tellOthers(player);
      return {};
    },
    WAR_YEWAILUEDU: (player, { pid }: { pid: number }) => plunder(player, pid),
    WAR_YEWAILINGQU(player) {
      const field = fields(player);
      if (!field.mine || !isOver(field.mine)) return refuse(NOTHING);
      gain(player, rowOf(field.mine.type).base_reward ?? '');
      field.mine = undefined;
      return {};
    },
  },
};
