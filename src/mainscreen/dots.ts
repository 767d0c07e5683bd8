import { BossData } from '../campaign/BossData';
import { offered } from '../core/features';
import { hear, whileOnStage } from '../core/mvc/life';
import { FunVo } from '../core/tables/FunVo';
import { serverNow } from '../core/time/serverNow';
import { TimerUtil } from '../core/time/TimerUtil';
import { after, cancel, type DisplayObject } from '../engine';
import { HongDianData } from './HongDianData';

/**
 * The places of red dots: on the main screen, in the bar at its foot, in the home city, where players fight (`pvp`),
 * in the valley of trials (`hub`), and at the door in the heroes' garden.
 */
export type DotPlace =
  | `main.${'mail' | 'friends' | 'chat' | 'news'}`
  | `bar.${'heroes' | 'bag' | 'tasks' | 'shop'}`
  | `city.${'baowu' | 'jiban' | 'mijing' | 'shop' | 'arena' | 'hero' | 'haiyu' | 'daozao' | 'siege' | 'pet' | 'shchang'}`
  | `pvp.${'arena' | 'cross'}`
  | `hub.${'boss' | 'duels' | 'tower' | 'realm' | 'destiny'}`
  | 'garden.courtyard';

/** Whether something waits for the player. */
type Rule = () => boolean;

declare module '../core/features' {
  interface Feature {
    /**
     * Rules that light red dots. A dot is lit while one of its rules returns true. Code that changes what a rule
     * reads must raise `HongDianData.update`.
     */
    dots?: readonly (readonly [at: DotPlace, waits: Rule])[];
  }
}

export function waitsAt(place: DotPlace): boolean {
  return offered('dots').some(([at, waits]) => at === place && waits());
}

/**
 * A rule that holds while the player has attempts left. `counter` is an id in the table `permission`, and `gate` the
 * function that must be open.
 */
export const hasTries =
  (gate: number, counter: number): Rule =>
  () =>
    FunVo.isOpen(gate) && BossData.instance.getWanjNum(counter) > 0;

const awaited = new Map<object, readonly number[]>();

/**
 * Works out all dots again at certain moments of the server's clock, in ms, because something is done by then.
 * Another call with the same `owner` replaces its earlier moments.
 */
export function dotsChangeAt(owner: object, moments: readonly number[]): void {
  const now = serverNow();
  awaited.set(
    owner,
    moments.filter((moment) => moment > now),
  );
  TimerUtil.addFun(awaitMoments);
}

function awaitMoments(): void {
  const now = serverNow();
  let hasCome = false;
  for (const [owner, moments] of awaited) {
    const ahead = moments.filter((moment) => moment > now);
    hasCome ||= ahead.length < moments.length;
    if (ahead.length > 0) awaited.set(owner, ahead);
    else awaited.delete(owner);
  }
  if (awaited.size === 0) TimerUtil.delFun(awaitMoments);
  if (hasCome) HongDianData.instance.update++;
}

/**
 * ms for which changes are gathered. They come in bursts: one push raises the counter ten times, and the replies
 * after the login follow closely.
 */
const GATHER = 150;

/**
 * Calls `show` to work out the red dots of a screen: when it comes onto the stage, and shortly after any dot may have
 * changed. Several changes at once lead to one call. `whenDotsMayChange(this, this.showDots)`
 *
 * Returns a function that asks for another call. A screen whose dots depend on further counters gives it to `hear`.
 */
export function whenDotsMayChange<T extends DisplayObject>(view: T, show: (this: T) => void): () => void {
  let due = 0;
  const now = () => {
    due = 0;
    show.call(view);
  };
  const soon = () => {
    if (view.stage) due ||= after(GATHER, now);
  };
  whileOnStage(view, now, () => {
    cancel(due);
    due = 0;
  });
  hear(view, HongDianData.instance, 'update', soon);
  return soon;
}
