import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { chooseHowMany } from '../../shop/buying';
import { canDraw, RecruitData, TAVERN } from './RecruitData';
import type { RecruitVo } from './RecruitDefinition';
import { RecruitChjEvent } from './RecruitEvents';

/** What the shop sells to those who lack the price of a draw. */
const ORDERS = 102;
const TAVERN_CARDS = 101;

/** Whether the player can pay for so many draws. When he cannot, he may buy what is short. */
export function canPayDraw(pool: RecruitVo, times: number): boolean {
  if (canDraw(pool, times)) return true;
  chooseHowMany(pool.shop_hall_id === TAVERN ? TAVERN_CARDS : ORDERS);
  return false;
}

/** Draws once or ten times. Whether the request has gone out. */
export function draw(pool: RecruitVo, times: 1 | 10): boolean {
  if (Common.service.isWaiting(RmList.RECRUITCHOUJ) || !canPayDraw(pool, times)) return false;
  RecruitData.instance.herosList2 = [];
  dispatch(new RecruitChjEvent({ shopHallId: pool.shop_hall_id, n: times }));
  return true;
}
