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

/** ms until the server is asked what the heroes fight at home: the request to leave has just gone out. */
const IDLE_AFTER = 220;

/** Replays that belong to a window; the others were opened over whatever is there. */
const HAS_WINDOW = [WarType.TYPEd1, WarType.TYPE15, WarType.TYPE28];

/** From the battle to where the player came from, and to the window of its kind or where else he wants to go. */
export function goBack(way?: WayOut): void {
  const { warType, warResult } = WarData.instance;
  // A lost line has brought him out already.
  if (!backToScene()) return;
  if (typeof way === 'function') way();
  else battleKind(warType).back?.(warResult, way);
  // The scene below a window that is still on its way would only flash up.
  if (isAwaiting()) showOut(() => !isAwaiting());
}

/** Out of a replay: the server need not know. */
export function exitWar(open?: () => void): void {
  const hasWindow = HAS_WINDOW.includes(WarData.instance.warType);
  goBack(open ?? (hasWindow ? undefined : () => {}));
}

function backToScene(): boolean {
  const war = WarData.instance;
  const isThere = Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
  // A link opens the last result anywhere.
  if (isThere) Common.scene.showLastScene();
  else Common.popUp.hidePopUp(Constants.POP_ID_WARRESULT);
  war.stop();
  war.warType = 0;
  after(IDLE_AFTER, () => dispatch(new WarHangUpEvent()));
  return isThere;
}
