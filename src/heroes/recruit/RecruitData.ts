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
/** The pool in which the player chooses a wished hero. */
export const WISHES = 230;
/** Kinds of activities that open a pool for some days. */
const TIMED_KINDS = [93, 94, 95, 96, 97];
/** Owning this fund opens the fourth seat. */
export const FUND = 271;

/** Pools that also need an open function. */
const GATED = [
  [WISHES, Fun.wishRecruiting],
  [231, Fun.limitedRecruiting],
  [232, Fun.eliteRecruiting],
] as const;

/** Tuning value: the player levels above which the second and the third seat open. */
const SEAT_LEVELS = 367;
/** Tuning value: how many fragments a repeated hero turns into, as "quality:count;…". */
const FRAGMENTS = 371;

/** The tavern's seats. */
export const SEATS = [1, 2, 3, 4];

/** The tavern's guests by seat. An empty seat is missing. */
export type Cards = Partial<Record<number, { heroId: number; endTime: number }>>;

/** Id of the running activity of a kind, or 0. */
function runningOf(kind: number): number {
  const activities = ActivityData.instance;
  const runs = (id: number) => !activities.getState1(id) && activities.getLastTime(id) > 0;
  return ShopHallDefinition.instance.getShopBuyType(kind).find(runs) ?? 0;
}

/** A hero that was won. It turns into fragments unless it is new. */
export interface Won {
  hero: HeroVo;
  isNew: boolean;
}

/** The price of one draw. */
export const costOf = ({ cost }: RecruitVo): Thing | undefined => firstOf(cost);

/** Whether the player can pay for `times` draws. */
export function canDraw(pool: RecruitVo, times = 1): boolean {
  return isHeld(costOf(pool), { times });
}

/** The fragment that a repeated hero turns into, and how many of them. */
export function fragmentsOf(hero: HeroVo): { fragment: Thing | undefined; count: number } {
  const counts = tuningText(FRAGMENTS).split(';');
  const pairs = counts.map((pair) => pair.split(':').map(Number));
  const [, count = 0] = pairs.reverse().find(([quality]) => quality === hero.quality) ?? [];
  return { fragment: thingsOf(hero.chip)[0], count };
}

/** The recruiting pools, the tavern, and the reveal of won heroes. */
export class RecruitData extends Data {
  static get instance(): RecruitData {
    return only(RecruitData);
  }

  @watched update = 0;
  /** Rises when the guests of the seats in `numlist1` have become ready. */
  @watched effupdate = 0;
  /** Rises when a pool has ended. */
  @watched deleteUpdate = 0;

  /** The pool that is shown. */
  anNiu: RecruitVo | undefined;
  /** How many draws it takes until a top hero is certain: `num2` in the tavern, `num1` in the other pools by id. */
  num2 = 0;
  num1: Partial<Record<number, number>> = {};
  /** Set when the player goes to the exchange in the shop window. */
  shopBol = false;
  /** Table id of the wished hero that the player is choosing; 0 for none. */
  xuanzRoleId = 0;

  // The tavern

  /** The guests by seat, counted from 0, and the time when each is ready to join. */
  heroAllist: (HeroVo | null)[] = SEATS.map(() => null);
  private endTimes: number[] = SEATS.map(() => 0);
  /** Seats whose guests have already made their entrance. */
  numlist: number[] = [];
  /** Seats whose guests have just become ready by being hurried. */
  numlist1: number[] = [];

  /** ms until each guest is ready; 0 or less when it is. */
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

  /** Marks the guests as seen, so that they do not make an entrance. */
  greet(): void {
    this.numlist = SEATS.filter((seat) => this.heroAllist[seat - 1]);
  }

  private countReady(): number {
    return this.timelist.filter((left, i) => this.heroAllist[i] && left <= 0).length;
  }

  /** The player level above which a seat opens; 0 for seats with another condition. */
  levelOf(seat: number): number {
    return tuningList(SEAT_LEVELS)[seat - 2] ?? 0;
  }

  isOpen(seat: number): boolean {
    if (seat === 4) return WelfareData.instance.getJiJinCharge(FUND);
    return seat === 1 || RoleData.instance.level > this.levelOf(seat);
  }

  /** Open seats without a guest. */
  get emptySeats(): number[] {
    return SEATS.filter((seat) => !this.heroAllist[seat - 1] && this.isOpen(seat));
  }

  // The pools

  /** The pools that the player can use, in the order in which they show. */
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

  /** Whether a guest is ready, or the player can invite another one. */
  hongdian1(): boolean {
    if (!FunVo.isOpen(Fun.recruiting) || !ActivityData.instance.actList[TAVERN]) return false;
    return (
      this.countReady() > 0 || (this.emptySeats.length > 0 && canDraw(RecruitDefinition.instance.row(TAVERN)))
    );
  }

  /** Whether the player can pay for a draw in the running pool of this kind. */
  hongdian2(kind: number): boolean {
    const pool = runningOf(kind);
    return pool !== 0 && canDraw(RecruitDefinition.instance.row(pool));
  }

  hongdian(): boolean {
    return this.hongdian1() || TIMED_KINDS.some((kind) => this.hongdian2(kind));
  }

  // For two dormant pages

  /**
   * For each kind of recruiting: how many draws it takes until a good hero is certain, and the time of the next free
   * draw, in ms.
   */
  list: { num: number; time: number }[] = [];
  /** Whether each kind of recruiting has a red dot. */
  canNote: boolean[] = [];
  /** The heroes in the tavern, and the last one that the player drank with. */
  heros: HeroVo[] = [];
  drinkVo: HeroVo | undefined;
  @watched heroUpdate = 0;
  @watched drinkChange = 0;

  // The reveal

  /** Table ids of heroes that the player got for the first time and has not seen yet. */
  herosList2: number[] = [];
  private revealed: readonly Won[] = [];

  /** Marks heroes as new. The server may send this only when their reveal has already started. */
  addNew(heroIds: readonly number[]): void {
    for (const id of heroIds.map(Number)) {
      const won = this.revealed.find(({ hero }) => hero.heroId === id);
      if (won && !won.isNew) won.isNew = true;
      else this.herosList2.push(id);
    }
  }

  /** Prepares won heroes for the reveal, and decides which of them are new. */
  reveal(heroIds: readonly number[]): readonly Won[] {
    const unseen = new Set(this.herosList2.map(Number));
    const won = heroIds.map((id) => ({
      hero: UnitDefinition.instance.getHero(id),
      // `delete` is true only once, so a hero that comes twice is new only the first time.
      isNew: unseen.delete(Number(id)),
    }));
    this.herosList2 = [...unseen];
    this.revealed = won;
    return won;
  }
}
