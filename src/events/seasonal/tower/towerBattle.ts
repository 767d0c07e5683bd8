import type { BattleKind } from '../../../battle/BattleKindVo';
import { Constants } from '../../../core/Constants';
import { RmList } from '../../../core/net/RmList';
import { openWindow } from '../../../ui/window/openWindow';

/** The battle for a floor of the tower, after a card was turned. */
export const towerBattle: BattleKind = {
  start: () => [RmList.WAR_CHINAZHANDOU, {}],
  back: () => openWindow(Constants.UI_ID_CHINAHUODONG, 0),
};
