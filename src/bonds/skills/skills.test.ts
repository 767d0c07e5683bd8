/*
 * Drives the bond skill popup against a mocked service and checks when the automatic raising sends
 * another request and when it ends. Requests sent through the service land in `sent`; a test then
 * plays the server by calling the stored callback, and moves time on with the engine's clock. The
 * setup gives two heroes, enough copper and a fixed price, so a stroke fails only for the reason
 * under test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { Common } from '../../core/Common';
import type { Request } from '../../core/net/Outbox';
import { RmList } from '../../core/net/RmList';
import { clock, type DisplayObject, Stage, TouchInput } from '../../engine';
import { HeroInfoEvent } from '../../heroes/HeroEvents';
import { HeroInfoCommand } from '../../heroes/heroCommands';
import { RoleData } from '../../heroes/RoleData';
import { JiBanController } from '../JiBanController';
import { JiBanDefinition } from '../JiBanDefinition';
import { JiBanPanel4 } from './JiBanPanel4';
import { JiBanPanel4Pop } from './JiBanPanel4Pop';

/** The bond between 关羽 and 廖化. */
const BOND = 5;

JiBanController.listen();

let sent: Omit<Request, 'token'>[] = [];
let popup: JiBanPanel4;

/**
 * Counts only the requests that raise a skill, so other traffic in `sent` does not disturb the
 * expected numbers.
 */
const strokes = () => sent.filter(({ command }) => command === RmList.WAR_JIBANLEVEL).length;
const last = () => sent.filter(({ command }) => command === RmList.WAR_JIBANLEVEL).at(-1)!;
/**
 * Replies to the latest raise request. A `level` above 0 stands for a bond that has reached a new
 * level, which ends the automatic raising and opens the second popup.
 */
function answer(ok: boolean, level = 0): void {
  const { callback, thisObj } = last();
  const reply = ok ? { tt: { 4: { level: 1, exp: 5 } }, fetterSkillLevel: level, skillSumExp: 10 } : {};
  callback?.call(thisObj, ok, reply, undefined as never);
}

/**
 * Emits on `part` but can name a child as target, which is how a tap on one cell of a list is
 * imitated.
 */
const tap = (part: DisplayObject, target = part) => part.emit(new TouchInput('tap', target, 0, 0, 0));

beforeEach(() => {
  useTables();
  sent = [];
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request));
  registerPanels({ ErrorCode: { instance: { addCode() {}, addLanguage() {} } } });
  Common.stage = new Stage();
  new HeroInfoCommand().execute(
    new HeroInfoEvent({ heroIdList: [203, 210].map((heroId) => ({ id: heroId, heroId, fighting: 1 })) }),
  );
  RoleData.instance.copper = 10_000;
  const price = '[copper:0:400]';
  popup = JiBanPanel4.instance;
  popup.show(Object.assign(JiBanDefinition.instance.getVo(BOND), { type4_cost: price, type5_cost: price }));
});

test('the automatic raising continues until the bond reaches a new level', () => {
  tap(popup.btn0);
  expect(strokes()).toBe(1);
  answer(true);
  expect(strokes()).toBe(1);
  clock.run(250);
  expect([strokes(), popup.btn1.visible]).toEqual([2, true]);
  answer(true, 1);
  clock.run(1000);
  expect([strokes(), popup.btn1.visible, JiBanPanel4Pop.instance.isOpen]).toEqual([2, false, true]);
});

// Each case interrupts after the first stroke and then still delivers a successful reply, so a
// stopped run must not be revived by it. The copper case leaves 399, one less than the price of
// 400.
test.each<[string, () => void]>([
  ['the player stops it', () => tap(popup.btn1)],
  ['the player selects another skill', () => tap(popup.list, popup.list.cells[1])],
  ['the popup is removed', () => popup.detach()],
  ['the server refuses', () => answer(false)],
  ['the connection is lost', () => last().lost?.call(last().thisObj)],
  ['the copper runs out', () => RoleData.instance.changeValue('copper', '_copper', 399)],
])('the automatic raising stops when %s', (_, happens) => {
  tap(popup.btn0);
  happens();
  answer(true);
  clock.run(1000);
  expect([strokes(), popup.btn1.visible]).toEqual([1, false]);
});

test('the result of a raise is shown on the raised skill, even if the player has selected another one', () => {
  const placeOf = (skill: number) => popup.list.x + 116 * skill + 57;
  tap(popup.btn);
  tap(popup.list, popup.list.cells[1]);
  answer(true);
  expect(popup.glow.x).toBe(placeOf(0));
  // A late refusal for the first skill does not stop the raising of the second.
  tap(popup.btn0);
  // `find` gives the oldest raise request, the one for the first skill, whereas `last()` would
  // give the request of the running automatic raising.
  const { callback, thisObj } = sent.find(({ command }) => command === RmList.WAR_JIBANLEVEL)!;
  callback?.call(thisObj, false, undefined, undefined as never);
  answer(true);
  clock.run(250);
  // Three strokes: the single raise, the first automatic one, and the one that follows its reply
  // within 250 ms.
  expect([strokes(), popup.glow.x, popup.btn1.visible]).toEqual([3, placeOf(1), true]);
});
