import { Collection, closest, type DisplayObject, type List } from '../engine';
import { ListRenderer } from './cells/ListRenderer';

/** Fills a list. `nothing` tells the player that there is nothing, and shows only then. */
export function showRecords(list: List, records: unknown[], nothing?: DisplayObject): void {
  if (list.collection) list.collection.source = records;
  else list.collection = new Collection(records);
  if (nothing) nothing.visible = records.length === 0;
}

/**
 * Calls the function with the record of each cell that is tapped. Of lists inside each other only the inner one
 * hears the tap.
 */
export function onRecordTap<T, S = undefined>(
  list: List,
  tapped: (this: S, record: T, cell: ListRenderer<T>) => void,
  self?: S,
): void {
  list.on('tap', (event) => {
    const cell = closest(event.target, ListRenderer) as ListRenderer<T> | null;
    // Beside the cells the next one up may be the row that the list lies in.
    if (event.handled || cell?.vo === undefined || cell.parent !== list) return;
    event.handled = true;
    tapped.call(self as S, cell.vo, cell);
  });
}
