import { findRow } from '../../tables/pack';
import { at, now } from '../clock';
import { type Feature, refuse } from '../Feature';
import { makers } from '../goods';
import type { Player } from '../Player';
import { tellHeroes } from './power';
import { type Hero, heroes, heroOf } from './roster';

const NO_HERO = 100325;
const NOT_OWNED = 100326;
/** Stands for the end of a skin that never runs out. */
export const FOREVER = -1;
const HOUR = 3600;

const seconds = () => Math.floor(now() / 1000);

function owns({ skinTimeMap }: Hero, skin: number): boolean {
  const until = skinTimeMap[skin] ?? 0;
  return until === FOREVER || until > seconds();
}

/** The hero whom a skin fits. Refuses if the player does not have that hero. */
export function wearerOf(player: Player, skin: number): Hero {
  const heroId = Number(findRow('hero_skin', { id: skin })?.hero_id);
  return heroes(player).find((hero) => hero.heroId === heroId) ?? refuse(NO_HERO);
}

/** Gives a hero a skin for so many hours, added to what is left of it. 0 means for ever. */
export function giveSkin(player: Player, skin: number, hours = 0): void {
  const hero = wearerOf(player, skin);
  const until = hero.skinTimeMap[skin] ?? 0;
  if (until !== FOREVER) {
    hero.skinTimeMap[skin] = hours ? Math.max(until, seconds()) + hours * HOUR : FOREVER;
    if (hours) at(hero.skinTimeMap[skin] * 1000, () => takeOff(player, hero, skin));
  }
  tellHeroes(player, [hero]);
}

/** Puts a skin on a hero. If the hero is the player's portrait, the portrait changes as well. */
function wear(player: Player, hero: Hero, skin: number): void {
  const isPortrait = player.portrait === hero.model;
  hero.model = skin;
  tellHeroes(player, [hero]);
  if (!isPortrait) return;
  player.portrait = skin;
  player.push(1218, { skinId: skin });
}

/** Takes a skin off when its time is over, unless it was extended. */
function takeOff(player: Player, hero: Hero, skin: number): void {
  if (hero.model !== skin || owns(hero, skin)) return;
  wear(player, hero, Number(findRow('hero_skin', { hero_id: hero.heroId, initial: 1 })?.id));
}

makers.hero_skin = (player, skin) => giveSkin(player, skin);

/** The skins that heroes wear. */
export const feature: Feature = {
  replies: {
    ROLE_PIFU(player, { heroPid, skinId }: { heroPid: number; skinId: number }) {
      const hero = heroOf(player, heroPid);
      if (!owns(hero, skinId)) refuse(NOT_OWNED);
      wear(player, hero, skinId);
      return {};
    },
  },
};
