/*
 * Offers one troop for sale while a line-up is being edited. `show` remembers which troop is
 * meant, and `buy` sends that id to the server side of the feature as an event. Going to the realm
 * or to the shop gives up the edit through `destroy`, whereas buying or cancelling only closes the
 * dialog.
 */
import { FormationData } from '../../battle/FormationData';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { closePanels } from '../../core/panels';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { YtTianxiaShopEvent } from '../../expedition/realm/YtTianxiaEvents';
import { showCurrencies } from '../window/currency';
import { openWindow } from '../window/openWindow';
import { Dialog } from './Dialog';
import { Alert3Skin } from './skins';

const TROOP_PRICE = 553;
const EDITORS = ['YtTianxiaSetPanel', 'TowerRolePanel', 'YtTianxiaGzhPanel'];

export interface Alert3 extends Parts<typeof Alert3Skin> {}

/** Offers to buy a troop when the line-up of the campaign for the realm has run out of it. */
export class Alert3 extends Dialog {
  static override readonly skin = Alert3Skin;

  static get instance(): Alert3 {
    return only(Alert3);
  }

  private troopId = 0;

  constructor() {
    super();
    this.sureBtn.on('tap', this.buy, this);
    this.cancelBtn0.on('tap', this.toRealm, this);
    showCurrencies(this, () => this.toShop());
    // `toShop` answers with `leave`, so the editors are closed and the troops returned before the
    // shop opens. There is no `cancel` callback, so `back` leaves the editor as it is.
    this.answers = { leave: () => this.destroy() };
  }

  show(text: string | undefined, troopId: number): void {
    this.troopId = troopId;
    this.num.text = tuningText(TROOP_PRICE);
    this.txt.html = text;
    this.open();
  }

  private buy(): void {
    // Not `destroy`: the line-up and its unsaved changes must outlive the purchase.
    this.close();
    dispatch(new YtTianxiaShopEvent({ npcId: this.troopId, num: 1 }));
  }

  private toRealm(): void {
    this.destroy();
    openWindow(Constants.UI_ID_YITONGTIANX, 2);
  }

  /** Closes the line-up editor too, and takes back its unsaved changes. */
  destroy(): void {
    this.close();
    closePanels(EDITORS);
    FormationData.instance.returnTroops();
  }
}
