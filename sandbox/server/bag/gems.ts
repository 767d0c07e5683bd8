/*
 * Keeps each player's gems and answers the requests to merge them, put them on and take them off.
 * A gem is either counted in `bag` or listed in `worn`, never both, and taking it off moves it
 * back to the bag. Requests name gems by client ids, which are turned into table ids on arrival.
 * The helpers `change` and `takeOff` alter the state silently, so the callers push the new totals
 * under 6038 and then let `tellHeroes` report the heroes concerned.
 */
import { findRow, readRows } from '../../tables/pack';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { makers } from '../goods';
import { shares, tellHeroes } from '../heroes/power';
import { type Hero, heroes, heroOf } from '../heroes/roster';
import { type Player, playerState } from '../Player';

interface Worn {
  hero: number;
  /** The hole that the gem is worn in, 1 to 4. */
  hole: number;
  gem: number;
}

/**
 * A player's gems by their ids in the table: how many are in the bag, and which hero wears which. A new player has
 * one of each of the first three kinds.
 */
export const gems = playerState(() => ({
  bag: new Map([
    [5001, 1],
    [5011, 1],
    [5021, 1],
  ]),
  worn: [] as Worn[],
}));

enum Refused {
  tooFew = 100911,
  best = 100912,
  typeIsWorn = 100913,
  lordLevel = 100914,
}

const MERGED = 3;
const HOLES = [1, 2, 3, 4];

// All copies of a gem have one id, the same for every player.
const FIRST_ID = 90000;
const idOf = (gem: number) => FIRST_ID + gem;
/**
 * For example, 95001 is gem 5001. `Number` also accepts an id that arrives as text.
 */
const gemOf = (id: number) => Number(id) - FIRST_ID;

const rowOf = (gem: number) => findRow('equip_gem', { id: gem }) ?? refuse(Refused.tooFew);
const typeOf = (gem: number) => rowOf(gem).gem;
/**
 * Relies on the table giving the next level of a type the next id. The best level has no successor
 * and is refused.
 */
const nextOf = (gem: number) =>
  rowOf(gem).max_level === '1' ? refuse(Refused.best) : Number(rowOf(gem).id) + 1;

const record = (gem: number, num: number, heroPid = 0, hole = 0) => ({
  id: idOf(gem),
  itemId: gem,
  bagType: 0,
  heroPid,
  hole,
  num,
});

const held = (player: Player, gem: number) => gems(player).bag.get(gem) ?? 0;

/** Puts gems into the bag, or takes them out. Does not tell the client. */
function change(player: Player, gem: number, more: number): void {
  // The check comes before the write, so a refusal leaves the count as it was: 2 held and 3 taken
  // would be -1. A count of 0 stays in the map, and readers have to expect it.
  const count = held(player, gem) + more;
  if (count < 0) refuse(Refused.tooFew);
  gems(player).bag.set(gem, count);
}

/**
 * Sends the new totals, not the differences. A total of 0 tells the client that no copy is left in
 * the bag.
 */
const tellBag = (player: Player, changed: Iterable<number>) =>
  player.push(
    6038,
    [...new Set(changed)].map((gem) => record(gem, held(player, gem))),
  );

makers.gem = (player, id, count) => {
  change(player, id, count);
  tellBag(player, [id]);
};

const wornBy = (player: Player, hero: number) => gems(player).worn.filter((one) => one.hero === hero);

/**
 * `taken` must be an object from the player's own list, because it is found by identity. The list
 * shrinks, so callers go over a copy of it.
 */
function takeOff(player: Player, taken: Worn): void {
  const { worn } = gems(player);
  worn.splice(worn.indexOf(taken), 1);
  change(player, taken.gem, 1);
}

// Makes worn gems count for their hero's power, which is why the requests that change `worn` call
// `tellHeroes` afterwards.
shares.push((player, { id }) =>
  wornBy(player, id)
    .map(({ gem }) => rowOf(gem).effect)
    .join(';'),
);

interface Wearing {
  heroPid: number;
  jewelPid: number;
  hole: number;
  /**
   * The hero who wears the gem now, or 0 if it comes from the bag.
   */
  oldHeroPid: number;
}

/** Puts gems on heroes. Checks all of them before it changes anything. */
function wear(player: Player, wishes: Wearing[]): void {
  const changed = new Set<Hero>();
  for (const { heroPid, jewelPid, hole, oldHeroPid } of wishes) {
    const gem = gemOf(jewelPid);
    if (Number(rowOf(gem).lord_level) > player.level) refuse(Refused.lordLevel);
    // The gem in the wanted hole does not count, since it is about to be replaced. One of the same
    // type may therefore take its place.
    const others = wornBy(player, heroPid).filter((one) => one.hole !== hole);
    if (!HOLES.includes(hole) || others.some((one) => typeOf(one.gem) === typeOf(gem)))
      refuse(Refused.typeIsWorn);
    const isThere = oldHeroPid
      ? wornBy(player, oldHeroPid).some((one) => one.gem === gem)
      : held(player, gem) > 0;
    if (!isThere) refuse(Refused.tooFew);
  }
  for (const { heroPid, jewelPid, hole, oldHeroPid } of wishes) {
    const gem = gemOf(jewelPid);
    // Both the gem that makes way and the wanted gem, if another hero wears it, go to the bag
    // first. The line after the loop can then take the wanted gem from the bag in either case.
    for (const one of [...gems(player).worn]) {
      const isReplaced = one.hero === heroPid && one.hole === hole;
      if (isReplaced || (one.hero === oldHeroPid && one.gem === gem)) takeOff(player, one);
    }
    change(player, gem, -1);
    gems(player).worn.push({ hero: heroPid, hole, gem });
    for (const id of [heroPid, oldHeroPid]) if (id) changed.add(heroOf(player, id));
  }
  // No push about the gems: the client moves them by itself.
  tellHeroes(player, [...changed]);
  did(player, 'gem.wear', wishes.length);
}

/**
 * Takes all gems off before it builds the push, so that the totals are final. Two records go out
 * per gem: a 0 for the hole that it leaves, and the new total in the bag.
 */
function undress(player: Player, heroPid: number, taken: Worn[]): void {
  for (const one of taken) takeOff(player, one);
  player.push(
    6038,
    taken.flatMap(({ gem, hole }) => [record(gem, 0, heroPid, hole), record(gem, held(player, gem))]),
  );
  tellHeroes(player, [heroOf(player, heroPid)]);
}

/** How many gems of the lowest level a gem is worth. */
const worth = (gem: number) => MERGED ** (Number(rowOf(gem).level) - 1);

/** How many heroes of a veteran wear gems. The first three have four, the others two. */
const DRESSED = 6;

/** Gems: merged three to one, and worn by heroes, one of each type. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    const rows = readRows('equip_gem');
    for (const { id, gem, level } of rows) {
      // Many gems of the lowest levels, hardly any of the best, and not the same number of each type.
      const count = Math.floor(40 / Number(level) ** 1.5) - Number(gem);
      // At level 4 the formula gives 40 / 8 = 5 less the type: 4 gems of type 1, but only 1 of
      // type 4.
      if (count > 0) change(player, Number(id), count);
    }
    for (const level of [7, 8, 9, 10])
      change(player, Number(findRow('equip_gem', { gem: level - 6, level })?.id), 1);
    const team = heroes(player).filter(({ teamPos }) => teamPos > 0);
    for (const [i, { id }] of team.slice(0, DRESSED).entries()) {
      for (const hole of HOLES.slice(0, i < 3 ? 4 : 2)) {
        // The hole number serves as the type, so no hero gets a type twice. Levels fall from 6 for
        // the first hero to 1 for the sixth.
        const row = findRow('equip_gem', { gem: hole, level: Math.max(1, 6 - i) });
        gems(player).worn.push({ hero: id, hole, gem: Number(row?.id) });
      }
    }
  },
  enter(player) {
    const { bag, worn } = gems(player);
    player.push(6038, [
      ...[...bag].filter(([, count]) => count > 0).map(([gem, count]) => record(gem, count)),
      ...worn.map(({ gem, hero, hole }) => record(gem, 1, hero, hole)),
    ]);
  },
  replies: {
    GEM_1950(player, { jewelPid, heroPids }: { jewelPid: number; heroPids: number[] }) {
      const gem = gemOf(jewelPid);
      const next = nextOf(gem);
      const worn = heroPids.map(
        (hero) => wornBy(player, hero).find((one) => one.gem === gem) ?? refuse(Refused.tooFew),
      );
      if (held(player, gem) + worn.length < MERGED) refuse(Refused.tooFew);
      // Worn copies go to the bag first, so the merge can take all three from there: 2 held and 1
      // worn become 3, then 0.
      for (const one of worn) takeOff(player, one);
      change(player, gem, -MERGED);
      change(player, next, 1);
      tellBag(player, [gem, next]);
      tellHeroes(
        player,
        heroPids.map((id) => heroOf(player, id)),
      );
      did(player, 'gem.merge');
      return { jewelId: idOf(next) };
    },
    GEM_1951(player, wish: Wearing) {
      wear(player, [wish]);
      return {};
    },
    GEM_1952(player, { heroPid, jewelPid }: { heroPid: number; jewelPid: number }) {
      const gem = gemOf(jewelPid);
      undress(
        player,
        heroPid,
        wornBy(player, heroPid).filter((one) => one.gem === gem),
      );
      return {};
    },
    GEM_1953(
      player,
      { jewelPidNumMAP, tjewelId }: { jewelPidNumMAP: Record<string, number>; tjewelId: number },
    ) {
      const spent = Object.entries(jewelPidNumMAP).map(([id, count]) => [gemOf(Number(id)), count] as const);
      const sum = spent.reduce((all, [gem, count]) => all + worth(gem) * count, 0);
      // A count must be above 0, because a negative one would lower the sum and add gems to the
      // bag.
      const fits = spent.every(
        ([gem, n]) => typeOf(gem) === typeOf(tjewelId) && n > 0 && held(player, gem) >= n,
      );
      // The sum must match exactly, as no change is given: for level 3, worth 9, one gem of level
      // 2 and six of level 1 fit.
      if (!fits || sum !== worth(tjewelId)) refuse(Refused.tooFew);
      for (const [gem, count] of spent) change(player, gem, -count);
      change(player, tjewelId, 1);
      tellBag(player, [tjewelId, ...spent.map(([gem]) => gem)]);
      did(player, 'gem.merge');
      return { award: `[gem:${tjewelId}:1]` };
    },
    GEM_1954(player, { targetLv }: { targetLv: number }) {
      const before = new Map(gems(player).bag);
      // One pass is enough only if lower levels of a type come first, since gems made at one level
      // are merged again at the next. With 13 of level 1 and a target of 3, 4 of level 2 are made
      // and 3 of them used.
      for (const { id, level, max_level } of readRows('equip_gem')) {
        const gem = Number(id);
        const made = Math.floor(held(player, gem) / MERGED);
        if (Number(level) >= targetLv || max_level === '1' || made === 0) continue;
        change(player, gem, -made * MERGED);
        change(player, nextOf(gem), made);
        did(player, 'gem.merge', made);
      }
      const changed = [...gems(player).bag].filter(([gem, count]) => count !== (before.get(gem) ?? 0));
      if (changed.length === 0) refuse(Refused.tooFew);
      tellBag(
        player,
        changed.map(([gem]) => gem),
      );
      // Compares with the state before, so gems made and used up on the way are not announced. In
      // that example the award lists one gem of level 2 and one of level 3.
      const more = changed.map(([gem, count]) => [gem, count - (before.get(gem) ?? 0)] as const);
      const made = more.filter(([, count]) => count > 0);
      return { award: made.map(([gem, count]) => `[gem:${gem}:${count}]`).join(';') };
    },
    GEM_1955(player, { heroPid }: { heroPid: number }) {
      undress(player, heroPid, wornBy(player, heroPid));
      return {};
    },
    GEM_1956(player, { JewelOnDtos }: { JewelOnDtos: Wearing[] }) {
      wear(player, JewelOnDtos);
      return {};
    },
  },
};
