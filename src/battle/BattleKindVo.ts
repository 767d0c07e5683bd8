import type { BattleVo } from '../campaign/BattleDefinition';
import { offered } from '../core/features';
import type { Load } from '../core/load';
import type { CommandNumber } from '../core/net/RmList';
import type { UnitVo } from '../core/tables/UnitVo';
import type { HeroVo } from '../heroes/HeroVo';
import type { Thing } from '../ui/cells/things';
import type { ResultPage } from './result/ResultPage';
import type { WayOut } from './WarEvents';

/** The player against whom the team is lined up. */
export interface Rival {
  name: string;
  level: number;
  pictureId: number;
  titleId: number;
  fighting: number;
}

/** The enemy on the line-up screen. A rival's heroes are listed by place, 1 to 10. */
export type Enemy =
  { monsters: UnitVo[] } | { boss: UnitVo } | { rival: Rival; heroes: (UnitVo | undefined)[] };

/** What the line-up screen shows about the battle. */
export interface Preview {
  /** The battle's title. */
  title: string;
  /** Shown over the line-up in place of `title`. */
  heading?: string;
  map?: number;
  waves?: number;
  /** The wave to begin with. */
  first?: number;
  enemy?: Enemy;
  rewards?: Thing[];
  /** Heading of the rewards, where they are not for a victory. */
  rewardsTitle?: string;
  note?: string;
  /** Time limit of the battle in ms, if the line-up shows one. */
  time?: number;
  /**
   * The kind of attempts that the battle uses up, a row of `WanjNumDefinition`. The player can buy more on this
   * screen.
   */
  attempts?: number;
  /** A stage of the campaign, with its stories. */
  stage?: BattleVo;
}

/** Who may fight. Without rules it is as many of the player's heroes as `startWar` says. */
export interface TeamRules {
  size?(): number;
  /** Tells apart several line-ups of one kind: the id of a stage, a post or a team. */
  key?(): number;
  /** What else the server needs in order to tell who the enemy is. */
  params?(): unknown[];
  /** Receives the rest of the server's answer: the enemy's power, and whether the enemies are monsters. */
  told?(about: { fighting?: number; npc?: boolean }): void;
  /** The battle needs this many heroes of one country. */
  quota?(): { country: number; need: number };
  /** A hero's health now and at most, where wounds last from battle to battle. */
  health?(hero: HeroVo): readonly [now: number, most: number];
  /** How fallen heroes are brought back, where they can be. */
  revival?: Revival;
  /** The places that the player may fill, in this order. Another player fills the others. */
  order?(): readonly number[] | undefined;
  /** Ids of the player's heroes who fight. The player can only change their places. */
  fixed?(): readonly number[];
  /** Hired troops that may stand beside the heroes. */
  troops?: { most(): number; power(id: number): number };
  /** Opens a chooser of its own in place of the usual one. */
  choose?(): void;
  /** Runs when the player has saved a team that the server keeps, such as a defence. */
  saved?(): void;
}

export interface Revival {
  /** The item that it costs. */
  item: number;
  /** How many more times a hero can be brought back. */
  left(): number;
  /** Asks the player whether to bring this hero back. */
  offer(hero: HeroVo): void;
}

/**
 * What a kind of battle does in its own way. The scene, the line-up and the result do the rest.
 * The feature that starts such battles offers it by its number:
 *
 *     battles: {
 *       [WarType.TYPE4]: {
 *         start: () => [RmList.WAR_WORLDBOSS, {}],
 *         back: () => openWindow(Constants.UI_ID_BOSS, 2),
 *       },
 *     },
 */
export interface BattleKind {
  /** The request that starts the battle. Without one the report is there already, or the server sends it unasked. */
  start?(): [command: CommandNumber, payload?: object] | undefined;
  /** Runs when the battle has ended, before the result shows. */
  ended?(won: boolean): void;
  /**
   * Opens the window to which the player returns, unless they chose another way. `way` says how they left, if that
   * matters. What must happen in any case belongs in `left`.
   */
  back?(won: boolean, way: WayOut | undefined): void;
  preview?(): Preview;
  team?: TeamRules;
  /** "Fight on": the next battle starts by itself. A defeat ends it. */
  repeat?: Repeat;
  /** A reward string with the experience for a win. */
  experience?(): string | undefined;
  /** Part of the result that replaces the heroes' experience. */
  page?: Load<new () => ResultPage>;
  /** Shows the end of the battle in place of the usual result. */
  result?(): void;
  /** Runs when the result shows, so that popups can open over it. */
  shown?(): void;
  /** Runs when the player has left the battle in any way, also through a notice, a tip or a lost connection. */
  left?(): void;
  /** The opponent's name, where the report does not have it. */
  rivalName?(): string | undefined;
  /** The room whose players fight together, again and again. */
  room?(): Room | undefined;
}

export interface Repeat {
  on: boolean;
  /** Whether the player may change the switch. If not, a message says why. */
  mayChange?(): boolean;
}

/** What the result shows differently for a room of several players. */
export interface Room {
  /** The text of the button that leaves the room, and what else that button does. */
  exit: number;
  leave(): void;
  /** The text in place of the seconds until the next battle. */
  next(seconds: number): string;
}

declare module '../core/features' {
  interface Feature {
    /** Kinds of battles, by the numbers of `WarType`. */
    battles?: Readonly<Record<number, BattleKind>>;
  }
}

/** The kind with this number, or an empty one when no feature offers it. */
export function battleKind(type: number): BattleKind {
  return offered('battles')[type] ?? {};
}
