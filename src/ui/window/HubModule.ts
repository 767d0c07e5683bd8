import type { Load } from '../../core/load';
import { Component, ease, type Parts, tween } from '../../engine';
import { type DayFlag, RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { ListRenderer } from '../cells/ListRenderer';
import { tint } from '../kit';
import type { UIComponent } from '../managers/UIComponent';
import { fitText } from '../placing';
import { onRecordTap, showRecords } from '../records';
import { COLOURS } from './HubPageVo';
import { Module } from './Module';
import { HubStripSkin, HubTabRenderSkin } from './skins';
import type { TabVo } from './TabRender';

/** A tab of a hub: one event, one shop, one offer. */
export interface HubTab {
  /** The number by which links and `openWindow` name the tab. It is not its place in the strip. */
  id: number;
  label(): string;
  /** Key of its picture. */
  icon(): string;
  /** A small picture in the corner, for tabs that share their icon with others. */
  mark?(): string;
  /** Colour of the ground, for events: see `colourOf`. Other tabs get one by their place. */
  colour?: number;
  /** Whether the tab is in the strip just now. */
  listed(): boolean;
  /** Whether links open the tab even if it is not in the strip. Without this function they always do. */
  linked?(): boolean;
  /** The page that shows. It is made when the tab first opens, and its `create` runs each time. */
  page: Load<new () => UIComponent>;
  /** If several tabs have the same id, the first that is due shows. */
  due?(): boolean;
  /** Whether something waits for the player there. It lights the red dot. */
  dot?(): boolean;
  /** Lights the red dot until the player has looked at the tab today. */
  flag?: DayFlag;
  background?: string;
}

/** `listed` is asked again here, because an event may end while its tab is in the strip. */
const isMarked = ({ listed, dot, flag }: HubTab) =>
  listed() && (!!dot?.() || (!!flag && !!RoleData.instance[flag]));

export interface HubTabRender extends Parts<typeof HubTabRenderSkin> {}

/** A tab of the strip: a picture with its name below. */
export class HubTabRender extends ListRenderer<HubTab> {
  static override readonly skin = HubTabRenderSkin;

  protected override draw(tab: HubTab): void {
    this.pic.source = tab.icon();
    this.sign.source = tab.mark?.() ?? '';
    this.ground.source = `247_json.ground${tab.colour ?? this.itemIndex % COLOURS}`;
    this.nameLb.text = tab.label();
    fitText(this.nameLb, 18, 13);
  }

  mark(selected: boolean): void {
    this.bg.visible = selected;
    this.nameLb.color = selected ? tint.gold : 0xffffff;
    this.pic1.visible = !!this.vo && isMarked(this.vo);
  }
}

const STEP = 106;
const IN_VIEW = 5;

export interface HubStrip extends Parts<typeof HubStripSkin> {}

/** A strip of cells as wide as `HubTabRender`, with arrows when there are more than fit. */
export class HubStrip extends Component {
  static override readonly skin = HubStripSkin;

  constructor() {
    super();
    this.leftBtn.on('tap', () => this.scroll(-1));
    this.rightBtn.on('tap', () => this.scroll(1));
    this.bar.on('scroll', this.showArrows, this);
  }

  get records(): readonly unknown[] {
    return this.list.collection?.source ?? [];
  }

  show(records: unknown[]): void {
    showRecords(this.list, records);
    // An empty strip would take the taps on what lies below.
    this.visible = records.length > 0;
    this.bar.width = STEP * Math.min(IN_VIEW, records.length);
    this.bar.x = (this.width - this.bar.width) / 2;
    this.showArrows();
  }

  bringIntoView(place: number): void {
    if (place < 0) return;
    const first = Math.round(this.bar.scrollH / STEP);
    if (place < first) this.scrollTo(place);
    else if (place >= first + IN_VIEW) this.scrollTo(place - IN_VIEW + 1);
  }

  /** Shows an arrow on each side that has more cells. */
  private showArrows(): void {
    const { bar, leftBtn, rightBtn } = this;
    leftBtn.visible = bar.scrollH > 1;
    rightBtn.visible = bar.scrollH < bar.maxH - 1;
  }

  private scroll(signs: number): void {
    this.scrollTo(Math.round(this.bar.scrollH / STEP) + signs);
  }

  private scrollTo(place: number): void {
    const last = Math.max(0, this.records.length - IN_VIEW);
    const scrollH = STEP * Math.max(0, Math.min(place, last));
    tween(this.bar).to({ scrollH }, 240, ease.quartOut);
  }
}

/**
 * A window with many tabs. Those that run just now stand in a strip of pictures at its foot. A subclass sets its
 * `tabs` in the constructor. `openWindow` names a tab by its id.
 */
export class HubModule extends Module {
  protected override hasTabs = false;
  readonly strip = new HubStrip();
  private all: readonly (readonly [HubTab, TabVo])[] = [];

  protected get tabs(): readonly HubTab[] {
    return this.due.map(([tab]) => tab);
  }
  protected set tabs(tabs: readonly HubTab[]) {
    this.all = tabs.map((tab) => {
      const { id, page, background } = tab;
      return [tab, { idx: id, page, ...(background && { background }) }];
    });
    this.dataList = this.due.map(([, vo]) => vo);
  }

  private get due() {
    const due = this.all.filter(([tab]) => tab.due?.() !== false);
    return due.filter(([{ id }], place) => due.findIndex(([other]) => other.id === id) === place);
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.addChild(this.strip);
    this.strip.y = this.tabList.y - 14;
    this.strip.list.cellClass = HubTabRender;
    onRecordTap(this.strip.list, ({ id }: HubTab) => this.goTo(id));
    whenDotsMayChange(this, this.markTabs);
  }

  override create(): void {
    this.listTabs();
    super.create();
  }

  /** Fills the strip with the tabs that run now. */
  protected listTabs(): void {
    this.dataList = this.due.map(([, vo]) => vo);
    this.strip.show(this.running);
    this.markTabs();
  }

  private get running(): HubTab[] {
    return this.tabs.filter((tab) => tab.listed());
  }

  protected get listed(): readonly HubTab[] {
    return this.strip.records as readonly HubTab[];
  }

  /** The strip is filled only when the window opens, so this looks at the tabs that run now. */
  protected override firstOf(tab: number): number {
    return this.settled(tab, this.running);
  }

  /** Returns `tab` if links may open it, or else the first tab in the strip. */
  protected override settled(tab: number, listed = this.listed): number {
    const isOpen = (one: HubTab) => listed.includes(one) || one.linked?.() !== false;
    return this.tabs.some((one) => one.id === tab && isOpen(one)) ? tab : (listed[0]?.id ?? tab);
  }

  override showPanel(): void {
    const flag = this.tabs.find(({ id }) => id === this.tab)?.flag;
    if (flag) RoleData.instance[flag] = false;
    this.markTabs();
    this.strip.bringIntoView(this.listed.findIndex(({ id }) => id === this.tab));
  }

  protected override markTabs(): void {
    for (const cell of this.strip.list.cellsOf(HubTabRender)) cell.mark(cell.vo?.id === this.tab);
  }
}
