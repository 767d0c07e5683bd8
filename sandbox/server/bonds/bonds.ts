/*
 * Keeps each player's bonds and garden, and the daily battles and stories of their heroes, and
 * answers the client's requests about them. A raise pays for one skill, lets that skill and the
 * whole bond grow through `grow`, copies the bond's level to its two heroes and gives the garden
 * experience. The function pushed to `shares` turns those levels into strength. Battles and
 * stories both go through `friendsTeam`, which must accept the line-up before a fight is counted.
 * Guests, fights and stories are daily state, while bonds, garden and grades are kept for the
 * player.
 */
import { WarType } from '../../../src/battle/WarType';
import type { BattlesReply, BondReply, GardenReply } from '../../../src/bonds/JiBanController';
import type { SkillType } from '../../../src/bonds/JiBanDefinition';
import type { Grade } from '../../../src/bonds/JiBanGqDefinition';
import type { Story, StoryQuality } from '../../../src/bonds/stories/StoryData';
import type { StoriesReply } from '../../../src/bonds/stories/storyCommands';
import { findRow, type Row, readRows } from '../../tables/pack';
import { attempt } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { type Fighter, wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { at, now } from '../clock';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend } from '../goods';
import { shares, tellHeroes } from '../heroes/power';
import { type Hero, heroes } from '../heroes/roster';
import { dailyState, type Player, playerState } from '../Player';
import { tuning } from '../tuning';

enum Refused {
  heroesMissing = 100288,
  highest = 1021,
  noGift = 109003,
  tiredHero = 100357,
  fewStars = 100302,
}

const SKILLS: SkillType[] = [1, 2, 3, 4, 5];
/**
 * These two are keys and not the limits themselves: `attempt` takes the first, and `tuning` gives
 * the number of fights for the second.
 */
const DAILY_BATTLES = 113;
const HERO_BATTLES = 560;

// The bonds

interface Bond {
  /**
   * Level and experience of the bond as a whole. Each raise adds the same amount here and to one
   * skill, but the two follow different tables and so rise at different times.
   */
  level: number;
  exp: number;
  skills: Record<SkillType, { level: number; exp: number }>;
}

/**
 * The keys are row ids as text, so a numeric id from a request must be turned into a string before
 * it is looked up.
 */
const raised = playerState(() => new Map<string, Bond>());

/**
 * Creates the bond at level 0 when it is first asked for, even if only to look at it. The stored
 * object itself is returned, so changes to it need no saving.
 */
function bondOf(player: Player, id: string): Bond {
  const known = raised(player).get(id);
  if (known) return known;
  const fresh = () => ({ level: 0, exp: 0 });
  const bond: Bond = { ...fresh(), skills: { 1: fresh(), 2: fresh(), 3: fresh(), 4: fresh(), 5: fresh() } };
  raised(player).set(id, bond);
  return bond;
}

/**
 * The order of the ids matters: the first two carry the bond, and any after them can only join its
 * battles.
 */
const heroIdsOf = ({ hero_id = '' }: Row) => hero_id.split(';').map(Number);
const rowOf = (id: number) => findRow('yoke_main', { id }) ?? refuse(Refused.heroesMissing);
const skillRow = (type: SkillType, level: number) => findRow('yoke_level', { type, level }) ?? {};

/** The two heroes who carry the bond, if the player has both. */
function coupleOf(player: Player, row: Row): Hero[] | undefined {
  const couple = heroIdsOf(row).slice(0, 2);
  const found = heroes(player).filter(({ heroId }) => couple.includes(heroId));
  // Comparing the lengths relies on the roster holding a hero only once. The couple comes back in
  // the roster's order, not in that of the row.
  return found.length === couple.length ? found : undefined;
}

const isFinished = ({ skills }: Bond) =>
  SKILLS.every((type) => skillRow(type, skills[type].level).max_level === '1');

/**
 * One skill that is affordable and not yet at its last level is enough. A price such as
 * `[copper:0:200000]` is split into code, id and amount. A skill without a price counts as paid,
 * because `every` is true for an empty list.
 */
function canRaise(player: Player, row: Row): boolean {
  const bond = bondOf(player, row.id ?? '');
  return SKILLS.some((type) => {
    const price = [...(row[`type${type}_cost`] ?? '').matchAll(/\[(\w+):(\d+):(\d+)\]/g)];
    const isPaid = price.every(([, code = '', id, need]) => count(player, code, Number(id)) >= Number(need));
    return isPaid && skillRow(type, bond.skills[type].level).max_level !== '1';
  });
}

/** Adds experience, and raises the level as far as the table goes. Returns whether the level has risen. */
function grow(one: { level: number; exp: number }, by: number, row: (level: number) => Row | undefined) {
  const before = one.level;
  one.exp += by;
  // One gain can pass several levels. With 5 experience and a gain of 20, and levels that need 10
  // and then 30, the level rises once and 15 is left.
  for (;;) {
    const { exp, max_level } = row(one.level) ?? {};
    // Table values are text. Anything but '0' means the last level or a missing row, where surplus
    // experience is dropped and the loop has to end.
    if (max_level !== '0') one.exp = 0;
    if (max_level !== '0' || one.exp < Number(exp)) return one.level > before;
    one.exp -= Number(exp);
    one.level++;
  }
}

const bondReply = ({ level, exp, skills }: Bond): BondReply => ({
  tt: skills,
  fetterSkillLevel: level,
  skillSumExp: exp,
});

/** Both heroes who carry a bond get its effects. */
shares.push((player, { heroId, fetterSkillLevel }) => {
  // Only the first row that the hero carries counts. The bond is read from the map and not through
  // `bondOf`, so that working out strength doesn't create bonds.
  const row = readRows('yoke_main').find((one) => heroIdsOf(one).slice(0, 2).includes(heroId));
  const bond = row && raised(player).get(row.id ?? '');
  if (!bond) return undefined;
  const effects = SKILLS.map((type) => skillRow(type, bond.skills[type].level).effect);
  // The bond's own share comes from the level stored on the hero: level 3 gives
  // `[hp_percent:600]`.
  return [...effects, `[hp_percent:${200 * fetterSkillLevel}]`].join(';');
});

// The garden

interface Place {
  x: number;
  y: number;
}

/**
 * `taken` lists the levels whose reward has been given. `isWatched` is what keeps the walks in
 * `live` going.
 */
const garden = playerState(() => ({ level: 1, exp: 0, taken: [] as number[], isWatched: false }));

/** Gives experience to the garden. It grows with all that the player does for the heroes. */
export function tend(player: Player, exp: number): void {
  grow(garden(player), exp, (level) => findRow('yoke_garden', { level }));
}

const GUESTS = 5;
const PAUSE = 8000;
/** How many heroes walk at the same time, at most. */
const GOING = 3;
/** Where heroes can stand, in the client's points. Two who talk to each other stand `BESIDE` apart. */
const SPOTS: Place[] = [
  { x: 187, y: 764 },
  { x: 307, y: 764 },
  { x: 27, y: 819 },
  { x: 132, y: 854 },
  { x: 242, y: 874 },
  { x: 352, y: 854 },
  { x: 457, y: 819 },
  { x: 82, y: 934 },
  { x: 187, y: 964 },
  { x: 307, y: 964 },
];
const BESIDE = 100;

/**
 * Gives every element a random key once and sorts by it, so the comparison stays consistent. The
 * given list is not changed.
 */
const shuffled = <T>(list: readonly T[]): T[] =>
  list
    .map((one) => ({ one, by: Math.random() }))
    .sort((a, b) => a.by - b.by)
    .map(({ one }) => one);

/** The heroes in the garden today, each with the place where they stand. Heroes with a bond come together. */
const guests = dailyState((player) => {
  const own = heroes(player).map(({ heroId }) => heroId);
  const friends = shuffled(readRows('yoke_main')).filter((row) => coupleOf(player, row));
  const order = [...friends.flatMap((row) => heroIdsOf(row).slice(0, 2)), ...shuffled(own)];
  // The set keeps the first mention of a hero who has several bonds or is also in `own`. The cut
  // can part a couple: of three separate couples, the fifth guest comes without their friend.
  const chosen = [...new Set(order)].slice(0, GUESTS);
  const spots = shuffled(SPOTS);
  return Object.fromEntries(chosen.map((heroId, i) => [heroId, spots[i]!])) as Record<number, Place>;
});

/**
 * Whether a hero can stand here. Higher up they would hide the signs of the buildings, except in the gap between the
 * signs.
 */
const isClear = ({ x, y }: Place) => x > 0 && x < 470 && (y > 810 || (x > 180 && x < 320));
/**
 * The limit is 90, a little under `BESIDE`, so that friends who stand exactly 100 apart don't
 * count as too near.
 */
const isNear = (a: Place, b: Place) => Math.hypot(a.x - b.x, a.y - b.y) < BESIDE - 10;

/** Some heroes take a walk: to the side of a friend, or to a free spot. */
function stroll(player: Player): void {
  const places = guests(player);
  const ids = Object.keys(places).map(Number);
  // Picks one to three heroes, or fewer if fewer are there.
  for (const id of shuffled(ids).slice(0, 1 + Math.floor(Math.random() * GOING))) {
    // Read again for each hero, because those who walked earlier in this loop already stand in
    // their new places.
    const others = ids.filter((other) => other !== id).map((other) => places[other]!);
    const bond = readRows('yoke_main').find((row) => heroIdsOf(row).includes(id));
    const friend = bond && heroIdsOf(bond).find((other) => other !== id && places[other]);
    const beside = (friend ? [places[friend]!] : []).flatMap(({ x, y }) => [
      { x: x - BESIDE, y },
      { x: x + BESIDE, y },
    ]);
    const isFree = (place: Place) => isClear(place) && !others.some((other) => isNear(place, other));
    // In six of ten cases the sides of the friend are tried first, with the fixed spots as a
    // fallback. A hero's own spot isn't blocked, so they may pick it again, and they also stay if
    // nothing is free.
    const to = [...(Math.random() < 0.6 ? shuffled(beside) : []), ...shuffled(SPOTS)].find(isFree);
    if (to) places[id] = to;
  }
  // A shallow copy is enough to keep this message as it is, since later walks replace a place and
  // don't alter it.
  player.push(6413, { heroInfo: { ...places } });
}

/** The heroes only walk while the player looks at the garden. */
function live(player: Player): void {
  // The connection is remembered so that walks planned for an earlier one end after the player has
  // connected anew. Each run plans the next, and the first walk comes only after one pause.
  const { connection } = player;
  at(now() + PAUSE, () => {
    if (!garden(player).isWatched || !connection || player.connection !== connection) return;
    stroll(player);
    live(player);
  });
}

function gardenReply(player: Player): GardenReply {
  const { level, exp, taken } = garden(player);
  return { level, exp, award: taken };
}

// The battles

/**
 * The team for a hero's battle. All must belong to one of the hero's bonds, and the player must have both heroes who
 * carry it.
 */
function friendsTeam(player: Player, type: WarType, heroId: number): Fighter[] {
  const team = teamOf(player, type);
  // A single bond must hold the whole team. Heroes who each share a different bond with this one
  // are refused together.
  const isTheirs = readRows('yoke_main').some((row) => {
    const ids = heroIdsOf(row);
    return (
      ids.includes(heroId) && coupleOf(player, row) && team.every(({ look }) => ids.includes(look.heroId))
    );
  });
  return isTheirs ? team : refuse(Refused.heroesMissing);
}

/**
 * The number of fights starts again each day, while the grades below stay.
 */
const fought = dailyState(() => new Map<number, number>());
const grades = playerState((): Record<number, Grade> => ({}));
const left = (player: Player, heroId: number) => tuning(HERO_BATTLES) - (fought(player).get(heroId) ?? 0);

// The stories

const told = dailyState(() => ({
  used: 0,
  quality: {} as Record<number, StoryQuality>,
  state: {} as Record<number, Story>,
}));
/**
 * The first two are keys for `tuning`; the third is a code for `refuse`.
 */
const STORIES = 299;
const REROLL = 297;
const NONE_LEFT = 100125;

function roll(player: Player, ids: readonly number[]): void {
  // Gives 1 to 4 with equal chance and overwrites an earlier quality, so callers choose which
  // heroes may be rolled again.
  for (const id of ids) told(player).quality[id] = (1 + Math.floor(Math.random() * 4)) as StoryQuality;
}

function storiesOf(player: Player): StoriesReply {
  const { quality, state } = told(player);
  return { heroQualityMap: quality, heroStatusMap: state, ppMap: quality };
}

/** The first time the player fights the story, the second time they only take its reward. */
function tellStory(player: Player, heroId: number): StoriesReply {
  const today = told(player);
  const stage = findRow('yoke_stage', { hero_id: heroId }) ?? refuse(Refused.heroesMissing);
  const state = today.state[heroId] ?? 0;
  // The fight and the reward each take one from the day's count, so a story told to its end takes
  // two.
  if (state === 2 || today.used >= tuning(STORIES)) refuse(NONE_LEFT);
  const award = stage[`story_quality${today.quality[heroId] ?? 1}_reward`] ?? '';
  if (state === 1) {
    today.used++;
    today.state[heroId] = 2;
    gain(player, award);
    return { ...storiesOf(player), award };
  }
  // Checked before the count goes up, so a team that doesn't fit costs nothing. A lost fight does
  // cost one, and leaves the story to be fought again.
  const team = friendsTeam(player, WarType.TYPE26, heroId);
  today.used++;
  beginFight(player, WarType.TYPE26, fight(team, wavesOf(stage.story_stage ?? ''), [lordOf(player)]), {
    prize: award,
    seen(won) {
      if (won) today.state[heroId] = 1;
    },
  });
  return {};
}

/** The heroes' garden, the bonds between heroes, and the battles that they fight for them. */
export const feature: Feature = {
  veteran(player) {
    gain(player, '[item:1531:400];[item:1532:200];[item:1533:120]');
    Object.assign(garden(player), { level: 6, exp: 120, taken: [2, 3, 4] });
    const levels = { 1: 10, 2: 9, 5: 6, 6: 4, 9: 2 };
    for (const [id, level] of Object.entries(levels)) {
      const bond = bondOf(player, id);
      // True only for bond 2, whose level is 9. It gets 880 experience, and 150 in skills 4 and 5;
      // the others have 0.
      const isLast = level === 9;
      for (const type of SKILLS) bond.skills[type] = { level, exp: isLast && type > 3 ? 150 : 0 };
      Object.assign(bond, { level, exp: isLast ? 880 : 0 });
      // The heroes need the level too, as after a real raise, because their strength is worked out
      // from it.
      for (const hero of coupleOf(player, rowOf(Number(id))) ?? []) hero.fetterSkillLevel = level;
    }
  },
  left(player) {
    garden(player).isWatched = false;
  },
  replies: {
    WAR_JIBANMAINCHAX: (player) => ({ ...gardenReply(player), heroInfo: guests(player) }),
    WAR_JIBANMAINREWARD(player, { level }: { level: number }) {
      const { taken, level: reached } = garden(player);
      const { reward } = findRow('yoke_garden', { level }) ?? {};
      // All checks come before the level is noted and the goods are given, so a refused request
      // changes nothing.
      if (!reward || level > reached || taken.includes(level)) refuse(Refused.noGift);
      taken.push(level);
      gain(player, reward);
      return { ...gardenReply(player), curAward: reward };
    },
    WAR_JIBANHEROYDBOL(player, { isOpen }: { isOpen: boolean }) {
      const one = garden(player);
      // Walks start only when the garden was closed before; a repeated open request would
      // otherwise add a second chain of them.
      if (isOpen && !one.isWatched) live(player);
      one.isWatched = isOpen;
      return {};
    },
    WAR_JIBANCHAX(player) {
      const usable = readRows('yoke_main').filter((row) => coupleOf(player, row));
      // Copied before `canRaise` runs below, which may create bonds through `bondOf`. Those are
      // missing from this reply and show up in the next one.
      const known = [...raised(player)];
      return {
        ids: known.filter(([, bond]) => isFinished(bond)).map(([id]) => Number(id)),
        redids: usable.filter((row) => canRaise(player, row)).map(({ id }) => Number(id)),
        skillSumExpMap: Object.fromEntries(known.map(([id, { exp }]) => [id, exp])),
        fetterSkillLevelMap: Object.fromEntries(known.map(([id, { level }]) => [id, level])),
      };
    },
    WAR_JIBANLVCHAX: (player, { yokeMainId }: { yokeMainId: number }) =>
      bondReply(bondOf(player, `${yokeMainId}`)),
    WAR_JIBANLEVEL(player, { type, yokeMainId }: { type: SkillType; yokeMainId: number }) {
      const row = rowOf(yokeMainId);
      const couple = coupleOf(player, row) ?? refuse(Refused.heroesMissing);
      const bond = bondOf(player, `${yokeMainId}`);
      const skill = bond.skills[type] ?? refuse(Refused.highest);
      // Must come before `spend`, or a raise beyond the last level would still take the gifts.
      if (skillRow(type, skill.level).max_level === '1') refuse(Refused.highest);
      spend(player, row[`type${type}_cost`] ?? '');
      // `crt_pro` is a percentage: with 10, one raise in ten gives double experience.
      const isLucky = Math.random() * 100 < Number(row.crt_pro);
      const exp = Number(row.add_exp) * (isLucky ? 2 : 1);
      // Both results are stored first, because joining the two calls with `||` would skip the
      // bond's growth whenever the skill has risen.
      const isStronger = grow(skill, exp, (level) => skillRow(type, level));
      const isCloser = grow(bond, exp, (level) => findRow('yoke_skill_level', { skill_level: level }));
      // Has to happen before `tellHeroes`, since strength depends on the level stored on the
      // heroes.
      for (const hero of couple) hero.fetterSkillLevel = bond.level;
      if (isStronger || isCloser) tellHeroes(player, couple);
      tend(player, 1);
      did(player, 'bond.raise');
      return { ...bondReply(bond), ss: isLucky };
    },
    WAR_JIBANJUQ: (player) => ({
      num: tuning(STORIES) - told(player).used,
      pp: told(player).quality,
    }),
    WAR_JIBANJUQCHAX(player, { yokeMainId }: { yokeMainId: number }) {
      const { quality } = told(player);
      // Only heroes without a quality today are rolled, so looking again doesn't change the
      // stories. A new roll has to be paid for in the request below.
      roll(
        player,
        heroIdsOf(rowOf(yokeMainId)).filter((id) => !quality[id]),
      );
      return storiesOf(player);
    },
    WAR_JIBANJUQSHUAX(player, { yokeMainId }: { yokeMainId: number }) {
      spend(player, `[gold:0:${tuning(REROLL)}]`);
      roll(player, heroIdsOf(rowOf(yokeMainId)));
      return storiesOf(player);
    },
    WAR_JIBANJUQZHD: (player, { heroId }: { heroId: number }) => tellStory(player, heroId),
    WAR_JIBANMQICHAX(player, { yokeMainId }: { yokeMainId: number }): BattlesReply {
      const ids = heroIdsOf(rowOf(yokeMainId));
      return {
        heroMqtBattleGrade: grades(player),
        numMap: Object.fromEntries(ids.map((heroId) => [heroId, left(player, heroId)])),
      };
    },
    WAR_JIBANMQIZHD(player, { heroId, level }: { heroId: number; level: Grade }) {
      const stage = findRow('yoke_stage', { hero_id: heroId }) ?? refuse(Refused.heroesMissing);
      const hero = heroes(player).find((one) => one.heroId === heroId);
      // Level 2 needs a hero with at least two stars. A hero whom the player lacks passes here and
      // is left to the check of the team.
      if (hero && hero.star < level) refuse(Refused.fewStars);
      const team = friendsTeam(player, WarType.TYPE27, heroId);
      if (left(player, heroId) <= 0) refuse(Refused.tiredHero);
      // Attempts and fights are counted after the checks of stars, team and remaining fights, so
      // those refusals use up nothing.
      attempt(player, 'permission', DAILY_BATTLES);
      fought(player).set(heroId, (fought(player).get(heroId) ?? 0) + 1);
      grades(player)[heroId] = level;
      const battle = fight(team, wavesOf(stage[`mq${level}_stage`] ?? ''), [lordOf(player)]);
      beginFight(player, WarType.TYPE27, battle, { prize: stage[`mq${level}_stage_reward`] });
      return {};
    },
  },
};
