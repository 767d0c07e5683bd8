import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { chooseHowMany } from '../../shop/buying';
import { canDraw, RecruitData, TAVERN } from './RecruitData';
import type { RecruitVo } from './RecruitDefinition';
import { RecruitChjEvent } from './RecruitEvents';

/** Shop rows of the items that draws cost: for the pools, and for the tavern. */
const ORDERS = 102;
const TAVERN_CARDS = 101;

/** Whether the player can pay for `times` draws. If not, it offers to buy the missing items. */
export function canPayDraw(pool: RecruitVo, times: number): boolean {
  if (canDraw(pool, times)) return true;
  chooseHowMany(pool.shop_hall_id === TAVERN ? TAVERN_CARDS : ORDERS);
  return false;
}

/** Draws once or ten times. Returns whether the request was sent. */
export function draw(pool: RecruitVo, times: 1 | 10): boolean {
  if (Common.service.isWaiting(RmList.RECRUITCHOUJ) || !canPayDraw(pool, times)) return false;
  RecruitData.instance.herosList2 = [];
  dispatch(new RecruitChjEvent({ shopHallId: pool.shop_hall_id, n: times }));
  return true;
}
