/*
 * Draws a strip of tabs from a list of text ids. `showTabs` keeps no state and builds the tab data
 * anew at each call, so its caller must call it again to move the selection.
 */
import { lang } from '../../core/text/lang';
import type { List, Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRecords } from '../../ui/records';
import { JiBanRzhRenderSkin } from './skins';

export interface PopupTab {
  idx: number;
  txt: number;
  isSelected: boolean;
}

export interface JiBanRzhRender extends Parts<typeof JiBanRzhRenderSkin> {}

/** A tab of a popup. */
export class JiBanRzhRender extends ListRenderer<PopupTab> {
  static override readonly skin = JiBanRzhRenderSkin;

  protected override draw({ txt, isSelected }: PopupTab): void {
    this.btn.setStatePicture('selected', 'btn_json.tabOn');
    this.btn.label = lang(txt);
    this.btn.selected = isSelected;
  }
}

/**
 * `selected` is a position in `texts`, not a text id: 1 marks the second tab.
 */
export function showTabs(strip: List, texts: readonly number[], selected: number): void {
  strip.cellClass = JiBanRzhRender;
  showRecords(
    strip,
    texts.map((txt, idx): PopupTab => ({ idx, txt, isSelected: idx === selected })),
  );
}
