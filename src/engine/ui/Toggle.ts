import { Button } from './Button';

/** A button that a tap switches on and off, before anyone hears of the tap. Code that sets it is silent. */
export class Toggle extends Button {
  /** Called by the stage. */
  tapped(): void {
    this.selected = !this.selected;
  }
}
