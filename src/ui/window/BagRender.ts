import { lang } from '../../core/text/lang';
import type { Parts, Words } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import { writeTab } from '../placing';
import { BagRenderSkin } from './skins';

/** A page of a window's tab. */
export interface SubTab {
  /** Text id of its label. */
  txt: Words;
  selected: boolean;
  /** Something waits for the player there. */
  dot: boolean;
}

export interface BagRender extends Parts<typeof BagRenderSkin> {}

/** A sub-tab in the strip above a window's page. */
export class BagRender extends ListRenderer<SubTab> {
  static override readonly skin = BagRenderSkin;

  protected override draw({ txt, selected, dot }: SubTab): void {
    writeTab(this.btn, lang(txt), 20);
    this.btn.selected = selected;
    this.show(dot);
  }

  /** Shows or hides the red dot. */
  show(dot: boolean): void {
    this.pic1.visible = dot;
  }
}
