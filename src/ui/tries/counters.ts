import { BossData } from '../../campaign/BossData';
import { offered } from '../../core/features';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData } from '../../mainscreen/HongDianData';
import { VipData } from './VipData';

/**
 * Something that a player may do a number of times a day: its id in the table `permission`, or `{ vip: 6 }` for one
 * in `vip_permission`.
 */
export type Counter = number | { readonly vip: number };

/** What a feature does when the number of attempts for something changes. */
export interface Tries {
  of: Counter;
  /** The server is asked for the counter when the player enters, if this function is open. */
  gate?: number;
  /** Runs when the number of attempts has changed. */
  changed?(): void;
  /** Runs when the server has sent the number of attempts. */
  told?(): void;
  /** Runs when the player has bought more. `gained` is the amount of energy, if that is what was bought. */
  bought?(gained: number): void;
}

declare module '../../core/features' {
  interface Feature {
    /**
     * Callbacks for when the player may do something more or less often today. Red dots update by themselves, and
     * screens with `watchTries` need nothing here.
     */
    tries?: readonly Tries[];
  }
}

const isSame = (a: Counter, b: Counter) =>
  typeof a === 'object' && typeof b === 'object' ? a.vip === b.vip : a === b;

const shownBy = (counter: Counter) => offered('tries').filter(({ of }) => isSame(of, counter));

function raise(counter?: Counter): void {
  if (typeof counter === 'object') VipData.instance.update++;
  else BossData.instance.numChange++;
  HongDianData.instance.update++;
}

/**
 * Call it when the server has sent some counters, all of one table. A callback that several of them share runs once.
 */
export function triesTold(counters: readonly Counter[]): void {
  const heard = counters.flatMap(shownBy).flatMap(({ changed, told }) => [changed, told]);
  for (const hear of new Set(heard)) hear?.();
  raise(counters[0]);
}

/** Call it when the player has bought more. */
export function triesBought(counter: Counter, gained = 0): void {
  for (const { changed, bought } of shownBy(counter)) {
    changed?.();
    bought?.(gained);
  }
  raise(counter);
}

/** Asks the server for a counter. */
export function askTries(counter: Counter): void {
  if (typeof counter === 'number') BossData.instance.reqNum([counter]);
  else VipData.instance.reqNum([counter.vip]);
}

/**
 * Call it when the server has accepted an attempt. It counts down at once, so that a quick second tap does not ask
 * for more than are left.
 */
export function triesUsed(counter: Counter, times = 1): void {
  if (typeof counter === 'object') {
    const told = VipData.instance.timesList[counter.vip];
    if (told) told[0] += times;
  } else {
    const told = BossData.instance.timesList[counter];
    if (told) told[0] = Math.max(0, told[0] - times);
  }
  for (const { changed } of shownBy(counter)) changed?.();
  raise(counter);
  askTries(counter);
}

/** The counters to ask for when the player enters. */
export function triesToAsk(): Counter[] {
  return offered('tries')
    .filter(({ gate }) => gate && FunVo.isOpen(gate))
    .map(({ of }) => of);
}
