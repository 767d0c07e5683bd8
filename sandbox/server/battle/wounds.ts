import { refuse } from '../Feature';
import { strengthOf } from '../heroes/power';
import { type Hero, heroes } from '../heroes/roster';
import { type Player, playerState } from '../Player';
import type { Battle } from './fight';
import type { Fighter } from './fighters';
import { teamOf } from './lineups';

const DEAD = 100245;

export interface Health {
  hp: number;
  maxHp: number;
}

/**
 * Keeps the health of heroes from fight to fight, for one part of the game. `fresh` says how long it lasts:
 * `playerState` keeps it for good, `weeklyState` for a week.
 *
 *     const wounds = new Wounds(weeklyState);
 *     const battle = fight(wounds.team(player, WarType.TYPE114), …);
 *     wounds.take(player, battle);
 */
export class Wounds {
  /** Health by the hero's own id. Heroes who are missing here are unhurt. */
  private readonly left;

  constructor(fresh: typeof playerState<Map<number, number>> = playerState) {
    this.left = fresh(() => new Map<number, number>());
  }

  of(player: Player, hero: Hero): Health {
    const maxHp = strengthOf(player, hero).attributes.hp ?? 1;
    return { hp: Math.min(maxHp, this.left(player).get(hero.id) ?? maxHp), maxHp };
  }

  /** The health of all heroes, by their own ids. The client takes a missing hero for dead. */
  all(player: Player): [id: number, health: Health][] {
    return heroes(player).map((hero) => [hero.id, this.of(player, hero)]);
  }

  set(player: Player, hero: Hero, hp: number): void {
    this.left(player).set(hero.id, Math.round(hp));
  }

  /** The team that the player has lined up, with its wounds. Refuses a team with a dead hero. */
  team(player: Player, type: number): Fighter[] {
    const team = teamOf(player, type);
    for (const fighter of team) {
      const hp = this.left(player).get(fighter.heroPid ?? 0);
      if (hp === 0) refuse(DEAD);
      if (hp !== undefined) fighter.health = hp;
    }
    return team;
  }

  take(player: Player, { sides }: Battle): void {
    for (const { fighter, after } of sides[0])
      if (fighter.heroPid) this.left(player).set(fighter.heroPid, Math.round(after));
  }

  heal(player: Player): void {
    this.left(player).clear();
  }
}

/** What is left of a group of enemies whose wounds last. `left` is the health of each, by place in the group. */
export function standing(enemies: readonly Fighter[], left?: readonly number[]): Fighter[] {
  return enemies
    .map((enemy, i) => (left ? { ...enemy, health: left[i] ?? 0 } : enemy))
    .filter(({ health }) => health !== 0);
}

/** The health that each enemy has left after the battle, for the next call of `standing`. */
export function leftOf(enemies: readonly Fighter[], { sides }: Battle, before?: readonly number[]): number[] {
  const after = sides[1].map((one) => Math.round(one.after));
  return enemies.map((_, i) => (before && !before[i] ? 0 : (after.shift() ?? 0)));
}
