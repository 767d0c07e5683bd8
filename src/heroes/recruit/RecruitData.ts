import { ActivityData } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { tuningList, tuningText } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { dotsChangeAt } from '../../mainscreen/dots';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { firstOf, type Thing, thingsOf } from '../../ui/cells/things';
import { isHeld } from '../../ui/holdings';
import type { HeroVo } from '../HeroVo';
import { RoleData } from '../RoleData';
import { RecruitDefinition, type RecruitVo } from './RecruitDefinition';

export const TAVERN = 118;
/** The pool in which the player names the hero whom he would like best. */
export const WISHES = 230;
/** Kinds of activities that are pools for some days. */
const TIMED_KINDS = [93, 94, 95, 96, 97];
/** Who owns this fund has the fourth seat. */
export const FUND = 271;

/** Pools that a function opens besides. */
const GATED = [
  [WISHES, Fun.wishRecruiting],
  [231, Fun.limitedRecruiting],
  [232, Fun.eliteRecruiting],
] as const;

/** Tuning: the lord levels above which the second and the third seat open. */
const SEAT_LEVELS = 367;
/** Tuning: the shards that a known hero turns into, "quality:count;…". */
const SHARDS = 371;

/** The tavern's seats, by their numbers. */
export const SEATS = [1, 2, 3, 4];

/** Who sits in the tavern, by seats; a missing one is empty. */
export type Cards = Partial<Record<number, { heroId: number; endTime: number }>>;

/** The activity of a kind that runs, or 0. */
function runningOf(kind: number): number {
  const activities = ActivityData.instance;
  const runs = (id: number) => !activities.getState1(id) && activities.getLastTime(id) > 0;
  return ShopHallDefinition.instance.getShopBuyType(kind).find(runs) ?? 0;
}

/** A hero that was won. One who is not new turns into shards. */
export interface Won {
  hero: HeroVo;
  isNew: boolean;
}

/** What the pool takes for a draw. */
export const costOf = ({ cost }: RecruitVo): Thing | undefined => firstOf(cost);

/** Whether the player can pay for so many draws of a pool. */
export function canDraw(pool: RecruitVo, times = 1): boolean {
  return isHeld(costOf(pool), { times });
}

/** What a hero turns into whom the player has already: his shard, and how many. */
export function shardsOf(hero: HeroVo): { shard: Thing | undefined; count: number } {
  const counts = tuningText(SHARDS).split(';');
  const pairs = counts.map((pair) => pair.split(':').map(Number));
  const [, count = 0] = pairs.reverse().find(([quality]) => quality === hero.quality) ?? [];
  return { shard: thingsOf(hero.chip)[0], count };
}

/** The recruiting pools, the tavern, and the heroes that are just being revealed. */
export class RecruitData extends Data {
  static get instance(): RecruitData {
    return only(RecruitData);
  }

  @watched update = 0;
  /** Guests in `numlist1` need no more time. */
  @watched effupdate = 0;
  /** A pool has ended. */
  @watched deleteUpdate = 0;

  /** The pool that shows. */
  anNiu: RecruitVo | undefined;
  /** Draws until one of the best comes for sure: in the tavern, and in the other pools by their ids. */
  num2 = 0;
  num1: Partial<Record<number, number>> = {};
  /** The shops are being opened on a page of their own. */
  shopBol = false;
  /** Whom the player picks just now; 0 for nobody. */
  xuanzRoleId = 0;

  // The tavern

  /** The guests, by their seats from 0, and when each is ready to join. */
  heroAllist: (HeroVo | null)[] = SEATS.map(() => null);
  private endTimes: number[] = SEATS.map(() => 0);
  /** Seats whose guests have been seen coming. */
  numlist: number[] = [];
  /** Seats whose guests have just been hurried. */
  numlist1: number[] = [];

  /** Ms until each guest is ready, 0 or less when he is. */
  get timelist(): number[] {
    return this.endTimes.map((end) => end && end - serverNow());
  }

  setCards(cards: Cards | undefined): void {
    if (!cards) return;
    this.heroAllist = SEATS.map((seat) => {
      const card = cards[seat];
      return card ? UnitDefinition.instance.getHero(card.heroId) : null;
    });
    this.endTimes = SEATS.map((seat) => Number(cards[seat]?.endTime ?? 0));
    this.numlist = this.numlist.filter((seat) => cards[seat]);
    dotsChangeAt(this, this.endTimes);
  }

  /** The guests that sit there have been seen. */
  greet(): void {
    this.numlist = SEATS.filter((seat) => this.heroAllist[seat - 1]);
  }

  private countReady(): number {
    return this.timelist.filter((left, i) => this.heroAllist[i] && left <= 0).length;
  }

  /** The lord level above which a seat opens; 0 for the others. */
  levelOf(seat: number): number {
    return tuningList(SEAT_LEVELS)[seat - 2] ?? 0;
  }

  isOpen(seat: number): boolean {
    if (seat === 4) return WelfareData.instance.getJiJinCharge(FUND);
    return seat === 1 || RoleData.instance.level > this.levelOf(seat);
  }

  /** Seats where somebody could sit. */
  get emptySeats(): number[] {
    return SEATS.filter((seat) => !this.heroAllist[seat - 1] && this.isOpen(seat));
  }

  // The pools

  /** The pools that are open to the player, in their order. */
  get pools(): RecruitVo[] {
    const { actList } = ActivityData.instance;
    const ids = [
      TAVERN,
      ...TIMED_KINDS.map(runningOf),
      ...GATED.filter(([, gate]) => FunVo.isOpen(gate)).map(([pool]) => pool),
    ];
    return ids
      .filter((id) => actList[id] && RecruitDefinition.instance.list[id])
      .map((id) => RecruitDefinition.instance.row(id))
      .sort((a, b) => b.slot - a.slot);
  }

  // Red dots

  /** Whether a guest is ready, or another can be invited. */
  hongdian1(): boolean {
    if (!FunVo.isOpen(Fun.recruiting) || !ActivityData.instance.actList[TAVERN]) return false;
    return (
      this.countReady() > 0 || (this.emptySeats.length > 0 && canDraw(RecruitDefinition.instance.row(TAVERN)))
    );
  }

  /** Whether the player can draw in the pool of a kind of activities. */
  hongdian2(kind: number): boolean {
    const pool = runningOf(kind);
    return pool !== 0 && canDraw(RecruitDefinition.instance.row(pool));
  }

  hongdian(): boolean {
    return this.hongdian1() || TIMED_KINDS.some((kind) => this.hongdian2(kind));
  }

  // Two pages that nothing opens at present show these

  /** By kind: draws until a good hero comes for sure, and when the next draw is free, in ms. */
  list: { num: number; time: number }[] = [];
  /** By kind: whether it has a red dot. */
  canNote: boolean[] = [];
  /** The heroes who sit in the tavern, and whom the player drank with last. */
  heros: HeroVo[] = [];
  drinkVo: HeroVo | undefined;
  @watched heroUpdate = 0;
  @watched drinkChange = 0;

  // The reveal

  /** Heroes that the player never had before and has not seen yet, by their ids in the table. */
  herosList2: number[] = [];
  private revealed: readonly Won[] = [];

  /** The player has heroes for the first time. The server may say so when he already looks at them. */
  addNew(heroIds: readonly number[]): void {
    for (const id of heroIds.map(Number)) {
      const won = this.revealed.find(({ hero }) => hero.heroId === id);
      if (won && !won.isNew) won.isNew = true;
      else this.herosList2.push(id);
    }
  }

  /** What the player sees of the heroes that he has just won. */
  reveal(heroIds: readonly number[]): readonly Won[] {
    const unseen = new Set(this.herosList2.map(Number));
    const won = heroIds.map((id) => ({
      hero: UnitDefinition.instance.getHero(id),
      // Each only once: whoever comes again is a known face.
      isNew: unseen.delete(Number(id)),
    }));
    this.herosList2 = [...unseen];
    this.revealed = won;
    return won;
  }
}
