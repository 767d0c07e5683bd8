import { Constants } from '../../core/Constants';
import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { hasPages, waitsIn } from '../../ui/window/HubPageVo';

/** The events of the server's first days: the pages of their window. */
export class KaifuHdData extends Data {
  static get instance(): KaifuHdData {
    return only(KaifuHdData);
  }

  getBolAll(): boolean {
    return hasPages(Constants.UI_ID_KAIFUHUODONG);
  }

  setNoteAll(): boolean {
    return waitsIn(Constants.UI_ID_KAIFUHUODONG);
  }
}
