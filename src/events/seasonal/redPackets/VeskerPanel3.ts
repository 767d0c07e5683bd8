import { only } from '../../../core/util/only';
import { VeskerPanel } from './VeskerPanel';

/** Shows the amount of money that was paid out. */
export class VeskerPanel3 extends VeskerPanel {
  static override get instance(): VeskerPanel3 {
    return only(VeskerPanel3);
  }

  override show(amount: number): void {
    this.fill(amount, 1007618);
    this.open();
  }
}
