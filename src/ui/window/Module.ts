import { WarData } from '../../battle/WarData';
import { Common } from '../../core/Common';
import { type Load, loadAhead, whenFetched } from '../../core/load';
import { later, whenBack } from '../../core/mvc/life';
import { keepAsking } from '../../core/net/askAgain';
import { FunVo } from '../../core/tables/FunVo';
import {
  type Collection,
  closest,
  ease,
  List,
  make,
  Picture,
  resources,
  type Skin,
  skin,
  stopTweens,
  type TouchInput,
  tween,
} from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../AutoUtil';
import { FrameMovieClip } from '../anim/FrameMovieClip';
import { type Coming, fetchFirst, together } from '../anim/loadAll';
import { MovieClip } from '../anim/MovieClip';
import { beyond, ceiling } from '../kit';
import { whenDrawn } from '../managers/arrival';
import { showTop } from '../managers/onTop';
import { UIComponent } from '../managers/UIComponent';
import { FLOOR, ground, showOut } from './cover';
import { type Opening, wanted } from './openWindow';
import { TabRender, type TabVo } from './TabRender';
import { TopUi1Module } from './TopUi1Module';

const BACKGROUND = 'uibg1_jpg';
const WIDTH = 640;
const HEIGHT = 1136;
/** ms after opening until the window has settled, so that the pages of its other tabs can load. */
const SETTLED = 600;
const MOST_FETCHED = 8;

/** Whether a part is a screen that is not fading out. */
const isOpen = (part: unknown): part is UIComponent => part instanceof UIComponent && part.enabled;

/**
 * The frame of every feature window: background, header, tabs and their pages, opening and closing.
 *
 * A window names its skin, and sets its tabs (`dataList`) in its constructor. A tab shows its own `page`, or what the
 * window draws in `showPanel`. The protected fields below hold what else differs from window to window.
 */
export class Module extends UIComponent {
  /** Windows without parts of their own are full size too. */
  static override readonly skin: Skin = skin(640, HEIGHT, {});

  /** The tab for which a window was last asked to open. A window that is open reads its own `tab` and `page`. */
  static get curIdx(): number {
    return wanted.tab;
  }
  static get curIdx1(): number {
    return wanted.page;
  }

  static showOut(): void {
    showOut();
  }

  readonly topUi = new TopUi1Module();
  readonly tabList = new List<TabVo>();
  tabListData: Collection<TabVo> | undefined;
  dataList: TabVo[] = [];
  readonly bg = new Picture();

  protected tabClass: new () => TabRender = TabRender;
  /** The background, on tabs that have none of their own. */
  protected background = BACKGROUND;
  /** Whether the background is an open land, which goes on above and below the game on tall phones. */
  protected isOutside = false;
  protected hasHeader = true;
  protected hasTabs = true;
  protected hasBack = true;
  /** Whether the header shows the player's gold and copper. */
  protected hasCurrencies = false;
  /** Whether a cover hides the window while it loads, and then fades. */
  protected coverFade = true;
  /** The number of the first tab. If it is 1, tab 0 is a page that no tab leads to. */
  protected firstTab = 0;

  private readonly underlay = ground();
  private readonly surroundings = make(beyond(''));
  private awaited = '';
  private ownTab = 0;
  /** The page within the tab, in windows that have a second level. */
  page = 0;
  /** What the window showed before it was opened for something else, with the screen that lay over it then, if any. */
  private former: { opening: Opening; above: UIComponent | undefined }[] = [];
  protected tabPage: UIComponent | undefined;
  private readonly tabPages = new Map<TabVo, UIComponent>();

  /** The number of the current tab. */
  get tab(): number {
    return this.ownTab;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.topUi.goldGroup.visible = this.hasCurrencies;
    this.topUi.showBack(this.hasBack);
    this.addChildAt(this.bg, 0);
    this.addChildAt(this.isOutside ? this.surroundings : make(ceiling()), 1);
    this.addChildAt(this.underlay, 0);
    this.tabList.y = 1034;
    this.tabList.cellClass = this.tabClass;
    this.tabList.visible = this.hasTabs;
    this.addChild(this.tabList);
    if (this.hasHeader) this.addChild(this.topUi);
    this.scaleY = Common.pressed;
    this.tabListData = AutoUtil.setList(this.tabList, undefined, this.dataList);
    this.tabList.on('tap', this.onList, this);
    if (this.dataList.some(({ dot }) => dot)) whenDotsMayChange(this, this.markTabs);
    whenBack(this, () => {
      if (!this.openedFor.about) return;
      this.openedFor.about();
      this.showAgain();
    });
  }

  /**
   * Prepares the window for what it is about to show. If it is open already, perhaps below others, it remembers what
   * it shows now, and closing it leads back there: from another hero to the first one, for example.
   */
  override openFor(opening: Opening): void {
    const { children = [] } = this.parent ?? {};
    const above = children.slice(children.indexOf(this) + 1).find(isOpen);
    if (this.parent && this.enabled && this.openedFor.about) {
      this.former.push({ opening: { ...this.openedFor, tab: this.tab, page: this.page }, above });
      this.detach();
    }
    super.openFor(opening);
  }

  /**
   * Shows again what the window showed before it was opened for something else, in the same place among the other
   * screens. Returns false if there is nothing to go back to.
   */
  private goBack(): boolean {
    const { parent } = this;
    const last = this.former.pop();
    if (!parent || !last) return false;
    const { above, opening } = last;
    if (above && (above.parent !== parent || !isOpen(above))) return this.goBack();
    if (above) parent.addChildAt(this, parent.children.filter((part) => part !== this).indexOf(above));
    showTop();
    super.openFor(opening);
    this.create();
    return true;
  }

  /**
   * Whether the background and the page are there. The cover stays until then, so that nobody sees one room turn into
   * another.
   */
  protected get isWhole(): boolean {
    const page = this.dataList.find(({ idx }) => idx === this.tab)?.page;
    return this.bg.source === this.awaited && (!page || !!this.tabPage);
  }

  /** Updates the red dots of the tabs that have a `dot` function. */
  protected markTabs(): void {
    for (const cell of this.tabList.cellsOf(TabRender)) if (cell.vo?.dot) cell.show(cell.vo.dot());
  }

  override furnish(tab = 0): Coming {
    return this.fetchTab(this.dataList.find(({ idx }) => idx === this.firstOf(tab)));
  }

  /** The tab on which the window opens when it is asked for `tab`. */
  protected firstOf(tab: number): number {
    return this.settled(tab);
  }

  /** Loads what shows on a tab: its background and its page. */
  protected fetchTab({
    page,
    background = this.background,
  }: {
    page?: Load<unknown>;
    background?: string;
  } = {}): Coming {
    return together(fetchFirst(background), page && loadAhead(page));
  }

  override create(): void {
    this.ownTab = this.openedFor.tab;
    this.page = this.openedFor.page;
    stopTweens(this);
    this.alpha = 1;
    this.enabled = true;
    this.onList();
    if (this.coverFade) showOut(() => this.isWhole);
    later(this, SETTLED, this.fetchPages);
  }

  /** Loads the pages of the other tabs ahead, so that they show at once. Only the first few tabs count. */
  protected async fetchPages(): Promise<void> {
    for (const { page, background } of this.dataList.slice(0, MOST_FETCHED)) {
      if (background) resources.loadLast(background);
      if (page) await loadAhead(page);
    }
  }

  /**
   * Runs at each opening and each change of `tab`. Override it to show what the window itself has on the tab. The
   * tab's own page may still be loading.
   */
  showPanel(): void {}

  /** Runs when the player is back from another window, after `about` has run again. */
  protected showAgain(): void {
    this.showPanel();
  }

  /** Handles a tap on a tab. Without an event it shows the current tab again. */
  onList(event?: TouchInput): void {
    const cell = event && closest(event.target, TabRender);
    if (cell) {
      tutorial.did('window.tab');
      if (cell.vo?.refuse?.() || (cell.vo?.fun && !FunVo.checkCondition(cell.vo.fun))) {
        event.stop();
        cell.select(cell.idx === this.tab);
        return;
      }
      this.ownTab = cell.idx;
    }
    this.ownTab = this.settled(this.tab);
    for (const one of this.tabList.cells as readonly TabRender[]) {
      const dot = one.dotted;
      one.data = one.vo;
      one.select(one.idx === this.tab);
      one.show(dot);
    }
    // If there are only a few tabs, they stand in the middle. Tabs without a name come last and take no room.
    const named = this.dataList.filter(({ txt }) => txt).length || this.dataList.length;
    this.tabList.x = Math.round((WIDTH - (this.tabList.width * named) / (this.dataList.length || 1)) / 2);
    this.turnTo(this.dataList.find(({ idx }) => idx === this.tab));
    this.showPanel();
    keepAsking(this);
  }

  /** The tab that shows when `tab` is asked for. A tab that the window lacks becomes the first. */
  protected settled(tab: number): number {
    const { length } = this.dataList;
    return length > 0 && tab - this.firstTab >= length ? 0 : tab;
  }

  /** Goes to a tab as if it had been tapped. */
  protected goTo(tab: number): void {
    this.ownTab = tab;
    this.onList();
  }

  /** Removes the page of the last tab, and adds that of the new one as soon as it is loaded. */
  private turnTo(tab: TabVo | undefined): void {
    this.showLand(tab?.background ?? this.background);
    const bring = (page: UIComponent | undefined) => {
      if (this.tabPage !== page) this.tabPage?.hide();
      this.tabPage = page;
      if (page && !page.parent) this.addChildAt(page, this.children.indexOf(this.tabList));
      page?.create();
      if (page) keepAsking(page);
    };
    const known = tab && this.tabPages.get(tab);
    bring(known);
    if (known || !tab?.page) return;
    whenFetched(tab.page, (Page) => {
      if (this.tab !== tab.idx || this.tabPages.has(tab)) return;
      const page = new Page();
      this.tabPages.set(tab, page);
      bring(page);
    });
  }

  /** Changes the background. The last one stays until the next one is loaded. */
  protected showLand(land: string): void {
    this.awaited = land;
    resources.load(land, () => {
      if (this.awaited !== land) return;
      for (const picture of [this.bg, this.surroundings.above, this.surroundings.below])
        picture.source = land;
      // Drawing the underlay costs time even where nobody sees it. It shows only if the background is lower than the
      // screen.
      this.underlay.visible = this.bg.height < (this.isOutside ? HEIGHT : FLOOR);
    });
  }

  /** Does the same as the header's back button. */
  override back(): void {
    if (this.topUi.parent) this.topUi.leave('back');
    else super.back();
  }

  override hide(): void {
    if (!this.enabled) this.former = [];
    if (this.goBack()) return;
    for (const list of this.lists()) {
      for (const child of [...list.children]) {
        if (child instanceof MovieClip || child instanceof FrameMovieClip) list.removeChild(child);
      }
    }
    stopTweens(this);
    // From now on the player's taps are meant for the screen below.
    this.enabled = false;
    showTop();
    const war = WarData.instance;
    whenDrawn(
      () => {
        // The window may have been opened again.
        if (this.enabled) return;
        tween(this)
          .to({ alpha: 0 }, 400, ease.quartOut)
          .call(() => {
            this.detach();
            this.alpha = 1;
          });
      },
      war.isComing ? () => !war.isComing : undefined,
    );
  }

  /** The lists of the window and of its pages. */
  private lists(): List[] {
    return this.children.flatMap((child) => {
      if (child instanceof List) return [child];
      const inner = 'children' in child ? (child as UIComponent).children : [];
      return inner.filter((c): c is List => c instanceof List);
    });
  }
}
