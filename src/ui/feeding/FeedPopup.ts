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
    /**
     * Lets the player set which qualities may be used up without being chosen one by one. `kind` is 0 for jades, 1
     * for equipment.
     */
    JadeSetPanel: { show(kind: number): void };
  }
}

/** ms from the answer until the target shows its new level. The flying icons have reached it by then. */
const FLIGHT = 800;

const NEXT_LOOK = 50;

export const FeedPopupSkin = skin(640, 1136, feedParts());

// biome-ignore lint/correctness/noUnusedVariables: the same as the class's
export interface FeedPopup<T extends { id: number }, F extends Thing> extends Parts<typeof FeedPopupSkin> {}

/**
 * Feeds something that a hero wears, to raise its level. The thing stands above, and below it what it can be fed
 * with. Arrows lead to the other things that the hero wears. The skin of a subclass begins with `...feedParts()`.
 */
export abstract class FeedPopup<T extends { id: number }, F extends Thing> extends Popup {
  /** Removes the icons that are still flying into the target. */
  private land?: () => void;
  /** Id of the thing that was fed last. Another one may show by the time the answer comes. */
  protected eats = 0;
  /** Whether fodder is still flying into the target. */
  private flies = false;

  protected abstract readonly meal: Meal<T, F>;
  /** The thing that is fed. It is looked up each time, because the server's answers replace the record. */
  protected abstract get target(): T | undefined;

  /** Whether the server has yet to answer. */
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

  /**
   * Updates the fodder. The server may tell what was used up only after its answer, and that must not be offered or
   * sent again.
   */
  private stockChanged(): void {
    const { meal } = this;
    if (this.isFeeding || this.flies) return;
    const isGone = (fodder: F) => !meal.isThere(fodder) || meal.countOf(fodder) > holdingOf(fodder);
    const shown = (this.list.collection?.source ?? []) as F[];
    if (shown.some((fodder) => meal.isChosen(fodder) && isGone(fodder))) meal.clear();
    this.showTarget();
  }

  /** Makes the gear open the settings for what may be chosen automatically: 0 for jades, 1 for equipment. */
  protected offerSettings(kind: 0 | 1): void {
    for (const part of [this.set, this.setLb])
      part.on('tap', () => withPanel('JadeSetPanel', (panel) => panel.show(kind)));
  }

  /** Turns to the next thing that the hero wears, or to the one before. */
  protected abstract turn(step: 1 | -1): void;
  /** Draws the thing that is fed, but not its level. */
  protected abstract drawTarget(target: T): void;
  /** Sends the request. `left` is the experience beyond the highest level, which comes back. */
  protected abstract send(target: T, left: number): void;
  /** Text id of the question that is asked before something precious is used up. */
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

  /** Shows what is chosen, what it costs, and how far it would raise the target. */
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

  /**
   * Returns true while the server has yet to answer, and runs `then` a little later. Before the answer nobody knows
   * what is left to choose from.
   */
  private waits(then: () => void): boolean {
    if (this.isFeeding) later(this, NEXT_LOOK, then);
    return this.isFeeding;
  }

  private tapFodder(fodder: F): void {
    const { target, meal } = this;
    if (this.waits(() => this.tapFodder(fodder))) return;
    // Fodder that has just been used up may still be fading.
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

  /**
   * Runs when the server has taken the fodder. The icons fly into the target, whose `middle` is given on the stage.
   * `back` is the reward string of what the player gets back.
   */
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
