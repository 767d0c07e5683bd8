import { FodderCell } from '../../ui/feeding/FodderCell';
import { type JadeFodder, JadeMeal } from './raising/JadeMeal';

/** A jade or an item that can be fed to a jade; in the bag it is never chosen. */
export class JadeRender2 extends FodderCell<JadeFodder> {
  protected get meal() {
    return JadeMeal.instance;
  }
}
