import { findRow, readRows } from '../../tables/pack';
import { refuse } from '../Feature';
import { type Player, playerState } from '../Player';

/** A hero as the player has raised them. What follows from that is worked out in `power.ts`. */
export interface Hero {
  id: number;
  heroId: number;
  /** The hero's quality. Awakening raises it above the one in the table. */
  quality: number;
  level: number;
  heroExp: number;
  /** Levels at which the hero has broken through. */
  stageList: number[];
  star: number;
  /** The level of the famed weapon. */
  outfitLevel: number;
  /** The level of the hero's bond. */
  fetterSkillLevel: number;
  /** By hole of the weapon: its lines, which of them are locked, and what the last reroll brought. */
  outfitEffect: Record<number, number[]>;
  outfitLockList: Record<number, number[]>;
  changeOutfitEffect: Record<number, number[]>;
  /** The ten life stars over the hero, by their place from 0 on: 1 for a lit one, its level, its breakthroughs. */
  startMap: Record<number, number>;
  startGradeMap: Record<number, number>;
  stepMap: Record<number, number[]>;
  /** The level of the resonance between all ten. */
  resonance: number;
  /** 0: not in the team; 1 to 7 in front, 8 to 10 substitutes. */
  teamPos: number;
  /** The skin that the hero wears. */
  model: number;
  /** When each of the hero's skins runs out, in seconds, or -1 for never. */
  skinTimeMap: Record<number, number>;
}

const NO_SUCH_HERO = 100325;

/** The heroes who follow a new player, in the order of the line-up: 关羽, 曹仁, 魏延, 小乔, 廖化. */
const FOLLOWERS = [203, 110, 209, 308, 210];

let latest = 1000;

/** A hero that nobody has raised yet. It comes with the skin that it wears. */
export function newHero(heroId: number, teamPos = 0): Hero {
  const skin = Number(findRow('hero_skin', { hero_id: heroId, initial: 1 })?.id);
  return {
    id: ++latest,
    heroId,
    quality: Number(findRow('hero_list', { id: heroId })?.quality),
    level: 1,
    heroExp: 0,
    stageList: [],
    star: 1,
    outfitLevel: 0,
    fetterSkillLevel: 0,
    outfitEffect: {},
    outfitLockList: {},
    changeOutfitEffect: {},
    startMap: {},
    startGradeMap: {},
    stepMap: {},
    resonance: 0,
    teamPos,
    model: skin,
    skinTimeMap: { [skin]: -1 },
  };
}

/** A hero who was raised for long, with all breakthroughs up to this level. */
export function grownHero(heroId: number, level: number, star: number, teamPos = 0): Hero {
  const hero = newHero(heroId, teamPos);
  const stageList = readRows('hero_level_exp')
    .filter((row) => row.quality === String(hero.quality) && row.evolve === '1' && Number(row.level) < level)
    .map((row) => Number(row.level));
  return { ...hero, level, star, outfitLevel: star - 1, stageList };
}

/** A player's heroes. */
export const heroes = playerState(() => FOLLOWERS.map((heroId, i) => newHero(heroId, i + 1)));

/** One of the player's heroes by their own id, as requests name it. */
export function heroOf(player: Player, id: number): Hero {
  return heroes(player).find((hero) => hero.id === id) ?? refuse(NO_SUCH_HERO);
}
