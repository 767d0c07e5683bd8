/*
 * Draws a row of tabs and reports a tap on one. Tabs does not turn by itself: it passes the index
 * to `turned`, and the owner then calls `show`, which marks the new tab and decides anew which
 * ones are open.
 */
import type { List, Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../ui/records';
import { MoniZhdRenderSkin } from './skins';

export interface Choice {
  idx: number;
  txt: string;
  isOn: boolean;
  isOpen: boolean;
}

export interface MoniZhdRender extends Parts<typeof MoniZhdRenderSkin> {}

/** A tab of the simulator's popups. */
export class MoniZhdRender extends ListRenderer<Choice> {
  static override readonly skin = MoniZhdRenderSkin;

  constructor() {
    super();
    // Taps then hit the tab as a whole, not the button inside it.
    this.touchChildren = false;
  }

  protected override draw({ txt, isOn, isOpen }: Choice): void {
    this.btn.label = txt;
    this.btn.selected = isOn;
    this.grey = !isOpen;
  }
}

/** A row of tabs. Some of them may be closed. */
export class Tabs {
  constructor(
    private readonly list: List,
    private readonly names: readonly string[],
    turned: (tab: number) => void,
  ) {
    list.cellClass = MoniZhdRender;
    onRecordTap(list, ({ idx, isOn, isOpen }: Choice) => {
      // A closed tab, or the one already shown, ignores the tap.
      if (isOpen && !isOn) turned(idx);
    });
  }

  show(tab: number, isOpen: (tab: number) => boolean): void {
    showRecords(
      this.list,
      this.names.map((txt, idx): Choice => ({ idx, txt, isOn: idx === tab, isOpen: isOpen(idx) })),
    );
  }
}
