import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { offered } from '../../core/features';
import { FunVo } from '../../core/tables/FunVo';
import { clock } from '../../engine';
import { triesToAsk } from '../../ui/tries/counters';
import { VipData } from '../../ui/tries/VipData';

export interface Query {
  /** The function that must be open. */
  gate?: number;
  /** Sends the request. */
  ask(): void;
}

declare module '../../core/features' {
  interface Feature {
    /**
     * Requests with which the feature learns its state before its window opens. They are sent when the player enters,
     * again on each new day, and when their function opens. The controller that handles the answers must be among the
     * `controllers`.
     */
    queries?: readonly Query[];
    /** Run at each login, when the player first stands on the main screen. */
    beginnings?: readonly (() => void)[];
    /** Run each time the player comes to the main screen. */
    arrivals?: readonly (() => void)[];
  }
}

const asked = new Set<Query>();

/** Sends the queries of all features. */
export function askAll(): void {
  asked.clear();
  const tries = triesToAsk();
  VipData.instance.reqNum(tries.flatMap((counter) => (typeof counter === 'object' ? counter.vip : [])));
  BossData.instance.reqNum(tries.flatMap((counter) => (typeof counter === 'object' ? [] : counter)));
  askOpened();
}

/** Sends the queries whose functions have opened since. */
export function askOpened(): void {
  for (const query of offered('queries')) {
    if (asked.has(query) || !FunVo.isOpen(query.gate ?? 0)) continue;
    asked.add(query);
    // An error in one feature must not leave the others without news.
    clock.call(clock.now, () => Common.service.quietly(query.ask), undefined, []);
  }
}
