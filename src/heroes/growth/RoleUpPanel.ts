/*
 * Draws the state of one hero and turns taps and touches into requests or popups. Updates of
 * `RoleData` and `BagData` lead to `redraw`, which decides whether the page may draw now. Counters
 * in `RoleData` start the effects, but only if the raised hero is the one on the page. An
 * awakening holds back normal drawing until its last step. `rest` clears feeding, timers and
 * effects, so that nothing from one hero carries over to the next.
 */
import { BagData } from '../../bag/inventory/BagData';
import { JiBanDefinition } from '../../bonds/JiBanDefinition';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { panel, withPanel } from '../../core/panels';
import { powerOf } from '../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../core/tables/attributes';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HeroPfDefinition } from '../../core/tables/HeroPfDefinition';
import { ItemDefinition, type ItemVo } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { cancel, closest, type Parts, resources, stopTweens, type TouchInput, tween } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { fetchClips } from '../../ui/anim/loadAll';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { frameOf, type Thing, thingsOf } from '../../ui/cells/things';
import { canPay, holdingOf } from '../../ui/holdings';
import { HeroSkill } from '../../ui/popups/TipManager1';
import { showRecords } from '../../ui/records';
import { openWindow } from '../../ui/window/openWindow';
import { HeroPage } from '../cards/HeroPage';
import { type RoleAwakeEvent, RoleUpEvent1, RoleUpEvent2 } from '../HeroEvents';
import type { HeroVo } from '../HeroVo';
import {
  awakeningOf,
  awakenNote,
  BOOKS,
  costOfBreakThrough,
  getStarNote,
  hasAllStars,
  mustBreakThrough,
  roleLvNote,
  roleLvNote1,
} from '../levelDots';
import { RoleAllData } from '../RoleAllData';
import { HeroView, RoleData } from '../RoleData';
import { StarDefinition } from '../StarDefinition';
import { UpDefinition } from '../UpDefinition';
import { CostRender } from './CostRender';
import { Feeding } from './Feeding';
import { RoleAwakePanel } from './RoleAwakePanel';
import { RoleJinJPanel } from './RoleJinJPanel';
import { RolePfPanel } from './RolePfPanel';
import { RoleStarPanel } from './RoleStarPanel';
import { RoleStarPanel1 } from './RoleStarPanel1';
import { RoleTip } from './RoleTip';
import { RoleUpPanelSkin } from './skins';
import { nameStats } from './stats';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Shows the bonds between this hero and others. */
    JiBanPanel4: { showFor(hero: HeroVo): void };
  }
}

/**
 * Used for both the label of `btn3` and the request in `raise`, so the button promises what is
 * asked for.
 */
const LEVELS = 5;
const BAR = 290;
const FLASH = 280;
const COUNT = 360;
const RISE = 690;
/** The frame around a book stays this long after the touch, so that a short tap is seen. */
const BLINK = 100;
/** The x on which the costs of a breakthrough are centred. */
const COSTS_AT = 338;

/** The y of the button for skins: above the button for awakening, or in its place. */
const SKINS_ABOVE = 548;
const SKINS_ALONE = 632;

/**
 * The y of effects. After an awakening they play lower, because the banner with the gained power may still be in the
 * middle.
 */
const MIDDLE = 540;
const BELOW_GAIN = 640;

/** How long each part of an awakening takes, in ms. */
const AWAKENING = { gathers: 500, glows: 1200, shines: 2100 };

/** A book to feed. Its count shows even when it is 0. */
class Book extends BossRWRender {
  protected override draw(book: Thing): void {
    super.draw(book);
    // Has to follow `super.draw`, so that this line decides whether the count shows.
    this.count.visible = true;
  }
}

export interface RoleUpPanel extends Parts<typeof RoleUpPanelSkin> {}

/** The first page of the hero window: attributes, skills, and everything that raises the hero. */
export class RoleUpPanel extends HeroPage {
  static override readonly skin = RoleUpPanelSkin;

  /**
   * `Feeding` calls back here, and the frame goes `BLINK` ms later. The timer is kept in `blink`,
   * so that `feed` can cancel it when another touch begins first.
   */
  private readonly feeding = new Feeding(() => {
    this.blink = later(this, BLINK, this.unframe);
  });
  private blink = 0;
  /** Attack, defence and health as shown while they count up. */
  private readonly counted = { atk: 0, def: 0, hp: 0 };
  private awakening = false;
  /** Timer of the next step of the awakening. */
  private next = 0;
  /** Id of the hero that the page shows. 0 lets `redraw` draw even during an awakening. */
  private drawn = 0;

  constructor() {
    super();
    this.list.cellClass = Book;
    this.costs.cellClass = CostRender;
    nameStats(this);
    this.btn3.label = lang(1001171, LEVELS);
    this.hp1.visible = this.xuanzh.visible = false;
    fetchClips('zhanlitisheng01', 'lizi03', 'juexingcg', 'xingxing02');

    this.list.on('begin', this.feed, this);
    // Listens on the whole page and not on the list, because a finger may slide off the book
    // before it lifts. Feeding has to stop then too.
    for (const end of ['end', 'endOutside'] as const) this.on(end, this.feeding.stop, this.feeding);
    this.on('removed', this.rest, this);
    this.btn3.on('tap', this.raise, this);
    this.btn1.on('tap', this.breakThrough, this);
    this.onHeroTap(this.chip, (hero) => RoleStarPanel1.instance.show(hero));
    this.onHeroTap(this.btn2, (hero) => RoleAwakePanel.instance.show(hero));
    this.onHeroTap(this.note, (hero) => RoleTip.instance.show(hero));
    this.onHeroTap(this.changeBtn, (hero) => {
      if (FunVo.checkCondition(Fun.banquet)) withPanel('JiBanPanel4', (popup) => popup.showFor(hero));
    });
    this.onHeroTap(this.pfBtn, (hero) => {
      if (!FunVo.checkCondition(Fun.skins)) return;
      if (this.mode === HeroView.preview) RolePfPanel.instance.showTujian(hero);
      else RolePfPanel.instance.show(hero);
    });
    this.tujianBtn.on('tap', () => openWindow(Constants.UI_ID_TUJIAN));
  }

  override childrenCreated(): void {
    super.childrenCreated();
    const role = RoleData.instance;
    hear(this, role, 'update', this.redraw);
    this.onRaise('effchange', this.celebrate);
    this.onRaise('effupdate1', (hero) => RoleStarPanel.instance.show(hero));
    this.onRaise('effupdate2', this.flashBar);
    this.onRaise('awakenupdate', this.awaken);
    hear(this, RoleAllData.instance, 'upChange', () => this.feeding.goOn());
    hear(this, BagData.instance, 'update', this.redraw);
    whenDotsMayChange(this, this.showDots);
  }

  /** Calls `tell` when the counter rises for the hero that is shown. */
  private onRaise(
    counter: 'effchange' | 'effupdate1' | 'effupdate2' | 'awakenupdate',
    tell: (this: this, hero: HeroVo) => void,
  ): void {
    // The counters are shared by all heroes, so `raised` is compared with the hero on the page
    // when the signal comes, not when the listener is added.
    hear(this, RoleData.instance, counter, () => {
      const { hero } = this;
      if (hero?.id === RoleData.instance.raised) tell.call(this, hero);
    });
  }

  /** Stops feeding and all effects, when the page closes or turns to another hero. */
  private rest(): void {
    this.feeding.stop();
    this.unframe();
    this.awakening = false;
    // Clearing `drawn` lets the next `redraw` through even if an awakening is still awaited.
    // Without it the page could go on showing the hero it has just left.
    this.drawn = 0;
    cancel(this.next);
    this.eft.show();
    this.glow.show();
  }

  override showRole(hero: HeroVo, mode = HeroView.own): void {
    // Compares with the hero from before, so it must run ahead of `super.showRole`. Showing the
    // same hero again leaves feeding and effects running.
    if (hero.id !== this.hero?.id) this.rest();
    super.showRole(hero, mode);
  }

  private onHeroTap(button: { on(type: 'tap', listener: () => void): unknown }, act: (hero: HeroVo) => void) {
    button.on('tap', () => {
      if (this.hero) act(this.hero);
    });
  }

  /** During an awakening the page keeps its old values until the light has gathered. */
  override redraw(): void {
    const { awakening, drawn } = this;
    // Drawing is held back in two phases: while the request to awaken the drawn hero is awaited,
    // and while `awaken` plays. Without the first, an update that arrives ahead of the effect
    // would give the new values away. A request for another hero holds nothing back.
    const asked = Common.service.awaited<RoleAwakeEvent['data']>(RmList.ROLE_AWAKESHJ);
    const isAbout = awakening || asked.some(({ heroPid }) => heroPid === drawn);
    if (!drawn || !isAbout) super.redraw();
  }

  protected override draw(hero: HeroVo): void {
    const { mode, isOwn } = this;
    this.drawn = hero.id;
    const isPreview = mode === HeroView.preview;
    this.heading.show(hero);
    this.stars.lit = hero.star;
    this.showLook(hero);
    this.greet(hero);
    // In a preview the power is worked out from the attributes in `effect`. Otherwise the hero's
    // own `fighting` is used.
    const power = isPreview ? powerOf(getAttributesArray(hero.effect)) : hero.fighting;
    this.zdl.text = RoleAllData.instance.getZdl(power);
    this.lv.text = `Lv.${hero.level}/${hero.getMaxLv()}`;
    this.countTo(hero);
    this.skill1.show(hero, HeroSkill.own);
    this.skill2.show(hero, HeroSkill.weapon);
    this.skill3.show(hero, HeroSkill.bond);

    this.group.visible = isOwn;
    this.note.visible = mode !== HeroView.foreign;
    this.tj1.visible = isPreview;
    this.tujianBtn.visible = isOwn;
    this.changeBtn.visible = isOwn && !!JiBanDefinition.instance.getVoByHeroid(hero.heroId);
    this.btn2.visible = isOwn && !!awakeningOf(hero) && FunVo.isOpen(Fun.awakening);
    this.pfBtn.visible =
      mode !== HeroView.foreign && HeroPfDefinition.instance.getAll(hero.heroId).length > 1;
    // Reads the visibility of `btn2`, so it must come after the line that sets it.
    this.pfBtn.y = this.btn2.visible ? SKINS_ABOVE : SKINS_ALONE;
    this.max0.text = isOwn ? '' : this.explain(hero);
    this.showExp(hero);
    if (isOwn) this.showChips(hero);
    this.showDots();
  }

  /** The line that stands in place of the buttons for heroes that are not the player's own. */
  private explain({ e_mold }: HeroVo): string {
    // The last digit of the inner text id is `e_mold`: 2 gives 1001732. That text is then put into
    // text 1001740.
    if (this.mode === HeroView.preview) return lang(1001740, lang(Number(`100173${e_mold}`)));
    return this.owner;
  }

  /** Plays the hero's voice when the player has just turned to the hero. It waits until the picture shows. */
  private greet({ pic }: HeroVo): void {
    if (!RoleData.instance.fristBol2) return;
    // The flag is used up by the first draw, so later redraws of the same hero stay silent.
    RoleData.instance.fristBol2 = false;
    const voice = `${pic}_mp3`;
    resources.loadLast(voice);
    this.rolePic.whenThere(() => {
      // The picture may arrive after the player has left the page, so visibility is checked again
      // at that moment.
      if (this.isInSight) panel('SoundManager')?.play(voice);
    });
  }

  private showLook(hero: HeroVo): void {
    const land = HeroPfDefinition.instance.landOf(hero.model);
    for (const picture of [this.bg1, this.above, this.below]) picture.source = land;
    // Without a landscape of its own, the hero stands in the hall that the window draws.
    this.bg1.visible = this.beyond.visible = !!land;
    this.rolePic.show(`${hero.pic}_l`);
    this.pic.show(hero.pic);
  }

  // Attack, defence and health

  /** Counts up to the new values. After a turn to another hero they show at once. */
  private countTo({ atk, def, hp }: HeroVo): void {
    // `danqArr` in `RoleAllData` holds the values shown last, and `counted` holds the numbers on
    // screen at this moment. With an empty `danqArr` there is nothing to count from, so the new
    // values are set directly. If attack was 100 and is now 150, the label runs from 100 to 150
    // within `COUNT` ms.
    const heroes = RoleAllData.instance;
    const { counted } = this;
    const was = heroes.danqArr.map(([, value]) => value);
    const now = { atk, def, hp };
    heroes.danqArr = [
      ['att', atk],
      ['def', def],
      ['hp', hp],
    ];
    // A redraw for another reason, such as a change in the bag, brings the same values. Returning
    // here lets a count that is under way run to its end.
    if (was.length > 0 && was.every((value, i) => value === heroes.danqArr[i]?.[1])) return;
    stopTweens(counted);
    if (was.length > 0) tween(counted).onStep(this.showStats, this).to(now, COUNT);
    else Object.assign(counted, now);
    this.showStats();
  }

  private showStats(): void {
    const { atk, def, hp } = this.counted;
    // The tween passes through fractions, which are cut off before the number is formatted.
    this.att.text = AutoUtil.getNumberStr(Math.floor(atk));
    this.def.text = AutoUtil.getNumberStr(Math.floor(def));
    this.hp.text = AutoUtil.getNumberStr(Math.floor(hp));
  }

  // Levels

  private showExp(hero: HeroVo): void {
    // Tells three cases apart: the last level, a level that needs a breakthrough, and normal
    // feeding. With 120 of 500 points the label reads 500/500, 0/500 or 120/500 in that order. A
    // breakthrough is not looked for at the last level, so two cases can't hold at once.
    const { exp, max_level } = UpDefinition.instance.row(hero.level, hero.quality);
    const isLast = max_level === 1;
    const isStuck = !isLast && mustBreakThrough(hero);
    const { isOwn } = this;
    this.max.visible = isOwn && isLast;
    this.lb0.visible = this.list.visible = this.btn3.visible = !isLast && !isStuck;
    this.btn1.visible = this.costs.visible = isStuck;
    this.hp0.width = this.barOf(hero);
    this.hp0.visible = !isStuck && this.hp0.width > 0;
    this.lb.visible = this.mode !== HeroView.preview;
    this.lb.text = `${isLast ? exp : isStuck ? 0 : hero.heroExp}/${exp}`;
    if (!isOwn) return;
    if (isStuck) {
      const costs = costOfBreakThrough(hero);
      showRecords(this.costs, costs);
      // Each cost takes 90 in width, and the 18 after the last one is left out. Two costs are 162
      // wide, so the list starts at 338 - 81 = 257.
      this.costs.x = COSTS_AT - (costs.length * 90 - 18) / 2;
    } else if (!isLast) showRecords(this.list, BOOKS.map(heldBook));
  }

  /**
   * The bar is full at the last level and in a preview. Otherwise it is the share of the points
   * needed: 120 of 500 gives 290 * 120 / 500 = 69.6. More points than needed are capped at 290,
   * and a row that needs 0 points gives 0 instead of a division by zero.
   */
  private barOf({ level, quality, heroExp }: HeroVo): number {
    const { exp, max_level } = UpDefinition.instance.row(level, quality);
    if (max_level === 1 || this.mode === HeroView.preview) return BAR;
    return Math.min(BAR, exp ? (BAR * heroExp) / exp : 0);
  }

  private flashBar(hero: HeroVo): void {
    const { hp0, hp1 } = this;
    if (mustBreakThrough(hero)) return;
    // While a book is held, flashes can follow each other faster than they fade. Stopping the old
    // fade keeps its last step from hiding the new flash.
    stopTweens(hp1);
    hp1.width = this.barOf(hero) + 6;
    Object.assign(hp1, { visible: true, alpha: 1 });
    tween(hp1).to({ alpha: 0 }, FLASH).set({ visible: false });
    hp0.width = this.barOf(hero);
  }

  private feed({ target }: TouchInput): void {
    const cell = closest(target, BossRWRender);
    const book = cell?.vo?.itemId;
    if (!cell || !book || !this.hero) return;
    // The frame may still be waiting to vanish after the last touch. That timer would otherwise
    // hide the frame that is placed here.
    cancel(this.blink);
    const { xuanzh, list } = this;
    // Turns the cell's place within the scaled list into a place on the page. With the list at
    // 100, a scale of 0.8 and the cell at 90, x is 172, and the frame starts 4 before it, at 168.
    const [x, y] = [list.x + cell.x * list.scaleX, list.y + cell.y * list.scaleY];
    Object.assign(xuanzh, { visible: true, x: x - 4, y: y - 4 });
    this.feeding.begin(this.hero, book);
  }

  private unframe(): void {
    this.xuanzh.visible = false;
  }

  private raise(): void {
    tutorial.did('hero.raiseFive');
    if (this.hero) dispatch(new RoleUpEvent2({ heroPid: this.hero.id, upLevel: LEVELS }));
  }

  private breakThrough(): void {
    const { hero } = this;
    // Nothing is sent unless `canPay` agrees. It gets the costs in the reverse of the order in
    // which the page lists them.
    if (hero && canPay(costOfBreakThrough(hero).reverse())) dispatch(new RoleUpEvent1({ heroId: hero.id }));
  }

  private celebrate(hero: HeroVo): void {
    this.playFor('zhanlitisheng01', RISE);
    // The popup opens over the effect, and only when `heroXXList` has entries.
    if (RoleAllData.instance.heroXXList.length > 0) RoleJinJPanel.instance.show(hero);
  }

  // Stars and awakening

  private showChips(hero: HeroVo): void {
    const [chip] = thingsOf(hero.chip);
    this.chip.visible = !!chip;
    if (!chip) return;
    // The row of the current star holds the cost of the next one. A hero with all stars has no
    // next one, so just the number held is shown.
    const { cost } = StarDefinition.instance.row(hero.quality, hero.star);
    const { itemBg, itemPic, count, note0 } = this.chip;
    itemBg.source = frameOf(chip.quality);
    itemPic.source = `${chip.pic}_png`;
    if (hasAllStars(hero)) count.text = AutoUtil.getNumberStr1(holdingOf(chip));
    else count.runs = AutoUtil.getCountStr(holdingOf(chip), cost);
    note0.show(getStarNote(hero) ? 'shengxingtishi' : '');
  }

  /** Light gathers round the quality, the quality changes, and then the hero shines. */
  private awaken(hero: HeroVo): void {
    // The steps are nested, so each starts when the one before has ended: 500 + 1200 + 2100 = 3800
    // ms in all. The heading is updated by hand after the first step, because `redraw` is held
    // back until `endAwakening`.
    this.awakening = true;
    const { gathers, glows, shines } = AWAKENING;
    this.glow.show('lizi03');
    this.follow(gathers, () => {
      this.heading.show(hero);
      this.follow(glows, () => {
        this.glow.show();
        this.playFor('juexingcg', shines, BELOW_GAIN);
        this.follow(shines, this.endAwakening);
      });
    });
  }

  /**
   * One handle is enough, because only one step waits at a time. `rest` cancels it, which also
   * drops all the steps after it.
   */
  private follow(ms: number, step: () => void): void {
    this.next = later(this, ms, step);
  }

  private playFor(effect: string, ms: number, y = MIDDLE): void {
    const { eft } = this;
    eft.y = y;
    // Clears the effect first, so that asking for the one that is already showing starts it again.
    eft.show();
    eft.show(effect);
    later(this, ms, () => {
      // Another effect may have taken the place of this one by now. It must not be cut short by
      // this timer.
      if (eft.source === effect) eft.show();
    });
  }

  private endAwakening(): void {
    // Has to come before `redraw`, which would otherwise refuse to draw.
    this.awakening = false;
    this.redraw();
  }

  private showDots(): void {
    const { hero } = this;
    // Also runs when dots may have changed, which can be before the page has a hero.
    if (!hero || !this.isOwn) return;
    this.btn1.note.visible = roleLvNote1(hero);
    this.btn3.note.visible = roleLvNote(hero);
    this.btn2.note.visible = awakenNote(hero);
    this.changeBtn.note.visible = RoleAllData.instance.setNote6(hero);
  }
}

/**
 * Writes the number held, as `num`, onto the object that `getVo` returns.
 */
function heldBook(itemId: number): Thing & ItemVo {
  return Object.assign(ItemDefinition.instance.getVo(itemId), { num: BagData.instance.getCount(itemId) });
}
