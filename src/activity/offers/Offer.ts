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

/** What the player can do about something that an event offers. */
export enum Can {
  buy,
  /** He pays with what he has. */
  exchange,
  claim,
  /** He has not reached it, and the button leads to where he does. */
  go,
  /** Nothing yet; the note says why. */
  wait,
  soldOut,
  /** He has had it. */
  nothing,
}

/** Something that an event sells or gives, as the player sees it. */
export interface Offer {
  /** Of the goods or the task. */
  id: number;
  name: string;
  reward: string;
  can: Can;
  /** What its button does. Nothing when it is sold out. */
  act?: (() => void) | undefined;
  /** What its button reads, where that is not plain from `can`. */
  label?: string;
  /** Brings other goods that can be had in its place. */
  other?(): void;
  /** How often he may have it, or how far he is. */
  count?: string;
  /** How far he is, for a bar. */
  reached?: number;
  needed?: number;
  note?: string;
  /** What it is among the goods of all shops. */
  goods?: ShopVo;
}

export type GoodsOffer = Offer & { goods: ShopVo };

/** Goods without a name are called by the first thing that they bring. */
const nameOf = ({ intro, name, reward }: ShopVo) => intro || name || (thingsOf(reward)[0]?.name ?? '');
const [HAD, SOLD_OUT] = [1004709, 1002717];
/** What was paid for with real money has been claimed; everything else is just sold out. */
const soldOut = (label: number) => ({ can: Can.soldOut, act: undefined, label: lang(label) });
const claim = (goods: ShopVo) => () => dispatch(claimOf(goods));

/** A pack for real money. `bought` is how many of it count against its limit. */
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

/** A pack that he can have once, whatever its limit. */
export function oncePack(goods: ShopVo): GoodsOffer {
  const offer = packOffer(goods);
  return stepOf(goods) === Step.taken ? { ...offer, ...soldOut(HAD) } : offer;
}

const NEEDS_VIP = 1004640;

/** Goods for what the player has. `bought` is how many of it count against its limit. */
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

/** What a button reads that leads to where a step is reached, and where that is. */
export interface Way {
  label: Words;
  go(): void;
  /** Whether there is anything to get just now. */
  leads?(): boolean;
}

const TO_TOP_UP: Way = { label: TOP_UP, go: topUp };

/**
 * A step on the player's way: its `condition` says how far he must be. Before that a note says so, or a button leads
 * further: to where he tops up, unless it is another way. `shown` is how far he is on this try, if he has several.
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

/** A day of a fund, from `today` on. The server may list those to come as paid for. */
export function dayOffer(goods: ShopVo, today: number): Offer {
  const { id, reward, group: day } = goods;
  const offer = { id, reward, name: lang(DAY, day) };
  if (stepOf(goods) === Step.taken) return { ...offer, can: Can.nothing };
  if (day > today) return { ...offer, can: Can.wait, note: lang(NOT_YET) };
  return { ...offer, can: Can.claim, act: claim(goods) };
}

const GO = 1009131;
const NOT_DONE = 1003531;

/** Something to do elsewhere. Its button leads there, if the table knows a way. */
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
