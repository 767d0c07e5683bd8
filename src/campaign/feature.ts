import { WarType } from '../battle/WarType';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { RoleData } from '../heroes/RoleData';
import { BattleChangeCommand } from './BattleChangeCommand';
import { BattleData } from './BattleData';
import { BattleChangeEvent } from './BattleEvents';
import { BossData } from './BossData';
import { stageBattle } from './stageBattle';

export const feature: Feature = {
  links: {
    [Constants.UI_ID_BOSS]() {
      const bosses = BossData.instance;
      bosses.anNiu = bosses.typeList[0] ?? bosses.anNiu;
      return undefined;
    },
    [Constants.UI_ID_BATTLE]() {
      BattleData.instance.toId = RoleData.instance.nowChapterId;
      return undefined;
    },
  },
  battles: { [WarType.TYPE1]: stageBattle },
  commands: [[BattleChangeEvent, BattleChangeCommand]],
};
