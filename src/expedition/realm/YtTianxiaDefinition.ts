import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import type { Point } from '../../engine';

/** From this area on a season opens the others, day by day. */
export const FIRST_AREA = 1;

/** How large a city is. Who has fought for a village keeps it: nobody comes for that. */
export enum CityKind {
  village = 1,
  capital = 4,
}

/** The lord's post among the posts of a city. */
export const LORD = 1;

/** A part of the map. */
export class YtTianxiaVo extends record({ id: num(), area_name: text(), open_day: num() }) {}
export class YtTianxiaDefinition extends table('city_area', YtTianxiaVo, 'id') {}

/** A post in a city. `reward` is its income: the first thing grows with the guild, a second one does not. */
export class YtTianxiaGzhVo extends record({
  id: num(),
  city_id: num(),
  /** From 1, the lord's, to 6. */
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
  /** What each further member of a guild adds to an income. */
  reward_add: text(),
  monster_group: text(),
  monster_reward: text(),
  map_pic: num(),
  /** "1550;870" */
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
