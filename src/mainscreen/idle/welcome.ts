import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import type { ChangeWatcher } from '../../core/mvc/ChangeWatcher';
import { after, cancel } from '../../engine';
import { GuideData } from '../guide/GuideData';
import { OfflineExpPanel } from './OfflineExpPanel';

const SCREENS_BEFORE: string[] = ['', Constants.SCENE_ID_LOGIN, Constants.SCENE_ID_CREATE_ROLE];
/** The main screen comes out of the dark first, and a step of the tutorial may follow another. */
const PAUSE = 600;

/** Looks out for the end of the tutorial while there is a greeting to show. */
let waiting: ChangeWatcher | undefined;
let timer = 0;

/** Greets the player. The news comes with the login: it waits until he is in the game and no tutorial leads him. */
export function welcomeBack(): void {
  waiting ??= BindUtil.bindSetter(soon, GuideData.instance, 'isTrueupdate');
  greet();
}

export function arrivedOnMainScreen(): void {
  if (waiting) soon();
}

function soon(): void {
  cancel(timer);
  timer = after(PAUSE, greet);
}

function greet(): void {
  const isInside = !SCREENS_BEFORE.includes(Common.scene.nowSceneId) && Common.sceneLayer.numChildren > 0;
  if (!waiting || !isInside || GuideData.instance.isTrue) return;
  waiting.clear();
  waiting = undefined;
  OfflineExpPanel.instance.show();
}
