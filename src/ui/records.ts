import { missing } from '../core/util/missing';
import {
  answerFinger,
  Button,
  Collection,
  closest,
  type DisplayObject,
  type List,
  type TouchInput,
} from '../engine';
import { revealRows } from './anim/revealRows';
import { ListRenderer } from './cells/ListRenderer';

/** Whether a list has shown its records since its screen opened. */
const shown = new WeakMap<List, boolean>();

/** Lets the records come in one after the other, the first time that a screen shows any. */
function arrive(list: List): void {
  if (shown.get(list)) return;
  if (!shown.has(list)) list.on('removed', () => shown.set(list, false));
  shown.set(list, true);
  revealRows(list, { ms: 200, apart: 40, wait: 60, most: 6 });
}

/**
 * Fills a list. `nothing` is a part that shows only while the list is empty. Pass it for the main list of a screen:
 * the rows of that list come in one by one.
 */
export function showRecords(list: List, records: readonly unknown[], nothing?: DisplayObject): void {
  if (records.length > 0 && list.stage && !list.cellClass)
    missing(`the cellClass of ${list.name} in ${list.parent?.parent?.constructor.name}`);
  // The list keeps a copy. Later changes to the caller's array show only at the next call.
  const shown = [...records];
  if (list.collection) list.collection.source = shown;
  else list.collection = new Collection(shown);
  if (!nothing) return;
  nothing.visible = records.length === 0;
  if (records.length > 0) arrive(list);
}

/** Finds this list's cell under the finger, even if the finger is on a list inside that cell. */
function cellAt(list: DisplayObject | null, target: DisplayObject | null): ListRenderer<unknown> | null {
  let cell = closest(target, ListRenderer);
  while (cell && cell.parent !== list) cell = closest(cell.parent, ListRenderer);
  return cell;
}

function answerOnCell(event: TouchInput): void {
  const cell = cellAt(event.currentTarget, event.target);
  // A button on a cell reacts to the finger by itself.
  if (event.handled || !cell || closest(event.target, Button)) return;
  event.handled = true;
  answerFinger(cell);
}

/**
 * Calls `tapped` with the record of the cell that the player taps. If lists lie inside each other, only the innermost
 * one that listens reacts.
 */
export function onRecordTap<T, S = undefined>(
  list: List,
  tapped: (this: S, record: T, cell: ListRenderer<T>) => void,
  self?: S,
): void {
  list.on('begin', answerOnCell);
  list.on('tap', (event) => {
    const cell = cellAt(list, event.target) as ListRenderer<T> | null;
    if (event.handled || cell?.vo === undefined) return;
    event.handled = true;
    tapped.call(self as S, cell.vo, cell);
  });
}
