/*
 * Turns taps on the buildings and signs of the valley into windows, and keeps the signs up to
 * date. A table of doors ties a sign and a building to a feature and its window, and the same
 * table drives the taps, the padlocks and the red dots. Destiny stays outside the table, because
 * it answers a tap with its own message while closed. Padlocks are set once per visit in `show`,
 * whereas `notechange` runs again whenever dots or boss counters may have changed.
 */
import { BossData, ROOM_FIGHTS } from '../../campaign/BossData';
import { bossWindows } from '../../campaign/worldboss/bossWindows';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, later } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { type Button, Component, type Parts, type Picture } from '../../engine';
import { type DotPlace, waitsAt, whenDotsMayChange } from '../../mainscreen/dots';
import { HongDianData } from '../../mainscreen/HongDianData';
import type { Figure } from '../../ui/anim/Figure';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { VipData } from '../../ui/tries/VipData';
import { openWindow } from '../../ui/window/openWindow';
import { TopUi1Module } from '../../ui/window/TopUi1Module';
import { MeiRmijingPanelSkin } from './skins';

/** ms until the signs show. The buildings come first. */
const TO_SIGNS = 440;
/** The counter of attempts at the world boss. */
const WORLD_BOSS_FIGHTS = 6;
const DESTINY_TAB = 3;

/**
 * A template handed to `lang` in place of an id. With 3 attempts left it reads 剩余3次.
 */
const FIGHTS = '剩余{1}次';
const HOURS = 1001816;
const NOT_YET = 1003529;

/**
 * One way into a challenge. Its sign and its building lead to the same window, and `fun` decides
 * whether it is open. Without a `dot`, the note on the sign stays hidden.
 */
interface Door {
  sign: Button & { bg1: Picture; note: Picture };
  building: Figure;
  fun: number;
  window: string;
  tab?: number;
  dot?: DotPlace;
}

/**
 * Merges with the class below, so that the parts of the skin are typed as its fields.
 */
export interface MeiRmijingPanel extends Parts<typeof MeiRmijingPanelSkin> {}

/** A valley with a building for each daily challenge. Signs show what waits there. */
export class MeiRmijingPanel extends Component {
  static override readonly skin = MeiRmijingPanelSkin;

  /**
   * The initializer reads parts of the skin, so `super()` must have created them by then.
   */
  private readonly doors: readonly Door[] = [
    {
      sign: this.bossBtn,
      building: this.boss,
      fun: Fun.soloBoss,
      window: Constants.UI_ID_BOSS,
      tab: 1,
      dot: 'hub.boss',
    },
    {
      sign: this.worldBossBtn,
      building: this.boss1,
      fun: Fun.worldBoss,
      window: Constants.UI_ID_BOSS,
      tab: 2,
    },
    {
      sign: this.yqdxBtn,
      building: this.jianzhu2,
      fun: Fun.duels,
      window: Constants.UI_ID_YQDX,
      dot: 'hub.duels',
    },
    {
      sign: this.towerBtn,
      building: this.jianzhu1,
      fun: Fun.tower,
      window: Constants.UI_ID_TONGQUETAI,
      dot: 'hub.tower',
    },
    {
      sign: this.mijingBtn,
      building: this.jianzhu4,
      fun: Fun.secretRealm,
      window: Constants.UI_ID_COPY,
      dot: 'hub.realm',
    },
  ];

  constructor() {
    super();
    const head = this.group1.addChild(new TopUi1Module());
    head.title.source = 'wz_json.72';
    head.goldGroup.visible = false;
    head.showBack(false);
    for (const door of this.doors)
      for (const part of [door.sign, door.building]) part.on('tap', () => this.enter(door));
    for (const part of [this.btn1, this.jianzhu3]) part.on('tap', this.playDestiny, this);
    this.backBtn.on('tap', () => Common.scene.showScene(Constants.SCENE_ID_HOME));
    // The boss counters reuse this callback, so both sources lead to the same refresh.
    const soon = whenDotsMayChange(this, this.notechange);
    hear(this, BossData.instance, ['numChange1', 'worldupdate', 'worldChangeupdate'], soon);
    hear(this, HongDianData.instance, 'iconUpdate', soon);
  }

  /** Runs at each visit. */
  show(): void {
    for (const { sign, fun } of this.doors) sign.bg1.visible = !FunVo.isOpen(fun);
    this.btn1.bg1.visible = !FunVo.isOpen(Fun.destiny);
    // The building shows the first boss that the player can fight in a room.
    this.boss.show(`boss${(BossData.instance.typeList[0] || 1) + 1}`);
    // Hidden anew at each visit, so the delay also holds when the player returns.
    this.group.visible = false;
    later(this, TO_SIGNS, () => {
      this.group.visible = true;
    });
  }

  private enter({ fun, window, tab }: Door): void {
    if (!FunVo.checkCondition(fun)) return;
    // The world boss shares this window but opens another tab, so it leaves the chosen boss alone.
    if (fun === Fun.soloBoss) BossData.instance.anNiu = BossData.instance.typeList[0];
    openWindow(window, tab);
  }

  /** Destiny is a tab in the window of the field. */
  private playDestiny(): void {
    if (FunVo.isOpen(Fun.destiny)) openWindow(Constants.UI_ID_YEWAI, DESTINY_TAB);
    else ErrorCode.addLanguage(NOT_YET);
  }

  /** Shows what waits in each building, and when the world boss comes. */
  private notechange(): void {
    for (const { sign, fun, dot } of this.doors)
      sign.note.visible = !!dot && FunVo.isOpen(fun) && waitsAt(dot);
    this.btn1.note.visible = waitsAt('hub.destiny');

    const fights = BossData.instance.getWanjNum(ROOM_FIGHTS);
    this.num.text = lang(FIGHTS, fights);
    // The plate and its text are separate parts and must be switched together.
    this.num.visible = this.img2.visible = fights > 0 && FunVo.isOpen(Fun.soloBoss);

    const isThere = BossData.instance.setNote1();
    // Attempts and hours occupy the same place below the sign, so exactly one of them shows.
    this.num0.visible = this.img1.visible = isThere;
    this.time.visible = this.img.visible = !isThere;
    this.num0.text = lang(FIGHTS, VipData.instance.getLastTime(WORLD_BOSS_FIGHTS));
    // Each window becomes a span such as 12:00-12:30, and three spaces separate the spans.
    const hours = bossWindows().map((window) => window.join('-'));
    this.time.text = `${lang(HOURS)}${hours.join('   ')}`;
  }
}
