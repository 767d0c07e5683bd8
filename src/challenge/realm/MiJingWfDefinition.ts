import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import type { MiJingVo } from './MiJingDefinition';

/** What can stand on a point, by the rows of the table. */
export enum PointKind {
  /** To fight these two and to search the next two costs something. */
  general = 1,
  city,
  cave,
  village,
  chest,
  spring,
  monster,
  traveller,
  hermit,
  search,
  shop,
  /** Its event is over. */
  done,
  boss,
  /** Who pays can summon a boss, and ask his friends for help against it. */
  summons,
  empty,
  /** Offers buffs, of which the player takes one. */
  buffs,
}

/** What the server tells of a point. */
export interface PointState {
  typeId: number;
  /** A monster group, or several, "701011;701012", of which the first one shows. */
  monsterId?: number | string;
  /** A boss has been summoned. */
  showBoss?: boolean;
  /** What is left of the enemy's health, and all of it. */
  hp?: number;
  maxHp?: number;
  /** It has been paid for. */
  sign?: boolean;
  /** The buffs to choose from. */
  raIds?: number[];
  /** Whose city it is. */
  country?: number;
  /** The fight's next round, and how many there are. */
  curLo?: number;
  maxLo?: number;
}

/** A kind of point. Those of the map also have what the server tells of them. */
export class MiJingWfVo extends record({
  /** A `PointKind`. */
  id: num(),
  cost_item: text(),
  /** The figure, where no monster stands there. */
  pic: text(),
  /** What it says now and then. */
  intro: text(),
  talk: text(),
  /** So many heroes may fight there. */
  pre_type: num(),
  /** 1: the line-up shows all enemies, and not only the first. */
  show_type: num(),
  title: text(),
  /** What the player reads after its event. */
  talk2: text(),
}) {}

export interface MiJingWfVo extends Partial<PointState> {}

export class MiJingWfDefinition extends table('secret_type', MiJingWfVo, 'id') {}

/** The column of the chapter that says what there is to win. */
export const REWARDS: Partial<Record<number, keyof MiJingVo & `${string}_reward${'' | '2'}`>> = {
  [PointKind.general]: 'wj_reward',
  [PointKind.city]: 'city_reward',
  [PointKind.cave]: 'hole_reward',
  [PointKind.village]: 'village_reward',
  [PointKind.monster]: 'monster_reward',
  [PointKind.boss]: 'boss_reward',
  [PointKind.summons]: 'summon_reward2',
};
