import type { Load } from '../../core/load';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import type { Parts, Words } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import type { UIComponent } from '../managers/UIComponent';
import { writeTab } from '../placing';
import { TabRender1Skin, TabRender2Skin, TabRender3Skin, TabRenderSkin } from './skins';

/** All about a tab of a window. The frame does what it says. */
export interface TabVo {
  /** The tab's number. */
  idx: number;
  /** Text id of the label. */
  txt?: Words;
  /** Function that must be open for the tab to open. */
  fun?: number;
  /** In place of the label: the pictures of the tab and of the chosen tab. */
  pictures?: readonly [string, string];
  /** What shows on the tab, with a `create` that runs each time. It is made when the tab first opens. */
  page?: Load<new () => UIComponent>;
  /** The window's background on this tab, where it is another than usual. */
  background?: string;
  /** Whether something on it waits for the player, which shows as a red dot. */
  dot?(): boolean;
  /** True keeps the player from the tab just now; it says why by itself. */
  refuse?(): boolean;
}

/** The pictures of a tab on a sheet that has three for each. */
export const tabPictures = (sheet: string, place: number): [string, string] => [
  `${sheet}${3 * place}`,
  `${sheet}${3 * place + 2}`,
];

export interface TabRender extends Parts<typeof TabRenderSkin> {}

/** A tab of a window's strip: its label, a lock while its function is closed, and a red dot. */
export class TabRender extends ListRenderer<TabVo> {
  static override readonly skin = TabRenderSkin;

  idx = 0;

  override set data(vo: TabVo | undefined) {
    this.vo = vo;
    this.pic1.visible = false;
    this.btn.visible = false;
    if (this.btn0) this.btn0.visible = false;
    if (!vo?.txt) return;
    this.idx = vo.idx;
    const open = !vo.fun || FunVo.isOpen(vo.fun);
    const label = lang(vo.txt);
    writeTab(this.btn, label);
    this.btn.visible = open;
    if (this.btn0) {
      writeTab(this.btn0, label);
      this.btn0.visible = !open;
    }
    if (!vo.pictures) return;
    this.btn.setStatePicture('up', vo.pictures[0]);
    this.btn.setStatePicture('selected', vo.pictures[1]);
  }

  /** Marks the tab as the current one, or not. */
  select(on: boolean): void {
    this.btn.selected = on;
    if (this.btn0) this.btn0.selected = on;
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
