/*
 * Checks where floating messages appear, how long they last and what they say, by reading the
 * children of a fresh stage and moving the clock by hand. The next slot and the idle messages are
 * static and outlive a test, so the slot is reset before each one.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { readErrorTexts } from '../../core/text/errorTexts';
import { type Container, clock, type Label, Stage } from '../../engine';
import { ErrorCode } from './ErrorCode';
import { ErrorCodeUnit } from './ErrorCodeUnit';

const messages = () => Common.stage.children as readonly Container[];
/**
 * The constructor adds the picture first and the label second.
 */
const labelOf = (message: Container) => message.children[1] as Label;

beforeEach(() => {
  useTables({ client_error: [{ nr: 7, words: '体力不足[br]请稍候' }] });
  readErrorTexts();
  Common.stage = new Stage();
  ErrorCodeUnit.idx = 0;
});

test('several messages in a row stack down the screen, and none covers one that is still being read', () => {
  const tell = (text: string) => {
    ErrorCode.addLanguage(text);
    return messages().at(-1)?.y;
  };
  expect(['一', '二', '三'].map(tell)).toEqual([400, 433, 466]);
  clock.run(1500);
  expect(tell('四')).toBe(499);
  // At 2000 ms the first three free slots 0 to 2. The fourth, begun at 1500, still holds slot 3,
  // so the last message gets slot 4: 400 + 4 * 33 = 532.
  clock.run(500);
  // The first three are fading by now.
  expect(['五', '六', '七', '八'].map(tell)).toEqual([400, 433, 466, 532]);
});

test('a flood of messages begins again at the top', () => {
  // The twelfth finds all 11 slots taken and gets `idx`, which has wrapped to 0.
  for (let i = 0; i < 12; i++) ErrorCode.addLanguage('多');
  expect(messages().map(({ y }) => y)).toEqual([...Array(11).keys(), 0].map((slot) => 400 + 33 * slot));
});

test('a message stays for 2.6 seconds, and its object is used again', () => {
  ErrorCode.addLanguage('一');
  const [first] = messages();
  // A message rises for 1200 ms, waits 800 and fades for 600, so it is still there now and gone
  // 100 ms later.
  clock.run(2550);
  expect(first?.parent).toBe(Common.stage);
  clock.run(100);
  expect(first?.parent).toBeNull();
  const idle = ErrorCodeUnit.idle.length;
  ErrorCode.addLanguage('二');
  expect([ErrorCodeUnit.idle.length, messages().length]).toEqual([idle - 1, 1]);
});

test('a code shows its text, or itself if it has none, and an empty message shows nothing', () => {
  ErrorCode.addCode(0);
  ErrorCode.addCode(7);
  ErrorCode.addCode('8');
  ErrorCode.addCode(0, '道具不足', true, 0);
  expect(messages().map((message) => labelOf(message).text)).toEqual(['体力不足\n请稍候', '8', '道具不足']);
  expect(messages().map((message) => labelOf(message).color)).toEqual([0xffffff, 0xffffff, 0xfa6464]);
});

test('a long message stays on the screen and pushes the next one further down', () => {
  // A wrapped text takes one slot for each 33 of its height or part of it, so the next message
  // starts below them all.
  ErrorCode.addLanguage('主公请继续努力征战'.repeat(5));
  ErrorCode.addLanguage('下一条');
  const [long, next] = messages();
  expect(long!.x).toBeGreaterThan(0);
  expect(long!.x + labelOf(long!).width).toBeLessThan(640);
  expect(next!.y).toBeGreaterThanOrEqual(long!.y + labelOf(long!).height);
});
