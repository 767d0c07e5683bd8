import type { BattleKind } from '../../battle/BattleKindVo';
import { WarData } from '../../battle/WarData';
import { BattleVo } from '../../campaign/BattleDefinition';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { ShiChangData } from '../ShiChangData';
import { TakeOn } from '../ShiChangEvents';
import { ShiChangTaskVo } from '../ShiChangTaskDefinition';

/** The task of the battle; the battle's mode is its index. Other tasks may have come while the player lined up. */
const task = () => ShiChangData.instance.getMarketTask(WarData.instance.warMode) ?? new ShiChangTaskVo();

/** Battles against robbers on the market's roads. */
export const marketBattle: BattleKind = {
  start: () => [RmList.SHICHANG_TASKCHUL6546, { index: WarData.instance.warMode, type: TakeOn.accept }],
  preview() {
    const { intro, map, monster_group, reward } = task();
    return {
      title: intro,
      map: Number(map),
      waves: monster_group.split(';').length,
      enemy: { monsters: BattleVo.getMonsters(monster_group) },
      rewards: thingsOf(reward),
    };
  },
  back(won) {
    ShiChangData.instance.wonTask = won ? WarData.instance.warMode : undefined;
    openWindow(Constants.UI_ID_SHICHANG);
  },
};
