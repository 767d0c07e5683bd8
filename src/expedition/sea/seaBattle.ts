import type { BattleKind } from '../../battle/BattleKindVo';
import { enemiesOf } from '../../battle/lineup/enemies';
import { WarData } from '../../battle/WarData';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { HaiYuData } from './HaiYuData';
import { HaiYuEventVo } from './HaiYuDefinition';

const ALL = 1;

/**
 * The event with the enemies. The battle's mode is its place. The event may end during the line-up, which leaves an
 * empty record.
 */
function enemies(): Readonly<HaiYuEventVo> {
  const { warMode } = WarData.instance;
  return HaiYuData.instance.eventInfoDtoList.find(({ pos }) => pos === warMode) ?? new HaiYuEventVo();
}

/** The battle against enemies at sea. */
export const seaBattle: BattleKind = {
  start: () => [RmList.WAR_COUNTRY_EVENT, { pos: WarData.instance.warMode, param: enemies().pre_type }],
  preview() {
    const { name, map, monster_group, show_type, win_reward } = enemies();
    return {
      title: name,
      map,
      waves: monster_group.split(';').length,
      enemy: enemiesOf(monster_group, show_type === ALL),
      rewards: thingsOf(win_reward),
    };
  },
  ended(won) {
    if (won) HaiYuData.instance.delInfo(WarData.instance.warMode);
  },
  back: () => openWindow(Constants.UI_ID_YUANZHHAIYU),
};
