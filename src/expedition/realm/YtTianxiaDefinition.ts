import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import type { Point } from '../../engine';

/** The area that is open from the start. A season opens the others day by day. */
export const FIRST_AREA = 1;

/** The size of a city. A village cannot be taken from a player who has won it. */
export enum CityKind {
  village = 1,
  capital = 4,
}

/** The lord's post among the posts of a city. */
export const LORD = 1;

/** An area of the map. */
export class YtTianxiaVo extends record({ id: num(), area_name: text(), open_day: num() }) {}
export class YtTianxiaDefinition extends table('city_area', YtTianxiaVo, 'id') {}

/** A post in a city. `reward` is its income. The guild's bonus raises the first thing in it, but not the second. */
export class YtTianxiaGzhVo extends record({
  id: num(),
  city_id: num(),
  /** From 1, the lord's post, to 6. */
  official_type: num(),
  official_name: text(),
  reward: text(),
  map_pic: num(),
}) {}
export class YtTianxiaGzhDefinition extends table('city_official', YtTianxiaGzhVo, 'id') {}

/** A city of the realm. */
export class YtTianxiaMainVo extends record({
  id: num(),
  area_id: num(),
  city_name: text(),
  city_level: num(),
  /** A `CityKind`. */
  city_type: num(),
  /** What each further member of the same guild adds to an income. */
  reward_add: text(),
  monster_group: text(),
  monster_reward: text(),
  map_pic: num(),
  /** The place on the map, such as "1550;870". */
  position: text(),
  /** Troops for hire, "21101;21103", and their level. */
  npc: text(),
  npc_level: num(),
}) {
  get title(): string {
    return this.city_name && `${this.city_name} Lv.${this.city_level}`;
  }

  get place(): Point {
    const [x = 0, y = 0] = this.position.split(';').map(Number);
    return { x, y };
  }

  get troops(): number[] {
    return this.npc ? this.npc.split(';').map(Number) : [];
  }
}
export class YtTianxiaMainDefinition extends table('city_main', YtTianxiaMainVo, 'id') {}
