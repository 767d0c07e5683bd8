import { LoadingData } from '../../core/boot/LoadingData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, later } from '../../core/mvc/life';
import { type Parts, stopTweens, tween } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { LoadWarPopSkin } from './skins';

/** ms before the gate opens. Then both halves slide away, the left one more slowly. */
const TO_OPEN = 300;
const RIGHT = { x: 640, ms: 750 };
const LEFT = { x: -540, ms: 950 };

export interface LoadWarPop extends Parts<typeof LoadWarPopSkin> {}

/** A gate that hides the field until everything behind it has loaded. */
export class LoadWarPop extends UIComponent {
  static override readonly skin = LoadWarPopSkin;

  private isOpening = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    hear(this, LoadingData.getInstance(), 'update', this.open);
  }

  override create(): void {
    super.create();
    this.isOpening = false;
    for (const half of [this.bg0, this.bg1]) stopTweens(half);
    this.bg0.x = 0;
    this.bg1.x = 320;
  }

  private open(): void {
    if (this.isOpening) return;
    this.isOpening = true;
    later(this, TO_OPEN, () => {
      tween(this.bg1).to({ x: RIGHT.x }, RIGHT.ms);
      tween(this.bg0)
        .to({ x: LEFT.x }, LEFT.ms)
        .call(() => Common.popUp.hidePopUp(Constants.POP_ID_LOAD_WAR));
    });
  }
}
