import type { DisplayObject } from '../display/DisplayObject';
import { Group } from '../display/Group';
import type { Point } from '../display/geometry';
import type { Stage } from '../display/Stage';
import type { Collection } from './Collection';
import { finished, finishLater, type Unfinished } from './layouts';
import { type Area, type Arrangement, type ListLayout, lineOf, tilesOf } from './listLayout';

/** What a list needs of its cells. */
export interface ListCell extends DisplayObject {
  /** The record. Set again whenever the record, or anything else that the cell shows, may have changed. */
  data: unknown;
  /** Position in the list; set before `data`. */
  itemIndex: number;
}

/** How many cells just outside the view are kept, ready for the way back. */
const MOST_OUTSIDE = 4;
/** Assumed size of a cell that has none yet, so that the view does not ask for thousands of them. */
const UNKNOWN_SIZE = 40;

/**
 * Shows a cell for each record of a collection. Cells are made and drawn before the next frame, or at once
 * when someone reads them, the list's size or a scroll position.
 *
 * In a scroller, a list of more than 40 records has cells only for those in view, which change from record
 * to record as it scrolls. The cells are children of the list, but not always in the order of the records.
 */
export class List<T = unknown> extends Group implements Unfinished {
  /** Up to this many records, each has a cell of its own, even in a scroller. */
  mostKept = 40;

  private records: Collection<T> | undefined;
  private type: (new () => ListCell) | undefined;
  private plan: ListLayout | undefined;
  private readonly live = new Map<number, ListCell>();
  private arrangement: Arrangement | undefined;
  /** The part of the list that a scroller shows. */
  private shown: Area | undefined;

  /** Whether cells have to be made, drawn or placed. */
  private dirty = false;
  /** Whether a long list was scrolled. */
  private moved = false;
  private busy = false;
  /** Whether the cells must draw again. */
  private stale = false;

  /** Lengths of the records that have no cell now, measured along the list. */
  private sizes = new WeakMap<object, number>();
  private usualSize = 0;
  private varied = false;
  private tile: Point = { x: 0, y: 0 };
  private told: Point = { x: 0, y: 0 };

  get collection(): Collection<T> | undefined {
    return this.records;
  }
  set collection(value: Collection<T> | undefined) {
    this.records?.off('records', this.refresh, this);
    this.records = value;
    value?.on('records', this.refresh, this);
    this.refresh();
  }

  /** The class of the cells. Setting another one removes the old cells at once. */
  get cellClass(): (new () => ListCell) | undefined {
    return this.type;
  }
  set cellClass(value: (new () => ListCell) | undefined) {
    if (value === this.type) return;
    this.type = value;
    this.forgetSizes();
    // Removing the old cells runs listeners. If these read the list, it must not make new cells yet.
    this.busy = true;
    this.drop([...this.live.keys()]);
    this.busy = false;
    this.invalidate();
  }

  /** Without a layout the cells stay where code puts them. */
  get layout(): ListLayout | undefined {
    return this.plan;
  }
  set layout(value: ListLayout | undefined) {
    this.plan = value;
    this.forgetSizes();
    this.invalidate();
  }

  /** All present cells, in the order of the records. */
  get cells(): readonly ListCell[] {
    this.finish();
    return [...this.live].sort((a, b) => a[0] - b[0]).map(([, cell]) => cell);
  }

  /** The cells of the given class, in the order of the records. */
  cellsOf<C extends DisplayObject>(type: abstract new (...args: never[]) => C): C[] {
    return (this.cells as readonly DisplayObject[]).filter((cell): cell is C => cell instanceof type);
  }

  /** The cell at a position. Undefined when there is no record, or when it is out of view in a long list. */
  cellAt(index: number): ListCell | undefined {
    this.finish();
    return this.live.get(index);
  }

  cellFor(record: T): ListCell | undefined {
    return this.cellAt(this.records?.indexOf(record) ?? -1);
  }

  /** Every cell draws its record again, changed or not. */
  refresh(): void {
    this.stale = true;
    this.invalidate();
  }

  /** The size of the area that can be scrolled. */
  get contentSize(): Point {
    const { x, y } = this.measure();
    return { x: Math.max(x, this.ownWidth ?? 0), y: Math.max(y, this.ownHeight ?? 0) };
  }

  /** Called by the scroller with the part of the list that it shows, and with undefined when the list leaves it. */
  showArea(area: Area | undefined): void {
    const old = this.shown;
    const resized = area?.width !== old?.width || area?.height !== old?.height;
    if (!resized && area?.x === old?.x && area?.y === old?.y) return;
    this.shown = area;
    if (resized) this.invalidate();
    else if (this.recycles) {
      this.moved = true;
      if (this.stage) finishLater(this);
    }
  }

  /** Makes and places all cells that are due. */
  finish(): void {
    if (this.busy || (!this.dirty && !this.moved)) return;
    const { dirty, stale } = this;
    this.dirty = this.moved = this.stale = false;
    this.busy = true;
    finished(this);
    try {
      if (dirty) this.fill(stale);
      if (this.recycles) this.follow();
    } finally {
      this.busy = false;
    }
    this.tellSize();
  }

  override get children(): readonly DisplayObject[] {
    this.finish();
    return super.children;
  }

  override get numChildren(): number {
    this.finish();
    return super.numChildren;
  }

  override childAt(index: number): DisplayObject | undefined {
    this.finish();
    return super.childAt(index);
  }

  /** A cell that changes its size moves the others. */
  override childResized(): void {
    if (this.busy || this.dirty) return;
    this.busy = true;
    this.arrange();
    this.busy = false;
    if (this.recycles) this.invalidate();
    this.tellSize();
  }

  protected override measure(): Point {
    this.finish();
    return this.arrangement ? { x: this.arrangement.width, y: this.arrangement.height } : super.measure();
  }

  protected override hit(x: number, y: number, any: boolean): DisplayObject | null {
    this.finish();
    return super.hit(x, y, any);
  }

  protected override childrenEnter(stage: Stage): void {
    super.childrenEnter(stage);
    if (this.dirty || this.moved) finishLater(this);
  }

  override leaveStage(): void {
    finished(this);
    super.leaveStage();
  }

  private get recycles(): boolean {
    return !!this.shown && !!this.plan && (this.records?.length ?? 0) > this.mostKept;
  }

  private invalidate(): void {
    this.dirty = true;
    if (this.stage) finishLater(this);
  }

  private forgetSizes(): void {
    this.sizes = new WeakMap();
    this.usualSize = 0;
    this.varied = false;
    this.tile = { x: 0, y: 0 };
  }

  /** Tells the objects around the list when its size has changed. */
  private tellSize(): void {
    const { x, y } = this.measure();
    if (x === this.told.x && y === this.told.y) return;
    this.told = { x, y };
    this.resized();
  }

  private fill(stale: boolean): void {
    const count = this.type ? (this.records?.length ?? 0) : 0;
    const { live } = this;
    // Game code may have removed cells itself.
    this.drop([...live].filter(([i, cell]) => i >= count || cell.parent !== this).map(([i]) => i));
    if (stale) for (const [i, cell] of live) this.bind(cell, i);
    // In a long list, one cell is enough to see how many fit into the view.
    const first = this.recycles ? Math.min(count, live.size > 0 ? 0 : 1) : count;
    for (let i = 0; i < first; i++) if (!live.has(i)) this.bind(this.make(i), i);
    this.arrange();
  }

  /** Gives the cells that have left the view to the records that have come into it. */
  private follow(): void {
    const { live } = this;
    if (!this.type) return;
    let outside: number[] = [];
    // New cells may turn out smaller than assumed, and leave room for more.
    for (let pass = 0; pass < 5; pass++) {
      const [from, to] = this.arrangement!.range(this.shown!);
      outside = [...live.keys()].filter((i) => i < from || i >= to);
      let changed = false;
      for (let i = from; i < to; i++) {
        if (live.has(i)) continue;
        const expected = this.sizeAt(i);
        const old = outside.pop();
        const cell = old === undefined ? this.make(i) : this.reuse(old, i);
        this.bind(cell, i);
        changed ||= this.sizeAt(i) !== expected;
        const { x, y } = this.arrangement!.place(i);
        cell.x = x;
        cell.y = y;
      }
      if (!changed) break;
      this.arrange();
    }
    this.drop(outside.slice(MOST_OUTSIDE));
  }

  private make(index: number): ListCell {
    const cell = new this.type!();
    cell.itemIndex = index;
    this.live.set(index, cell);
    this.stack(cell, index);
    return cell;
  }

  private reuse(old: number, index: number): ListCell {
    const cell = this.live.get(old)!;
    this.live.delete(old);
    this.live.set(index, cell);
    if (this.gap < 0) this.stack(cell, index);
    return cell;
  }

  /** Puts the cell in the right place among the others: later cells lie on top. */
  private stack(cell: ListCell, index: number): void {
    const above = this.recycles ? [...this.live.keys()].filter((i) => i > index) : [];
    const next = above.length > 0 ? this.live.get(Math.min(...above)) : undefined;
    if (!next) {
      this.addChild(cell);
      return;
    }
    const at = this.indexOf(next);
    const old = this.indexOf(cell);
    this.addChildAt(cell, old >= 0 && old < at ? at - 1 : at);
  }

  private bind(cell: ListCell, index: number): void {
    cell.itemIndex = index;
    cell.data = this.records!.itemAt(index);
  }

  private drop(indexes: number[]): void {
    for (const index of indexes) {
      const cell = this.live.get(index);
      this.live.delete(index);
      if (cell?.parent === this) this.removeChild(cell);
    }
  }

  private arrange(): void {
    const { plan, live } = this;
    if (!plan) {
      this.arrangement = undefined;
      return;
    }
    const count = this.type ? (this.records?.length ?? 0) : 0;
    // The size of the largest cell. In a long list, cells that have left the view still count.
    if (!this.recycles) this.tile = { x: 0, y: 0 };
    for (const cell of live.values()) {
      const { x, y } = sizeOf(cell);
      this.tile = { x: Math.max(this.tile.x, x), y: Math.max(this.tile.y, y) };
    }
    if (plan.type === 'tile') {
      this.arrangement = tilesOf(count, plan, this.tile, this.ownWidth ?? this.shown?.width ?? 0);
    } else {
      if (this.recycles) this.measureAll();
      const vertical = plan.type === 'vertical';
      const sizes = Array.from({ length: count }, (_, i) => this.sizeAt(i));
      this.arrangement = lineOf(sizes, this.gap, vertical ? this.tile.x : this.tile.y, vertical);
    }
    for (const [index, cell] of live) {
      const { x, y } = this.arrangement.place(index);
      cell.x = x;
      cell.y = y;
    }
  }

  /** The gap along the list. */
  private get gap(): number {
    const { type, gap = 0, gapX = gap, gapY = gap } = this.plan ?? {};
    return type === 'horizontal' ? gapX : gapY;
  }

  private lengthOf(cell: ListCell): number {
    const { x, y } = sizeOf(cell);
    return this.plan?.type === 'horizontal' ? x : y;
  }

  /** Length of a record along the list, whether it has a cell or not. */
  private sizeAt(index: number): number {
    const cell = this.live.get(index);
    if (cell) return this.lengthOf(cell);
    const record = this.varied && this.records?.itemAt(index);
    return (isObject(record) && this.sizes.get(record)) || this.usualSize || UNKNOWN_SIZE;
  }

  private noteSize(cell: ListCell, index: number): void {
    const size = this.lengthOf(cell);
    const record = this.records?.itemAt(index);
    if (isObject(record)) this.sizes.set(record, size);
    this.usualSize ||= size;
    this.varied ||= size !== this.usualSize;
  }

  /**
   * Draws each record once to measure it, as soon as cells turn out to differ in length. The end of the list must be
   * where code and the player's finger expect it.
   */
  private measureAll(): void {
    for (const [index, cell] of this.live) this.noteSize(cell, index);
    if (!this.varied) return;
    let probe: ListCell | undefined;
    for (let i = 0; i < this.records!.length; i++) {
      const record = this.records!.itemAt(i);
      if (!isObject(record) || this.sizes.has(record)) continue;
      probe ??= this.addChild(new this.type!());
      this.bind(probe, i);
      this.noteSize(probe, i);
    }
    if (probe) this.removeChild(probe);
  }
}

function sizeOf(cell: DisplayObject): Point {
  return { x: cell.width * Math.abs(cell.scaleX), y: cell.height * Math.abs(cell.scaleY) };
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}
