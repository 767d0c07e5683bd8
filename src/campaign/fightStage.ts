import { FormationData } from '../battle/FormationData';
import { startBattle, startWar } from '../battle/startBattle';
import { WarType } from '../battle/WarType';
import { Constants } from '../core/Constants';
import { offered } from '../core/features';
import { lang } from '../core/text/lang';
import { RoleData } from '../heroes/RoleData';
import { BattleData } from './BattleData';
import { BattleDefinition, type BattleVo } from './BattleDefinition';

const STAGE = 1008709;

/** To the line-up for the player's next stage; straight into its battle where there is no line-up to be seen. */
export function prepareStage(): void {
  const stage = RoleData.instance.nowBattleVo;
  if (!stage) return;
  if (offered('windows')[Constants.UI_ID_FORMATION]?.load) startWar(WarType.TYPE1, stage.pre_type);
  else fightStage(stage);
}

/** Goes into the battle of a stage, with the team as it stands. */
export function fightStage(stage: BattleVo): void {
  const { boss_hp, boss_pic } = stage;
  Object.assign(BattleData.instance, { boss_hp, boss_pic: boss_pic && boss_hp });
  Object.assign(FormationData.instance, { type: WarType.TYPE1, curTeamIdx: 1, num: stage.pre_type });
  startBattle(WarType.TYPE1, {
    map: stage.map,
    title: `${BattleDefinition.instance.chapterName(stage.chapter_id)}  ${lang(STAGE)}${stage.id}`,
    waves: stage.monster_group.split(';').length,
    stage,
  });
}
