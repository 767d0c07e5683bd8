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

/** The first records that a screen shows come in one after the other. */
function arrive(list: List): void {
  if (shown.get(list)) return;
  if (!shown.has(list)) list.on('removed', () => shown.set(list, false));
  shown.set(list, true);
  revealRows(list, { ms: 200, apart: 40, wait: 60, most: 6 });
}

/**
 * Fills a list. `nothing` tells the player that there is nothing, and shows only then. A list that has it is the
 * main one of its screen, and comes in row by row.
 */
export function showRecords(list: List, records: readonly unknown[], nothing?: DisplayObject): void {
  if (records.length > 0 && list.stage && !list.cellClass)
    missing(`the cellClass of ${list.name} in ${list.parent?.parent?.constructor.name}`);
  // What changes in place meanwhile shows the next time.
  const shown = [...records];
  if (list.collection) list.collection.source = shown;
  else list.collection = new Collection(shown);
  if (!nothing) return;
  nothing.visible = records.length === 0;
  if (records.length > 0) arrive(list);
}

/** The cell of this list on which the finger is, be it on a cell of a list within it. */
function cellAt(list: DisplayObject | null, target: DisplayObject | null): ListRenderer<unknown> | null {
  let cell = closest(target, ListRenderer);
  while (cell && cell.parent !== list) cell = closest(cell.parent, ListRenderer);
  return cell;
}

function answerOnCell(event: TouchInput): void {
  const cell = cellAt(event.currentTarget, event.target);
  // A button on a cell answers by itself.
  if (event.handled || !cell || closest(event.target, Button)) return;
  event.handled = true;
  answerFinger(cell);
}

/**
 * Calls the function with the record of each cell that is tapped. Of lists inside each other the innermost that listens
 * hears the tap.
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
