import { Constants } from '../../core/Constants';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import type { ShopVo } from '../../core/tables/ShopDefinition';
import { ShopHallDefinition, type ShopHallVo } from '../../core/tables/ShopHallDefinition';
import { Button, closest, type DisplayObject, type Label, type Parts, type TextRun } from '../../engine';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { buyOne } from '../../shop/buying';
import { revealRows } from '../../ui/anim/revealRows';
import type { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown, eventTime } from '../../ui/countdown';
import { tint } from '../../ui/kit';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { openWindow } from '../../ui/window/openWindow';
import { ActivityData } from '../ActivityData';
import { ActivityDrawEvent, ActivityPayEvent } from '../ActivityEvents';
import { Can, type Offer } from './Offer';
import { OfferRow } from './OfferRow';
import { type eventHead, OfferPageSkin } from './skins';

const TIME_LEFT = 1004628;
/** An activity of this type has no end. */
const ENDLESS = 1;

/** How the head of a page looks. */
export interface Look {
  /** The picture with the event's name: "packs" for `event_packs_png`. */
  banner: string;
  /** Who invites to it: the `pic` of a hero. */
  hero: string;
}

/** How long the event still runs, in the head of its page. */
export function showTimeLeft(label: Label, end: number): void {
  countdown(label, end, { ...eventTime, before: TIME_LEFT, color: tint.gold });
}

/** Draws the head of a page: see `eventHead`. */
export function showLook(
  page: Parts<{ width: number; height: number; parts: typeof eventHead }>,
  look: Look,
): void {
  page.banner.source = `event_${look.banner}_png`;
  page.title.source = `eventname_${look.banner}_png`;
  page.hero.source = `${look.hero}_l`;
}

export interface OfferPage extends Parts<typeof OfferPageSkin> {}

/** The page of an event that sells packs, or rewards the player for something. */
export abstract class OfferPage extends UIComponent {
  static override readonly skin = OfferPageSkin;

  constructor(look: Look) {
    super();
    showLook(this, look);
    this.list.cellClass = OfferRow;
  }

  /** The activity that it shows, or 0 when none runs. */
  protected abstract get activity(): number;

  protected abstract offers(): Offer[];

  /** What the player has reached in all, below the time. */
  protected total(): TextRun[] {
    return [];
  }

  protected intro(hall: ShopHallVo): string {
    return hall.intro;
  }

  protected override childrenCreated(): void {
    hear(this, ActivityData.instance, 'update', this.show);
    this.list.on('tap', ({ target, handled }) => {
      const cells = this.list.cells as readonly ListRenderer<Offer>[];
      const cell = cells.find((one) => one.contains(target));
      if (!handled && cell?.vo) this.tapped(cell.vo, target, cell);
    });
  }

  override create(): void {
    this.bar.scrollV = 0;
    this.show();
    revealRows(this.list);
  }

  protected show(): void {
    const { activity } = this;
    const hall = ShopHallDefinition.instance.row(activity);
    this.lb.text = this.intro(hall);
    this.time.visible = hall.type !== ENDLESS;
    showTimeLeft(this.time, HuoDongData.instance.endOf(activity));
    this.total0.text = this.total();
    showRecords(this.list, activity ? this.offers() : [], this.none);
  }

  /** A tap on an offer, or on a part of it. */
  protected tapped(offer: Offer, target: DisplayObject, cell: ListRenderer<Offer>): void {
    const button = closest(target, Button);
    if (!button) return;
    if (cell instanceof OfferRow && button === cell.btn1) this.showOther(offer.goods);
    else this.take(offer);
  }

  /** Brings other goods of the same place. */
  protected showOther(_goods: ShopVo): void {}

  protected take({ goods, can }: Offer): void {
    if (can === Can.buy) dispatch(new ActivityPayEvent(goods.shopId, goods.id));
    if (can === Can.exchange) buyOne(goods);
    if (can === Can.claim) this.claim(goods);
    if (can === Can.topUp && FunVo.checkCondition(Fun.shop)) openWindow(Constants.UI_ID_VIPSHOP);
  }

  protected claim({ shopId, id }: ShopVo): void {
    dispatch(new ActivityDrawEvent(shopId, id));
  }
}
