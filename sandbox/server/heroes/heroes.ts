import { WarType } from '../../../src/battle/WarType';
import { findRow, readRows } from '../../tables/pack';
import { keepTeam, lineUpOf } from '../battle/lineups';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { amountIn, count, gain, inStack, makers, spend } from '../goods';
import { type Player, playerState } from '../Player';
import { tuning, tuningText } from '../tuning';
import { heroRecord, tellHeroes } from './power';
import { grownHero, type Hero, heroes, heroOf, newHero } from './roster';
import { giveSkin } from './skins';

enum Refused {
  limit = 1021,
  noBooks = 1358,
  fewStars = 100302,
  lordLevel = 100266,
  noHero = 100325,
}

/** The books that heroes learn from, the thinnest first. */
const BOOKS = [112, 113, 114];

const levelOf = ({ quality, level }: Hero) => findRow('hero_level_exp', { quality, level });

const mustBreakThrough = (hero: Hero) =>
  levelOf(hero)?.evolve === '1' && !hero.stageList.includes(hero.level);

/** Why a hero can't gain a level now, if there is a reason. */
function limitOf(player: Player, hero: Hero): Refused | undefined {
  if (hero.level >= player.level) return Refused.lordLevel;
  return levelOf(hero)?.max_level === '1' || mustBreakThrough(hero) ? Refused.limit : undefined;
}

/** Gives a hero experience. What is of no use yet is kept for later. */
function learn(player: Player, hero: Hero, exp: number, goal = Infinity): void {
  hero.heroExp += exp;
  while (hero.level < goal && !limitOf(player, hero)) {
    const need = Number(levelOf(hero)?.exp);
    if (hero.heroExp < need) break;
    hero.heroExp -= need;
    hero.level++;
  }
}

/** Lets a hero read books up to a level, or as far as the hero can rise. Only takes the books that were read. */
function study(player: Player, hero: Hero, books: [book: number, count: number][], goal = Infinity) {
  const { level } = hero;
  const limit = limitOf(player, hero);
  if (limit) refuse(limit);
  const read: string[] = [];
  for (const [book, most] of books) {
    const lesson = amountIn(findRow('item', { id: book })?.reward);
    let used = 0;
    while (used < most && hero.level < goal && !limitOf(player, hero)) {
      used++;
      learn(player, hero, lesson, goal);
    }
    if (used) read.push(`[item:${book}:${used}]`);
  }
  if (read.length === 0) refuse(Refused.noBooks);
  spend(player, read.join(';'));
  tellHeroes(player, [hero]);
  did(player, 'hero.level', hero.level - level);
  // The client celebrates every hero in the answer, so it must only hold one who has gained a level.
  return hero.level > level ? heroRecord(player, hero) : undefined;
}

/** Changes a hero, tells the client, and counts the deed. */
function change(player: Player, hero: Hero, deed: string, changes: Partial<Hero>) {
  Object.assign(hero, changes);
  tellHeroes(player, [hero]);
  did(player, deed);
  return heroRecord(player, hero);
}

/** Each hero in the campaign's team gets this experience in full, except those who have reached the player level. */
makers.hero_exp = (player, _id, exp) => {
  const team = Object.values(lineUpOf(player, WarType.TYPE1));
  const learners = heroes(player).filter(({ id, level }) => team.includes(id) && level < player.level);
  const levels = () => learners.reduce((sum, { level }) => sum + level, 0);
  const before = levels();
  for (const hero of learners) learn(player, hero, exp);
  tellHeroes(player, learners);
  if (levels() > before) did(player, 'hero.level', levels() - before);
};

makers.hero = (player, heroId, copies) => {
  const known = heroes(player).some((hero) => hero.heroId === heroId);
  if (!known) {
    const hero = newHero(heroId);
    heroes(player).push(hero);
    tellHeroes(player, [hero], [heroId]);
  }
  const again = copies - (known ? 0 : 1);
  if (again <= 0) return;
  const { quality, chip = '' } = findRow('hero_list', { id: heroId }) ?? {};
  const fragments = Number(new RegExp(`\\b${quality}:(\\d+)`).exec(tuningText(371))?.[1]);
  gain(player, chip.replace(/:\d+\]/, `:${again * fragments}]`));
};

/** What a breakthrough costs a hero of this country, from "1,[item:311:5]|2,[item:312:5]". */
function costOfBreakThrough(hero: Hero): string {
  const country = findRow('hero_list', { id: hero.heroId })?.country;
  const costs = (levelOf(hero)?.evolve_cost ?? '').split('|');
  return costs.find((cost) => cost.startsWith(`${country},`)) ?? '';
}

const nextStar = (hero: Hero): Hero => ({ ...hero, star: hero.star + 1 });

const PURPLE = 2;
const RED = 3;
/** Tuning values by quality: what awakening costs, and how many stars it needs. */
const AWAKENING: Partial<Record<number, [cost: number, stars: number]>> = {
  [PURPLE]: [360, 362],
  [RED]: [361, 363],
};
const awakened = (hero: Hero): Hero => ({ ...hero, quality: hero.quality + 1 });

/** Which heroes get red dots: from which level on, and of which qualities. */
const dots = playerState(() => ({ level: 1, quality: [2, 3, 4] }));

/** The veteran's team. The first hero is finished, and the second is ready to awaken. */
const TEAM = [203, 209, 204, 308, 210, 110];

/**
 * The veteran's other heroes are all at some point on the way: before a breakthrough, at the first level, ready for a
 * star.
 */
function raised(heroId: number, i: number): Hero {
  const place = TEAM.indexOf(heroId) + 1;
  const level = place ? 60 - 4 * (place - 1) : [40, 1, 25, 52, 20][i % 5]!;
  return grownHero(heroId, level, [1, 6, 5, 4, 4, 3, 2][place]!, place);
}

/** Heroes, and how the player raises them. */
export const feature: Feature = {
  order: 1,
  veteran(player) {
    heroes(player).splice(0, Infinity, ...readRows('hero_list').map(({ id }, i) => raised(Number(id), i)));
    gain(
      player,
      '[item:112:500];[item:113:200];[item:114:50];[item:301:30];[item:302:30];[item:311:60];[item:312:60];[item:313:60];[item:314:60];[chip:20204:200]',
    );
    giveSkin(player, 2042, 2 / 60);
  },
  tell(player) {
    keepTeam(player);
    tellHeroes(player, heroes(player));
    player.push(1220, dots(player));
  },
  replies: {
    ROLE_UP(player, { heroPid, itemPid, num }: { heroPid: number; itemPid: number; num: number }) {
      const book = inStack(itemPid);
      const books = BOOKS.includes(book) ? Math.min(num, count(player, 'item', book)) : 0;
      return study(player, heroOf(player, heroPid), [[book, books]]);
    },
    ROLE_UP_FIVE(player, { heroPid, upLevel }: { heroPid: number; upLevel: number }) {
      const hero = heroOf(player, heroPid);
      // After any other refusal the client shows where to get books.
      if (limitOf(player, hero)) refuse(Refused.limit);
      const books = BOOKS.map((book): [number, number] => [book, count(player, 'item', book)]);
      return study(player, hero, books, hero.level + upLevel);
    },
    ROLE_UP_ONE(player, { heroId }: { heroId: number }) {
      const hero = heroOf(player, heroId);
      if (!mustBreakThrough(hero)) refuse(Refused.limit);
      spend(player, costOfBreakThrough(hero));
      const { level } = hero;
      hero.stageList = [...hero.stageList, level];
      // The experience that was kept before the breakthrough counts now.
      learn(player, hero, 0);
      if (hero.level > level) did(player, 'hero.level', hero.level - level);
      return change(player, hero, 'hero.breakThrough', {});
    },
    ROLE_STAR(player, { heroId }: { heroId: number }) {
      const hero = heroOf(player, heroId);
      const { max_star, cost } = findRow('hero_star', { quality: hero.quality, star: hero.star }) ?? {};
      if (max_star !== '0') refuse(Refused.limit);
      const { chip = '' } = findRow('hero_list', { id: hero.heroId }) ?? {};
      spend(player, chip.replace(/:\d+\]/, `:${cost}]`));
      return change(player, hero, 'hero.star', nextStar(hero));
    },
    /** Only this request names the hero by the id in the table. */
    ROLE_STARSHUX(player, { heroId }: { heroId: number }) {
      const hero = heroes(player).find((one) => one.heroId === heroId) ?? refuse(Refused.noHero);
      return heroRecord(player, nextStar(hero));
    },
    ROLE_AWAKESHJ(player, { heroPid }: { heroPid: number }) {
      const hero = heroOf(player, heroPid);
      const [cost, stars] = AWAKENING[hero.quality] ?? refuse(Refused.limit);
      if (hero.star < tuning(stars)) refuse(Refused.fewStars);
      spend(player, tuningText(cost));
      return change(player, hero, 'hero.awaken', awakened(hero));
    },
    ROLE_AWAKECHAX(player, { heroPid }: { heroPid: number }) {
      const { atk, def, hp } = heroRecord(player, awakened(heroOf(player, heroPid)));
      return { atk, def, hp };
    },
    ROLE_HONGDIAN: (player, { level, quality }: { level: number; quality: number[] }) =>
      Object.assign(dots(player), { level, quality }),
  },
};
