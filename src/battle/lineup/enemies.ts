import { BattleVo } from '../../campaign/BattleDefinition';
import type { Enemy } from '../BattleKindVo';

/** Whom the line-up screen shows for monster groups separated by ";": their boss, or everybody. */
export function enemiesOf(groups: string, everybody: boolean): Enemy {
  const boss = everybody ? undefined : BattleVo.getBoss(groups);
  return boss ? { boss } : { monsters: BattleVo.getMonsters(groups) };
}
