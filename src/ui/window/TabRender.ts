import { isDacePfWidth } from '../../core/boot/page';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import { Module } from './Module';
import { TabRender1Skin, TabRender2Skin, TabRender3Skin, TabRenderSkin } from './skins';

/** A tab of a window. */
export interface TabVo {
  /** The value of `curIdx` that the tab stands for. */
  idx: number;
  /** Text id of the label. */
  txt?: number;
  /** Function that must be open for the tab to open. */
  fun?: number;
  /** "tj": the tab shows a picture in place of a label. */
  type?: string;
}

/** First of the picture numbers of each picture tab; the selected one is two further. */
const TAB_PICTURES = [0, 3, 6, 9];

export interface TabRender extends Parts<typeof TabRenderSkin> {}

/** A tab of a window's strip: its label, a lock while its function is closed, and a red dot. */
export class TabRender extends ListRenderer<TabVo> {
  static override readonly skin = TabRenderSkin;

  idx = 0;
  /** What the names of its pictures begin with, where tabs have their own. */
  protected readonly pictures: string = '203_json.203_1_';

  override childrenCreated(): void {
    super.childrenCreated();
    this.data = this.vo;
    if (isDacePfWidth()) this.scaleY = 0.9;
  }

  override set data(vo: TabVo | undefined) {
    this.vo = vo;
    if (!this.btn) return;
    this.pic1.visible = false;
    this.btn.visible = false;
    if (this.btn0) this.btn0.visible = false;
    if (!vo?.txt) return;
    this.idx = vo.idx;
    const open = !vo.fun || FunVo.isOpen(vo.fun);
    const label = lang(vo.txt);
    this.btn.label = label;
    this.btn.visible = open;
    if (this.btn0) {
      this.btn0.label = label;
      this.btn0.visible = !open;
    }
    this.select(vo.idx === Module.curIdx);
    if (vo.type === 'tj') this.showPicture(vo.idx);
  }

  /** Marks the tab as the current one, or not. */
  select(on: boolean): void {
    this.btn.selected = on;
    if (this.btn0) this.btn0.selected = on;
  }

  private showPicture(idx: number): void {
    const number = TAB_PICTURES[idx] ?? 0;
    this.btn.setStatePicture('up', this.pictures + number);
    this.btn.setStatePicture('selected', this.pictures + (number + 2));
  }

  /** Shows or hides the red dot. */
  show(dot: boolean): void {
    if (this.pic1) this.pic1.visible = dot;
  }

  /** Whether the red dot shows. */
  get dotted(): boolean {
    return this.pic1?.visible ?? false;
  }
}

/** A second look of the tab. */
export class TabRender1 extends TabRender {
  static override readonly skin = TabRender1Skin;
}

/** The tab of the boss and daily dungeon windows. */
export class TabRender2 extends TabRender {
  static override readonly skin = TabRender2Skin;
}

/** The tab of the recruit pool's viewer. */
export class TabRender3 extends TabRender {
  static override readonly skin = TabRender3Skin;
}
