import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { type Parts, resources } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { fetchClips } from '../../ui/anim/loadAll';
import { countdown } from '../../ui/countdown';
import { Popup } from '../../ui/popups/Popup';
import { FristZhdData } from './FristZhdData';
import { FristZhdEvent4 } from './FristZhdEvents';
import { FristZhdTip1Skin, HALVES } from './popupSkins';

export interface FristZhdTip1 extends Parts<typeof FristZhdTip1Skin> {}

/**
 * Shows how long the search for an opponent still lasts. The search goes on if the popup is closed without its
 * button.
 */
export class FristZhdTip1 extends Popup {
  static override readonly skin = FristZhdTip1Skin;

  static get instance(): FristZhdTip1 {
    return only(FristZhdTip1);
  }

  constructor() {
    super();
    this.btn.on('tap', () => {
      this.close();
      dispatch(new FristZhdEvent4({ isQuiet: false }));
    });
    watch(this, FristZhdData.instance, 'pptime', (end) => countdown(this.lb, end, { seconds: true }));
  }

  show(): void {
    this.open();
    // Loads the introduction, because it shows as soon as an opponent is found.
    for (const half of HALVES) resources.loadLast(half);
    fetchClips('vsmc', AutoUtil.getMovieClipLH(RoleData.instance.pictureId));
  }
}
