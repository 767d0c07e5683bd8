/*
 * Tests the simulator from the number fields up to a whole battle against the test server. The
 * tests share one game, one login and the single `MoniZhdData`, so what one test leaves in the
 * lineups is there for the next. The team test ends with an empty own side, and the battle test
 * builds on that. Messages to the player are checked through a spy on `ErrorCode.addCode`.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { registerPanels } from '../../../test/registerPanels';
import { battleKind } from '../../battle/BattleKindVo';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { RmList } from '../../core/net/RmList';
import { TextInput } from '../../engine';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { extrasTabs } from './extras';
import { Kind, MoniZhdData, MoniZhdInfoVo, Side } from './MoniZhdData';
import { numberField } from './NumberRow';

let game: TestGame;
const says = vi.spyOn(ErrorCode, 'addCode');
const simulator = () => MoniZhdData.instance;

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('tester');
});
// Without this, a case that expects no message would find the one from the case before it.
beforeEach(() => says.mockClear());
afterAll(() => game.stop());

// An undefined value means that the text was refused. Empty text counts as 0 unless the field is
// required, and the cap itself is still allowed: 6 of 6 passes, 7 doesn't. A space after the digit
// or a full-width digit is refused too.
test.each([
  ['12', {}, 12, undefined],
  ['', {}, 0, undefined],
  ['', { required: true }, undefined, '星级等级不能为空'],
  ['6', { cap: 6 }, 6, undefined],
  ['7', { cap: 6 }, undefined, '星级超过最大等级'],
  ['1 ', {}, undefined, '星级报错'],
  ['１', {}, undefined, '星级报错'],
  ['5', { exists: () => false }, undefined, '星级报错'],
])('reads "%s" with the rules %o', (text, rules, value, message) => {
  const input = Object.assign(new TextInput(), { text });
  expect(numberField(input, { name: '星级', ...rules })).toBe(value);
  expect(says.mock.lastCall?.[1]).toBe(message);
});

test('a side has ten heroes at most, and any kind of fighter fits again when the last hero is gone', () => {
  const data = simulator();
  const ids = [101, 102, 103, 104, 105, 106, 201, 202, 203, 204, 205];
  // Eleven ids are offered and ten are accepted. The last one, 205, gets the message instead.
  expect(ids.filter((id) => data.addTeam(id, Side.own))).toHaveLength(10);
  expect(says.mock.lastCall?.[0]).toBe(100243);
  // Adding a hero who is already in the team takes the hero out. This removes the eight from 103
  // to 204, so 101 stays at place 1 and 102 at place 2.
  for (const id of ids.slice(2, 10)) data.addTeam(id, Side.own);
  // Place 8 is empty by now, so 101 simply moves there. The army text then lists place and id in
  // the order of the places.
  data.changePos(1, 8, Side.own);
  expect([data.muster(Side.own), data.atkInfo.army, data.atkInfo.type]).toEqual([
    true,
    '2:102;8:101;',
    Kind.heroes,
  ]);
  for (const id of [101, 102]) data.addTeam(id, Side.own);
  expect([data.muster(Side.own), data.atkInfo.type]).toEqual([false, Kind.nobody]);
});

test('the extras of heroes are stored in the server’s format, and not at all while something is missing', () => {
  const [heroes, equipment, pets] = extrasTabs;
  const info = new MoniZhdInfoVo();
  const levels = [60, 5, 3, 0, 2];
  // The 9 is a jade level without a quality, so nothing is saved, not even the valid hero level of
  // 60.
  expect(heroes!.save(info, [...levels, 0, 4, 0, 0, 0, 9, 0, 0], [])).toBe('请填写玉石品质');
  expect(info.level).toBeUndefined();
  heroes!.save(info, [...levels, 0, 4, 0, 0, 1, 9, 5, 0], []);
  expect(info).toMatchObject({ level: 60, starLv: 5, jbLv: 3, qmLv: 2 });
  expect(info.ext).toEqual({ mq_xl_lv: '0;4;0', hero_awaken_type: '1', jade: '9;5;0' });
  // Values that are 0 now remove what the save before had stored. With a jade quality of 4 the
  // last number, 3, is left out, while with 5 even a 0 was written.
  heroes!.save(info, [...levels, 0, 0, 0, 0, 0, 9, 4, 3], []);
  expect(info.ext).toEqual({ jade: '9;4' });
  expect(equipment!.save(info, [0, 3, 0, 0], [])).toBe('请先填写装备阶数');
  equipment!.save(info, [2, 0, 40, 0], []);
  expect(pets!.save(info, [5, 0], [])).toBe('请先选中一套神宠');
  // The second pet level is 0 and gets no entry. The jade and equipment from the other tabs stay
  // as they were.
  pets!.save(info, [5, 0], [1, 3]);
  expect(info.ext).toEqual({ jade: '9;4', equip: '2;0;40;0', pet_lv1: '5', pet: '1;3;' });
});

test('heroes fight groups of monsters, and the server tells what each fighter did', async () => {
  const data = simulator();
  for (const id of [101, 203]) data.addTeam(id, Side.own);
  Object.assign(data.atkInfo, { level: 50, starLv: 3, ext: { star: '5', jade: '9;4', pet: '1;3;' } });
  data.addTeam1([31, 41], Kind.groups, Side.enemy);
  expect([data.muster(Side.own), data.muster(Side.enemy), data.defInfo.army]).toEqual([true, true, '31;41;']);
  // Monsters stand where their groups put them: place 3 is taken, place 1 is empty.
  expect([data.getHero(3, Side.enemy)?.level, data.getHero(1, Side.enemy)]).toEqual([2, undefined]);
  await game.ask(RmList.WAR_MONIZHD, { atkFighter: data.atkInfo, defFighter: data.defInfo });
  await game.settle();
  // Own fighters have type 0 and come in the order of the lineup. The enemies are in `zhdList1`,
  // with type 1.
  expect(data.zhdList.map(({ heroId, type }) => [heroId, type])).toEqual([
    [101, 0],
    [203, 0],
  ]);
  expect(data.zhdList.some(({ dmg }) => dmg > 0)).toBe(true);
  expect([data.zhdTime > 0, data.zhdList1.length > 1, data.zhdList1[0]?.type]).toEqual([true, true, 1]);
});

test('the result opens above the window, even if the window takes long to open', () => {
  const show = vi.fn();
  registerPanels({ MoniZhdTip1: { instance: { show } } });
  // The fake opens nothing. It just records the call, so the test decides when the window counts
  // as open by running the callback, the third argument, itself.
  const open = vi.spyOn(Common.ui, 'showUI').mockImplementation(() => {});
  battleKind(WarType.TYPE31).back?.(true, 'exit');
  expect(show).not.toHaveBeenCalled();
  open.mock.lastCall?.[2]?.();
  expect(show).toHaveBeenCalledOnce();
});
