import { BossData } from '../../campaign/BossData';
import { Data, watched } from '../../core/mvc/Data';
import { panel } from '../../core/panels';
import { Condition, measure } from '../../core/tables/FunVo';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import {
  MILESTONE,
  TOWERS,
  TowerDefinition,
  TowerLordDefinition,
  type TowerLordVo,
  type TowerVo,
} from './TowerDefinition';

/** So often a day floors can be swept. */
export const SWEEPS = 101;

const MORE_FLOORS = 1009038;

/** A lord as the towers tell of him; without a name there is none. */
export interface Lord {
  occupyName?: string;
  occupyPid?: number;
  pictureId?: number;
  grade?: number;
  title?: number;
}

/** A tower from outside: how far the player is, and its highest lord with his floor. */
export interface Overview extends Omit<Lord, 'occupyPid'> {
  myLevel?: number;
  occupyLevel?: number;
}

/** A tower from inside. */
export interface Climb {
  /** The floors whose chests the player has. */
  rewardList: number[];
  /** Who holds the seats, by their floors. */
  towerMap: Readonly<Record<number, Lord>>;
}

/** Who holds a seat, and the heroes who defend it by their places, 1 to 10. */
export interface TowerOccupyInfo {
  level: number;
  pid: number;
  roleName: string;
  fighting: number;
  grade: number;
  posHeroIdMap?: Readonly<Record<number, { heroId: number; modelId?: number }>>;
}

/** The seats of a tower as the player finds them. */
export interface Seats {
  occupyList: readonly TowerOccupyInfo[];
  /** The floor of his own, 0: none. */
  occupyLevel: number;
  /** How strong his defenders are, and whether there are any. */
  fightingScore: number;
  battleArr: number;
  /** Until when he may challenge nobody, in seconds of the server's clock. */
  fightCd: number;
}

export interface Seat extends TowerLordVo {
  lord: TowerOccupyInfo | undefined;
  isOwn: boolean;
}

const NO_SEATS: Seats = { occupyList: [], occupyLevel: 0, fightingScore: 0, battleArr: 0, fightCd: 0 };

/** The four towers: floors that the player clears one after the other, and the lords who sit in them. */
export class TowerData extends Data {
  static get instance(): TowerData {
    return only(TowerData);
  }

  /** The tower that is open. */
  anNiu = 1;
  /** The highest floor cleared in each tower, in all of them, and the gifts for that which the player has. */
  lvList: Partial<Record<number, number>> = {};
  totalLevel = 0;
  boxLvs: readonly number[] = [];
  baozhuList: Partial<Record<number, Overview>> = {};
  climbs: Partial<Record<number, Climb>> = {};
  seats: Partial<Record<number, Seats>> = {};
  /** Rises when the server has told of a tower's floors, of all towers, and of a tower's seats. */
  @watched update = 0;
  @watched update1 = 0;
  @watched bazhUpdate = 0;
  /** The chest that was opened last. */
  @watched opened: { bossType: number; level: number } | undefined;

  /** The next fight starts by itself. */
  chxuZhd = false;
  /** The player comes from a floor that he has just cleared. */
  isBack = false;
  /** He has fought for one, won or not: the next line-up may open by itself. */
  isEager = false;

  getCountryLv(tower: number): number {
    return this.lvList[tower] ?? 0;
  }

  /** The floor that can be fought next. Above the last one there is none, and its record is empty. */
  nextFloor(tower: number): TowerVo {
    return TowerDefinition.instance.row(this.getCountryLv(tower) + 1, tower);
  }

  /** A victory. The server says the same when it is asked. */
  reach(tower: number, floor: number): void {
    if (floor <= this.getCountryLv(tower)) return;
    this.lvList[tower] = floor;
    this.totalLevel++;
  }

  /** Whether a floor of the tower can be swept just now: milestones can, once they are cleared. */
  canSweep(tower: number): boolean {
    return this.getCountryLv(tower) >= MILESTONE && BossData.instance.getWanjNum(SWEEPS) > 0;
  }

  /** Whether enough floors are cleared for this one; the player reads how many it takes. */
  getLimitState({ need_floor }: TowerVo): boolean {
    if (need_floor <= this.totalLevel) return true;
    panel('ErrorCode')?.addLanguage(lang(MORE_FLOORS, need_floor));
    return false;
  }

  isClaimed(tower: number, milestone: number): boolean {
    return !!this.climbs[tower]?.rewardList.includes(milestone);
  }

  /** Whether the chest of a milestone waits for the player. */
  isClaimable(tower: number, milestone: number): boolean {
    if (!this.climbs[tower] || milestone <= 0 || milestone > this.getCountryLv(tower)) return false;
    return !this.isClaimed(tower, milestone);
  }

  /** Whether any does. */
  hasChest(tower: number): boolean {
    const { rewardList } = this.climbs[tower] ?? {};
    return !!rewardList && rewardList.length < Math.floor(this.getCountryLv(tower) / MILESTONE);
  }

  get hasGift(): boolean {
    return TaskBoxDefinition.instance.getGiftList(this.totalLevel, [...this.boxLvs]);
  }

  seatsIn(tower: number): Seats {
    return this.seats[tower] ?? NO_SEATS;
  }

  /** The seats of a tower, the highest first, each with its lord. */
  getBzhList(tower: number): Seat[] {
    const { occupyList, occupyLevel } = this.seatsIn(tower);
    return TowerLordDefinition.instance.getList(tower).map((seat) => ({
      ...seat,
      lord: occupyList.find(({ level }) => level === seat.need_level),
      isOwn: seat.need_level === occupyLevel,
    }));
  }

  /** Who holds the seat of a floor. */
  getBzhxx(tower: number, floor: number): TowerOccupyInfo | undefined {
    return this.seatsIn(tower).occupyList.find(({ level }) => level === floor);
  }

  /** Whether the player could sit down somewhere, and sits nowhere. */
  hasFreeSeat(tower: number): boolean {
    if (!this.seats[tower] || this.seatsIn(tower).occupyLevel > 0) return false;
    return this.getBzhList(tower).some(
      ({ lord, need_level }) => !lord && need_level <= this.getCountryLv(tower),
    );
  }

  /** The player has taken a free seat, and left his own. */
  sitDown(tower: number, floor: number): void {
    const seats = this.seatsIn(tower);
    const own = Number(RoleData.instance.pid);
    const occupyList = seats.occupyList.filter(({ pid }) => Number(pid) !== own);
    this.seats[tower] = { ...seats, occupyList, occupyLevel: floor };
    this.bazhUpdate++;
  }

  /** Whether anything waits in the towers. */
  get waits(): boolean {
    return TOWERS.some((tower) => this.canSweep(tower) || this.hasChest(tower) || this.hasFreeSeat(tower));
  }
}

measure(Condition.floor, (tower) => TowerData.instance.getCountryLv(tower));
