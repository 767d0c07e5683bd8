import { pageOf } from '../../ui/window/pageOf';
import { TOTAL_TOP_UP } from '../ActivityData';
import { ExchangePage } from '../offers/ExchangePage';
import { TierPage } from '../offers/TierPage';

const EXCHANGE_SHOP = 14;

/** Rewards for all that the player tops up. */
export const Active4 = pageOf(TierPage, {
  banner: 'tiers',
  hero: 'caocao',
  activity: () => TOTAL_TOP_UP,
  reached: ({ payAmount = 0 }) => payAmount,
  total: 1004836,
  wait: 1004619,
});

/** Goods for gold and copper. */
export const Active3 = pageOf(ExchangePage, {
  banner: 'exchange',
  hero: 'sunquan',
  activity: () => EXCHANGE_SHOP,
});
