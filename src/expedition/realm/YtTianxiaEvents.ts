import { mvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { pushEvent } from '../../core/net/pushes';
import type { CityState, Officer } from './YtTianxiaData';

/** Takes a post that nobody defends, or gives one up. */
export class YtTianxiaZhLEvent extends mvcEvent<{ officialId: number }>('YtTianxiaZhLEvent') {}
export class YtTianxiaEndEvent extends mvcEvent<{ officialId: number }>('YtTianxiaEndEvent') {}

/** Collects what the player's posts have brought in. */
export class YtTianxiaRwEvent extends mvcEvent('YtTianxiaRwEvent') {}

/** Hires troops of a kind. */
export class YtTianxiaShopEvent extends mvcEvent<{ npcId: number; num: number }>('YtTianxiaShopEvent') {}

/** The player looks at the posts of a city, and turns away from them: meanwhile he hears who takes them. */
export class YtTianxiaChxEvent extends mvcEvent<{ cityId: number }>('YtTianxiaChxEvent') {}
export class YtTianxiaLikEvent extends mvcEvent<{ cityId: number }>('YtTianxiaLikEvent') {}

/** Asks for the player's own posts. */
export class YtTianxiaCityChxEvent extends mvcEvent('YtTianxiaCityChxEvent') {}

/** Something has become of a post: asks who holds those of the city now, and which are the player's own. */
export function askPosts(cityId: number): void {
  dispatch(new YtTianxiaChxEvent({ cityId }));
  dispatch(new YtTianxiaCityChxEvent());
}

/** The cities that are open, one that has fallen or has another lord, and the officers of the one he looks at. */
export class YtTianxiaChangeEvent extends pushEvent<{ cityVos: CityState[] }>('core.YtTianxiaChangeEvent') {}
export class YtTianxiaChangeEvent1 extends pushEvent<{ cityVo: CityState }>('core.YtTianxiaChangeEvent1') {}
export class YtTianxiaChangeEvent2 extends pushEvent<Officer[]>('core.YtTianxiaChangeEvent2') {}

/** So many incomes wait, and when the next one comes in, in ms. */
export class YtTianxiaRwChangeEvent extends pushEvent<{ rewards?: number; subTime: number }>(
  'core.YtTianxiaRWChangeEvent',
) {}

/** The troops that the player has in reserve. */
export class YtTianxiaNPCEvent extends pushEvent<{ npcNum: Record<string, number> }>(
  'core.YtTianxiaNPCEvent',
) {}
