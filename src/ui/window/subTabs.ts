import { lang } from '../../core/text/lang';
import type { List, Parts, Words } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import { writeTab } from '../placing';
import { onRecordTap, showRecords } from '../records';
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

/** Makes a list a strip of sub-tabs. `turnTo` hears the place of the one that the player turns to, from 0. */
export function onSubTab(strip: List, turnTo: (place: number) => void): void {
  strip.cellClass = BagRender;
  onRecordTap(strip, ({ selected }: SubTab, { itemIndex }) => {
    if (!selected) turnTo(itemIndex);
  });
}

/** Fills the strip. `waits` says of each place whether it has a red dot. */
export function showSubTabs(
  strip: List,
  texts: readonly Words[],
  selected: number,
  waits = (_place: number) => false,
): void {
  const tabs = texts.map((txt, i): SubTab => ({ txt, selected: i === selected, dot: waits(i) }));
  showRecords(strip, tabs);
}
