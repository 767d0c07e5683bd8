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

/** The counter of sweeps. */
export const SWEEPS = 101;

const MORE_FLOORS = 1009038;

/** A lord in the answers about towers. Without `occupyName` there is none. */
export interface Lord {
  occupyName?: string;
  occupyPid?: number;
  pictureId?: number;
  grade?: number;
  title?: number;
}

/** A tower in the overview: how far the player has come, and the highest lord with the floor of their seat. */
export interface Overview extends Omit<Lord, 'occupyPid'> {
  myLevel?: number;
  occupyLevel?: number;
}

/** The floors of a tower. */
export interface Climb {
  /** The floors whose chests the player has opened. */
  rewardList: number[];
  /** The lords by the floors of their seats. */
  towerMap: Readonly<Record<number, Lord>>;
}

/** The holder of a seat, and the heroes who defend it, by their places from 1 to 10. */
export interface TowerOccupyInfo {
  level: number;
  pid: number;
  roleName: string;
  fighting: number;
  grade: number;
  posHeroIdMap?: Readonly<Record<number, { heroId: number; modelId?: number }>>;
}

/** The seats of a tower, and what matters to the player there. */
export interface Seats {
  occupyList: readonly TowerOccupyInfo[];
  /** The floor of the player's own seat, or 0. */
  occupyLevel: number;
  /** The power of the player's defenders, and whether there are any. */
  fightingScore: number;
  battleArr: number;
  /** When the player may challenge a lord again, in seconds of the server's clock. */
  fightCd: number;
}

export interface Seat extends TowerLordVo {
  lord: TowerOccupyInfo | undefined;
  isOwn: boolean;
}

const NO_SEATS: Seats = { occupyList: [], occupyLevel: 0, fightingScore: 0, battleArr: 0, fightCd: 0 };

/** The four towers. The player clears their floors one after the other, and can take the seat of a lord. */
export class TowerData extends Data {
  static get instance(): TowerData {
    return only(TowerData);
  }

  /** The tower that is open. */
  anNiu = 1;
  /**
   * The highest floor cleared in each tower, the sum for all towers, and the gifts for that sum which the player has
   * claimed.
   */
  lvList: Partial<Record<number, number>> = {};
  totalLevel = 0;
  boxLvs: readonly number[] = [];
  baozhuList: Partial<Record<number, Overview>> = {};
  climbs: Partial<Record<number, Climb>> = {};
  seats: Partial<Record<number, Seats>> = {};
  /** Rise when the server has sent the floors of a tower, the overview of all towers, and the seats of a tower. */
  @watched update = 0;
  @watched update1 = 0;
  @watched bazhUpdate = 0;
  /** The chest that was opened last. */
  @watched opened: { bossType: number; level: number } | undefined;

  /** Whether the next fight starts by itself. */
  chxuZhd = false;
  /** Whether the player has just come back from a floor that they have cleared. */
  isBack = false;
  /** Whether the player has come back from a fight, won or lost. Then the next line-up may open by itself. */
  isEager = false;

  getCountryLv(tower: number): number {
    return this.lvList[tower] ?? 0;
  }

  /** The floor that can be fought next. An empty record above the last floor. */
  nextFloor(tower: number): TowerVo {
    return TowerDefinition.instance.row(this.getCountryLv(tower) + 1, tower);
  }

  /** Counts a cleared floor after a victory, before the server's next answer does. */
  reach(tower: number, floor: number): void {
    if (floor <= this.getCountryLv(tower)) return;
    this.lvList[tower] = floor;
    this.totalLevel++;
  }

  /** Whether a floor of the tower can be swept now. That takes a cleared milestone and an attempt. */
  canSweep(tower: number): boolean {
    return this.getCountryLv(tower) >= MILESTONE && BossData.instance.getWanjNum(SWEEPS) > 0;
  }

  /** Whether enough floors are cleared in all towers for this one. If not, a message says how many it takes. */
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

  /** Whether any chest of the tower waits for the player. */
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

  /** The holder of the seat on a floor. */
  getBzhxx(tower: number, floor: number): TowerOccupyInfo | undefined {
    return this.seatsIn(tower).occupyList.find(({ level }) => level === floor);
  }

  /** Whether there is a free seat for the player, who has none. */
  hasFreeSeat(tower: number): boolean {
    if (!this.seats[tower] || this.seatsIn(tower).occupyLevel > 0) return false;
    return this.getBzhList(tower).some(
      ({ lord, need_level }) => !lord && need_level <= this.getCountryLv(tower),
    );
  }

  /** Gives the player a free seat, and frees their old one. */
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
