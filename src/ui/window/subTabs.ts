import { lang } from '../../core/text/lang';
import type { List, Parts, Words } from '../../engine';
import { ListRenderer } from '../cells/ListRenderer';
import { writeTab } from '../placing';
import { onRecordTap, showRecords } from '../records';
import { BagRenderSkin } from './skins';

/** A page of a window's tab. */
export interface SubTab {
  /** The label: a text or its id. */
  txt: Words;
  selected: boolean;
  /** Whether something waits for the player there. */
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

/** Makes a list a strip of sub-tabs. `turnTo` gets the place of the tab that the player chooses, from 0. */
export function onSubTab(strip: List, turnTo: (place: number) => void): void {
  strip.cellClass = BagRender;
  onRecordTap(strip, ({ selected }: SubTab, { itemIndex }) => {
    if (!selected) turnTo(itemIndex);
  });
}

/** Fills the strip. `waits` returns true for each place that has a red dot. */
export function showSubTabs(
  strip: List,
  texts: readonly Words[],
  selected: number,
  waits = (_place: number) => false,
): void {
  const tabs = texts.map((txt, i): SubTab => ({ txt, selected: i === selected, dot: waits(i) }));
  showRecords(strip, tabs);
}
