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
 * One function for each kind of event. It makes the event's row for `hubPages`, with page, rewards and red dot:
 *
 *     hubPages: [tiers({ window, tab: 34, runs: [{ kind: 133 }], hero: 'machao', … })]
 */

/** A part of an event's page, such as one day. The player selects it in a strip above the list. */
export interface Section {
  name: string;
  /** The events that provide name, time and count of the section, if they differ from those of the page. */
  runs?: readonly Run[];
  /** Set while the section is closed: the code of the error to show, or a function that shows why. */
  locked?: number | (() => void);
  /** Whether the page opens with this section. By default it opens with the first one. */
  starts?: boolean;
  dot?(): boolean;
  offers?(activity: number): readonly Offer[];
  /** The page that is shown instead of offers, such as a ranking. */
  page?: Load<new () => UIComponent>;
}

/** The fields that the rows of all events have. */
export type EventRow = HubRow & { runs: readonly Run[]; hero: string };

/** What a page with offers shows. */
export interface Offers {
  /** The offers. `activity` is the one that runs or has ended. */
  offers?(activity: number): readonly Offer[];
  sections?(): readonly Section[];
  /** The player's progress, shown below the time. */
  total?(activity: number): TextRun[];
  /** When the event ends, in ms, if that differs from the end of the activity. */
  until?(activity: number): number;
  /** Changes the description from the table. */
  intro?(text: string): string;
  /** Requests data that the server does not push. Runs each time the page opens. */
  ask?(activity: number): void;
  /** A button in the head that leads to where the player gets the currency of the event. */
  source?: Way;
}

/**
 * How goods are shown: as rows, as tiles in two columns, as packs with pictures, or as swaps with everything they
 * cost.
 */
export type Cells = 'rows' | 'tiles' | 'pictures' | 'swaps';

export type OfferEvent = EventRow & Offers & { cells?: Cells };

type OfferPageLoad = Load<new (event: OfferEvent) => UIComponent>;

/**
 * An event with a list of things to buy, claim or do. A page with more parts can be passed as `page`: it should
 * extend `OfferPage`.
 */
export const offers = ({ page, ...row }: EventRow & Offers & { page?: OfferPageLoad }): HubPage =>
  made(row, page);

const offerPage = () => import('./OfferPage').then((m) => m.OfferPage);
const made = (row: OfferEvent, page: OfferPageLoad = offerPage): HubPage => ({
  ...row,
  page: faced(row, page),
});

/**
 * An event with its own page. The page draws its head with `followEvent`, or with `showFace` if it redraws everything
 * anyway.
 */
export const own = (row: EventRow & { page: Load<new (event: EventRow) => UIComponent> }): HubPage => ({
  ...row,
  page: faced(row, row.page),
});

/** Loads a page together with the pictures in its head. */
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

/** Once an event is over, only rewards that can still be claimed remain. */
export const stillOpen = <O extends Offer>(activity: number, all: readonly O[]): readonly O[] =>
  TimeHdData.instance.isOver(activity) ? all.filter(({ can }) => can === Can.claim) : all;

/** The text around a number: one text with a placeholder, or the texts before and after the number. */
type Around = number | readonly [number, number];

/** "You have reached 5", with the number in gold. */
export function reachedText(around: Around, reached: number): TextRun[] {
  const texts = typeof around === 'number' ? lang(around, '\n').split('\n') : around.map((id) => lang(id));
  const [before = '', after = ''] = texts;
  return [{ text: before }, { text: AutoUtil.getNumberStr1(reached), color: tint.gold }, { text: after }];
}

interface Tiers {
  /** The player's progress. It is compared with the `condition` of each step. */
  reached(activity: Activity): number;
  /** The text "You have reached {1}". The number is `shown`, or by default `reached`. */
  total: Around;
  shown?(activity: Activity): number;
  /** Note at a step that is not reached. Without a note, the step has a button. */
  wait?: number;
  /** Where the button of such a step leads. By default it leads to the VIP shop. */
  way?: Way;
  /** The steps, if they are not simply all goods of the activity. */
  steps?(id: number, activity: Activity | undefined): ShopVo[];
  intro?: Offers['intro'];
}

/** An event that rewards each step of the player's progress. */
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
  /** Whether goods with the same `group` share one place and one limit. The player switches between them. */
  shared?: boolean;
}

/** Makes one offer for each place, with a button that switches to the next goods there. */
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
  /** Whether each pack can be bought only once, whatever its limit. */
  once?: boolean;
  /** The packs, if they are not simply all goods of the activity. */
  goods?(activity: number): readonly ShopVo[];
}

/** An event that sells packs for real money. The player pays for a pack, then claims it. */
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
  /** What the button does, if it does not just buy one. */
  buy?(goods: ShopVo): void;
  /** Whether the shop stays open after the event, so that the player can spend the remaining tokens. */
  stays?: boolean;
}

/** An event that sells goods for things that the player holds. */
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

/** The details of an event with draws. */
export interface Draws {
  /** The request for a draw, and its payload for a number of draws. */
  request: CommandNumber;
  payload(times: number): object;
  /** How many draws at once, for each button. */
  times: readonly number[];
  /** Tuning value with the price of a draw. Without it, a draw takes a ticket of the activity. */
  price?: number;
  /** The group of the chests that open after a number of draws. */
  chests: number;
  /** Text ids for "Draw 5 times", "drawn 5 times" and "5 times", if they differ from those of the lottery. */
  words?: { draw: number; drawn: number; chest: number };
}

export type DrawRow = EventRow & Draws;

/** An event where the player draws prizes. They stand in a ring, unless the event has its own page. */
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
  /** Id of the goods that must be paid for before anything can be claimed. */
  pack: number;
  days(activity: number): readonly Offer[];
};

/** A fund: the player pays for `pack` once and then claims a reward each day. The `group` of the goods is the day. */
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
