import { image, list, type Parts, part, scroller, skin } from '../../engine';
import { hollow, nothing, plainButton, popupFrame, text, tint } from '../kit';
import { showRecords } from '../records';
import { Popup } from './Popup';
import { type WearOption, WearRow } from './WearRow';

const BOTTOM = 990;
/** Width of the ground that shows around the list. */
const RIM = 6;

export const WearPopupSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 90, width: 600, height: 930 }, { close: 'backBtn', shade: 'bg1' }),
  lb: text({ x: 60, y: 136, width: 520, height: 26, size: 18, color: tint.inkSoft, align: 'center' }),
  lb0: text({ lang: 1001749, x: 44, y: 168, height: 28, size: 20, bold: true, valign: 'middle' }),
  render: part(WearRow, { x: 40, y: 198 }),
  btn: plainButton({ lang: 1001726, x: 466, y: 240, width: 120, height: 54 }),
  img0: image('ui_json.line', { x: 60, y: 338, width: 520, height: 6 }),
  ground: hollow({ x: 34, y: 164, width: 572, height: 832 }),
  bar: scroller(
    { x: 40, y: 170, width: 560, height: 820, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
  none: nothing(500),
});

export interface WearPopup extends Parts<typeof WearPopupSkin> {}

/**
 * Lets the player choose what a hero wears in one place. The thing that the hero wears now stands on top, with a
 * button to take it off.
 */
export abstract class WearPopup extends Popup {
  static override readonly skin = WearPopupSkin;

  constructor() {
    super();
    this.btn.on('tap', () => {
      this.takeOff();
      this.close();
    });
  }

  override childrenCreated(): void {
    this.list.cellClass = WearRow;
  }

  protected abstract takeOff(): void;

  /** Height that stays free above the list, for the popup's own parts. */
  protected readonly room: number = 0;

  protected present(current: WearOption | undefined, others: WearOption[]): void {
    this.showAll(current, others);
    this.bar.scrollV = 0;
    this.open();
  }

  /**
   * Updates the popup but does not open it or scroll back. The answer to the last choice may come while the player is
   * choosing again.
   */
  protected showAll(current: WearOption | undefined, others: WearOption[]): void {
    WearRow.current = current;
    for (const part of [this.render, this.lb0, this.btn, this.img0]) part.visible = !!current;
    if (current) this.render.data = current;
    this.bar.y = (current ? 356 : 170) + this.room;
    this.bar.height = BOTTOM - this.bar.y;
    this.ground.y = this.bar.y - RIM;
    this.ground.height = this.bar.height + 2 * RIM;
    this.none.y = this.bar.y + this.bar.height / 2 - 90;
    this.showOthers(others);
  }

  protected showOthers(others: WearOption[]): void {
    showRecords(this.list, others, this.none);
  }

  /** Draws the same rows again. */
  protected refresh(): void {
    this.list.refresh();
    if (this.render.visible) this.render.data = this.render.vo;
  }
}
