/*
 * Checks gifts, their flight across the page, the chest popup and the selection of guests on real
 * panels and data, with requests and error messages caught by spies. `beforeEach` builds a new
 * page and stage and clears what the spies recorded. `goTo` prepares a banquet and `give` taps a
 * gift; the tests then compare the refusal's text id and the requests in `sent`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { BagData, itemStack } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import type { Request } from '../../core/net/Outbox';
import { RmList } from '../../core/net/RmList';
import { DropDefinition } from '../../core/tables/DropDefinition';
import { lang } from '../../core/text/lang';
import { Stage, TouchInput } from '../../engine';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { JiBanController } from '../JiBanController';
import { BanquetData, type Host, Invited } from './BanquetData';
import { JiBanPanel5 } from './JiBanPanel5';
import { JiBanRolePanel } from './JiBanRolePanel';
import { JiBanRwRender } from './JiBanRwRender';

JiBanController.listen();

/**
 * Items: bamboo slips for the player's own guests, a letter for guests of friends, and a cup that the player does not
 * have.
 */
const [SLIPS, LETTER, CUP] = [1507, 1521, 1514];
const GUEST = 203;

const addCode = vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
let sent: Omit<Request, 'token'>[] = [];
let page: JiBanPanel5;

beforeEach(() => {
  useTables();
  sent = [];
  addCode.mockClear();
  // Requests are recorded and get no reply, so the tests write the state after a reply into
  // `BanquetData` themselves.
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request));
  registerPanels({ ErrorCode: { instance: ErrorCode } });
  Common.stage = new Stage();
  BanquetData.instance.renew();
  const held = [SLIPS, LETTER].map((id) => Object.assign(itemStack(id), { id, num: 5 }));
  // Replaces all entries but keeps the same array object. `CUP` is left out on purpose, for the
  // case of a gift that the player lacks.
  BagData.instance.itemList.splice(0, Infinity, ...held);
  page = new JiBanPanel5();
  Common.stage.addChild(page);
  page.create();
});

/**
 * One taken seat. `skinId` must not be 0, because that would mean an empty seat.
 */
const seated = (heartBeat: number) => [{ heroId: GUEST, skinId: 1, heartBeat, heartBeatAward: 0 }];

function give(item: number): void {
  // Searches both gift lists, so a test need not know which one shows the item. If neither does,
  // nothing is tapped.
  for (const list of [page.list, page.list_fr]) {
    const cell = list.cellsOf(JiBanRwRender).find(({ vo }) => vo?.item.itemId === item);
    if (cell) list.emit(new TouchInput('tap', cell, 0, 0, 0));
  }
}

const gifts = () =>
  sent.filter(({ command }) => command === RmList.WAR_JIBANYANHROLERW).map(({ sendData }) => sendData);

/**
 * Without a friend this is the player's own banquet. The order matters: `visit` sets the host
 * under whom the seats are stored, `chooseGuest` follows once there are seats, and the signal
 * comes last so that the page draws complete data.
 */
function goTo(friend: Partial<Host> | undefined, heartBeat: number): void {
  const banquet = BanquetData.instance;
  banquet.visit(friend as Host);
  banquet.seat(banquet.host, seated(heartBeat));
  banquet.chooseGuest();
  banquet.yhupdate++;
}

// The columns are the case, the friend, the guest's favour, the item and the expected text id. The
// first case also has full favour, so it fixes the order of the checks: a missing item is reported
// first.
test.each<[string, Partial<Host> | undefined, number, number, number]>([
  ['the player has none', undefined, 100, CUP, 1358],
  ['the guest already has full favour', undefined, 100, SLIPS, 100315],
  ['it is meant for guests of friends', undefined, 0, LETTER, 100340],
  ['the friend can get no more gifts today', { pid: 7, value: 5 }, 0, LETTER, 100314],
  ['a friend’s guest already has full favour', { pid: 7, value: 0 }, 100, LETTER, 100315],
])('a gift is refused when %s', (_, friend, heartBeat, item, why) => {
  goTo(friend, heartBeat);
  give(item);
  expect([addCode.mock.lastCall?.[0], gifts()]).toEqual([why, []]);
});

test("gifts go to the selected guest, at the player's own banquet and at a friend's", () => {
  // No guest is selected yet, so this tap must be refused and leave no request.
  give(SLIPS);
  expect([addCode.mock.lastCall?.[0], gifts()]).toEqual([100325, []]);
  goTo(undefined, 0);
  give(SLIPS);
  goTo({ pid: 7, value: 0 }, 0);
  give(LETTER);
  // `pid` 0 stands for the player's own banquet and 7 for the friend's.
  expect(gifts()).toEqual([
    { heroId: GUEST, itemId: SLIPS, pid: 0 },
    { heroId: GUEST, itemId: LETTER, pid: 7 },
  ]);
});

test("a gift in flight to a friend's guest disappears when the player moves to another banquet", () => {
  goTo({ pid: 7, value: 0 }, 0);
  BanquetData.instance.given = { heroId: GUEST, itemId: LETTER };
  BanquetData.instance.yhupdate2++;
  // A plain update at the same banquet must leave the flying gift alone, so one child is still
  // expected after it.
  BanquetData.instance.yhupdate++;
  expect(page.air.children).toHaveLength(1);
  goTo(undefined, 0);
  expect(page.air.children).toHaveLength(0);
});

test('a closed chest shows the possible rewards of its drops, not their short form', () => {
  // The two fields differ, so the test can tell which one reaches the popup.
  Object.assign(DropDefinition.instance.list[181]!, {
    random_reward: '[gold:0:5];[copper:0:7]',
    client_reward: '[gold:0:1]',
  });
  const shown = vi.spyOn(ShowRwPanel1.instance, 'show').mockImplementation(() => {});
  page.chest.emit(new TouchInput('tap', page.chest, 0, 0, 0));
  expect(shown.mock.lastCall?.[0]).toBe('[gold:0:5];[copper:0:7]');
});

test('a hero who is selected again before the reply is invited only once', () => {
  const picker = JiBanRolePanel.instance;
  const banquet = BanquetData.instance;
  picker.show();
  picker.chosen.add(GUEST);
  picker.chosen.add(204);
  // Imitates the reply to an earlier invitation: 203 now has a seat, while 204 is still free.
  banquet.banquetHeroIdNumMap[GUEST] = Invited.seated;
  banquet.seat(0, seated(0));
  banquet.yhupdate++;
  // One taken seat and one chosen hero make 2 of 4. If 203 stayed in the selection, it would count
  // twice and the text would say 3.
  expect([[...picker.chosen], picker.num.text]).toEqual([[204], lang(1008234, 2, 4)]);
});
