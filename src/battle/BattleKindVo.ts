import type { BattleVo } from '../campaign/BattleDefinition';
import { offered } from '../core/features';
import type { Load } from '../core/load';
import type { CommandNumber } from '../core/net/RmList';
import type { UnitVo } from '../core/tables/UnitVo';
import type { HeroVo } from '../heroes/HeroVo';
import type { Thing } from '../ui/cells/things';
import type { ResultPage } from './result/ResultPage';
import type { WayOut } from './WarEvents';

/** The player whom the team is lined up against. */
export interface Rival {
  name: string;
  level: number;
  pictureId: number;
  titleId: number;
  fighting: number;
}

/** Whom the line-up screen shows as the enemy; a rival's heroes by their places, 1 to 10. */
export type Enemy =
  { monsters: UnitVo[] } | { boss: UnitVo } | { rival: Rival; heroes: (UnitVo | undefined)[] };

/** What the line-up screen tells of the battle. */
export interface Preview {
  /** The battle's title. */
  title: string;
  /** Stands over the line-up in its place. */
  heading?: string;
  map?: number;
  waves?: number;
  /** The wave to begin with. */
  first?: number;
  enemy?: Enemy;
  rewards?: Thing[];
  /** Stands over them where it is not for a victory that they are given. */
  rewardsTitle?: string;
  note?: string;
  /** So many ms the battle may last, where the player must know. */
  time?: number;
  /** The attempts that it uses up, a row of `WanjNumDefinition`, where the player can buy more here. */
  attempts?: number;
  /** A stage of the campaign, with its stories. */
  stage?: BattleVo;
}

/** Who may fight, where it is not simply as many of the player's heroes as `startWar` says. */
export interface TeamRules {
  size?(): number;
  /** Which of several line-ups of the kind it is: a stage, a post, a team. */
  key?(): number;
  /** What the server must know besides to tell of the enemy. */
  params?(): unknown[];
  /** Hears what else the server tells with the line-up: how strong the enemy is, and whether they are monsters. */
  told?(about: { fighting?: number; npc?: boolean }): void;
  /** So many heroes must be of one country. */
  quota?(): { country: number; need: number };
  /** Where wounds last: what is left of a hero's health, and all of it. */
  health?(hero: HeroVo): readonly [now: number, most: number];
  /** Where the fallen can be brought back. */
  revival?: Revival;
  /** The places that are the player's, in the order in which they fill: he shares the others with somebody. */
  order?(): readonly number[] | undefined;
  /** Who fights, and nobody else: ids of the player's heroes. He only chooses their places. */
  fixed?(): readonly number[];
  /** Hired troops that may stand beside the heroes. */
  troops?: { most(): number; power(id: number): number };
  /** Opens what the player chooses with, in place of the usual chooser. */
  choose?(): void;
  /** For a team that the server keeps, such as a defence: the player has saved it. */
  saved?(): void;
}

export interface Revival {
  /** An item: what it takes. */
  item: number;
  /** How often it can still be done. */
  left(): number;
  /** Asks whether this one shall come back. */
  offer(hero: HeroVo): void;
}

/**
 * What a kind of battle does in its own way; the scene, the line-up and the result do the rest. The feature from
 * which it is started offers it by its number:
 *
 *     battles: {
 *       [WarType.TYPE4]: {
 *         start: () => [RmList.WAR_WORLDBOSS, {}],
 *         back: () => openWindow(Constants.UI_ID_BOSS, 2),
 *       },
 *     },
 */
export interface BattleKind {
  /** The request that starts it. Without one the report is there already, or comes by itself. */
  start?(): [command: CommandNumber, payload?: object] | undefined;
  /** What an end means, before the player reads the result. */
  ended?(won: boolean): void;
  /**
   * Opens the window to which he goes back, unless he goes elsewhere. `way` says how he has left, if that matters.
   * What must happen in any case belongs into `left`.
   */
  back?(won: boolean, way: WayOut | undefined): void;
  preview?(): Preview;
  team?: TeamRules;
  /** "Fight on": the next battle starts by itself. A defeat ends it. */
  repeat?: Repeat;
  /** A reward string with the experience that a win brings. */
  experience?(): string | undefined;
  /** What the result says of it, in place of what heroes have learnt. */
  page?: Load<new () => ResultPage>;
  /** Tells how it has ended, in place of the usual result. */
  result?(): void;
  /** The result shows: the time for what opens over it. */
  shown?(): void;
  /** He is out of the battle, whichever way he took: also through a notice, an advice, or a line that was lost. */
  left?(): void;
  /** Whom the player meets, where the report does not say. */
  rivalName?(): string | undefined;
  /** Several players fight together, again and again. */
  room?(): Room | undefined;
}

export interface Repeat {
  on: boolean;
  /** Whether the player may switch it; tells him when he may not. */
  mayChange?(): boolean;
}

/** What the result says differently in a room of several players. */
export interface Room {
  /** The text of the button that leaves it, and what that does besides. */
  exit: number;
  leave(): void;
  /** What stands in place of the seconds until the next battle. */
  next(seconds: number): string;
}

declare module '../core/features' {
  interface Feature {
    /** Kinds of battles, by the numbers of `WarType`. */
    battles?: Readonly<Record<number, BattleKind>>;
  }
}

/** Empty for a kind that no feature knows. */
export function battleKind(type: number): BattleKind {
  return offered('battles')[type] ?? {};
}
