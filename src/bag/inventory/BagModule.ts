/*
 * Draws the bag window from page descriptions: `tab` and `page` pick a `BagPage`, which supplies
 * the records, the cell class, the action for a tapped record and, if it has them, a button and a
 * red dot. Turning a tab or page goes through `turnPage` to `show`, while most data changes call
 * `show` directly and so stay on the page. `chipBol` is the shared lock: while it is set, tabs,
 * taps and leaving are all refused.
 */
import { hear } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { JadeData } from '../../gear/jades/JadeData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { addOrnament } from '../../ui/anim/ornament';
import { ignoreTapsWhile } from '../../ui/hold';
import { onRecordTap, showRecords } from '../../ui/records';
import { Module } from '../../ui/window/Module';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { TabRender, tabPictures } from '../../ui/window/TabRender';
import { EquipData } from '../equipment/EquipData';
import { GemData } from '../gems/GemData';
import { BagController } from './BagController';
import { BagData } from './BagData';
import { BagTip } from './BagTip';
import { BagUseController } from './BagUseController';
import { type BagPage, bagTabs } from './bagTabs';
import { ChipPanel } from './ChipPanel';
import { fullness } from './fullness';
import { BagModuleSkin } from './skins';

/** The tabs with an arrow that scrolls down when the list is long. */
const TABS_WITH_ARROW = [0, 1];
/**
 * The arrow needs more records than this: 35 give none, 36 can give one.
 */
const IN_VIEW = 35;

export interface BagModule extends Parts<typeof BagModuleSkin> {}

/** The bag window: everything the player holds, to look at, use and compose. `bagTabs` says what its tabs list. */
export class BagModule extends Module {
  static override readonly skin = BagModuleSkin;

  protected override background = 'room_store_jpg';

  /**
   * The position in this array is the tab's number, which `TABS_WITH_ARROW` and `idx` rely on. All
   * tabs get the same `ChipPanel`.
   */
  private readonly tabs = bagTabs(new ChipPanel());
  /** The tab that `page` belongs to. */
  private paged: number | undefined;

  constructor() {
    super();
    BagController.listen();
    BagUseController.listen();
    this.dataList = this.tabs.map(({ txt }, idx) => ({
      idx,
      txt,
      fun: Fun.bag,
      pictures: tabPictures('205_json.205_', idx),
      // The tabs are locked while fragments are being composed.
      refuse: () => BagData.instance.chipBol,
    }));
    this.topUi.title.source = 'wz_json.06';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    addOrnament(this);
    onSubTab(this.pages, (place) => this.turnPage(place));
    // This and the button look up `shown` at the time of the tap, so they need no new handlers
    // when the page changes.
    onRecordTap(this.list, (record) => this.shown?.open(record));
    this.btn.on('tap', () => this.shown?.button?.tap());
    this.downBtn.on('tap', () => AutoUtil.setListYd(this.bar, 2, this.bar.scrollV + 50, 200, this.bar.maxV));
    this.bar.on('scroll', this.showArrow, this);
    ignoreTapsWhile(this.body, () => BagData.instance.chipBol);

    const bag = BagData.instance;
    hear(this, bag, 'update', this.show);
    hear(this, GemData.instance, 'Chaangeupdate', this.show);
    hear(this, JadeData.instance, 'Chaangeupdate', this.show);
    hear(this, EquipData.instance, 'update', this.show);
    // Goes to `newSeen` instead of `show`, which would ask the page for its records again and
    // could move cells under the player's finger.
    hear(this, bag, 'hdianupdate', this.newSeen);
    hear(this, bag, 'Chaangeupdate', this.showDots);
  }

  override create(): void {
    const bag = BagData.instance;
    // A lock left over from earlier would make `leaves` refuse, so each opening starts without it.
    bag.chipBol = false;
    // Ties the page asked for by the opener to its tab. Otherwise `showPanel` would take the tab
    // for a new one and go to page 0.
    this.paged = this.openedFor.tab;
    super.create();
    tutorial.did('bag.open');
    if (fullness().isNearlyFull) BagTip.instance.show();
  }

  /** Starts another tab on its first page. */
  override showPanel(): void {
    // Opened for tab 1, page 1, `paged` is 1 and page 1 stays. On a change to tab 2 the two
    // differ, so page 0 opens.
    this.turnPage(this.tab === this.paged ? this.page : 0);
  }

  private turnPage(index: number): void {
    this.paged = this.tab;
    // An index that the tab lacks falls back to the first page: with two pages, 2 becomes 0.
    this.page = index in this.pagesOfTab ? index : 0;
    this.show();
    this.bar.scrollV = 0;
  }

  private get pagesOfTab(): BagPage[] {
    return this.tabs[this.tab]?.pages ?? [];
  }

  private get shown(): BagPage | undefined {
    return this.pagesOfTab[this.page];
  }

  private show(): void {
    const page = this.shown;
    // A tab without pages leaves the window as it was.
    if (!page) return;
    const records = page.records();
    this.list.cellClass = page.cell;
    showRecords(this.list, records, this.none);
    this.showArrow();
    const { taken, capacity } = fullness();
    this.count.text = `${lang(1001501)}${taken}/${capacity}`;
    this.btn.visible = !!page.button;
    this.btn.label = page.button && lang(page.button.txt);
    this.showDots();
  }

  /**
   * Runs after each `show` and on each scroll, because both the length of the list and the
   * position decide. At `maxV` there is nothing further down, so the arrow goes.
   */
  private showArrow(): void {
    const isLong = (this.list.collection?.length ?? 0) > IN_VIEW;
    const hasArrow = isLong && TABS_WITH_ARROW.includes(this.tab);
    this.downBtn.visible = hasArrow && this.bar.scrollV < this.bar.maxV;
  }

  /** Redraws the marks for new items, but sorts the list only with the next change. */
  private newSeen(): void {
    this.list.refresh();
    this.showDots();
  }

  /** Updates the red dots of the tabs, and of the current tab's pages. */
  private showDots(): void {
    for (const tab of this.tabList.cellsOf(TabRender))
      tab.show(!!this.tabs[tab.idx]?.pages.some((page) => page.waits?.()));
    const pages = this.pagesOfTab;
    const labels = pages.map(({ txt }) => txt);
    showSubTabs(this.pages, labels, this.page, (place) => !!pages[place]?.waits?.());
  }

  override leaves(): boolean {
    return !BagData.instance.chipBol;
  }
}
