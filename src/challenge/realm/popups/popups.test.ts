/*
 * Drives the popups over the realm's map in a sandbox game and checks what the player sees as well
 * as which commands go out. One game and one login serve all the tests, and the popups and
 * MiJingData are singletons, so what one test changes is still there for the next. The three spies
 * at the top only record: the real request and message functions still run, and the server can
 * answer. Most tests show a popup, let the clock pass its opening, tap a part and then read the
 * recorded calls.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { TestGame } from '../../../../sandbox/server/testGame';
import { tap } from '../../../../test/tap';
import { BagData } from '../../../bag/inventory/BagData';
import { PromptPanel } from '../../../bag/inventory/PromptPanel';
import { Common } from '../../../core/Common';
import { Constants } from '../../../core/Constants';
import { RmList } from '../../../core/net/RmList';
import { clock } from '../../../engine';
import { FriendData } from '../../../social/friends/FriendData';
import { InviteRender } from '../../../social/friends/InvitePanel';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { MiJingData } from '../MiJingData';
import { MiJingEvent1, MiJingRoleHpEvent } from '../MiJingEvents';
import { MiJingWfDefinition, type MiJingWfVo, PointKind } from '../MiJingWfDefinition';
import { MiJingBagPanel } from './MiJingBagPanel';
import { MiJingFriendPanel } from './MiJingFriendPanel';
import { MiJingTshPanel } from './MiJingTshPanel';
import { MiJingTshPanel1 } from './MiJingTshPanel1';
import { MiJingTshPanel3 } from './MiJingTshPanel3';

let game: TestGame;
const realm = () => MiJingData.instance;
const asked = vi.spyOn(Common.service, 'request');
const floated = vi.spyOn(ErrorCode, 'addLanguage');
const told = vi.spyOn(ErrorCode, 'addCode');

/**
 * Cuts each recorded request down to its command and data, in the order of sending, so that a test
 * can compare them as plain values.
 */
const sent = () => asked.mock.calls.map(([{ command, sendData }]) => [command, sendData]);
const placeOf = (kind: PointKind) => realm().allList.find(({ type }) => type.id === kind)!.pos.id;
/** Waits until a popup has opened or closed. */
const wait = () => clock.run(500);

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('veteran');
  await game.tell(new MiJingEvent1());
  await game.tell(new MiJingRoleHpEvent());
});
// Only the records of calls are emptied here, the spies stay in place. Without this, `sent()` and
// `lastCall` would still show what an earlier test has caused.
beforeEach(() => vi.clearAllMocks());
afterAll(() => game.stop());

const [FIGHT, EVENT, BOSS] = ['fight', 'event', 'boss'];

// `held` is what the bag reports for whatever item is asked for, and `comes` is the expected
// outcome. An empty `comes` means that neither a fight, an event, the boss popup nor a message may
// follow.
test.each<[string, PointKind, Partial<MiJingWfVo>, held: number, comes: string]>([
  ['a fight against a general costs a letter', PointKind.general, {}, 1, FIGHT],
  ['without a letter, a message says what is missing', PointKind.general, {}, 0, '战书不足'],
  ['a city that was paid for costs nothing more', PointKind.city, { sign: true }, 0, FIGHT],
  ['a cave is searched without a fight', PointKind.cave, {}, 1, EVENT],
  ['a cave without a price stays closed', PointKind.cave, { cost_item: '' }, 1, ''],
  ['a traveller asks for nothing', PointKind.traveller, {}, 0, EVENT],
  ['a boss is summoned', PointKind.summons, {}, 1, EVENT],
  ['a boss that was summoned has its own popup', PointKind.summons, { showBoss: true }, 0, BOSS],
])('%s', async (_, kind, more, held, comes) => {
  // The line-up must not really open here. Its id is enough to tell that a fight was about to
  // begin.
  const showUI = vi.spyOn(Common.ui, 'showUI').mockImplementation(() => {});
  const count = vi.spyOn(BagData.instance, 'getCount').mockReturnValue(held);
  const popup = MiJingTshPanel1.instance;
  popup.show(Object.assign(MiJingWfDefinition.instance.getVo(kind), more));
  wait();
  tap(popup.btn3);
  wait();
  // Each entry is a label, a message or something falsy. For a general without a letter the list
  // is [false, false, false, '战书不足'], which joins to '战书不足'. Two outcomes at once would join to
  // something like 'fight,event' and fail, so the comparison also proves that nothing else has
  // happened.
  const seen = [
    showUI.mock.lastCall?.[0] === Constants.UI_ID_FORMATION && FIGHT,
    sent().some(([command]) => command === RmList.WAR_MIJINGSHIJIANCHF) && EVENT,
    MiJingTshPanel.instance.isOpen && BOSS,
    floated.mock.lastCall?.[0],
  ];
  expect(seen.filter(Boolean).join()).toBe(comes);
  expect(popup.isOpen).toBe(false);
  // The boss popup is a singleton. Left open after the last row, it would still count as open for
  // whatever runs next.
  MiJingTshPanel.instance.close();
  showUI.mockRestore();
  count.mockRestore();
  await game.settle(1);
});

test('a general whom the point does not name is the one that the walk has reported', () => {
  const general = realm().allList.find(({ type }) => type.id === PointKind.general)!.type;
  const popup = MiJingTshPanel1.instance;
  popup.show(general);
  const words = popup.lb.text;
  // The same general now comes from `eventID` instead of the point, whose `monsterId` is blank.
  // Equal words prove that the popup falls back to the reported one.
  realm().eventID = Number(general.monsterId);
  popup.show({ ...general, monsterId: '' } as MiJingWfVo);
  expect(popup.lb.text).toBe(words);
  // The class [^{] rejects an opening brace in the name, so a placeholder that was never filled in
  // would fail here.
  expect(words).toMatch(/^(.国|群雄)名将[^{]+在此镇守/);
  popup.close();
});

test('the player has to choose a buff, and then holds it', async () => {
  const id = placeOf(PointKind.buffs);
  const point = realm().getShJian(id)!;
  const popup = MiJingTshPanel3.instance;
  realm().posID = id;
  popup.show(point);
  wait();
  // Neither going back nor confirming without a choice may close the popup. The confirmation
  // answers with a message code instead.
  popup.back();
  tap(popup.btn);
  expect([popup.isOpen, told.mock.lastCall?.[0]]).toEqual([true, 100256]);
  // The third cell stands for the third id in `raIds`, so cells and ids have to keep the same
  // order.
  tap(popup.list.cells[2]);
  tap(popup.btn);
  await game.settle();
  expect(popup.isOpen).toBe(false);
  expect(realm().taken?.id).toBe(point.raIds![2]);
  expect(realm().getShJian(id)?.id).toBe(PointKind.done);
});

test('popups about a point close when the run ends', () => {
  const popup = MiJingTshPanel3.instance;
  const { startNum } = realm();
  popup.show({ ...realm().allList[0]!.type, raIds: [1] });
  wait();
  // There is no wait before the next check: setting `startNum` to 0 has to close the popup by
  // itself, at once. The old value is put back because later tests use the same run.
  realm().startNum = 0;
  expect(popup.isOpen).toBe(false);
  realm().startNum = startNum;
  wait();
});

test('medicine is used one at a time, and heals the heroes at once', async () => {
  const popup = MiJingBagPanel.instance;
  const fallen = () => Object.values(realm().roleHplist).filter(({ hp }) => hp <= 0).length;
  popup.show();
  await game.settle();
  // The run has to start with fallen heroes, or the later check for none would prove nothing.
  expect(fallen()).toBeGreaterThan(0);
  // The best medicine comes first.
  tap(popup.list.cells[0]);
  wait();
  // The tap on the medicine only opens a prompt. The request goes out after this confirmation.
  tap(PromptPanel.instance.btn1);
  await game.settle(3);
  expect(sent()).toContainEqual([RmList.WAR_BAGUSE, expect.objectContaining({ cnt: 1 })]);
  expect(fallen()).toBe(0);
  popup.close();
  wait();
});

test('a friend who is online is called once, and one tap calls all the others', async () => {
  const popup = MiJingFriendPanel.instance;
  const uids = () =>
    sent().flatMap(([command, data]) => (command === RmList.WAR_MIJINGFRIENDLIST ? [data] : []));
  popup.show();
  await game.settle();
  // The friends who are online, in the order of the list. The first is called by their own button,
  // the others by the button for all.
  const [first, ...others] = FriendData.instance.list
    .filter(({ isOnline }) => isOnline)
    .map(({ pid }) => pid);
  const rows = () => popup.list.cellsOf(InviteRender);
  tap(rows()[0]!.btn);
  await game.settle(1);
  expect(
    rows()
      .map(({ btn }) => btn.visible)
      .slice(0, 2),
  ).toEqual([false, true]);
  tap(popup.btn);
  await game.settle(1);
  // The second request leaves out the friend who was already called, so nobody is asked twice.
  expect(uids()).toEqual([{ uids: [first] }, { uids: others }]);
  expect(popup.btn.enabled).toBe(false);

  // The two calls above are still recorded and would hide whether the offline friend causes a
  // third.
  asked.mockClear();
  popup.choose({ ...FriendData.instance.list[0]!, isOnline: false });
  expect([uids(), told.mock.lastCall?.[0]]).toEqual([[], 100142]);
});
