import { BagData } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { hear, later, laterOrLeaving, watch } from '../../core/mvc/life';
import { withPanel } from '../../core/panels';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { green, lang } from '../../core/text/lang';
import { type Parts, type Point, skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../AutoUtil';
import { iconOf, type Thing } from '../cells/things';
import { ask } from '../dialogs/ask';
import { holdingOf, showWaysTo } from '../holdings';
import { tint } from '../kit';
import { Popup } from '../popups/Popup';
import { ShowRwPanel } from '../popups/ShowRwPanel';
import { onRecordTap, showRecords } from '../records';
import { ErrorCode } from '../text/ErrorCode';
import { showCurrencies } from '../window/currency';
import { FodderCell } from './FodderCell';
import { feedParts } from './feedParts';
import { flyInto } from './flyInto';
import { type Meal, Refusal } from './Meal';
import { project } from './project';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Which qualities are used up without being chosen one by one: 0 for jades, 1 for equipment. */
    JadeSetPanel: { show(kind: number): void };
  }
}

/** So long after the answer the thing shows as it is now: the icons are there by then. */
const FLIGHT = 800;

const NEXT_LOOK = 50;

export const FeedPopupSkin = skin(640, 1136, feedParts());

// biome-ignore lint/correctness/noUnusedVariables: the same as the class's
export interface FeedPopup<T extends { id: number }, F extends Thing> extends Parts<typeof FeedPopupSkin> {}

/**
 * Feeds something that a hero wears, for levels: it stands above, and below what it can be fed with. The skin of a
 * subclass begins with `...feedParts()`. Arrows lead to what else the hero wears.
 */
export abstract class FeedPopup<T extends { id: number }, F extends Thing> extends Popup {
  /** Takes away what still flies into the target. */
  private land?: () => void;
  /** What was fed last, by its id. Something else may show by the time of the answer. */
  protected eats = 0;
  /** It is still on its way into the target. */
  private flies = false;

  protected abstract readonly meal: Meal<T, F>;
  /** What is fed, as it is now: the server's answers replace the record. */
  protected abstract get target(): T | undefined;

  /** The server has not answered yet. */
  protected get isFeeding(): boolean {
    return Common.service.isWaiting(this.meal.request);
  }

  override childrenCreated(): void {
    showCurrencies(this);
    onRecordTap(this.list, this.tapFodder, this);
    this.btn0.on('tap', this.chooseAll, this);
    this.btn1.on('tap', this.feed, this);
    this.leftBtn.on('tap', () => this.turn(-1));
    this.rightBtn.on('tap', () => this.turn(1));
    watch(this, RoleData.instance, 'copper', this.showCost);
    hear(this, BagData.instance, 'update', this.stockChanged);
  }

  /** What is used up may be told after the answer, and must not be offered or sent again. */
  private stockChanged(): void {
    const { meal } = this;
    if (this.isFeeding || this.flies) return;
    const isGone = (fodder: F) => !meal.isThere(fodder) || meal.countOf(fodder) > holdingOf(fodder);
    const shown = (this.list.collection?.source ?? []) as F[];
    if (shown.some((fodder) => meal.isChosen(fodder) && isGone(fodder))) meal.clear();
    this.showTarget();
  }

  /** What may be chosen by itself: 0 for jades, 1 for equipment. */
  protected offerSettings(kind: 0 | 1): void {
    for (const part of [this.set, this.setLb])
      part.on('tap', () => withPanel('JadeSetPanel', (panel) => panel.show(kind)));
  }

  /** The hero's next thing, or the one before. */
  protected abstract turn(step: 1 | -1): void;
  /** Draws what is fed, without its level. */
  protected abstract drawTarget(target: T): void;
  /** Asks the server. `left` is the experience that comes back. */
  protected abstract send(target: T, left: number): void;
  /** What is asked before something precious is used up. */
  protected abstract readonly question: number;

  protected showTarget(): void {
    this.flies = false;
    const { target } = this;
    if (target?.id !== this.eats) this.land?.();
    if (!target) return;
    this.drawTarget(target);
    const fodder = this.meal.all(target);
    showRecords(this.list, fodder);
    this.none0.visible = fodder.length === 0;
    this.showChoice(false);
  }

  /** What is chosen, what it costs, and how far it would bring the target. */
  protected showChoice(moves: boolean): void {
    const { target, meal } = this;
    if (!target) return;
    this.list.refresh();
    this.showCost();
    const growth = meal.growthOf(target);
    const isTop = growth.level >= meal.topOf(target);
    const isChosen = !meal.isEmpty;
    for (const part of [this.btn1, this.coin, this.cost]) part.visible = isChosen && !isTop;
    this.btn0.visible = !isChosen && !isTop;
    this.max.visible = isTop;

    const need = Math.ceil(growth.need(growth.level));
    const now = isTop ? need : growth.exp;
    this.exp.show(now / need, `${now}/${need}`);
    const reached = project(growth, meal.exp);
    const gained = isChosen ? reached.level - growth.level : 0;
    const isFull = reached.level >= growth.cap;
    this.lv.html = `Lv.${growth.level}${gained ? ` ${this.tellGain(gained, isFull)}` : ''}`;
    if (!isChosen) return;
    this.exp.preview(isFull ? 1 : reached.exp / Math.ceil(growth.need(reached.level)), gained > 0, moves);
  }

  protected tellGain(gained: number, _isFull: boolean): string {
    return green(`(+${gained})`);
  }

  private showCost(): void {
    const cost = this.meal.copper;
    this.cost.text = AutoUtil.getNumberStr(cost);
    this.cost.color = cost > RoleData.instance.copper ? tint.bad : tint.ink;
  }

  protected refuse(why: number): void {
    ErrorCode.addCode(why);
  }

  /** Until the answer nobody knows what is left to choose from: then the player has his way. */
  private waits(then: () => void): boolean {
    if (this.isFeeding) later(this, NEXT_LOOK, then);
    return this.isFeeding;
  }

  private tapFodder(fodder: F): void {
    const { target, meal } = this;
    if (this.waits(() => this.tapFodder(fodder))) return;
    // What has just been used up may still be fading.
    if (!target || !meal.isThere(fodder)) return;
    const result = meal.tap(target, fodder);
    if (typeof result === 'number') this.refuse(result);
    else this.showChoice(result);
  }

  protected chooseAll(): void {
    const { target } = this;
    if (!target || this.waits(this.chooseAll)) return;
    const refusal = this.meal.choose(target);
    if (refusal) this.refuse(refusal);
    else this.showChoice(true);
  }

  protected feed(): void {
    const { target, meal } = this;
    if (!target || meal.isEmpty || this.isFeeding) return;
    if (meal.copper > RoleData.instance.copper) {
      ErrorCode.addCode(Refusal.tooLittleCopper);
      showWaysTo(GoodsDefinition.instance.getVo('copper'));
      return;
    }
    const reached = project(meal.growthOf(target), meal.exp);
    const isFull = reached.level >= meal.topOf(target);
    const send = () => {
      this.eats = target.id;
      this.send(target, isFull ? reached.exp : 0);
    };
    if (!isFull && meal.isPrecious(target)) ask(lang(this.question), { ok: send });
    else send();
  }

  /** The server has taken the fodder: it flies into the target, whose middle is given on the stage. */
  protected celebrate(middle: Point, back: string): void {
    const { target, meal } = this;
    if (target?.id !== this.eats) {
      this.stockChanged();
      if (back) ShowRwPanel.instance.show(back);
      return;
    }
    const cells = this.list.cellsOf(FodderCell<F>).filter((cell) => cell.isChosen);
    const icons = cells.map((cell) => ({
      source: cell.vo ? iconOf(cell.vo) : '',
      from: cell.toStage(45, 45),
    }));
    this.land = flyInto(this, icons, middle);
    this.flies = true;
    for (const cell of cells) cell.hidePic();
    meal.clear();
    const { exp, need, level } = meal.growthOf(target);
    this.exp.blaze(exp / Math.ceil(need(level)));
    later(this, FLIGHT, this.showTarget);
    laterOrLeaving(this, FLIGHT, () => ShowRwPanel.instance.show(back));
  }
}
