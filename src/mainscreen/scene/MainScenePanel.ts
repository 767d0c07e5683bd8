import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { BattleData } from '../../campaign/BattleData';
import { BossData } from '../../campaign/BossData';
import { BossChaxEvent, BossWordInfoEvent } from '../../campaign/BossEvents';
import { prepareStage } from '../../campaign/fightStage';
import { Main } from '../../core/boot/Main';
import { isDacePfWidth, page } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { BindUtil } from '../../core/mvc/BindUtil';
import { everySecond, hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { LoginData } from '../../core/net/LoginData';
import { offerPanel, panel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import {
  after,
  Component,
  cancel,
  type DisplayObject,
  group,
  image,
  type List,
  make,
  type Parts,
} from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { LiaoTianData } from '../../social/chat/LiaoTianData';
import { openChat } from '../../social/chat/openChat';
import { GongGaoData } from '../../social/notice/GongGaoData';
import { TargetData } from '../../tasks/TargetData';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { MovieClip } from '../../ui/anim/MovieClip';
import { ceiling } from '../../ui/kit';
import { whenBackOn } from '../../ui/popups/Popup';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { Module } from '../../ui/window/Module';
import { openWindow } from '../../ui/window/openWindow';
import { TopIconData, type TopVo } from '../bars/TopIconData';
import { TopIconRender1 } from '../bars/TopIconRender1';
import { waitsAt, whenDotsMayChange } from '../dots';
import { GuideData } from '../guide/GuideData';
import { tutorial } from '../guide/tutorial';
import { HongDianData } from '../HongDianData';
import { idleSeconds } from '../idle/hour';
import { OffLineRewardEvent2 } from '../idle/IdleEvents';
import { QuickFightPanel } from '../idle/QuickFightPanel';
import { postSystemLine, showBroadcast } from './chatLines';
import { CHESTS, chestKind } from './chest';
import { IdleFight } from './IdleFight';
import { Landscape } from './Landscape';
import { LordTips } from './LordTips';
import { askAll } from './queries';
import { MainScenePanelSkin } from './skins';
import { announceFunctions, currentStage, fightNext, fightsOn, offerTutorials, stageWon } from './stage';

/** Stages up to which a hand shows where to fight on. */
const HAND_UP_TO = 40;
const HAND_AFTER = 6000;
const NEXT_BATTLE = 360;
const NO_EVENTS = 100225;
/** The newest line of the chat stands over the chat's sign, and ends before the chest. */
const TICKER = { x: 8, above: 50, width: 316 };
/** Icons of the event column that fit. */
const COLUMN = 4;

const ROAD = 652;
/** What a low screen cuts off the sky. */
const LOW = { scene: 50, panel: 126 };

declare module '../../core/panels' {
  interface LazyPanels {
    /** One line with the newest of the chat. */
    LiaoTianWordPanel: DisplayObject & { show(): void; narrow(width: number): void };
  }
}

const isHere = () => Common.scene.nowSceneId === Constants.SCENE_ID_MAIN;

export interface MainScenePanel extends Parts<typeof MainScenePanelSkin> {}

/**
 * The lord on the road, the chest that fills while the heroes fight, and the way into the campaign. What the
 * features must learn from the server at the start is asked for here.
 */
export class MainScenePanel extends Component {
  static override readonly skin = MainScenePanelSkin;

  declare list: List<TopVo>;
  readonly downBtn = new MovieClip('shangfanye');
  eft2: FrameMovieClip | undefined;
  fightGuide: MovieClip | undefined;
  /** Timeouts: of the next battle, of the hand, of the question about the world boss. */
  tid = 0;
  tid1 = 0;
  private bossQuestion = 0;

  private readonly land: Landscape;
  private readonly tips: LordTips;
  private readonly fight = new IdleFight(this.chest);

  constructor() {
    super();
    this.land = new Landscape([this.map1, this.map2], [this.map3, this.map4]);
    // He lets the tutorial finish.
    this.tips = new LordTips(this.lord, () => isOnTheRoad() && !GuideData.instance.isTrue);
    this.fight.y = ROAD;
    this.mapGroup.addChildAt(this.fight, 0);
  }

  protected override childrenCreated(): void {
    if (isDacePfWidth()) this.moveIn();
    this.btn3.visible = false;
    this.btn9.visible = Main.showChat();
    this.ssBtn.visible = false;
    this.zhdBtn.visible = false;
    offerPanel('LiaoTianWordPanel', (lines) => {
      AutoUtil.add(lines, this, TICKER.x, this.btn9.y - TICKER.above);
      lines.narrow(TICKER.width);
      lines.show();
    });
    this.buildColumn();
    this.bindTaps();
    this.followState();
    this.followWorld();
    whenDotsMayChange(this, this.showNotes);
    this.showPay();
    this.begin();
    if (Main.VERSION(Main.PF_TARN)) Main.startFun('arriveFirstSceneLog');
    const { stageWidth: width, stageHeight: height } = Common;
    const backdrop = make(
      group({ visible: false }, { room: image('bg2_jpg', { width, height }), roof: ceiling() }),
    );
    Common.scene.backdrop?.detach();
    Common.scene.backdrop = Common.stage.addChildAt(backdrop, 0);
  }

  /** A low screen shows less of the sky, and what hangs there stands below it. */
  private moveIn(): void {
    this.y = -LOW.panel;
    for (const part of [this.btn0, this.btn4, this.payBtn, this.bar]) part.y += LOW.scene + LOW.panel;
  }

  /** A player has come into the game. */
  private begin(): void {
    askQuietly(offered('beginnings'));
    after(850, this.homeNote, this);
  }

  private bindTaps(): void {
    const actions: [DisplayObject, () => void][] = [
      [this.chest, openChest],
      [this.fireBtn, openCampaign],
      [this.btn0, openEvents],
      [this.btn1, () => open(Constants.UI_ID_FRIEND, Fun.friends)],
      [this.btn2, () => open(Constants.UI_ID_EMAIL, Fun.mail)],
      [this.btn3, openQuickFight],
      [this.btn4, openNews],
      [this.btn9, () => FunVo.checkCondition(Fun.chat) && openChat()],
      [this.downBtn, () => this.scrollColumn()],
      [this.payBtn, topUp],
      [this.ssBtn, () => panel('Consoles')?.show()],
      [this.dashboard, () => Main.startFun('getNativeFun', 'dashboard')],
    ];
    for (const [part, act] of actions) part.on('tap', act);
    onRecordTap(this.list, (icon: TopVo) => TopIconData.instance.onTap(icon));
  }

  /** What `show` draws at each showing is drawn again when it changes. */
  private followState(): void {
    const role = RoleData.instance;
    const icons = TopIconData.instance;
    const guide = GuideData.instance;
    hear(this, role, 'dungeonId', this.dungeonId);
    hear(this, ActivityData.instance, 'update', this.dungeonId);
    hear(this, role, 'rewardChange1', this.boxreward1);
    everySecond(this, this.boxreward1);
    hear(this, role, 'pictureId', this.pictureChange);
    hear(this, role, 'isTrueupdate', () => this.tips.restart());
    hear(this, LoginData.instance, 'isTrueupdate1', this.showTween);
    hear(this, guide, 'isTrueupdate', this.Chaangeupdate1);
    hear(this, guide, 'update1', this.showGuide);
    watch(this, icons, 'listUpdate3', this.columnChange);
    hear(this, icons, 'listUpdate4', this.columnNotes);
  }

  /** This goes on wherever the player is. */
  private followWorld(): void {
    const { bindSetter } = BindUtil;
    bindSetter(showBroadcast, LiaoTianData.instance, 'chuanwenUpdate');
    bindSetter(postSystemLine, LiaoTianData.instance, 'timeChange');
    bindSetter(announceFunctions, GuideData.instance, 'update');
    bindSetter(this.begin, LoginData.instance, 'entered', this);
    bindSetter(this.homeNote, LoginData.instance, 'updateInfo', this);
    bindSetter(this.iconUpdate, HongDianData.instance, 'iconUpdate', this, true);
  }

  /** Runs on every showing of the scene. What features do then are the `arrivals` of each `feature.ts`. */
  show(): void {
    this.Chaangeupdate1();
    this.tips.restart();
    this.showTween();
    noticeProgress();
    this.dungeonId();
    this.pictureChange();
    this.iconUpdate();
    if (FunVo.isOpen(Fun.soloBoss)) askQuietly([askBosses]);
    if (TargetData.instance.areaChange) {
      // The campaign's window shows the new chapter, and goes on from there.
      Module.curIdx = 0;
      RoleData.instance.autoFight = false;
      return;
    }
    stageWon();
    this.showGuide();
    askQuietly(offered('arrivals'));
  }

  destroy(): void {}

  /** Lets all features learn their state: the `queries` of each `feature.ts`. */
  homeNote(): void {
    askAll();
  }

  // The road

  /** The land begins to pass, and the heroes to fight, as soon as idling is worth something. */
  showTween(): void {
    this.land.stop();
    this.fight.stop();
    if (!isOnTheRoad()) return;
    const role = RoleData.instance;
    role.mapPos = Math.floor(3 * Math.random());
    this.land.start(role.mapPos);
    this.fight.start();
  }

  pictureChange(): void {
    this.lord.show(AutoUtil.getMovieClipLH(RoleData.instance.pictureId));
  }

  /** The chest shows how much waits in it, and fills before the player's eyes. */
  boxreward1(): void {
    const open = FunVo.isOpen(Fun.idleRewards);
    this.chest.show(open ? CHESTS[chestKind(idleSeconds())] : '');
  }

  // Red dots and events

  private showNotes(): void {
    TopIconData.instance.refresh('main');
    const news = GongGaoData.instance;
    this.btn4.visible = news.bol && FunVo.isOpen(Fun.notices);
    this.btn4.note.visible = waitsAt('main.news');
    this.btn9.note.visible = waitsAt('main.chat');
    this.btn2.note.visible = waitsAt('main.mail');
    this.btn1.note.visible = waitsAt('main.friends');
  }

  private buildColumn(): void {
    this.list.cellClass = TopIconRender1;
    this.list.touchEnabled = false;
    AutoUtil.setList(this.list, { type: 1, vgap: -8 }, [], this.bar);
    Object.assign(this.downBtn, { scaleX: 0.7, scaleY: -0.7 });
    AutoUtil.add(this.downBtn, this, 592, this.bar.y + 394);
  }

  private columnChange(): void {
    this.columnNotes();
    const { length } = TopIconData.instance.list3;
    this.downBtn.visible = length > COLUMN;
    if (length > 0 && !Main.is_sh) {
      this.eft2 ??= new FrameMovieClip('shanguang03', undefined, -1);
      AutoUtil.add(this.eft2, this, 592, this.bar.y + 40);
    } else AutoUtil.remove(this.eft2);
  }

  private columnNotes(): void {
    showRecords(this.list, TopIconData.instance.list3);
  }

  /** The world boss has come, or is gone. */
  iconUpdate(): void {
    const boss = BossData.instance;
    const isThere = boss.setNote1();
    const shown = isThere && FunVo.isOpen(Fun.worldBoss);
    if (shown && boss.bossBol) {
      GetGameTishiPanel.instance.show(0, 0);
      // In a battle he is not told: that waits until he is back.
      if (boss.bossBol) return;
      cancel(this.bossQuestion);
      this.bossQuestion = after(300, () => dispatch(new BossWordInfoEvent(true)));
    } else if (!isThere) boss.bossBol = true;
  }

  private showPay(): void {
    this.dashboard.visible = Main.is_YN && !page.isH5;
    this.payBtn.visible = Main.is_YN;
    this.age.visible = Main.is_YN;
    if (Main.is_YN)
      watch(this, RoleData.instance, 'recharge_amount', (amount) => {
        this.payBtn.label = amount;
      });
  }

  // The campaign

  /** The player has another stage to fight next. */
  dungeonId(): void {
    QuickFightPanel.setRate();
    const stage = currentStage();
    if (!stage) return;
    // After the last stage of all comes one that nobody can fight.
    const number = stage.id - (RoleData.instance.isMaxDungeonId ? 1 : 0);
    this.fireNum.text = `${lang(1008709)} ${number}`;
    if (!fightsOn(stage)) return;
    cancel(this.tid);
    const tid = later(this, NEXT_BATTLE, () => {
      // News may begin another wait while this one lasts.
      const ifLast = (then: () => void) => () => tid === this.tid && then();
      whenBackOn(Constants.SCENE_ID_MAIN, ifLast(fightNext), ifLast(stopFighting));
    });
    this.tid = tid;
  }

  Chaangeupdate1(): void {
    cancel(this.tid1);
    AutoUtil.remove(this.fightGuide);
    if (needsHand()) this.tid1 = later(this, HAND_AFTER, this.Chaangeupdate);
  }

  Chaangeupdate(): void {
    cancel(this.tid1);
    if (needsHand()) this.passCnt();
  }

  /** A hand shows where to fight on. */
  passCnt(): void {
    const role = RoleData.instance;
    const stage = role.nowBattleVo;
    if (!this.stage || !stage) return;
    role.passCnt = Math.min(role.passCnt, stage.times);
    this.fightGuide ??= Object.assign(new MovieClip('yindaoshou'), { touchEnabled: false });
    AutoUtil.add(this.fightGuide, this, this.fireBtn.x + 57, this.fireBtn.y + 56);
  }

  showGuide(): void {
    tutorial.did('main.open');
    // From a won stage the way leads on to the campaign: there a tutorial would point at nothing.
    after(0, () => whenBackOn(Constants.SCENE_ID_MAIN, offerTutorials));
  }

  private scrollColumn(): void {
    const last = 88 * (TopIconData.instance.list3.length - 3);
    AutoUtil.setListYd(this.bar, 0, this.bar.scrollV + 50, 200, last);
  }
}

/** He looks at something else: the next battle must not come over it later either. */
function stopFighting(): void {
  RoleData.instance.autoFight = false;
}

/** The player has only come here: he reads nothing of it when the server refuses. */
function askQuietly(all: readonly (() => void)[]): void {
  Common.service.quietly(() => {
    for (const ask of all) ask();
  });
}

function askBosses(): void {
  dispatch(new BossChaxEvent(BossData.instance.anNiu ?? 1));
}

function openChest(): void {
  dispatch(new OffLineRewardEvent2());
}

function openQuickFight(): void {
  if (FunVo.checkCondition(Fun.speedUp)) QuickFightPanel.instance.show();
}

function openCampaign(): void {
  tutorial.did('main.campaign');
  BattleData.instance.toId = RoleData.instance.nowChapterId;
  if (offered('windows')[Constants.UI_ID_BATTLE]) Common.ui.showUI(Constants.UI_ID_BATTLE);
  else if (currentStage()) prepareStage();
}

/** Opens a window on its first tab, if its function is open. */
function open(id: string, gate = 0): void {
  if (!FunVo.checkCondition(gate)) return;
  openWindow(id);
}

function openEvents(): void {
  if (TimeHdData.instance.getDelAll()) panel('ErrorCode')?.addCode(NO_EVENTS);
  else open(Constants.UI_ID_TIMEHUODONG);
}

function openNews(): void {
  GongGaoData.instance.rewardbol = false;
  open(Constants.UI_ID_GONGGAO);
}

function topUp(): void {
  ShopData.instance.buyId = 0;
  Main.pay();
}

/** On the main screen, with the idle rewards open. */
function isOnTheRoad(): boolean {
  return isHere() && FunVo.isOpen(Fun.idleRewards);
}

function needsHand(): boolean {
  return isHere() && !GuideData.instance.isTrue && RoleData.instance.dungeonId <= HAND_UP_TO;
}

/** A level or a stage reached since the last time may have opened functions: looks for them in a moment. */
function noticeProgress(): void {
  const guide = GuideData.instance;
  const { level, dungeonId } = RoleData.instance;
  if (guide.level >= level && guide.dungeonId >= dungeonId) return;
  after(100, () => guide.update++);
}
