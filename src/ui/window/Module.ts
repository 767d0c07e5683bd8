import { isDacePfWidth } from '../../core/boot/page';
import { FunVo } from '../../core/tables/FunVo';
import { AutoUtil } from '../../core/util/AutoUtil';
import { type Collection, closest, List, Picture, stopTweens, type TouchInput, tween } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { FrameMovieClip } from '../anim/FrameMovieClip';
import { MovieClip } from '../anim/MovieClip';
import { UIComponent } from '../managers/UIComponent';
import { showOut } from './cover';
import { TabRender, type TabVo } from './TabRender';
import { TopUi1Module } from './TopUi1Module';

/**
 * The frame of every feature window: background, header, tabs, opening and closing.
 *
 * A window sets its skin and `dataList` in its constructor and shows the page of `Module.curIdx` in
 * `showPanel`. What differs from window to window are the protected fields below.
 */
export class Module extends UIComponent {
  /** The current tab, shared by all windows: set it before opening one to choose its tab. */
  static curIdx: number | undefined = 0;
  /** A second level of pages, for the windows that have one. */
  static curIdx1 = 0;

  static showOut(): void {
    showOut();
  }

  readonly topUi = new TopUi1Module();
  readonly tabList = new List<TabVo>();
  tabListData: Collection<TabVo> | undefined;
  dataList: TabVo[] = [];
  readonly bg = new Picture('uibg1_jpg');

  protected tabClass: new () => TabRender = TabRender;
  protected hasHeader = true;
  protected hasTabs = true;
  protected hasBack = true;
  /** Whether the window appears out of a cover that fades. */
  protected coverFade = true;
  /** The tab that `curIdx` falls back to when the window has no such tab. */
  protected firstTab = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    this.topUi.hideCurrencies();
    this.topUi.showBack(this.hasBack);
    this.addChildAt(this.bg, 0);
    this.tabList.x = 45;
    this.tabList.y = 1034;
    this.tabList.cellClass = this.tabClass;
    this.tabList.visible = this.hasTabs;
    this.addChild(this.tabList);
    if (this.hasHeader) this.addChild(this.topUi);
    if (isDacePfWidth()) {
      this.y = -100;
      this.tabList.y = 936;
    }
    this.tabListData = AutoUtil.setList(this.tabList, undefined, this.dataList);
    this.tabList.on('tap', this.onList, this);
  }

  override create(): void {
    this.onList();
    stopTweens(this);
    this.alpha = 1;
    this.enabled = true;
    if (this.coverFade) showOut();
  }

  /** Shows the page of the current tab. */
  showPanel(): void {}

  /** A tab was tapped, or (without an event) the current one is to be applied again. */
  onList(event?: TouchInput): void {
    const tab = event && closest(event.target, TabRender);
    if (event && tab) {
      tutorial.did('window.tab');
      if (!this.canLeaveTab() || (tab.vo?.fun && !FunVo.checkCondition(tab.vo.fun))) {
        event.stop();
        tab.select(tab.idx === Module.curIdx);
        return;
      }
      Module.curIdx = tab.idx;
    }
    Module.curIdx ??= 0;
    if (Module.curIdx - this.firstTab >= this.dataList.length) Module.curIdx = 0;
    this.tabChosen(Module.curIdx);
    for (const cell of this.tabList.cells as readonly TabRender[]) {
      const dot = cell.dotted;
      cell.data = cell.vo;
      cell.select(cell.idx === Module.curIdx);
      cell.show(dot);
    }
    this.showPanel();
  }

  /** False while something runs on the current page that a change of tab would break. */
  protected canLeaveTab(): boolean {
    return true;
  }

  /** The current tab is settled; its page is about to show. */
  protected tabChosen(_idx: number): void {}

  override hide(): void {
    for (const list of this.lists()) {
      for (const child of [...list.children]) {
        if (child instanceof MovieClip || child instanceof FrameMovieClip) list.removeChild(child);
      }
    }
    stopTweens(this);
    // What the player taps now is meant for the screen below.
    this.enabled = false;
    tween(this)
      .to({ alpha: 0 }, 400)
      .call(() => {
        this.parent?.removeChild(this);
        this.alpha = 1;
      });
  }

  /** The window's lists, and those of its pages. */
  private lists(): List[] {
    return this.children.flatMap((child) => {
      if (child instanceof List) return [child];
      const inner = 'children' in child ? (child as UIComponent).children : [];
      return inner.filter((c): c is List => c instanceof List);
    });
  }
}
