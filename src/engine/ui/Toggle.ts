import { TAPPED } from '../display/Stage';
import { Button } from './Button';

/** A button that a tap switches on and off, before anyone hears of the tap. Code that sets it is silent. */
export class Toggle extends Button {
  /** Called by the stage. */
  [TAPPED](): void {
    this.selected = !this.selected;
  }
}
