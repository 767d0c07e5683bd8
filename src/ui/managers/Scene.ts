import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { keepAsking } from '../../core/net/askAgain';
import { Container, type DisplayObject } from '../../engine';
import { showOut } from '../window/cover';

/** A full screen such as the home city. One scene is current at a time, below windows and popups. */
export class Scene extends Container {
  /** The part that holds everything in the scene, if there is one. It is laid out for the usual screen. */
  readonly panel?: DisplayObject;

  constructor() {
    super();
    if (isDacePfWidth()) this.y = -50;
  }

  /** The y at which the marquee runs: below the bars of the main screen. */
  get marqueeTop(): number {
    return 112;
  }

  /** Runs each time the scene is shown. */
  create(): void {
    showOut();
  }

  /** Squeezes a scene that is laid out for the usual screen, so that all of it shows on a low one. */
  protected fit(): void {
    Object.assign(this, { y: 0, scaleY: Common.pressed });
  }

  destroy(): void {}

  /** Runs before the scene leaves the screen. */
  reset(): void {}
}

/** A scene of one panel, whose `show` runs at each visit. */
export abstract class PanelScene extends Scene {
  abstract override readonly panel: DisplayObject & { show(): void };

  constructor() {
    super();
    this.touchEnabled = false;
  }

  override create(): void {
    super.create();
    this.fit();
    // The button to the main screen may have removed the panel.
    this.addChild(this.panel);
    this.panel.show();
    keepAsking(this);
  }
}
