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

/** Who wants to duel registers so many heroes. Each side bans so many of the other's. */
export const HEROES = 15;
export const BANS = 5;

/** What a duel's two sides do. Both do the same: who is done waits for the other. */
export enum DuelStage {
  none,
  ban,
  place,
  fight,
}

/** Rows of chests: those for duels, and the two lanes for points. */
export const CHESTS = 15;
const [FREE, PAID] = [16, 17] as const;

/** The activity that sells the second of them, and runs as long as the season. */
export const SEASON = 109;
export const paidLane = () => ShopDefinition.instance.getShopBuyType(SEASON)[0];

const SAME_HERO = 100259;
const FULL = 100321;

/** A player of another server, as a ranking tells of him. */
export interface FristZhdRole1 {
  pid: Id;
  name?: string;
  sid?: number;
  /** The id of his portrait. */
  picture?: number;
  level?: number;
  titleId?: number;
  /** His points, and his place by them. */
  code?: number;
  rank?: number;
}

/** The opponent in a duel. Heroes are known by their ids in the table. */
export interface FristZhdRole {
  pid?: Id;
  name: string;
  sid: number;
  pictureId: number;
  level: number;
  titleId?: number;
  fighting: number;
  heros?: number[];
  /** Whom the player has banned, by the card that he turned over; 0: nobody. */
  foriHeros?: Partial<Record<number, number>>;
  heroIdInfoMap?: Partial<Record<number, { star?: number; level?: number }>>;
}

/** The peak contest: the player's standing, the duel that he fights, and what it all brings him. */
export class FristZhdData extends Data {
  static get instance(): FristZhdData {
    return only(FristZhdData);
  }

  /** When the contest opens, in ms of the server's clock; 0 while that is not known. */
  startime = 0;
  @watched startime1 = 0;
  /** The player's points before the last duel and after it, and how many he has won one after the other. */
  code = 0;
  code2 = 0;
  lianshNum = 0;

  /** Raised when the player's standing, his heroes or his chests have changed. */
  @watched update = 0;
  /** It takes matches now. */
  open = false;
  /** Duels that count for the chests, and the levels of those that were opened. */
  useChallengeNum = 0;
  reward: number[] = [];
  /** The registered heroes, and those that the player is choosing. */
  xuanzRoles: HeroVo[] = [];
  xuanzRoles1: HeroVo[] = [];
  /** Raised when the server has told of the registered heroes. */
  @watched roleupdate = 0;

  /** Until when an opponent is searched for; 0: nobody searches. */
  @watched pptime = 0;
  /** He no longer looks at the page that searches. */
  hasLeft = false;

  /** Raised by all that happens in the duel. */
  @watched duelUpdate = 0;
  difRole: FristZhdRole | undefined;
  /** What both do, and what the player does. */
  dijilen = DuelStage.none;
  dijilen1 = DuelStage.none;
  /** When that must be done. */
  pptime1 = 0;
  fighting = 0;
  /** Ids of the player's own heroes whom the opponent has banned. */
  foriHeros: number[] = [];
  /** The places of the player's heroes, by their ids. */
  rolePos: Partial<Record<string, number>> = {};
  /** The player has just been matched: the two are introduced. */
  isNew = false;
  /** Until when both see whom the other has banned. */
  revealEnd = 0;

  @watched phUpdate = 0;
  ranks: FristZhdRole1[] = [];

  /** Raised when the rewards for points have changed. */
  @watched taskInfoChange = 0;
  /** The most points that the player has had. */
  jifen = 0;
  /** 1: he has the paid lane. */
  type = 0;
  taskLvs: number[] = [];
  taskLvs1: number[] = [];

  get hasWon(): boolean {
    return this.code2 > this.code;
  }

  get isSearching(): boolean {
    return this.pptime > serverNow();
  }

  /** The stage that shows. The news that both have got on comes in two parts. */
  get stage(): DuelStage {
    return this.difRole ? Math.min(this.dijilen, this.dijilen1) : DuelStage.none;
  }

  /** The player has done his part. */
  get isWaiting(): boolean {
    return this.dijilen1 > this.dijilen;
  }

  endDuel(): void {
    Object.assign(this, { difRole: undefined, isNew: false, revealEnd: 0, rolePos: {}, foriHeros: [] });
    this.dijilen = this.dijilen1 = DuelStage.none;
  }

  /** A hero of the opponent's, as far as the player knows him. */
  rivalHero(heroId: number): HeroVo {
    const { star = 1, level = 1 } = this.difRole?.heroIdInfoMap?.[heroId] ?? {};
    return Object.assign(UnitDefinition.instance.getHero(heroId), { star, level });
  }

  /** Whom the player has banned, in the order of the cards. */
  get banned(): number[] {
    return Object.values(this.difRole?.foriHeros ?? {}).flatMap((heroId) => heroId || []);
  }

  /** Puts two heroes in each other's places. */
  changePos(from: number, to: number): void {
    const at = (place: number) => Object.keys(this.rolePos).find((id) => this.rolePos[id] === place);
    const [moved, other] = [at(from), at(to)];
    if (moved) this.rolePos[moved] = to;
    if (other) this.rolePos[other] = from;
    this.duelUpdate++;
  }

  /** Takes in whom the server has on its list. What the player has changed of it meanwhile stays. */
  setRoles(ids: readonly number[]): void {
    const [known, chosen] = [this.xuanzRoles, this.xuanzRoles1];
    const without = (heroes: readonly HeroVo[], others: readonly HeroVo[]) =>
      heroes.filter(({ id }) => !others.some((other) => other.id === id));
    this.xuanzRoles = ids.flatMap((id) => RoleData.instance.getHero(Number(id)) ?? []);
    this.xuanzRoles1 = without(this.xuanzRoles, without(known, chosen));
    for (const hero of without(chosen, [...known, ...this.xuanzRoles1])) this.addRoles(hero);
    this.roleupdate++;
  }

  /** The player begins to choose with those who are registered. */
  beginChoice(): void {
    this.xuanzRoles1 = [...this.xuanzRoles];
    this.roleupdate++;
  }

  /** Whether the player has chosen a hero. */
  xuanzhRoles({ id }: HeroVo): boolean {
    return this.xuanzRoles1.some((hero) => hero.id === id);
  }

  /** Chooses a hero, or lets him go again. Returns the number of the text that says why not, else 0. */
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

  /** The next chest for duels. The last one when all were opened. */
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

  /** A reward for points waits. */
  setNote(): boolean {
    return this.lanes.firstWaiting >= 0;
  }
}
