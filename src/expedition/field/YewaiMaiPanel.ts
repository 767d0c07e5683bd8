/*
 * Lists the mines whose level_mine equals the player's level, and sends the id of the chosen one
 * as a pick. A tap on a cell's button leads to buy, which digs at once or goes through the gold
 * dialog first.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { Button, closest, type Parts } from '../../engine';
import { GoldAlertPanel } from '../../ui/dialogs/GoldAlertPanel';
import { canPay } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { YewaiMaiPanelSkin } from './popupSkins';
import { YewaiData } from './YewaiData';
import { YewaiDefinition, type YewaiVo } from './YewaiDefinition';
import { YewaiPickEvent } from './YewaiEvents';
import { YewaiMaiRender } from './YewaiMaiRender';

export interface YewaiMaiPanel extends Parts<typeof YewaiMaiPanelSkin> {}

/** Sells mines. The player can choose the kind. */
export class YewaiMaiPanel extends Popup {
  static override readonly skin = YewaiMaiPanelSkin;

  static get instance(): YewaiMaiPanel {
    return only(YewaiMaiPanel);
  }

  constructor() {
    super();
    this.list.cellClass = YewaiMaiRender;
    // One listener serves all cells. A tap counts only on a Button inside a cell, so a tap on the
    // rest of the card buys nothing.
    this.list.on('tap', ({ target }) => {
      const mine = closest(target, Button) && closest(target, YewaiMaiRender)?.vo;
      if (mine) this.buy(mine);
    });
  }

  show(): void {
    showRecords(this.list, YewaiDefinition.instance.by('level_mine', YewaiData.instance.level));
    this.open();
  }

  private buy({ id, gold, price }: Readonly<YewaiVo>): void {
    const dig = () => {
      dispatch(new YewaiPickEvent({ type: id }));
      this.close();
    };
    // A mine with gold 0 is dug without a question. For any other, canPay has to agree before the
    // dialog receives dig as its callback.
    if (!gold) dig();
    else if (canPay(price, 100105)) GoldAlertPanel.instance.show(gold, dig, lang(1002836));
  }
}
