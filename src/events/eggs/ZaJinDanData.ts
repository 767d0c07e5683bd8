import { BagData } from '../../bag/inventory/BagData';
import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { eggEvent } from './eggEvents';

/** Tuning value: the price in gold for smashing an egg without a hammer. */
const PRICE = 196;
const EGGS = 10;

/** The eggs of one event. */
export interface EggBoard {
  /** For each place, the id of the goods that were in the egg. 0 while the egg is whole. */
  readonly eggs: readonly number[];
  /** Whether today's free smash is still available. */
  readonly isFree: boolean;
}

/** The eggs that were just smashed. */
export interface Smash {
  readonly places: readonly number[];
  /** The prize for the reward window. Without it, the prizes fly into the bag. */
  readonly award?: string | undefined;
}

const newEggs = (): readonly number[] => Array<number>(EGGS).fill(0);

/** The state of the golden eggs. Each event has its own board, stored by activity id. */
export class ZaJinDanData extends Data {
  static get instance(): ZaJinDanData {
    return only(ZaJinDanData);
  }

  /** Rises when a board has changed. */
  @watched zajindan = 0;

  private readonly boards = new Map<number, EggBoard>();
  private readonly smashes = new Map<number, Smash>();

  of(activity: number): EggBoard {
    return this.boards.get(activity) ?? { eggs: newEggs(), isFree: false };
  }

  tell(activity: number, board: EggBoard): void {
    // The list may be empty before the first smash.
    this.boards.set(activity, board.eggs.length > 0 ? board : { ...board, eggs: newEggs() });
    this.zajindan++;
  }

  /** Stores the board after a smash. `place` is missing when all remaining eggs were smashed. */
  smashed(activity: number, eggs: readonly number[], place?: number, award?: string): void {
    const before = this.of(activity).eggs;
    const places = place === undefined ? [...eggs.keys()].filter((i) => eggs[i] && !before[i]) : [place];
    this.smashes.set(activity, { places, award });
    this.tell(activity, { eggs, isFree: false });
  }

  /** Returns the last smash and removes it, so that its animation plays only once. */
  take(activity: number): Smash | undefined {
    const smash = this.smashes.get(activity);
    this.smashes.delete(activity);
    return smash;
  }

  /** Lays out ten whole eggs. An unused free smash is kept. */
  layOut(activity: number): void {
    this.tell(activity, { ...this.of(activity), eggs: newEggs() });
  }

  whole(activity: number): number[] {
    const { eggs } = this.of(activity);
    return [...eggs.keys()].filter((place) => !eggs[place]);
  }

  /** The cost of smashing `count` eggs. The free smash is used first, then hammers, then gold. */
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

  /** Whether the player can smash an egg without paying gold. */
  waits(activity: number): boolean {
    return this.of(activity).isFree || BagData.instance.getCount(eggEvent(activity).hammer) > 0;
  }
}
