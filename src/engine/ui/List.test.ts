/*
 * Checks that a list has the right cells, places and size whenever something reads it, both with a
 * cell for each record and with cells recycled in a scroller. `listOf` only sets properties; the
 * first read of the cells, children or size makes the list finish its layout. `Row` keeps each
 * record it is given, so the tests can tell a second draw from a first, and `Row.made` counts the
 * cells that were built.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Stage } from '../index';
import { Collection } from './Collection';
import { Component } from './Component';
import { List } from './List';
import { finishLayout } from './layouts';
import type { ListLayout } from './listLayout';
import { Scroller } from './Scroller';

/** A cell that writes down the records it gets. A record may say how high its row gets. */
class Row extends Component {
  static made = 0;
  itemIndex = -1;
  drawn: unknown[] = [];

  constructor() {
    super();
    Row.made++;
    this.width = 100;
    this.height = 20;
  }

  set data(record: unknown) {
    this.drawn.push(record);
    const high = (record as { high?: number } | undefined)?.high;
    // A record without `high` leaves the height as it was, which in a reused row is the height of
    // the record before.
    if (high) this.height = high;
  }

  get record(): unknown {
    return this.drawn[this.drawn.length - 1];
  }
}

class Tall extends Row {}

let stage: Stage;

beforeEach(() => {
  stage = new Stage();
  Row.made = 0;
});

function listOf<T>(records: T[], layout: ListLayout = { type: 'vertical', gap: 2 }): List<T> {
  const list = new List<T>();
  list.collection = new Collection(records);
  list.layout = layout;
  list.cellClass = Row;
  return list;
}

const places = (list: List) => list.cells.map((cell) => [cell.x, cell.y]);

describe('a list', () => {
  it('has its cells and its size in the same call that fills it, on the stage or off', () => {
    const list = listOf([0, null, 'a']);
    expect([list.width, list.height]).toEqual([100, 64]);
    stage.addChild(list);
    list.collection = new Collection<unknown>([1, 2]) as Collection<string | number | null>;
    expect(list.numChildren).toBe(2);
    expect(list.cellsOf(Row).map((row) => row.record)).toEqual([1, 2]);
    expect(list.height).toBe(42);
  });

  it('draws every record again on refresh: unchanged ones, 0 and undefined as well', () => {
    const record = { id: 1 };
    const records: unknown[] = [record, 0, undefined];
    const list = stage.addChild(listOf(records));
    const cells = list.cellsOf(Row);
    // The first read of the cells drew each record once. `refresh` marks them stale, so exactly
    // one more draw follows, even for equal records.
    list.collection?.refresh();
    finishLayout();
    expect(cells.map((row) => row.drawn)).toEqual([
      [record, record],
      [0, 0],
      [undefined, undefined],
    ]);

    records.splice(0, 2, 'new');
    list.refresh();
    expect(list.cellsOf(Row).map((row) => row.record)).toEqual(['new', undefined]);
    expect(list.cells[0]).toBe(cells[0]);
  });

  it('keeps the order of its records when a cell is moved to the top', () => {
    const list = stage.addChild(listOf(['a', 'b', 'c']));
    const [a] = list.cellsOf(Row);
    // Moves the cell to the end of `children` only; its place and `cellAt` go by the index kept in
    // `live`.
    list.addChild(a!);
    list.refresh();
    expect(list.children[2]).toBe(a);
    expect(list.cellAt(0)).toBe(a);
    expect(list.cellFor('b')?.itemIndex).toBe(1);
    expect(places(list as List)).toEqual([
      [0, 0],
      [0, 22],
      [0, 44],
    ]);
  });

  it('changes the class of its cells at once', () => {
    const list = stage.addChild(listOf(['a', 'b']));
    const old = list.cells;
    list.cellClass = Tall;
    expect(old.map((cell) => cell.parent)).toEqual([null, null]);
    expect(list.cellsOf(Tall).map((row) => row.record)).toEqual(['a', 'b']);
  });

  it('moves the rows below a row that grows', () => {
    const list = stage.addChild(listOf(['a', 'b', 'c']));
    list.cells[1]!.height = 50;
    // 20 + 2 + 50 + 2 puts the third row at 74, and its own 20 end the list at 94.
    expect(list.cells[2]?.y).toBe(74);
    expect(list.height).toBe(94);
  });

  // A negative gap makes cells overlap: in the row they are 100 - 10 = 90 apart, in the columns 20
  // - 4 = 16.
  it.each<[string, ListLayout, number[][], number[]]>([
    [
      'row',
      { type: 'horizontal', gap: -10 },
      [
        [0, 0],
        [90, 0],
        [180, 0],
      ],
      [280, 20],
    ],
    [
      'columns',
      { type: 'tile', columns: 2, gapX: 5, gapY: -4 },
      [
        [0, 0],
        [105, 0],
        [0, 16],
      ],
      [205, 36],
    ],
    [
      'rows',
      { type: 'tile', rows: 1, gap: 0 },
      [
        [0, 0],
        [100, 0],
        [200, 0],
      ],
      [300, 20],
    ],
  ])('lays its cells out in %s', (_, layout, expected, size) => {
    const list = listOf(['a', 'b', 'c'], layout);
    expect(places(list as List)).toEqual(expected);
    expect([list.width, list.height]).toEqual(size);
  });
});

describe('a long list in a scroller', () => {
  function longList<T>(records: T[], layout?: ListLayout): [List<T>, Scroller] {
    const list = listOf(records, layout);
    const scroller = new Scroller();
    scroller.width = 100;
    scroller.height = 100;
    scroller.viewport = list;
    stage.addChild(scroller);
    return [list, scroller];
  }

  it('only has cells for the records in view, each with the right record and place', () => {
    const [list, scroller] = longList(Array.from({ length: 1000 }, (_, i) => i));
    expect(list.height).toBe(1000 * 22 - 2);
    // 21,898 is the very end: 21,998 points of content less the 100 in view.
    for (const at of [0, 333, 9999, 21_898, 50]) {
      scroller.scrollV = at;
      // Row i ends at 22 * i + 20, so the first one still in view is floor((at + 2) / 22): at 333
      // that is row 15, from 330 to 350.
      const first = Math.floor((at + 2) / 22);
      const seen = list.cellsOf(Row).filter((row) => row.y < at + 100 && row.y + 20 > at);
      expect(seen[0]?.itemIndex).toBe(first);
      for (const row of list.cellsOf(Row))
        expect([row.record, row.y]).toEqual([row.itemIndex, row.itemIndex * 22]);
    }
    // At most six rows touch a view of 100, and `MOST_OUTSIDE` keeps four more, so the jumps must
    // reuse cells rather than build new ones.
    expect(Row.made).toBeLessThan(12);
    expect(list.numChildren).toBeLessThan(12);
  });

  it('has a cell for each record if there are no more than 40', () => {
    const [list] = longList(Array.from({ length: 40 }, (_, i) => i));
    expect(list.cells.length).toBe(40);
  });

  it('knows where it ends although the rows differ in height', () => {
    const records = Array.from({ length: 60 }, (_, i) => ({ high: 10 + (i % 3) * 10 }));
    const [list, scroller] = longList(records);
    // Heights of 10, 20 and 30 average 20. As soon as cells differ, `measureAll` draws the
    // remaining records once to measure them, so the end is exact before anything scrolls.
    expect(list.height).toBe(20 * 60 + 59 * 2);
    scroller.scrollV = 1e6;
    const last = list.cellFor(records[59]!)!;
    expect(last.y + last.height - scroller.scrollV).toBe(100);
  });

  it('lays later cells over earlier ones, whether it scrolls up or down', () => {
    const [list, scroller] = longList(
      Array.from({ length: 100 }, (_, i) => i),
      { type: 'vertical', gap: -5 },
    );
    // Rows 15 points apart overlap by 5, so the order of the children can be seen. With such a
    // gap, `reuse` has to stack a cell again.
    for (const at of [700, 640, 100, 180]) {
      scroller.scrollV = at;
      expect([...list.children]).toEqual([...list.cells]);
    }
  });
});
