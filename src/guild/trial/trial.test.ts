/*
 * Plays the trial against the sandbox server, from the weekly pause to the login. The tests share
 * one game and one window and run in order, so each starts from what the earlier ones left: opened
 * chests, revived heroes and a moved clock. Moving or skipping one can change the results of those
 * after it.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { moveTo, now } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { battleKind } from '../../battle/BattleKindVo';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { ServerClock } from '../../core/time/serverNow';
import { clock, TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { WanjNumEvent } from '../../ui/tries/triesEvents';
import { CountryEvent } from '../CountryEvents';
import { CountryRebornAlert } from './CountryRebornAlert';
import { CountryTrialData, REVIVALS } from './CountryTrialData';
import { CountryTrial5531Event, CountryTrial5536Event, CountryTrialEvent } from './CountryTrialEvents';
import type { CountryTrialModule } from './CountryTrialModule';
import { CountryTrialStageRender } from './CountryTrialStageRender';
import { feature } from './feature';
import { checkTime } from './pause';

// 4 January 2027 is a Monday, so the times lie around the start of a week.
test('the trial pauses for half an hour at the start of a week', () => {
  const at = (time: string) => {
    ServerClock.instance.mvcTime = new Date(`2027-01-${time}`).getTime();
    return checkTime();
  };
  // The cases cover both edges: 00:29:59 is still closed and 00:30:00 is open. 01:10 shows that
  // the hour counts as well as the minute, and the 5th that other days have no pause.
  const times = ['03T23:59:00', '04T00:00:00', '04T00:29:59', '04T00:30:00', '04T01:10:00', '05T00:10:00'];
  expect(times.map(at)).toEqual([true, false, false, true, true, true]);
});

let game: TestGame;
let trial: CountryTrialModule;

// Vitest runs this before the first test too, although it stands below it.
beforeAll(async () => {
  useTables();
  for (const fun of [90, 95]) FunDefinition.instance.list[fun]!.condition = '';
  game = await TestGame.start();
  await game.login('veteran');
  await game.settle();
  await game.tell(new CountryEvent());
  trial = await game.open<CountryTrialModule>(Constants.UI_ID_COUNTRY_TRIAL);
  await game.settle();
});
afterAll(() => game.stop());

test('each boss can be fought, has a chest to open, or is done', async () => {
  const cells = () =>
    [trial.boss0, trial.boss1, trial.boss2].map(({ done, btn0, btn }) =>
      [done, btn0, btn].map((part) => part.visible),
    );
  // Each row has a single true value, in the order `done`, `btn0`, `btn`. `waits` is [false, true,
  // false].
  const [claimed, waits, alive] = [0, 1, 2].map((i) => [0, 1, 2].map((part) => part === i));
  expect(cells()).toEqual([claimed, waits, alive]);
  expect(trial.stages.cellsOf(CountryTrialStageRender)[0]!.note.visible).toBe(true);
  await game.tell(new CountryTrial5531Event({ id: trial.boss1.vo!.id }));
  expect(cells()).toEqual([claimed, claimed, alive]);
  // The stage's dot came from the one waiting chest, so it goes out once that is opened.
  expect(trial.stages.cellsOf(CountryTrialStageRender)[0]!.note.visible).toBe(false);
});

test('an empty answer heals no boss, closes no stage and fells no hero', async () => {
  const state = CountryTrialData.instance;
  // `boss0` is already beaten, so if missing fields were taken as a fresh start, its health would
  // change.
  const known = () => [state.chapterId, state.ownLeft(trial.boss0.vo!.id)];
  const before = known();
  game.server.next('WAR_COUNTRY_TRIAL_INFO', () => ({}));
  await game.tell(new CountryTrialEvent());
  expect(known()).toEqual(before);
  game.server.next('WAR_5536', () => ({ heroInfo: {} }));
  await game.tell(new CountryTrial5536Event());
  // A hero that the answer doesn't mention must not count as having no health.
  expect(state.getRoleHp(RoleData.instance.heroList[0]!.id).hp).toBeGreaterThan(0);
});

test('heroes are revived for an item, then for gold, which is more each time', async () => {
  const { team } = battleKind(WarType.TYPE114);
  await game.tell(new CountryTrial5536Event());
  // The first number of `health` is the hero's current health. This is a function, so that the
  // fallen can be counted again after the revivals.
  const fallen = () => RoleData.instance.heroList.filter((hero) => team!.health!(hero)[0] === 0);
  const popup = CountryRebornAlert.instance;
  const [first, second] = fallen();
  const costs = [first!, second!].map(() => '');
  for (const [i, hero] of [first!, second!].entries()) {
    popup.show(hero);
    // Asks for the number of revivals before the price is read, and again after each revival,
    // because the price depends on it.
    await game.tell(new WanjNumEvent([REVIVALS]));
    costs[i] = popup.lb.text;
    popup.sureBtn.emit('tap');
    await game.tell(new WanjNumEvent([REVIVALS]));
  }
  expect(costs).toEqual([expect.stringContaining('还魂丹x1'), expect.stringContaining('元宝x40')]);
  const left = () => CountryTrialData.instance.revivalsLeft;
  expect([fallen().length, left()]).toEqual([0, 1]);
  // A new login on the same day brings no more revivals.
  await game.login('veteran');
  // After a login the client shows the full 3 until the server's number arrives. `showPanel` asks
  // for it, and the two revivals made before leave 1.
  expect(left()).toBe(3);
  trial.showPanel();
  await vi.waitFor(async () => {
    await game.settle();
    expect(left()).toBe(1);
  });
});

test('a new week begins with a pause, one message about it, a new difficulty and the first stage', async () => {
  // Starts on stage 3, so that the return to stage 1 can be seen at the end.
  CountryTrialData.instance.trialCurIdx = 3;
  trial = await game.open<CountryTrialModule>(Constants.UI_ID_COUNTRY_TRIAL);
  await game.settle();
  moveTo(1, '0:10');
  // The sandbox's clock and the client's clock are separate, and both have to stand at ten past
  // midnight on Monday.
  ServerClock.instance.mvcTime = now();
  const says = vi.spyOn(ErrorCode, 'addCode');
  // On a slow line the player taps before the answer has come, and the window is still fading when it comes.
  trial.showPanel();
  trial.emit(new TouchInput('tap', trial, 0, 0, 0));
  clock.run(200);
  await game.ask(RmList.WAR_TIME);
  // The window is still on the stage when the answer clears the difficulty, which is the case this
  // test needs.
  expect([CountryTrialData.instance.trialDiff, !!trial.stage]).toEqual([0, true]);
  // The tap accounts for the one message. A second would mean that the closing window still
  // reacted to the answer.
  expect(says.mock.calls).toEqual([[100201]]);
  says.mockRestore();
  await game.settle();
  const { trialDiff, trialCurIdx } = CountryTrialData.instance;
  expect([trialDiff, trialCurIdx, Common.ui.hasModule(Constants.UI_ID_COUNTRY_TRIAL)]).toEqual([0, 1, false]);
});

test('at the login only members load the trial, once their guild is known', async () => {
  const asks = async (name: string) => {
    await game.login(name);
    RoleData.instance.dungeonId = 200;
    const request = vi.spyOn(Common.service, 'request');
    // Runs the queries of the login before the guild is known; the guild's answer comes with the
    // event below.
    for (const { ask } of feature.queries!) ask();
    await game.tell(new CountryEvent());
    await game.settle();
    const sent = request.mock.calls.filter(([{ command }]) => command === RmList.WAR_5533);
    request.mockRestore();
    return sent.length;
  };
  // The array awaits one login after the other. For the member, 2 would mean that the query had
  // asked as well as the guild's answer.
  expect([await asks('newcomer'), await asks('veteran')]).toEqual([0, 1]);
});
