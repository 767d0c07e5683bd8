/*
 * Registers the opening recruiting page and two recruiting contests, together with the rules for
 * claiming their rewards. The state of each reward lies in the `goodsMap` of its activity in
 * `actList`: `stepOf` reads it, and `draw` marks goods there as claimed. The pages take their
 * number of recruits from the same activity entries.
 */
import { ActivityData, Step } from '../../../activity/ActivityData';
import { offers, reachedText, tiers } from '../../../activity/offers/kinds';
import type { Owner } from '../../../activity/owners';
import { TimeHdData } from '../../../activity/TimeHdData';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { Fun } from '../../../core/tables/Fun';
import { ShopDefinition } from '../../../shop/ShopDefinition';
import { OpeningTab } from '../KaifuHdData';
import { KaifuHd3RwEvent } from '../KaifuHdEvents';
import { RECRUITS, recruitsOf, targets, toTavern } from './targets';

const TOTAL = [1008807, 1008821] as const;

/** The server's states for these goods. */
const [CLAIMABLE, CLAIMED] = [1, 2];

/** The rules for rewards for recruiting. */
const owner = (kind: number): Owner => ({
  kind,
  // The goal comes first: until it is reached the state is not looked at. After that only state 1
  // waits to be claimed, and a missing state counts as taken, just like state 2.
  stepOf({ id, shopId }, isReached) {
    if (!isReached) return Step.running;
    const state = ActivityData.instance.actList[shopId]?.goodsMap?.[id];
    return state === CLAIMABLE ? Step.waits : Step.taken;
  },
  claim: ({ shopId, id }) => new KaifuHd3RwEvent(shopId, id),
  draw(goodsId) {
    const { actList } = ActivityData.instance;
    const { shopId: id } = ShopDefinition.instance.row(goodsId);
    // Without an entry for the activity there would be no place for the mark, so an entry with end
    // time 0 is made.
    actList[id] ??= { endTime: 0 };
    // The copy keeps the states of the other goods and changes only this one.
    actList[id].goodsMap = { ...actList[id].goodsMap, [goodsId]: CLAIMED };
  },
});

/** The fields that the two recruiting contests share. */
const ranking = (kind: number, gate: number) =>
  ({
    window: Constants.UI_ID_TIMEHUODONG,
    runs: [{ kind, gate }],
    name: 1008804,
    icon: '272_json.272_3',
    reached: ({ num = 0 }) => num,
    total: TOTAL,
    way: toTavern,
    recruits: { run: { kind, gate } },
    // Loads the page's code only when the page is asked for.
    page: () => import('./KaifuHd3').then((m) => m.KaifuHd3),
  }) satisfies Partial<Parameters<typeof tiers>[0]>;

/** Recruiting events in the server's first days: rewards, tasks and contests. */
export const feature: Feature = {
  hubPages: [
    offers({
      window: Constants.UI_ID_KAIFUHUODONG,
      tab: OpeningTab.recruits,
      runs: [RECRUITS, { kind: 226 }, { kind: 227 }],
      name: 1009132,
      icon: '272_json.recruits',
      hero: 'liubei',
      sections: targets,
      dot: () => targets().some(({ dot }) => dot?.()),
      // An entry with a `num` shows the total, even if it is 0. The current recruiting event shows
      // it without a `num` too, and then counts 0. For other ids the list is empty.
      total(id) {
        const { num } = ActivityData.instance.actList[id] ?? {};
        const counts = num !== undefined || (id > 0 && id === TimeHdData.instance.idOf(RECRUITS));
        return counts ? reachedText(TOTAL, recruitsOf(id)) : [];
      },
      recruits: { run: RECRUITS, page: 2 },
    }),
    tiers({ ...ranking(222, Fun.recruitRanking1), tab: 46, nr: 1, hero: 'zhangfei' }),
    tiers({ ...ranking(223, Fun.recruitRanking2), tab: 47, nr: 2, hero: 'dianwei' }),
  ],
  activities: [221, 222, 223].map(owner),
};
