/*
 * Opens and closes popups by id and keeps each one it has built in a shared list. The first
 * opening loads the class and builds the popup; later ones only wait for the pictures and add the
 * same instance again. Both paths go through the shared waiting list, so hiding an id also cancels
 * an opening that is still pending.
 */
import { WarEndEvent1 } from '../../battle/WarEvents';
import { LoadingData } from '../../core/boot/LoadingData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import type { Load } from '../../core/load';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { missing } from '../../core/util/missing';
import { only } from '../../core/util/only';
import { stopAwaiting, whenPicturesAre, whenReady } from './arrival';
import { hideTips } from './hideTips';
import type { UIComponent } from './UIComponent';

declare module '../../core/features' {
  interface Feature {
    /** Popups for `Common.popUp.showPopUp`, by their ids in `Constants`. */
    popups?: Readonly<Record<string, PopupOffer>>;
  }
}

export interface PopupOffer {
  load: Load<new () => UIComponent>;
  /**
   * Runs before the popup opens. Returns true to keep it closed, because something else shows in its place, or
   * nothing.
   */
  instead?(): boolean;
}

/** Shows the battle popups: loading, result, and the result of a war between servers. */
export class PopUpManager {
  static getInstance(): PopUpManager {
    return only(PopUpManager);
  }

  static readonly popUpList: Partial<Record<string, UIComponent>> = {};

  showPopUp(id: string, _unused?: unknown, done?: () => void, self?: unknown): void {
    if (id === Constants.POP_ID_WARRESULT) {
      dispatch(new WarEndEvent1());
    }
    hideTips();
    const offer = offered('popups')[id];
    // Asked on every opening, also for a popup that is already built. If it returns true, `done`
    // does not run.
    if (offer?.instead?.()) return;
    const known = PopUpManager.popUpList[id];
    if (known) {
      whenPicturesAre(id, () => {
        Common.popLayer.addChild(known);
        done?.call(self);
        known.create();
        LoadingData.getInstance().update++;
      });
      return;
    }
    if (!offer) {
      missing(`the popup ${id}`);
      return;
    }
    whenReady(id, offer.load, (Popup) => {
      const popup = new Popup();
      PopUpManager.popUpList[id] = popup;
      popup.scaleY = Common.pressed;
      // Removes itself, so this path runs once per instance. Later openings call `create` directly
      // in the branch above.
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
    // Comes before the lookup, because a popup that is still loading for the first time is not in
    // the list yet. In that case `done` does not run.
    stopAwaiting(id);
    const popup = PopUpManager.popUpList[id];
    if (!popup) return;
    popup.hide();
    done?.call(self);
  }
}
