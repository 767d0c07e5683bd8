import { mvcEvent } from '../core/mvc/MvcEvent';

/** Asks for the workshops, the warehouse and the player's stall. */
export class ShiChangEvent extends mvcEvent('core.ShiChangEvent') {}

/** Begins to make something: `build` is the row of the recipe. */
export class ShiChangStartEvent extends mvcEvent<{ build: number }>('core.ShiChangStartEvent') {}

/** Collects what has been made by that recipe. */
export class ShiChangRwEvent extends mvcEvent<{ build: number }>('core.ShiChangRwEvent') {}

/** Raises a workshop: `id` is the row of the level that it has. */
export class ShiChangLvEvent extends mvcEvent<{ id: number }>('core.ShiChangLvEvent') {}

/** Raises the warehouse. */
export class ShiChangBagLvEvent extends mvcEvent('core.ShiChangBagLvEvent') {}

/** Asks for the tasks of the market and its boxes. */
export class ShiChangTaskEvent extends mvcEvent('core.ShiChangTaskEvent') {}

/** Opens a box. */
export class ShiChangTaskRwEvent extends mvcEvent<{ id: number }>('core.ShiChangTaskRwEvent') {}

/** Hands in goods at the supply shop: for each row of it, how many things the player gives. */
export class ShiChangAllEvent extends mvcEvent<{ id: number; goodsNumMap: Record<number, number> }>(
  'core.ShiChangAllEvent',
) {}

/** Shows the player's stall in the chat. */
export class ShiChangFxiangEvent extends mvcEvent<{ shopId: number }>('core.ShiChangFxiangEvent') {}

/** Asks for what the caravans want. */
export class ShiChangTask6548Event extends mvcEvent('core.ShiChangTask6548Event') {}

/** How a task is taken on. */
export enum TakeOn {
  accept,
  /** It is done at once, for a price. */
  pay,
}

/** Accepts what a caravan asks for, or has it done. */
export class ShiChangTask6546Event extends mvcEvent<{ index: number; type: TakeOn }>(
  'core.ShiChangTask6546Event',
) {}

/** Claims what a caravan pays. */
export class ShiChangTask6547Event extends mvcEvent<{ index: number }>('core.ShiChangTask6547Event') {}
