import { FodderCell } from '../../ui/feeding/FodderCell';
import { type JadeFodder, JadeMeal } from './raising/JadeMeal';

/** A jade or item that can be fed to a jade. The bag uses the same cell. */
export class JadeRender2 extends FodderCell<JadeFodder> {
  protected get meal() {
    return JadeMeal.instance;
  }
}
