import { Common } from '../../core/Common';
import { Button, closest, type List, type TouchInput } from '../../engine';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { showRecords } from '../../ui/records';
import { FormationSetRender, type Place } from './FormationSetRender';

/** A touch that moves less than this is a tap on the place, not a drag. */
const STILL = 14;

/**
 * Places in the order of the cells. Each row has a place at the back and one in front, which is on the enemy's side.
 */
const OWN_ORDER = [6, 1, 7, 2, 8, 3, 9, 4, 10, 5];
export const ENEMY_ORDER = [1, 6, 2, 7, 3, 8, 4, 9, 5, 10];

interface PositionGridOptions {
  cell?: new () => FormationSetRender;
  /** Places in the order of the cells, if not `OWN_ORDER`. */
  order?: readonly number[];
  mayMove?(place: Place): boolean;
  /** Runs when a hero was dropped on another place. Without `to` it was outside the grid. */
  moved(from: number, to?: number): void;
  tapped(place: number): void;
}

/** The places of a line-up. Heroes can be dragged to another place, or out of the line-up. */
export class PositionGrid {
  private picked: FormationSetRender | undefined;
  private readonly carried: FormationSetRender;
  private start = { x: 0, y: 0 };
  private isMoving = false;
  /** Hero ids by cell, as the server last had them. */
  private saved: (number | undefined)[] = [];

  constructor(
    private readonly list: List,
    private readonly options: PositionGridOptions,
  ) {
    const { cell = FormationSetRender } = options;
    list.cellClass = cell;
    this.carried = new cell();
    this.carried.touchEnabled = false;
    list.on('begin', this.pick, this);
    list.on('removed', this.drop, this);
  }

  show(unitAt: (place: number) => Omit<Place, 'place'>): void {
    this.drop();
    const { order = OWN_ORDER } = this.options;
    showRecords(
      this.list,
      order.map((place) => ({ place, ...unitAt(place) })),
    );
  }

  /** Notes that the server has the line-up that is shown. */
  settle(): void {
    this.saved = this.cells.map(({ vo }) => vo?.unit?.heroId);
  }

  /** Flashes the places with a new hero, because the server has saved the line-up. */
  flash(): void {
    this.cells.forEach((cell, i) => {
      const id = cell.vo?.unit?.heroId;
      if (!id || id === this.saved[i]) return;
      EffectUtil.showOver(cell, 'out', cell.width / 2, cell.height / 2 + 10);
    });
    this.settle();
  }

  private get cells(): readonly FormationSetRender[] {
    return this.list.cellsOf(FormationSetRender);
  }

  private cellAt(x: number, y: number): FormationSetRender | undefined {
    const distance = (cell: FormationSetRender) => {
      const at = cell.fromStage(x, y) ?? { x: Infinity, y: Infinity };
      return Math.max(Math.abs(at.x - cell.width / 2), Math.abs(at.y - cell.height / 2));
    };
    const [nearest] = [...this.cells].sort((a, b) => distance(a) - distance(b));
    return nearest && distance(nearest) <= nearest.width / 2 ? nearest : undefined;
  }

  private pick({ target, stageX: x, stageY: y }: TouchInput): void {
    this.drop();
    // A button on a place handles its own touches.
    if (closest(target, Button)) return;
    this.picked = this.cellAt(x, y);
    this.start = { x, y };
    Common.stage.on('move', this.move, this, { capture: true });
    Common.stage.on('end', this.release, this, { capture: true });
  }

  private move({ stageX: x, stageY: y }: TouchInput): void {
    const { picked, carried, start, options } = this;
    if (!picked?.vo?.unit || (options.mayMove && !options.mayMove(picked.vo))) return;
    if (!this.isMoving) {
      if (Math.hypot(x - start.x, y - start.y) < STILL) return;
      this.isMoving = true;
      carried.data = picked.vo;
      picked.hidePic();
      this.list.parent?.addChild(carried);
    }
    const at = carried.parent?.fromStage(x, y);
    if (at) Object.assign(carried, { x: at.x - carried.width / 2, y: at.y - carried.height / 2 });
  }

  private release({ stageX, stageY }: TouchInput): void {
    const { picked, isMoving } = this;
    this.drop();
    const from = picked?.vo?.place;
    if (!from) return;
    const to = this.cellAt(stageX, stageY)?.vo?.place;
    if (isMoving && to !== from) this.options.moved(from, to);
    else if (!isMoving && to === from) this.options.tapped(from);
  }

  /** Ends a drag, and shows the hero at the place where it began. */
  private drop(): void {
    const { picked, isMoving } = this;
    Common.stage.off('move', this.move, this, { capture: true });
    Common.stage.off('end', this.release, this, { capture: true });
    this.picked = undefined;
    this.isMoving = false;
    if (!isMoving) return;
    this.carried.detach();
    if (picked) picked.data = picked.vo;
  }
}
