/*
 * Binds the exchange pages to their banner, hero and activity, and passes on the two pages that
 * need no such binding. The activity is a function, so `getBol` is asked when the page needs it.
 */
import { pageOf } from '../../offers/OfferPage';
import { TimeHdData } from '../../TimeHdData';
import { TimeHd3, TimeHd5 } from './TimeHd5';
import { TimeHd9 } from './TimeHd9';

export { TimeHd2 } from './TimeHd2';
export { TimeHd7 } from './TimeHd7';

const SEASON_SHOP = 29;

export const exchange = (kind: number, hero: string) =>
  pageOf(TimeHd5, { banner: 'exchange', hero, activity: () => TimeHdData.instance.getBol(kind) });

/**
 * The `TimeHd3` used here is the one from TimeHd5.ts, which opens a panel to choose the amount.
 */
export const seasonShop = () =>
  pageOf(TimeHd3, { banner: 'season', hero: 'diaochan', activity: () => SEASON_SHOP });

/** Several things at once for others. */
export const barter = (kind: number, hero: string) =>
  pageOf(TimeHd9, { banner: 'exchange', hero, activity: () => TimeHdData.instance.getBol(kind) });
