import type { BattleKind } from '../../../battle/BattleKindVo';
import { Constants } from '../../../core/Constants';
import { RmList } from '../../../core/net/RmList';
import { openWindow } from '../../../ui/window/openWindow';

/** For a floor of the tower, against whom the card has named. */
export const towerBattle: BattleKind = {
  start: () => [RmList.WAR_CHINAZHANDOU, {}],
  back: () => openWindow(Constants.UI_ID_CHINAHUODONG, 0),
};
