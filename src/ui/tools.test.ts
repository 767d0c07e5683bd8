import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import '../theme';
import { Common } from '../core/Common';
import { forgetAll } from '../core/util/only';
import { clock, Label, Stage } from '../engine';
import { ShopData } from '../shop/ShopData';
import { countdown } from './countdown';

const START = 1_000_000;
let stage: Stage;

beforeEach(() => {
  forgetAll();
  useTables({ client_language: [{ id: 1000150, value: '天' }] });
  stage = new Stage();
  Common.stage = stage;
  ShopData.instance.mvcTime = START;
});

/** Seconds pass, on the server too. */
function pass(seconds: number) {
  for (let i = 0; i < seconds; i++) {
    ShopData.instance.mvcTime = ShopData.instance.now + 1000;
    clock.run(1000);
  }
}

test('a countdown runs while it is seen, and tells its end once', () => {
  const label = new Label();
  const ended = vi.fn();
  countdown(label, START + 65_000, ended);
  expect(label.text).toBe('01:05');
  pass(2);
  expect(label.text).toBe('01:05');
  stage.addChild(label);
  expect(label.text).toBe('01:03');
  pass(3);
  expect(label.text).toBe('01:00');

  stage.removeChild(label);
  pass(100);
  expect(ended).not.toHaveBeenCalled();
  stage.addChild(label);
  pass(2);
  expect([label.text, ended.mock.calls.length]).toEqual(['00:00', 1]);
});

test('another countdown takes the place of the first, and several run beside each other', () => {
  const [one, two] = [new Label(), new Label()];
  for (const label of [one, two]) stage.addChild(label);
  const first = vi.fn();
  countdown(one, START + 2000, first);
  countdown(two, START + 5000);
  countdown(one, START + 9000, undefined, (ms) => `${ms / 1000}s`);
  pass(3);
  expect([one.text, two.text, first.mock.calls.length]).toEqual(['6s', '00:02', 0]);
  countdown(one, 0);
  pass(1);
  expect([one.text, two.text]).toEqual(['', '00:01']);
});
