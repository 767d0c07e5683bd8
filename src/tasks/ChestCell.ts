import type { Parts } from '../engine';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { thingsOf } from '../ui/cells/things';
import { QianDao1RenderSkin } from './welfare/skins';

export interface ChestCell<T> extends ListRenderer<T>, Parts<typeof QianDao1RenderSkin> {}

/** A chest that the player earns. It shines as soon as he can open it, and is grey once he has. */
export abstract class ChestCell<T> extends ListRenderer<T> {
  static override readonly skin = QianDao1RenderSkin;

  protected show(reward: string, label: string, state: { isOpened: boolean; waits: boolean }): void {
    [this.thing.data] = thingsOf(reward);
    this.thing.grey = this.linq.visible = state.isOpened;
    this.glow.visible = state.waits;
    this.lb.text = label;
  }
}

/** How far a bar over chests is filled that stand at uneven marks, but equally far from each other. */
export function barWidth(value: number, marks: readonly number[], segment: number): number {
  const passed = marks.filter((mark) => value >= mark).length;
  if (passed === marks.length) return marks.length * segment;
  const from = marks[passed - 1] ?? 0;
  return segment * (passed + (value - from) / (marks[passed]! - from));
}
