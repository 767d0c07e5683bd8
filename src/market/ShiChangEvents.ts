import { mvcEvent } from '../core/mvc/MvcEvent';

/** Requests the workshops, the warehouse and the player's stall. */
export class ShiChangEvent extends mvcEvent('core.ShiChangEvent') {}

/** Starts a production: `build` is the row of the recipe. */
export class ShiChangStartEvent extends mvcEvent<{ build: number }>('core.ShiChangStartEvent') {}

/** Collects a product: `build` is the row of the recipe. */
export class ShiChangRwEvent extends mvcEvent<{ build: number }>('core.ShiChangRwEvent') {}

/** Raises a workshop: `id` is the row of its present level. */
export class ShiChangLvEvent extends mvcEvent<{ id: number }>('core.ShiChangLvEvent') {}

/** Raises the warehouse. */
export class ShiChangBagLvEvent extends mvcEvent('core.ShiChangBagLvEvent') {}

/** Requests the market's tasks and their chests. */
export class ShiChangTaskEvent extends mvcEvent('core.ShiChangTaskEvent') {}

/** Opens a chest. */
export class ShiChangTaskRwEvent extends mvcEvent<{ id: number }>('core.ShiChangTaskRwEvent') {}

/** Sells goods to the supply shop: `goodsNumMap` says how many things the player gives, by the shop's rows. */
export class ShiChangAllEvent extends mvcEvent<{ id: number; goodsNumMap: Record<number, number> }>(
  'core.ShiChangAllEvent',
) {}

/** Shows the player's stall in the chat. */
export class ShiChangFxiangEvent extends mvcEvent<{ shopId: number }>('core.ShiChangFxiangEvent') {}

/** Requests the caravans' tasks. */
export class ShiChangTask6548Event extends mvcEvent('core.ShiChangTask6548Event') {}

/** How a task is taken on. */
export enum TakeOn {
  accept,
  /** Pays to have the task done at once. */
  pay,
}

/** Accepts a caravan's task, or pays to have it done. */
export class ShiChangTask6546Event extends mvcEvent<{ index: number; type: TakeOn }>(
  'core.ShiChangTask6546Event',
) {}

/** Claims the reward of a caravan's task. */
export class ShiChangTask6547Event extends mvcEvent<{ index: number }>('core.ShiChangTask6547Event') {}
