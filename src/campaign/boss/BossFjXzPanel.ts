/*
 * Asks for the type of a new room and hands the answer to the callback given to `show`. Each
 * opening replaces the callback and starts from the open type; a tap on an answer only moves the
 * choice, and `btn1` closes the popup and passes the choice on. The cells read it from the single
 * instance while they draw.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { RoomType } from './bossRooms';
import { BossFjXzPanelSkin, BossFjXzRenderSkin } from './skins';

const TYPES = [RoomType.open, RoomType.invited, RoomType.guild];
const FIRST_NAME = 1001856;

export interface BossFjXzPanel extends Parts<typeof BossFjXzPanelSkin> {}

/** Asks who may join a new room. */
export class BossFjXzPanel extends Popup {
  static override readonly skin = BossFjXzPanelSkin;

  static get instance(): BossFjXzPanel {
    return only(BossFjXzPanel);
  }

  chosen = RoomType.open;
  private make: (type: RoomType) => void = () => {};

  constructor() {
    super();
    this.list.cellClass = BossFjXzRender;
    onRecordTap(this.list, this.choose, this);
    this.btn1.on('tap', () => {
      this.close();
      this.make(this.chosen);
    });
  }

  show(make: (type: RoomType) => void): void {
    this.make = make;
    this.choose(RoomType.open);
    this.open();
  }

  private choose(type: RoomType): void {
    // Set first, since the cells compare themselves with it when the list is shown again.
    this.chosen = type;
    showRecords(this.list, TYPES);
  }
}

export interface BossFjXzRender extends Parts<typeof BossFjXzRenderSkin> {}

/** One of the answers to who may join the room. */
export class BossFjXzRender extends ListRenderer<RoomType> {
  static override readonly skin = BossFjXzRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(type: RoomType): void {
    this.btn.selected = type === BossFjXzPanel.instance.chosen;
    // Relies on the numeric value of `RoomType`: a type of 2 takes text 1001856 + 2 - 1 = 1001857.
    this.lb.text = lang(FIRST_NAME + type - 1);
  }
}
