import { WarEndEvent1 } from '../../battle/WarEvents';
import { LoadingData } from '../../core/boot/LoadingData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { stopAwaiting, whenGroupLoaded } from './group';
import { hideTips } from './hideTips';
import { screens } from './screens';
import type { UIComponent } from './UIComponent';

/** Shows the battle popups: loading, result, and the result of a war between servers. */
export class PopUpManager {
  static getInstance(): PopUpManager {
    return only(PopUpManager);
  }

  static readonly popUpList: Partial<Record<string, UIComponent>> = {};

  showPopUp(id: string, _unused?: unknown, done?: () => void, self?: unknown): void {
    if (id === Constants.POP_ID_WARRESULT) {
      MvcEventDispatcher.dispatch(Constants.SCENE_ID_WAR, new WarEndEvent1());
    }
    hideTips();
    const known = PopUpManager.popUpList[id];
    if (known) {
      stopAwaiting(id);
      Common.popLayer.addChild(known);
      done?.call(self);
      known.create();
      LoadingData.getInstance().update++;
      return;
    }
    const popup = screens.popups[id]?.();
    if (!popup) return;
    PopUpManager.popUpList[id] = popup;
    whenGroupLoaded(id, () => {
      const created = () => {
        popup.off('created', created);
        popup.create();
        done?.call(self);
        LoadingData.getInstance().update++;
      };
      popup.on('created', created);
      Common.popLayer.addChild(popup);
    });
  }

  hidePopUp(id: string, done?: () => void, self?: unknown): void {
    const popup = PopUpManager.popUpList[id];
    if (!popup) return;
    popup.hide();
    done?.call(self);
  }
}
