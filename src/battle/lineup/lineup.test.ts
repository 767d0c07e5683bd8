/*
 * Tests the line-up logic and its screens against a faked server. Requests are recorded in `sent`,
 * and each test plays the server through `answer`, so it decides when a reply comes and whether it
 * is a refusal. `open` sets a battle's rules and plan and delivers the first line-up. After that
 * the tests change the shared `data` and compare `places()` or the newest request. `answer`
 * replies to the newest request, so the order of sending and answering matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import type { Request } from '../../core/net/Outbox';
import { RmList } from '../../core/net/RmList';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { forgetAll } from '../../core/util/only';
import { clock, Stage, TouchInput } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import type { TeamRules } from '../BattleKindVo';
import { FormationData } from '../FormationData';
import { WarType } from '../WarType';
import { FormationChooseRender2 } from './FormationChooseRender2';
import { FormationController } from './FormationController';
import { readLineUp, saveLineUp } from './FormationEvents';
import { FormationModule } from './FormationModule';
import { FormationSetPanel } from './FormationSetPanel';
import { FormationTeamRender } from './FormationTeamRender';
import { TowerRolePanel } from './TowerRolePanel';

let sent: Omit<Request, 'token'>[] = [];
let data: FormationData;

/** One of twelve heroes. The first is the strongest, and those with even ids strike from afar. */
function hero(id: number): HeroVo {
  // The unit for 0 is the base, and the fields below replace its own. Hero 2, for example, gets
  // heroId 102, fighting 998, act_range 2 and country 3. The expected line-ups rest on these
  // numbers.
  const one = UnitDefinition.instance.getHero(0);
  return Object.assign(one, {
    id,
    heroId: 100 + id,
    fighting: 1000 - id,
    act_range: id % 2 ? 1 : 2,
    country: id <= 2 ? 3 : 1,
  });
}

/**
 * Replies to the newest request. If its callback sends another one, the next call answers that, as
 * when a refused save leads to a new read.
 */
function answer(ok: boolean, reply: object): void {
  const { callback, thisObj } = sent.at(-1)!;
  callback?.call(thisObj, ok, reply, undefined as never);
}

/**
 * Starts a battle whose line-up has arrived. `army` maps places, counted from 1, to heroes. Hero 3
 * (heroId 103) is reported as used: automatic filling passes over it, but `addTeam(3)` still
 * places it.
 */
function open(
  army: Record<number, number> = {},
  num = 5,
  team: TeamRules = {},
  type = WarType.TYPE101,
): void {
  setFeatures([{ battles: { [type]: { team } } }]);
  data.plan = { type, num, curTeamIdx: 1 };
  readLineUp();
  answer(true, { army, useHeroIds: [103] });
}

// `forgetAll` runs before `instance` is read, so that `data` and the hero list belong to this test
// alone. `useTables` has to come before `hero`, which reads the unit table.
beforeEach(() => {
  forgetAll();
  useTables();
  vi.restoreAllMocks();
  sent = [];
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request));
  FormationController.listen();
  data = FormationData.instance;
  RoleData.instance.heroList.push(...Array.from({ length: 12 }, (_, i) => hero(i + 1)));
});

/**
 * Turns indexes from 0 into places from 1 and leaves out the empty ones: [0, 1, 3] becomes { 2: 1,
 * 3: 3 }.
 */
const places = () => Object.fromEntries(data.ids.flatMap((id, i) => (id ? [[i + 1, id]] : [])));

test('heroes fill the middle first, ranged ones stand behind, and no more than allowed get a place', () => {
  open();
  // Odd ids take 2, 3 and 4 in turn, even ids 7 and 8. That makes five, so hero 6 gets no place.
  for (const id of [1, 2, 3, 4, 5, 6]) data.addTeam(id);
  expect(places()).toEqual({ 2: 1, 7: 2, 3: 3, 8: 4, 4: 5 });
  // A second call for a placed hero takes him out, which frees place 2 for hero 7.
  data.addTeam(1);
  data.addTeam(7);
  expect(places()).toEqual({ 2: 7, 7: 2, 3: 3, 8: 4, 4: 5 });
});

test('a hero can be swapped and moved, and leaves when dropped outside the grid', () => {
  // None of the twelve heroes has the id 99, so place 9 ends up empty.
  open({ 1: 5, 7: 6, 9: 99 });
  data.changePos(1, 7);
  expect(places()).toEqual({ 1: 6, 7: 5 });
  data.changePos(7, 10);
  data.changePos(1);
  expect(places()).toEqual({ 10: 5 });
});

// Hero 3 is in none of the results because `open` reports it as used. If country 1 is needed
// twice, 4 and 5 go first and the strongest of the others, 1, gets the third place. If country 3
// is needed three times, only 1 and 2 qualify and three of five places stay empty. `size`
// overrides `num`: two places, not nine.
test.each<[string, number, TeamRules, number[]]>([
  ['the strongest heroes who have not fought yet', 4, {}, [1, 2, 4, 5]],
  ['heroes who still have health', 3, { health: ({ id }) => [id === 1 ? 0 : 5, 9] }, [2, 4, 5]],
  ['heroes of the required country first', 3, { quota: () => ({ country: 1, need: 2 }) }, [1, 4, 5]],
  [
    'only heroes of that country while too few are placed',
    5,
    { quota: () => ({ country: 3, need: 3 }) },
    [1, 2],
  ],
  ['as many heroes as the battle allows', 9, { size: () => 2 }, [1, 2]],
])('the free places are filled with %s', (_, num, rules, ids) => {
  open({}, num, rules);
  expect(data.getRoleShangZh()).toBe(true);
  expect(Object.values(places()).sort((a, b) => a - b)).toEqual(ids);
});

test('a fallen hero keeps the place until another one needs it, and can be brought back from the chooser', () => {
  const offer = vi.fn();
  const health = ({ id }: HeroVo) => [id > 5 ? 0 : 5, 9] as const;
  open({ 1: 7, 3: 1, 7: 6 }, 3, { health, revival: { item: 1, left: () => 1, offer } });
  FormationSetPanel.instance.show();
  const { list0 } = FormationSetPanel.instance;
  const card = list0.cellsOf(FormationChooseRender2).find(({ vo }) => vo?.id === 6);
  list0.emit(new TouchInput('tap', card!, 0, 0, 0));
  expect([offer.mock.calls.length, places()]).toEqual([1, { 1: 7, 3: 1, 7: 6 }]);
  // All three places are taken, but the fallen 7 gives way to hero 2. The equally fallen 6 stays
  // until the filling needs its place for hero 4.
  data.addTeam(2);
  expect(places()).toEqual({ 3: 1, 7: 6, 8: 2 });
  expect([data.hasRoom, data.getRoleShangZh()]).toEqual([true, true]);
  expect(Object.values(places()).sort()).toEqual([1, 2, 4]);
});

test('heroes cannot be moved before the line-up has arrived, and a late answer does not undo a change', () => {
  data.plan = { type: WarType.TYPE101, num: 5, curTeamIdx: 1 };
  readLineUp();
  data.addTeam(1);
  expect(places()).toEqual({});
  answer(true, { army: { 3: 4 } });
  readLineUp();
  // The second read is still under way here. Its answer knows nothing of hero 1, so taking it over
  // would lose the change.
  data.addTeam(1);
  answer(true, { army: { 3: 4 } });
  expect(places()).toEqual({ 2: 1, 3: 4 });
});

test("a refused save shows the server's line-up again", () => {
  open({ 3: 4 });
  data.getRoleXiaZh();
  saveLineUp();
  expect(sent.at(-1)).toMatchObject({ goesOut: 'newest', sendData: { type: 101, num: 5, army: {} } });
  answer(false, { errorCode: 1 });
  expect([sent.at(-1)?.command, data.update2]).toEqual([RmList.FORMATION_INFO, 0]);
  answer(true, { army: { 3: 4 } });
  expect(places()).toEqual({ 3: 4 });
});

test('a team without a hero is reported until it has one', () => {
  const told = vi.fn();
  setFeatures([{ battles: { [WarType.TYPE13]: { team: { told } } } }]);
  data.plan = { type: WarType.TYPE13, num: 5, curTeamIdx: 2 };
  readLineUp();
  answer(true, { army: {}, armyState: [1, 0, 1], fighting: 700, defInfo: { 2: { id: 101 } } });
  expect([told.mock.lastCall?.[0].fighting, data.defInfo[1]?.heroId, data.zdl]).toEqual([700, 101, 0]);
  // The 0 in `armyState` has index 1, which is the value given here. Once hero 1 is saved, the
  // value is -1.
  expect(data.canTeamFight).toBe(1);
  data.addTeam(1);
  saveLineUp();
  answer(true, {});
  expect(data.canTeamFight).toBe(-1);
});

test("dragging a team's tab onto another one asks whether to swap them, and does not select it", () => {
  data.plan = { type: WarType.TYPE13, num: 5, curTeamIdx: 1 };
  const stage = new Stage(640, 1136);
  Common.stage = stage;
  const asks = vi.fn();
  registerPanels({ Alert: { instance: { show: asks } } });
  const window = stage.addChild(new FormationModule());
  window.showPanel();
  const [first, , third] = window.teamList.cellsOf(FormationTeamRender);
  const middle = ({ x, width }: FormationTeamRender) => window.teamList.x + x + width / 2;
  const y = window.teamList.y + 20;
  const drag = (from: number, to: number) => {
    stage.touchBegin(1, from, y);
    for (const x of [(from + to) / 2, to]) stage.touchMove(1, x, y);
    stage.touchEnd(1, to, y);
    return data.curTeamIdx;
  };
  expect(drag(middle(third!), middle(first!))).toBe(1);
  expect(asks).toHaveBeenCalledOnce();
  // A finger that slips a little still taps.
  expect(drag(middle(third!), middle(third!) + 20)).toBe(3);
});

test("the player's heroes fill only the player's places of a shared line-up, in the given order", () => {
  // The order counts more than the range: hero 1 gets 5, and hero 2 gets 4 although he strikes
  // from afar.
  const team = { size: () => 6, order: () => [5, 4, 6, 11, 10, 12] };
  open({ 1: 7, 12: 8 }, 0, team, WarType.TYPE28);
  for (const id of [1, 2, 3]) data.addTeam(id);
  saveLineUp();
  expect(sent.at(-1)?.sendData).toMatchObject({ num: 6, army: { 4: 2, 5: 1, 6: 3, 12: 8 } });
});

test('fixed heroes take their places in order, and the server is told', () => {
  // The 0 keeps place 2 empty, and hero 5 from the server's line-up has to leave. The corrected
  // team is sent without a call to `saveLineUp`.
  open({ 1: 5 }, 77, { size: () => 3, fixed: () => [2, 0, 4] });
  expect(places()).toEqual({ 1: 2, 3: 4 });
  expect(sent.at(-1)?.sendData).toMatchObject({ num: 3, army: { 1: 2, 3: 4 } });
  answer(true, {});
  // Now the server's line-up equals the fixed one, so no save follows and this read stays the
  // newest request.
  readLineUp();
  answer(true, { army: { 1: 2, 3: 4 } });
  expect(sent.at(-1)?.command).toBe(RmList.FORMATION_INFO);
});

test('hired troops stand beside heroes, swap places with them and return to stock', () => {
  const team = { size: () => 2, troops: { most: () => 2, power: () => 50 }, key: () => 7 };
  setFeatures([{ battles: { [WarType.TYPE9]: { team } } }]);
  data.plan = { type: WarType.TYPE9, num: 0, curTeamIdx: 1 };
  Object.assign(data.npcNum, { 31: 1 });
  readLineUp();
  // The server's 5000 counts until the team changes. Then the power is added up: 999 for hero 1
  // and 50 for each of two troops.
  answer(true, { army: { 2: 101 }, npcArmy: { 3: 31 }, useHeroIds: { 105: 4 }, fighting: 5000 });
  expect([data.zdl, data.useHeroIds1, data.curCnt1, data.most]).toEqual([5000, { 105: 4 }, 1, 4]);
  data.addTroop(31);
  data.addTroop(31);
  expect([data.npcArmy.filter(Boolean), data.npcNum[31], data.zdl]).toEqual([[31, 31], 0, 999 + 100]);
  // Hero and troop trade places 2 and 3. The removal takes the troop at 2, so the one at 4 is
  // left.
  data.changePos(2, 3);
  data.removeTroop(31);
  saveLineUp();
  const saved = { type: 9, num: 7, army: { 3: 101 }, npcArmy: { 4: 31 } };
  expect([sent.at(-1)?.sendData, data.npcNum[31], data.npcNum1[31]]).toEqual([saved, 1, 0]);
});

test('a defence counts as saved only when the server has taken it, and troops of a discarded edit return to stock', () => {
  const saved = vi.fn();
  open({ 2: 101 }, 5, { saved, troops: { most: () => 2, power: () => 50 }, key: () => 7 }, WarType.TYPE10);
  Object.assign(data.npcNum, { 31: 5 });
  data.addTroop(31);
  saveLineUp(true);
  answer(false, { errorCode: 1 });
  answer(true, { army: { 2: 101 } });
  expect([saved.mock.calls.length, data.npcNum[31]]).toEqual([0, 5]);
  data.addTroop(31);
  // Without `true` even a successful save does not call `saved`.
  saveLineUp();
  answer(true, {});
  answer(true, { army: { 2: 101 }, npcArmy: { 3: 31 } });
  expect([saved.mock.calls.length, data.npcNum[31]]).toEqual([0, 4]);
  // The stock falls to 3 here, and the read that discards this edit brings it back to 4.
  data.addTroop(31);
  readLineUp();
  answer(true, { army: { 2: 101 }, npcArmy: { 3: 31 } });
  expect(data.npcNum[31]).toBe(4);
  saveLineUp(true);
  answer(true, {});
  expect(saved).toHaveBeenCalledOnce();
});

test('a fight waits until the server has saved the team, and does not begin if it refuses', () => {
  const scene = vi.fn();
  Common.scene = { ...Common.scene, showScene: scene };
  const stage = new Stage(640, 1136);
  Common.stage = stage;
  let isSaving = false;
  vi.spyOn(Common.service, 'isWaiting').mockImplementation(() => isSaving);
  open({ 3: 4 }, 1);
  const screen = stage.addChild(new FormationModule());
  screen.create();
  answer(true, { army: { 3: 4 } });
  clock.run(1000);
  const { x, y } = screen.fireBtn.toStage(20, 20);
  for (const [isTaken, fights] of [
    [false, 0],
    [true, 1],
  ] as const) {
    // Place 1 is empty in both rounds, because the refusal brings back { 3: 4 }. So hero 4 moves
    // from 3 to 1 each time, and there is a change to save.
    data.changePos(3, data.ids[0] ? 3 : 1);
    saveLineUp();
    isSaving = true;
    stage.touchBegin(1, x, y);
    stage.touchEnd(1, x, y);
    expect(scene).toHaveBeenCalledTimes(0);
    isSaving = false;
    answer(isTaken, { errorCode: 1 });
    if (!isTaken) answer(true, { army: { 3: 4 } });
    clock.run(1000);
    expect([isTaken, scene.mock.calls.length]).toEqual([isTaken, fights]);
  }
});

test('a defence is not saved with too few heroes of its country', () => {
  const says = vi.fn();
  // Hero 1 is of country 3 but hero 5 is not, so one is missing until hero 2 joins.
  open({ 1: 5, 2: 1 }, 5, { quota: () => ({ country: 3, need: 2 }) }, WarType.TYPE109);
  registerPanels({ ErrorCode: { instance: { addLanguage: says } } });
  const editor = TowerRolePanel.instance;
  const isSaved = () => sent.at(-1)?.command === RmList.FORMATION_ON;
  editor.fireBtn.emit('tap');
  expect([isSaved(), says.mock.calls.length]).toEqual([false, 1]);
  data.addTeam(2);
  editor.fireBtn.emit('tap');
  expect([isSaved(), says.mock.calls.length]).toEqual([true, 1]);
});
