/*
 * Tells whether something in the hub needs the player's attention and whether the hub has any
 * content. Both answers are worked out from the stores on each call.
 */
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { HuoDongData } from '../events/panels/HuoDongData';
import { RoleData } from '../heroes/RoleData';
import { ActivityData, TOTAL_TOP_UP } from './ActivityData';

/** Whether something waits in the hub of the activities. */
export function hubWaits(): boolean {
  const events = HuoDongData.instance;
  const { isTrue1, isTrue4 } = RoleData.instance;
  // The note alone is not enough: it counts only while the event still has time left.
  const isReached = ActivityData.instance.setNote15() && events.getTime(TOTAL_TOP_UP) > 0;
  return (
    (isReached && FunVo.isOpen(Fun.totalTopUp)) ||
    ((events.setNote18() || !!isTrue1) && FunVo.isOpen(Fun.claimPacks)) ||
    (events.setNote1() && FunVo.isOpen(Fun.exchangeEvent)) ||
    (!!isTrue4 && FunVo.isOpen(Fun.exchangeShop)) ||
    (!!isTrue1 && FunVo.isOpen(Fun.editionHeroPacks))
  );
}

/** Whether there is nothing in that hub. */
export function hubIsEmpty(): boolean {
  const runs = (id: number) => HuoDongData.instance.getTime(id) > 0;
  // Stricter than `runs`: the activity must also have an entry in `actList`.
  const isThere = (id: number) => runs(id) && !!ActivityData.instance.actList[id];
  const always = runs(17) || runs(12) || runs(14) || isThere(18) || isThere(TOTAL_TOP_UP);
  // Activity 60 fills the hub only while its function is open, unlike those above.
  return !always && !(isThere(60) && FunVo.isOpen(Fun.editionHeroPacks));
}
