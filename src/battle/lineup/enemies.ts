import { BattleVo } from '../../campaign/BattleDefinition';
import type { Enemy } from '../BattleKindVo';

/**
 * The enemy on the line-up screen, from monster groups separated by ";": only the boss if there is one, or everybody.
 */
export function enemiesOf(groups: string, everybody: boolean): Enemy {
  const boss = everybody ? undefined : BattleVo.getBoss(groups);
  return boss ? { boss } : { monsters: BattleVo.getMonsters(groups) };
}
