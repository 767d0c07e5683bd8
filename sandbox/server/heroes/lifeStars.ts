/*
 * Keeps two kinds of stars on the server: ten fixed places per hero, stored in the hero's own
 * maps, and loose stars that a player collects in a list and puts on heroes. Both reach a hero's
 * power through `shares`, as attribute strings. Requests that change a hero first look up and
 * refuse, then take any payment, write the change and call `tellHeroes` before they answer. Loose
 * stars also arrive through `makers.star` and leave through `melts.star`, which send the client
 * messages of their own.
 */
import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { melts } from '../bag/forge';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, count, gain, makers, spend, times } from '../goods';
import { type Player, playerState } from '../Player';
import { tuning } from '../tuning';
import { heroRecord, shares, tellHeroes } from './power';
import { type Hero, heroes, heroOf } from './roster';

/**
 * `noStar` also answers an unknown reading, a wrong place and a missing table row; `highest` also
 * answers a breakthrough that is not due.
 */
enum Refused {
  highest = 100941,
  breakFirst = 100942,
  heroLevel = 100943,
  bagFull = 100944,
  noStar = 100945,
  sameStar = 100946,
}

// The ten stars over each hero

const SLOTS = 10;

/**
 * The hero's `fate_type` lists one type per place, separated by semicolons. An unlit star counts
 * as level 0, so the table needs a row for that level too: it holds the price of lighting the
 * star.
 */
const rowIn = ({ heroId, startGradeMap }: Hero, index: number): Row => {
  const level = startGradeMap[index] ?? 0;
  const type = findRow('hero_list', { id: heroId })?.fate_type?.split(';')[index] ?? '';
  return findRow('hero_fate', { type, level }) ?? refuse(Refused.noStar);
};

/**
 * A breakthrough is due while the row of the current level has an `evolve_cost` and `stepMap` does
 * not list that level. Breaking through leaves the level as it is and only records it.
 */
const mustBreak = (hero: Hero, index: number) =>
  !!rowIn(hero, index).evolve_cost && !hero.stepMap[index]?.includes(hero.startGradeMap[index] ?? 0);

const slots = Array.from({ length: SLOTS }, (_, index) => index);

/** A hero's resonance depends on the lowest of the ten stars. */
function resound(hero: Hero): void {
  const least = Math.min(...slots.map((index) => hero.startGradeMap[index] ?? 0));
  const reached = readRows('hero_fate_resonate').filter(({ level }) => Number(level) <= least);
  // The count of reached rows serves as the row's id in the share below, so the ids must run from
  // 1 in order of level. One unlit star keeps the lowest level at 0.
  hero.resonance = reached.length;
}

/** Raises a hero's stars to these levels, with all breakthroughs on the way. */
function lightUp(hero: Hero, levels: readonly number[]): void {
  levels.forEach((level, index) => {
    if (!level) return;
    hero.startMap[index] = 1;
    hero.startGradeMap[index] = level;
    // The comparison is strict, so a star that stands exactly on a gate still has to break
    // through: level 25 gives [10, 20], but level 20 gives only [10].
    hero.stepMap[index] = [10, 20, 30].filter((gate) => gate < level);
  });
  resound(hero);
}

shares.push((_, hero) =>
  [
    ...slots.flatMap((index) => {
      if (!hero.startMap[index]) return '';
      const { level_effect, evolve_effect } = rowIn(hero, index);
      // The row's `evolve_effect` is held back while the breakthrough is due, and counts as soon
      // as `stepMap` has the level.
      return [level_effect, mustBreak(hero, index) ? '' : evolve_effect];
    }),
    findRow('hero_fate_resonate', { id: hero.resonance })?.effect,
  ].join(';'),
);

// The stars that players hold

interface Star {
  id: number;
  /** Id of the star's first level in `hero_fate`. */
  itemId: number;
  level: number;
  /**
   * Id of the hero who wears the star, not their `heroId`; 0 means that it lies in the bag.
   * `position` is then 0 as well.
   */
  belongPid: number;
  position: number;
}

const PLACES = [1, 2, 3, 4, 5, 6];
/** How much stardust a worn star needs for each level. */
const DUST = 11;

/**
 * One counter for all players, so no two stars share an id.
 */
let latest = 5000;
const find = (itemId: number, more: Partial<Star> = {}): Star => ({
  id: ++latest,
  itemId,
  level: 1,
  belongPid: 0,
  position: 0,
  ...more,
});

const stars = playerState((): Star[] => []);
export const starOf = (player: Player, id: number) =>
  stars(player).find((star) => star.id === Number(id)) ?? refuse(Refused.noStar);
export const rowOf = ({ itemId }: Star): Row =>
  findRow('hero_fate', { id: itemId }) ?? refuse(Refused.noStar);
const inBag = (player: Player) => stars(player).filter(({ belongPid }) => !belongPid);
const wornBy = (player: Player, hero: number) => stars(player).filter(({ belongPid }) => belongPid === hero);

/** The stardust that was spent on raising a star. */
export const dustIn = (star: Star) => (star.level - 1) * amountIn(rowOf(star).level_cost);

/** The effect of a star is that of its first level, times its level. */
shares.push((player, { id }) =>
  wornBy(player, id)
    .map((star) => times(rowOf(star).level_effect, star.level))
    .join(';'),
);

makers.star = (player, itemId, number) => {
  // Stars do not stack: each becomes an entry with its own id and level. A negative number makes
  // none.
  const found = Array.from({ length: Math.max(0, number) }, () => find(itemId));
  stars(player).push(...found);
  player.push(6009, found);
};

melts.star = (player, ids) => {
  const melted = ids.map((id) => starOf(player, id));
  // All checks come before the first change. The same id twice yields the same object twice, so
  // [7, 7] makes a set of one, which is less than two, and is refused.
  if (melted.length === 0 || melted.some(({ belongPid }) => belongPid) || new Set(melted).size < ids.length)
    refuse(Refused.noStar);
  const left = stars(player).filter((star) => !melted.includes(star));
  // Replaces the contents in place, because `stars(player)` must go on returning this same array.
  stars(player).splice(0, Infinity, ...left);
  player.push(
    6000,
    melted.map(({ id, itemId }) => ({ type: 'star', pid: id, itemId, number: 0, redStatus: 0, show: 1 })),
  );
  const dust = melted.map((star) => {
    const { quality = '' } = rowOf(star);
    return dustIn(star) + amountIn(findRow('forge', { coding: 'star', quality })?.reward);
  });
  gain(player, `[stardust:0:${dust.reduce((sum, one) => sum + one, 0)}]`, true);
  did(player, 'star.melt', melted.length);
};

/**
 * The ways to read the sky: what each costs, how many stars it brings, how likely each quality is, and the tuning
 * value with the points.
 */
const READINGS: Partial<
  Record<number, { cost: () => string; times: number; odds: readonly number[]; points: number }>
> = {
  1: { cost: () => `[copper:0:${tuning(88)}]`, times: 1, odds: [60, 30, 10], points: 91 },
  2: { cost: () => `[item:804:${tuning(89)}]`, times: 1, odds: [25, 40, 25, 10], points: 92 },
  3: { cost: () => `[item:804:${tuning(90)}]`, times: 10, odds: [20, 38, 25, 10, 5, 2], points: 93 },
};
/** Ten readings at once bring at least one star of these qualities. */
const RARE = [4, 5, 6];

function starOfQuality(quality: number): number {
  // Only first-level rows qualify, since `itemId` must name a star's first level.
  const kinds = findRows('hero_fate', { level: 1, quality });
  return Number(pick(kinds).id);
}

/** Life stars: the ten over each hero, and those that players read in the sky. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    // The first hero's stars have the highest level. Some of the second hero's need a breakthrough.
    const team = [...heroes(player)]
      .filter(({ teamPos }) => teamPos > 0)
      .sort((a, b) => a.teamPos - b.teamPos);
    const all = [
      Array(SLOTS).fill(40),
      [40, 30, 20, 10, 35, 25, 12, 8, 3, 0],
      [10, 10, 9, 7, 5, 2, 1],
      [4, 1],
    ];
    for (const [i, hero] of team.entries()) lightUp(hero, all[i] ?? []);
    const kinds = findRows('hero_fate', { level: 1 });
    // The first hero wears six stars and the second three. They are taken from the end of the
    // table, and levels fall with the place: place 1 has level 12, place 6 has level 2.
    const worn = team.slice(0, 2).flatMap(({ id }, i) =>
      PLACES.slice(0, 6 - 3 * i).map((position) => {
        const itemId = Number(kinds[kinds.length - position - i]?.id);
        return find(itemId, { belongPid: id, position, level: 14 - 2 * position });
      }),
    );
    // Every fifth star may come from the whole table, the others from its first six rows. Stars
    // 10, 21, 32 and so on have level 4, so that melting them also returns spent stardust.
    const bag = Array.from({ length: 80 }, (_, i) =>
      find(Number(kinds[(i * 7) % (i % 5 ? 6 : kinds.length)]?.id), { level: i % 11 === 10 ? 4 : 1 }),
    );
    stars(player).splice(0, Infinity, ...worn, ...bag);
    gain(player, '[item:804:60];[item:805:80];[item:806:400];[stardust:0:20000];[star_point:0:600]');
  },
  enter(player) {
    // Sends the whole list, while later messages with this number carry only new stars.
    player.push(6009, stars(player));
  },
  replies: {
    ROLE_MINGXINGUP(player, { heroId, index }: { heroId: number; index: number }) {
      const hero = heroOf(player, heroId);
      const { max_level, level_cost, level_cost2 } = rowIn(hero, index);
      if (max_level === '1') refuse(Refused.highest);
      if (mustBreak(hero, index)) refuse(Refused.breakFirst);
      spend(player, `${level_cost};${level_cost2}`);
      hero.startMap[index] = 1;
      hero.startGradeMap[index] = (hero.startGradeMap[index] ?? 0) + 1;
      // Must come before `tellHeroes`, which works out the hero's power from the resonance.
      resound(hero);
      tellHeroes(player, [hero]);
      did(player, 'star.level');
      return heroRecord(player, hero);
    },
    ROLE_MINGXINGSHJIE(player, { heroId, index }: { heroId: number; index: number }) {
      const hero = heroOf(player, heroId);
      const { level, evolve_cost, level_cost2, hero_level } = rowIn(hero, index);
      if (!mustBreak(hero, index)) refuse(Refused.highest);
      if (hero.level < Number(hero_level)) refuse(Refused.heroLevel);
      spend(player, `${evolve_cost};${level_cost2}`);
      // Levels stay the same here, so the resonance needs no update.
      hero.stepMap[index] = [...(hero.stepMap[index] ?? []), Number(level)];
      tellHeroes(player, [hero]);
      did(player, 'star.breakThrough');
      return heroRecord(player, hero);
    },
    LIFESTAR_ASTROLOGY(player, { type }: { type: number }) {
      const { cost, times: count, odds, points } = READINGS[type] ?? refuse(Refused.noStar);
      // The bag must have room for the whole reading before anything is paid.
      if (inBag(player).length + count > tuning(94)) refuse(Refused.bagFull);
      spend(player, cost());
      // The odds are weights by index, and the quality is the index plus 1: with [60, 30, 10],
      // index 2 gives quality 3.
      const qualities = Array.from({ length: count }, () => 1 + pick([...odds.keys()], (i) => odds[i] ?? 0));
      // If none of the ten is rare, a random one becomes quality 4, so the total stays ten.
      if (count > 1 && !qualities.some((quality) => RARE.includes(quality)))
        qualities[Math.floor(Math.random() * count)] = RARE[0]!;
      const found = qualities.map((quality) => find(starOfQuality(quality)));
      stars(player).push(...found);
      player.push(6009, found);
      gain(player, `[star_point:0:${tuning(points)}]`);
      did(player, 'star.read', count);
      return found.map(({ itemId }) => itemId);
    },
    LIFESTAR_ON(player, { starPid, heroPid, pose }: { starPid: number; heroPid: number; pose: number }) {
      const star = starOf(player, starPid);
      const hero = heroOf(player, heroPid);
      const worn = wornBy(player, hero.id);
      const before = worn.find(({ position }) => position === pose);
      // A hero cannot wear two stars of one type. The star being replaced is left out, so one of
      // its own type may take its place.
      const isThere = (other: Star) => other !== before && rowOf(other).type === rowOf(star).type;
      if (!PLACES.includes(pose) || star.belongPid) refuse(Refused.noStar);
      if (worn.some(isThere)) refuse(Refused.sameStar);
      if (before) Object.assign(before, { belongPid: 0, position: 0 });
      Object.assign(star, { belongPid: hero.id, position: pose });
      tellHeroes(player, [hero]);
      did(player, 'star.wear');
      return {};
    },
    LIFESTAR_OFF(player, { starPid }: { starPid: number }) {
      const star = starOf(player, starPid);
      // Looked up before `belongPid` is cleared. A star in the bag has 0 there, which no hero has
      // as id, so the request is refused.
      const hero = heroOf(player, star.belongPid);
      Object.assign(star, { belongPid: 0, position: 0 });
      tellHeroes(player, [hero]);
      return {};
    },
    /** Raises a worn star by the wanted levels, or by fewer if the stardust runs out. */
    LIFESTAR_UPGRADE(player, { starPid, count: wanted }: { starPid: number; count: number }) {
      const star = starOf(player, starPid);
      const hero = heroOf(player, star.belongPid);
      const { type = '' } = rowOf(star);
      const top = Number(findRow('hero_fate', { type, max_level: 1 })?.level);
      if (star.level >= top) refuse(Refused.highest);
      // At least 1, so that a player with too little is asked to pay for one level instead of
      // getting zero levels for nothing. With 30 stardust, 30 / 11 gives 2 levels, which cost 22.
      const affordable = Math.max(1, Math.floor(count(player, 'stardust') / DUST));
      const levels = Math.min(Math.max(1, Number(wanted)), affordable, top - star.level);
      spend(player, `[stardust:0:${levels * DUST}]`);
      star.level += levels;
      tellHeroes(player, [hero]);
      return { level: star.level };
    },
  },
};
