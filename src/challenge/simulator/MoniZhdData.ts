import { Data, watched } from '../../core/mvc/Data';
import { panel } from '../../core/panels';
import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { only } from '../../core/util/only';

const FULL = 100243;
/** The most heroes on a side. */
const MOST = 10;

/** What a side consists of. All its fighters are of one kind. */
export enum Kind {
  nobody = -1,
  heroes = 0,
  monsters = 1,
  groups = 2,
}

export enum Side {
  own = 0,
  enemy = 1,
}

/** What the heroes of a side have besides their levels. Lists are separated by ";". */
export type Extras = Partial<
  Record<
    'jbq' | 'mq_xl_lv' | 'star' | 'hero_awaken_type' | 'jade' | 'equip' | 'pet_lv1' | 'pet_lv2' | 'pet',
    string
  >
>;

/** One side, as the server needs it. Fields that were never set are left out. */
export class MoniZhdInfoVo {
  type?: Kind;
  /** The fighters with their places, as "1:101;4:230;", or the groups, as "12;15;". */
  army?: string;
  /** These four levels are the same for all heroes of the side. */
  level?: number;
  starLv?: number;
  qmLv?: number;
  jbLv?: number;
  ext: Extras = {};
}

/** What a fighter did in the battle. */
export interface MoniZhdInfoVo1 {
  heroId: number;
  /** 0 is a hero. */
  type: number;
  dmg: number;
  dmgSec: number;
  /** How much the fighter has healed. */
  rehp: number;
}

/** The two sides of a simulated battle, and its result. */
export class MoniZhdData extends Data {
  static get instance(): MoniZhdData {
    return only(MoniZhdData);
  }

  readonly atkInfo = new MoniZhdInfoVo();
  readonly defInfo = new MoniZhdInfoVo();
  /** Who stands on each place: the id of a hero, monster or group, or 0. */
  army: readonly number[] = [];
  army1: readonly number[] = [];
  /** Rises when a side has changed. */
  @watched update2 = 0;

  /** The last battle: how many seconds it took, and what each fighter did. */
  zhdTime = 0;
  zhdList: MoniZhdInfoVo1[] = [];
  zhdList1: MoniZhdInfoVo1[] = [];
  /** Rises when the server has sent the result. */
  @watched told = 0;

  /** The setup stays when another player logs in. */
  protected override outlives(): boolean {
    return true;
  }

  infoOf(side: Side): MoniZhdInfoVo {
    return side === Side.own ? this.atkInfo : this.defInfo;
  }

  armyOf(side: Side): readonly number[] {
    return side === Side.own ? this.army : this.army1;
  }

  /** The fighter on a place from 1 to 10. Of several groups, the first one is shown. */
  getHero(place: number, side: Side): UnitVo | undefined {
    const { type } = this.infoOf(side);
    const army = this.armyOf(side);
    const units = UnitDefinition.instance;
    if (type === Kind.groups) {
      const one = MonsterGroupDefinition.instance
        .row(army[0] ?? 0)
        .places.find((entry) => entry.place === place);
      return one && units.getMonster(one.monster, one.level);
    }
    const id = army[place - 1];
    if (!id) return undefined;
    return type === Kind.heroes ? units.getHero(id) : units.getMonster(id);
  }

  isInTeam(id: number, side: Side): boolean {
    return this.armyOf(side).includes(id);
  }

  /** Puts a hero on the first free place, or removes the hero. Returns whether the hero stands there now. */
  addTeam(id: number, side: Side): boolean {
    const army = Array.from({ length: MOST }, (_, i) => this.armyOf(side)[i] ?? 0);
    const at = army.indexOf(id);
    const free = army.indexOf(0);
    if (at < 0 && free < 0) {
      panel('ErrorCode')?.addCode(FULL);
      return false;
    }
    army[at < 0 ? free : at] = at < 0 ? id : 0;
    this.setArmy(side, army.some(Boolean) ? Kind.heroes : Kind.nobody, army);
    return at < 0;
  }

  /** Sets a side to monsters by their places, or to groups. The heroes' extras no longer count. */
  addTeam1(ids: readonly number[], kind: Kind, side: Side): void {
    this.setArmy(side, kind, ids);
    this.infoOf(side).ext = {};
  }

  clear(side: Side): void {
    this.setArmy(side, Kind.nobody, []);
    this.update2++;
  }

  /** Swaps two places. */
  changePos(from: number, to: number, side: Side): void {
    const army = [...this.armyOf(side)];
    [army[from - 1], army[to - 1]] = [army[to - 1] ?? 0, army[from - 1] ?? 0];
    this.setArmy(side, Kind.heroes, army);
    this.update2++;
  }

  private setArmy(side: Side, kind: Kind, army: readonly number[]): void {
    this.infoOf(side).type = kind;
    if (side === Side.own) this.army = army;
    else this.army1 = army;
  }

  /** Writes the fighters of a side into its info. Returns whether there are any. */
  muster(side: Side): boolean {
    const info = this.infoOf(side);
    const isGroups = info.type === Kind.groups;
    const entries = Array.from(this.armyOf(side), (id = 0, i) => {
      if (!id) return '';
      return isGroups ? `${id};` : `${i + 1}:${id};`;
    });
    info.army = entries.join('');
    return !!info.army;
  }

  /** Clears the result of the last battle, so that it does not show under the next one. */
  forgetResult(): void {
    Object.assign(this, { zhdTime: 0, zhdList: [], zhdList1: [] });
  }
}
