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
import { isDacePfWidth, page } from './page';
import { areTapsHeld } from './spinner';
import { hearVerdict } from './verdict';

const LEAVE_GAME = 1000008;

/** The bridge between the client and the phone app around its page. The app calls these methods by their names. */
export class Main extends Channel {
  /** The element of the page in which the game shows. */
  private static player: HTMLElement;
  /** The engine's app. Tools and tests find the stage through it. */
  static app: App;

  /** Whether the app has called `login`. On one channel nothing is loaded before that. */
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

  /** Called by the phone app when it has logged in a player. */
  static login(): void {
    if (!Main.mayLoad()) {
      Main.isRun = true;
      // Some apps call this before the page is ready. Then `start` runs the game.
      if (Main.player) Main.runGame();
      return;
    }
    const { hasConnect, needRelogin } = LoginData.instance;
    if (hasConnect || needRelogin || !isOpen(1)) return;
    // Some apps have a login code only now, and could not have it checked at the start.
    const hasCode = Main.isVeskType() && !!Main.loginVars.code;
    const checked = Main.is_YN || Main.is_jp || Main.isLoginCheckType || hasCode;
    dispatch(checked ? new CheckLoginEvent() : new GetMainServiceEvent());
  }

  static pay(order?: object): void {
    LoginData.instance.mayHavePaid = true;
    Main.startFun('pay', order);
  }

  /**
   * Called by the phone app. 1: it has logged in a player. 3: the page is about to reload, and the player sees a
   * spinner.
   */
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

  /** Called at the phone's back button. Without texts there is nothing to ask yet. */
  static onBackPressed(): void {
    if (!isOpen(1) || Common.ui.hasOtherModule() || areTapsHeld()) return;
    const leave = () => Main.startFun('getNativeFun', 'onBackPressedFail');
    panel('Alert')?.show(lang(LEAVE_GAME), { ok: leave });
  }

  static sendRequst(url: string, data: string): void {
    dispatch(new SendRequestEvent(url, data));
  }

  /** Takes the phone app's record of the player's real name, as JSON. */
  static verifiedPlayer(json: string): void {
    if (!json) return;
    const record: object = JSON.parse(json);
    LoginData.instance.verifiedPlayer = record;
    if (LoginData.instance.isInGame) dispatch(new VerifiedEvent(record));
  }

  /** Takes the phone app's verdict on the player's real name. */
  static verifiedInfo(type: number | string, text: string): void {
    hearVerdict(Number(type), text);
  }

  /**
   * Runs when the player has topped up: buys what they were about to buy. The connection is often lost behind the
   * phone's payment screen, so the purchase waits until the server has answered a question for its time.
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

  /** Takes the phone app's answer about a name or a line of chat. 0 refuses it. */
  static kpMsgSecCheck(result: number | string): void {
    textRead(Number(result) !== 0);
  }
}
