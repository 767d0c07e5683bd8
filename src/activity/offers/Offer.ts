import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { LanguageManager } from '../../core/text/LanguageManager';
import { lang } from '../../core/text/lang';
import type { Words } from '../../engine';
import { HuoDongData } from '../../events/HuoDongData';
import { buyOne, lacksVip } from '../../shop/buying';
import { limitText } from '../../shop/prices';
import { Pack, packState } from '../../shop/realMoney';
import { ShopData } from '../../shop/ShopData';
import type { ShopVo } from '../../shop/ShopDefinition';
import { TargetTaskTakeEvent } from '../../tasks/TargetEvents';
import { TaskState, type TaskVo } from '../../tasks/TaskDefinition';
import { thingsOf } from '../../ui/cells/things';
import { GuideManager } from '../../ui/managers/GuideManager';
import { openWindow } from '../../ui/window/openWindow';
import { Step } from '../ActivityData';
import { ActivityPayEvent } from '../ActivityEvents';
import { claimOf, stepOf } from '../owners';

/** What the player can do with an offer. */
export enum Can {
  buy,
  /** Pay with something they hold. */
  exchange,
  claim,
  /** Not reached yet. The button leads to where the player makes progress. */
  go,
  /** Nothing yet. The `note` says why. */
  wait,
  soldOut,
  /** Nothing more: it was claimed. */
  nothing,
}

/** Something that an event sells or gives away, ready to be shown. */
export interface Offer {
  /** Id of the goods or the task. */
  id: number;
  name: string;
  reward: string;
  can: Can;
  /** What the button does. Undefined when sold out. */
  act?: (() => void) | undefined;
  /** Label of the button, if `can` does not determine it. */
  label?: string;
  /** Switches to the next goods that share this place. */
  other?(): void;
  /** Text for the purchase limit or the progress. */
  count?: string;
  /** Progress for the bar, out of `needed`. */
  reached?: number;
  needed?: number;
  note?: string;
  /** The goods behind the offer, if it sells or gives goods. */
  goods?: ShopVo;
}

export type GoodsOffer = Offer & { goods: ShopVo };

/** Goods without a name are called by their first reward. */
const nameOf = ({ intro, name, reward }: ShopVo) => intro || name || (thingsOf(reward)[0]?.name ?? '');
const [HAD, SOLD_OUT] = [1004709, 1002717];
/** Real-money packs say "claimed" here, everything else "sold out". */
const soldOut = (label: number) => ({ can: Can.soldOut, act: undefined, label: lang(label) });
const claim = (goods: ShopVo) => () => dispatch(claimOf(goods));

/** A pack for real money. `bought` is how many count against its limit. */
export function packOffer(goods: ShopVo, bought = HuoDongData.instance.getState(goods)): GoodsOffer {
  const { id, shopId, reward } = goods;
  const deals = {
    [Pack.buy]: { can: Can.buy, act: () => dispatch(new ActivityPayEvent(shopId, id)) },
    [Pack.claim]: { can: Can.claim, act: claim(goods) },
    [Pack.soldOut]: soldOut(HAD),
  };
  const deal = deals[packState(goods, bought)];
  return { id, name: nameOf(goods), reward, ...deal, count: limitText(goods, bought), goods };
}

/** A real-money pack that can be bought only once, whatever its limit. */
export function oncePack(goods: ShopVo): GoodsOffer {
  const offer = packOffer(goods);
  return stepOf(goods) === Step.taken ? { ...offer, ...soldOut(HAD) } : offer;
}

const NEEDS_VIP = 1004640;

/** Goods for something that the player holds. `bought` is how many count against the limit. */
export function exchangeOffer(
  goods: ShopVo,
  buy: (goods: ShopVo) => void = buyOne,
  bought = ShopData.instance.bought(goods),
): GoodsOffer {
  const { id, reward, vip, buy_type, buy_number } = goods;
  const isSoldOut = buy_type > 0 && buy_number > 0 && bought >= buy_number;
  return {
    id,
    name: vip > 0 ? `${nameOf(goods)}  ${lang(NEEDS_VIP, vip)}` : nameOf(goods),
    reward,
    ...(isSoldOut ? soldOut(SOLD_OUT) : { can: Can.exchange, act: () => lacksVip(goods) || buy(goods) }),
    count: limitText(goods, bought),
    goods,
  };
}

const TOP_UP = 1006349;

function topUp(): void {
  if (FunVo.checkCondition(Fun.shop)) openWindow(Constants.UI_ID_VIPSHOP);
}

/** A button that leads to where the player makes progress. */
export interface Way {
  label: Words;
  go(): void;
  /** Whether there is anything to get there at present. */
  leads?(): boolean;
}

const TO_TOP_UP: Way = { label: TOP_UP, go: topUp };

/**
 * A reward for reaching a step. The `condition` of the goods says how far the player must be, `far` how far they are.
 * Until then, `next` is either a note or a button; by default the button leads to the VIP shop. Pass `shown` if the
 * displayed progress differs from `far`.
 */
export function stepOffer(goods: ShopVo, far: number, next: string | Way = TO_TOP_UP, shown = far): Offer {
  const { id, reward, condition: needed } = goods;
  const offer = { id, name: nameOf(goods), reward };
  const step = stepOf(goods, needed <= far);
  if (step === Step.taken) return { ...offer, can: Can.nothing };
  if (step === Step.waits) return { ...offer, can: Can.claim, act: claim(goods) };
  const progress = { count: `${shown}/${needed}`, reached: shown, needed };
  if (typeof next === 'string') return { ...offer, ...progress, can: Can.wait, note: next };
  return { ...offer, ...progress, can: Can.go, label: lang(next.label), act: next.go };
}

const DAY = 1004622;
const NOT_YET = 1004612;

/** A day of a fund. Days after `today` cannot be claimed yet, even if the server lists them as paid for. */
export function dayOffer(goods: ShopVo, today: number): Offer {
  const { id, reward, group: day } = goods;
  const offer = { id, reward, name: lang(DAY, day) };
  if (stepOf(goods) === Step.taken) return { ...offer, can: Can.nothing };
  if (day > today) return { ...offer, can: Can.wait, note: lang(NOT_YET) };
  return { ...offer, can: Can.claim, act: claim(goods) };
}

const GO = 1009131;
const NOT_DONE = 1003531;

/** A task that is done elsewhere. The button leads there, if the table names a place. */
export function taskOffer(task: TaskVo): Offer {
  const { taskId: id, type, intro, value, quantity, judge, reward, taskState, function_id, guide } = task;
  const needed = quantity || value;
  const reached = Math.min(judge, needed);
  const offer = { id, name: LanguageManager.getInstance().getReplaceString(intro, value), reward };
  if (taskState === TaskState.claimed) return { ...offer, can: Can.nothing };
  if (taskState === TaskState.claimable)
    return { ...offer, can: Can.claim, act: () => dispatch(new TargetTaskTakeEvent({ taskId: id, type })) };
  const progress = { count: `${reached}/${needed}`, reached, needed };
  if (!GuideManager.leads(guide)) return { ...offer, ...progress, can: Can.wait, note: lang(NOT_DONE) };
  const act = () => {
    if (FunVo.checkCondition(function_id)) GuideManager.show(guide);
  };
  return { ...offer, ...progress, can: Can.go, label: lang(GO), act };
}
