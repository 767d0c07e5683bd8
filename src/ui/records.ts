import { Collection, type DisplayObject, type List } from '../engine';

/** Fills a list. `nothing` tells the player that there is nothing, and shows only then. */
export function showRecords(list: List, records: unknown[], nothing?: DisplayObject): void {
  if (list.collection) list.collection.source = records;
  else list.collection = new Collection(records);
  if (nothing) nothing.visible = records.length === 0;
}
