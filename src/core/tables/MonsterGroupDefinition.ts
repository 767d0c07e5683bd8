import { table } from './Definition';
import { num, record, text } from './record';
import { UnitDefinition } from './UnitDefinition';
import type { UnitVo } from './UnitVo';

/** The enemies of one wave. */
export class MonsterGroupVo extends record({
  id: num(),
  /** [monster:position:level];… */
  group1: text(),
  group2: text(),
  /** The monster shown for the line-up. */
  client_monster: num(),
}) {
  /** Each kind of monster once, by its id, at the level that it fights at here. */
  getMonsters(): Map<number, UnitVo> {
    const entries = `${this.group1};${this.group2}`.matchAll(/\[(\d+)[:,]\d+[:,](\d+)\]/g);
    return new Map(
      [...entries].map(([, id, level]) => [
        Number(id),
        UnitDefinition.instance.getMonster(id ?? '', Number(level)),
      ]),
    );
  }
}

/** All enemy line-ups by id. */
export class MonsterGroupDefinition extends table('monster_group', MonsterGroupVo, 'id') {}

/** The monster that stands for a group, or for the first of several, "1201;1202". */
export function leaderOf(groups: number | string): UnitVo {
  const { client_monster } = MonsterGroupDefinition.instance.row(String(groups).split(';')[0]!);
  return UnitDefinition.instance.getMonster(client_monster);
}
