/*
 * Checks the valley in a sandbox game: which windows the taps open, and what the labels of the
 * world boss say. Both tests share one logged-in game and one panel, so changes to the conditions
 * carry over from the first test to the second.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition } from '../../core/tables/FunVo';
import { type DisplayObject, TouchInput } from '../../engine';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { MeiRmijingPanel } from './MeiRmijingPanel';

let game: TestGame;
let valley: MeiRmijingPanel;
const says = vi.spyOn(ErrorCode, 'addLanguage');

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('veteran');
  await game.settle();
  for (const fun of [Fun.soloBoss, Fun.worldBoss, Fun.duels, Fun.tower])
    FunDefinition.instance.list[fun]!.condition = '';
  // These two stay closed to the test player. The conditions must be set before `show()`, which
  // reads them for the padlocks.
  for (const fun of [Fun.secretRealm, Fun.destiny]) FunDefinition.instance.list[fun]!.condition = '1_999';
  valley = Common.stage.addChild(new MeiRmijingPanel());
  valley.show();
});
afterAll(() => game.stop());

const tap = (part: DisplayObject) => part.emit(new TouchInput('tap', part, 0, 0, 0));

test('a closed building says why it is closed, and the others open their windows', () => {
  expect([valley.mijingBtn.bg1.visible, valley.towerBtn.bg1.visible]).toEqual([true, false]);
  // Records the calls without opening a window.
  const opens = vi.spyOn(Common.ui, 'showUI').mockImplementation(() => {});
  for (const part of [valley.mijingBtn, valley.jianzhu4, valley.btn1]) tap(part);
  expect(opens).not.toHaveBeenCalled();
  expect(says).toHaveBeenCalledWith(1003529);
  // Destiny opens after `show()`. The tap still works, because the handler checks the condition
  // afresh.
  FunDefinition.instance.list[Fun.destiny]!.condition = '';
  for (const part of [valley.boss, valley.worldBossBtn, valley.jianzhu2, valley.btn1]) tap(part);
  const { UI_ID_BOSS, UI_ID_YQDX, UI_ID_YEWAI } = Constants;
  // The boss and the world boss are tabs of one window, hence the same id twice.
  expect(opens.mock.calls.map(([id]) => id)).toEqual([UI_ID_BOSS, UI_ID_BOSS, UI_ID_YQDX, UI_ID_YEWAI]);
  expect(BossData.instance.anNiu).toBe(BossData.instance.typeList[0]);
});

test('the valley shows when the world boss comes, and the attempts left while it is there', async () => {
  expect([valley.time.text, valley.num0.visible]).toEqual(['每日现身：12:00-12:30   20:00-20:30', false]);
  vi.spyOn(BossData.instance, 'setNote1').mockReturnValue(true);
  // Raising the watched counter triggers the refresh that reads the mocked answer, and `settle`
  // waits for it.
  BossData.instance.worldupdate++;
  await game.settle();
  expect([valley.time.visible, valley.num0.text]).toEqual([false, '剩余3次']);
});
