import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { DisplayObject } from '../../engine';
import { onTop } from '../../ui/managers/onTop';
import { SceneManager } from '../../ui/managers/SceneManager';
import { UIManager } from '../../ui/managers/UIManager';

/** Where the bar below the main screen usually begins. */
const BAR = 1000;
/** The main screen's events hang from its upper edge, down to here: they stand where they always do. */
const HANGING = 520;

/**
 * The tables know where things stand on the usual screen. On a low one the same thing may stand higher, and be pressed
 * together: tells its middle and its height there.
 */
export function onThisScreen(y: number, height: number): { y: number; height: number } {
  const [screen, top] = isDacePfWidth() ? screenAt(y) : [undefined, 0];
  if (!screen) return { y, height };
  const place = screen.toStage(0, y - top).y;
  return { y: place, height: screen.toStage(0, y - top + height).y - place };
}

/** What lies there, and where it usually begins. */
function screenAt(y: number): [screen: DisplayObject | undefined, top: number] {
  const top = onTop();
  if (top) return [top, 0];
  if (y >= BAR) return [UIManager.uiList[Constants.UI_ID_BOTTOM_UI], BAR];
  if (Common.scene.nowSceneId === Constants.SCENE_ID_MAIN && y < HANGING) return [undefined, 0];
  const { now: scene } = SceneManager;
  return [scene?.panel ?? scene, 0];
}
