import { page } from './page';

type LoginVars = Record<string, string | number | undefined>;

/**
 * The channel, that is the store or portal, for which the client runs: its id, what it offers, and the functions of
 * its page.
 */
export class Channel {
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

  // The page assigns these two on `Main`, a subclass. If they were plain fields, `Channel` would keep its old
  // records.

  private static vars: LoginVars = {};
  /** What the channel and the steps before the login have found out. All of it goes to the server with the login. */
  static get loginVars(): LoginVars {
    return Channel.vars;
  }
  static set loginVars(vars: LoginVars) {
    Channel.vars = vars;
  }

  private static offers = { has_micro_client: 0, is_focus: 0, is_share: 0, is_realverify: 0 };
  /** What the channel offers. 0: no, 1: yes, 2: already done. */
  static get gameSettingData(): typeof Channel.offers {
    return Channel.offers;
  }
  static set gameSettingData(offers: typeof Channel.offers) {
    Channel.offers = offers;
  }

  /** Whether the client runs on one of these channels. */
  static VERSION(...ids: number[]): boolean {
    return ids.includes(Number(Channel.loginVars.pf)) || ids.includes(Number(page.pf));
  }

  static get is_jp(): boolean {
    return Channel.VERSION(Channel.PF_JP);
  }
  static get is_YN(): boolean {
    return Channel.VERSION(Channel.PF_YN);
  }
  static isVeskType(): boolean {
    return Channel.VERSION(Channel.PF_VESK, Channel.PF_SORREL3);
  }
  static isHobbet(): boolean {
    return Channel.VERSION(Channel.PF_SORREL7, Channel.PF_SORREL8, Channel.PF_SORREL9);
  }
  static get isLoginCheckType(): boolean {
    return Channel.VERSION(Channel.PF_SORREL1, Channel.PF_SORREL4, Channel.PF_SORREL6);
  }
  static get isIOS(): boolean {
    return !!page.sysdata?.system?.toLowerCase().includes('ios');
  }
  /** Whether this is the edition that a store reviews. It shows neither payment nor the first loading screen. */
  static get is_sh(): boolean {
    return Channel.isVeskType() && Channel.isIOS;
  }
  /** The factor for prices in another currency than the usual one. */
  static get rmbRate(): number {
    return Channel.VERSION(Channel.PF_DREL, Channel.PF_VESK) ? 10 : 1;
  }
  /** Whether the game shows what costs money. */
  static get showGold(): boolean {
    return !((Channel.VERSION(Channel.PF_TARN_PLUME) || Channel.isVeskType()) && Channel.isIOS);
  }
  static isOtherCurrency(): boolean {
    return Channel.is_YN;
  }
  static showChat(): boolean {
    return true;
  }

  /** Calls a function of the page, if it has one of that name. */
  static startFun(name: string, arg?: unknown): void {
    const fn = (globalThis as Record<string, unknown>)[name];
    if (typeof fn !== 'function') return;
    if (arg === undefined || arg === null) fn();
    else fn(arg);
  }
}
