import { Data, watched } from '../../core/mvc/Data';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { LanesVo } from '../../tasks/LanesVo';

export type Id = number | string;

/** How many heroes a player registers, and how many of the opponent's heroes each side bans. */
export const HEROES = 15;
export const BANS = 5;

/** The stages of a duel. Both players do the same, and whoever is done first waits for the other. */
export enum DuelStage {
  none,
  ban,
  place,
  fight,
}

/** Types of chests: for duels, and for points in the two lanes. */
export const CHESTS = 15;
const [FREE, PAID] = [16, 17] as const;

/** The activity that sells the paid lane. It runs as long as the season. */
export const SEASON = 109;
export const paidLane = () => ShopDefinition.instance.getShopBuyType(SEASON)[0];

const SAME_HERO = 100259;
const FULL = 100321;

/** A player in a ranking of all servers. */
export interface FristZhdRole1 {
  pid: Id;
  name?: string;
  sid?: number;
  /** Id of the portrait. */
  picture?: number;
  level?: number;
  titleId?: number;
  /** Points, and the place that they bring. */
  code?: number;
  rank?: number;
}

/** The opponent in a duel. Heroes are named by their table ids. */
export interface FristZhdRole {
  pid?: Id;
  name: string;
  sid: number;
  pictureId: number;
  level: number;
  titleId?: number;
  fighting: number;
  heros?: number[];
  /** The heroes that the player has banned, by the card that was turned over; 0: none. */
  foriHeros?: Partial<Record<number, number>>;
  heroIdInfoMap?: Partial<Record<number, { star?: number; level?: number }>>;
}

/** The peak contest: the player's standing, the present duel, and the rewards. */
export class FristZhdData extends Data {
  static get instance(): FristZhdData {
    return only(FristZhdData);
  }

  /** When the contest opens, in ms of the server's clock; 0 while that is not known. */
  startime = 0;
  @watched startime1 = 0;
  /** The player's points before and after the last duel, and the number of wins in a row. */
  code = 0;
  code2 = 0;
  lianshNum = 0;

  /** Rises when the player's standing, heroes or chests have changed. */
  @watched update = 0;
  /** Whether the contest is open for duels. */
  open = false;
  /** Number of duels that count for the chests, and levels of the chests that were opened. */
  useChallengeNum = 0;
  reward: number[] = [];
  /** The registered heroes, and the ones that the player is choosing now. */
  xuanzRoles: HeroVo[] = [];
  xuanzRoles1: HeroVo[] = [];
  /** Rises when the server has sent the registered heroes. */
  @watched roleupdate = 0;

  /** When the search for an opponent ends; 0: there is no search. */
  @watched pptime = 0;
  /** Whether the player has left the page with the search. */
  hasLeft = false;

  /** Rises with everything that happens in the duel. */
  @watched duelUpdate = 0;
  difRole: FristZhdRole | undefined;
  /** The stage that both players have reached, and the one that the player has reached. */
  dijilen = DuelStage.none;
  dijilen1 = DuelStage.none;
  /** When the present stage must be done. */
  pptime1 = 0;
  fighting = 0;
  /** Ids of the player's own heroes whom the opponent has banned. */
  foriHeros: number[] = [];
  /** Places of the player's heroes, by hero id. */
  rolePos: Partial<Record<string, number>> = {};
  /** Whether an opponent has just been found, and the two players are yet to be introduced. */
  isNew = false;
  /** Until when both players see the banned heroes. */
  revealEnd = 0;

  @watched phUpdate = 0;
  ranks: FristZhdRole1[] = [];

  /** Rises when the rewards for points have changed. */
  @watched taskInfoChange = 0;
  /** The highest points that the player has ever had. */
  jifen = 0;
  /** 1: the player has the paid lane. */
  type = 0;
  taskLvs: number[] = [];
  taskLvs1: number[] = [];

  get hasWon(): boolean {
    return this.code2 > this.code;
  }

  get isSearching(): boolean {
    return this.pptime > serverNow();
  }

  /** The stage on the screen. It changes when both numbers have arrived, which come in two messages. */
  get stage(): DuelStage {
    return this.difRole ? Math.min(this.dijilen, this.dijilen1) : DuelStage.none;
  }

  /** Whether the player is done and waits for the opponent. */
  get isWaiting(): boolean {
    return this.dijilen1 > this.dijilen;
  }

  endDuel(): void {
    Object.assign(this, { difRole: undefined, isNew: false, revealEnd: 0, rolePos: {}, foriHeros: [] });
    this.dijilen = this.dijilen1 = DuelStage.none;
  }

  /** One of the opponent's heroes, with what the player knows about them. */
  rivalHero(heroId: number): HeroVo {
    const { star = 1, level = 1 } = this.difRole?.heroIdInfoMap?.[heroId] ?? {};
    return Object.assign(UnitDefinition.instance.getHero(heroId), { star, level });
  }

  /** The heroes that the player has banned, in the order of the cards. */
  get banned(): number[] {
    return Object.values(this.difRole?.foriHeros ?? {}).flatMap((heroId) => heroId || []);
  }

  /** Swaps the heroes at two places. */
  changePos(from: number, to: number): void {
    const at = (place: number) => Object.keys(this.rolePos).find((id) => this.rolePos[id] === place);
    const [moved, other] = [at(from), at(to)];
    if (moved) this.rolePos[moved] = to;
    if (other) this.rolePos[other] = from;
    this.duelUpdate++;
  }

  /** Takes over the server's list of registered heroes. Changes that the player has made meanwhile stay. */
  setRoles(ids: readonly number[]): void {
    const [known, chosen] = [this.xuanzRoles, this.xuanzRoles1];
    const without = (heroes: readonly HeroVo[], others: readonly HeroVo[]) =>
      heroes.filter(({ id }) => !others.some((other) => other.id === id));
    this.xuanzRoles = ids.flatMap((id) => RoleData.instance.getHero(Number(id)) ?? []);
    this.xuanzRoles1 = without(this.xuanzRoles, without(known, chosen));
    for (const hero of without(chosen, [...known, ...this.xuanzRoles1])) this.addRoles(hero);
    this.roleupdate++;
  }

  /** Starts the player's choice with the registered heroes. */
  beginChoice(): void {
    this.xuanzRoles1 = [...this.xuanzRoles];
    this.roleupdate++;
  }

  /** Whether the player has chosen this hero. */
  xuanzhRoles({ id }: HeroVo): boolean {
    return this.xuanzRoles1.some((hero) => hero.id === id);
  }

  /** Chooses a hero, or takes the choice back. Returns the code of the message if that is not possible, or else 0. */
  addRoles(hero: HeroVo): number {
    const { xuanzRoles1: chosen } = this;
    if (this.xuanzhRoles(hero)) {
      this.xuanzRoles1 = chosen.filter(({ id }) => id !== hero.id);
      return 0;
    }
    if (hero.real_hero && chosen.some(({ real_hero }) => real_hero === hero.real_hero)) return SAME_HERO;
    if (chosen.length >= HEROES) return FULL;
    chosen.push(hero);
    return 0;
  }

  /** The next chest for duels, or the last one when all were opened. */
  get chest(): { box: TaskBoxVo | undefined; waits: boolean; isLast: boolean } {
    const boxes = TaskBoxDefinition.instance.getVosByType(CHESTS);
    const next = boxes.find(({ level }) => !this.reward.includes(level));
    const waits = !!next && next.value <= this.useChallengeNum;
    return { box: next ?? boxes[boxes.length - 1], waits, isLast: !next };
  }

  get lanes(): LanesVo {
    const boxes = TaskBoxDefinition.instance;
    const taken = [...this.taskLvs, ...this.taskLvs1];
    return new LanesVo(
      this.jifen,
      boxes.getVosByType(FREE),
      boxes.getVosByType(PAID),
      taken,
      this.type === 1,
    );
  }

  /** Whether a reward for points is waiting. */
  setNote(): boolean {
    return this.lanes.firstWaiting >= 0;
  }
}
