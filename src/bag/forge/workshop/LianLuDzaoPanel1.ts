/*
 * Shows the stages of blueprints as tick boxes and sends the ticked ones to the server. The ticks
 * are kept in numAll of LianLuData, which the cells read when drawn and turn replaces on each tap.
 * Confirming closes the popup and dispatches the list as it stands then.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import { type Parts, skin } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { tickBox } from '../../../ui/kit';
import { Popup } from '../../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../../ui/records';
import { LianLuData } from '../LianLuData';
import { LianLuDzaoCchEvent } from '../LianLuEvents';
import { LianLuDzaoPanel1Skin } from './popupSkins';

/**
 * A cell that is nothing but a tick box, so its label and its tick both come from one part.
 */
const LianLuDzaoRender4Skin = skin(130, 40, {
  btn: tickBox({ labelStyle: { width: 86 } }),
});

export interface LianLuDzaoRender4 extends Parts<typeof LianLuDzaoRender4Skin> {}

/** A stage of blueprints. It is ticked if automatic choosing takes them apart. */
export class LianLuDzaoRender4 extends ListRenderer<number> {
  static override readonly skin = LianLuDzaoRender4Skin;

  protected override draw(stage: number): void {
    this.btn.label = lang(1003292, stage);
    // Read from the shared list and not kept in the cell, so a refresh is enough to bring it up to
    // date.
    this.btn.selected = LianLuData.instance.numAll.includes(stage);
  }
}

export interface LianLuDzaoPanel1 extends Parts<typeof LianLuDzaoPanel1Skin> {}

/** Lets the player set which stages of blueprints automatic choosing takes apart. */
export class LianLuDzaoPanel1 extends Popup {
  static override readonly skin = LianLuDzaoPanel1Skin;

  static get instance(): LianLuDzaoPanel1 {
    return only(LianLuDzaoPanel1);
  }

  constructor() {
    super();
    this.list.cellClass = LianLuDzaoRender4;
    onRecordTap(this.list, this.turn, this);
    this.btn.on('tap', this.confirm, this);
  }

  show(): void {
    showRecords(this.list, LianLuData.instance.stages);
    this.open();
  }

  /**
   * Makes a new array instead of changing the old one. With [1, 2], a tap on 2 gives [1], and a
   * tap on 3 then gives [1, 3], so the order is that of ticking.
   */
  private turn(stage: number): void {
    const forge = LianLuData.instance;
    const { numAll: stages } = forge;
    forge.numAll = stages.includes(stage) ? stages.filter((one) => one !== stage) : [...stages, stage];
    this.list.refresh();
  }

  private confirm(): void {
    this.close();
    // The stages go out under the name ids. With nothing ticked the event carries an empty array.
    const { numAll: ids } = LianLuData.instance;
    dispatch(new LianLuDzaoCchEvent({ ids }));
  }
}
