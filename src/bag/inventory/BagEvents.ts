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

/** Something went wrong with the bag: the error's code. */
export class BagErrorChangeEvent extends pushEvent<number | string>('core.BagErrorChangeEvent') {}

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

/** Composes stacks of fragments: how many times each, by the stack's id. */
export class BagUseAllEvent extends mvcEvent('war.BagUseAllEvent') {
  constructor(
    readonly useMap: Readonly<Record<string, number>>,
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

/** Opens choice boxes for one kind of thing: an item, fragment or gem by its id. */
export class BagUseEvent1 extends mvcEvent('war.BagUseEvent1') {
  constructor(
    /** The box, by its item id. */
    readonly useMap: number,
    /** What the player chose. */
    readonly bagType: number,
    readonly num: number,
  ) {
    super();
  }
}

/** Opens choice boxes for a hero. */
export class BagUseEvent2 extends mvcEvent('war.BagUseEvent2') {
  constructor(
    readonly useMap: number,
    /** The hero's place in the reward string of the box, from 0. */
    readonly index: number,
    readonly num: number,
  ) {
    super();
  }
}

/** Decomposes all items of these ids. */
export class BagFjEvent extends mvcEvent('war.BagFjEvent') {
  constructor(readonly num: number[]) {
    super();
  }
}
