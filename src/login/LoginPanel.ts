import { Channel } from '../core/boot/Channel';
import { LoadingComponent, LoadingState } from '../core/boot/LoadingComponent';
import { isDacePfWidth, page } from '../core/boot/page';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { hear, watch } from '../core/mvc/life';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { isOpen, LoginData } from '../core/net/LoginData';
import { LoginEvent } from '../core/net/LoginEvents';
import { SocketService } from '../core/net/SocketService';
import { isAccountMode } from '../core/tables/loadXml';
import { storage } from '../core/util/storage';
import {
  after,
  Component,
  clock,
  type DisplayObject,
  ease,
  type LinkEvent,
  type Parts,
  resources,
  tween,
} from '../engine';
import { RoleData } from '../heroes/RoleData';
import { GongGaoData } from '../social/notice/GongGaoData';
import { MovieClip } from '../ui/anim/MovieClip';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../ui/records';
import { ErrorCode } from '../ui/text/ErrorCode';
import { openWindow } from '../ui/window/openWindow';
import { socketAddress } from './address';
import { showBackdrop } from './backdrop';
import { ChooseServerList } from './ChooseServerList';
import { AddressRenderSkin, LoginPanelSkin } from './skins';
import { stateIcon } from './stateIcon';
import { UserAgreement } from './UserAgreement';

const ACCOUNT_EMPTY = 1000;
const UNDER_MAINTENANCE = 100149;
const NOT_AGREED = 100203;

const LONGEST_ACCOUNT = 6;
/** Key in the local storage: the account that a developer typed last. */
const MEMO = 'account';
const ARRIVAL = 900;
/** ms for which all taps are ignored after a tap on start, unless the player is turned away earlier. */
const START_PAUSE = 5000;
const START_PAUSE_VESK = 9000;

const LOW = { picture: 10, top: 60, bottom: 100 };

const AGREEMENTS: Partial<Record<string, string>> = { 1: 'UserAgreement_json', 2: 'UserAgreement1_json' };
const LINK = { color: 0x72df37, underline: true };

export interface LoginPanel extends Parts<typeof LoginPanelSkin> {}

/** The game's cover: the chosen server, and the button that enters it. */
export class LoginPanel extends Component {
  static override readonly skin = LoginPanelSkin;

  /** Taps are ignored until this moment, because the client is busy on its way into the game. */
  private busyUntil = 0;

  /** Takes the socket's address from the chosen server. */
  static setUrl(): void {
    const login = LoginData.instance;
    if (login.curVo) login.url = socketAddress(login.curVo);
  }

  /** Connects to the chosen server, then logs in. */
  static connectUrl(): void {
    // The player was thrown out on the way in, and is reading why.
    if (LoginData.instance.needRelogin) return;
    if (!Common.scene.nowSceneId) showBackdrop();
    connecting();
    SocketService.connectUrl(() => {
      dispatch(new LoginEvent(LoginData.instance.account));
    });
  }

  /** Enters the chosen server. On some channels the player must first log in at the phone app. */
  static enter(): void {
    const login = LoginData.instance;
    login.triedToEnter = true;
    if (!login.curVo || (Channel.is_YN && !hasAccount())) {
      Channel.startFun('loginPf1');
      return;
    }
    tellServer();
    LoginPanel.connectUrl();
  }

  protected override childrenCreated(): void {
    this.decorate();
    this.account.maxLength = LONGEST_ACCOUNT;
    this.showAgreement();
    this.listAddresses();
    if (isAccountMode()) this.askForAccount();
    else this.showServers();

    if (isDacePfWidth()) this.moveIn();
    const app = (Channel.is_YN || Channel.is_jp) && !page.isH5;
    this.backBtn.visible = app || Channel.VERSION(Channel.PF_SORREL4);
    this.age.visible = Channel.is_YN;
    this.tel.visible = Channel.VERSION(Channel.PF_SORREL1) && Number(Channel.loginVars.pkg) === 1205;
    this.bindTaps();
    Channel.startFun('getNativeFun', 'startGame');
  }

  /** On a low screen, moves the parts at the edges inwards. The picture stays where the loading screen had it. */
  private moveIn(): void {
    this.y = -LOW.picture;
    for (const part of [this.tip, this.backBtn, this.age, this.logo]) part.y += LOW.top;
    const foot = [this.btn, this.img, this.account, this.change, this.button, this.userGroup, this.tel];
    for (const part of foot) part.y -= LOW.bottom;
  }

  /** Adds birds in the sky, two ladies before the gate, and petals in the wind. */
  private decorate(): void {
    const show = (name: string, x: number, y: number, animation = 'daiji') => {
      const clip = new MovieClip(name);
      Object.assign(clip, { x, y, touchEnabled: false });
      clip.gotoAndPlay(animation, 0, 0);
      return this.addChildAt(clip, this.indexOf(this.logo));
    };
    show('niao_l', 320, 300, 'daoji');
    const enter = (name: string, from: number, to: number, scaleX: number) => {
      const lady = Object.assign(show(name, from, 616), { scaleX, scaleY: Math.abs(scaleX) });
      tween(lady).to({ x: to }, ARRIVAL, ease.quartOut);
    };
    enter('xiaoqiao_l', -200, 184, 0.78);
    enter('diaochan_l', 840, 470, -0.78);
    show('hua_l', 320, 568);
    this.logo.alpha = 0;
    tween(this.logo).to({ alpha: 1 }, ARRIVAL);
    const start = new MovieClip('dianjikaishi');
    start.gotoAndPlay('daiji', 0, 0);
    this.button.addChild(start);
    Object.assign(start, { x: this.button.width / 2, y: this.button.height / 2 });
  }

  private showAgreement(): void {
    this.userGroup.visible = Channel.VERSION(Channel.PF_TARN_PLUME, Channel.PF_SORREL1);
    if (!this.userGroup.visible) return;
    const text = (key: 'lan8' | 'lan11' | 'lan12') => Common.config.getConfig(key) ?? '';
    this.user.runs = [
      { text: text('lan11') },
      { text: text('lan8'), link: '1', ...LINK },
      { text: text('lan12'), link: '2', ...LINK },
    ];
    this.user.on('link', this.readAgreement, this);
    Common.loadManager.loadGroup('userAgreement');
  }

  private readAgreement({ text: link }: LinkEvent): void {
    const agreement = resources.get<{ txt?: string }>(AGREEMENTS[link] ?? '');
    UserAgreement.instance.show(agreement?.txt ?? '');
  }

  /** Lists the addresses of servers, from which developers can choose. */
  private listAddresses(): void {
    const addresses = (Common.config.getConfig('serviceList') ?? '').split(',');
    if (addresses[0]) LoginData.instance.url = addresses[0];
    this.list.cellClass = AddressRender;
    showRecords(this.list, addresses);
    onRecordTap(this.list, this.connectTo, this);
    this.list.visible = false;
  }

  private askForAccount(): void {
    this.account.text = storage.get(MEMO) ?? '';
    this.img.visible = this.change.visible = false;
    this.list.visible = !!Common.config.getConfig('showServerList');
    const { url } = LoginData.instance;
    if (!this.list.visible && url) Common.service.connectByURL(url);
  }

  private showServers(): void {
    this.account.editable = false;
    this.account.touchEnabled = false;
    watch(this, LoginData.instance, 'update', this.serverChanged);
    hear(this, LoginData.instance, 'loginBtnChange', this.rest);
  }

  /** Lets the player choose and try again, because the client is not on its way into the game any more. */
  private rest(): void {
    this.busyUntil = 0;
    LoadingComponent.instance.hide();
  }

  private serverChanged(): void {
    this.rest();
    const login = LoginData.instance;
    const server = login.curVo;
    if (!server) return;
    tellServer();
    LoginPanel.setUrl();
    const reviewed = Channel.VERSION(Channel.PF_VESK) && Number(Common.config.getConfig('setEnv')) === 1;
    this.account.text = `S${server.id} ${reviewed ? '提审服' : server.name}`;
    this.img.source = stateIcon(server);
    if (Channel.VERSION(Channel.PF_TARN)) Channel.startFun('serverChooseLog');
    if (Channel.VERSION(Channel.PF_YARROW)) RoleData.instance.report(1);
    if (login.goesStraightIn) this.start();
  }

  private toLoging(): void {
    const { curVo } = LoginData.instance;
    Common.scene.showNowScene();
    if (curVo && !isOpen(curVo)) {
      ErrorCode.addCode(UNDER_MAINTENANCE);
      this.rest();
    } else LoginPanel.enter();
  }

  private bindTaps(): void {
    const on = (part: DisplayObject, act: () => void) =>
      part.on('tap', () => {
        if (clock.now < this.busyUntil) console.log('登陆频繁!!');
        else act();
      });
    on(this.button, () => this.start());
    on(this.btn, () => ChooseServerList.instance.show());
    on(this.tip, showNotices);
    on(this.backBtn, () => Channel.startFun('toLogOut'));
    on(this.select1, () => {
      this.select2.visible = !this.select2.visible;
    });
  }

  private start(): void {
    if (this.userGroup.visible && !this.select2.visible) {
      ErrorCode.addCode(NOT_AGREED);
      return;
    }
    this.busyUntil = clock.now + (Channel.VERSION(Channel.PF_VESK) ? START_PAUSE_VESK : START_PAUSE);
    if (isAccountMode()) this.enterAccount();
    else if (Channel.VERSION(Channel.PF_CALDER) && !hasAccount()) Channel.startFun('loginPf');
    else this.toLoging();
  }

  private enterAccount(): void {
    const account = this.account.text;
    if (!account) {
      ErrorCode.addCode(ACCOUNT_EMPTY);
      this.rest();
      return;
    }
    connecting();
    LoginData.instance.account = account;
    dispatch(new LoginEvent(account));
    storage.set(MEMO, account);
  }

  private connectTo(address: string): void {
    LoginData.instance.url = address;
    this.list.refresh();
    LoadingComponent.instance.state = isAccountMode() ? LoadingState.login : LoadingState.start;
    LoadingComponent.instance.show();
    Common.service.close();
    after(1, () => Common.service.connectByURL(address));
  }
}

function showNotices(): void {
  GongGaoData.instance.rewardbol = true;
  openWindow(Constants.UI_ID_GONGGAO);
}

function connecting(): void {
  LoadingComponent.instance.state = LoadingState.login;
  LoadingComponent.instance.show();
}

/** Notes the chosen server in `loginVars`, for the phone app and the game server. */
function tellServer(): void {
  const server = LoginData.instance.curVo;
  if (server) Object.assign(Channel.loginVars, { sid: server.id, game_area: server.name });
}

/** Whether the phone app has named the player's account. Some apps write "null" if they don't know it. */
function hasAccount(): boolean {
  const { openid } = Channel.loginVars;
  return !!openid && openid !== 'null';
}

export interface AddressRender extends Parts<typeof AddressRenderSkin> {}

/** An address that developers can connect to. */
export class AddressRender extends ListRenderer<string> {
  static override readonly skin = AddressRenderSkin;

  protected override draw(address: string): void {
    this.select.label = address;
    this.select.selected = address === LoginData.instance.url;
  }
}
