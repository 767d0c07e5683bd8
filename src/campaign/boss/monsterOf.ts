/*
 * Finds the unit behind a boss by way of its monster group, whose `client_monster` is the id to
 * look up among the monsters.
 */
import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import type { PeopleBossVo } from '../PeopleBossDefinition';

/** The monster that a boss is. */
export function monsterOf({ monster_group }: PeopleBossVo): UnitVo {
  const { client_monster } = MonsterGroupDefinition.instance.row(monster_group);
  return UnitDefinition.instance.getMonster(client_monster);
}
