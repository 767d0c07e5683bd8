import { Scene } from '../../ui/managers/Scene';
import { PvpZhdouPanel } from './PvpZhdouPanel';

/** Where the ways to all fights against players begin. */
export class PvpZhdouScene extends Scene {
  private readonly panel = new PvpZhdouPanel();

  constructor() {
    super();
    this.touchEnabled = false;
  }

  override create(): void {
    super.create();
    // The button to the main screen has taken it away.
    this.addChild(this.panel);
    this.panel.show();
  }
}
