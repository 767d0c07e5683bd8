import { isDacePfWidth } from '../../core/boot/page';
import { Container } from '../../engine';
import { showOut } from '../window/cover';

/** A full screen of its own: one is current at a time, below windows and popups. */
export class Scene extends Container {
  constructor() {
    super();
    if (isDacePfWidth()) this.y = -50;
  }

  /** Runs each time the scene is shown. */
  create(): void {
    showOut();
  }

  destroy(): void {}

  /** Runs before the scene leaves the screen. */
  reset(): void {}
}
