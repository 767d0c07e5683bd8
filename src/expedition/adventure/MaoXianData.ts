import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { ShenChongDefinition, type ShenChongVo } from '../../gear/pets/ShenChongDefinition';
import { MaoXianDefinition, type MaoXianVo } from './MaoXianDefinition';

/** What lies under a square. */
export enum Kind {
  none = 0,
  start = 1,
  boss = 2,
  rock = 3,
  chest = 4,
  goldChest = 5,
  spring = 6,
  probe = 7,
  weak = 8,
  strong = 9,
  pet = 10,
}

/** How far the player is with a square. Only cleared squares open those beside them. */
export enum SquareState {
  covered = 0,
  seen = 1,
  entered = 2,
  cleared = 3,
}

export interface Grid {
  id: number;
  eventType: Kind;
  /** The monster group, the pet, or the chest's reward. */
  eventId: number;
}

/** A kind of pet on the board, with how many there are and how many are caught. */
export interface PetCount {
  pet: ShenChongVo;
  count: number;
  caught: number;
}

const [ROW, SQUARES] = [5, 35];
/** Tuning values: the energy up to which new points come, the seconds for each point, and the energy for a step. */
const [MOST, SECONDS, STEP] = [132, 133, 136];
/** These squares are cleared as soon as the player stands on them. */
const AT_ONCE = [Kind.none, Kind.chest, Kind.spring, Kind.probe];

/** The adventure board: seven rows of five squares. The player uncovers them with energy, until the boss is beaten. */
export class MaoXianData extends Data {
  static get instance(): MaoXianData {
    return only(MaoXianData);
  }

  /** `liwupdate` rises when friends' gifts have been loaded, `songliwupdate` when one was sent or received. */
  @watched liwupdate = 0;
  @watched songliwupdate = 0;

  maoVo: MaoXianVo | undefined;
  mapInfo: Partial<Record<number, Grid>> = {};
  /** The square where the player stands. */
  here = 0;
  /** Rises when a board has been loaded. */
  @watched update = 0;
  @watched numchangeupdate = 0;
  /** Rises when a square has changed. */
  @watched changeupdate = 0;
  /** Rises when the player has gone to another square. */
  @watched tanSupdate = 0;
  private states: Partial<Record<number, SquareState>> = {};
  private energy = 0;
  private next = 0;

  /** The energy for the board. A point comes every few minutes. */
  get tilinum(): number {
    const now = serverNow();
    if (!this.next || now < this.next) return this.energy;
    const come = 1 + Math.floor((now - this.next) / this.pause);
    return Math.max(this.energy, Math.min(tuning(MOST), this.energy + come));
  }
  set tilinum(energy: number) {
    const due = this.nextPoint;
    this.energy = energy;
    this.next = energy >= tuning(MOST) ? 0 : due || serverNow() + this.pause;
    this.numchangeupdate++;
  }

  /** When the next point comes, in ms of the server's clock. 0 if none does. */
  get nextPoint(): number {
    if (!this.next || this.tilinum >= tuning(MOST)) return 0;
    const late = serverNow() - this.next;
    return late < 0 ? this.next : this.next + (1 + Math.floor(late / this.pause)) * this.pause;
  }

  private get pause(): number {
    return tuning(SECONDS) * 1000;
  }

  get canStep(): boolean {
    return this.tilinum >= tuning(STEP);
  }

  /** Whether there is energy for more than one step, which is worth a red dot. */
  get isRested(): boolean {
    return this.tilinum > tuning(STEP);
  }

  /**
   * Takes in a board from the server. `intervalSec` is when the next point of energy comes, in seconds of the
   * server's clock.
   */
  load(board: {
    level: number;
    location?: number;
    energy?: number;
    intervalSec?: number;
    mapInfo?: Partial<Record<number, Grid>>;
    progressInfo?: Partial<Record<number, SquareState>>;
  }): void {
    const { level, location = 0, energy = 0, intervalSec = 0, mapInfo = {}, progressInfo = {} } = board;
    this.maoVo = MaoXianDefinition.instance.row(level);
    // The keys may not be the squares' ids, because the server may leave out empty squares.
    const squares = Object.values(mapInfo).flatMap((grid) => (grid ? [[grid.id, grid]] : []));
    this.mapInfo = Object.fromEntries(squares);
    Object.assign(this, { here: location, states: { ...progressInfo }, energy });
    this.next = intervalSec * 1000;
    this.tilinum = energy;
    this.update++;
  }

  kindOf(index: number): Kind {
    return this.mapInfo[index]?.eventType ?? Kind.none;
  }

  stateOf(index: number): SquareState {
    return this.states[index] ?? SquareState.covered;
  }

  setState(index: number, state: SquareState): void {
    this.states[index] = state;
    this.changeupdate++;
  }

  /** Removes a pet that has got away from the board. */
  letGo(index: number): void {
    const grid = this.mapInfo[index];
    if (grid) this.mapInfo[index] = { ...grid, eventType: Kind.none };
  }

  /** Moves the player to a square. Anything that takes an action stays there. A probe shows the squares around it. */
  enter(index: number): void {
    this.here = index;
    const kind = this.kindOf(index);
    this.states[index] = AT_ONCE.includes(kind) ? SquareState.cleared : SquareState.entered;
    if (kind === Kind.probe)
      for (const near of around(index)) this.states[near] = Math.max(this.stateOf(near), SquareState.seen);
    this.tanSupdate++;
  }

  /** The squares where the player can go now. */
  get reachable(): Set<number> {
    const all = Array.from({ length: SQUARES }, (_, i) => i);
    const cleared = all.filter(
      (i) => this.stateOf(i) === SquareState.cleared || this.kindOf(i) === Kind.start,
    );
    // On a new board, the player can go on from the current square, whatever is there.
    const isNew = all.filter((i) => this.stateOf(i) !== SquareState.covered).length <= 1;
    return new Set(
      (isNew ? [this.here] : cleared).flatMap(beside).filter((i) => this.stateOf(i) < SquareState.entered),
    );
  }

  /** The kinds of pets on the board, in the order of their squares. */
  get pets(): PetCount[] {
    const counts = new Map<number, PetCount>();
    for (const grid of Object.values(this.mapInfo)) {
      if (grid?.eventType !== Kind.pet) continue;
      const pet = ShenChongDefinition.instance.row(grid.eventId);
      const known = counts.get(pet.itemId) ?? { pet, count: 0, caught: 0 };
      known.count++;
      if (this.stateOf(grid.id) === SquareState.cleared) known.caught++;
      counts.set(pet.itemId, known);
    }
    return [...counts.values()];
  }
}

const columnOf = (index: number) => index % ROW;
const isSquare = (index: number) => index >= 0 && index < SQUARES;

/** The squares on the four sides of a square. */
export const beside = (index: number): number[] =>
  [index + 1, index - 1, index + ROW, index - ROW].filter(
    (near) => isSquare(near) && Math.abs(columnOf(near) - columnOf(index)) <= 1,
  );

/** Like `beside`, but with the squares at the corners. */
export const around = (index: number): number[] =>
  [-ROW, 0, ROW]
    .flatMap((step) => [index + step - 1, index + step, index + step + 1])
    .filter((near) => near !== index && isSquare(near) && Math.abs(columnOf(near) - columnOf(index)) <= 1);
