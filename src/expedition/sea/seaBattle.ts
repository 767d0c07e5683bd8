import type { BattleKind } from '../../battle/BattleKindVo';
import { WarData } from '../../battle/WarData';
import { BattleVo } from '../../campaign/BattleDefinition';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { HaiYuData } from './HaiYuData';
import { HaiYuEventVo } from './HaiYuDefinition';

const ALL = 1;

/** The battle's mode is the place where the enemies are. They may leave while the player lines up. */
function enemies(): Readonly<HaiYuEventVo> {
  const { warMode } = WarData.instance;
  return HaiYuData.instance.eventInfoDtoList.find(({ pos }) => pos === warMode) ?? new HaiYuEventVo();
}

/** Against enemies whom the player meets at sea. */
export const seaBattle: BattleKind = {
  start: () => [RmList.WAR_COUNTRY_EVENT, { pos: WarData.instance.warMode, param: enemies().pre_type }],
  preview() {
    const { name, map, monster_group, show_type, win_reward } = enemies();
    const boss = BattleVo.getBoss(monster_group);
    return {
      title: name,
      map,
      waves: monster_group.split(';').length,
      enemy: show_type === ALL ? { monsters: BattleVo.getMonsters(monster_group) } : boss && { boss },
      rewards: thingsOf(win_reward),
    };
  },
  back: () => openWindow(Constants.UI_ID_YUANZHHAIYU),
};
