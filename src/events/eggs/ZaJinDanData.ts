import { BagData } from '../../bag/inventory/BagData';
import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { eggEvent } from './eggEvents';

/** Tuning value: what a smash costs without a hammer. */
const PRICE = 196;
const EGGS = 10;

/** The eggs of one event. */
export interface EggBoard {
  /** By place: the goods that an egg has held, or 0 while it is whole. */
  readonly eggs: readonly number[];
  /** The free smash of the day waits. */
  readonly isFree: boolean;
}

/** What the player has just smashed. */
export interface Smash {
  readonly places: readonly number[];
  /** Where it is named, a popup tells it. */
  readonly award?: string | undefined;
}

const newEggs = (): readonly number[] => Array<number>(EGGS).fill(0);

/** The golden eggs. Each event, by its activity, has a board of its own. */
export class ZaJinDanData extends Data {
  static get instance(): ZaJinDanData {
    return only(ZaJinDanData);
  }

  /** A board looks different. */
  @watched zajindan = 0;

  private readonly boards = new Map<number, EggBoard>();
  private readonly smashes = new Map<number, Smash>();

  of(activity: number): EggBoard {
    return this.boards.get(activity) ?? { eggs: newEggs(), isFree: false };
  }

  tell(activity: number, board: EggBoard): void {
    // The event may have had no eggs yet.
    this.boards.set(activity, board.eggs.length > 0 ? board : { ...board, eggs: newEggs() });
    this.zajindan++;
  }

  /** The server has smashed the egg at a place, or all that were left. */
  smashed(activity: number, eggs: readonly number[], place?: number, award?: string): void {
    const before = this.of(activity).eggs;
    const places = place === undefined ? [...eggs.keys()].filter((i) => eggs[i] && !before[i]) : [place];
    this.smashes.set(activity, { places, award });
    this.tell(activity, { eggs, isFree: false });
  }

  /** Takes it out: what has begun to play does not play again. */
  take(activity: number): Smash | undefined {
    const smash = this.smashes.get(activity);
    this.smashes.delete(activity);
    return smash;
  }

  /** Lays out whole eggs. The free smash stays. */
  layOut(activity: number): void {
    this.tell(activity, { ...this.of(activity), eggs: newEggs() });
  }

  whole(activity: number): number[] {
    const { eggs } = this.of(activity);
    return [...eggs.keys()].filter((place) => !eggs[place]);
  }

  /** What it takes to smash so many eggs: the free smash comes first, then hammers, then gold. */
  costOf(activity: number, count: number): Thing[] {
    const paid = Math.max(0, count - Number(this.of(activity).isFree));
    const { hammer } = eggEvent(activity);
    const hammers = Math.min(paid, BagData.instance.getCount(hammer));
    const gold = (paid - hammers) * tuning(PRICE);
    return [
      ...(gold > 0 ? thingsOf(`[gold:0:${gold}]`) : []),
      ...(hammers > 0 ? thingsOf(`[item:${hammer}:${hammers}]`) : []),
    ];
  }

  /** Whether the player can smash one without gold. */
  waits(activity: number): boolean {
    return this.of(activity).isFree || BagData.instance.getCount(eggEvent(activity).hammer) > 0;
  }
}
