import { mvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { pushEvent } from '../../core/net/pushes';
import type { CityState, Officer } from './YtTianxiaData';

/** Takes a post that nobody defends, or gives one up. */
export class YtTianxiaZhLEvent extends mvcEvent<{ officialId: number }>('YtTianxiaZhLEvent') {}
export class YtTianxiaEndEvent extends mvcEvent<{ officialId: number }>('YtTianxiaEndEvent') {}

/** Collects the incomes of the player's posts. */
export class YtTianxiaRwEvent extends mvcEvent('YtTianxiaRwEvent') {}

/** Hires troops of a kind. */
export class YtTianxiaShopEvent extends mvcEvent<{ npcId: number; num: number }>('YtTianxiaShopEvent') {}

/** The player opens the posts of a city, or leaves them. In between, the server reports who takes them. */
export class YtTianxiaChxEvent extends mvcEvent<{ cityId: number }>('YtTianxiaChxEvent') {}
export class YtTianxiaLikEvent extends mvcEvent<{ cityId: number }>('YtTianxiaLikEvent') {}

/** Requests the player's own posts. */
export class YtTianxiaCityChxEvent extends mvcEvent('YtTianxiaCityChxEvent') {}

/** Loads the posts of a city and the player's own posts, after one of them may have changed. */
export function askPosts(cityId: number): void {
  dispatch(new YtTianxiaChxEvent({ cityId }));
  dispatch(new YtTianxiaCityChxEvent());
}

/**
 * The open cities, one city that has fallen or has a new lord, and the officers of the city that the player looks at.
 */
export class YtTianxiaChangeEvent extends pushEvent<{ cityVos: CityState[] }>('core.YtTianxiaChangeEvent') {}
export class YtTianxiaChangeEvent1 extends pushEvent<{ cityVo: CityState }>('core.YtTianxiaChangeEvent1') {}
export class YtTianxiaChangeEvent2 extends pushEvent<Officer[]>('core.YtTianxiaChangeEvent2') {}

/** How many incomes wait, and when the next one comes, in ms. */
export class YtTianxiaRwChangeEvent extends pushEvent<{ rewards?: number; subTime: number }>(
  'core.YtTianxiaRWChangeEvent',
) {}

/** The troops that the player has in reserve. */
export class YtTianxiaNPCEvent extends pushEvent<{ npcNum: Record<string, number> }>(
  'core.YtTianxiaNPCEvent',
) {}
