import type { Parts } from '../engine';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { thingsOf } from '../ui/cells/things';
import { QianDao1RenderSkin } from './welfare/skins';

export interface ChestCell<T> extends ListRenderer<T>, Parts<typeof QianDao1RenderSkin> {}

/** A chest that the player earns. It glows while it can be opened, and is grey afterwards. */
export abstract class ChestCell<T> extends ListRenderer<T> {
  static override readonly skin = QianDao1RenderSkin;

  protected show(reward: string, label: string, state: { isOpened: boolean; waits: boolean }): void {
    [this.thing.data] = thingsOf(reward);
    this.thing.grey = this.linq.visible = state.isOpened;
    this.glow.visible = state.waits;
    this.lb.text = label;
  }
}

/** Width of a progress bar below chests. The chests are evenly spaced, but their `marks` are not. */
export function barWidth(value: number, marks: readonly number[], segment: number): number {
  const passed = marks.filter((mark) => value >= mark).length;
  if (passed === marks.length) return marks.length * segment;
  const from = marks[passed - 1] ?? 0;
  return segment * (passed + (value - from) / (marks[passed]! - from));
}
