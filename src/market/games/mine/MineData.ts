import { Data, watched } from '../../../core/mvc/Data';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { serverNow } from '../../../core/time/serverNow';
import { only } from '../../../core/util/only';
import { storage } from '../../../core/util/storage';
import { RoleData } from '../../../heroes/RoleData';

const [RECOVERY, MOST, COST] = [497, 498, 499];
/** Local storage: "1" once an attempt may be spent without a question. It counts for this player, until he leaves. */
export const SILENT = 'scg3Bol1';
/** Local storage, for each player: what he has paid for. After a lost connection the client starts anew. */
const memo = () => `scg3Paid${RoleData.instance.pid}`;

/** What lies in a square; from here on the grade of an ore, which takes as many strokes. */
export enum Lode {
  unknown = -1,
  none,
  poor,
  good,
  rich,
}

export enum Dig {
  open,
  /** There is ore to be struck. */
  ready,
  done,
}

/** A square of the mine. */
export interface scg3Mineral {
  /** Its place, from 1 on. */
  pos: number;
  type: number;
  state: Dig;
}

export interface scg3Dto {
  minerals: scg3Mineral[];
  /** For looking into squares, and when the next point of it comes, in seconds of the server's clock. */
  energy: number;
  intervalSec: number;
}

/** The player's mine: squares to look into with energy, and ores to strike. */
export class MineData extends Data {
  static get instance(): MineData {
    return only(MineData);
  }

  minerals: scg3Mineral[] = [];
  private energy = 0;
  /** In ms. */
  private nextPoint = 0;
  /** Ores that an attempt was paid for, and how often each is struck. */
  private paid = new Map<number, number>();

  /** What lies in the square that was dug last. */
  kVo: scg3Mineral | undefined;
  /** Nothing is left here: the next mine, until the player has seen what he got. */
  private next: scg3Mineral[] | undefined;

  /** A new mine is there. */
  @watched update = 0;
  /** A square was looked into; an ore was struck, or could not be; a square was dug for an attempt. */
  @watched g3Update1 = 0;
  @watched g3Update2 = 0;
  @watched strokeRefused = 0;
  @watched g3Update3 = 0;
  /** The energy is another. */
  @watched energyUpdate = 0;

  load({ minerals, energy, intervalSec }: scg3Dto): void {
    this.energy = energy;
    this.nextPoint = intervalSec * 1000;
    const noted: [number, number][] = JSON.parse(storage.get(memo()) ?? '[]');
    const isOre = (place: number) => minerals.some(({ pos, state }) => pos === place && state === Dig.ready);
    this.paid = new Map(noted.filter(([pos]) => isOre(pos)));
    this.show(minerals);
  }

  /** Another mine, where nothing is paid yet. */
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

  /** All is dug: there is nothing more to do but go on to the next mine. */
  get isEmpty(): boolean {
    return !!this.next;
  }

  showNext(): void {
    if (this.next) this.renewSquares(this.next);
  }

  get isUntouched(): boolean {
    return this.minerals.every(({ type }) => type === Lode.unknown);
  }

  /** Energy by now, and the moment of the next point; 0 when there is no more to come. */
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

  /** The player has looked into a square. From full energy on the next point comes one wait later. */
  spend(): void {
    const { energy, next } = this.power;
    this.energy = energy - tuning(COST);
    this.nextPoint = next || serverNow() + tuning(RECOVERY) * 1000;
    this.energyUpdate++;
  }

  /**
   * Whether an attempt was paid for a square, as far as the client knows: something may have come between, also before
   * the answer. The server is asked then, and no other attempt is sold before it refuses.
   */
  isPaid({ pos }: scg3Mineral): boolean {
    return this.paid.has(pos);
  }

  pay(pos: number): void {
    if (!this.paid.has(pos)) this.paid.set(pos, 0);
    this.notePaid();
  }

  /** There is nothing paid in this square. */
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
