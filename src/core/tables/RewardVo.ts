import { num, record, text } from './record';

/** The fields that all things have that can be won. */
export interface Reward {
  name: string;
  quality: number;
  /** The icon's name without its ending. */
  pic: string;
  /** How many of the thing there are. */
  num: number;
  /** The badge on the thing's cell; 0 for none. */
  rwbg: number;
  isBox: boolean;
  /**
   * Two records of one class with the same id and badge are merged in a list of rewards. Without an id they never
   * are.
   */
  readonly mergeId?: string | number;
}

/** The base of all records of things that can be won. */
export class RewardVo extends record({ name: text(), quality: num(), pic: text() }) implements Reward {
  num = 0;
  rwbg = 0;
  isBox = false;

  get mergeId(): string | number | undefined {
    return undefined;
  }
}
