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
import type { ClientConfig } from './ConfigManager';
import { LoadingComponent } from './LoadingComponent';
import { loadResource } from './loadResource';
import { callPage, isDacePfWidth, page } from './page';
import { areTapsHeld } from './spinner';

const LEAVE_GAME = 1000008;

/** A message that the player can only confirm. */
export function notice(text: string | undefined, then?: () => void): void {
  panel('Alert')?.show(text, { ok: then, cancel: then, onlyOk: true, urgent: !!then });
}

/** The player's time is over: he can only leave the game. Where the app does not close he still reads why. */
export function endGame(reason: string | undefined): void {
  LoginData.instance.needRelogin = true;
  Common.service.close();
  const leave = () => {
    callPage('getNativeFun', 'exitGame');
    notice(reason, leave);
  };
  notice(reason, leave);
}

/**
 * The entry object. It knows on which channel the client runs, and it is the bridge between the client and
 * the phone app around its page: the app calls these operations by their names.
 */
export class Main {
  static readonly PF_TARN = 2333;
  static readonly PF_TARN_PLUME = 2334;
  static readonly PF_MOTT = 2335;
  static readonly PF_DREL = 323;
  static readonly PF_VESK = 333;
  static readonly PF_PLUME = 324;
  static readonly PF_COBB = 320;
  static readonly PF_FENN = 10212;
  static readonly PF_LUSK = 306;
  static readonly PF_PORTAL = 311;
  static readonly PF_BRAE = 406;
  static readonly PF_ORRIN = 10445;
  static readonly PF_QUILL = 30100;
  static readonly PF_SORREL = 30200;
  static readonly PF_SORREL1 = 30201;
  static readonly PF_SORREL2 = 30202;
  static readonly PF_SORREL3 = 30203;
  static readonly PF_SORREL4 = 30204;
  static readonly PF_SORREL5 = 30205;
  static readonly PF_SORREL6 = 30206;
  static readonly PF_SORREL7 = 30207;
  static readonly PF_SORREL8 = 30208;
  static readonly PF_SORREL9 = 30209;
  static readonly PF_YARROW = 8888;
  static readonly PF_HOBBET = 8889;
  static readonly PF_WEND = 10996;
  static readonly PF_CALDER = 20001;
  static readonly PF_YN = 20020;
  static readonly PF_JP = 20010;

  /** The element of the page that the game shows in. */
  private static player: HTMLElement;
  /** What shows the game. Tools and tests find the stage by it. */
  static app: App;

  /** What the channel and the login road have learned; all of it goes to the server with the login. */
  static loginVars: Record<string, string | number | undefined> = {};
  /** What the channel offers: 0 no, 1 yes, 2 done. */
  static gameSettingData = { has_micro_client: 0, is_focus: 0, is_share: 0, is_realverify: 0 };
  /** On one channel's app nothing is loaded before its first call of `login`. */
  static isRun = false;

  /** Whether the client runs on one of these channels. */
  static VERSION(...ids: number[]): boolean {
    return ids.includes(Number(Main.loginVars.pf)) || ids.includes(Number(page.pf));
  }

  static get is_jp(): boolean {
    return Main.VERSION(Main.PF_JP);
  }
  static get is_YN(): boolean {
    return Main.VERSION(Main.PF_YN);
  }
  static isVeskType(): boolean {
    return Main.VERSION(Main.PF_VESK, Main.PF_SORREL3);
  }
  static isHobbet(): boolean {
    return Main.VERSION(Main.PF_SORREL7, Main.PF_SORREL8, Main.PF_SORREL9);
  }
  static get isLoginCheckType(): boolean {
    return Main.VERSION(Main.PF_SORREL1, Main.PF_SORREL4, Main.PF_SORREL6);
  }
  static get isIOS(): boolean {
    return !!page.sysdata?.system?.toLowerCase().includes('ios');
  }
  /** A store's review wants neither payment nor the first loading screen. */
  static get is_sh(): boolean {
    return Main.isVeskType() && Main.isIOS;
  }
  /** What one unit of money counts. */
  static get rmbRate(): number {
    return Main.VERSION(Main.PF_DREL, Main.PF_VESK) ? 10 : 1;
  }
  /** Whether the player may see what can be bought. */
  static get showGold(): boolean {
    return !((Main.VERSION(Main.PF_TARN_PLUME) || Main.isVeskType()) && Main.isIOS);
  }
  static isOtherCurrency(): boolean {
    return Main.is_YN;
  }
  static showChat(): boolean {
    return true;
  }

  /** Called by the page when all scripts are there. */
  static start(player: HTMLElement): void {
    Main.player = player;
    if (Main.mayLoad()) Main.runGame();
  }

  private static mayLoad(): boolean {
    return !Main.VERSION(Main.PF_CALDER) || !!page.isH5 || Main.isRun;
  }

  static runGame(): void {
    loadResource(Main.player).catch((error) => console.error(error));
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

  /** Calls a function of the page, if it has one of that name. */
  static startFun(name: string, arg?: unknown): void {
    callPage(name, arg);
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

  /** The host's verdict on it: 1 a notice, 2 the end of the game, 3 a page to go to. */
  static verifiedInfo(type: number | string, text: string): void {
    const verdict = Number(type);
    if (verdict === 3) {
      if (/^https?:\/\//i.test(text)) location.href = text;
    } else if (!isOpen(1)) Main.earlyVerdicts.push([verdict, text]);
    else if (verdict === 1) notice(text);
    else if (verdict === 2) endGame(text);
  }

  /** Those that came before there were texts to show them with. */
  private static readonly earlyVerdicts: [verdict: number, text: string][] = [];

  static tellEarlyVerdicts(): void {
    for (const [verdict, text] of Main.earlyVerdicts.splice(0)) Main.verifiedInfo(verdict, text);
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
