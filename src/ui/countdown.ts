import { TimerUtil } from '../core/time/TimerUtil';
import { TimeUtil } from '../core/time/TimeUtil';
import type { Label } from '../engine';
import { ShopData } from '../shop/ShopData';

interface Running {
  end: number;
  write(ms: number): string;
  onEnd?: (() => void) | undefined;
  tick(): void;
}

const running = new WeakMap<Label, Running>();

/**
 * Lets a label count down to a moment of the server's clock, in ms: "01:05:00", or what `write` makes of the ms
 * left. It ticks only while the label is on the stage. `onEnd` runs once, when the player sees it end. Another
 * call for the same label replaces the first; `end` 0 stops it.
 */
export function countdown(
  label: Label,
  end: number,
  onEnd?: () => void,
  write: (ms: number) => string = (ms) => TimeUtil.format(ms),
): void {
  const known = running.get(label);
  if (known) Object.assign(known, { end, write, onEnd });
  else {
    const timer: Running = { end, write, onEnd, tick: () => tick(label) };
    running.set(label, timer);
    label.on('added', timer.tick);
    label.on('removed', () => TimerUtil.delFun(timer.tick));
  }
  tick(label);
}

function tick(label: Label): void {
  const timer = running.get(label);
  if (!timer) return;
  const { now } = ShopData.instance;
  const left = Math.max(0, timer.end - now);
  const known = timer.end > 0 && now > 0;
  label.text = known ? timer.write(left) : '';
  if (!label.stage) return;
  if (timer.end > 0 && (!known || left > 0)) {
    TimerUtil.addFun(timer.tick);
    return;
  }
  TimerUtil.delFun(timer.tick);
  const { onEnd } = timer;
  timer.onEnd = undefined;
  if (known) onEnd?.();
}
