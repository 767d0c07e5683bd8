import { readRows } from '../tables/pack';
import type { Feature } from './Feature';
import { makers } from './goods';
import { type Player, playerState } from './Player';

/** A hero as its owner has made it; the client knows the rest from its tables. */
export interface Hero {
  id: number;
  heroId: number;
  level: number;
  star: number;
  /** 0: not in the team; 1 to 7 in front, 8 to 10 substitutes. */
  teamPos: number;
  fighting: number;
  atk: number;
  def: number;
  hp: number;
  /** When each skin runs out in seconds, or -1. */
  skinTimeMap: Record<number, number>;
}

/** Who follows a new lord, in the order of the line-up: 关羽, 曹仁, 魏延, 小乔, 廖化. */
const FOLLOWERS = [203, 110, 209, 308, 210];

let latest = 1000;

function recruit(heroId: number, teamPos = 0): Hero {
  const row = readRows('hero_list').find(({ id }) => id === String(heroId)) ?? {};
  const [fighting, atk, def, hp] = [row.fighting, row.att, row.def, row.hp].map(Number) as [
    number,
    number,
    number,
    number,
  ];
  return {
    id: ++latest,
    heroId,
    level: 1,
    star: 1,
    teamPos,
    fighting,
    atk,
    def,
    hp,
    skinTimeMap: {},
  };
}

/** A player's heroes. */
export const heroes = playerState(() => FOLLOWERS.map((heroId, i) => recruit(heroId, i + 1)));

/** Tells the client of heroes that are new or have changed. */
export function tellHeroes(player: Player, changed: Hero[], newAdd: number[] = []): void {
  player.push(6002, { heroIdList: changed, newAdd });
}

makers.hero = (player, heroId, count) => {
  const known = heroes(player).some((hero) => hero.heroId === heroId);
  const made = Array.from({ length: count }, () => recruit(heroId));
  heroes(player).push(...made);
  tellHeroes(player, made, known ? [] : [heroId]);
};

export const roster: Feature = {
  enter: (player) => tellHeroes(player, heroes(player)),
};
