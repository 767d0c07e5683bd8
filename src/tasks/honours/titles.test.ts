/*
 * Plays wearing, changing and losing titles against the sandbox server, then checks how the power
 * of a title is worked out. Requests go through `game.tell`, and their results are read back from
 * `RoleData` and `TitleData`. The tests share one game and those instances, so the first two log
 * in again before they look at any state.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { earned } from '../../../sandbox/server/tasks/titles';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { RmList } from '../../core/net/RmList';
import { TitleDefinition } from '../../core/tables/TitleDefinition';
import { RoleData } from '../../heroes/RoleData';
import { PowerChange1 } from '../../ui/prompts/PowerChange';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { TargetTitleEvent, TargetTitleOffEvent, TargetTitleOnEvent } from '../TargetEvents';
import { TitleData } from './TitleData';
import { wearTitle } from './wearTitle';

useTables();
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
});
afterAll(() => game.stop());

test('the worn title is listed first, then the owned ones, and a stronger title shows the power gained', async () => {
  const gains = vi.spyOn(PowerChange1.instance, 'powerChange').mockImplementation(() => {});
  const titles = TitleData.instance;
  await game.login('veteran');
  await game.tell(new TargetTitleEvent());
  expect(titles.titles.map(({ id }) => id)).toEqual([3, 1, 2, 4, 5, 6, 7, 11, 12, 8, 9, 10]);
  expect([titles.hasTitle(7), titles.hasTitle(8)]).toEqual([true, false]);

  const fighting = () => RoleData.instance.heroList[0]!.fighting;
  const before = fighting();
  await game.tell(new TargetTitleOnEvent({ titleId: 7 }));
  // Title 3 was worn at login, so the gain is the difference between the two titles and not the
  // full power of title 7.
  expect(gains).toHaveBeenLastCalledWith(titles.getZdl(7) - titles.getZdl(3));
  expect(fighting()).toBeGreaterThan(before);
  // Title 8 is not owned and title 1 is no stronger than title 7, so the prompt count stays at the
  // one call made for title 7.
  await game.tell(new TargetTitleOnEvent({ titleId: 8 }));
  await game.tell(new TargetTitleOnEvent({ titleId: 1 }));
  expect([RoleData.instance.titleId, gains.mock.calls.length]).toEqual([1, 1]);
  await game.tell(new TargetTitleOffEvent({ titleId: 1 }));
  expect(RoleData.instance.titleId).toBe(0);
});

test('a lost title can be taken off, and adds no power', async () => {
  await game.login('veteran');
  await game.tell(new TargetTitleOffEvent({ titleId: 3 }));
  const weakest = RoleData.instance.heroList[0]!.fighting;
  const title = TitleDefinition.instance.row(11);
  await game.tell(new TargetTitleOnEvent({ titleId: title.id }));
  expect(RoleData.instance.heroList[0]!.fighting).toBeGreaterThan(weakest);

  const isThere = vi.spyOn(earned, title.id).mockReturnValue(false);
  // The client now holds title 11 as worn but not owned. `wearTitle` has to compare with the worn
  // id before it checks ownership, or it would show the guide instead of sending the request.
  TitleData.instance.take([], title.id);
  const asked = vi.spyOn(Common.service, 'request').mockImplementation(() => {});
  wearTitle(title);
  expect(asked.mock.lastCall?.[0].command).toBe(RmList.TITLE_OFF);
  asked.mockRestore();
  // Makes the client believe that it owns the title, so only the server can notice the loss.
  TitleData.instance.take([title.id], 0);
  await game.tell(new TargetTitleOnEvent({ titleId: title.id }));
  await game.settle();
  expect(TitleData.instance.hasTitle(title.id)).toBe(false);
  await game.login('veteran');
  expect([RoleData.instance.titleId, RoleData.instance.heroList[0]!.fighting]).toEqual([0, weakest]);
  isThere.mockRestore();
});

test('a percentage raises the attributes of the title itself, and negative attributes do not count', () => {
  const title = { ...TitleDefinition.instance.row(1), id: 99 };
  const powerOf = (effect: string) => {
    TitleDefinition.instance.list[99] = Object.assign(TitleDefinition.instance.getVo(1), title, { effect });
    return TitleData.instance.getZdl(99);
  };
  // 500 adds 5 to an attack of 100, so the percentage counts in ten-thousandths: 100 + 100 * 500 /
  // 10,000 = 105.
  expect(powerOf('[att_percent:500];[att:100]')).toBe(powerOf('[att:105]'));
  expect(powerOf('[att:100];[hp:-50]')).toBe(powerOf('[att:100]'));
  // Id 0 means that no title is worn. Its power must be 0, so that a first title counts in full as
  // a gain.
  expect(TitleData.instance.getZdl(0)).toBe(0);
});
