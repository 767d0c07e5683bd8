/*
 * Keeps the strongholds of each player and answers the campaign's requests about them. Only
 * cleared strongholds are stored, and the state of the others is worked out from the player's
 * stage whenever it is needed. A build starts in BATTLE_STRONGHOLD_UP and ends in raise, called
 * either by its timer or by a paid request, unless it is cancelled first. What the buildings
 * produce gathers in stock, which countIncome brings up to date before a level rises, and the idle
 * chest takes it from there through sources.
 */
import type { BuildSlot, Income, StrongholdInfo } from '../../../src/campaign/BattleData';
import { Hold } from '../../../src/campaign/HoldVo';
import { MINUTE } from '../../../src/core/time/units';
import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { holdsCard, MONTHLY_CARD, ownsFund } from '../activities';
import { at, now } from '../clock';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend } from '../goods';
import { type Player, playerState } from '../Player';
import { speedUp } from '../speedUp';
import { tuning, tuningText } from '../tuning';
import { allIncome, minutesFilled, sources } from './idle';

/**
 * How many ms earlier a build ends than the client expects. The client ends builds by its own clock, and then asks
 * for them.
 */
const EARLY = 2000;

const QUEUE_FULL = 1022;
const TOO_LITTLE = 1361;
const NOT_TAKEN = 100308;
const NOTHING_THERE = 100141;

/**
 * STORAGE and the two PACKS values are ids of tuning entries, FUND is an id for ownsFund, and PACK
 * is a type in the task_box table.
 */
const STORAGE = 441;
const PACKS = 402;
const PACKS_WITH_CARD = 403;
const FUND = 270;
const PACK = 19;
/**
 * Only these goods are limited by storage; room treats the rest as unlimited.
 */
const MATERIALS = ['stones', 'woods', 'clothes'];

const hasFund = (player: Player) => ownsFund(player, FUND);

/** The slots for builds that go on at the same time. Each has the condition that opens it. */
const SLOTS: ((player: Player) => boolean)[] = [
  () => true,
  ({ dungeonId }) => dungeonId > 30,
  hasFund,
  hasFund,
];

/**
 * battleId is the id of a stronghold here, and the key in held.
 */
interface Place {
  chapterId: number;
  battleId: number;
}

/**
 * The objects in held are changed in place by builds and claims, so what own returns is the stored
 * state and not a copy. claimed lists ids of chapter rewards, and packs counts the gift packs
 * bought. callOff holds the function that stops the timer of a stronghold's latest build.
 */
const state = playerState(() => ({
  /** Strongholds whose ruins have been cleared. */
  held: new Map<number, StrongholdInfo>(),
  claimed: [] as number[],
  packs: 0,
  /** Strongholds whose build has ended since the client last asked. */
  built: new Set<number>(),
  /** What the buildings have produced since the chest was emptied, up to the time in `counted`. */
  stock: new Map<string, number>(),
  counted: now(),
  callOff: new Map<number, () => void>(),
}));

const stagesOf = (id: number) => findRows('battle', { stronghold_id: id });
const chapterOf = (id: number) =>
  Number(findRow('battle_stronghold_reward', { stronghold_id: id })?.chapter_id);
/**
 * The table has a row for each level of a stronghold, so the same call gives other costs and
 * production once the level has changed.
 */
const rowOf = ({ id, level }: StrongholdInfo): Row =>
  findRow('battle_stronghold_reward', { stronghold_id: id, level }) ?? refuse(NOTHING_THERE);

/**
 * Level 0 is picked so that a stronghold appears once and not once per level. Table values are
 * strings, hence the comparison with text.
 */
function strongholdsOf(chapter: number): number[] {
  const rows = readRows('battle_stronghold_reward').filter(
    ({ chapter_id, level }) => chapter_id === String(chapter) && level === '0',
  );
  return rows.map((row) => Number(row.stronghold_id));
}

/**
 * For a stronghold not yet cleared this builds a new object, and changing that has no lasting
 * effect. The player must be past the last stage: if that is 1005, a dungeonId of 1005 still gives
 * enemy and 1006 gives ruins. Without any stage the limit is infinite and the stronghold stays
 * with the enemy.
 */
export function strongholdOf(player: Player, id: number): StrongholdInfo {
  const held = state(player).held.get(id);
  if (held) return held;
  const last = Number(stagesOf(id).at(-1)?.id ?? Number.POSITIVE_INFINITY);
  const status = player.dungeonId > last ? Hold.ruins : Hold.enemy;
  return { id, level: 0, status, upTime: 0 };
}

/** A stronghold that the player holds. Refuses any other. */
function own(player: Player, id: number): StrongholdInfo {
  return state(player).held.get(id) ?? refuse(NOT_TAKEN);
}

/**
 * Turns "[stones:0:50];[woods:0:50]" into the pairs "stones:0", 50 and "woods:0", 50. Text that
 * doesn't fit the pattern is skipped, and an empty text gives no pairs.
 */
const parse = (rewards = '') =>
  [...rewards.matchAll(/\[(\w+:\d+):(\d+)\]/g)].map(([, thing = '', n]) => [thing, Number(n)] as const);
const written = (goods: Iterable<readonly [string, number]>) =>
  [...goods].map(([thing, n]) => `[${thing}:${n}]`).join(';');

/** What buildings produce. Each key is the number of minutes in which its rewards are produced once. */
function incomeOf(buildings: Iterable<StrongholdInfo>): Income {
  // Sums are kept apart by period. Two buildings that give 20 and 30 stones every 10 minutes
  // become one entry, 10 with "[stones:0:50]". A building without rewards adds no period.
  const sums: Record<string, Map<string, number>> = {};
  for (const one of buildings) {
    const { reward, reward_time = '' } = rowOf(one);
    for (const [thing, n] of parse(reward)) {
      sums[reward_time] ??= new Map();
      sums[reward_time].set(thing, (sums[reward_time].get(thing) ?? 0) + n);
    }
  }
  return Object.fromEntries(Object.entries(sums).map(([minutes, sum]) => [minutes, written(sum)]));
}

/** How much more of a thing the player can store. */
function room(player: Player, thing: string): number {
  const [code = ''] = thing.split(':');
  if (!MATERIALS.includes(code)) return Number.POSITIVE_INFINITY;
  const stores = [...state(player).held.values()].map((one) => Number(rowOf(one).upper_limit));
  const most = tuning(STORAGE) + stores.reduce((a, b) => a + b, 0);
  // A player may own more than fits, and then the room is 0 rather than negative.
  return Math.max(0, most - count(player, code));
}

/** Adds what the buildings have produced up to now. Call it before the buildings change. */
function countIncome(player: Player): void {
  const one = state(player);
  const minutes = minutesFilled(player, one.counted);
  // Moved only after the minutes were read, or the time since the last count would be lost;
  // without the move it would be paid again.
  one.counted = now();
  // With 20 stones every 10 minutes, 5 minutes add 10. Fractions stay in the stock, so frequent
  // calls lose nothing to rounding.
  for (const [every, reward] of Object.entries(incomeOf(one.held.values())))
    for (const [thing, n] of parse(reward))
      one.stock.set(thing, (one.stock.get(thing) ?? 0) + (n * minutes) / Number(every));
}

sources.push({
  income: (player) => incomeOf(state(player).held.values()),
  // Rounding down and the storage limit apply only to what is shown, and the stock itself keeps
  // the full amount. Emptying the chest clears it all, including fractions and what found no room.
  waiting(player) {
    countIncome(player);
    const goods = [...state(player).stock].map(
      ([thing, n]) => [thing, Math.min(Math.floor(n), room(player, thing))] as const,
    );
    return written(goods.filter(([, n]) => n > 0));
  },
  emptied: (player) => state(player).stock.clear(),
});

/** Pushes the state of a stronghold. */
export function tellStronghold(player: Player, id: number): void {
  const chapter = chapterOf(id);
  const info = strongholdOf(player, id);
  player.push(1313, { chapter, strongholdInfo: info, chaSa: awardOf(player, chapter) });
}

/**
 * Strongholds that are not held add nothing, so a chapter without any gives an empty object.
 */
function awardOf(player: Player, chapter: number): Income {
  const { held } = state(player);
  return incomeOf(strongholdsOf(chapter).flatMap((id) => held.get(id) ?? []));
}

/**
 * Income is counted first, because the time so far belongs to the old level's rate. The timer is
 * stopped so that a build ended early isn't raised a second time. An upTime of 0 marks the
 * stronghold as not building and thereby frees its slot.
 */
function raise(player: Player, one: StrongholdInfo): void {
  countIncome(player);
  state(player).callOff.get(one.id)?.();
  Object.assign(one, { level: one.level + 1, status: Hold.reward, upTime: 0 });
  did(player, 'stronghold.built');
  player.push(1316, allIncome(player));
}

/**
 * The slots are not stored. Running builds are dealt out to the open slots in the order in which
 * the strongholds were cleared, so a build can move to another slot when one before it ends. A
 * closed slot takes no build, and id 0 means that nothing is being built there.
 */
function queue(player: Player): Record<number, BuildSlot> {
  const builds = [...state(player).held.values()].filter(({ upTime }) => upTime > 0);
  const slots = SLOTS.map((isOpen, i): [number, BuildSlot] => {
    const open = isOpen(player);
    const build = open ? builds.shift() : undefined;
    const { id = 0, upTime: time = 0 } = build ?? {};
    return [i + 1, { isOpen: open, id, time, chapter: id && chapterOf(id) }];
  });
  return Object.fromEntries(slots);
}

/** Starts a build that takes so many minutes. */
function build(player: Player, one: StrongholdInfo, minutes: number): void {
  // The end is rounded up to a whole second. A build of one minute started at 1,000,400 ms gets
  // 1061 as upTime, and its timer fires at 1,059,000 ms.
  one.upTime = Math.ceil((now() + minutes * MINUTE) / 1000);
  state(player).callOff.set(
    one.id,
    at(one.upTime * 1000 - EARLY, () => {
      // Noted only when the timer ends a build. One that is ended by request reports its new level
      // in the reply.
      state(player).built.add(one.id);
      raise(player, one);
    }),
  );
}

function development(player: Player, chapter: number): number {
  const { held } = state(player);
  return strongholdsOf(chapter)
    .flatMap((id) => held.get(id) ?? [])
    .reduce((sum, one) => sum + Number(rowOf(one).reward_fzd), 0);
}

/**
 * From "1,50;2,80" this takes the prices 50 and 80. The card changes the list but not the number
 * of packs already bought.
 */
function packsOf(player: Player): number[] {
  const list = tuningText(holdsCard(player, MONTHLY_CARD) ? PACKS_WITH_CARD : PACKS);
  return list.split(';').map((pack) => Number(pack.split(',')[1]));
}

/** Strongholds that the player has taken: ruins at first, then buildings that produce materials. */
export const feature: Feature = {
  replies: {
    BATTLE_INFO(player) {
      // This hides the imported now() inside the handler. A stage without a row counts as chapter
      // 1.
      const now = Number(findRow('battle', { id: player.dungeonId })?.chapter_id ?? 1);
      const chapters = Array.from({ length: now }, (_, i) => ({
        chapter: i + 1,
        strongholds: strongholdsOf(i + 1).map((id) => strongholdOf(player, id)),
        award: awardOf(player, i + 1),
      }));
      return { sa: allIncome(player), award: state(player).claimed, in: chapters, openMap: queue(player) };
    },

    BATTLE_RUINS_REWARD(player, { battleId }: Place) {
      const one = strongholdOf(player, battleId);
      // Strongholds already cleared have another status, so their ruins can't be cleared twice.
      if (one.status !== Hold.ruins) refuse(NOTHING_THERE);
      state(player).held.set(battleId, { ...one, status: Hold.held });
      const award = stagesOf(battleId).at(-1)?.stronghold_reward ?? '';
      gain(player, award);
      did(player, 'stronghold.cleared');
      return { award };
    },

    BATTLE_STRONGHOLD_UP(player, { battleId }: Place) {
      const one = own(player, battleId);
      const { consume = '', time, max } = rowOf(one);
      if (one.upTime || Number(max)) refuse(NOTHING_THERE);
      // Needs a slot that is both open and empty.
      if (!Object.values(queue(player)).some(({ isOpen, id }) => isOpen && !id)) refuse(QUEUE_FULL);
      // Checked before spending, so that the client gets this particular refusal and nothing has
      // been taken yet.
      const isShort = parse(consume).some(([thing, n]) => count(player, thing.split(':')[0] ?? '') < n);
      if (isShort) refuse(TOO_LITTLE);
      spend(player, consume);
      build(player, one, Number(time));
      return one.upTime;
    },

    BATTLE_STRONGHOLD_UP_CANEL(player, { battleId }: Place) {
      const one = own(player, battleId);
      if (!one.upTime) refuse(NOTHING_THERE);
      state(player).callOff.get(battleId)?.();
      one.upTime = 0;
      // The level has not changed since the build began, so this row still holds the cost that was
      // paid, and all of it is returned.
      gain(player, rowOf(one).consume ?? '');
      return {};
    },

    BATTLE_STRONGHOLD_UP_ADD(player, { battleId }: Place) {
      const one = own(player, battleId);
      if (!one.upTime) refuse(NOTHING_THERE);
      speedUp(player, 'building', one.upTime * 1000 - now());
      raise(player, one);
      return { level: one.level };
    },

    BATTLE_JIANZHU_REWARD(player, { battleId }: Place) {
      const one = own(player, battleId);
      if (one.status !== Hold.reward) refuse(NOTHING_THERE);
      // Leaving the reward status is what makes a second claim fail.
      one.status = Hold.held;
      const award = rowOf(one).build_reward ?? '';
      gain(player, award);
      return { award };
    },

    BATTLE_STRONGHOLD_UP_CHAX(player, { chapterId }: { chapterId: number }) {
      const { built } = state(player);
      // delete returns true only for an id that was in the set, so the filter picks the ended
      // builds and forgets them in one step. Those of other chapters wait until their chapter is
      // asked about.
      const strongholdIds = strongholdsOf(chapterId).filter((id) => built.delete(id));
      return { strongholdIds };
    },

    BATTLE_DRAW(player, { id }: { id: number }) {
      const { claimed } = state(player);
      const row = findRow('battle_chapter_reward', { id }) ?? refuse(NOTHING_THERE);
      // The level in this row is the development needed in the chapter, not the level of a
      // building.
      const isEarned = development(player, Number(row.chapter_id)) >= Number(row.level);
      if (!isEarned || claimed.includes(id)) refuse(NOTHING_THERE);
      claimed.push(id);
      gain(player, row.reward ?? '');
      return { award: row.reward };
    },

    BATTLE_LIBAO_CHAX: (player) => ({ num: state(player).packs }),

    BATTLE_LIBAO_LQ(player) {
      // The number of packs bought is also the index of the next price. After two packs the third
      // price applies, and past the end of the list the purchase is refused.
      const price = packsOf(player)[state(player).packs] ?? refuse(NOTHING_THERE);
      const chapter = findRow('battle', { id: player.dungeonId })?.chapter_id ?? '';
      // Looked up before the gold is spent, so a chapter without a pack costs nothing.
      const award = findRow('task_box', { type: PACK, level: chapter })?.reward ?? refuse(NOTHING_THERE);
      spend(player, `[gold:0:${price}]`);
      state(player).packs++;
      gain(player, award);
      return { award };
    },
  },

  /**
   * Gives the veteran buildings of all levels, one that is being built, ruins to be cleared and rewards to be
   * claimed.
   */
  veteran(player) {
    const taken = readRows('battle_stronghold_reward')
      .filter(({ level }) => level === '0')
      .map((row) => strongholdOf(player, Number(row.stronghold_id)))
      .filter(({ status }) => status === Hold.ruins);
    // The last one is left out and remains as ruins to be cleared.
    for (const [i, one] of taken.slice(0, -1).entries()) {
      const level = [5, 4, 3, 5, 2, 3, 1, 0][i % 8]!;
      state(player).held.set(one.id, { ...one, level, status: i % 7 === 4 ? Hold.reward : Hold.held });
    }
    // The pattern above gives level 0 first to the eighth building, so with fewer there is none to
    // build on and the step is skipped.
    const [building] = [...state(player).held.values()].filter(({ level }) => level === 0).slice(-1);
    if (building) build(player, building, 1);
    gain(player, '[woods:0:6000];[stones:0:4000];[clothes:0:2500]');
    // Comes last because the room for stones depends on the buildings and on the stones just
    // given.
    gain(player, `[stones:0:${room(player, 'stones:0')}]`);
  },
};
