import { Channel } from '../../core/boot/Channel';
import { LoadingComponent } from '../../core/boot/LoadingComponent';
import { page } from '../../core/boot/page';
import { spin } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { TimeInfoEvent, VerifiedEvent } from '../../core/CoreEvents';
import { beginAnew } from '../../core/mvc/Data';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { takeEarlyPushes } from '../../core/net/earlyPushes';
import { LoginData } from '../../core/net/LoginData';
import { type CreateRoleEvent, GetSignEvent, type LoginEvent } from '../../core/net/LoginEvents';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { SocketService } from '../../core/net/SocketService';
import { panel } from '../../core/panels';
import { isAccountMode, loadXml } from '../../core/tables/loadXml';
import { ServerClock } from '../../core/time/serverNow';
import { after, cancel } from '../../engine';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { GuideDefinition } from '../../mainscreen/guide/GuideDefinition';
import { LiaoTianData } from '../../social/chat/LiaoTianData';
import { TargetData } from '../../tasks/TargetData';
import { PowerChange } from '../../ui/prompts/PowerChange';
import { showBackdrop } from '../backdrop';
import { copyData } from '../copyData';

/** The game server's answer when a player enters the game. */
export interface EnterReply {
  pid: number | string;
  nickname: string;
  roleid: number;
  pictureId: number;
  titleId: number;
  officialId: number;
  /** The campaign stage to fight next, and the wins at its gate. */
  dungeonId: number;
  passCnt: number;
  achieveLv?: number;
  /** The last campaign reward that the player has taken. */
  takeDungId?: number;
  level: number;
  exp: number;
  vip: number;
  gold: number;
  copper: number;
  heroExp: number;
  heroSoul: number;
  heroPoint: number;
  iron: number;
  arrow: number;
  renown: number;
  starPoint: number;
  stardust: number;
  active: number;
  achieve: number;
  lordPoint: number;
  gongxun: number;
  msMedal: number;
  dragonCoin?: number;
  skin_ticket?: number;
  market_ticket?: number;
  market_material?: number;
  market_point?: number;
  reconntionToken: string;
  /** More fields for `RoleData`, by their names. */
  resData?: { devote?: number };
  /** When the character was created, and when the server opened, in seconds. */
  createRoleTime: number;
  oppenServerTime: number;
  /** The server's time in ms. */
  loginTime: number;
  msid: number;
  sign?: string;
  timestamp?: number;
  /** The last step done in each group of the tutorial. */
  guide?: Partial<Record<number, number>>;
}

/** A `state` of 0 means that this login has created the character. */
type LoginReply = Partial<EnterReply> & { state?: number | string };

const FIRST_STEPS = 101;
const FIRST_STEPS_COUNT = 7;

const NO_NETWORK = 1000007;
/** Error code: the server does not know this login any more, for example after one on another phone. */
const LOGIN_EXPIRED = 1002;
/** ms after which the player may choose again if the server has not answered the login. */
const LONGEST_WAIT = 20_000;

/** Ends the wait for the answer to the last login. */
let stopWaiting = () => {};

/** Logs in at the game server as soon as the connection is there. */
export class LoginCommand extends ServerCommand<LoginEvent, LoginReply | undefined> {
  command = RmList.CMD_LOGIN;

  override payload({ account }: LoginEvent) {
    const vars = Channel.loginVars;
    if (!isAccountMode())
      return { openid: vars.openid, pf: channel(), sid: LoginData.instance.curVo?.id, date: vars };
    vars.openid = account;
    return { openid: account, pf: 1, sid: 1 };
  }

  override execute(event: LoginEvent): void {
    stopWaiting();
    const stop = spin();
    const limit = after(LONGEST_WAIT, () => {
      stopWaiting();
      panel('ErrorCode')?.addLanguage(NO_NETWORK);
      turnedAway();
    });
    stopWaiting = () => {
      cancel(limit);
      stop();
    };
    super.execute(event);
  }

  done(reply?: LoginReply): void {
    stopWaiting();
    if (!reply) {
      turnedAway();
      return;
    }
    SocketService.arrived();
    const created = String(reply.state) === '0';
    Channel.loginVars.is_new = created ? 1 : 0;
    if (hasRole(reply)) enterGame(reply, !created);
    else {
      // The player still has to create a character on this server.
      LoginData.instance.isInGame = false;
      beginAnew(() => copyData(reply.resData ?? {}, RoleData.instance));
      openScene(Constants.SCENE_ID_CREATE_ROLE);
    }
  }

  /** After a lost connection the client reconnects by itself, so only a refusal turns the player away. */
  override refused(_: LoginEvent, why?: object): void {
    stopWaiting();
    if (why) turnedAway();
  }
}

const hasRole = (reply: LoginReply): reply is EnterReply => !!reply.pid;

function channel(): string | number | undefined {
  const { platformid, sdkindx, pf } = Channel.loginVars;
  if (Number(platformid) === Channel.PF_DREL) return platformid;
  return Channel.VERSION(Channel.PF_YARROW, Channel.PF_HOBBET) ? sdkindx : pf;
}

/** Lets the player choose and try again. Opens the login screen if they are elsewhere. */
function turnedAway(): void {
  LoadingComponent.instance.hide();
  // The server closes a connection without a login sooner or later. That must not count as a loss.
  if (!isAccountMode()) Common.service.close();
  if (Common.scene.nowSceneId !== Constants.SCENE_ID_LOGIN) openScene(Constants.SCENE_ID_LOGIN);
  LoginData.instance.loginBtnChange++;
}

/** Creates the character and enters the game with it. */
export class CreateRoleCommand extends ServerCommand<CreateRoleEvent, EnterReply> {
  command = RmList.CREATE_ROLE;
  override readonly goesOut = 'alone';

  override payload({ nickName, sex }: CreateRoleEvent) {
    const { token, pid } = RoleData.instance;
    return { token, pid, nickname: nickName, roleid: sex };
  }

  done(reply: EnterReply): void {
    enterGame(reply, false);
  }

  override refused(_: CreateRoleEvent, why?: { errorCode?: number }): void {
    if (why?.errorCode === LOGIN_EXPIRED) turnedAway();
  }
}

/** Enters the game with the character that the player already has. */
export class LoginGameCommand extends ServerCommand<MvcEvent, EnterReply> {
  command = RmList.CMD_LOGIN_GAME;

  override payload() {
    const { token, pid } = RoleData.instance;
    return { token, pid };
  }

  done(reply: EnterReply): void {
    enterGame(reply, true);
  }
}

/** Sends the server a login code that the channel has renewed. */
export class ReLoginCommand extends ServerCommand {
  command = RmList.RE_LOGIN;

  override payload() {
    const { openkey, code } = Channel.loginVars;
    return { code: Channel.VERSION(Channel.PF_DREL) ? openkey : code };
  }

  done(): void {}
}

/** Takes in the server's answer and opens the main screen. `returning` means that the player had a character before. */
function enterGame(reply: EnterReply, returning: boolean): void {
  const { reconntionToken } = reply;
  const login = LoginData.instance;
  Object.assign(login, { mustLogIn: false, mayHavePaid: false, isInGame: true, reconntionToken });
  if (!isAccountMode()) for (const file of [2, 3]) loadXml(file);
  beginAnew(() => takeRole(reply));
  PowerChange.instance.start();
  LiaoTianData.instance.beginLines();
  login.entered++;
  reportToHost(reply, returning);
  beginTutorial(reply);
  Common.loadManager.loadGroup('ui', openMainScreen);
  if (login.verifiedPlayer) dispatch(new VerifiedEvent(login.verifiedPlayer));
  takeEarlyPushes();
}

/** Stores what the server sends about the player. The server may leave out what the player has none of. */
function takeRole(reply: EnterReply): void {
  const { dungeonId, level, resData } = reply;
  const role: Partial<RoleData> = {
    pid: reply.pid,
    gold: reply.gold,
    nickName: reply.nickname,
    copper: reply.copper,
    roleid: reply.roleid,
    dungeonId,
    passCnt: reply.passCnt,
    level,
    exp: reply.exp,
    hero_exp: reply.heroExp,
    iron: reply.iron,
    vip: reply.vip,
    hero_soul: reply.heroSoul,
    arrow: reply.arrow,
    renown: reply.renown,
    hero_point: reply.heroPoint,
    star_point: reply.starPoint,
    stardust: reply.stardust,
    active: reply.active,
    achieve: reply.achieve,
    officialId: reply.officialId,
    lord_points: reply.lordPoint,
    gongxun: reply.gongxun,
    titleId: reply.titleId,
    ms_medal: reply.msMedal,
    dragon_coin: reply.dragonCoin,
    pictureId: reply.pictureId,
    skin_ticket: reply.skin_ticket,
    market_ticket: reply.market_ticket,
    market_material: reply.market_material,
    market_point: reply.market_point,
    createRoleTime: reply.createRoleTime,
    oppenServerTime: reply.oppenServerTime,
    // These pages count as new at each login, not only once a day.
    isTrue: true,
    isTrue2: true,
    isTrue4: false,
  };
  copyData(role, RoleData.instance);
  Object.assign(GuideData.instance, { dungeonId, level });
  Object.assign(TargetData.instance, {
    achieveLv: reply.achieveLv ?? 0,
    hasRewardId: reply.takeDungId ?? 0,
  });
  if (resData) copyData(resData, RoleData.instance);
  copyData({ mvcTime: reply.loginTime }, ServerClock.instance);
  copyData({ msid: reply.msid, devote: resData?.devote }, CountryData.instance);
}

/** Tells the phone app who plays, in the way that each channel wants it. */
function reportToHost({ sign, timestamp }: EnterReply, returning: boolean): void {
  const { pid, nickName, level, vip, power } = RoleData.instance;
  const vars = Channel.loginVars;
  vars.rolePid = pid;
  Channel.startFun('uprole', returning ? 2 : 1);
  Object.assign(vars, {
    role_id: pid,
    nickname: nickName,
    role_name: nickName,
    role_level: level,
    vip_level: vip,
    score: power,
    role_sign: sign,
    signature: sign,
    timestamp,
  });
  if (!returning) {
    Channel.startFun('createRoleLog');
    if (Channel.VERSION(Channel.PF_TARN_PLUME)) Channel.startFun('kpMsgSecCheck', nickName);
  }
  if (Channel.VERSION(Channel.PF_YARROW, Channel.PF_HOBBET)) RoleData.instance.report(returning ? 3 : 2);
  if (!returning) Channel.startFun('createRole');
  Channel.startFun('loginWithServerId', roleRecord(returning));
  if (page.JPpf === 'G') Channel.startFun('kpMsgSecCheck', nickName);
  if (Channel.VERSION(Channel.PF_LUSK)) reportSigned(returning);
}

enum Entry {
  created = 0,
  returned = 1,
}

function roleRecord(returning: boolean): Record<string, unknown> {
  const { pid, nickName, level, vip, gold, power, createRoleTime } = RoleData.instance;
  const { sid, game_area } = Channel.loginVars;
  return {
    infoType: returning ? Entry.returned : Entry.created,
    roleName: nickName,
    roleId: pid,
    roleLevel: level,
    serverName: game_area,
    serverId: sid,
    createRoleTime,
    roleUpLevelTime: 0,
    partyName: '',
    vip,
    balance: gold,
    fightPower: power,
  };
}

function reportSigned(returning: boolean): void {
  const { cpgameid, veskesuid, channelid, cpguid, sid, ext, game_area } = Channel.loginVars;
  const { nickName, level, vip } = RoleData.instance;
  const role = { cpgameid, veskesuid, channelid, cpguid, rolename: nickName, serverid: sid, level, ext };
  const known = returning ? { servername: game_area, vip } : {};
  dispatch(new GetSignEvent({ ...role, ...known, new: !returning }));
}

function beginTutorial({ guide }: EnterReply): void {
  const step = Number(guide?.[FIRST_STEPS]);
  const guideId = step > 0 && step < FIRST_STEPS_COUNT ? FIRST_STEPS : 0;
  Object.assign(GuideData.instance, { guideId, guideId1: 0 });
  // Another character may have played before.
  GuideDefinition.instance.clearGuide();
  GuideDefinition.instance.initGuide(guide);
}

function openMainScreen(): void {
  dispatch(new TimeInfoEvent());
  const groups: string[] = [Constants.UI_ID_TOP_UI, Constants.UI_ID_BOTTOM_UI];
  if (!GuideData.instance.isEnd()) groups.push('guide');
  loadGroups(groups, () => openScene(Constants.SCENE_ID_MAIN));
  Common.scene.showNowScene();
}

function loadGroups([first, ...others]: string[], done: () => void): void {
  if (!first) done();
  else Common.loadManager.loadGroup(first, () => loadGroups(others, done));
}

/** Opens a scene. What is on the screen stays there until all pictures of the scene have come. */
function openScene(id: string): void {
  Common.loadManager.loadGroup(id, () => {
    showBackdrop();
    const isThere = id === Common.scene.nowSceneId;
    Common.scene.showScene(id);
    // After a lost connection the main screen is still open, and has to offer the tutorial step again.
    if (isThere) GuideData.instance.update1++;
  });
}
