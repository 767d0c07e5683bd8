/*
 * Fills a BagPopup with two pages, one for weapon items and one for fragments, and adds a button
 * to the second that composes weapon fragments at once.
 */
import { ChipKind } from '../../../bag/inventory/BagData';
import { BagPopup } from '../../../bag/inventory/BagPopup';
import { chipPage, weaponPage } from '../../../bag/inventory/bagTabs';
import { ChipPanel } from '../../../bag/inventory/ChipPanel';
import { composeAtOnce } from '../../../bag/inventory/composeAll';
import { only } from '../../../core/util/only';

/** A popup with the items for famed weapons in the bag, and their fragments. */
export class ShenBingBagPanel extends BagPopup {
  static get instance(): ShenBingBagPanel {
    return only(ShenBingBagPanel);
  }

  constructor() {
    // The spread keeps what chipPage returns and adds the button to it.
    super(1003124, [
      weaponPage,
      {
        ...chipPage(1003125, ChipKind.weapon, new ChipPanel()),
        button: { txt: 1003127, tap: () => composeAtOnce(ChipKind.weapon) },
      },
    ]);
  }
}
