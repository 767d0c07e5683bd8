/*
 * Plays through gifts, chests, level rewards and the ranking against the sandbox server, using
 * real cells and popups. One game and one login serve the whole run, so the tests build on each
 * other's state and on their order. Requests are awaited through tell, and taps through settle,
 * before anything is checked.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { guildOf } from '../../../sandbox/server/guild/guild';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { BagData } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { FunDefinition } from '../../core/tables/FunVo';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { Alert } from '../../ui/dialogs/Alert';
import { CountryData } from '../CountryData';
import { CountryEvent } from '../CountryEvents';
import type { CountryDaTModule } from './CountryDaTModule';
import { CountryGXPanel, CountryGXRender } from './CountryGXPanel';
import { CountryJxData, commonProgress } from './CountryJxData';
import { CountryLingQEvent, CountryLvLqEvent, CountryPhEvent } from './CountryJxEvents';
import { levelProgress } from './CountryLvPanel';
import { CountryUsePanl } from './CountryUsePanl';

let game: TestGame;
let page: CountryGXPanel;
const guild = () => CountryData.instance;
const own = () => CountryJxData.instance;
/**
 * Looked up anew at each use, so no test holds on to a cell from before an update.
 */
const cell = (hall: number) => page.list.cellsOf(CountryGXRender).find(({ vo }) => vo === hall)!;
const give = async (hall: number) => {
  cell(hall).btn.emit('tap');
  await game.settle();
};

beforeAll(async () => {
  useTables();
  FunDefinition.instance.list[90]!.condition = '';
  game = await TestGame.start();
  await game.login('veteran');
  await game.tell(new CountryEvent());
  const window = await game.open<CountryDaTModule>(Constants.UI_ID_COUNTRY_DATING);
  await game.settle();
  page = window.children.find((child) => child instanceof CountryGXPanel) as CountryGXPanel;
});
afterAll(() => game.stop());

test('a hall gets everything that the player has for it, only once', async () => {
  expect(cell(1).hp.lb.text).toBe('150/1000');
  expect(cell(1).btn.note.visible).toBe(true);
  await give(1);
  expect(cell(1).hp.lb.text).toBe('345/1000');
  expect([BagData.instance.getCount(1201), cell(1).btn.note.visible]).toEqual([0, false]);
  // The stock for hall 1 is used up, so `give` gets an empty map and reports an error code instead
  // of sending. The experience stays at 345, which is 195 above the start.
  await give(1);
  expect(guild().medicineExp).toBe(345);
});

test('the player chooses how many of a gift to give, and a hall at its highest level asks first', async () => {
  const gift = (hall: number, i: number) => cell(hall).list.cellsOf(BossRWRender)[i]!.vo!;
  const popup = CountryUsePanl.instance;
  popup.show(gift(2, 1));
  // Ten would be the result without a limit, but the player holds 5. Three steps down leave 2, and
  // giving them leaves 5 - 2 = 3 in the bag.
  for (let i = 0; i < 9; i++) popup.plusBtn.emit('tap');
  expect(popup.num.text).toBe('5');
  for (let i = 0; i < 3; i++) popup.minusBtn.emit('tap');
  popup.btn1.emit('tap');
  await game.settle();
  expect(BagData.instance.getCount(1206)).toBe(3);
  // Index 1 is hall 2. The level is changed on the server, so the client has to request the guild
  // again before its check for the highest level can see it.
  guildOf(players.of('veteran')[0]!)!.halls[1]!.lv = 5;
  await game.tell(new CountryEvent());
  await give(2);
  // The stock is still 3 because the gift waits for the answer in the dialog. Only the tap on
  // sureBtn sends it.
  expect(BagData.instance.getCount(1206)).toBe(3);
  Alert.instance.sureBtn.emit('tap');
  await game.settle();
  expect(BagData.instance.getCount(1206)).toBe(0);
});

test('the chest of a level that all halls have reached opens once', async () => {
  // Level 1 is already taken, level 2 is reached by all halls and still waits, and level 3 is not
  // reached by all.
  expect([1, 2, 3].map((level) => own().canOpen(level))).toEqual([false, true, false]);
  await game.tell(new CountryLingQEvent({ contributeLv: 2 }));
  expect([own().signReward, own().canOpen(2)]).toEqual([[1, 2], false]);
});

test('the bar below the chests fills with the progress of each hall, up to the next chest', () => {
  type Grown = [level: number, exp: number];
  // Writes straight into the shared CountryData and does not restore it, so a later test must not
  // count on the halls' earlier levels.
  const at = ([medicineLv, medicineExp]: Grown, [fishLv, fishExp]: Grown, [woodLv, woodExp]: Grown) => {
    Object.assign(guild(), { medicineLv, medicineExp, fishLv, fishExp, woodLv, woodExp });
    return commonProgress();
  };
  expect(at([0, 0], [0, 0], [0, 0])).toBe(0);
  // The lowest level is 0 and the first chest needs 200, so the halls count 100/200 = 0.5, 0 and
  // 1. The third is full through its lead of one level, and the result is 1.5 / 3 / 5 = 0.1.
  expect(at([0, 100], [0, 0], [1, 0])).toBeCloseTo((0.5 + 0 + 1) / 3 / 5);
  // The lowest level is 2. The hall at 3 counts as 1 for its lead, the one at 5 as 1 for being
  // full, and the one at 2 as 0.
  expect(at([2, 0], [3, 0], [5, 0])).toBeCloseTo((2 + 2 / 3) / 5);
  // Five levels plus three full halls would be (5 + 1) / 5 = 1.2, so this case needs the cap at 1.
  expect(at([5, 0], [5, 0], [5, 9])).toBe(1);
});

test('a level moves behind the others when its reward is taken, and the last level has a full bar', async () => {
  // Levels 2 to 4 were taken before, which puts 5 first. Level 1 is not listed at all.
  expect(own().getList()[0]!.id).toBe(5);
  await game.tell(new CountryLvLqEvent({ lv: 5 }));
  expect(
    own()
      .getList()
      .map(({ id }) => id),
  ).toEqual([6, 7, 8, 9, 10, 2, 3, 4, 5]);
  expect([levelProgress(6, 900), levelProgress(10, 77)]).toEqual([
    { have: 900, need: 3600 },
    { have: 5400, need: 5400 },
  ]);
});

test('the ranking follows the members’ honour', async () => {
  await game.tell(new CountryPhEvent());
  const { listAll, myRank } = own();
  // Places count from 1 and the list from 0.
  expect(listAll[myRank - 1]!.value).toBe(guild().totalHonour);
});
