import { Common } from '../../core/Common';
import { Button, closest, type List, type TouchInput } from '../../engine';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { showRecords } from '../../ui/records';
import { FormationSetRender, type Place } from './FormationSetRender';

/** A finger that has gone less far means the place, not to move who stands there. */
const STILL = 14;

/** Back and front of each rank side by side, the front towards the enemy. */
const OWN_ORDER = [6, 1, 7, 2, 8, 3, 9, 4, 10, 5];
export const ENEMY_ORDER = [1, 6, 2, 7, 3, 8, 4, 9, 5, 10];

interface PositionGridOptions {
  cell?: new () => FormationSetRender;
  /** The places in the order of the cells. */
  order?: readonly number[];
  mayMove?(place: Place): boolean;
  /** Somebody was dropped on another place, or beside all of them. */
  moved(from: number, to?: number): void;
  tapped(place: number): void;
}

/** The places of a line-up. Heroes are dragged from one to another, or out of it. */
export class PositionGrid {
  private picked: FormationSetRender | undefined;
  private readonly carried: FormationSetRender;
  private start = { x: 0, y: 0 };
  private isMoving = false;
  /** Who stood where when the server last had the line-up. */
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

  /** What shows is what the server has. */
  settle(): void {
    this.saved = this.cells.map(({ vo }) => vo?.unit?.heroId);
  }

  /** The server has taken the line-up: those who have come to a place flash. */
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
    // A button on a place has its own say.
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

  /** Whoever was picked up stands where he stood. */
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
