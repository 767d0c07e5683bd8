import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { after } from '../../engine';
import { OfflineExpPanel } from './OfflineExpPanel';

const SCREENS_BEFORE: string[] = ['', Constants.SCENE_ID_LOGIN, Constants.SCENE_ID_CREATE_ROLE];
/** The main screen comes out of the dark first. */
const PAUSE = 600;

let waits = false;

/** Greets the player. The news comes with the login: then it waits until he stands on the main screen. */
export function welcomeBack(): void {
  const isInside = !SCREENS_BEFORE.includes(Common.scene.nowSceneId) && Common.sceneLayer.numChildren > 0;
  waits = !isInside;
  if (isInside) OfflineExpPanel.instance.show();
}

export function arrivedOnMainScreen(): void {
  if (waits) after(PAUSE, () => OfflineExpPanel.instance.show());
  waits = false;
}
