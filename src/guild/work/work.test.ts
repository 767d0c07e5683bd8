/*
 * Plays guild work through the real popups against the sandbox server. One game serves all the
 * tests, so jobs, gold, goods and the clock carry over from one to the next, and the order of the
 * tests matters. The job begun in hall 3 by the first test, for example, is ended by the second.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { count } from '../../../sandbox/server/goods';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { BagData } from '../../bag/inventory/BagData';
import { RmList } from '../../core/net/RmList';
import { type Button, TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Alert } from '../../ui/dialogs/Alert';
import { CountryData, type Hall } from '../CountryData';
import { CountryEvent } from '../CountryEvents';
import { CountryWork1Panel } from './CountryWork1Panel';
import { CountryWork2Panel } from './CountryWork2Panel';
import { CountryWorkData, JobState } from './CountryWorkData';
import { CountryWorkRwEvent } from './CountryWorkEvents';
import { CountryWorkPanel } from './CountryWorkPanel';

let game: TestGame;
const work = () => CountryWorkData.instance;
const tap = async (button: Button) => {
  button.emit('tap');
  await game.settle();
};
/** Taps a hall in the list of jobs. */
const choose = (hall: Hall) => {
  const { list } = CountryWorkPanel.instance;
  // Halls count from 1 and cells from 0, so hall 3 is cell 2. What opens depends on the state of
  // the hall's job.
  list.emit(new TouchInput('tap', list.cellAt(hall - 1)!, 0, 0, 0));
};
/** Begins the longest job of a hall. */
const begin = async (hall: Hall) => {
  // No length has to be tapped, because the popup chooses the hall's first job when it opens.
  choose(hall);
  await tap(CountryWork1Panel.instance.btn1);
};

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('veteran');
  // The client's gold is set to the server's amount, since the popup compares the price with it
  // before it sends anything.
  RoleData.instance.gold = count(players.of('veteran')[0]!, 'gold');
  CountryWorkPanel.instance.show();
  await game.settle();
});
beforeEach(() => game.settle());
afterAll(() => game.stop());

test('a second job also costs gold, about which the player is asked, and energy is paid once', async () => {
  const { gold } = RoleData.instance;
  // The job in hall 1 is already running, so the tap leads to the question about gold, and hall 3
  // stays idle until the player agrees.
  await begin(3);
  expect(work().stateOf(3)).toBe(JobState.idle);
  await tap(Alert.instance.sureBtn);
  expect(work().stateOf(3)).toBe(JobState.running);
  expect([RoleData.instance.gold, CountryData.instance.work]).toEqual([gold - 40, 60]);
  // The client took the energy off itself when the job began. Fresh data from the server must lead
  // to the same 60, not to a second deduction.
  await game.tell(new CountryEvent());
  expect(CountryData.instance.work).toBe(60);
  // An answer without jobs must leave the known ones in place.
  work().take({});
  expect(work().stateOf(3)).toBe(JobState.running);
});

test('ending a job at once costs gold by the minute, and nothing in its last five minutes', async () => {
  const hurry = async (hall: Hall) => {
    choose(hall);
    await tap(CountryWork2Panel.instance.btn0);
  };
  // Read anew, so the 40 gold from the test before don't count.
  const { gold } = RoleData.instance;
  await hurry(1);
  expect(work().stateOf(1)).toBe(JobState.running);
  await tap(Alert.instance.sureBtn);
  expect([work().stateOf(1), gold - RoleData.instance.gold]).toEqual([JobState.idle, 100]);
  expect(BagData.instance.getCount(1201)).toBe(12 + 11);
  // Brings the job in hall 3 into its last minutes while it still runs. The button then sends at
  // once, and the gold spent stays at 100.
  letPass({ minutes: 236 });
  await game.settle();
  await hurry(3);
  expect([work().stateOf(3), gold - RoleData.instance.gold]).toEqual([JobState.idle, 100]);
  expect(BagData.instance.getCount(1209)).toBe(8);
});

test('a stopped job brings nothing', async () => {
  await begin(1);
  // Sent directly, so the popup's question is skipped. The count of 23 is the one the test before
  // ended with.
  await game.tell(new CountryWorkRwEvent({ workType: 1, param: 1 }));
  expect([work().stateOf(1), BagData.instance.getCount(1201)]).toEqual([JobState.idle, 23]);
});

test('a paid job does not wait for ever if its answer was lost', async () => {
  const job = { workType: 2, param: 4 } as const;
  // Sends the bare command without the event, so the server pays but CountryWorkData isn't told,
  // and the job still looks done. The second claim has to clear it.
  await game.ask(RmList.WAR_COUNTRY_WORKREWARD, job);
  expect(work().stateOf(2)).toBe(JobState.done);
  await game.tell(new CountryWorkRwEvent(job));
  await game.settle();
  expect(work().stateOf(2)).toBe(JobState.idle);
});

test('work is recommended in the lowest hall, as long as there is energy', () => {
  const halls = (medicineExp: number, fishExp: number, woodExp: number) =>
    Object.assign(CountryData.instance, {
      medicineExp,
      fishExp,
      woodExp,
      medicineLv: 0,
      fishLv: 0,
      woodLv: 0,
    });
  // Halls 2 and 3 are level at 20, and the lower number wins. The earlier tests have left all
  // three halls idle, as a hall with a job would be passed over.
  halls(30, 20, 20);
  expect(work().recommended).toBe(2);
  halls(30, 40, 20);
  expect(work().recommended).toBe(3);
  halls(4000, 4000, 4000);
  expect(work().recommended).toBeUndefined();
  halls(30, 0, 20);
  // One less than the 10 that a job takes at least. Otherwise hall 2 with its 0 would be
  // recommended.
  CountryData.instance.work = 9;
  expect(work().recommended).toBeUndefined();
});
