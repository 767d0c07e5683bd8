import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';
import type { HeroVo } from '../heroes/HeroVo';

/** Line-ups, and the troops that the player holds for them. */
export class FormationData extends Data {
  static get instance(): FormationData {
    return only(FormationData);
  }

  /** A `WarType`: what the line-up is for. */
  type = 0;
  /** The team that fights; 1 is the main one. */
  curTeamIdx = 1;
  /** The line-up by position; empty places are heroes with the id 0. */
  army: HeroVo[] = [];
  /** How many heroes the battle allows. */
  num = 0;
  /** How many of each troop the player holds. */
  readonly npcNum: Record<string, number> = {};
  /** What an edit that is not saved yet has changed of them. */
  readonly npcNum1: Record<string, number> = {};

  /** Whether one of the player's heroes has a place. */
  isInTeam(id: number): boolean {
    return this.army.some((hero) => hero.id === id);
  }
}
