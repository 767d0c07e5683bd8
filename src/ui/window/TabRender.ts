import type { Load } from '../../core/load';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import type { Parts, Words } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import type { UIComponent } from '../managers/UIComponent';
import { writeTab } from '../placing';
import { TabRender1Skin, TabRender2Skin, TabRender3Skin, TabRenderSkin } from './skins';

/** Describes a tab of a window. `Module` draws the tab, and shows its page and its background. */
export interface TabVo {
  /** The tab's number. */
  idx: number;
  /** The label: a text or its id. */
  txt?: Words;
  /** The function that the player must have unlocked to open the tab. */
  fun?: number;
  /** Two pictures in place of the usual ones: the tab, and the chosen tab. */
  pictures?: readonly [string, string];
  /** The page that shows on the tab. It is made when the tab first opens, and its `create` runs each time. */
  page?: Load<new () => UIComponent>;
  /** The window's background on this tab, if it has one of its own. */
  background?: string;
  /** Whether something waits for the player on the tab. It lights the red dot. */
  dot?(): boolean;
  /** Returns true if the player may not open the tab just now. It also shows a message that says why. */
  refuse?(): boolean;
}

/** The `pictures` of a tab from a sheet that has three for each. */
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

/** A tab with a second skin. */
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
