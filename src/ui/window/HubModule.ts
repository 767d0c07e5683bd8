import type { Load } from '../../core/load';
import { Component, ease, type Parts, tween } from '../../engine';
import { type DayFlag, RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { ListRenderer } from '../cells/ListRenderer';
import { tint } from '../kit';
import type { UIComponent } from '../managers/UIComponent';
import { fitText } from '../placing';
import { onRecordTap, showRecords } from '../records';
import { Module } from './Module';
import { HubStripSkin, HubTabRenderSkin } from './skins';
import type { TabVo } from './TabRender';

/** A tab of a hub: one event, one shop, one offer. */
export interface HubTab {
  /** What links and `openWindow` name it by; not its place. */
  id: number;
  label(): string;
  /** Key of its picture. */
  icon(): string;
  /** The colour of its ground, for events: see `colourOf`. */
  colour?: number;
  /** Whether it is in the strip just now. Others can still be opened by a link. */
  listed(): boolean;
  /** What shows, made when the tab first opens; its `create` runs each time. */
  page: Load<new () => UIComponent>;
  /** Of several with one id the first that is due shows. */
  due?(): boolean;
  /** Whether something waits there. */
  dot?(): boolean;
  /** Lights the dot until the player has looked at the tab today. */
  flag?: DayFlag;
  background?: string;
}

const isMarked = ({ dot, flag }: HubTab) => !!dot?.() || (!!flag && !!RoleData.instance[flag]);

export interface HubTabRender extends Parts<typeof HubTabRenderSkin> {}

/** A tab of the strip: a picture with its name below. */
export class HubTabRender extends ListRenderer<HubTab> {
  static override readonly skin = HubTabRenderSkin;

  protected override draw(tab: HubTab): void {
    this.pic.source = tab.icon();
    this.ground.visible = tab.colour !== undefined;
    this.ground.source = `247_json.ground${tab.colour ?? 0}`;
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

/** The strip, with arrows when there are more tabs than fit. */
export class HubStrip extends Component {
  static override readonly skin = HubStripSkin;
}

/**
 * A window with many tabs, of which those that run just now stand in a strip of pictures below. A subclass gives
 * its `tabs` in the constructor. `Module.curIdx` names a tab by its id.
 */
export class HubModule extends Module {
  protected override hasTabs = false;
  /** Not even a link opens what is not in the strip, unless there is nothing else. */
  protected onlyListed = false;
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
    const { list, leftBtn, rightBtn } = this.strip;
    list.cellClass = HubTabRender;
    onRecordTap(list, ({ id }: HubTab) => this.goTo(id));
    leftBtn.on('tap', () => this.scroll(-1));
    rightBtn.on('tap', () => this.scroll(1));
    this.strip.bar.on('scroll', this.showArrows, this);
    whenDotsMayChange(this, this.markTabs);
  }

  override create(): void {
    this.listTabs();
    super.create();
  }

  /** Lists the tabs that run by now. */
  protected listTabs(): void {
    this.dataList = this.due.map(([, vo]) => vo);
    const listed = this.tabs.filter((tab) => tab.listed());
    showRecords(this.strip.list, listed);
    const { bar } = this.strip;
    bar.width = STEP * Math.min(IN_VIEW, listed.length);
    bar.x = (this.strip.width - bar.width) / 2;
    this.showArrows();
    this.markTabs();
  }

  /** An arrow shows where there is more. */
  private showArrows(): void {
    const { bar, leftBtn, rightBtn } = this.strip;
    leftBtn.visible = bar.scrollH > 1;
    rightBtn.visible = bar.scrollH < bar.maxH - 1;
  }

  protected get listed(): readonly HubTab[] {
    return (this.strip.list.collection?.source ?? []) as readonly HubTab[];
  }

  /** One that nobody knows gives way to the first of the strip. */
  protected override settled(tab: number): number {
    const open = this.onlyListed ? this.listed : this.tabs;
    return open.some(({ id }) => id === tab) ? tab : (this.listed[0]?.id ?? tab);
  }

  override showPanel(): void {
    const flag = this.tabs.find(({ id }) => id === this.tab)?.flag;
    if (flag) RoleData.instance[flag] = false;
    this.markTabs();
    this.bringIntoView();
  }

  protected override markTabs(): void {
    for (const cell of this.strip.list.cellsOf(HubTabRender)) cell.mark(cell.vo?.id === this.tab);
  }

  private bringIntoView(): void {
    const place = this.listed.findIndex(({ id }) => id === this.tab);
    if (place < 0) return;
    const { bar } = this.strip;
    const first = Math.round(bar.scrollH / STEP);
    if (place < first) this.scrollTo(place);
    else if (place >= first + IN_VIEW) this.scrollTo(place - IN_VIEW + 1);
  }

  private scroll(tabs: number): void {
    this.scrollTo(Math.round(this.strip.bar.scrollH / STEP) + tabs);
  }

  private scrollTo(place: number): void {
    const last = Math.max(0, this.listed.length - IN_VIEW);
    const scrollH = STEP * Math.max(0, Math.min(place, last));
    tween(this.strip.bar).to({ scrollH }, 240, ease.quartOut);
  }
}
