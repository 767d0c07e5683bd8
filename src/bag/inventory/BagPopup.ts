/*
 * Shows the pages in `kinds` one at a time, with sub-tabs to switch between them. `at` is the only
 * state: `turn` sets it and `draw` rebuilds the list, the count, the button and the dots from it.
 * A bag update calls `draw` alone, so the player stays on the same page.
 */
import { hear } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ignoreTapsWhile } from '../../ui/hold';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { BagController } from './BagController';
import { BagData } from './BagData';
import { BagUseController } from './BagUseController';
import type { BagPage } from './bagTabs';
import { BagPopupSkin } from './skins';

const HELD = 1001501;
/** The capacity to show. The player can hold more. */
const ROOM = 200;

export interface BagPopup extends Parts<typeof BagPopupSkin> {}

/** A popup with the bag's things of one kind, for the window where the player uses them. */
export abstract class BagPopup extends Popup {
  static override readonly skin = BagPopupSkin;

  private at = 0;

  constructor(
    title: number,
    private readonly kinds: readonly BagPage[],
  ) {
    super();
    BagController.listen();
    BagUseController.listen();
    this.tetle.text = lang(title);
    onSubTab(this.pages, (place) => this.turn(place));
    onRecordTap(this.list, (record) => this.kinds[this.at]?.open(record));
    this.btn2.on('tap', () => this.kinds[this.at]?.button?.tap());
    // While fragments are being composed, a tap could start a second use in between.
    ignoreTapsWhile(this, () => BagData.instance.chipBol);
    hear(this, BagData.instance, 'update', this.draw);
  }

  /**
   * Each opening starts on the first page, drawn before the popup appears.
   */
  show(): void {
    this.turn(0);
    this.open();
  }

  private turn(page: number): void {
    this.at = page;
    this.bar.scrollV = 0;
    this.draw();
  }

  private draw(): void {
    const page = this.kinds[this.at];
    // Without a page at this place, the previous drawing stays.
    if (!page) return;
    const records = page.records();
    this.list.cellClass = page.cell;
    showRecords(this.list, records, this.none);
    // Counts the stacks of this page only, not the whole bag. The number is not capped, so 230
    // stacks read 230/200.
    this.count1.text = `${lang(HELD)}${records.length}/${ROOM}`;
    this.btn2.visible = !!page.button;
    this.btn2.label = page.button && lang(page.button.txt);
    const labels = this.kinds.map(({ txt }) => txt);
    showSubTabs(this.pages, labels, this.at, (place) => !!this.kinds[place]?.waits?.());
  }
}
