/*
 * Runs the real popup against small tables and checks the visible parts, texts and colours. Pieces
 * come from `EquipDefinition`, enter the store through `takeIn` when the player should own them,
 * and reach the popup through `show`. `beforeEach` rebuilds the stage and tables, so the tests do
 * not depend on each other's pieces.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { forgetAll } from '../../core/util/only';
import { Stage } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { EquipData } from '../equipment/EquipData';
import { EquipDefinition, type EquipVo } from '../equipment/EquipDefinition';
import { EquipMessagePanel } from './EquipMessagePanel';

/**
 * All four belong to set 7, whose list in `equip_suit` is "1;2;3;4".
 */
const part = (id: number, type: number) => ({
  id,
  type,
  name: `件${id}`,
  quality: 3,
  stage: 2,
  suit_id: 7,
  effect: '[att:100]',
  level_effect: '[att:10]',
});

beforeEach(() => {
  forgetAll();
  Common.stage = new Stage();
  useTables({
    equip: [part(1, 1), part(2, 2), part(3, 3), part(4, 4)],
    equip_suit: [2, 4].map((suit_num) => ({ type: 7, suit_num, effect: '[att:50]', suit_equip: '1;2;3;4' })),
    equip_attribute: [{ id: 1, stage: 2, effect: 'hp', value2: 480 }],
    fighting: [
      { effect: 'att', intro: '攻击', fighting: 1 },
      { effect: 'hp', intro: '生命', fighting: 1 },
    ],
    client_language: [
      { id: 1001727, value: '{1}件：' },
      { id: 1001752, value: '上限{1}' },
    ],
    game_config: [{ id: 407, value: '2,2;3,4' }],
  });
});

/**
 * `more` overwrites fields of the piece from the table, such as `id`, which is separate from the
 * item's number: piece 9 below is made from item 1.
 */
const piece = (itemId: number, more: Partial<EquipVo> = {}): EquipVo =>
  Object.assign(EquipDefinition.instance.getVo(itemId), more);
/**
 * Reads `instance` at each call, not once at load, when the stage and tables are not there yet.
 */
const panel = () => EquipMessagePanel.instance;
const stars = () =>
  [panel().starPic0, panel().starPic1, panel().starPic2, panel().starPic3].filter(({ visible }) => visible)
    .length;

test('only the player’s pieces with random attributes have a lock, and it follows changes while the popup is open', () => {
  // The 0 for `att` must not take up a row: the first row is expected to show `hp` with 12. Its
  // limit of 480 is the row for stage 2 and `hp`, and quality 3 gives four stars by the pair
  // "3,4".
  const random = { rdmAttr: { att: 0, hp: 12 } };
  panel().show(piece(1, random));
  // A piece from a reward has the same attributes, but it cannot be locked yet.
  expect([panel().suo.visible, stars(), panel().rlb0.text, panel().most0.text]).toEqual([
    false,
    4,
    '生命：12',
    '上限480',
  ]);
  EquipData.instance.takeIn([piece(1, { id: 9, enhanceLv: 1, ...random }), piece(2, { id: 10 })]);
  panel().show(EquipData.instance.getEquip(9)!);
  expect([panel().suo.visible, panel().suo.source, stars()]).toEqual([true, '203_json.203_2_15', 0]);
  // There is no second `show` here. Raising the counter alone has to bring the new icon.
  EquipData.instance.getEquipSuo(9);
  EquipData.instance.suoChange++;
  expect(panel().suo.source).toBe('203_json.203_2_14');

  // Piece 9 is still in the store, but with another owner on view it must show stars instead of
  // the lock.
  RoleAllData.instance.shown = { owner: { pid: 5 } };
  panel().show(EquipData.instance.getEquip(9)!);
  expect([panel().suo.visible, stars()]).toEqual([false, 4]);
  RoleAllData.instance.shown = {};
  // Piece 10 is owned but has no random attributes, so both the lock and the block disappear.
  panel().show(EquipData.instance.getEquip(10)!);
  expect([panel().suo.visible, panel().random.visible]).toEqual([false, false]);
});

test('the set shows which pieces the hero wears, and which bonuses they unlock', () => {
  const covers = () => [panel().dim1, panel().dim2, panel().dim3, panel().dim4].map(({ visible }) => visible);
  const awake = () => [panel().suitLb0, panel().suitLb1].map(({ color }) => color === 0xa8440c);
  panel().show(piece(1));
  expect([covers(), awake()]).toEqual([
    [true, true, true, true],
    [false, false],
  ]);
  // Items 1 and 3 on the same hero uncover the first and third places. Two pieces reach the bonus
  // for 2, not the one for 4.
  EquipData.instance.takeIn([piece(1, { id: 9, belongPid: 5 }), piece(3, { id: 10, belongPid: 5 })]);
  panel().show(EquipData.instance.getEquip(9)!);
  expect([covers(), awake()]).toEqual([
    [false, true, false, true],
    [true, false],
  ]);
  expect(panel().suitLb0.text).toBe('2件： 攻击+50');

  // The store holds just two pieces of the set, so the expected four can only be counted from the
  // other player's list.
  const theirs = [1, 2, 3, 4].map((id) => piece(id, { id, type: id, belongPid: 77 }));
  SingleRoleData.instance.fristEVo = theirs;
  RoleAllData.instance.shown = { owner: { pid: 5 } };
  panel().show(theirs[0]!);
  expect(awake()).toEqual([true, true]);
});
