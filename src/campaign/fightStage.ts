import { FormationData } from '../battle/FormationData';
import { startBattle } from '../battle/startBattle';
import { WarType } from '../battle/WarType';
import { lang } from '../core/text/lang';
import { BattleData } from './BattleData';
import { BattleDefinition, type BattleVo } from './BattleDefinition';

const STAGE = 1008709;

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
