import { Data, watched } from '../../../core/mvc/Data';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { serverNow } from '../../../core/time/serverNow';
import { only } from '../../../core/util/only';
import { storage } from '../../../core/util/storage';
import { RoleData } from '../../../heroes/RoleData';

const [RECOVERY, MOST, COST] = [497, 498, 499];
/**
 * Key in the local storage: "1" once an attempt may be spent without a question. Set back whenever a player enters
 * the game.
 */
export const SILENT = 'scg3Bol1';
/**
 * Key in the local storage for the ores that the player has paid for. After a lost connection the client starts anew,
 * and would forget them.
 */
const memo = () => `scg3Paid${RoleData.instance.pid}`;

/** What lies in a square. From `poor` on it is the grade of an ore, which takes as many strokes. */
export enum Lode {
  unknown = -1,
  none,
  poor,
  good,
  rich,
}

export enum Dig {
  open,
  /** There is ore to strike. */
  ready,
  done,
}

/** A square of the mine. */
export interface scg3Mineral {
  /** Its number, from 1 on. */
  pos: number;
  type: number;
  state: Dig;
}

export interface scg3Dto {
  minerals: scg3Mineral[];
  /**
   * Energy for looking into squares; `intervalSec`: when the next point of it comes, in seconds of the server's
   * clock.
   */
  energy: number;
  intervalSec: number;
}

/** The player's mine. Looking into its squares takes energy, and striking an ore takes an attempt. */
export class MineData extends Data {
  static get instance(): MineData {
    return only(MineData);
  }

  minerals: scg3Mineral[] = [];
  private energy = 0;
  /** When the next point of energy comes, in ms. */
  private nextPoint = 0;
  /** The ores that an attempt was paid for, by their square, and how often each was struck. */
  private paid = new Map<number, number>();

  /** The square that has changed last. */
  kVo: scg3Mineral | undefined;
  /** The next mine, when nothing is left in this one. It shows once the player has seen the last square. */
  private next: scg3Mineral[] | undefined;

  /** Rises when a new mine is there. */
  @watched update = 0;
  /**
   * `g3Update1` rises when a square was looked into, `g3Update2` when an ore was struck, `strokeRefused` when it
   * could not be struck, and `g3Update3` when an attempt was spent on a square.
   */
  @watched g3Update1 = 0;
  @watched g3Update2 = 0;
  @watched strokeRefused = 0;
  @watched g3Update3 = 0;
  /** Rises when the energy has changed. */
  @watched energyUpdate = 0;

  load({ minerals, energy, intervalSec }: scg3Dto): void {
    this.energy = energy;
    this.nextPoint = intervalSec * 1000;
    const noted: [number, number][] = JSON.parse(storage.get(memo()) ?? '[]');
    const isOre = (place: number) => minerals.some(({ pos, state }) => pos === place && state === Dig.ready);
    this.paid = new Map(noted.filter(([pos]) => isOre(pos)));
    this.show(minerals);
  }

  /** Shows another mine, where nothing is paid for yet. */
  renewSquares(minerals: scg3Mineral[]): void {
    this.paid.clear();
    this.notePaid();
    this.show(minerals);
  }

  private notePaid(): void {
    storage.set(memo(), JSON.stringify([...this.paid]));
  }

  private show(minerals: scg3Mineral[]): void {
    this.minerals = minerals;
    this.next = undefined;
    this.update++;
  }

  updateMiner(mineral: scg3Mineral, next?: scg3Mineral[]): void {
    this.kVo = mineral;
    this.next = next;
    this.minerals = this.minerals.map((one) => (one.pos === mineral.pos ? mineral : one));
    if (mineral.state === Dig.done) this.forget(mineral.pos);
  }

  /** Whether everything is dug. The player can only go on to the next mine. */
  get isEmpty(): boolean {
    return !!this.next;
  }

  showNext(): void {
    if (this.next) this.renewSquares(this.next);
  }

  get isUntouched(): boolean {
    return this.minerals.every(({ type }) => type === Lode.unknown);
  }

  /** The present energy, and when its next point comes; 0 when it is full. */
  get power(): { energy: number; next: number } {
    const most = tuning(MOST);
    const pace = tuning(RECOVERY) * 1000;
    const { energy, nextPoint } = this;
    if (energy >= most) return { energy, next: 0 };
    const gained = Math.max(0, Math.floor((serverNow() - nextPoint) / pace) + 1);
    return energy + gained >= most
      ? { energy: most, next: 0 }
      : { energy: energy + gained, next: nextPoint + gained * pace };
  }

  get canLook(): boolean {
    return this.power.energy >= tuning(COST);
  }

  /** Takes the energy for a look into a square. If it was full, the next point comes after a whole interval. */
  spend(): void {
    const { energy, next } = this.power;
    this.energy = energy - tuning(COST);
    this.nextPoint = next || serverNow() + tuning(RECOVERY) * 1000;
    this.energyUpdate++;
  }

  /**
   * Whether an attempt was paid for a square, as far as the client knows. If the connection broke before the answer,
   * the client cannot be sure. It then counts as paid, and no other attempt is sold until the server refuses.
   */
  isPaid({ pos }: scg3Mineral): boolean {
    return this.paid.has(pos);
  }

  pay(pos: number): void {
    if (!this.paid.has(pos)) this.paid.set(pos, 0);
    this.notePaid();
  }

  /** Notes that nothing is paid for in this square. */
  forget(pos: number): void {
    this.paid.delete(pos);
    this.notePaid();
  }

  strike(pos: number): void {
    this.paid.set(pos, this.strokesOf(pos) + 1);
    this.notePaid();
  }

  strokesOf(pos: number): number {
    return this.paid.get(pos) ?? 0;
  }
}
