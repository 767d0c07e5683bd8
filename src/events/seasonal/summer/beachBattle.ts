import type { BattleKind } from '../../../battle/BattleKindVo';
import { WarData } from '../../../battle/WarData';
import { Constants } from '../../../core/Constants';
import { RmList } from '../../../core/net/RmList';
import { openWindow } from '../../../ui/window/openWindow';

/** The battle against a monster of the beach. `warMode` is its location. */
export const beachBattle: BattleKind = {
  start: () => [RmList.WAR_SUMMERCZHANDOU, { att: WarData.instance.warMode }],
  back: () => openWindow(Constants.UI_ID_SUMMERHDONG, 0),
};
