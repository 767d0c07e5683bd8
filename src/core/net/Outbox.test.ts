/*
 * Tests when an `Outbox` sends a request, holds it back, drops it or gives it up. Time is
 * simulated: `performance.now` returns `now`, and `wait` moves it together with the engine's
 * clock. Each test gets a fresh outbox that writes the bodies of its frames into `sent`, and plays
 * the server by calling `answered` or `ignored` with a token. Tokens count up from 1 in each test,
 * so a request is known by its place among the calls of `ask`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock, Group, Stage } from '../../engine';
import { type GoesOut, Outbox, type Request } from './Outbox';
import { RmList } from './RmList';

let now = 0;
let tokens = 0;
let sent: string[] = [];
let outbox: Outbox;

beforeEach(() => {
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  now += 1000;
  tokens = 0;
  sent = [];
  // Skips the first 10 bytes of the frame, so that only the body is compared.
  outbox = new Outbox((frame) => sent.push(Buffer.from(frame).toString('utf8', 10)), new Map());
});
afterEach(() => {
  outbox.clear();
  vi.restoreAllMocks();
});

function ask(sendData?: object, more: Partial<Request> = {}): void {
  // A request that the outbox drops uses up a token, too. Keep this in mind when counting tokens
  // in a test.
  const token = ++tokens;
  outbox.add({ token, command: RmList.WAR_SHOP, sendData, thisObj: undefined, callback: undefined, ...more });
}

function wait(ms: number): void {
  // Goes in small steps, so that a request set going in one step can be followed by the next
  // within the same wait.
  for (const end = now + ms; now < end; now += 10) clock.step(10);
}

test('a question repeated within 160 ms is dropped; others go out 160 ms apart, in order', () => {
  const order = { id: 1 };
  ask(order);
  ask(order);
  order.id = 2;
  ask(order);
  order.id = 1;
  ask(order);
  ask();
  ask({});
  // The waiting requests must keep the words they had when they were asked, so no 9 may be sent.
  order.id = 9;
  expect(sent).toEqual(['{"id":1}']);
  wait(150);
  expect(sent).toHaveLength(1);
  wait(20);
  expect(sent).toEqual(['{"id":1}', '{"id":2}']);
  wait(600);
  expect(sent).toEqual(['{"id":1}', '{"id":2}', '{"id":1}', '', '{}']);
});

test('a tap sends a question again that the client has just asked by itself', () => {
  const tapped = (id: number) => {
    // The outbox takes a request for a tap if `Stage.tapped` is set while it is added.
    Stage.tapped = new Group();
    ask({ id });
    Stage.tapped = null;
  };
  ask({ id: 1 });
  tapped(1);
  tapped(1);
  ask({ id: 1 });
  wait(600);
  expect(sent).toEqual(['{"id":1}', '{"id":1}']);
});

test('actions never overtake an earlier action, and questions wait for nothing', () => {
  ask({ lock: 1 }, { goesOut: 'once' });
  ask({ lock: 2 }, { goesOut: 'once' });
  ask({ roll: 1 }, { command: RmList.PAY_SURE, goesOut: 'once' });
  ask({ time: 1 }, { command: RmList.WAR_TIME });
  expect(sent).toEqual(['{"lock":1}', '{"time":1}']);
  wait(200);
  // The roll waits behind the second lock, although its own command is free. Once that has gone,
  // it follows without another 160 ms.
  expect(sent.slice(2)).toEqual(['{"lock":2}', '{"roll":1}']);
});

test.each<[GoesOut, string]>([
  ['once', '1 2 1'],
  ['alone', '1 1'],
  ['repeatedly', '1 2 1 1'],
])('which of several taps go out with goesOut %s', (goesOut, expected) => {
  const tap = (id: number) => ask({ id }, { goesOut });
  tap(1);
  wait(100);
  tap(1);
  tap(2);
  wait(80);
  // Answers the first three taps, whether they went out or not. With `alone`, the tap on 2 is
  // missing from the result, because it came while 1 had no answer.
  for (const token of [1, 2, 3]) outbox.answered(RmList.WAR_SHOP, token);
  tap(1);
  wait(170);
  outbox.answered(RmList.WAR_SHOP, 4);
  tap(1);
  wait(200);
  expect(sent.map((body) => JSON.parse(body).id).join(' ')).toBe(expected);
});

test('with `each`, the same words go out again before the answer, but a second tap is dropped', () => {
  const say = () => ask({ message: '好' }, { goesOut: 'each' });
  say();
  wait(100);
  say();
  wait(200);
  // 300 ms after the first, and still without an answer, the same words count as a new message.
  say();
  wait(200);
  expect(sent).toHaveLength(2);
});

test('with `newest`, only the newest list waits, and only the last answer counts', () => {
  const save = (type: number, ...army: number[]) => ask({ type, army }, { goesOut: 'newest' });
  save(1, 7);
  wait(500);
  save(1, 7, 8);
  save(5, 3);
  save(1, 7, 8, 9);
  wait(500);
  expect(sent).toEqual(['{"type":1,"army":[7]}', '{"type":5,"army":[3]}']);
  // A newer list of type 1 is waiting, so this answer is out of date. It only makes way for that
  // list, which has replaced 7, 8.
  expect(outbox.answered(RmList.WAR_SHOP, 1)).toBeUndefined();
  expect(outbox.answered(RmList.WAR_SHOP, 3)).toMatchObject({ token: 3 });
  wait(200);
  expect(sent.slice(2)).toEqual(['{"type":1,"army":[7,8,9]}']);
  expect(outbox.answered(RmList.WAR_SHOP, 4)).toMatchObject({ token: 4 });
  expect(outbox.awaited(RmList.WAR_SHOP)).toEqual([]);
});

test('`lost` runs when no answer will come, but not for a request that was dropped', () => {
  const lost = vi.fn();
  const waits = () => outbox.awaited(RmList.WAR_SHOP).length;
  ask({ id: 1 }, { lost });
  expect(waits()).toBe(1);
  outbox.ignored(RmList.WAR_SHOP, 1);
  expect([waits(), lost.mock.calls.length]).toEqual([0, 1]);
  ask({ id: 1 }, { lost }); // too soon: it is dropped, and calls nothing
  expect([waits(), lost.mock.calls.length]).toEqual([0, 1]);

  ask({ id: 2 }, { lost });
  wait(200);
  ask({ id: 3 }, { lost });
  outbox.clear();
  // `clear` gives up both id 2, which was sent, and id 3, which was still waiting its 160 ms and
  // now never goes out.
  expect([waits(), lost.mock.calls.length]).toEqual([0, 3]);
  wait(500);
  expect(sent).toEqual(['{"id":1}', '{"id":2}']);
});

test('an unanswered request is given up once the server has answered one that was sent much later', () => {
  const lost = vi.fn();
  const pay = () => ask(undefined, { command: RmList.PAY_SURE, goesOut: 'once', lost });
  const askTime = () => {
    ask({}, { command: RmList.WAR_TIME });
    return tokens;
  };
  pay();
  wait(9_000);
  // Sent 9 seconds after the payment, which is not late enough. The payment is still awaited, so
  // the next `pay` is dropped.
  outbox.answered(RmList.WAR_TIME, askTime());
  pay();
  expect([sent, lost.mock.calls.length]).toEqual([['', '{}'], 0]);
  wait(2_000);
  const late = askTime();
  // 11 seconds alone don't give the payment up. It takes the answer to a request sent that much
  // later.
  expect(outbox.awaited(RmList.PAY_SURE)).toHaveLength(1);
  outbox.answered(RmList.WAR_TIME, late);
  pay();
  expect([sent, lost.mock.calls.length]).toEqual([['', '{}', '{}', ''], 1]);
  // A late answer still finds its request, even after `lost` has run for it.
  expect(outbox.answered(RmList.PAY_SURE, 1)).toMatchObject({ token: 1 });
});
