/*
 * Switches between four pages under one strip of tabs. A tab's place in the strip is its index in
 * `PAGES`, and that index is also written to the enclosing window, which is where `create` looks
 * for the page to open. A page object is built on its first visit and kept in a map; a later visit
 * puts the same object back and runs its `create` again.
 */
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { closest, type Parts, type Words } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { UIComponent } from '../../ui/managers/UIComponent';
import { Module } from '../../ui/window/Module';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { AchieveData } from './AchieveData';
import { HonoursPageSkin } from './skins';
import { TargetAchievePanel } from './TargetAchievePanel';
import { TargetOfficePanel } from './TargetOfficePanel';
import { TargetPanel } from './TargetPanel';
import { TargetTitlePanel } from './TargetTitlePanel';
import { milestoneWaits, officeWaits } from './waiting';

interface Page {
  txt: Words;
  fun?: number;
  waits?(): boolean;
  Page: new () => UIComponent;
}

/**
 * The order here sets the places of the tabs and the page numbers kept by the window. `waits`
 * lights the dot of a tab, and a page without it gets none.
 */
const PAGES: readonly Page[] = [
  { txt: 1002519, waits: () => AchieveData.instance.waits, Page: TargetAchievePanel },
  { txt: '征程', waits: milestoneWaits, Page: TargetPanel },
  { txt: '官职', waits: officeWaits, fun: Fun.office, Page: TargetOfficePanel },
  { txt: '称号', Page: TargetTitlePanel },
];

export interface HonoursPage extends Parts<typeof HonoursPageSkin> {}

/** The permanent honours: achievements, milestone rewards of the campaign, the office and the titles. */
export class HonoursPage extends UIComponent {
  static override readonly skin = HonoursPageSkin;

  private shown = 0;
  private readonly pages = new Map<number, UIComponent>();

  override childrenCreated(): void {
    super.childrenCreated();
    onSubTab(this.tabs, (place) => {
      const { fun } = PAGES[place]!;
      // A tab whose `fun` condition fails leaves the current page in place. Tabs without `fun`
      // open at once.
      if (!fun || FunVo.checkCondition(fun)) this.turnTo(place);
    });
    whenDotsMayChange(this, this.showTabs);
  }

  override create(): void {
    const { page = 0 } = closest(this, Module) ?? {};
    // `in` tests for an index of the array, so with four pages a stored 4 falls back to page 0.
    this.turnTo(page in PAGES ? page : 0);
  }

  private turnTo(index: number): void {
    const last = this.pages.get(this.shown);
    // Tapping the tab already shown skips the removal, but the page's `create` still runs below
    // and brings it up to date.
    if (last && index !== this.shown) this.removeChild(last);
    this.shown = index;
    const window = closest(this, Module);
    if (window) window.page = index;
    const page = this.pages.get(index) ?? new PAGES[index]!.Page();
    this.pages.set(index, page);
    // Index 0 places the page before the strip of tabs among the children.
    if (!page.parent) this.addChildAt(page, 0);
    page.create();
    this.showTabs();
  }

  private showTabs(): void {
    const labels = PAGES.map(({ txt }) => txt);
    showSubTabs(this.tabs, labels, this.shown, (place) => !!PAGES[place]?.waits?.());
  }
}
