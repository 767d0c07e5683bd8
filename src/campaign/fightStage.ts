import type { Preview } from '../battle/BattleKindVo';
import { FormationData } from '../battle/FormationData';
import { enemiesOf } from '../battle/lineup/enemies';
import { startBattle, startWar } from '../battle/startBattle';
import { WarType } from '../battle/WarType';
import { RoleData } from '../heroes/RoleData';
import { thingsOf } from '../ui/cells/things';
import { BattleData } from './BattleData';
import type { BattleVo } from './BattleDefinition';

/** Opens the line-up for the player's next stage. */
export function prepareStage(): void {
  const stage = RoleData.instance.nowBattleVo;
  if (!stage) return;
  startWar(WarType.TYPE1, stage.pre_type, 0, () => meetBoss(stage));
}

/** What the line-up screen shows about a stage, and what its battle starts with. */
export function stagePreview(stage: BattleVo): Preview {
  return {
    map: stage.map,
    title: `${stage.chapter_name}  ${stage.level_name}`,
    waves: stage.monster_group.split(';').length,
    stage,
    enemy: enemiesOf(stage.monster_group, stage.show_type === 1),
    rewards: thingsOf(stage.client_reward),
  };
}

function meetBoss({ boss_hp, boss_pic }: BattleVo): void {
  Object.assign(BattleData.instance, { boss_hp, boss_pic: boss_pic && boss_hp });
}

/** Starts the battle of a stage without the line-up screen. */
export function fightStage(stage: BattleVo): void {
  meetBoss(stage);
  FormationData.instance.plan = { type: WarType.TYPE1, num: stage.pre_type, curTeamIdx: 1 };
  startBattle(WarType.TYPE1, stagePreview(stage));
}
