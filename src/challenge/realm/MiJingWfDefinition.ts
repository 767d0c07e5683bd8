import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import type { MiJingVo } from './MiJingDefinition';

/** The kinds of points, with their ids in the table. */
export enum PointKind {
  /** A fight against a general or a city costs something, and so does the search of a cave or a village. */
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
  /** The event here is over. */
  done,
  boss,
  /** Here the player can pay to summon a boss, and call friends against it. */
  summons,
  empty,
  /** Offers several buffs, of which the player can take one. */
  buffs,
}

/** The state of a point from the server. */
export interface PointState {
  typeId: number;
  /** A monster group, or several as "701011;701012". The first one is shown. */
  monsterId?: number | string;
  /** Whether the player has summoned a boss here. */
  showBoss?: boolean;
  /** The enemy's health now, and when unhurt. */
  hp?: number;
  maxHp?: number;
  /** Whether the player has paid for this point. */
  sign?: boolean;
  /** The buffs to choose from. */
  raIds?: number[];
  /** The country that holds the city. */
  country?: number;
  /** The number of the next fight here, and how many there are. */
  curLo?: number;
  maxLo?: number;
}

/** A kind of point. Points on the map also have their state from the server. */
export class MiJingWfVo extends record({
  /** A `PointKind`. */
  id: num(),
  cost_item: text(),
  /** The clip of the figure, for points without monsters. */
  pic: text(),
  /** What the figure says from time to time. */
  intro: text(),
  talk: text(),
  /** How many heroes may fight here. */
  pre_type: num(),
  /** 1: the line-up shows all enemies. Otherwise it shows only the first. */
  show_type: num(),
  title: text(),
  /** The text about the result of the event. */
  talk2: text(),
}) {}

export interface MiJingWfVo extends Partial<PointState> {}

export class MiJingWfDefinition extends table('secret_type', MiJingWfVo, 'id') {}

/** The column of `MiJingVo` that has the rewards for each kind of point. */
export const REWARDS: Partial<Record<number, keyof MiJingVo & `${string}_reward${'' | '2'}`>> = {
  [PointKind.general]: 'wj_reward',
  [PointKind.city]: 'city_reward',
  [PointKind.cave]: 'hole_reward',
  [PointKind.village]: 'village_reward',
  [PointKind.monster]: 'monster_reward',
  [PointKind.boss]: 'boss_reward',
  [PointKind.summons]: 'summon_reward2',
};
