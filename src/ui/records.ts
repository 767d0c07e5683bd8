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
export function showRecords(list: List, records: unknown[], nothing?: DisplayObject): void {
  if (list.collection) list.collection.source = records;
  else list.collection = new Collection(records);
  if (!nothing) return;
  nothing.visible = records.length === 0;
  if (records.length > 0) arrive(list);
}

function answerOnCell({ target, currentTarget }: TouchInput): void {
  const cell = closest(target, ListRenderer);
  // A button on a cell answers by itself.
  if (cell && cell.parent === currentTarget && !closest(target, Button)) answerFinger(cell);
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
  list.on('begin', answerOnCell);
  list.on('tap', (event) => {
    const cell = closest(event.target, ListRenderer) as ListRenderer<T> | null;
    // Beside the cells the next one up may be the row that the list lies in.
    if (event.handled || cell?.vo === undefined || cell.parent !== list) return;
    event.handled = true;
    tapped.call(self as S, cell.vo, cell);
  });
}
