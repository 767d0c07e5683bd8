import type { Load } from '../../core/load';
import type { CommandNumber } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import type { TextRun } from '../../engine';
import { HuoDongData } from '../../events/HuoDongData';
import { askShop } from '../../shop/askShop';
import { goodsSold } from '../../shop/goodsSold';
import { ShopData } from '../../shop/ShopData';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import { AutoUtil } from '../../ui/AutoUtil';
import { tint } from '../../ui/kit';
import type { UIComponent } from '../../ui/managers/UIComponent';
import type { HubPage, HubRow } from '../../ui/window/HubPageVo';
import { type Activity, ActivityData, Step } from '../ActivityData';
import { chestsOf } from '../draws/chests';
import { stepOf } from '../owners';
import { type Run, TimeHdData } from '../TimeHdData';
import { loadFace } from './face';
import {
  Can,
  dayOffer,
  exchangeOffer,
  type GoodsOffer,
  type Offer,
  oncePack,
  packOffer,
  stepOffer,
  type Way,
} from './Offer';

/**
 * The kinds of events. Each makes the row of an event, with its page, its rewards and its red dot:
 *
 *     hubPages: [tiers({ window, tab: 34, runs: [{ kind: 133 }], hero: 'machao', … })]
 */

/** A part of an event's page, such as a day: its sign stands in a strip above the list. */
export interface Section {
  name: string;
  /** The events that give it their name, time and count, where they are not those of the page. */
  runs?: readonly Run[];
  /** Why it is not open: the code of an error, or what tells the player. */
  locked?: number | (() => void);
  /** The page opens with it. Without one it opens with the first. */
  starts?: boolean;
  dot?(): boolean;
  offers?(activity: number): readonly Offer[];
  /** What it shows in place of offers, such as a ranking. */
  page?: Load<new () => UIComponent>;
}

/** What all pages of events have. */
export type EventRow = HubRow & { runs: readonly Run[]; hero: string };

/** What a page of offers shows. */
export interface Offers {
  /** Of the activity that runs or has ended. */
  offers?(activity: number): readonly Offer[];
  sections?(): readonly Section[];
  /** How far the player is, below the time. */
  total?(activity: number): TextRun[];
  /** When it ends, in ms, where that is not the end of the activity. */
  until?(activity: number): number;
  /** What the event is about, in place of the words of its table. */
  intro?(text: string): string;
  /** Asks the server for what it does not tell by itself. Runs each time the page opens. */
  ask?(activity: number): void;
  /** A button in the head that leads to where the player gets what the goods cost. */
  source?: Way;
}

/** How goods are drawn: in rows, two in a row, as packs with pictures of their own, or with all that they take. */
export type Cells = 'rows' | 'tiles' | 'pictures' | 'swaps';

export type OfferEvent = EventRow & Offers & { cells?: Cells };

type OfferPageLoad = Load<new (event: OfferEvent) => UIComponent>;

/** A list of things to buy, to claim or to do. `page` is for one that has more on it: let it extend `OfferPage`. */
export const offers = ({ page, ...row }: EventRow & Offers & { page?: OfferPageLoad }): HubPage =>
  made(row, page);

const offerPage = () => import('./OfferPage').then((m) => m.OfferPage);
const made = (row: OfferEvent, page: OfferPageLoad = offerPage): HubPage => ({
  ...row,
  page: faced(row, page),
});

/** An event with a page of its own, which draws its head with `followEvent`, or with all else by `showFace`. */
export const own = (row: EventRow & { page: Load<new (event: EventRow) => UIComponent> }): HubPage => ({
  ...row,
  page: faced(row, row.page),
});

/** Loads a page together with the face of its event, so that it never shows without. */
function faced<Row extends EventRow>(row: Row, load: Load<new (event: Row) => UIComponent>): HubPage['page'] {
  return async () => {
    const [Page] = await Promise.all([load(), loadFace(row)]);
    return Page as unknown as new (
      event: HubPage,
    ) => UIComponent;
  };
}

const goodsOf = (activity: number) => ShopDefinition.instance.getShopBuyType(activity);
const idOf = ({ runs }: EventRow) => TimeHdData.instance.idOf(...runs);

/** An event that is over sells nothing, and brings nobody further. What waits can still be claimed. */
export const stillOpen = <O extends Offer>(activity: number, all: readonly O[]): readonly O[] =>
  TimeHdData.instance.isOver(activity) ? all.filter(({ can }) => can === Can.claim) : all;

/** What stands around a number: a text with a place for it, or what comes before and after. */
type Around = number | readonly [number, number];

/** "You have reached 5": the number is gold. */
export function reachedText(around: Around, reached: number): TextRun[] {
  const texts = typeof around === 'number' ? lang(around, '\n').split('\n') : around.map((id) => lang(id));
  const [before = '', after = ''] = texts;
  return [{ text: before }, { text: AutoUtil.getNumberStr1(reached), color: tint.gold }, { text: after }];
}

interface Tiers {
  /** How far the player is. The `condition` of a step says how far he must be. */
  reached(activity: Activity): number;
  /** "You have reached {1}", and how much that is when it is not what counts for the steps. */
  total: Around;
  shown?(activity: Activity): number;
  /** What stands at a step that is not reached. Without it there is a button, */
  wait?: number;
  /** which leads there, or else to the recharge shop. */
  way?: Way;
  /** The steps, where they are not all goods of the activity. */
  steps?(id: number, activity: Activity | undefined): ShopVo[];
  intro?: Offers['intro'];
}

/** Rewards each step on the player's way. */
export function tiers(row: EventRow & Tiers & { page?: OfferPageLoad }): HubPage {
  const { reached, total, shown = reached, wait, way, steps = goodsOf, page } = row;
  const state = (id: number) => ActivityData.instance.actList[id] ?? undefined;
  const far = (id: number, count = reached) => {
    const activity = state(id);
    return activity ? count(activity) : 0;
  };
  const waits = () => {
    const id = idOf(row);
    const activity = state(id);
    return (
      !!activity && steps(id, activity).some((one) => stepOf(one, one.condition <= far(id)) === Step.waits)
    );
  };
  const event: OfferEvent = {
    dot: waits,
    kept: waits,
    ...row,
    offers(id) {
      const next = wait ? lang(wait) : way;
      return stillOpen(
        id,
        steps(id, state(id)).map((goods) => stepOffer(goods, far(id), next, far(id, shown))),
      );
    },
    total(id) {
      const activity = state(id);
      return activity ? reachedText(total, shown(activity)) : [];
    },
  };
  return made(event, page);
}

interface Shared {
  /** Goods of one `group` share a place: the player chooses among them, and they count together. */
  shared?: boolean;
}

/** One offer for each place, with a button that brings the next goods of it. */
function places(
  firsts: readonly ShopVo[],
  offer: (goods: ShopVo, all: readonly ShopVo[]) => GoodsOffer,
): GoodsOffer[] {
  const { chosen } = TimeHdData.instance;
  return firsts.map((first) => {
    const { shopId, group } = first;
    const place = `${shopId} ${group}`;
    const all = ShopDefinition.instance.getShopBuyType1(shopId, group);
    const waiting = offer(first, all);
    const goods = (waiting.can !== Can.claim && all.find(({ id }) => id === chosen.get(place))) || first;
    const next = all[(all.findIndex(({ id }) => id === goods.id) + 1) % all.length];
    const other = () => next && chosen.set(place, next.id);
    return { ...(goods === first ? waiting : offer(goods, all)), ...(all.length > 1 && { other }) };
  });
}

interface Packs extends Shared {
  cells?: 'pictures';
  /** He can have each once, whatever its limit. */
  once?: boolean;
  /** The packs, where they are not all goods of the activity. */
  goods?(activity: number): readonly ShopVo[];
}

/** Sells packs for real money: each is paid for, then claimed. */
export function packs({
  page,
  goods = goodsOf,
  ...row
}: EventRow & Packs & { page?: OfferPageLoad }): HubPage {
  const waits = () => goodsOf(idOf(row)).some((goods) => stepOf(goods) === Step.waits);
  const shared = (goods: ShopVo) => packOffer(goods, HuoDongData.instance.getState1(goods));
  const event: OfferEvent = {
    dot: waits,
    kept: waits,
    ...row,
    offers: (id) =>
      stillOpen(
        id,
        row.shared
          ? places(TimeHdData.instance.getHuoDong5List(id), shared)
          : goods(id).map((one) => (row.once ? oncePack(one) : packOffer(one))),
      ),
  };
  return made(event, page);
}

interface Exchange extends Shared, Pick<Offers, 'source' | 'total'> {
  cells?: 'tiles' | 'swaps';
  /** What the button does, where it does not just buy one. */
  buy?(goods: ShopVo): void;
  /** It still takes the coins that are left when the event is over. */
  stays?: boolean;
}

/** Sells goods for what the player has. */
export function exchange({ page, ...row }: EventRow & Exchange & { page?: OfferPageLoad }): HubPage {
  const offer = (goods: ShopVo, all: readonly ShopVo[] = [goods]): GoodsOffer => {
    const bought = all.reduce((sum, one) => sum + ShopData.instance.bought(one), 0);
    const one = exchangeOffer(goods, row.buy, bought);
    const lacks = row.cells === 'swaps' && !TimeHdData.instance.xianshiduihuan(goods);
    return lacks && one.can === Can.exchange ? { ...one, can: Can.wait } : one;
  };
  const event: OfferEvent = {
    ask: askShop,
    ...row,
    offers(id) {
      const goods = goodsSold(id);
      const isFirst = ({ group }: ShopVo, i: number) => goods.findIndex((one) => one.group === group) === i;
      const all = row.shared ? places(goods.filter(isFirst), offer) : goods.map((one) => offer(one));
      return row.stays ? all : stillOpen(id, all);
    },
  };
  return made(event, page);
}

/** What an event of draws says of itself. */
export interface Draws {
  /** The request that draws, and what it sends for so many draws. */
  request: CommandNumber;
  payload(times: number): object;
  /** How many at once: a button for each. */
  times: readonly number[];
  /** The tuning value that says what a draw costs. Without it one takes a ticket of the activity. */
  price?: number;
  /** The group of chests that many draws open. */
  chests: number;
  /** "Draw 5 times", "drawn 5 times" and "5 times", where they stand under other numbers than those of the lottery. */
  words?: { draw: number; drawn: number; chest: number };
}

export type DrawRow = EventRow & Draws;

/** Draws prizes, on a ring unless it brings a wheel of its own. */
export function draws({
  page,
  ...row
}: DrawRow & { page?: Load<new (event: DrawRow) => UIComponent> }): HubPage {
  const waits = () => chestsOf(row.chests, idOf(row)).some(({ waits }) => waits);
  const hasTicket = () => !row.price && !!ActivityData.instance.actList[idOf(row)]?.cnt;
  const ring = () => import('../draws/DrawPage').then((m) => m.DrawPage);
  return {
    dot: () => hasTicket() || waits(),
    kept: waits,
    ...row,
    page: faced(row, page ?? ring),
  };
}

export type FundEvent = EventRow & {
  /** The goods that are paid for before anything can be claimed. */
  pack: number;
  days(activity: number): readonly Offer[];
};

/** A fund: `pack` is paid for once, and from then on each day gives something. The `group` of the goods is the day. */
export function fund(row: EventRow & { pack: number }): HubPage {
  const today = (id: number) => ActivityData.instance.fundDay(id);
  const days = (id: number) => goodsOf(id).filter(({ group }) => group > 0);
  const waits = (until: (id: number) => number) => () => {
    const id = idOf(row);
    return (
      today(id) > 0 && days(id).some((goods) => goods.group <= until(id) && stepOf(goods) !== Step.taken)
    );
  };
  const event: FundEvent = {
    dot: waits(today),
    kept: waits(() => Number.POSITIVE_INFINITY),
    ...row,
    days: (id) => days(id).map((goods) => dayOffer(goods, today(id))),
  };
  return { ...event, page: faced(event, () => import('./HuoDong8').then((m) => m.HuoDong8)) };
}
