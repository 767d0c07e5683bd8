/*
 * Keeps a list of jades for each player and answers the requests to wear, take off, feed, star and
 * lock them. Loading it also registers a maker, through which reward texts such as [jade:6011:3]
 * create or take jades, and a share, through which worn jades add to their hero's strength. A
 * jade's `belongPid` is the only record of who wears it. Handlers change the list and its entries
 * in place and call `tellHeroes` when a worn jade changes. New and removed jades go to the client
 * as message 6036, other changes in the reply.
 */
import type { JadeEntry } from '../../../src/gear/jades/JadeEvents';
import { findRow, readRows } from '../../tables/pack';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { amountIn, count, gain, inStack, makers, spend } from '../goods';
import { shares, tellHeroes } from '../heroes/power';
import { type Hero, heroes, heroOf } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { tuning } from '../tuning';

/**
 * Codes for `refuse`, which ends the request on the spot. `noJade` also covers a list that names a
 * jade twice, too few spare jades, and a meal of nothing.
 */
enum Refused {
  topLevel = 1501,
  noJade = 100921,
  notHis = 100922,
  kept = 100923,
  noStar = 100924,
}

const FIRST = 6011;
/** Items that give jades experience, the one with the least first. */
const STONES = [144, 145, 146, 147];
/**
 * Experience left over at the top level is paid back in this stone; the smallest one loses least
 * to rounding.
 */
const LEAST_STONE = 144;
/**
 * A key for `tuning`, not the value itself. The value is the percentage of spent experience that a
 * fed jade passes on.
 */
const PASSED_ON = 519;
/**
 * Also a key for `tuning`. The value is the copper for 10000 points of experience.
 */
const COPPER_PER_EXP = 520;

/**
 * Table fields are text, which is why the callers wrap them in Number or compare them with '0'.
 */
const rowOf = ({ itemId }: { itemId: number }) =>
  findRow('hero_mq_jade', { id: itemId }) ?? refuse(Refused.noJade);
const expOfStone = (id: number) => amountIn(findRow('item', { id })?.reward);

/**
 * One counter for all players, so that no two jades share an id. The first one carved gets 7001.
 */
let latest = 7000;

/**
 * `more` is spread last and so overrides the defaults. `num` is 1 for a jade that exists; `remove`
 * sends 0 for one that is gone.
 */
function carve(itemId: number, more: Partial<JadeEntry> = {}): JadeEntry {
  const jade = { itemId, level: 1, levelExp: 0, starLv: 0, belongPid: 0, lockState: 0, num: 1 };
  return { id: ++latest, ...jade, ...more };
}

/** The jades that a player has. */
export const jades = playerState((player) =>
  neighbours.includes(player) ? dressed(player) : [carve(FIRST)],
);

/**
 * Searches only the player's own list, so the id of somebody else's jade is refused. Ids that come
 * as text work too.
 */
const jadeOf = (player: Player, id: number) =>
  jades(player).find((jade) => jade.id === Number(id)) ?? refuse(Refused.noJade);

/** Takes these jades away, and tells the client. Refuses a list that names one twice. */
function remove(player: Player, gone: JadeEntry[]): void {
  if (new Set(gone).size < gone.length) refuse(Refused.noJade);
  const left = jades(player).filter((jade) => !gone.includes(jade));
  // Refills the same array, so that whoever holds the list sees the change.
  jades(player).splice(0, Infinity, ...left);
  player.push(
    6036,
    gone.map((jade) => ({ ...jade, num: 0 })),
  );
}

/**
 * Only jades that are neither worn nor locked may be used up, whether by a price, as food or for a
 * star.
 */
const isSpare = ({ belongPid, lockState }: JadeEntry) => !belongPid && !lockState;

// A positive count creates jades, a negative one takes spare ones, the earliest in the list first.
// With -2 and three spare jades, the first two go. Too few spare ones are refused before any is
// removed.
makers.jade = (player, itemId, count) => {
  if (count > 0) {
    const made = Array.from({ length: count }, () => carve(itemId));
    jades(player).push(...made);
    player.push(6036, made);
    return;
  }
  const spare = jades(player).filter((jade) => jade.itemId === itemId && isSpare(jade));
  if (spare.length < -count) refuse(Refused.noJade);
  remove(player, spare.slice(0, -count));
};

/**
 * A `hero_id` of '0', or none, means that the jade fits any hero.
 */
const fits = (jade: JadeEntry, hero: Hero) => ['0', String(hero.heroId)].includes(rowOf(jade).hero_id ?? '0');

/**
 * Puts a jade on a hero. If another hero wore it, that one gets the old jade in return, if it fits. Returns the jades
 * that have changed.
 */
function wear(player: Player, jade: JadeEntry, hero: Hero): JadeEntry[] {
  if (!fits(jade, hero)) refuse(Refused.notHis);
  // Must be looked up before `belongPid` is overwritten below. It is undefined if the jade came
  // from the bag.
  const before = heroes(player).find(({ id }) => id === jade.belongPid);
  const { type } = rowOf(jade);
  // A hero wears one jade of each type, so whatever he has of this type must make room.
  const replaced = jades(player).filter(
    (other) => other !== jade && other.belongPid === hero.id && rowOf(other).type === type,
  );
  for (const other of replaced) other.belongPid = before && fits(other, before) ? before.id : 0;
  jade.belongPid = hero.id;
  return [jade, ...replaced];
}

/** What a jade gives its hero. The client works it out in the same way. */
function effectOf(jade: JadeEntry): string {
  // At level 25 this gives `effect_1` once, `level_effect_1` 24 times, `effect_2` once and
  // `level_effect_2` twice. Stars count only for jades made for one hero.
  const { effect_1, effect_2, level_effect_1, level_effect_2, star_effect, hero_id } = rowOf(jade);
  const times = (effect = '', n = 0) => Array.from({ length: n }, () => effect);
  return [
    effect_1,
    ...times(level_effect_1, jade.level - 1),
    ...times(star_effect, hero_id === '0' ? 0 : jade.starLv),
    effect_2,
    ...times(level_effect_2, Math.floor(jade.level / 10)),
  ].join(';');
}

const wornBy = (player: Player, heroPid: number) =>
  jades(player).filter(({ belongPid }) => belongPid === Number(heroPid));

// A hero's strength includes the effects of what he wears at the moment of asking, so `belongPid`,
// `level` and `starLv` must be changed before `tellHeroes` is called.
shares.push((player, { id }) => wornBy(player, id).map(effectOf).join(';'));

/**
 * The experience needed to leave a level. With a `level_exp` of 20 and a `base_exp` of 100, level
 * 1 needs 120 and level 2 needs 140.
 */
const needOf = (jade: JadeEntry, level = jade.level) =>
  Number(rowOf(jade).level_exp) * level + Number(rowOf(jade).base_exp);

/** The experience that a jade gives when it is fed: its own, and a part of what was spent on it. */
function expOf(jade: JadeEntry): number {
  // With needs of 120 and 140, a jade at level 3 with 10 points has cost 270. If 80 percent is
  // passed on, it gives 216 on top of its `cost_exp`.
  let spent = jade.level === Number(rowOf(jade).level_max) ? 0 : jade.levelExp;
  for (let level = 1; level < jade.level; level++) spent += needOf(jade, level);
  return Math.floor(Number(rowOf(jade).cost_exp) + (tuning(PASSED_ON) / 100) * spent);
}

/** The highest level that a jade can reach now. It is never above the player level. */
const capOf = (player: Player, jade: JadeEntry) => Math.min(Number(rowOf(jade).level_max), player.level);

/**
 * How many of each stone a jade still takes, after the experience `fed` that it gets from other jades. `copper` is
 * what the player has left to pay with.
 */
function takeStones(player: Player, jade: JadeEntry, stones: number[], fed: number, copper: number) {
  // Starts below zero by what the jade already has or is about to get, then adds the needs up to
  // the cap. If it stays at zero or below, no stones are taken.
  let missing = -jade.levelExp - fed;
  for (let level = jade.level; level < capOf(player, jade); level++) missing += needOf(jade, level);
  let left = copper;
  // Each stone lowers `missing` and `left` for the next, so the order of the list decides which
  // are used first.
  return stones.map((stone) => {
    const exp = expOfStone(stone);
    const price = exp * (tuning(COPPER_PER_EXP) / 10000);
    // The least of need, stock and copper. With 250 points missing, stones of 100 points at 100
    // copper, 50 in stock and 350 copper, it is 3. The outer 0 catches a negative need or copper.
    const used = Math.max(
      0,
      Math.min(Math.ceil(missing / exp), count(player, 'item', stone), Math.floor(left / price)),
    );
    missing -= used * exp;
    left -= used * price;
    return { stone, used };
  });
}

/**
 * Adds experience to a jade. To pass a level it needs more than that level's experience, not just as much. Returns
 * what is left over at the top level.
 */
function raise(player: Player, jade: JadeEntry, exp: number): number {
  jade.levelExp += exp;
  // With a need of 120, a jade at level 1 stays there with 120 points; with 121 it reaches level 2
  // and keeps 1.
  while (jade.level < capOf(player, jade) && jade.levelExp > needOf(jade)) {
    jade.levelExp -= needOf(jade);
    jade.level++;
  }
  // A jade held back only by the player level keeps its surplus, which counts once the player has
  // risen.
  if (jade.level < Number(rowOf(jade).level_max)) return 0;
  const left = jade.levelExp;
  jade.levelExp = 0;
  return left;
}

const tellWearer = (player: Player, { belongPid }: JadeEntry) =>
  tellHeroes(
    player,
    heroes(player).filter(({ id }) => id === belongPid),
  );

/** How many heroes of a player wear jades, and how many jades a veteran has in all. */
const DRESSED = 12;
const ALL = 200;

function dressed(player: Player): JadeEntry[] {
  // Sorts a copy, so the roster keeps its order. Heroes without a place in the team count as 99
  // and come last.
  const team = [...heroes(player)].sort((a, b) => (a.teamPos || 99) - (b.teamPos || 99)).slice(0, DRESSED);
  return team.flatMap((hero, i) =>
    [1, 2, 3, 4].flatMap((type) => {
      // The first four heroes wear four jades, the next four three, and the last four two.
      if (type > 4 - Math.floor(i / 4)) return [];
      const own = findRow('hero_mq_jade', { type, hero_id: hero.heroId });
      // A jade made for the hero comes first. Otherwise the quality falls from 4 for the first
      // hero to 1 from the fourth on.
      const row = own ?? findRow('hero_mq_jade', { type, hero_id: 0, quality: Math.max(1, 4 - i) });
      // For a player at level 60, the second hero's jade of type 2 gets 45 - 5 - 6 = 34.
      const level = Math.max(1, Math.round(0.75 * player.level) - 5 * i - 3 * type);
      // Stars stay within the weapon's level, the same bound that GEM_1234 keeps.
      return carve(Number(row?.id), {
        belongPid: hero.id,
        level: Math.min(Number(row?.level_max), level),
        starLv: own ? Math.min(2, hero.outfitLevel) : 0,
      });
    }),
  );
}

/** Jades. Heroes wear them beside their famed weapon, and players can improve them. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    const all = dressed(player);
    const kinds = readRows('hero_mq_jade');
    // The index alone decides kind, level and lock, so the filling does not depend on chance.
    // Three of four draws come from the first 16 rows: 50 gives row 14. Every fifteenth jade is
    // locked.
    for (let i = all.length; i < ALL; i++) {
      // Most jades are plain ones.
      const row = kinds[Math.floor((i * 7919) % (i % 4 ? 16 : kinds.length))];
      const isPlain = row?.quality === '1' || i % 3 > 0;
      all.push(carve(Number(row?.id), { lockState: i % 15 === 14 ? 1 : 0, level: isPlain ? 1 : 5 }));
    }
    jades(player).splice(0, Infinity, ...all);
    gain(player, '[item:144:300];[item:145:60];[item:146:20];[item:147:3]');
  },
  // Sends the whole list, so that the client can also drop jades it no longer has.
  enter(player) {
    player.push(6036, jades(player));
  },
  replies: {
    // Looks among all players, since the hero may belong to somebody other than the one who asks.
    WAR_SINGLEROLE_JADE(_, { pid, heroPid }: { pid: number; heroPid: number }) {
      const owner = players.find((one) => one.pid === Number(pid)) ?? refuse(Refused.noJade);
      return { jadeInfos: wornBy(owner, heroPid) };
    },
    GEM_1231(player, { heroPid, jadePids }: { heroPid: number; jadePids: number[] }) {
      const hero = heroOf(player, heroPid);
      const chosen = jadePids.map((id) => jadeOf(player, id));
      // Checked for the whole list before the first jade moves, so that a misfit does not leave
      // the hero half dressed.
      if (!chosen.every((jade) => fits(jade, hero))) refuse(Refused.notHis);
      // Noted before `wear` overwrites the owners: the strength of heroes who lose a jade changes
      // too.
      const losers = chosen.map(({ belongPid }) => belongPid);
      const changed = chosen.flatMap((jade) => wear(player, jade, hero));
      tellHeroes(
        player,
        heroes(player).filter((one) => one === hero || losers.includes(one.id)),
      );
      did(player, 'jade.wear', chosen.length);
      return changed;
    },
    GEM_1232(player, { heroPid, jadePids }: { heroPid: number; jadePids: number[] }) {
      // Ids of jades that this hero does not wear are passed over without an error.
      const taken = wornBy(player, heroPid).filter(({ id }) => jadePids.includes(id));
      for (const jade of taken) jade.belongPid = 0;
      tellHeroes(player, [heroOf(player, heroPid)]);
      return taken;
    },
    GEM_1233(
      player,
      { jadePid, swallowPids }: { jadePid: number; swallowPids: { jade?: number[]; item?: number[] } },
    ) {
      const jade = jadeOf(player, jadePid);
      if (jade.level >= Number(rowOf(jade).level_max)) refuse(Refused.topLevel);
      const fed = (swallowPids.jade ?? []).map((id) => jadeOf(player, id));
      // A jade cannot eat itself, nor one that is worn or locked.
      if (fed.some((one) => one === jade || !isSpare(one))) refuse(Refused.kept);
      const perExp = tuning(COPPER_PER_EXP) / 10000;
      // Copper is due on a fed jade's `cost_exp` alone; the experience passed on from its earlier
      // levels is free.
      const price = fed.reduce((sum, one) => sum + Number(rowOf(one).cost_exp) * perExp, 0);
      const exp = fed.reduce((sum, one) => sum + expOf(one), 0);
      const stones = (swallowPids.item ?? []).map(inStack).filter((id) => STONES.includes(id));
      // The fed jades are paid for first, and stones go in only as far as the remaining copper
      // reaches.
      const used = takeStones(player, jade, stones, exp, count(player, 'copper') - price);
      const stoneExp = used.reduce((sum, one) => sum + one.used * expOfStone(one.stone), 0);
      if (fed.length + stoneExp === 0) refuse(Refused.noJade);
      // Rounded up once for the whole meal, not for each part.
      const copper = Math.ceil(price + stoneExp * perExp);
      const items = used.filter((one) => one.used > 0).map((one) => `[item:${one.stone}:${one.used}]`);
      spend(player, [`[copper:0:${copper}]`, ...items].join(';'));
      remove(player, fed);
      // Kept from before `raise`, so that the deed counts the levels gained.
      const { level } = jade;
      // Rounded down: 250 points left over with a stone of 100 give back two stones, and 50 points
      // are lost.
      const back = Math.floor(raise(player, jade, exp + stoneExp) / expOfStone(LEAST_STONE));
      if (back > 0) gain(player, `[item:${LEAST_STONE}:${back}]`);
      tellWearer(player, jade);
      did(player, 'jade.level', jade.level - level);
      return jade;
    },
    GEM_1234(player, { jadePid, swallowPids }: { jadePid: number; swallowPids: number[] }) {
      const jade = jadeOf(player, jadePid);
      const { star_cost = '', star_max, hero_id } = rowOf(jade);
      if (hero_id === '0' || jade.starLv >= Number(star_max)) refuse(Refused.noStar);
      const wearer = heroes(player).find(({ id }) => id === jade.belongPid);
      // The jade must be worn, and the weapon's level must be above its present stars: level 1
      // allows the first star, level 2 the second.
      if (!wearer || wearer.outfitLevel <= jade.starLv) refuse(Refused.noStar);
      const copies = swallowPids.map((id) => jadeOf(player, id));
      const areFit = copies.every((one) => one !== jade && one.itemId === jade.itemId && isSpare(one));
      // `star_cost` lists the copies for each star, so with '1;2;3' a jade with one star needs
      // two. A copy named twice counts once here, and `remove` then refuses the list before the
      // star is added.
      if (!areFit || new Set(copies).size !== Number(star_cost.split(';')[jade.starLv])) refuse(Refused.kept);
      remove(player, copies);
      jade.starLv++;
      tellWearer(player, jade);
      did(player, 'jade.star');
      return jade;
    },
    GEM_1235(player, { jadePid, lockState }: { jadePid: number; lockState: number }) {
      jadeOf(player, jadePid).lockState = lockState ? 1 : 0;
      return {};
    },
  },
};
