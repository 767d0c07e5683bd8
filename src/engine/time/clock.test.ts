/*
 * Steps the shared `clock` by hand and checks when timeouts, timers, tweens and frame handlers
 * run, and what they see as `now`. Real time plays no part: `sinceFrame` gives 0 unless a test
 * replaces it, so work asked for between two steps begins at `now`. The clock is never set back,
 * so tests measure from its current time or count what happened. Tweens, handlers and hooks left
 * on it would reach into the next test, which is why endless ones are stopped and changed hooks
 * restored. Tests that need a clock with no past make their own.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { after, Clock, cancel, clock, Timer } from './clock';
import { ease } from './ease';
import { Pace } from './Pace';
import { pauseTweens, resumeTweens, stopTweens, tween } from './tween';

const reported = clock.onError;
afterEach(() => {
  clock.onError = reported;
});

// The sum is 36 * 10 = 360 ms, then 123 + 50 + 27 = 200 more, so 560. It holds for frames of 250
// ms too, as each callback sees its own due time as `now` and the next delay counts from there,
// not from the end of the frame.
test('chains of short delays and tweens take exactly their sum, whatever the frames', () => {
  for (const frame of [7, 16, 33, 250]) {
    const start = clock.now;
    const log: [string, number][] = [];
    const box = { x: 0 };
    const count = (left: number) => {
      if (left > 0) after(10, count, undefined, left - 1);
      else {
        log.push(['counted', clock.now - start]);
        tween(box)
          .to({ x: 5 }, 123)
          .wait(50)
          .call(() => after(27, () => log.push(['end', clock.now - start])));
      }
    };
    count(36);
    for (let t = 0; t < 1500; t += frame) clock.step(frame);
    expect(log).toEqual([
      ['counted', 360],
      ['end', 560],
    ]);
  }
});

// Both tweens are moved to 16 before the callback due at 12 runs, so it already sees `b` at its
// end.
test('a frame runs tween values, tween callbacks, timeouts by due time, then frame handlers', () => {
  const log: string[] = [];
  const a = { x: 0 };
  const b = { x: 0 };
  const frame = () => log.push('frame');
  after(9, () => log.push('timeout 9'));
  after(3, () => {
    log.push('timeout 3');
    // Due at 3 as well, since the callback sees 3 as `now`. It therefore runs before the two
    // timeouts due at 9, though it was asked for last.
    after(0, () => log.push('then 3'));
  });
  after(9, () => log.push('second 9'));
  tween(a)
    .to({ x: 1 }, 12)
    .call(() => log.push(`a sees b at ${b.x}`));
  tween(b).to({ x: 16 }, 16);
  clock.onFrame(frame);
  // The second request is ignored, so one `offFrame` is enough and the second step logs nothing.
  clock.onFrame(frame);
  clock.step(16);
  clock.offFrame(frame);
  clock.step(16);
  expect(log).toEqual(['a sees b at 16', 'timeout 3', 'then 3', 'timeout 9', 'second 9', 'frame']);
});

test('a delay that begins between two frames takes its full time', () => {
  const one = new Clock();
  const ran = vi.fn();
  // The delay begins 150 ms after the last frame, so it is due at 350. The steps reach 250, 340
  // and 350, and a timeout due exactly at the end of a frame still runs in it.
  one.sinceFrame = () => 150;
  one.after(200, ran);
  one.step(250);
  one.step(90);
  expect(ran).not.toHaveBeenCalled();
  one.step(10);
  expect(ran).toHaveBeenCalledOnce();
});

test('a tween that begins late in a long frame does not jump in the next, and long frames count for less', () => {
  const pace = new Pace();
  const frame = (ms: number) => Math.round(pace.count(ms));
  for (let i = 0; i < 60; i++) frame(16);
  // What a frame counts for depends on those before it: 180 ms after a run of short frames count
  // for 35, while 90 ms after sixty like it count in full.
  expect([frame(33), frame(180), frame(16)]).toEqual([33, 35, 16]);
  // On a phone that is always slow, time passes as fast as elsewhere.
  for (let i = 0; i < 60; i++) frame(90);
  expect(frame(90)).toBe(90);

  const popup = { x: 0 };
  const { sinceFrame } = clock;
  // A tween reads `sinceFrame` once, when it is made, so the old function can return before the
  // step. The tween begins at 100, and a step of 110 leaves it 10 of its 160 ms.
  clock.sinceFrame = () => 100;
  tween(popup).to({ x: 160 }, 160);
  clock.sinceFrame = sinceFrame;
  clock.step(110);
  expect(popup.x).toBe(10);
});

test('cancelling nothing, 0 or an old id is harmless', () => {
  const ran = vi.fn();
  const old = after(1, ran);
  clock.step(5);
  const next = after(1, ran);
  // Ids only count up from 1, so 0 belongs to no timeout and an old id can't hit the newer `next`,
  // which must still run.
  for (const id of [undefined, null, 0, old]) cancel(id);
  clock.step(5);
  expect(ran).toHaveBeenCalledTimes(2);
  cancel(next);
  const gone = after(1, ran);
  cancel(gone);
  clock.step(5);
  expect(ran).toHaveBeenCalledTimes(2);
});

test('after a pause 250 ms are made up, and a callback that repeats without a delay does not hang the frame', () => {
  let ticks = 0;
  const timer = new Timer(10);
  timer.on('tick', () => ticks++);
  timer.start();
  let spins = 0;
  const spin = () => {
    spins++;
    // A callback that was asked for without a delay and asks so again gets 1 ms. The step counts
    // for 250 ms, so this ends after about 251 rounds; with a true 0 it would never leave the
    // step.
    spinning = after(0, spin);
  };
  let spinning = after(0, spin);
  clock.step(60_000);
  timer.stop();
  // Each round stores its new id, so this cancels the one that is still waiting.
  cancel(spinning);
  expect(ticks).toBe(25);
  expect(spins).toBeLessThan(300);
});

test('an error in one callback is reported, and the others still run', () => {
  const errors: unknown[] = [];
  // The usual handler throws the error again in a microtask, which would fail the run. `afterEach`
  // puts it back.
  clock.onError = (error) => errors.push(error);
  const ran = vi.fn();
  after(1, () => {
    throw 'broken';
  });
  after(2, ran);
  clock.step(16);
  expect(errors).toEqual(['broken']);
  expect(ran).toHaveBeenCalled();
});

test('frame handlers run 60 times a second on faster screens, and in every frame on slower ones', () => {
  for (const [rate, expected] of [
    [30, 30],
    [60, 60],
    [90, 60],
    [144, 60],
  ] as const) {
    // Time still owed to the handlers carries over between frames, so each rate needs a fresh
    // clock.
    const own = new Clock();
    let frames = 0;
    let time = 0;
    own.onFrame((ms) => {
      frames++;
      time += ms;
    });
    // At 90 a second a frame brings 11.1 ms, too little for a call, so two frames of three call
    // the handler. It gets the time since its last call, so skipped frames are not lost from the
    // sum.
    for (let i = 0; i < rate; i++) own.step(1000 / rate);
    expect(Math.abs(frames - expected), `${rate} a second`).toBeLessThanOrEqual(1);
    expect(time).toBeGreaterThan(960);
  }
});

test('a timer can stop during a tick, completes after its count and can start again', () => {
  const log: string[] = [];
  const timer = new Timer(5, 3);
  timer.on('tick', () => log.push(`tick ${timer.ticks}`));
  timer.on('complete', () => log.push(`complete ${timer.running}`));
  timer.start();
  // Has no effect; a second timeout would double the ticks.
  timer.start();
  clock.run(100);
  expect(log).toEqual(['tick 1', 'tick 2', 'tick 3', 'complete false']);
  log.length = 0;
  // The next timeout is already set when `tick` is emitted, so `stop` can cancel it. `complete`
  // must not follow. The start below counts from 0 again, because all 3 ticks were used up.
  timer.on('tick', () => timer.ticks === 2 && timer.stop());
  timer.start();
  clock.run(100);
  expect(log).toEqual(['tick 1', 'tick 2']);
});

test('tweens end exactly; with 0 or negative durations they jump, then call', () => {
  const log: number[] = [];
  const box = { x: 0.1, width: 70 };
  tween(box)
    .to({ x: 0.7 }, 30, ease.backIn)
    .call(() => log.push(box.x));
  tween(box)
    .to({ width: 10 }, -60)
    .call(() => log.push(box.width))
    .to({ width: 20 }, 0);
  // The chain stops at its callback before it goes on, so the callback sees 10 although the width
  // is 20 by the end of the same frame.
  clock.run(16);
  expect(log).toEqual([10]);
  expect(box.width).toBe(20);
  clock.run(32);
  expect(log).toEqual([10, 0.7]);
});

test('tweens of one object run side by side; stopping them keeps the values and drops the callbacks', () => {
  const ended = vi.fn();
  const card = { x: 0, rotation: 0, alpha: 1 };
  tween(card).to({ x: 100 }, 100).call(ended);
  tween(card).wait(50).to({ rotation: 50 }, 50).call(ended);
  // Start values are read at the first move, in the order of the tweens. The first one has set `x`
  // to 25 by then, so this one goes from 25 to 0 and stands at 12.5 halfway.
  tween(card).to({ x: 0 }, 50);
  clock.step(25);
  expect(card.x).toBe(12.5);
  clock.step(50);
  expect(card).toEqual({ x: 0, rotation: 25, alpha: 1 });
  stopTweens(card);
  clock.run(200);
  expect(card).toEqual({ x: 0, rotation: 25, alpha: 1 });
  expect(ended).not.toHaveBeenCalled();
});

test('a callback may stop the tweens of its object and start the next one without losing time', () => {
  const cart = { x: 0 };
  const stops: number[] = [];
  const go = (to: number) => {
    // Also stops the tween whose callback is running. The new one begins at that callback's due
    // time: after 40 ms it has had 15 of its 25 ms and stands at 160.
    stopTweens(cart);
    stops.push(clock.now - start);
    if (to <= 300) {
      tween(cart)
        .to({ x: to }, 25)
        .call(go, undefined, to + 100);
    }
  };
  const start = clock.now;
  go(100);
  clock.step(40);
  expect(cart.x).toBeCloseTo(160);
  clock.step(60);
  expect(stops).toEqual([0, 25, 50, 75]);
  expect(cart.x).toBe(300);
});

test('a chain of tweens that takes no time does not hang the frame', () => {
  const cart = { x: 0 };
  let rounds = 0;
  const again = () => {
    rounds++;
    tween(cart).to({ x: 1 }, 0).call(again);
  };
  again();
  // A loop whose pass takes no time ends after one pass. The chain above goes on only in the next
  // frame, as its tween began at the very time its callback was due.
  tween(cart).set({ x: 2 }).loop();
  clock.step(16);
  stopTweens(cart);
  expect(rounds).toBeLessThan(5);
});

test('an endless tween repeats its way, even if it ends where it began', () => {
  const wheel = { rotation: 0 };
  const seen: number[] = [];
  tween(wheel)
    .to({ rotation: 360 }, 100)
    .loop()
    .onStep(() => seen.push(wheel.rotation));
  for (let i = 0; i < 6; i++) clock.step(40);
  stopTweens(wheel);
  clock.step(40);
  // Each pass starts from the 0 read the first time. At 120 ms the second pass is 20 ms old, which
  // gives 72; at 200 ms a third pass has just begun, which gives 0.
  for (const [i, angle] of [144, 288, 72, 216, 0, 144].entries()) expect(seen[i]).toBeCloseTo(angle);
  expect(seen).toHaveLength(6);
});

test('`onStep` hears of the last step, but of none after a stop', () => {
  const counter = { gain: 0 };
  const seen: number[] = [];
  const count = () =>
    tween(counter)
      .onStep(() => seen.push(counter.gain))
      .to({ gain: 100 }, 100);
  count();
  for (let i = 0; i < 3; i++) clock.step(50);
  expect(seen).toEqual([50, 100]);
  counter.gain = 0;
  count();
  clock.step(50);
  stopTweens(counter);
  clock.step(50);
  expect(seen).toEqual([50, 100, 50]);
});

test('a paused tween goes on where it stood', () => {
  const pointer = { x: 0 };
  tween(pointer).to({ x: 100 }, 100);
  clock.step(30);
  pauseTweens(pointer);
  clock.run(500);
  expect(pointer.x).toBe(30);
  // Moves the start of the step on by the 500 ms of the pause, so the next 20 ms lead from 30 to
  // 50.
  resumeTweens(pointer);
  clock.step(20);
  expect(pointer.x).toBe(50);
  stopTweens(pointer);
});

test('a tween calls a setter on every step, and starts at 0 if the property cannot be read', () => {
  const places: number[] = [];
  const flight = {
    set factor(value: number) {
      places.push(value);
    },
  };
  tween(flight).to({ factor: 1 }, 40);
  // The fourth step writes nothing, because the tween ended in the third.
  for (let i = 0; i < 4; i++) clock.step(16);
  expect(places).toEqual([0.4, 0.8, 1]);
});

test('every curve begins at 0 and ends at 1', () => {
  for (const [name, curve] of Object.entries(ease)) {
    expect(curve(0), name).toBeCloseTo(0);
    expect(curve(1), name).toBeCloseTo(1);
  }
  expect(ease.quartOut(0.5)).toBeCloseTo(0.9375);
  // The curve dips to about -0.05 here, so values may leave the range between start and end.
  expect(ease.backIn(0.2)).toBeLessThan(0);
  expect(ease.bounceOut(1 / 2.75)).toBeCloseTo(1);
});
