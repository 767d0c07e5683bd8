import { Data, watched } from '../../../core/mvc/Data';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { TaskBoxDefinition, type TaskBoxVo } from '../../../core/tables/TaskBoxDefinition';
import { only } from '../../../core/util/only';
import { RoleData } from '../../../heroes/RoleData';
import type { BillVo } from '../../../social/rankings/PaiHangData';

/** The three kinds of firecrackers, smallest first. */
export type Cracker = 1 | 2 | 3;
export const CRACKERS: readonly Cracker[] = [1, 2, 3];

/** Tuning values: the beast's full health, and the damage of each kind of firecracker. */
const HEALTH = 205;
const DAMAGE = [206, 207, 208] as const;
/** Type of the chests that open after a number of firecrackers. */
const CHESTS = 9;

/** The state of the beast, as the server sends it. */
export interface Beast {
  hp: number;
  /** The player's total damage, and the points of their firecrackers towards the chests. */
  sl?: number;
  sk?: number;
  /** The beast's clip, which changes with its mood. */
  mo: string;
  /** Ids of the chests that the player has opened. */
  ll?: number[];
}

/** State of the New Year beast, which all players drive away together. */
export class YearShouData extends Data {
  static get instance(): YearShouData {
    return only(YearShouData);
  }

  @watched update = 0;
  /** Rises when the player's firecracker has hit. */
  @watched gongjupdate = 0;
  /** Rises when a player has driven the beast away. */
  @watched xingxupdate = 0;

  hp = 0;
  shangHnum = 0;
  jshNum = 0;
  mc = '';
  rewardIds: number[] = [];

  /** Damage and kind of the last firecracker. */
  shangHnum1 = 0;
  thrown: Cracker = 1;
  /** The player who drove the beast away, and the code of the goods they got. */
  anyXX: [name?: string, goods?: string] = [];

  phlist: BillVo[] = [];
  mayVo: BillVo | undefined;

  take({ hp = 0, sl = 0, sk = 0, mo, ll = [] }: Beast): void {
    Object.assign(this, { hp, shangHnum: sl, jshNum: sk, mc: mo, rewardIds: ll });
  }

  get health(): number {
    return tuning(HEALTH);
  }

  /** Whether the last firecracker was a lucky hit: its damage differs from all regular values. */
  get isLucky(): boolean {
    return !DAMAGE.some((id) => tuning(id) === this.shangHnum1);
  }

  get chests(): readonly TaskBoxVo[] {
    return TaskBoxDefinition.instance.getVosByType(CHESTS);
  }

  waits({ id, value }: TaskBoxVo): boolean {
    return this.jshNum >= value && !this.rewardIds.includes(id);
  }
}

export const held = (cracker: Cracker): number => RoleData.instance[`hd_paozhang${cracker}`];
