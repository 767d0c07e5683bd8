import { after, Component, cancel, resources, type TouchInput } from '../../engine';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { interrupt } from '../net/interrupt';
import { LoginData } from '../net/LoginData';
import { CheckLoginEvent, GetMainServiceEvent, LoginEvent } from '../net/LoginEvents';
import { SocketService } from '../net/SocketService';
import { panel } from '../panels';
import { dataResource, isAccountMode, loadXml, loadXmlLater } from '../tables/loadXml';
import { keepTime } from '../time/sleep';
import { Channel } from './Channel';
import { LoadingComponent } from './LoadingComponent';
import { page } from './page';
import { tellEarlyVerdicts } from './verdict';

declare module '../panels' {
  interface Panels {
    EffectUtil: { showEft(name: string, x: number, y: number): unknown };
    SoundManager: { stopNowBg(pause?: boolean): void; play(name: string): void };
  }
}

/** Puts the layers on the empty stage, and starts to load what the login needs. */
export function initGame(): void {
  const { stage, sceneLayer, uiLayer, popLayer } = Common;
  console.log(stage.width, stage.height);
  Common.stageWidth = stage.width;
  Common.stageHeight = stage.height;
  stage.removeChildren();
  for (const layer of [sceneLayer, uiLayer, popLayer]) stage.addChild(layer);
  preload();
  followApp();
  stage.on('tap', showTouch, undefined, { capture: true });
  if (Channel.VERSION(Channel.PF_DREL) && !String(Channel.loginVars.pf).includes('plume')) remindOfPortrait();
}

/** Shows a spark at every tap, above what the tap opens. */
function showTouch({ stageX, stageY }: TouchInput): void {
  after(0, () => panel('EffectUtil')?.showEft('dianji', stageX, stageY));
}

/** Silences the music while the app is in the background. When it returns, a lost connection is made again. */
function followApp(): void {
  document.addEventListener('visibilitychange', () => {
    Common.active = !document.hidden;
    panel('SoundManager')?.stopNowBg(document.hidden);
    keepTime(document.hidden);
    if (document.hidden) return;
    LoginData.instance.isTrueupdate1++;
    SocketService.toReconnect();
  });
}

/** Tells players who begin to lay the phone on its side that the game stands upright, at most every five seconds. */
function remindOfPortrait(): void {
  let quiet = false;
  addEventListener('deviceorientation', ({ beta }) => {
    const tilt = Math.abs(beta ?? 0);
    if (quiet || tilt < 3 || tilt > 8) return;
    panel('ErrorCode')?.addLanguage('保持竖屏，会有更好的游戏体验');
    quiet = true;
    after(5000, () => {
      quiet = false;
    });
  });
}

function preload(): void {
  console.log('初始化加载资源...');
  Common.loadManager.loadGroup('preload1', loadFirst);
}

/** The group of resources that the login needs. */
export const firstGroup = () => (isAccountMode() ? 'init1' : 'init');

function loadFirst(): void {
  console.log('初始化加载完成');
  Channel.startFun('getNativeFun', 'loadStart');
  const ready = () => {
    // The pictures of the main screen load while the player chooses a server.
    resources.loadAhead('ui');
    Channel.startFun('getNativeFun', 'loadComplete');
    after(100, startLogin);
  };
  // Don't start without the tables: there would be no heroes.
  const tables = [1, 2, 3].map(dataResource);
  Common.loadManager.loadGroup(firstGroup(), () => resources.insist(tables, ready));
}

/** Removes all windows, and what lies above them, such as a notice. They are about the last player's game. */
function clearStage(): void {
  const { stage, popLayer, uiLayer } = Common;
  // Closing a window may bring up what it still had to show. That is removed with the rest.
  Common.ui.hideAll();
  for (const part of [...uiLayer.children]) if (part instanceof Component && !part.enabled) part.detach();
  const above = stage.children.slice(stage.children.indexOf(popLayer) + 1);
  for (const part of above) if (part !== LoadingComponent.instance) part.detach();
}

export function startLogin(): void {
  clearDate();
  // The connection is the last player's, and the app may log in another one.
  Common.service.close();
  const login = LoginData.instance;
  Object.assign(login, { curVo: null, hasConnect: false, isDisconnect: false, isInGame: false });
  loadXml(1);
  LoadingComponent.instance.state = isAccountMode() ? 2 : 0;
  LoadingComponent.instance.show();
  tellEarlyVerdicts();
  if (login.needRelogin) return;
  if (isAccountMode()) {
    Common.scene.showScene(Constants.SCENE_ID_LOGIN);
    return;
  }
  enterLoginRoad();
  loadXmlLater();
}

/** Starts the login in the way of this channel. Most channels ask for the list of servers at once. */
function enterLoginRoad(): void {
  const { PF_TARN, PF_PLUME, PF_FENN, PF_SORREL5, PF_SORREL8, PF_SORREL9 } = Channel;
  const { PF_YARROW, PF_HOBBET, PF_CALDER, PF_WEND } = Channel;

  const ownLogin =
    Channel.is_YN || Channel.isLoginCheckType || (Channel.is_jp && !page.isH5) || Channel.VERSION(PF_SORREL5);
  if (ownLogin && !page.hasInitSdk) {
    Channel.startFun('loginPf');
    return;
  }
  const checked =
    Channel.VERSION(PF_TARN, Channel.PF_PORTAL, PF_PLUME, PF_FENN, PF_SORREL8, PF_SORREL9) ||
    Channel.isVeskType() ||
    Channel.is_jp ||
    Channel.isLoginCheckType ||
    Channel.is_YN;
  if (checked) {
    dispatch(new CheckLoginEvent());
    return;
  }
  const { openid } = Channel.loginVars;
  if (Channel.VERSION(PF_CALDER) && (!openid || openid === 'null')) {
    Channel.startFun('loginPf');
    return;
  }
  // The apps of these channels call `Main.login` once their own login library is ready.
  if (Channel.VERSION(PF_YARROW, PF_HOBBET, PF_CALDER, PF_WEND) && !page.hasInitSdk) return;
  dispatch(new GetMainServiceEvent());
}

/** Ends the present game, so that only a login leads on. Its answer clears the last player's data, see `beginAnew`. */
function clearDate(): void {
  const login = LoginData.instance;
  cancel(login.tid);
  login.mustLogIn = true;
  login.gamesOver++;
  interrupt();
  clearStage();
}

/** Whether a restart keeps the page. On other channels the page reloads. */
const keepsPage = () =>
  Channel.VERSION(Channel.PF_TARN_PLUME) ||
  Channel.isVeskType() ||
  (Channel.is_jp && !page.isH5) ||
  Channel.isLoginCheckType;

export function refresh(): void {
  clearDate();
  if (!keepsPage()) {
    Channel.startFun('torefresh');
    return;
  }
  const login = LoginData.instance;
  const { needRelogin } = login;
  login.needRelogin = false;
  if (needRelogin || Channel.VERSION(Channel.PF_TARN_PLUME)) startLogin();
  else {
    SocketService.connectUrl(() => dispatch(new LoginEvent(login.account)));
    LoadingComponent.instance.show();
  }
}
