import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ThingPopup } from '../../ui/popups/ThingPopup';
import { ShenChongPanel3Skin } from './popupSkins';
import type { ShenChongVo } from './ShenChongDefinition';

declare module '../../core/panels' {
  interface LazyPanels {
    ShenChongPanel3: { show(pet: ShenChongVo, withWays?: boolean): void };
  }
}

export interface ShenChongPanel3 extends Parts<typeof ShenChongPanel3Skin> {}

/** Shows the details of a pet in the bag. `withWays` adds a button that lists where to get more. */
export class ShenChongPanel3 extends ThingPopup {
  static override readonly skin = ShenChongPanel3Skin;

  static get instance(): ShenChongPanel3 {
    return only(ShenChongPanel3);
  }

  constructor() {
    super();
    this.btn1.on('tap', this.close, this);
  }

  show(pet: ShenChongVo, withWays = false): void {
    this.describe(pet);
    this.btn0.visible &&= withWays;
    this.btn1.visible = !this.btn0.visible;
    this.open();
  }
}
