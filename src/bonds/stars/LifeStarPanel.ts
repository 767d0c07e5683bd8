/*
 * Draws the ten stars of one hero and the details of the selected one, and sends the player's
 * steps to the server. The selected index lives in LifeStarData as anNiu, and what a step costs or
 * gives comes from starSlots.ts. A tap on the button dispatches an event; the answer comes back
 * through counters in LifeStarData, which start the effects here. While a star is being lit, the
 * page is quiet: the power message is held back and the number stays put until the animation ends.
 */
import { BagData } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { lang } from '../../core/text/lang';
import { type Parts, stopTweens, tween } from '../../engine';
import { HeroPage } from '../../heroes/cards/HeroPage';
import { CostRender } from '../../heroes/growth/CostRender';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroView, RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { fetchClips } from '../../ui/anim/loadAll';
import type { Thing } from '../../ui/cells/things';
import { canPay, haveAndNeedOnDark } from '../../ui/holdings';
import { RulePanel } from '../../ui/popups/RulePanel';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { LifeStarData } from './LifeStarData';
import { LifeStarUpEvent, LifeStarUpEvent1 } from './LifeStarEvents';
import { LifeStarGmDefinition } from './LifeStarGmDefinition';
import { LifeStarMainPanel } from './LifeStarMainPanel';
import { LifeStarPanelSkin } from './skins';
import {
  costOf,
  effectOf,
  isTop,
  picOf,
  type StarSlot,
  slotOf,
  slotsOf,
  slotWaits,
  topOf,
} from './starSlots';

const RULES = 1003440;
const NOT_LIT = '尚未点亮';
const shortCode = (short: Thing) => (short instanceof GoodsVo ? 100124 : 100197);
const RISE = 690;
const COUNT = 600;

/** A price in colours for the dark background. */
class StarCost extends CostRender {
  protected override draw(thing: Thing): void {
    // The base class draws first, because the colour and the text runs set here replace what it
    // wrote.
    super.draw(thing);
    this.count.color = 0xe6ebff;
    this.count.runs = haveAndNeedOnDark(thing);
  }
}

export interface LifeStarPanel extends Parts<typeof LifeStarPanelSkin> {}

/** The page with the ten life stars over a hero. The player lights them, raises them, and starts breakthroughs. */
export class LifeStarPanel extends HeroPage {
  static override readonly skin = LifeStarPanelSkin;

  /**
   * The number now on display. It is an object so that a tween can change it, and it is kept so
   * that counting starts from the last value shown.
   */
  private readonly counter = { power: 0 };
  /**
   * True while this page holds the power message back. It is changed only in beQuiet, together
   * with the flag in RoleData.
   */
  private isQuiet = false;

  constructor() {
    super();
    // Leaving the page in the middle of an effect must also release the message, or it would stay
    // held back elsewhere.
    this.on('removed', this.rest, this);
    this.costs.cellClass = StarCost;
    fetchClips('lizi04', 'zhanlitisheng01');
    for (const [i, cell] of this.stars.cells.entries()) cell.on('tap', () => this.choose(i));
    this.upBtn.on('tap', this.raise, this);
    this.resonateBtn.on('tap', this.showResonance, this);
    this.bagBtn.on('tap', () => {
      if (FunVo.checkCondition(Fun.bag)) openWindow(Constants.UI_ID_BACKPACK);
    });
    this.helpBtn.on('tap', () => RulePanel.instance.show(RULES, 3));
  }

  override childrenCreated(): void {
    super.childrenCreated();
    hear(this, RoleData.instance, ['update', 'stardust'], this.redraw);
    hear(this, BagData.instance, 'update', this.redraw);
    hear(this, LifeStarData.instance, 'effChange', this.shine);
    hear(this, LifeStarData.instance, 'effChange1', this.rise);
    // A refused step brings no animation that could end the quiet state, so it is ended here.
    hear(this, LifeStarData.instance, 'refused', () => this.beQuiet(false));
    whenDotsMayChange(this, this.showDots);
  }

  /** Shows a hero, with their first lit star selected. */
  override showRole(hero: HeroVo, mode = HeroView.own): void {
    // Redrawing the same hero keeps the player's selection and any running effect. Only another
    // hero resets them. When no star is lit, findIndex gives -1, which becomes place 0.
    if (hero.id !== this.hero?.id || hero.heroId !== this.hero.heroId) {
      this.rest();
      LifeStarData.instance.anNiu = Math.max(
        0,
        slotsOf(hero).findIndex(({ row }) => row.level > 0),
      );
    }
    super.showRole(hero, mode);
  }

  private rest(): void {
    this.stars.rest();
    this.beQuiet(false);
  }

  /** Holds back the message about gained power while a star lights up. */
  private beQuiet(quiet: boolean): void {
    // The shared flag is written only when the state changes, so a rest() while nothing is held
    // back leaves it alone.
    if (this.isQuiet !== quiet) RoleData.instance.powerChangeBol = quiet;
    this.isQuiet = quiet;
  }

  private countTo(power: number, ms: number): void {
    const { counter } = this;
    // An earlier count must stop first, or it would go on writing its own numbers over the new
    // ones.
    stopTweens(counter);
    const write = () => {
      this.zdl.text = RoleAllData.instance.getZdl(counter.power);
    };
    if (ms) tween(counter).onStep(write).to({ power }, ms);
    else {
      counter.power = power;
      write();
    }
  }

  private get isPreview(): boolean {
    return this.mode === HeroView.preview;
  }

  protected override draw(hero: HeroVo): void {
    const { isOwn, isPreview } = this;
    const index = LifeStarData.instance.anNiu;
    this.heading.show(hero);
    this.rolePic.show(`${hero.pic}_l`);
    this.stars.show(hero, index, isPreview);
    // While a star is lighting up, the old power stays in view. shine() then counts up to the new
    // one.
    if (!this.isQuiet) this.countTo(hero.fighting, 0);
    this.powerGroup.visible = !isPreview;
    this.bagBtn.visible = isOwn;
    this.helpBtn.y = isOwn ? 284 : 190;
    // A preview shows the star as topOf gives it, not at the hero's own level.
    this.showStar(isPreview ? topOf(hero, index) : slotOf(hero, index));
    this.showDots();
  }

  /** Shows the selected star, with its attribute and the price of the next step. */
  private showStar(slot: StarSlot): void {
    const { hero, index, row, mustBreak } = slot;
    const { isOwn } = this;
    const atTop = isTop(slot);
    // The state after the next step. A breakthrough keeps the level and only clears mustBreak: a
    // star at level 10 that must break shows Lv.10 again with the new gain, otherwise Lv.11. At
    // the top there is no next step, so the result is used only when atTop is false.
    const next = mustBreak ? { ...slot, mustBreak: false } : slotOf(hero, index, row.level + 1);
    this.nameLb.text = row.name;
    this.star.show(row.level ? `${picOf(slot)}_1` : '');
    this.dark.source = row.level ? '' : `${row.pic}2_png`;
    this.lv.text = row.level ? `Lv.${row.level}` : '';
    this.now.text = row.level ? `${row.name} Lv.${row.level}` : row.name;
    this.now.x = this.effect.x = atTop ? 335 : 226;
    this.effect.text = row.level ? gainOf(slot) : lang(NOT_LIT);
    this.next.visible = !atTop;
    this.top.visible = isOwn && atTop;
    if (!atTop) {
      this.nextLb.text = `${row.name} Lv.${next.row.level}`;
      this.gain.text = gainOf(next);
    }
    // The hero's level matters only for a breakthrough. If it is too low, the required level is
    // shown and the price is left out, but the button stays and explains the reason when tapped.
    const isLow = mustBreak && hero.level < row.hero_level;
    this.need.visible = isOwn && isLow;
    this.need.text = lang(1003437, row.hero_level);
    this.upBtn.visible = isOwn && !atTop;
    this.upBtn.label = lang(mustBreak ? 1003436 : row.level ? 1003435 : 1003434);
    showRecords(this.costs, isOwn && !atTop && !isLow ? costOf(slot) : []);
    this.tell.text = this.explain();
  }

  /** The text that is shown instead of a button on heroes that the player can't change. */
  private explain(): string {
    return this.isPreview ? lang(1009231) : this.owner;
  }

  private choose(index: number): void {
    LifeStarData.instance.anNiu = index;
    this.redraw();
  }

  /**
   * Checks the hero's level, then the price, and sends the step only if both are met. The slot is
   * read afresh here, so the choice between the two events follows the hero's present state.
   */
  private raise(): void {
    const { hero } = this;
    if (!hero) return;
    const slot = slotOf(hero, LifeStarData.instance.anNiu);
    const { index, mustBreak, row } = slot;
    if (mustBreak && hero.level < row.hero_level) {
      ErrorCode.addLanguage(1003437, row.hero_level);
      return;
    }
    if (!canPay(costOf(slot), shortCode)) return;
    const step = { heroId: hero.id, index };
    // Must come before the dispatch, so that the gain in power that follows is already held back.
    // Only lighting a star, from level 0, needs this.
    this.beQuiet(row.level === 0);
    dispatch(mustBreak ? new LifeStarUpEvent1(step) : new LifeStarUpEvent(step));
  }

  private showResonance(): void {
    const top = LifeStarGmDefinition.instance.getMaxLevel();
    LifeStarMainPanel.instance.show(this.isPreview ? top : (this.hero?.resonance ?? 0));
  }

  /** Plays the effect of a raised star. The player may have selected another one by now. */
  private shine(): void {
    const { hero } = this;
    const { heroId, index } = LifeStarData.instance.changed;
    if (hero?.id !== heroId) return;
    // The hero already has the new level here, so level 1 means that the star was just lit. That
    // case plays the long animation, whose end releases the message and starts the count. Higher
    // levels only sparkle. If another hero is shown by now, showRole has already ended the quiet
    // state.
    if (slotOf(hero, index).row.level > 1) this.stars.sparkle(index);
    else
      this.stars.lightUp(index, () => {
        this.beQuiet(false);
        this.countTo(hero.fighting, COUNT);
      });
  }

  /** Plays the effect of a breakthrough. */
  private rise(): void {
    const { heroId, index } = LifeStarData.instance.changed;
    if (this.hero?.id !== heroId) return;
    this.stars.sparkle(index);
    const { eft } = this;
    eft.show();
    eft.show('zhanlitisheng01');
    later(this, RISE, () => eft.show());
  }

  private showDots(): void {
    const { hero, isOwn } = this;
    // The dots can be asked for before a hero was set.
    if (!hero) return;
    const slots = slotsOf(hero);
    // Relies on slotsOf giving one slot for each star cell, in the same order.
    for (const [i, cell] of this.stars.cells.entries()) cell.note.visible = isOwn && slotWaits(slots[i]!);
    this.upBtn.note.visible = isOwn && slotWaits(slots[LifeStarData.instance.anNiu]!);
  }
}

/** The attribute of a star as text. Each star has only one. */
function gainOf(slot: StarSlot): string {
  // A star without an effect gives an empty text, since the code falls back to ''.
  const [code = '', value = 0] = effectOf(slot)[0] ?? [];
  return code && AttributeDefinition.instance.getNameAtt3(code, value, ' +');
}
