import type { GoodsChange } from '../../core/CoreEvents';
import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Stack } from './BagData';

/** The server sends all items and fragments of the player. */
export class BagInfoEvent extends pushEvent<BagEntry[]>('core.BagInfoEvent') {}
export interface BagEntry extends Partial<Stack> {
  tableType: number;
  itemId: number;
}

/** The server sends new counts of things and currencies. Floating messages name the gains, unless `show` is 1. */
export class BagChangeEvent extends pushEvent<BagChange[]>('core.BagChangeEvent') {}
export interface BagChange extends GoodsChange {
  show?: number;
}

/** The server reports an error with the bag, by its code. */
export class BagErrorChangeEvent extends pushEvent<number | string>('core.BagErrorChangeEvent') {}

/** Uses items or composes fragments. Call `BagUseData.use` instead of sending it directly. */
export class BagUseInfoEvent extends mvcEvent('war.BagUseInfoEvent') {
  constructor(
    readonly pid: Stack['id'],
    readonly num: number,
    readonly bagType: number,
  ) {
    super();
  }
}

/** Composes several stacks of fragments at once. `useMap` holds how many times, by the server's id for the stack. */
export class BagUseAllEvent extends mvcEvent('war.BagUseAllEvent') {
  constructor(
    readonly useMap: Readonly<Record<string, number>>,
    readonly bagType: number,
  ) {
    super();
  }
}

/** Tells the server that the player has looked at a new stack. */
export class BagHdianEvent extends mvcEvent('war.BagHdianEvent') {
  constructor(
    readonly pid: Stack['id'],
    readonly num = 0,
  ) {
    super();
  }
}

/** Opens choice boxes for the chosen thing, unless it is a hero. */
export class BagUseEvent1 extends mvcEvent('war.BagUseEvent1') {
  constructor(
    /** Table id of the box. */
    readonly useMap: number,
    /** Table id of the chosen thing. */
    readonly bagType: number,
    readonly num: number,
  ) {
    super();
  }
}

/** Opens choice boxes for the chosen hero. */
export class BagUseEvent2 extends mvcEvent('war.BagUseEvent2') {
  constructor(
    readonly useMap: number,
    /** The place of the hero in the box's reward string, counted from 0. */
    readonly index: number,
    readonly num: number,
  ) {
    super();
  }
}

/** Decomposes all items with these table ids. */
export class BagFjEvent extends mvcEvent('war.BagFjEvent') {
  constructor(readonly num: number[]) {
    super();
  }
}
