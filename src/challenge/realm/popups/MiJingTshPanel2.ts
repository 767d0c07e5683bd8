/*
 * Shows one text until the player leaves. It does not use `endsWithRun`, so a result stays on the
 * screen even if the run ends with it.
 */
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { MiJingTshPanel2Skin } from './skins';

export interface MiJingTshPanel2 extends Parts<typeof MiJingTshPanel2Skin> {}

/** Shows the result of a meeting. */
export class MiJingTshPanel2 extends Popup {
  static override readonly skin = MiJingTshPanel2Skin;

  static get instance(): MiJingTshPanel2 {
    return only(MiJingTshPanel2);
  }

  constructor() {
    super();
    this.btn3.on('tap', this.back, this);
  }

  show(text: string): void {
    this.lb.text = text;
    this.open();
  }
}
