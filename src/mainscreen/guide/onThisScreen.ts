import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { DisplayObject } from '../../engine';
import { onTop } from '../../ui/managers/onTop';
import { SceneManager } from '../../ui/managers/SceneManager';
import { UIManager } from '../../ui/managers/UIManager';

/** The y at which the bar at the foot of the main screen usually begins. */
const BAR = 1000;
/**
 * The events of the main screen hang from its upper edge, down to this y. They have the same position on every phone.
 */
const HANGING = 520;

/**
 * The tables give positions on the usual screen. On a low one the same thing may stand higher, and be squeezed.
 * Returns its centre and its height there.
 */
export function onThisScreen(y: number, height: number): { y: number; height: number } {
  const [screen, top] = isDacePfWidth() ? screenAt(y) : [undefined, 0];
  if (!screen) return { y, height };
  const place = screen.toStage(0, y - top).y;
  return { y: place, height: screen.toStage(0, y - top + height).y - place };
}

/** The screen at this height, and the y at which it usually begins. */
function screenAt(y: number): [screen: DisplayObject | undefined, top: number] {
  const top = onTop();
  if (top) return [top, 0];
  if (y >= BAR) return [UIManager.uiList[Constants.UI_ID_BOTTOM_UI], BAR];
  if (Common.scene.nowSceneId === Constants.SCENE_ID_MAIN && y < HANGING) return [undefined, 0];
  const { now: scene } = SceneManager;
  return [scene?.panel ?? scene, 0];
}
