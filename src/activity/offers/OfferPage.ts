/*
 * Turns the row of one event into a page with a head, an optional strip of sections, and a list of
 * offers or another page in its place. `create` prepares an opening and picks the section,
 * `turnTo` switches to it, and `show` redraws from the current data whenever one of the watched
 * models changes. The index `chosen` ties them together: `show` takes the offers from that
 * section, and `showInner` uses it to drop a page that arrives too late. Taps on the list are
 * resolved by the cell, which hands back the action of its offer.
 */
import { whenLoaded } from '../../core/load';
import { hear } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { closest, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { TargetData } from '../../tasks/TargetData';
import { AutoUtil } from '../../ui/AutoUtil';
import { revealRows } from '../../ui/anim/revealRows';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { colourOf, hasPages } from '../../ui/window/HubPageVo';
import { Module } from '../../ui/window/Module';
import { ActivityData } from '../ActivityData';
import { TimeHdData } from '../TimeHdData';
import { Active6Render1, type SectionSign } from './Active6Render1';
import { showFace } from './face';
import type { Cells, OfferEvent, Section } from './kinds';
import type { OfferCell } from './OfferCell';
import { OfferRow } from './OfferRow';
import { OfferPageSkin } from './skins';
import { TimeHd5Render } from './TimeHd5Render';
import { TimeHd6Render } from './TimeHd6Render';
import { TimeHd9Render } from './TimeHd9Render';

const CELLS: Record<Cells, new () => OfferCell> = {
  rows: OfferRow,
  tiles: TimeHd5Render,
  pictures: TimeHd6Render,
  swaps: TimeHd9Render,
};
const IN_PAIRS: readonly Cells[] = ['tiles', 'pictures'];

/** Height that the strip with the sections takes from the list. */
const STRIP = 74;
/** Width of the strip, gap between its signs and smallest width of a sign. The signs share the strip evenly. */
const SIGNS = { width: 608, gap: 6, least: 80 };
/**
 * Each sign counts with one gap, so the strip is widened by the gap that the last sign does not
 * need. Four signs get floor(614 / 4) - 6 = 147 each; eight would get 70, so they are held at 80
 * and run past the strip.
 */
const signWidth = (count: number) =>
  Math.max(SIGNS.least, Math.floor((SIGNS.width + SIGNS.gap) / count) - SIGNS.gap);
/** How much taller the list is when the window has no tabs below. */
const TABS = 112;

export interface OfferPage extends Parts<typeof OfferPageSkin> {}

/** The page of an event with offers, see `kinds.ts`. Pages with more parts extend it. */
export class OfferPage extends UIComponent {
  static override readonly skin = OfferPageSkin;
  /** The cell class, for pages with cells of their own. */
  static readonly cell?: new () => OfferCell;

  /** Index of the open section. */
  private chosen = 0;
  /** The page that the section shows instead of offers. */
  private inner: UIComponent | undefined;
  /**
   * Inner pages by section index, kept so that returning to a section reuses its page.
   */
  private readonly pages = new Map<number, UIComponent>();
  private readonly room: number;

  constructor(protected readonly event: OfferEvent) {
    super();
    const { cells = 'rows', sections, source } = event;
    const colour = colourOf(event);
    // `new.target` is the class being constructed, so a subclass can supply its static `cell`. The
    // list creates the cells itself, so the colour is built into a subclass made for this page.
    this.list.cellClass = class extends (new.target.cell ?? CELLS[cells]) {
      override colour = colour;
    };
    if (IN_PAIRS.includes(cells)) this.list.layout = { type: 'tile', columns: 2, gapX: 12, gapY: 10 };
    this.list0.cellClass = Active6Render1;
    this.bar0.visible = !!sections;
    if (sections) {
      this.bar.y += STRIP;
      this.bar.height -= STRIP;
    }
    // Measured after the strip has taken its share. `create` adds to this fixed value, so
    // reopening the page does not make the list grow each time.
    this.room = this.bar.height;
    this.link.visible = false;
    if (!source) return;
    this.link.runs = [{ text: lang(source.label), underline: true }];
    this.link.on('tap', source.go);
  }

  protected override childrenCreated(): void {
    hear(this, ActivityData.instance, 'update', this.show);
    hear(this, ShopData.instance, ['update', 'changeUpdate'], this.show);
    hear(this, TargetData.instance, 'taskUpdate', this.show);
    // The change of the player's resources may arrive after the reply to the purchase.
    hear(this, RoleData.instance, ['level', 'noteChange1'], this.show);
    // A locked section never opens: it either runs its own explanation or reports its error code.
    onRecordTap(this.list0, ({ place, locked }: SectionSign) => {
      if (typeof locked === 'function') locked();
      else if (locked) panel('ErrorCode')?.addCode(locked);
      else this.turnTo(place);
    });
    this.list.on('tap', ({ target, handled }) => {
      const cell = (this.list.cells as readonly OfferCell[]).find((one) => one.contains(target));
      const act = !handled && cell?.actAt(target);
      if (!act) return;
      act();
      // Some actions change only local state. Switching between goods that share a place just
      // writes to a map, so without this call the list would keep the old goods.
      this.show();
    });
  }

  override create(): void {
    const { activity, event, sections } = this;
    this.bar.height = this.room + (hasPages(event.window) ? 0 : TABS);
    if (activity) event.ask?.(activity);
    const first = sections.findIndex(({ starts }) => starts);
    const window = closest(this, Module);
    const page = window?.page ?? 0;
    // Page 0 counts as no request. A locked or absent section falls back to the one marked
    // `starts`, or to the first, since `findIndex` gives -1 when none is marked.
    const asked = page > 0 ? sections[page] : undefined;
    this.turnTo(asked && !asked.locked ? page : Math.max(0, first));
    // The request is used up, so the next opening starts with the default section again.
    if (window) window.page = 0;
    revealRows(this.list);
  }

  protected get activity(): number {
    return TimeHdData.instance.idOf(...this.event.runs);
  }

  private get sections(): readonly Section[] {
    return this.event.sections?.() ?? [];
  }

  /**
   * `chosen` must be set before `show`, which reads it. The old inner page goes at once, while the
   * new one may still be loading.
   */
  private turnTo(place: number): void {
    const section = this.sections[place];
    this.chosen = place;
    this.bar.scrollV = 0;
    this.show();
    AutoUtil.remove(this.inner);
    this.inner = undefined;
    this.bar.visible = !section?.page;
    if (section?.page) whenLoaded(section.page, (Page) => this.showInner(Page, place));
  }

  private showInner(Page: new () => UIComponent, place: number): void {
    // The player may have moved on during loading, or tapped the same section twice and started
    // two loads. Only the first result for the open section is used.
    if (this.chosen !== place || this.inner) return;
    this.inner = this.pages.get(place) ?? new Page();
    this.pages.set(place, this.inner);
    this.inner.y = this.bar.y;
    this.addChild(this.inner);
    this.inner.create();
  }

  protected show(): void {
    const { event, sections, chosen } = this;
    const section = sections[chosen];
    const runs = section?.runs ?? event.runs;
    const activity = TimeHdData.instance.idOf(...runs);
    showFace(this, event, activity, runs, event.until?.(activity));
    // `showFace` has just written the plain text from the table, so the change applies to that and
    // does not pile up over redraws.
    if (event.intro) this.lb.text = event.intro(this.lb.text);
    this.total0.text = event.total?.(activity) ?? '';
    showRecords(
      this.list0,
      sections.map((one, i) => ({
        ...one,
        place: i,
        isSelected: i === chosen,
        width: signWidth(sections.length),
      })),
    );
    // A source without `leads` counts as available; only an explicit false hides the link.
    this.link.visible = !!event.source && event.source.leads?.() !== false;
    // An open section replaces the event's own offers, even if it has none itself because it shows
    // a page.
    const offers = (section ?? event).offers;
    this.none.visible = false;
    if (offers) showRecords(this.list, activity ? offers(activity) : [], this.none);
  }
}
