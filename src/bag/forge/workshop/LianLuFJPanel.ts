/*
 * Runs the workshop page that takes things apart. What differs between the kinds is kept in ROWS,
 * and the page looks up the row of the current kind whenever it draws or a button is tapped. The
 * chosen things are held by LianLuData in the order of the eight places, so the index of a place
 * is also the index of its thing. Tapping the main button turns them into ids and hands them to
 * the inherited send.
 */
import { Constants } from '../../../core/Constants';
import { hear } from '../../../core/mvc/life';
import { GoodsDefinition } from '../../../core/tables/GoodsDefinition';
import { ItemVo } from '../../../core/tables/ItemDefinition';
import { lang } from '../../../core/text/lang';
import type { Parts, TouchInput } from '../../../engine';
import { ShenChongData } from '../../../gear/pets/ShenChongData';
import { RoleData } from '../../../heroes/RoleData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { iconOf } from '../../../ui/cells/things';
import { holdingOf } from '../../../ui/holdings';
import { openWindow } from '../../../ui/window/openWindow';
import { LianLuData } from '../LianLuData';
import { LianLuEvent } from '../LianLuEvents';
import { LianLuDzaoPanel1 } from './LianLuDzaoPanel1';
import type { LianLuRender } from './LianLuRender';
import { LianLuFJPanelSkin } from './pageSkins';
import { idOf, Kind, Mode, WORDS } from './WorkshopData';
import { WorkshopPage } from './WorkshopPage';

const ASK_FOR_PRECIOUS = 1003272;

/**
 * What the page shows and opens for one kind. A kind without a currency, such as pets, hides the
 * purse.
 */
interface Row {
  /** The currency that the player gets. The page shows how much of it they have. */
  currency?: string;
  /**
   * Text id of the line about the kind. Without one the line is emptied, so no text of another
   * kind stays.
   */
  hint?: number;
  /** Text id of the button that opens a place where the result is needed. */
  ways: number;
  /**
   * Runs when the button for ways is tapped.
   */
  go(): void;
}

/**
 * Returns a function, so that the window opens on the tap and not while ROWS is being built.
 */
const toShop = (tab: number) => () => openWindow(Constants.UI_ID_SHOP, tab);

/** The differences between the kinds. */
const ROWS: Partial<Record<Kind, Row>> = {
  [Kind.hero]: { currency: 'hero_soul', hint: 1003217, ways: 1003209, go: toShop(2) },
  [Kind.equipment]: { currency: 'iron', hint: 1003216, ways: 1003210, go: toShop(3) },
  [Kind.treasure]: {
    currency: 'ms_medal',
    hint: 1003249,
    ways: 1003251,
    go: () => openWindow(Constants.UI_ID_CROSSSERVICE, 3),
  },
  [Kind.pet]: {
    ways: 1003256,
    // A pet is chosen before the window opens, so the window finds a choice already made.
    go() {
      ShenChongData.instance.chooseFirst();
      openWindow(Constants.UI_ID_SHENCHONG);
    },
  },
  [Kind.blueprint]: { ways: 1003299, go: () => openWindow(Constants.UI_ID_LIANLU) },
};

export interface LianLuFJPanel extends Parts<typeof LianLuFJPanelSkin> {}

/** Takes heroes and things apart, up to eight at once. Plain ones are chosen automatically. */
export class LianLuFJPanel extends WorkshopPage {
  static override readonly skin = LianLuFJPanelSkin;

  protected readonly mode = Mode.decompose;
  protected readonly kinds = [Kind.hero, Kind.equipment, Kind.blueprint, Kind.treasure, Kind.pet];

  protected get slots(): LianLuRender[] {
    const { slot0, slot1, slot2, slot3, slot4, slot5, slot6, slot7 } = this;
    return [slot0, slot1, slot2, slot3, slot4, slot5, slot6, slot7];
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', this.decompose, this);
    // The row is looked up at the time of the tap, so one listener serves all the kinds.
    this.btn1.on('tap', () => this.row?.go());
    this.btn2.on('tap', () => LianLuDzaoPanel1.instance.show());
    // Has the data fill the places again after this signal.
    hear(this, LianLuData.instance, 'fenJieupdate', () => LianLuData.instance.getshuju());
    // Draws the page again when the role's data changes, which keeps the shown amount of currency
    // current.
    hear(this, RoleData.instance, 'noteChange1', this.show);
  }

  /**
   * Undefined for kinds that have no row, such as life stars. Callers have to allow for that.
   */
  private get row(): Row | undefined {
    return ROWS[LianLuData.instance.anNiu];
  }

  /**
   * The kind is stored first, so that both the filling of the places and the drawing by the base
   * class work with the new one.
   */
  protected override turnTo(kind: Kind): void {
    LianLuData.instance.anNiu = kind;
    LianLuData.instance.getshuju();
    super.turnTo(kind);
  }

  protected override waits(kind: Kind): boolean {
    return LianLuData.instance.waits(kind);
  }

  protected override show(): void {
    super.show();
    const { row } = this;
    if (!row) return;
    this.btn1.label = lang(row.ways);
    // The button for the stages of automatic choosing makes sense for blueprints alone.
    this.btn2.visible = LianLuData.instance.anNiu === Kind.blueprint;
    this.hint.text = row.hint ? lang(row.hint) : '';
    this.purse.visible = !!row.currency;
    // From here on everything belongs to the purse, which is hidden for kinds without a currency.
    if (!row.currency) return;
    const currency = GoodsDefinition.instance.getVo(row.currency);
    this.pic.source = iconOf(currency);
    this.num.text = AutoUtil.getNumberStr(holdingOf(currency));
  }

  /** A tap on the chosen thing removes it. A tap elsewhere in the place lets the player choose. */
  protected override tapSlot(slot: LianLuRender, touch: TouchInput): void {
    // Undefined for an empty place, and then the tap goes on to the base class.
    const chosen = LianLuData.instance.chosen()[this.slots.indexOf(slot)];
    if (chosen && touch.target === slot.pic) LianLuData.instance.getDele(chosen);
    else super.tapSlot(slot, touch);
  }

  /**
   * Sends what is chosen. A stack of 3 with id 7 adds 7, 7, 7 to the list, while a hero with id 9
   * adds a single 9.
   */
  private decompose(): void {
    // The server wants the id of a stack once for each copy.
    const resolvePids = LianLuData.instance
      .chosen()
      .flatMap((one) => Array<number>(one instanceof ItemVo ? one.num : 1).fill(idOf(one)));
    // With empty places there is nothing to ask about or to send.
    if (resolvePids.length === 0) return;
    // The event names the kind by its word, not by the number in anNiu.
    const type = WORDS[LianLuData.instance.anNiu];
    this.send(new LianLuEvent({ type, resolvePids }), ASK_FOR_PRECIOUS);
  }
}
