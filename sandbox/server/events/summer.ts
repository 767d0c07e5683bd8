/*
 * Keeps a map of monsters and boxes on five lanes for each player, and runs a wheel whose turns
 * cost goods. The map has no timer: looking at it drops what has expired and fills the gaps, while
 * a fight or an opened box only takes its own entry away. Fights and boxes therefore find an entry
 * by its location among those that the last look left. Both parts refuse to work while their event
 * is not running.
 */
import { WarType } from '../../../src/battle/WarType';
import { SECOND } from '../../../src/core/time/units';
import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { activityOf } from '../activities';
import { attempt } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { leftOf, standing } from '../battle/wounds';
import { now } from '../clock';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, openDrops, spend } from '../goods';
import { type Player, playerState } from '../Player';
import { tuning, tuningText } from '../tuning';

const LANES = [1, 2, 3, 4, 5];
const BOXES = 2;
const ATTEMPTS = 24;
const [BEACH, WHEEL] = [{ kind: 33 }, { kind: 34 }];
/** Tuning values: how many seconds the map stays, what a new one costs, and what a turn of the wheel costs. */
const [STAYS, PRICE, TICKETS] = [163, 164, 167];
const [GONE, NOT_RUNNING] = [100141, 100225];

interface Entry {
  groupID: number;
  /** 1 to 5 are the lanes. 6 to 10 are the same lanes, but coming from the right. */
  location: number;
  endTime: number;
  hp: number;
  maxHp: number;
  /** The health that each of the monsters has left. */
  left?: number[];
}

/**
 * With `until` at 0, the player's first look counts as expired and lays out a map.
 */
const maps = playerState(() => ({ entries: [] as Entry[], until: 0 }));

const rowOf = ({ groupID }: Entry): Row => findRow('hd_summer_monster', { id: groupID }) ?? refuse(GONE);
/**
 * Types up to 2 are monsters. Of the boxes, only type 4 costs gold to open.
 */
const isBox = (row: Row) => Number(row.type) > 2;
/**
 * Location 7 gives (7 - 1) % 5 + 1 = 2, so it shares lane 2 with location 2.
 */
const laneOf = ({ location }: Entry) => ((location - 1) % LANES.length) + 1;

/**
 * Draws a random row of the wanted sort. A box has no health, so its `hp` and `maxHp` are 0.
 */
function placed(location: number, boxes: boolean): Entry {
  const row = pick(readRows('hd_summer_monster').filter((one) => isBox(one) === boxes));
  const health = boxes
    ? 0
    : wavesOf(row.monster_group ?? '')
        .flat()
        .reduce((sum, { attributes }) => sum + (attributes.hp ?? 0), 0);
  const endTime = now() + Number(row.run_time) * SECOND;
  return { groupID: Number(row.id), location, endTime, hp: health, maxHp: health };
}

/** A free location at one end of the lane. */
const sideOf = (lane: number, entries: readonly Entry[]) =>
  pick([lane, lane + LANES.length].filter((side) => !entries.some(({ location }) => location === side)));

/** The player's map. Each lane has a monster, and sometimes there are boxes in between. */
function mapOf(player: Player, isNew = false): Entry[] {
  const map = maps(player);
  if (isNew || map.until <= now()) Object.assign(map, { entries: [], until: now() + tuning(STAYS) * SECOND });
  map.entries = map.entries.filter(({ endTime }) => endTime > now());
  for (const lane of LANES) {
    // A box doesn't fill a lane. As a lane holds at most one monster and one box, `sideOf` still
    // finds a free end.
    if (map.entries.some((one) => laneOf(one) === lane && !isBox(rowOf(one)))) continue;
    map.entries.push(placed(sideOf(lane, map.entries), false));
  }
  const boxes = map.entries.filter((one) => isBox(rowOf(one)));
  // Each look adds at most one box, with a chance of one half, and only on a lane without a box.
  if (boxes.length < BOXES && Math.random() < 0.5) {
    const lane = pick(LANES.filter((one) => !boxes.some((box) => laneOf(box) === one)));
    map.entries.push(placed(sideOf(lane, map.entries), true));
  }
  return map.entries;
}

/**
 * Checks the end time itself, because entries that expired since the last look are still in the
 * list.
 */
function entryAt(player: Player, location: number, boxes: boolean): Entry {
  if (!activityOf(player, BEACH)) refuse(NOT_RUNNING);
  const isThere = (one: Entry) =>
    one.location === Number(location) && isBox(rowOf(one)) === boxes && one.endTime > now();
  return maps(player).entries.find(isThere) ?? refuse(GONE);
}

/**
 * Leaves out `left`, so the client gets only the total in `hp`.
 */
const shown = ({ left, ...entry }: Entry) => entry;

/** The summer map, with monsters and boxes on its lanes, and the summer wheel. */
export const feature: Feature = {
  veteran(player) {
    gain(player, [1, 2, 3, 4, 5].map((i) => `[hd_item${i}:0:${12 * i}]`).join(';'));
    gain(player, '[hd_zhuanpan:0:6]');
  },
  replies: {
    WAR_SUMMERCHAK(player, { Type, lo }: { Type: number; lo: number }) {
      const isNew = Number(Type) === 2;
      if (!activityOf(player, BEACH)) return isNew ? refuse(NOT_RUNNING) : { sysTime: now(), query: [] };
      if (isNew) spend(player, tuningText(PRICE));
      const entries = mapOf(player, isNew);
      const lane = ((Number(lo) - 1) % LANES.length) + 1;
      // Type 3 narrows only the answer. The whole map has been refreshed before.
      const query = Number(Type) === 3 ? entries.filter((one) => laneOf(one) === lane) : entries;
      return { sysTime: now(), numTime: Math.max(0, maps(player).until - now()), query: query.map(shown) };
    },
    WAR_SUMMERCZHANDOU(player, { att }: { att: number }) {
      const entry = entryAt(player, att, false);
      const row = rowOf(entry);
      const enemies = wavesOf(row.monster_group ?? '')[0] ?? [];
      const team = teamOf(player, WarType.TYPE1);
      attempt(player, 'vip_permission', ATTEMPTS);
      const battle = fight(team, [standing(enemies, entry.left)], [lordOf(player)]);
      if (!battle.won) {
        // A lost fight still wears the monsters down: the next one starts from `left`. If 0, 300
        // and 200 remain, `hp` becomes 500, while `maxHp` stays.
        entry.left = leftOf(enemies, battle, entry.left);
        entry.hp = entry.left.reduce((sum, one) => sum + one, 0);
      }
      beginFight(player, WarType.TYPE18, battle, {
        prize: openDrops(row.reward),
        seen(won) {
          const map = maps(player);
          // Compares the object, not the location, so a newer monster in the same place stays. The
          // list is read afresh because `mapOf` replaces it.
          if (won) map.entries = map.entries.filter((one) => one !== entry);
        },
      });
      return {};
    },
    WAR_SUMMERCREWARD(player, { id }: { id: number }) {
      const entry = entryAt(player, id, true);
      const { type, box_cost, box_reward } = rowOf(entry);
      if (type === '4') spend(player, `[gold:0:${amountIn(box_cost)}]`);
      const map = maps(player);
      map.entries = map.entries.filter((one) => one !== entry);
      // Opened once and kept, so that the answer names the same goods that the player gains.
      const award = openDrops(box_reward);
      gain(player, award);
      return award;
    },
    WAR_SUMMERCHOUJ(player) {
      const wheel = activityOf(player, WHEEL) ?? refuse(NOT_RUNNING);
      spend(player, tuningText(TICKETS));
      const prize = pick(
        findRows('shop_list', { shop_id: wheel.shopId }),
        ({ weight }) => Number(weight) || 1,
      );
      gain(player, prize.reward ?? '');
      return Number(prize.id);
    },
  },
};
