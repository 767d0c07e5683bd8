import { TAPPED } from '../display/Stage';
import { Button } from './Button';

/**
 * A button that a tap switches on and off, before listeners hear of the tap. Setting `selected` in code emits
 * nothing.
 */
export class Toggle extends Button {
  /** Called by the stage. */
  [TAPPED](): void {
    this.selected = !this.selected;
  }
}
