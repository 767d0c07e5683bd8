import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import type { Enemy } from '../BattleKindVo';

/** Whom the line-up screen shows for monster groups separated by ";": their boss, or everybody. */
export function enemiesOf(groups: string, everybody: boolean): Enemy {
  const waves = groups.split(';').map((id) => MonsterGroupDefinition.instance.row(id).getMonsters());
  const monsters = [...new Map(waves.flatMap((wave) => [...wave])).values()];
  const boss = everybody ? undefined : monsters.find(({ boss_hp_line }) => boss_hp_line > 0);
  return boss ? { boss } : { monsters };
}
