import { Component } from '../../engine';

/**
 * Draws one record: a cell of a list, or placed by hand. `data` is set again whenever the record or anything
 * that it shows may have changed, and may come before the parts exist: a cell keeps it and draws it in
 * `childrenCreated`.
 */
export class ListRenderer<T = unknown> extends Component {
  /** Position in the list. */
  itemIndex = 0;
  private chosen = false;

  set data(_record: T | undefined) {}

  get selected(): boolean {
    return this.chosen;
  }
  set selected(value: boolean) {
    this.chosen = value;
  }

  onRemoveHandler(): void {
    this.destroy();
  }

  /** Cleans up when the container that holds the cell is emptied for good. */
  destroy(): void {}
}
