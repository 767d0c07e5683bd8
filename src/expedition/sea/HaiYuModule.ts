/*
 * Draws the sea from the state in `HaiYuData` and turns taps into requests to the server. Opening
 * the window requests the sea, and a change of `update` or `eventupdate` runs `showSea`, which
 * redraws the header, the pooled island cells and the controls for replacing islands. A tap on an
 * island either replaces it or opens the popup that fits it, depending on the flag `daoyuBol` that
 * the cells also read. After `nextUpdate`, `isSailing` holds back redrawing until `appear` shows
 * the new sea behind the clouds.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { ease, type Parts, resources, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { canPay } from '../../ui/holdings';
import { RulePanel } from '../../ui/popups/RulePanel';
import { Module } from '../../ui/window/Module';
import { HaiYuData } from './HaiYuData';
import { EventKind, HaiYuPosDefinition, seaRow } from './HaiYuDefinition';
import { HaiYuEvent1Panel } from './HaiYuEvent1Panel';
import { HaiYuEvent2Panel } from './HaiYuEvent2Panel';
import { HaiYuEvent, HaiYuNextEvent, HaiYuShXEvent } from './HaiYuEvents';
import { canReplace, HaiYuRender } from './HaiYuRender';
import { type Island, IslandState } from './IslandVo';
import { HaiYuJduPanel } from './islands/HaiYuJduPanel';
import { HaiYuLvPanel } from './islands/HaiYuLvPanel';
import { HaiYuTshPanel } from './islands/HaiYuTshPanel';
import { HaiYuTshPanel1 } from './islands/HaiYuTshPanel1';
import { HaiYuModuleSkin, HaiYuRenderSkin, SEA } from './skins';

const [LEVEL_NEEDED, PROGRESS, HIGHEST] = [1008101, 1008103, 1008104];
const FREE_LEFT = 1008168;
const [LOSES_PROGRESS, COSTS, COSTS_PROGRESS] = [1008165, 1008132, 1008166];
const EVENTS_END = 1008152;
const RULES = { text: 1008170, places: 6 };
/** Tuning value: how many islands can be replaced for free each day. After that, each costs an item. */
const FREE = 409;
/**
 * `item` gives the icon and the count, while `price` is what `canPay` checks. Both name item 111,
 * so they must change together.
 */
const REPLACER = { item: 111, price: '[item:111:1]', short: 1358 };
/** ms until the clouds hide the sea. */
const HIDDEN = 600;
/** The picture of the sea. Two pictures take turns. */
const waterOf = (turn: number) => (turn ? '267_bg3_jpg' : '267_bg_jpg');
/** How far the map reaches beyond the place of the last island. */
const SHORE = 270;
/** How far from the edge an island lies after the map has scrolled to it, and how many ms that takes. */
const [ASIDE, TURN] = [200, 500];

export interface HaiYuModule extends Parts<typeof HaiYuModuleSkin> {}

/** The sea, with islands that the player's heroes can explore. */
export class HaiYuModule extends Module {
  static override readonly skin = HaiYuModuleSkin;

  protected override readonly hasTabs = false;
  protected override background = '267_bg_jpg';

  private readonly sea = HaiYuData.instance;
  /**
   * A pool that only grows. Cells without an island are hidden and kept for later.
   */
  private cells: HaiYuRender[] = [];
  /** Whether the clouds are closing. Until they have, the last sea is shown. */
  private isSailing = false;

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.08';
  }

  /** The islands leave no room for notices, so these come as slips above them. */
  override get hasHead(): boolean {
    return true;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.gmPic0.on('tap', () => {
      // Redraws the cells first, so that the search for an island to scroll to works with their
      // current places.
      this.chooseReplaced(true);
      this.lookAtReplaceable();
    });
    this.gmPic1.on('tap', () => this.chooseReplaced(false));
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.places));
    this.zudBtn.on('tap', () => HaiYuTshPanel1.instance.visit());
    this.btn.on('tap', this.sailOn, this);
    watch(this, this.sea, ['update', 'eventupdate'], this.showSea);
    watch(this, BagData.instance, 'update', this.showReplacing);
    hear(this, this.sea, 'nextUpdate', this.arrive);
    hear(this, this.sea, 'shuaxUpdate', () => this.cellAt(this.sea.shuaxPos)?.showArrival());
  }

  override showPanel(): void {
    // Must be reset before `chooseReplaced`, because its call of `showSea` does nothing while this
    // is set.
    this.isSailing = false;
    this.bar.scrollH = 0;
    this.chooseReplaced(false);
    dispatch(new HaiYuEvent());
    tutorial.did('islands.open');
    if (!this.sea.haiYuFriendBol1) return;
    // Cleared before the visit, so that the shared island opens once and not each time the window
    // does.
    this.sea.haiYuFriendBol1 = false;
    HaiYuTshPanel1.instance.visit();
  }

  private showSea(): void {
    if (this.isSailing) return;
    const { haiyLv, haiyExp, taskNum, taskNum1, bagNum, isGuest, islandEndTime } = this.sea;
    const { exp, lord_level, max_level } = seaRow(haiyLv);
    this.water.source = waterOf(bagNum);
    this.lv.text = `Lv.${haiyLv}`;
    this.lb.text = `${lang(PROGRESS)}${taskNum1}/${taskNum}`;
    const isLast = max_level === 1;
    // With `lord_level` 30, a player of level 29 sees the text with 30 in place of the stars. At
    // level 30 the stars come back, unless this is the last sea.
    this.max.visible = isLast || lord_level > RoleData.instance.level;
    this.max.text = isLast ? lang(HIGHEST) : lang(LEVEL_NEEDED, lord_level);
    for (const [i, star] of [this.star0, this.star1, this.star2, this.star3, this.star4].entries()) {
      // `exp` says how many stars are shown and `haiyExp` how many are earned. With 3 and 1, three
      // stars are visible and the first has the earned picture.
      star.visible = !this.max.visible && i < exp;
      star.source = haiyExp > i ? '267_json.267_8' : '267_json.267_9';
    }
    // Without the first test, a sea with 0 tasks would count as finished, since 0 >= 0.
    this.btn.visible = taskNum > 0 && taskNum1 >= taskNum;
    // Loads the picture of the next sea early, because the clouds open on it at once.
    if (this.btn.visible) resources.loadLast(waterOf(1 - bagNum));
    this.zudBtn.visible = this.time.visible = isGuest;
    // When the shared island's time is over, the sea is requested again, so that the header
    // follows the server's state.
    countdown(this.time, isGuest ? islandEndTime : 0, { onEnd: () => dispatch(new HaiYuEvent()) });
    this.showIslands();
    this.showReplacing();
  }

  private showIslands(): void {
    // `taskType` is enough here, because `state` differs from it only for running islands.
    const islands = this.sea.allList.filter(({ taskType }) => taskType !== IslandState.done);
    while (this.cells.length < islands.length) {
      const cell = this.islands.addChild(new HaiYuRender());
      // Reads `vo` at the time of the tap, because the same cell shows different islands over
      // time.
      cell.on('tap', () => cell.vo && this.choose(cell.vo));
      this.cells.push(cell);
    }
    for (const [i, cell] of this.cells.entries()) {
      cell.visible = !!islands[i];
      cell.data = islands[i];
    }
    // The 0 keeps `Math.max` from returning -Infinity without islands. If the last island lies at
    // x 1000, the map is 1270 wide, or as wide as the bar if that is more.
    const last = Math.max(
      0,
      ...islands.map(({ posID }) => HaiYuPosDefinition.instance.row(posID).coordinate_x),
    );
    this.map.width = Math.max(this.bar.width, last + SHORE);
    this.water.width = Math.max(SEA.width, this.map.width);
  }

  cellAt(point: number): HaiYuRender | undefined {
    return this.cells.find(({ vo }) => vo?.posID === point);
  }

  private choose(island: Island): void {
    const event = this.sea.getInfo(island.posID);
    // The order matters: replacing wins while its mode is on, then an event at this place, then a
    // shared island, then a waiting reward. All other cases, `over` among them, go to
    // `HaiYuTshPanel`. An island that can't be replaced keeps its usual tap even in the mode.
    if (this.sea.daoyuBol && canReplace(island)) this.replace(island);
    else if (event)
      (event.type === EventKind.question ? HaiYuEvent1Panel : HaiYuEvent2Panel).instance.show(event);
    else if (island.isShared) HaiYuTshPanel1.instance.show(island);
    else if (island.state === IslandState.explored) HaiYuJduPanel.instance.show(island);
    else HaiYuTshPanel.instance.show(island);
  }

  // Replacing idle islands

  private chooseReplaced(on: boolean): void {
    // The cells take their hints from this flag, so the sea is redrawn right after it changes.
    this.sea.daoyuBol = on;
    this.showSea();
  }

  /** Scrolls to an island that can be replaced, if none is in view. */
  private lookAtReplaceable(): void {
    const { scrollH, width } = this.bar;
    const places = this.cells.filter(({ vo, visible }) => visible && vo && canReplace(vo)).map(({ x }) => x);
    // An island counts as seen only if its whole width is in view.
    const isSeen = places.some((x) => x >= scrollH && x + HaiYuRenderSkin.width <= scrollH + width);
    if (places.length === 0 || isSeen) return;
    // A scroll that is still running would pull the bar to another place.
    stopTweens(this.bar);
    // Goes to the leftmost island that can be replaced. At x 900 the map scrolls to 700, and at x
    // 150 to 0 instead of -50.
    tween(this.bar).to({ scrollH: Math.max(0, Math.min(...places) - ASIDE) }, TURN, ease.quartOut);
  }

  private get freeLeft(): number {
    // Never negative: 3 free ones and 5 used give 0. `showReplacing` relies on this, since it
    // tests for exactly 0.
    return Math.max(0, tuning(FREE) - this.sea.daoyuNum);
  }

  private showReplacing(): void {
    const { freeLeft } = this;
    const isOn = this.sea.daoyuBol;
    this.gmPic0.visible = !isOn;
    this.gmPic1.visible = this.note.visible = this.num1.visible = isOn;
    this.num.visible = freeLeft > 0;
    this.num.text = lang(FREE_LEFT, freeLeft);
    this.img1.visible = this.num0.visible = freeLeft === 0;
    this.img1.source = `${ItemDefinition.instance.row(REPLACER.item).pic}_png`;
    this.num0.text = `x${BagData.instance.getCount(REPLACER.item)}`;
  }

  private replace({ posID, percentage }: Island): void {
    const send = () => dispatch(new HaiYuShXEvent({ pointId: posID }));
    if (this.freeLeft > 0) {
      // A free replacement needs consent only if progress would be lost.
      if (percentage > 0) ask(lang(LOSES_PROGRESS), { ok: send });
      else send();
      return;
    }
    const price = thingsOf(REPLACER.price);
    // Checked before the question, so that the player isn't asked to confirm a price that can't be
    // paid. Unlike a free replacement, a paid one is confirmed even at 0 percent.
    if (!canPay(price, REPLACER.short)) return;
    ask(lang(percentage > 0 ? COSTS_PROGRESS : COSTS, 1, price[0]?.name ?? ''), { ok: send });
  }

  // The next sea

  private sailOn(): void {
    const send = () => dispatch(new HaiYuNextEvent());
    // The list can still hold events whose time is over, so each `end` is compared with the
    // server's clock.
    const happens = this.sea.eventInfoDtoList.some(({ end }) => end > serverNow());
    if (happens) ask(lang(EVENTS_END), { ok: send });
    else send();
  }

  private appear(): void {
    // Must come before `showSea`, which would otherwise return at once and leave the last sea on
    // screen.
    this.isSailing = false;
    this.bar.scrollH = 0;
    this.showSea();
  }

  /** Clouds close over the last sea and open over the next one. */
  private arrive(): void {
    // Set first, so that an `update` with the new sea can't redraw the islands before the clouds
    // cover them.
    this.isSailing = true;
    later(this, HIDDEN, this.appear);
    EffectUtil.playMc('yun', 320, 568, this, () => later(this, 0, this.tellLevel));
  }

  private tellLevel(): void {
    if (this.sea.islandIds.length > 0) HaiYuLvPanel.instance.show();
    // The star earned last: `haiyExp` 2 gives index 1, the second star. With 0 the index is -1,
    // there is no star, and no effect plays.
    const star = [this.star0, this.star1, this.star2, this.star3, this.star4][this.sea.haiyExp - 1];
    if (star?.visible) EffectUtil.playMc('lizi04', star.x + star.width / 2, star.y + star.height / 2, this);
  }
}
