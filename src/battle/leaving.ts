import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { after } from '../engine';
import { isAwaiting } from '../ui/managers/awaited';
import { showOut } from '../ui/window/cover';
import { battleKind } from './BattleKindVo';
import { WarData } from './WarData';
import { WarHangUpEvent, type WayOut } from './WarEvents';
import { WarType } from './WarType';

/** ms between the request to leave the battle and the one that says that the heroes fight at home again. */
const IDLE_AFTER = 220;

/** Replays that are opened from a window of their own. The player returns to it. All others open over any window. */
const HAS_WINDOW = [WarType.TYPEd1, WarType.TYPE15, WarType.TYPE28];

/** Leaves the battle for the scene before it, and opens the window of its kind, or the one that the player chose. */
export function goBack(way?: WayOut): void {
  const { warType, warResult } = WarData.instance;
  // The battle's scene is gone already, because the connection was lost.
  if (!backToScene()) return;
  if (typeof way === 'function') way();
  else battleKind(warType).back?.(warResult, way);
  // Waits for a window that is still loading. Otherwise the scene below it would flash up.
  if (isAwaiting()) showOut(() => !isAwaiting());
}

/** Leaves a replay. The server need not know. */
export function exitWar(open?: () => void): void {
  const hasWindow = HAS_WINDOW.includes(WarData.instance.warType);
  goBack(open ?? (hasWindow ? undefined : () => {}));
}

function backToScene(): boolean {
  const war = WarData.instance;
  const isThere = Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
  // The last result can also be opened by a link, over any scene. Then only the result closes.
  if (isThere) Common.scene.showLastScene();
  else Common.popUp.hidePopUp(Constants.POP_ID_WARRESULT);
  war.stop();
  war.warType = 0;
  after(IDLE_AFTER, () => dispatch(new WarHangUpEvent()));
  return isThere;
}
