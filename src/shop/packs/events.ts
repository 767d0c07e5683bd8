/*
 * Describes shop pages as data with callbacks, and tells the activity code how to read and claim
 * the two top-up rewards. The callbacks read RBchongzhData when they are called, so the pages keep
 * no state of their own. The page of a reward and its owner entry share one request function,
 * while a claim is a separate event that carries the id of the reward.
 */
import { exchange, offers, packs } from '../../activity/offers/kinds';
import { stepOffer } from '../../activity/offers/Offer';
import type { Owner } from '../../activity/owners';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { tint } from '../../ui/kit';
import type { HubPage } from '../../ui/window/HubPageVo';
import { limitText } from '../prices';
import { RBchongzh1Event, RBchongzh1Event1, RBchongzh2Event, RBchongzh2Event1 } from './packEvents';
import { RBchongzhData, SINGLE, TOTAL } from './RBchongzhData';

/**
 * A function, so that the instance is looked up at each use and not while this module loads.
 */
const topUps = () => RBchongzhData.instance;
const rewards = (kind: number) => {
  const waits = () => topUps().isWaiting(kind);
  // Without `as const` the inferred type of `unlisted` would be boolean instead of the literal
  // `true`.
  return {
    window: Constants.UI_ID_TIMEHUODONG,
    unlisted: true as const,
    runs: [{ kind }],
    dot: waits,
    kept: waits,
  };
};
const askTotal = () => dispatch(new RBchongzh1Event());
const askSingles = () => dispatch(new RBchongzh2Event());
const sale = { window: Constants.UI_ID_TIMELIBAO };

/** Packs that are sold for a few days, and rewards for topping up. */
export const packEvents: readonly HubPage[] = [
  packs({ ...sale, tab: 0, runs: [{ kind: 72 }], name: 1007801, icon: '264_json.264_tab1', hero: 'guanyu' }),
  packs({ ...sale, tab: 1, runs: [{ kind: 73 }], name: 1007802, icon: '264_json.264_tab2', hero: 'xunyu' }),
  packs({ ...sale, tab: 2, runs: [{ kind: 74 }], name: 1007803, icon: '264_json.264_tab3', hero: 'zhaoyun' }),
  exchange({
    ...sale,
    tab: 3,
    runs: [{ kind: 75 }],
    name: 1007804,
    icon: '264_json.264_tab4',
    hero: 'lvmeng',
  }),
  exchange({
    ...sale,
    tab: 4,
    runs: [{ kind: 76 }],
    name: 1007805,
    icon: '264_json.264_tab5',
    hero: 'diaochan',
  }),
  exchange({
    ...sale,
    tab: 5,
    runs: [{ kind: 77 }],
    name: 1007806,
    icon: '264_json.264_tab6',
    hero: 'zhangfei',
  }),
  offers({
    ...rewards(TOTAL),
    tab: 22,
    hero: 'pangtong',
    ask: askTotal,
    total: () => [
      { text: lang(1006351) },
      { text: String(topUps().total), color: tint.gold },
      { text: lang(1006352) },
    ],
    // Each reward gets the same running total, so one payment can complete several of them.
    offers: () =>
      topUps()
        .rewardsOf(TOTAL)
        .map((goods) => stepOffer(goods, topUps().total)),
  }),
  offers({
    ...rewards(SINGLE),
    tab: 23,
    hero: 'chengong',
    ask: askSingles,
    // `needed` and `count` stand after the spread, so they replace what stepOffer returns. The `??
    // 0` matters: with an undefined count, limitText would fall back to the count in ShopData.
    offers: () =>
      topUps()
        .rewardsOf(SINGLE)
        .map((goods) => ({
          ...stepOffer(goods, 0),
          needed: 0,
          count: limitText(goods, topUps().list[goods.id] ?? 0),
        })),
  }),
];

/** The server does not push the state of these rewards, so it is requested when their event changes. */
export const topUpOwners: readonly Owner[] = [
  {
    kind: TOTAL,
    changed: askTotal,
    stepOf: (goods) => topUps().stateOf(TOTAL, goods),
    claim: ({ id }) => new RBchongzh1Event1({ id }),
  },
  {
    kind: SINGLE,
    changed: askSingles,
    stepOf: (goods) => topUps().stateOf(SINGLE, goods),
    claim: ({ id }) => new RBchongzh2Event1({ id }),
  },
];
