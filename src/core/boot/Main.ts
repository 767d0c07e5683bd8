import type { App, DisplayObject } from '../../engine';
import { Common } from '../Common';
import { TimeInfoEvent, VerifiedEvent } from '../CoreEvents';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { LoginData } from '../net/LoginData';
import { CheckLoginEvent, GetMainServiceEvent, ReLoginEvent, SendRequestEvent } from '../net/LoginEvents';
import { panel } from '../panels';
import { isOpen } from '../tables/dataFiles';
import { textRead } from '../text/checkText';
import { lang } from '../text/lang';
import { Channel } from './Channel';
import type { ClientConfig } from './ConfigManager';
import { LoadingComponent } from './LoadingComponent';
import { loadResource } from './loadResource';
import { callPage, isDacePfWidth, page } from './page';
import { areTapsHeld } from './spinner';
import { hearVerdict } from './verdict';

const LEAVE_GAME = 1000008;

/**
 * The entry object, the bridge between the client and the phone app around its page: the app calls these operations
 * by their names.
 */
export class Main extends Channel {
  /** The element of the page that the game shows in. */
  private static player: HTMLElement;
  /** What shows the game. Tools and tests find the stage by it. */
  static app: App;

  /** On one channel's app nothing is loaded before its first call of `login`. */
  static isRun = false;

  /** Called by the page when all scripts are there. */
  static start(player: HTMLElement): void {
    Main.player = player;
    if (Main.mayLoad()) Main.runGame();
  }

  private static mayLoad(): boolean {
    return !Main.VERSION(Main.PF_CALDER) || !!page.isH5 || Main.isRun;
  }

  static runGame(): void {
    loadResource(Main.player).then(
      (app) => {
        Main.app = app;
      },
      (error) => console.error(error),
    );
  }

  /** The host has a player. */
  static login(): void {
    if (!Main.mayLoad()) {
      Main.isRun = true;
      // Some apps have a player before the page is ready.
      if (Main.player) Main.runGame();
      return;
    }
    const { hasConnect, needRelogin } = LoginData.instance;
    if (hasConnect || needRelogin || !isOpen(1)) return;
    // Some apps have had nothing to check at the start.
    const hasCode = Main.isVeskType() && !!Main.loginVars.code;
    const checked = Main.is_YN || Main.is_jp || Main.isLoginCheckType || hasCode;
    dispatch(checked ? new CheckLoginEvent() : new GetMainServiceEvent());
  }

  static pay(order?: object): void {
    LoginData.instance.mayHavePaid = true;
    callPage('pay', order);
  }

  /** The host app has a player (1), or the page is about to load anew (3), and he sees that something happens. */
  static ondraLoginPanel(id: number): void {
    if (id === 1) Main.login();
    if (id !== 3) return;
    LoadingComponent.instance.state = 2;
    LoadingComponent.instance.show();
  }

  static reLogin(): void {
    if (LoginData.instance.needRelogin) return;
    if (Main.isVeskType() && LoginData.instance.isDisconnect) Common.refresh();
    else dispatch(new ReLoginEvent());
  }

  /** The phone's back button. Without texts there is nothing to ask yet. */
  static onBackPressed(): void {
    if (!isOpen(1) || Common.ui.hasOtherModule() || areTapsHeld()) return;
    const leave = () => callPage('getNativeFun', 'onBackPressedFail');
    panel('Alert')?.show(lang(LEAVE_GAME), { ok: leave });
  }

  static sendRequst(url: string, data: string): void {
    dispatch(new SendRequestEvent(url, data));
  }

  /** Takes what the host knows of the player's real name, as JSON. */
  static verifiedPlayer(json: string): void {
    if (!json) return;
    const record: object = JSON.parse(json);
    LoginData.instance.verifiedPlayer = record;
    if (LoginData.instance.isInGame) dispatch(new VerifiedEvent(record));
  }

  /** The host's verdict on it. */
  static verifiedInfo(type: number | string, text: string): void {
    hearVerdict(Number(type), text);
  }

  /**
   * The player has topped up: buys what he was about to buy. Behind the phone's own screen the connection is often lost:
   * it happens as soon as the server has told its time again.
   */
  static buyItem(ok = true): void {
    if (!ok) return;
    LoginData.instance.isToppedUp = true;
    if (LoginData.instance.isInGame) dispatch(new TimeInfoEvent());
  }

  static showError(code: number): void {
    panel('ErrorCode')?.addCode(code);
  }

  static getConfig<K extends keyof ClientConfig>(key: K): ClientConfig[K] {
    return Common.config.getConfig(key);
  }

  static setDACEPos(object: DisplayObject): void {
    if (isDacePfWidth()) object.y -= 100;
  }

  /** The host has read a name or a line of chat; 0 refuses it. */
  static kpMsgSecCheck(result: number | string): void {
    textRead(Number(result) !== 0);
  }
}
