/*
 * Shows one chapter at a time and turns taps on its strongholds, rewards and build slots into
 * events or popups. The current chapter is kept in BattleData.nowId, not here. A turn sets it at
 * once and asks the server for the chapter's data, but the screen changes only when the files have
 * loaded. Until then draw() holds back, so updates that arrive early do no harm. Later updates of
 * BattleData redraw the whole screen.
 */
import { spinUntil } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { FunDefinition } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { Component, type Container, closest, type Parts, type TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { OffLineRewardEvent2 } from '../../mainscreen/idle/IdleEvents';
import { openFund } from '../../shop/vip/openFund';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { clipFiles, fetchFirst, loadAll } from '../../ui/anim/loadAll';
import { thingsOf } from '../../ui/cells/things';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { BattleData, type BuildSlot, type ChapterInfo, isBusy } from '../BattleData';
import {
  BattleChaXEvent,
  BattleDrawEvent,
  BattleLbEvent,
  BattleRewardEvent,
  BattleRewardEvent1,
} from '../BattleEvents';
import { ChapterDefinition, type ChapterVo } from '../ChapterDefinition';
import { Hold } from '../HoldVo';
import { BattleGksPanel } from '../map/BattleGksPanel';
import { TotalRewardPanel } from '../map/TotalRewardPanel';
import type { StrongholdVo } from '../StrongholdDefinition';
import { BattleHousePanel } from './BattleHousePanel';
import { BattleLbPanel } from './BattleLbPanel';
import { BattleMangerPanel } from './BattleMangerPanel';
import { BattleStrongHoldRender, BOUGHT } from './BattleStrongHoldRender';
import { DevelopmentRender } from './DevelopmentRender';
import { bubblePlace, POINTS } from './points';
import { StoreBar } from './StoreBar';
import { lookOf, StrongHoldRender } from './StrongHoldRender';
import { BattleStrongHoldPanelSkin } from './skins';

/**
 * Distance from the corner of a stronghold's cell to the point where the stronghold stands.
 */
const HALF = 75;
/** Height of the header. Bubbles stay below it. */
const TOP = 120;
/**
 * Width of the development bar when it is full.
 */
const BAR = 496;
const REWARDS = 5;

const DEVELOPMENT = 1008713;
const NOT_YET = 1008724;
const LEVEL_TOO_LOW = 1008731;
const GIFTS = 1008740;

/** The ids of the functions that open the build slots follow this one. */
const SLOT_FUNCTIONS = 189;
const FUND = 270;

/**
 * The picture is chosen by the chapter's pic, so chapters with the same pic share one land.
 */
const landOf = ({ pic }: ChapterInfo) => `269_bgs${pic}_jpg`;

/** Files of a chapter's land and of its strongholds. They load together, or the strongholds would float. */
function filesOf(chapterId: number): string[] {
  const city = BattleData.instance.addNullCity(chapterId);
  return [landOf(city), ...city.strongholds.map(lookOf).flatMap(clipFiles)];
}

/** Loads the files that a chapter needs to open. */
export const fetchChapter = (chapterId: number) => fetchFirst(...filesOf(chapterId));

export interface BattleStrongHoldPanel extends Parts<typeof BattleStrongHoldPanelSkin> {}

/** A chapter of the campaign, with strongholds to take and the player's buildings on those that are taken. */
export class BattleStrongHoldPanel extends Component {
  static override readonly skin = BattleStrongHoldPanelSkin;

  static get instance(): BattleStrongHoldPanel {
    return only(BattleStrongHoldPanel);
  }

  /** The chapter whose land has loaded. */
  private landed = 0;
  /**
   * Six cells are made once and used again for each chapter. The initializer runs right after
   * super(), so group1 must exist by then.
   */
  private readonly holds = Array.from({ length: 6 }, () => this.group1.addChild(new StrongHoldRender()));

  constructor() {
    super();
    // Takes the index of bar0, which moves up by one, so the store bar lies directly beneath it.
    this.addChildAt(Object.assign(new StoreBar(), { x: 10, y: 60 }), this.children.indexOf(this.bar0));
    this.list0.cellClass = BattleStrongHoldRender;
    this.list.cellClass = DevelopmentRender;
    this.bindTaps();
    const data = BattleData.instance;
    watch(this, data, 'update', this.draw);
    // The hand waits until the tutorial has ended.
    watch(this, GuideData.instance, 'isTrueupdate', () => {
      for (const hold of this.holds) hold.showHand();
    });
    watch(this, data, 'noteChange', () => {
      this.btn2.note.visible = data.note;
    });
    // Raised when BattleHousePanel closes with effects still waiting.
    hear(this, data, 'effChange1', () => {
      for (const hold of this.holds) hold.showEff();
    });
  }

  private bindTaps(): void {
    // One listener serves all the strongholds, and onHold finds out which one was hit.
    this.group1.on('tap', this.onHold, this);
    onRecordTap(this.list, this.onReward, this);
    onRecordTap(this.list0, this.onSlot, this);
    this.leftBtn.on('tap', () => this.turn(ChapterDefinition.instance.lastId(this.chapter)));
    this.rightBtn.on('tap', () => this.turn(ChapterDefinition.instance.nextId(this.chapter)));
    this.lbBtn.on('tap', () => BattleLbPanel.instance.show());
    this.backBtn.on('tap', this.leave, this);
    // Only takes this screen off the map beneath it, whereas backBtn leaves the campaign
    // altogether.
    this.backBtn0.on('tap', () => this.detach());
    this.btn0.on('tap', () => BattleMangerPanel.instance.show((id) => this.turn(id)));
    this.btn1.on('tap', () => {
      // Makes the panel show its plain button instead of the one that leads back to the idle
      // rewards.
      BattleData.instance.panpelBol = false;
      TotalRewardPanel.instance.show();
    });
    this.btn2.on('tap', () => dispatch(new OffLineRewardEvent2()));
  }

  private get chapter(): number {
    return BattleData.instance.nowId;
  }

  /** Opens a chapter over the map. */
  show(chapterId: number, map: Container): void {
    // The screen joins the map only after loading, so the player keeps seeing the map until the
    // chapter is complete.
    this.turn(chapterId, () => {
      map.addChild(this);
      tutorial.did('campaign.chapter');
    });
  }

  /** Goes to a chapter as soon as its land and its strongholds have loaded. */
  private turn(chapterId: number, open = () => {}): void {
    // The search for a neighbour gives no positive id at either end of the chapters, and such a
    // turn is ignored.
    if (chapterId <= 0) return;
    const data = BattleData.instance;
    // Set before loading starts. From here on it differs from landed, which stops draw() from
    // mixing the new chapter's data with the old land.
    data.nowId = chapterId;
    dispatch(new BattleLbEvent());
    dispatch(new BattleChaXEvent({ chapterId }));
    spinUntil((done) => {
      const arrived = () => {
        // Comes before the check below, so the spinner also ends for a chapter that is no longer
        // wanted.
        done();
        // If the player turns to chapter 3 and then to 4, the files of 3 may arrive when nowId is
        // already 4. They must not open the wrong chapter.
        if (data.nowId !== chapterId) return;
        // Must precede the draw, which compares it with the current chapter.
        this.landed = chapterId;
        open();
        this.draw();
      };
      loadAll(filesOf(chapterId), arrived, true);
    });
  }

  private leave(): void {
    tutorial.did('campaign.back');
    Common.ui.hideUI(Constants.UI_ID_BATTLE);
  }

  private draw(): void {
    const data = BattleData.instance;
    if (this.landed !== this.chapter) return;
    const city = data.addNullCity(this.chapter);
    this.title.text = city.name;
    this.ground.source = this.below.source = landOf(city);
    this.drawHolds(city);
    this.drawArrows();
    this.drawRewards(city);
    showRecords(
      this.list0,
      data.jianzhuList.map((slot, i) => [i + 1, slot]),
    );
    const { prices, count } = data.packs;
    // Packs left and packs in all: 2 prices out of 3 packs give 2/3.
    this.lbBtn.label = `${lang(GIFTS)} ${prices.length}/${count}`;
    // Grey shows that nothing is left, but the button still opens the panel.
    this.lbBtn.face.grey = prices.length === 0;
    this.lbBtn.noteLb.visible = prices.length > 0;
  }

  /** Places the strongholds. They stay hidden until the server has sent their state. */
  private drawHolds({ strongholds, pic }: ChapterInfo): void {
    const { isKnown } = BattleData.instance;
    // A pic without points puts its cells at 0, 0 instead of failing.
    const points = POINTS[pic] ?? [];
    this.holds.forEach((cell, i) => {
      const [x, y] = points[i] ?? [0, 0];
      // Cells beyond the chapter's strongholds are hidden, as are all of them while the state is
      // unknown.
      cell.visible = isKnown && i < strongholds.length;
      cell.x = x - HALF;
      cell.y = y - HALF;
      const [left, top] = bubblePlace(points, i);
      // The bubble is placed relative to its cell. For a cell at y 40 its top is at least 80,
      // which is 120 on the screen.
      cell.hang(left, Math.max(top, TOP - cell.y));
      cell.data = strongholds[i];
    });
  }

  private drawArrows(): void {
    const chapters = ChapterDefinition.instance;
    const data = BattleData.instance;
    this.leftBtn.visible = chapters.lastId(this.chapter) > 0;
    this.rightBtn.visible = chapters.nextId(this.chapter) > 0;
    this.leftBtn.note0.visible = data.getNote(this.chapter, false);
    this.rightBtn.note1.visible = data.getNote(this.chapter, true);
  }

  private drawRewards(city: ChapterInfo): void {
    const rewards = ChapterDefinition.instance.getVos(city.chapter).slice(0, REWARDS);
    // The last reward shown sets the full length of the bar, so a development of 30 out of 120
    // gives a quarter of 496, that is 124.
    const most = rewards.slice(-1)[0]?.level ?? 0;
    const development = city.getFazhandu();
    showRecords(this.list, rewards);
    this.list.refresh();
    this.fzd.text = `${lang(DEVELOPMENT)}\n${development}/${most}`;
    // Without rewards the bar is empty, which also avoids a division by zero. Development beyond
    // the last reward does not make it any longer.
    this.bar.width = most ? BAR * Math.min(1, development / most) : 0;
  }

  private onReward(reward: ChapterVo): void {
    // A reward that can't be claimed shows its first thing instead.
    if (BattleData.instance.canClaim(reward)) dispatch(new BattleDrawEvent({ id: reward.id }));
    else ShowRewardPanel.instance.show(thingsOf(reward.reward)[0]);
  }

  private onHold({ target }: TouchInput): void {
    const cell = closest(target, StrongHoldRender);
    // A tap may hit no cell at all, or one without a stronghold.
    if (!cell?.vo) return;
    // The bubble belongs to the cell too, so it is checked first. Otherwise a tap on the prize
    // would attack or collect.
    if (cell.prize && target === cell.bubble) ShowRewardPanel.instance.show(cell.prize);
    else this.act(cell.vo, cell);
  }

  private act(hold: StrongholdVo, cell: StrongHoldRender): void {
    const place = { chapterId: this.chapter, battleId: hold.id };
    switch (hold.status) {
      case Hold.enemy:
        this.attack(hold);
        break;
      case Hold.ruins: {
        // The centre of the cell in stage coordinates, sent along with the place.
        const { x, y } = cell.toStage(HALF, HALF);
        dispatch(new BattleRewardEvent({ ...place, x, y }));
        break;
      }
      case Hold.reward:
        dispatch(new BattleRewardEvent1(place));
        break;
      // Every other status, such as a stronghold that is held, opens the building.
      default:
        BattleHousePanel.instance.show(place);
    }
  }

  private attack(hold: StrongholdVo): void {
    const messages = panel('ErrorCode');
    // Gives the level that the player still needs, and nothing if the fight may start.
    const needed = hold.canFight();
    // Strongholds are taken in order, so only the present one can be attacked. This message comes
    // before the one about the level.
    if (hold.id !== RoleData.instance.nowStrongHold) messages?.addLanguage(NOT_YET);
    else if (needed) messages?.addLanguage(LEVEL_TOO_LOW, needed);
    else BattleGksPanel.instance.show(hold.id);
  }

  private onSlot([number, slot]: [number, BuildSlot]): void {
    const { isOpen, id, chapter } = slot;
    if (isOpen) {
      // An open slot leads to its building while one is in progress. An idle slot does nothing.
      if (isBusy(slot)) BattleHousePanel.instance.show({ chapterId: chapter, battleId: id });
      return;
    }
    // Slots from BOUGHT on are opened by the fund, and it is offered as long as it has not been
    // bought.
    const isForSale = number >= BOUGHT && !WelfareData.instance.getJiJinCharge(FUND);
    if (isForSale) openFund(FUND);
    else panel('ErrorCode')?.addLanguage(FunDefinition.instance.row(SLOT_FUNCTIONS + number).intro);
  }
}
