/*
 * Installs the features, sends pushes in as UpdateEvent and checks what arrives at the other end:
 * the events of a feature, the fields of shared data objects, or the alert shown. The data objects
 * keep their values from test to test, so update counters are compared with their value before the
 * push. Delayed events come when a test runs the clock.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { registerPanels } from '../../../test/registerPanels';
import { install } from '../../app/install';
import { BagData } from '../../bag/inventory/BagData';
import { clock } from '../../engine';
import { SummerHdData } from '../../events/seasonal/summer/SummerHdData';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShopData } from '../../shop/ShopData';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { type GoodsChange, UpdateEvent } from '../CoreEvents';
import type { MvcEvent } from '../mvc/MvcEvent';
import { dispatch, MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { LoginData } from './LoginData';
import { PUSHES } from './pushes';
import { LoginErrorCommand } from './sessionCommands';

const push = (command: number, data?: unknown) => dispatch(new UpdateEvent(data, String(command)));

const alert = { show: vi.fn(), canClose: true };

beforeAll(() => {
  install();
  registerPanels({ Alert: { instance: alert } });
  // Each text names its id, so the expectations can tell which message was chosen.
  vi.spyOn(Common.language, 'getLanguage').mockImplementation((id) => `text ${id}`);
});

// The mock is shared, and tests read its first call.
beforeEach(() => alert.show.mockReset());

test("a push becomes an event of its feature that carries the push's number; one push is delayed by five seconds", () => {
  const heard = vi.fn();
  const hear = ({ data }: MvcEvent) => heard(data);
  MvcEventDispatcher.getInstance(Constants.SCENE_ID_WAR).on('WarEndEvent', hear);
  MvcEventDispatcher.getInstance(Constants.UI_ID_SHENBING).on('Gem1021Event', hear);
  push(1102, { win: 1 });
  push(1021);
  // This number has no entry in the table, so the push is dropped and adds no call to heard.
  push(6026, 'nobody knows it');
  expect(heard.mock.calls).toEqual([[{ win: 1, command: '1102' }]]);
  // The delay is 5000 ms: nothing more may come by 4990, and the event must be there by 5010.
  clock.run(4990);
  expect(heard).toHaveBeenCalledTimes(1);
  clock.run(20);
  expect(heard).toHaveBeenLastCalledWith({ command: '1021' });
});

test('no push fails when its payload is missing', () => {
  const errors = vi.spyOn(clock, 'onError').mockImplementation(() => {});
  // A push can fail in two ways: by throwing during the dispatch, or later on the clock, which
  // reports to onError. Emptying the recorded calls with splice keeps one error from being counted
  // again for the next command.
  const failed = Object.keys(PUSHES).filter((command) => {
    try {
      push(Number(command));
      clock.run(100);
      return errors.mock.calls.splice(0).length > 0;
    } catch (error) {
      console.warn(command, String(error));
      return true;
    }
  });
  expect(failed).toEqual([]);
  errors.mockRestore();
});

test('a push of new counts updates each of them where it is kept', () => {
  const change = (type: string, number: number, itemId?: number): GoodsChange => ({ type, number, itemId });
  const before = HongDianData.instance.update;
  push(6024, [
    change('gold', 500),
    change('lord_exp', 20),
    change('contry_exp', 30, 4),
    change('honour', 5, 60),
    change('work', 7),
    change('fish', 8, 2),
    change('ploy_res', 9, 17),
    change('ploy_res', 10, 18),
    change('hd_item3', 11),
  ]);
  // A payload that is not a list must change none of the values checked below.
  push(6024, 'no list');
  const { gold, exp } = RoleData.instance;
  expect([gold, exp]).toEqual([500, 20]);
  // For some types itemId carries a second value: fish 8 with itemId 2 gives fishExp 8 and fishLv
  // 2.
  expect(CountryData.instance).toMatchObject({
    countrylv: 4,
    exp: 30,
    honourToday: 5,
    totalHonour: 60,
    work: 7,
    fishLv: 2,
    fishExp: 8,
    ziyunUpdate: 1,
  });
  expect(ShopData.instance).toMatchObject({ ploy_res1: 9, value: 10 });
  expect(SummerHdData.instance.hd_item3).toBe(11);
  // Nine changes in one push raise the counter once, not nine times.
  expect(HongDianData.instance.update).toBe(before + 1);
});

test('a push of new counts shows new items at once, and takes a number that came as text', () => {
  const before = BagData.instance.update;
  push(6024, [
    { type: 'gold', number: '500' },
    { type: 'item', pid: 8, itemId: 7, number: '3' },
  ]);
  // mend would leave these numbers as text, since "number" is not one of its id fields, so the
  // conversion has to happen where the push is taken in.
  expect([RoleData.instance.gold, BagData.instance.itemList[0]?.num]).toEqual([500, 3]);
  expect(BagData.instance.update).toBe(before + 1);
});

test.each([
  [1003, 'text 1000004'],
  [1004, 'text 1000005'],
  [1005, 'text 1000006'],
  [1006, 'text 1000004'],
])('kick %i shows %s, and its OK starts the game over', (command, text) => {
  const refresh = vi.spyOn(Common, 'refresh').mockImplementation(() => {});
  // The flag is static and would still be set from the row before.
  LoginErrorCommand.isError = false;
  push(command);
  expect([LoginErrorCommand.isError, LoginData.instance.needRelogin]).toEqual([true, true]);
  const [shown, question] = alert.show.mock.calls[0] ?? [];
  expect(shown).toBe(text);
  if (!text) return;
  question.ok();
  expect(refresh).toHaveBeenCalledOnce();
  refresh.mockRestore();
});

test('the forced logout ends the connection and says why', () => {
  // The spy only records the call; the real close still runs.
  const close = vi.spyOn(Common.service, 'close');
  push(1017, { type: '3' });
  expect(close).toHaveBeenCalledOnce();
  expect(alert.show.mock.calls[0]?.[0]).toBe('text 1000032');
});
