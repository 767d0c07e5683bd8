import { Scene } from '../../ui/managers/Scene';
import { HomePanel } from './HomePanel';

/** The home city, where the ways to most features begin. */
export class HomeScene extends Scene {
  private readonly panel = new HomePanel();

  constructor() {
    super();
    this.touchEnabled = false;
    this.addChild(this.panel);
  }

  override create(): void {
    super.create();
    this.panel.show();
  }
}
