import { BossData } from '../../campaign/BossData';
import { offered } from '../../core/features';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData } from '../../mainscreen/HongDianData';
import { VipData } from './VipData';

/** What a player may do so often a day: the id in table `permission`, or in `vip_permission`: `{ vip: 6 }`. */
export type Counter = number | { readonly vip: number };

/** Who shows how often the player may still do something today. */
export interface Tries {
  of: Counter;
  /** The server is asked for them when the player enters, as long as this function is open. */
  gate?: number;
  /** There are more or fewer now. */
  changed?(): void;
  /** The server has told how many there are. */
  told?(): void;
  /** The player has bought more. Some come with something: so much of it. */
  bought?(gained: number): void;
}

declare module '../../core/features' {
  interface Feature {
    /**
     * What happens when the player may do something more or less often today. Red dots are worked out anew by
     * themselves, and screens that `watchTries` need nothing here.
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

/** The server has told these, all of one table. What several of them change happens once. */
export function triesTold(counters: readonly Counter[]): void {
  const heard = counters.flatMap(shownBy).flatMap(({ changed, told }) => [changed, told]);
  for (const hear of new Set(heard)) hear?.();
  raise(counters[0]);
}

/** The player has bought more. */
export function triesBought(counter: Counter, gained = 0): void {
  for (const { changed, bought } of shownBy(counter)) {
    changed?.();
    bought?.(gained);
  }
  raise(counter);
}

/** Asks the server how many there are. */
export function askTries(counter: Counter): void {
  if (typeof counter === 'number') BossData.instance.reqNum([counter]);
  else VipData.instance.reqNum([counter.vip]);
}

/** The server has let him do it: there are fewer at once, so that a quick second tap asks for no more than are left. */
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

/** Those to ask for when the player enters. */
export function triesToAsk(): Counter[] {
  return offered('tries')
    .filter(({ gate }) => gate && FunVo.isOpen(gate))
    .map(({ of }) => of);
}
