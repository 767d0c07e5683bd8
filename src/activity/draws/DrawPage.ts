/*
 * Lets the player pay for draws, animates the prizes and hands out chests. A tap checks the price
 * or the tickets and dispatches a DrawEvent; the answer arrives through DrawData, from which
 * play() takes the won ids, queues the prizes in `unseen` and starts the animation. The animation
 * ends in reveal(), which empties the queue into the reward window. A new draw cancels the timer
 * of the one before, but the queue keeps the earlier prizes. Counts, chests and buttons are
 * redrawn separately, when ActivityData changes.
 */
import { BagData } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { hear, later, laterOrLeaving } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { cancel, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import { barWidth, ChestCell } from '../../tasks/ChestCell';
import { AutoUtil } from '../../ui/AutoUtil';
import { Figure } from '../../ui/anim/Figure';
import { GoodRender2 } from '../../ui/cells/GoodRender2';
import { amountOf, iconOf, type Thing, thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { canPay, holdingOf } from '../../ui/holdings';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { onRecordTap, showRecords } from '../../ui/records';
import { colourOf } from '../../ui/window/HubPageVo';
import { openWindow } from '../../ui/window/openWindow';
import { ActivityData } from '../ActivityData';
import { ActivityDrawEvent } from '../ActivityEvents';
import { showFace } from '../offers/face';
import type { DrawRow } from '../offers/kinds';
import { TimeHdData } from '../TimeHdData';
import { type Chest, chestsOf } from './chests';
import { DrawEvent } from './DrawCommand';
import { DrawData } from './DrawData';
import { ringPlaces, walkOf } from './ring';
import { DrawPageSkin, RING, SEGMENT } from './skins';

/**
 * Text ids for events that bring no `words` of their own. `draw` is filled with the draws per tap,
 * `drawn` with the draws used so far, and `chest` with the draws a chest requires.
 */
const LOTTERY = { draw: 1004811, drawn: 1004813, chest: 1004816 };
const CHEST = 1004839;
const NO_TICKET = 1004838;
/** Tuning value: how much the player must top up for a ticket. */
const TICKET = 178;
const TOO_LITTLE = 100224;
/** Time before the reward window opens, in ms: the light rests on a single prize, or several prizes shine. */
const REST = 600;
const SHINE = 1500;

/** How much lower the button and its price are placed when the event has only one button. */
const ALONE = 50;

const LIGHT = 'kelingfangxing';
const TICKET_PICTURE = '247_json.ticket';
/** Half the size of a prize cell. */
const HALF = 45;

/** A chest that opens after a number of draws. */
class DrawChest extends ChestCell<Chest & { label: string }> {
  protected override draw({ chest, isOpened, waits, label }: Chest & { label: string }): void {
    this.show(chest.reward, label, { isOpened, waits });
  }
}

/**
 * Merges the parts of the skin into the class as typed fields, so renaming a part in DrawPageSkin
 * shows up here as a type error.
 */
export interface DrawPage extends Parts<typeof DrawPageSkin> {}

/** An event where the player draws prizes: a light runs around them and stops on the one that was won. */
export class DrawPage extends UIComponent {
  static override readonly skin = DrawPageSkin;

  /**
   * In ring order, clockwise from the upper left. The index of a cell is the place at which walkOf
   * lets the light stop, so order and position must agree.
   */
  protected readonly cells: GoodRender2[] = [];
  /** Prizes that were won but not yet shown in the reward window. */
  private unseen: ShopVo[] = [];
  /**
   * The one pending step of the animation: either the next move of the light or the call of
   * reveal().
   */
  protected timer = 0;

  constructor(private readonly event: DrawRow) {
    super();
    const colour = colourOf(event);
    this.card.source = `247_json.shelf${colour}`;
    this.board.source = `247_json.board${colour}`;
    this.chests.cellClass = DrawChest;
    const { times, words = LOTTERY } = event;
    this.buttons.forEach((button, i) => {
      const count = times[i];
      button.visible = !!count;
      if (!count) return;
      button.label = lang(words.draw, count);
      button.on('tap', () => this.draw(count));
    });
    // Both sets of parts are moved, although the second button is hidden in this case.
    if (times.length === 1) for (const part of [this.coin, this.count, this.btn]) part.y += ALONE;
  }

  protected get buttons() {
    return [this.btn, this.btn0];
  }

  private get activity(): number {
    return TimeHdData.instance.idOf(...this.event.runs);
  }

  /**
   * Handlers are attached here and not in create(), which can run again on the same page and would
   * then add a second set.
   */
  protected override childrenCreated(): void {
    hear(this, ActivityData.instance, 'update', this.show);
    hear(this, BagData.instance, 'Chaangeupdate', this.showCost);
    hear(this, RoleData.instance, 'gold', this.showCost);
    hear(this, DrawData.instance, 'update', this.play);
    // If the player leaves during a draw, the reward window opens at once.
    this.on('removed', this.reveal, this);
    onRecordTap(this.chests, this.openChest, this);
  }

  /**
   * The cells must exist before play() looks for the won prizes among them. Calling play() here
   * also picks up an answer that came while the page was not listening.
   */
  override create(): void {
    this.layOut();
    this.show();
    this.play();
  }

  /** Places the prizes of the current event. The next event has different ones. */
  protected layOut(): void {
    for (const cell of this.cells) this.removeChild(cell);
    const { goods } = this;
    const places = ringPlaces(goods.length, RING.width, RING.height);
    this.cells.splice(
      0,
      this.cells.length,
      ...places.map(({ x, y }, i) => {
        const cell = Object.assign(new GoodRender2(), { x: RING.x + x, y: RING.y + y, data: goods[i] });
        cell.on('tap', () => ShowRewardPanel.instance.show(thingsOf(cell.vo?.reward)[0]));
        // Inserts the cell just below the light, which would otherwise be covered by the prizes.
        // The index is read anew for each cell because every insertion moves the light up by one.
        this.addChildAt(cell, this.children.indexOf(this.spot));
        return cell;
      }),
    );
  }

  protected get goods(): readonly ShopVo[] {
    return ShopDefinition.instance.getShopBuyType(TimeHdData.instance.faceOf(...this.event.runs));
  }

  /** Whether an animation plays that another draw would interrupt. */
  protected get isBusy(): boolean {
    // A draw may interrupt the light here, since `unseen` keeps its prizes. The buttons read this
    // only in show(), so an override that returns true needs another show() once its animation is
    // over.
    return false;
  }

  protected show(): void {
    const { activity, event } = this;
    const { words = LOTTERY } = event;
    showFace(this, event, activity);
    const chests = chestsOf(event.chests, activity);
    showRecords(
      this.chests,
      chests.map((one) => ({ ...one, label: lang(words.chest, one.chest.times) })),
    );
    const state = ActivityData.instance.actList[activity];
    const isOver = TimeHdData.instance.isOver(activity);
    for (const button of this.buttons) button.enabled = !!state && !isOver && !this.isBusy;
    const { useCnt = 0 } = state ?? {};
    this.lb0.text = state && lang(words.drawn, useCnt);
    this.rate.width = barWidth(
      useCnt,
      chests.map(({ chest }) => chest.times),
      SEGMENT,
    );
    this.rate.visible = this.rate.width > 0;
    this.showCost();
  }

  // Price of a draw

  private get price(): Thing | undefined {
    const { price } = this.event;
    return price ? thingsOf(tuningText(price))[0] : undefined;
  }

  private get tickets(): number {
    return ActivityData.instance.actList[this.activity]?.cnt ?? 0;
  }

  private showCost(): void {
    const { price, event, tickets, activity } = this;
    const isOn = !!ActivityData.instance.actList[activity];
    const held = price ? holdingOf(price) : tickets;
    // Without a price, one draw costs one ticket. With a price of 20 and `times` of [1, 10], the
    // labels compare what the player holds with 20 and 200.
    const need = price ? amountOf(price) : 1;
    [this.count, this.count0].forEach((label, i) => {
      label.visible = isOn && !!event.times[i];
      label.text = AutoUtil.getCountStr(held, need * (event.times[i] ?? 0));
    });
    [this.coin, this.coin0].forEach((coin, i) => {
      coin.visible = isOn && !!event.times[i];
      coin.source = price ? iconOf(price) : TICKET_PICTURE;
    });
  }

  /**
   * If tickets are short, the player is asked and OK opens the shop window. The tap ends there,
   * and no draw follows by itself.
   */
  private affords(times: number): boolean {
    if (this.price) return canPay([this.price], TOO_LITTLE, { times });
    if (this.tickets >= times) return true;
    ask(lang(NO_TICKET, tuning(TICKET)), { ok: () => openWindow(Constants.UI_ID_VIPSHOP) });
    return false;
  }

  private draw(times: number): void {
    const { activity } = this;
    const { request, payload } = this.event;
    const state = ActivityData.instance.actList[activity];
    if (!state || !this.affords(times)) return;
    // The count before the draw lets DrawCommand see whether the server has already pushed the new
    // one. If 12 were used and the count is still 12 when a single draw is answered, it becomes
    // 13; if it is 13 already, it stays.
    const { useCnt: used = 0 } = state;
    dispatch(new DrawEvent({ activity, times, used, request, payload: payload(times) }));
  }

  /**
   * A chest that is already opened or not yet earned only shows its contents.
   */
  private openChest({ chest, waits }: Chest): void {
    if (waits) dispatch(new ActivityDrawEvent(this.activity, chest.id));
    else ShowRwPanel1.instance.show(chest.reward, lang(CHEST));
  }

  // Prizes

  private play(): void {
    const won = DrawData.instance.take(this.activity).map((id) => ShopDefinition.instance.getVo(id));
    // A refused draw also raises `update` but brings no prizes. Returning before the timer is
    // cancelled lets a running animation finish.
    if (won.length === 0) return;
    cancel(this.timer);
    // Queued before the animation starts, so that leaving the page at any moment still finds the
    // prizes to show.
    this.unseen.push(...won);
    this.perform(won);
  }

  /** Animates the draw, then calls `reveal`. */
  protected perform(won: readonly ShopVo[]): void {
    // Prizes without a cell on the ring drop out here but stay in `unseen`. If no cell is left,
    // the wait below is 0 and the reward window follows without a show.
    const cells = won.flatMap(({ id }) => this.cells.find(({ vo }) => vo?.id === id) ?? []);
    const [cell] = cells;
    if (won.length === 1 && cell) this.walk(walkOf(this.cells.indexOf(cell), this.cells.length));
    else {
      this.spot.visible = false;
      // A prize won twice yields the same cell twice; the set gives it one light.
      for (const { x, y } of new Set(cells)) this.shine(x, y);
      this.timer = later(this, cells.length > 0 ? SHINE : 0, this.reveal);
    }
  }

  /**
   * Moves the light one cell per call, wrapping around the ring. For place 3 of 12, walkOf returns
   * 4 * 12 + 3 + 1 = 52 steps, and the last index, 51, gives 51 % 12 = 3. The final step rests for
   * REST instead of its own duration.
   */
  private walk(steps: readonly number[], at = 0): void {
    const cell = this.cells[at % this.cells.length]!;
    Object.assign(this.spot, { visible: true, x: cell.x + HALF, y: cell.y + HALF });
    const isLast = at === steps.length - 1;
    this.timer = later(this, isLast ? REST : steps[at]!, () =>
      isLast ? this.reveal() : this.walk(steps, at + 1),
    );
  }

  private shine(x: number, y: number): void {
    const light = Object.assign(new Figure(LIGHT), { x: x + HALF, y: y + HALF });
    this.addChild(light);
    laterOrLeaving(light, SHINE, light.detach);
  }

  /** Shows all prizes that the player has not seen yet, including those of an interrupted draw. */
  protected reveal(): void {
    this.spot.visible = false;
    const rewards = this.unseen.map(({ reward }) => reward).join(';');
    // Emptied before the window opens, because both the timer and leaving the page lead here and
    // the prizes must appear once.
    this.unseen = [];
    ShowRwPanel.instance.show(rewards);
  }
}
