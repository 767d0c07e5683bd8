import type { Container as PixiContainer } from 'pixi.js';
import { Container } from './Container';

/** A container with a size: it takes touches on its whole rectangle, also where it is empty. */
export class Group<V extends PixiContainer = PixiContainer> extends Container<V> {
  /** When on, empty areas of the group let touches through to what lies below. */
  touchThrough = false;

  override covers(x: number, y: number): boolean {
    return !this.touchThrough && x >= 0 && y >= 0 && x < this.width && y < this.height;
  }
}
