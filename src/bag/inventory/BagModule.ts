import { Common } from '../../core/Common';
import { BindUtil } from '../../core/mvc/BindUtil';
import { AutoUtil } from '../../core/util/AutoUtil';
import { closest, type Parts, type TouchInput } from '../../engine';
import { addOrnament } from '../../ui/anim/ornament';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRecords } from '../../ui/records';
import { BagRender, type SubTab } from '../../ui/window/BagRender';
import { Module } from '../../ui/window/Module';
import { TabRender } from '../../ui/window/TabRender';
import { BagController } from './BagController';
import { BagData } from './BagData';
import { BagTip } from './BagTip';
import { BagUseController } from './BagUseController';
import { type BagPage, bagTabs } from './bagTabs';
import { ChipPanel } from './ChipPanel';
import type { BagModuleSkin } from './skins';

const FUNCTION = 5;
/** Entries that the grid shows without scrolling. */
const IN_VIEW = 40;

export interface BagModule extends Parts<typeof BagModuleSkin> {}

/** The backpack: all that the player holds, to look at, use and compose. What it lists stands in `bagTabs`. */
export class BagModule extends Module {
  private readonly tabs = bagTabs(new ChipPanel(this));

  constructor() {
    super();
    this.skinName = 'BagModuleSkin';
    BagController.instance;
    BagUseController.instance;
    this.dataList = this.tabs.map(({ txt }, idx) => ({ idx, txt, fun: FUNCTION }));
    this.topUi.title.source = 'wz_json.06';
    this.topUi.img.width = 240;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    addOrnament(this);
    this.pages.cellClass = BagRender;
    this.pages.on('tap', this.onPage, this);
    this.list.on('tap', this.onCell, this);
    this.more.on('tap', this.scrollOn, this);
    this.btn.on('tap', this.onButton, this);
    const bag = BagData.instance;
    BindUtil.bindSetter(this.update, bag, 'update', this);
    BindUtil.bindSetter(this.update, bag, 'hdianupdate', this);
    BindUtil.bindSetter(this.showTabDots, bag, 'Chaangeupdate', this);
  }

  override create(): void {
    const bag = BagData.instance;
    bag.chipBol = false;
    super.create();
    if (bag.isNearlyFull) BagTip.instance.show();
  }

  override showPanel(): void {
    this.choosePage(Module.curIdx1);
    this.showTabDots();
  }

  /** While fragments are being composed the window stays as it is. */
  protected override canLeaveTab(): boolean {
    return !BagData.instance.chipBol;
  }

  override leaves(): boolean {
    return !BagData.instance.chipBol;
  }

  private get tabPages(): BagPage[] {
    return this.tabs[Module.curIdx ?? 0]?.pages ?? [];
  }

  private choosePage(index: number): void {
    BagData.instance.bagNum = index in this.tabPages ? index : 0;
    this.show();
    this.bar.scrollV = 0;
  }

  private get page(): BagPage | undefined {
    return this.tabPages[BagData.instance.bagNum];
  }

  private update(): void {
    if (!this.parent) return;
    this.show();
    this.showTabDots();
  }

  private show(): void {
    const { page } = this;
    if (!page) return;
    const bag = BagData.instance;
    const records = page.records();
    this.list.cellClass = page.cell;
    showRecords(this.list, records, this.noneGrp);
    this.more.visible = records.length > IN_VIEW;
    showRecords(
      this.pages,
      this.tabPages.map(
        ({ txt, waits }, i): SubTab => ({ txt, selected: i === bag.bagNum, dot: !!waits?.() }),
      ),
    );
    this.count.text = `${Common.language.getLanguage(1001501)}${bag.taken}/${bag.capacity}`;
    this.btn.visible = !!page.button;
    this.btn.label = page.button && Common.language.getLanguage(page.button.txt);
  }

  private showTabDots(): void {
    for (const tab of this.tabList.cellsOf(TabRender))
      tab.show(!!this.tabs[tab.idx]?.pages.some(({ waits }) => waits?.()));
  }

  private onPage({ target }: TouchInput): void {
    const tapped = closest(target, BagRender);
    if (tapped && !BagData.instance.chipBol) this.choosePage(tapped.itemIndex);
    else this.show();
  }

  private onCell({ target }: TouchInput): void {
    const record = closest(target, ListRenderer)?.vo;
    if (record && !BagData.instance.chipBol) this.page?.open(record);
  }

  private onButton(): void {
    if (!BagData.instance.chipBol) this.page?.button?.tap();
  }

  private scrollOn(): void {
    AutoUtil.setListYd(this.bar, 2, this.bar.scrollV + 50, 200, this.bar.maxV);
  }
}
