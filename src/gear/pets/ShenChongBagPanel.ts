import { ChipKind } from '../../bag/inventory/BagData';
import { BagPopup } from '../../bag/inventory/BagPopup';
import { chipPage, petPage } from '../../bag/inventory/bagTabs';
import { ChipPanel } from '../../bag/inventory/ChipPanel';
import { Constants } from '../../core/Constants';
import { only } from '../../core/util/only';

/** A popup with the pets in the bag and their fragments. Dormant: the bag shows both. */
export class ShenChongBagPanel extends BagPopup {
  static get instance(): ShenChongBagPanel {
    return only(ShenChongBagPanel);
  }

  constructor() {
    super(1005729, [
      { ...petPage, txt: 1005700 },
      chipPage(1001537, ChipKind.pet, new ChipPanel(), Constants.UI_ID_SHENCHONG),
    ]);
  }
}
