/*
 * Plays the phone app's part: a stubbed `kpMsgSecCheck` records the questions, and
 * `Main.kpMsgSecCheck` gives the answers. Texts and refusals land in one list, `sent`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '../../engine';
import { Main } from '../boot/Main';
import { setFeatures } from '../features';
import { checkText } from './checkText';

afterEach(() => vi.unstubAllGlobals());

test('the text that the phone app has accepted is sent, even if the player has written on meanwhile', () => {
  const asked: string[] = [];
  const sent: string[] = [];
  const send = (text: string) => sent.push(text);
  vi.stubGlobal('kpMsgSecCheck', (text: string) => asked.push(text));
  const addCode = (code: number) => send(`error ${code}`);
  setFeatures([{ panels: { ErrorCode: { instance: { addCode } as never } } }]);
  checkText('on other channels', send);
  expect(sent.splice(0)).toEqual(['on other channels']);

  vi.stubGlobal('pf', Main.PF_TARN_PLUME);
  checkText('first', send);
  checkText('second', send);
  expect([asked, sent]).toEqual([['first'], []]);
  Main.kpMsgSecCheck(1);
  // A second answer finds no text waiting, so 'first' isn't sent twice.
  Main.kpMsgSecCheck(1);
  checkText('bad', send);
  Main.kpMsgSecCheck('0');
  expect(sent).toEqual(['first', 'error 100188']);

  checkText('never answered', send);
  // After exactly 10,000 ms the unanswered text no longer blocks, and the next one takes its
  // place.
  clock.run(10_000);
  checkText('later', send);
  Main.kpMsgSecCheck(1);
  expect(sent.at(-1)).toBe('later');
});
