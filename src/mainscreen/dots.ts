import { hear, whileOnStage } from '../core/mvc/life';
import { after, cancel, type DisplayObject } from '../engine';
import { HongDianData } from './HongDianData';

/**
 * Works out the red dots of a screen: when it comes onto the stage, and once after each burst of changes that may
 * light or put out any dot, as long as it is there. `whenDotsMayChange(this, this.showDots)`
 */
export function whenDotsMayChange<T extends DisplayObject>(view: T, show: (this: T) => void): void {
  let due = 0;
  const now = () => {
    due = 0;
    show.call(view);
  };
  whileOnStage(view, now, () => {
    cancel(due);
    due = 0;
  });
  hear(view, HongDianData.instance, 'update', () => {
    due ||= after(0, now);
  });
}
