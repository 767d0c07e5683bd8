import { Data, watched } from '../../../core/mvc/Data';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { TaskBoxDefinition, type TaskBoxVo } from '../../../core/tables/TaskBoxDefinition';
import { only } from '../../../core/util/only';
import { RoleData } from '../../../heroes/RoleData';
import type { BillVo } from '../../../social/rankings/PaiHangData';

/** The three firecrackers, the smallest first. */
export type Cracker = 1 | 2 | 3;
export const CRACKERS: readonly Cracker[] = [1, 2, 3];

/** Tuning values: the beast's health, and what each firecracker takes of it. */
const HEALTH = 205;
const DAMAGE = [206, 207, 208] as const;
/** The chests for so many firecrackers. */
const CHESTS = 9;

/** What the server tells of the beast. */
export interface Beast {
  hp: number;
  /** What the player has taken of its health, and what his firecrackers count towards the chests. */
  sl?: number;
  sk?: number;
  /** Its clip, which changes with its mood. */
  mo: string;
  /** The chests that he has opened. */
  ll?: number[];
}

/** The beast of the new year, which all players drive away together. */
export class YearShouData extends Data {
  static get instance(): YearShouData {
    return only(YearShouData);
  }

  @watched update = 0;
  /** A firecracker has hit it. */
  @watched gongjupdate = 0;
  /** Somebody has driven it away. */
  @watched xingxupdate = 0;

  hp = 0;
  shangHnum = 0;
  jshNum = 0;
  mc = '';
  rewardIds: number[] = [];

  /** What the last firecracker took, and of which kind it was. */
  shangHnum1 = 0;
  thrown: Cracker = 1;
  /** Who drove it away, and the goods that he has for it. */
  anyXX: [name?: string, goods?: string] = [];

  phlist: BillVo[] = [];
  mayVo: BillVo | undefined;

  take({ hp = 0, sl = 0, sk = 0, mo, ll = [] }: Beast): void {
    Object.assign(this, { hp, shangHnum: sl, jshNum: sk, mc: mo, rewardIds: ll });
  }

  get health(): number {
    return tuning(HEALTH);
  }

  /** A firecracker that takes more or less than it should was a lucky one. */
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
