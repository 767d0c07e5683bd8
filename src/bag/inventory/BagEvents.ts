import type { GoodsChange } from '../../core/CoreEvents';
import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Stack } from './BagData';

/** All that the player holds. */
export class BagInfoEvent extends pushEvent<BagEntry[]>('core.BagInfoEvent') {}
export interface BagEntry extends Partial<Stack> {
  tableType: number;
  itemId: number;
}

/** New counts of things and currencies. What the player gains floats over the screen, unless `show` is 1. */
export class BagChangeEvent extends pushEvent<BagChange[]>('core.BagChangeEvent') {}
export interface BagChange extends GoodsChange {
  show?: number;
}

/** Sent by `use` of `BagUseData`. */
export class BagUseInfoEvent extends mvcEvent('war.BagUseInfoEvent') {
  constructor(
    readonly pid: Stack['id'],
    readonly num: number,
    readonly bagType: number,
  ) {
    super();
  }
}

/** The player has looked at a new item. */
export class BagHdianEvent extends mvcEvent('war.BagHdianEvent') {
  constructor(
    readonly pid: Stack['id'],
    readonly num = 0,
  ) {
    super();
  }
}
