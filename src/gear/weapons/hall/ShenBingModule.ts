/*
 * Shows one weapon at a time above a strip of all of them, on three pages that differ in title,
 * note and cost. The chosen weapon in curVo and the tab of the window are the state; choose and
 * turn change the weapon, and draw then fills the whole window from both. Scrolling the strip is
 * separate from choosing: the arrows only scroll, while a swipe does both.
 */
import { BagData, ChipKind } from '../../../bag/inventory/BagData';
import { Common } from '../../../core/Common';
import { Constants } from '../../../core/Constants';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { lang } from '../../../core/text/lang';
import { type Parts, tween } from '../../../engine';
import { whenDotsMayChange } from '../../../mainscreen/dots';
import { firstOf } from '../../../ui/cells/things';
import { showWaysTo } from '../../../ui/holdings';
import { onRecordTap, showRecords } from '../../../ui/records';
import { onSwipe } from '../../../ui/swipes';
import { Module } from '../../../ui/window/Module';
import { openWindow } from '../../../ui/window/openWindow';
import { ShenBingDefinition, type ShenBingVo } from '../ShenBingDefinition';
import { ShenBingEvent } from '../ShenBingEvents';
import { ArmsLevelDefinition } from './ArmsLevelDefinition';
import { ShenBingBagPanel } from './ShenBingBagPanel';
import { ShenBingRender, type ShownWeapon } from './ShenBingRender';
import { ShenBingSXPanel } from './ShenBingSXPanel';
import { ShenBingModuleSkin } from './skins';

/** Distance from one weapon of the strip to the next, and how many fit on the screen. */
const PITCH = 103;
/**
 * Also sets where the strip stops: the last place leaves this many weapons in view.
 */
const IN_VIEW = 5;
const SCROLL = 240;
const SWIPE = 200;
const ARENA_TAB = 2;
/** The hall shows the cost of refining at this level. */
const REFINED = 2;

/**
 * The index in PAGES of the page with a cost. It must change if the order of the pages does.
 */
const REFINING = 1;
const PAGES = [
  { txt: 1003103, fun: Fun.weapons, note: 1003102 },
  { txt: 1003105, fun: Fun.weapons, note: 1003108 },
  { txt: 1003121, fun: Fun.weaponStars, note: 1003116 },
];

export interface ShenBingModule extends Parts<typeof ShenBingModuleSkin> {}

/** The hall of famed weapons, which shows each weapon at its highest level. Heroes raise theirs on their own page. */
export class ShenBingModule extends Module {
  static override readonly skin = ShenBingModuleSkin;

  protected override background = 'room_shrine_jpg';

  /**
   * Undefined until the first draw, which takes the first weapon of the strip.
   */
  private curVo: ShenBingVo | undefined;

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.04';
    // The position in PAGES becomes the idx of the tab, and draw finds the page again by this.tab.
    this.dataList = PAGES.map(({ txt, fun }, idx) => ({ idx, txt, fun }));
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.equip.cellClass = ShenBingRender;
    onRecordTap(this.equip, ({ weapon }: ShownWeapon) => this.choose(weapon));
    // A swipe to the left goes on to the next weapon, any other to the one before.
    onSwipe(this, (to) => this.turn(to === 'left' ? 1 : -1), SWIPE);
    this.leftBtn.on('tap', () => this.scrollBy(-1));
    this.rightBtn.on('tap', () => this.scrollBy(1));
    this.shux.on('tap', () => {
      if (this.curVo) ShenBingSXPanel.instance.show(this.curVo);
    });
    this.btn.on('tap', () => ShenBingBagPanel.instance.show());
    this.lb.on('tap', () => {
      if (FunVo.checkCondition(Fun.gloryDungeon)) openWindow(Constants.UI_ID_ARENA, ARENA_TAB);
    });
    this.cost.on('tap', () => {
      // The cell can be visible without a price, so a tap must check for one.
      if (this.cost.vo) showWaysTo(this.cost.vo);
    });
    whenDotsMayChange(this, () => {
      this.btn.note.visible = BagData.instance.canCompose(ChipKind.weapon);
    });
  }

  override create(): void {
    super.create();
    dispatch(new ShenBingEvent());
  }

  override showPanel(): void {
    this.draw();
  }

  /** One row for each weapon: its highest level. */
  private get weapons(): readonly ShenBingVo[] {
    // The filter makes a new array but passes on the same row objects, so turn and draw can find
    // the chosen weapon by identity.
    return ShenBingDefinition.instance.rows.filter(({ star_max }) => star_max === 1);
  }

  private choose(weapon: ShenBingVo): void {
    this.curVo = weapon;
    this.draw();
  }

  private turn(step: number): void {
    const { weapons } = this;
    // Beyond either end the index gives undefined, and the weapon stays. Without a chosen weapon
    // indexOf gives -1, so a step of 1 leads to the first.
    const next = weapons[weapons.indexOf(this.curVo as ShenBingVo) + step];
    if (!next) return;
    this.choose(next);
    this.scrollBy(step);
  }

  /** Scrolls the strip by one weapon. */
  private scrollBy(step: number): void {
    // With 8 weapons the last place is 3; with 5 or fewer it is 0 and the strip stays at its
    // start.
    const last = Math.max(0, this.weapons.length - IN_VIEW);
    // Counts the place in whole weapons, rounding a partial scroll up. From 206 the place is 2,
    // and a step of 1 leads to 3, or 309. The next line keeps the target between 0 and the last
    // place.
    const place = Math.ceil(this.bar.scrollH / PITCH) + step;
    tween(this.bar).to({ scrollH: PITCH * Math.max(0, Math.min(place, last)) }, SCROLL);
  }

  private draw(): void {
    this.curVo ??= this.weapons[0];
    const { curVo } = this;
    const page = PAGES[this.tab];
    if (!curVo || !page) return;
    // The strip is filled anew on each draw, which moves the mark to the chosen weapon.
    showRecords(
      this.equip,
      this.weapons.map((weapon): ShownWeapon => ({ weapon, chosen: weapon === curVo })),
    );
    this.mc.show(curVo.pic);
    this.nameLb.text = curVo.name;
    this.nameLb.color = Common.config.getColor(curVo.quality);
    this.stars.lit = curVo.star;
    this.title.text = lang(page.txt);
    this.note.text = lang(page.note);
    const isRefining = this.tab === REFINING;
    // False on the other pages and undefined if no row fits the quality. Both leave the cost
    // without data.
    const refined = isRefining && ArmsLevelDefinition.instance.getArmsVo(REFINED, curVo.quality);
    this.cost.data = refined ? firstOf(refined.ref_consume) : undefined;
    this.cost.visible = isRefining;
  }
}
