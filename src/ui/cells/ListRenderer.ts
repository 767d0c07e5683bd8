import { Component } from '../../engine';

/**
 * Draws one record, as a cell of a list or placed by hand. A subclass writes `draw`, and `clear` for the parts that
 * only some records show. Both run again whenever the record, or anything else that the cell shows, may have changed.
 */
export class ListRenderer<T = unknown> extends Component {
  /** Position in the list. */
  itemIndex = 0;
  /** The record that the cell shows. Whoever handles a tap finds it here. */
  vo: T | undefined;
  private chosen = false;

  get data(): T | undefined {
    return this.vo;
  }
  set data(record: T | undefined) {
    this.vo = record;
    this.clear();
    if (record !== undefined && record !== null) this.draw(record);
  }

  /** Hides what the last record may have shown. If there is no new record, `draw` does not run afterwards. */
  protected clear(): void {}

  protected draw(_record: T): void {}

  get selected(): boolean {
    return this.chosen;
  }
  set selected(value: boolean) {
    this.chosen = value;
  }

  /** Cleans up when the container that holds the cell is emptied for good. */
  destroy(): void {}
}
