import { BattleDefinition, type BattleVo, PlaceKind } from '../campaign/BattleDefinition';
import { Channel } from '../core/boot/Channel';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { watched } from '../core/mvc/Data';
import { offerPanel, panel } from '../core/panels';
import { Condition, measure } from '../core/tables/FunVo';
import { initObject } from '../core/tables/record';
import { NO_GOLD } from '../core/text/errorTexts';
import { midnightOf } from '../core/time/serverDay';
import { serverNow } from '../core/time/serverNow';
import { TimeUtil } from '../core/time/TimeUtil';
import { DAY, MINUTE, SECOND } from '../core/time/units';
import { only } from '../core/util/only';
import { storage } from '../core/util/storage';
import { after } from '../engine';
import { HeroListData } from './HeroListData';
import { HeroVo } from './HeroVo';

const LAST_STAGE = 800;
/** Key in the local storage: the weekday on which the player's power was last reported. */
const POWER_MEMO = 'vesklogintime';

/** One flag for each event page: true until the player has looked at it today. It lights the page's red dot. */
export type DayFlag =
  | `isTrue${'' | 1 | 2 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16 | 17 | 18 | 19 | 20}`
  | `isTrue${21 | 22 | 23 | 24 | 25 | 26 | 27 | 28 | 29 | 30 | 31 | 32 | 33 | 34 | 35}`
  | `isTrue5${'v1' | 'v2' | 'v3'}`;

declare module '../core/panels' {
  interface LazyPanels {
    /** `before`: the player's level before the rise. */
    RoleLvPanel: { show(level: number, before: number): void };
  }
}

export interface RoleData extends Partial<Record<DayFlag, boolean>> {}

/** Whose hero the hero screens show. */
export enum HeroView {
  own = 1,
  /** Another player's hero. */
  foreign = 2,
  /** A hero at its best, whether or not the player owns it. */
  preview = 3,
}

/** The tabs of the hero window. */
export enum HeroTab {
  level = 0,
  equipment = 1,
  weapon = 2,
  lifeStars = 3,
}

/**
 * The player: identity, possessions and progress. A currency's field is named after its goods code, so that the
 * server's goods lists find it.
 */
export class RoleData extends HeroListData {
  static get instance(): RoleData {
    return only(RoleData);
  }

  /** A new login keeps what the phone app has sent, and which event pages were looked at today. */
  protected override outlives(field: string): boolean {
    return field === 'bind' || /^isTrue\d*(v\d)?$/.test(field);
  }

  // Identity

  pid?: string | number;
  /** The figure that the player chose when creating the character. */
  roleid?: number;
  @watched nickName = '';
  @watched pictureId = 0;
  @watched titleId = 0;
  @watched officialId = 0;
  /** When the character was created, in seconds like `oppenServerTime`. */
  createRoleTime = 0;
  oppenServerTime = 0;
  /** The account's token, for the requests that enter the game. */
  token?: string;
  /** Whether the account is bound (Japanese edition). */
  bind = false;

  // Progress

  get level(): number {
    return this._level;
  }
  set level(told: number) {
    // The server sometimes sends numbers as text.
    const value = Number(told);
    if (this._level > 0 && value !== this._level) this.levelChanged(value);
    this.changeValue('level', '_level', value);
  }
  private _level = 0;

  @watched exp = 0;

  get vip(): number {
    return this._vip;
  }
  set vip(told: number) {
    const value = Number(told);
    if (this._vip > 0 && value !== this._vip) Channel.startFun('getNativeFun', `achievedVipLevel_${value}`);
    this.changeValue('vip', '_vip', value);
  }
  private _vip = 0;

  /** The next campaign stage to fight. */
  get dungeonId(): number {
    return this._dungeonId;
  }
  set dungeonId(value: number) {
    const stage = Math.min(value, this.maxdungeonId);
    const vo = BattleDefinition.instance.list[stage];
    this.nowBattleVo = vo;
    this.nowStrongHold = vo?.stronghold_id;
    this.nowChapterId = vo?.chapter_id ?? 0;
    this.changeValue('dungeonId', '_dungeonId', stage);
    this.update++;
  }
  private _dungeonId = 0;
  nowBattleVo?: BattleVo;
  nowStrongHold?: number;
  nowChapterId = 0;
  readonly maxdungeonId = LAST_STAGE;
  /** Wins at the gate of the current stage. */
  @watched passCnt = 0;
  /** Whether the campaign goes on fighting by itself. */
  @watched autoFight = false;

  // Possessions

  @watched gold = 0;
  @watched copper = 0;
  @watched hero_exp = 0;
  @watched hero_soul = 0;
  @watched iron = 0;
  @watched arrow = 0;
  @watched renown = 0;
  @watched lord_points = 0;
  @watched hero_point = 0;
  @watched gongxun = 0;
  @watched star_point = 0;
  @watched stardust = 0;
  @watched active = 0;
  @watched achieve = 0;
  @watched ms_medal = 0;
  @watched dragon_coin = 0;
  @watched skin_ticket = 0;
  @watched market_ticket = 0;
  @watched market_material = 0;
  @watched market_point = 0;
  @watched recharge_amount = 0;
  @watched friendly = 0;
  @watched skin_ticket_s = 0;
  @watched prestige = 0;
  @watched hd_xuyuan = 0;
  @watched hd_paozhang1 = 0;
  @watched hd_paozhang2 = 0;
  @watched hd_paozhang3 = 0;
  @watched woods = 0;
  @watched stones = 0;
  @watched clothes = 0;
  @watched heart = 0;
  @watched trial_point = 0;

  get zbg_exp(): number {
    return this._zbg_exp;
  }
  set zbg_exp(value: number) {
    this.zbg_add = value - this._zbg_exp;
    this.changeValue('zbg_exp', '_zbg_exp', value);
  }
  private _zbg_exp = 0;
  /** The last change of `zbg_exp`. */
  zbg_add = 0;

  // Idle rewards

  offlineReward = '';
  /** How many seconds the idle chest had been filling when the server last sent it, and when that was. */
  offlineTime = 0;
  offlineTold = 0;
  /** The reward and the time in ms, for the summary that welcomes the player back. */
  offlineReward1 = '';
  offlineTime1 = 0;
  /** Whether the idle popup plays its opening animation. It does so once. */
  fristBol = false;
  @watched rewardChange1 = 0;

  // Shared by the hero screens

  /** Whether the banner for gains of power stays hidden. */
  powerChangeBol = false;
  /** Whether the hero speaks when the hero window shows it next. */
  fristBol2 = false;
  /** Attack, defence and health after awakening, as the server has calculated them. */
  effect: number[] = [];
  /** The hero with its next star, as the server has calculated it. */
  starList: HeroVo[] = [];
  /** Attack, defence and health before the last new star. */
  starList1: readonly number[] = [];
  /** The slot that has just changed, and the hero it belongs to. */
  curUpType = 0;
  curUpHero = 0;
  @watched curUpTypeChange = 0;
  /** Makes the hero's page flash a slot that has changed, if the page is open. Slots count from 1. */
  flash(hero: number, slot: number): void {
    this.curUpHero = hero;
    this.curUpType = slot;
    this.curUpTypeChange++;
  }
  /** The hero chosen on the equipment screen. */
  selectPid = 0;

  /** The x at which the main screen's landscape starts. */
  mapPos = 0;

  // Counters

  /**
   * The hero that was raised last. `effchange`, `effupdate1`, `effupdate2` and `awakenupdate` are about that hero.
   * The player may look at another one by now.
   */
  raised = 0;
  /** Both rise when a hero gained levels or had a breakthrough. */
  @watched effupdate = 0;
  @watched effchange = 0;
  /** Rises when a hero gained a star. */
  @watched effupdate1 = 0;
  /** Makes the level page flash the hero's experience bar. */
  @watched effupdate2 = 0;
  /** Rises when a hero has awakened. */
  @watched awakenupdate = 0;
  /** Rises when the server has sent what awakening would bring, see `effect`. */
  @watched awakenupdate1 = 0;
  /** Rises when the player has returned to the main screen. */
  @watched isTrueupdate = 0;
  /** Rises when items that heroes may need were gained or spent. */
  @watched noteChange = 0;
  /** Rises when the bag has changed. */
  @watched noteChange1 = 0;

  /** The day since the character was created, counted from 1. */
  get loginDay(): number {
    return Math.ceil((secondsSince(this.createRoleTime) * SECOND) / DAY);
  }

  /** The day since the server opened, counted from 1. */
  get openDay(): number {
    return Math.ceil((this.getMvcTime * SECOND) / DAY);
  }

  /** Seconds since the midnight before the server opened. */
  get getMvcTime(): number {
    return secondsSince(this.oppenServerTime);
  }

  /** Whether the campaign has no further stage. */
  get isMaxDungeonId(): boolean {
    return !this.nowBattleVo?.follow_id;
  }

  get isMaxChapterId(): boolean {
    return !BattleDefinition.instance.list1[PlaceKind.chapter]?.[this.nowChapterId + 1];
  }

  /** Whether the player has enough gold. If not, a message says so. */
  isGoldEnough(amount: number): boolean {
    if (amount <= this.gold) return true;
    panel('ErrorCode')?.addCode(NO_GOLD);
    return false;
  }

  /** The power of all heroes together. It also goes into the login variables for the phone app. */
  override get power(): number {
    return this._power;
  }
  override set power(value: number) {
    Object.assign(Channel.loginVars, { zdl: value, score: value });
    this.changeValue('power', '_power', value);
  }
  private _power = 0;

  protected override makeHero(fields: Partial<HeroVo>): HeroVo {
    const hero = new HeroVo();
    initObject(hero, fields);
    return hero;
  }

  override setFightList(): void {
    super.setFightList();
    reportPower(this.power);
  }

  /**
   * Reports the player to the phone apps of some channels. `type` says why: 1 a server was chosen, 2 a character was
   * made, 3 the player has entered the game, 4 the level or the name is new.
   */
  report(type: number): void {
    const { sid, game_area, zdl, uid } = Channel.loginVars;
    const createdAt = this.createRoleTime * 1000;
    if (Channel.VERSION(Channel.PF_YARROW)) {
      Channel.startFun('reportRoleStatus', {
        datatype: type,
        serverid: sid,
        servername: game_area,
        roleid: this.pid,
        rolename: this.nickName,
        rolelevel: this.level,
        fightvalue: zdl,
        moneynum: this.gold,
        rolecreatetime: createdAt,
      });
    } else if (Channel.VERSION(Channel.PF_HOBBET)) {
      Channel.startFun('reportRoleStatus', {
        isCreateRole: type === 2,
        uid,
        serverId: sid,
        serverName: game_area,
        userRoleId: this.pid,
        userRoleBalance: this.gold,
        vipLevel: this.vip,
        userRoleName: this.nickName,
        userRoleLevel: this.level,
        partyId: sid,
        partyName: game_area,
        moneynum: this.gold,
        roleCreateTime: createdAt,
        gameRoleGender: this.roleid,
        gameRolePower: this.power,
      });
    }
  }

  private levelChanged(level: number): void {
    if (Channel.VERSION(Channel.PF_TARN, Channel.PF_TARN_PLUME)) {
      Object.assign(Channel.loginVars, { role_level: level, level });
      Channel.startFun('levelUpLog');
    } else if (Channel.VERSION(Channel.PF_YARROW, Channel.PF_HOBBET)) this.report(4);
    Channel.startFun('achievedLevel', level);
    const age = serverNow() - this.createRoleTime * SECOND;
    if (level === 100 && age < 7 * DAY) Channel.startFun('getNativeFun', 'customevent_d7retentionHigh');
    else if (level === 25 && Channel.VERSION(Channel.PF_CALDER) && age <= 30 * MINUTE)
      Channel.startFun('getNativeFun', 'customevent_min_30_level_reached');
    if (level === 40 || level === 55) Channel.startFun('getNativeFun', `levelup_${level}`);
    const before = this._level;
    if (level > before && Common.scene.nowSceneId !== Constants.SCENE_ID_WAR)
      after(1000, () => offerPanel('RoleLvPanel', (panel) => panel.show(level, before)));
  }
}

/** Reports the player's power to the phone app once a day, in units of ten thousand. */
function reportPower(power: number): void {
  const value = Math.floor(power / 10000);
  const today = TimeUtil.getTimeString();
  if (value < 1 || storage.get(POWER_MEMO) === today) return;
  Channel.startFun('veskupload', [{ key: 'power', value: String(value) }]);
  storage.set(POWER_MEMO, today);
}

/** Seconds since the midnight before the given time. */
function secondsSince(seconds: number): number {
  return (serverNow() - midnightOf(seconds * SECOND)) / SECOND;
}

measure(Condition.level, () => RoleData.instance.level);
measure(Condition.vip, () => RoleData.instance.vip);
measure(Condition.stage, () => RoleData.instance.dungeonId - 1);
measure(Condition.day, () => RoleData.instance.openDay);
