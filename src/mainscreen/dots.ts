import { BossData } from '../campaign/BossData';
import { offered } from '../core/features';
import { hear, whileOnStage } from '../core/mvc/life';
import { FunVo } from '../core/tables/FunVo';
import { serverNow } from '../core/time/serverNow';
import { TimerUtil } from '../core/time/TimerUtil';
import { after, cancel, type DisplayObject } from '../engine';
import { HongDianData } from './HongDianData';

/**
 * What has a red dot on the main screen, in its bar at the bottom, in the home city, where players fight, in the
 * valley of trials, and at the door in the heroes' garden.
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
     * What lights a red dot. A dot is lit while one of its rules holds. Whoever changes what a rule reads raises
     * `HongDianData.update`.
     */
    dots?: readonly (readonly [at: DotPlace, waits: Rule])[];
  }
}

export function waitsAt(place: DotPlace): boolean {
  return offered('dots').some(([at, waits]) => at === place && waits());
}

/** The rule that the player has attempts left at what everybody may do so often a day. */
export const hasTries =
  (gate: number, counter: number): Rule =>
  () =>
    FunVo.isOpen(gate) && BossData.instance.getWanjNum(counter) > 0;

const awaited = new Map<object, readonly number[]>();

/**
 * Has all dots worked out anew at moments of the server's clock, in ms: something is done by then that the player may
 * not be looking at. Another call of the same owner takes the place of his last one.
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

/** Changes come in bursts: a push raises the counter ten times, and the replies after the login follow closely. */
const GATHER = 150;

/**
 * Works out the red dots of a screen: when it comes onto the stage, and a moment after changes that may light or
 * put out any dot, once for all of them. `whenDotsMayChange(this, this.showDots)`
 *
 * What it returns asks for the same, for who has further counters to hear.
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
