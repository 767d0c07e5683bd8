import { table } from './Definition';
import { num, record, text } from './record';
import { UnitDefinition } from './UnitDefinition';
import type { UnitVo } from './UnitVo';

/** The enemies of one wave. */
export class MonsterGroupVo extends record({
  id: num(),
  /** "[monster:position:level];…" */
  group1: text(),
  group2: text(),
  /** The monster that stands for the group on screens. */
  client_monster: num(),
}) {
  /** Each monster with its place and its level. */
  get places(): { monster: number; place: number; level: number }[] {
    const entries = `${this.group1};${this.group2}`.matchAll(/\[([\d:,]+)\]/g);
    return [...entries].map(([, entry = '']) => {
      const [monster = 0, place = 0, level = 0] = entry.split(/[:,]/).map(Number);
      return { monster, place, level };
    });
  }

  /** Each kind of monster once, by its id, at the level at which it fights here. */
  getMonsters(): Map<number, UnitVo> {
    return new Map(
      this.places.map(({ monster, level }) => [monster, UnitDefinition.instance.getMonster(monster, level)]),
    );
  }
}

/** All enemy line-ups by id. */
export class MonsterGroupDefinition extends table('monster_group', MonsterGroupVo, 'id') {}

/**
 * The monster that stands for a group, at the level at which it fights there. For several groups, "1201;1202", it is
 * the first one's.
 */
export function leaderOf(groups: number | string): UnitVo {
  const { client_monster, places } = MonsterGroupDefinition.instance.row(String(groups).split(';')[0]!);
  const { level } = places.find(({ monster }) => monster === client_monster) ?? places[0] ?? {};
  return UnitDefinition.instance.getMonster(client_monster, level);
}
