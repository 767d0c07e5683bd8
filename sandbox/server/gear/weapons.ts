/*
 * Raises the weapons of heroes and rerolls the lines in their holes. A reroll puts its lines into
 * `changeOutfitEffect`, and they add strength only once a second request moves them into
 * `outfitEffect`, the only one of the two that `shares` reads. Locks are positions of lines within
 * a hole and matter both when rolling and when saving. The handlers that alter a hero end in
 * `change`, after checks and payment, so a refusal leaves the hero untouched.
 */
import { findRow, readRows } from '../../tables/pack';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend, times } from '../goods';
import { heroRecord, shares, tellHeroes } from '../heroes/power';
import { type Hero, heroes, heroOf } from '../heroes/roster';
import { type Player, playerState } from '../Player';
import { tuning, tuningText } from '../tuning';

enum Refused {
  topLevel = 1021,
  closed = 100925,
  nothingNew = 100926,
  tooManyLocks = 100179,
}

const LINES = 4;
/**
 * A key for `tuning`, which returns the actual limit; it is not the limit itself.
 */
const MOST_LOCKS = 398;
/** A stone that pays for all locks instead of gold, if the player has at least as many stones as locks. */
const LOCK_STONE = 120;

const typeOf = ({ heroId }: Hero) => findRow('hero_list', { id: heroId })?.mq_type ?? '0';
/**
 * A weapon's row is found by the hero's type and the current level, so it is undefined for a level
 * that the table lacks.
 */
const weaponOf = (hero: Hero) => findRow('hero_mq', { type: typeOf(hero), star: hero.outfitLevel });

// Unlike a bonus for the whole roster, this reads the hero it is asked about, so a weapon
// strengthens its own bearer only. The lines of all holes are put into one flat list first.
shares.push((_, hero) =>
  [
    weaponOf(hero)?.star_effect,
    ...Object.values(hero.outfitEffect)
      .flat()
      .map((id) => findRow('hero_mq_skill', { id })?.effect),
  ].join(';'),
);

/** Draws one line by its weight. */
function draw(): number {
  const lines = readRows('hero_mq_skill');
  // With weights 1 and 3 the start lies between 0 and 4. A start of 2 falls to 1 and then to -2,
  // so the second line is drawn.
  let at = Math.random() * lines.reduce((sum, { pro }) => sum + Number(pro), 0);
  for (const { id, pro } of lines) {
    at -= Number(pro);
    if (at < 0) return Number(id);
  }
  // Reached if rounding leaves a rest after the last weight, so that the draw still returns a
  // line.
  return Number(lines[0]?.id);
}

function openHole(hero: Hero, hole: number): void {
  // The row that names the hole carries the level at which it opens: with star 3, a weapon at
  // level 2 is refused.
  const row = findRow('hero_mq', { type: typeOf(hero), hole });
  if (!row || Number(row.star) > hero.outfitLevel) refuse(Refused.closed);
}

/**
 * The fields given replace the old ones whole, so callers must spread the existing holes into a
 * new object or lose them. The hero is altered before the record for the answer is built.
 */
function change(player: Player, hero: Hero, changes: Partial<Hero>) {
  Object.assign(hero, changes);
  tellHeroes(player, [hero]);
  return heroRecord(player, hero);
}

/** Whether the player wants no more questions about locked lines until the next login. */
const silent = playerState(() => ({ isShow: 0 }));

/** The famed weapons of heroes. They have levels, and holes whose lines can be rerolled. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    const [first, second] = [...heroes(player)]
      .filter(({ teamPos }) => teamPos > 0)
      .sort((a, b) => a.teamPos - b.teamPos);
    // Shifts four base ids by the hole: hole 1 gets 105, 208, 406 and 703, while hole 3 gets the
    // base ids themselves, as 3 % 3 is 0.
    const filled = (hole: number) => [hole, [104, 207, 405, 702].map((id) => id + (hole % 3))] as const;
    if (first)
      Object.assign(first, { outfitLevel: 6, outfitEffect: Object.fromEntries([1, 2, 3].map(filled)) });
    if (second) Object.assign(second, { outfitLevel: 3, outfitEffect: Object.fromEntries([1].map(filled)) });
    gain(
      player,
      '[item:118:300];[item:120:6];[item:321:80];[item:322:80];[item:323:80];[item:324:80];[item:325:8];[item:901:3];[chip:30602:25];[chip:30604:6]',
    );
  },
  enter(player) {
    silent(player).isShow = 0;
  },
  replies: {
    WAR_SHENBING: () => [1],
    WAR_SHENBINGJINISTRUECHX: (player) => silent(player),
    WAR_SHENBINGJINISTRUE(player, { isShow }: { isShow: number }) {
      // Reduces whatever the client sends to 0 or 1.
      silent(player).isShow = isShow ? 1 : 0;
      return {};
    },
    ROLE_MINGQIUP(player, { heroId }: { heroId: number }) {
      const hero = heroOf(player, heroId);
      const { star_max, cost = '' } = weaponOf(hero) ?? {};
      // Only an explicit '0' lets the weapon rise, so a missing row is refused just like the top
      // level.
      if (star_max !== '0') refuse(Refused.topLevel);
      spend(player, cost);
      did(player, 'weapon.level');
      return change(player, hero, { outfitLevel: hero.outfitLevel + 1 });
    },
    ROLE_MINGQIXILIAN(player, { heroId, hole }: { heroId: number; hole: number }) {
      const hero = heroOf(player, heroId);
      openHole(hero, hole);
      const locks = hero.outfitLockList[hole] ?? [];
      // This is also true with no locks at all, which is why the payment below checks the number
      // of locks again.
      const hasStones = count(player, 'item', LOCK_STONE) >= locks.length;
      // Two locks cost one stone if the player holds at least two. With a single stone they cost
      // twice the price in tuning text 294 instead.
      const forLocks = hasStones ? `[item:${LOCK_STONE}:1]` : times(tuningText(294), locks.length);
      spend(player, [tuningText(293), tuningText(397), ...(locks.length > 0 ? [forLocks] : [])].join(';'));
      const lines = Array.from({ length: LINES }, (_, i) =>
        locks.includes(i) ? (hero.outfitEffect[hole]?.[i] ?? draw()) : draw(),
      );
      did(player, 'weapon.reroll');
      // Overwrites an unsaved result of this hole but keeps those of the others.
      return change(player, hero, { changeOutfitEffect: { ...hero.changeOutfitEffect, [hole]: lines } });
    },
    ROLE_MINGQIBAOCUN(player, { heroId, hole }: { heroId: number; hole: number }) {
      const hero = heroOf(player, heroId);
      // Takes this hole's result out and keeps the rest in `others`, so the same result cannot be
      // saved twice. The default runs, and refuses, only if there is no result.
      const { [hole]: rolled = refuse(Refused.nothingNew), ...others } = hero.changeOutfitEffect;
      // With a lock on 0, current lines starting with 104 and rolled ones starting with 702, the
      // saved list starts with 104.
      const locks = hero.outfitLockList[hole] ?? [];
      // The player may have locked some lines since the reroll.
      const lines = rolled.map((line, i) => (locks.includes(i) && hero.outfitEffect[hole]?.[i]) || line);
      return change(player, hero, {
        outfitEffect: { ...hero.outfitEffect, [hole]: lines },
        changeOutfitEffect: others,
      });
    },
    ROLE_MINGQIJIASUO(player, { heroId, hole, lock }: { heroId: number; hole: number; lock: number }) {
      const hero = heroOf(player, heroId);
      if (!hero.outfitEffect[hole]) refuse(Refused.nothingNew);
      const locks = hero.outfitLockList[hole] ?? [];
      const isLocked = locks.includes(lock);
      // The limit applies to adding a lock, so a player who has reached it can still remove one.
      if (!isLocked && locks.length >= tuning(MOST_LOCKS)) refuse(Refused.tooManyLocks);
      // The request is a switch: with locks [2], sending 0 gives [2, 0], and sending 2 gives an
      // empty list.
      const left = isLocked ? locks.filter((one) => one !== lock) : [...locks, lock];
      return change(player, hero, { outfitLockList: { ...hero.outfitLockList, [hole]: left } });
    },
  },
};
