import { num, record, text } from './record';

/** What every thing that can be won has in common. */
export interface Reward {
  name: string;
  quality: number;
  /** Icon without its ending. */
  pic: string;
  /** How many. */
  num: number;
  /** The badge on its cell; 0 for none. */
  rwbg: number;
  isBox: boolean;
  /** Things of one class with the same id and badge become one when a drop opens; without an id they never do. */
  readonly mergeId?: string | number;
}

/** The base of the records that can be won. */
export class RewardVo extends record({ name: text(), quality: num(), pic: text() }) implements Reward {
  num = 0;
  rwbg = 0;
  isBox = false;

  get mergeId(): string | number | undefined {
    return undefined;
  }
}
