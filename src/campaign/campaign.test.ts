/*
 * Checks what the campaign derives from its tables and the player's progress: the monsters of a
 * stage and their power, free build slots, the order of chapters and the values of strongholds.
 * The tables are filled again before each test. Their rows include repeated monsters, an id
 * without a record and missing columns, so the tests also cover what happens when data is
 * incomplete.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { RoleData } from '../heroes/RoleData';
import { BattleData } from './BattleData';
import { BattleDefinition, BattleVo } from './BattleDefinition';
import { ChapterDefinition } from './ChapterDefinition';
import { StrongholdDefinition } from './StrongholdDefinition';

beforeEach(() => {
  useTables({
    battle_pic: [
      { id: 7, type: 1, name: '群雄并起' },
      { id: 71, type: 3, name: '采石场', pic: 'build', name1: '涿郡', pic1: 'camp' },
    ],
    battle: [
      { id: 1, chapter_id: 7, stronghold_id: 71, player_level: 5, follow_id: 2 },
      { id: 2, chapter_id: 7, stronghold_id: 71, player_level: 9, follow_id: 3 },
      { id: 3, chapter_id: 7, stronghold_id: 72 },
    ],
    battle_chapter_reward: [7, 3, 7, 5].map((chapter_id, i) => ({ id: i + 1, chapter_id, level: i })),
    battle_stronghold_reward: [
      { stronghold_id: 71, chapter_id: 7, level: 0, time: 1 },
      { stronghold_id: 71, chapter_id: 7, level: 1, reward_fzd: 4 },
      { stronghold_id: 71, chapter_id: 7, level: 2, reward_fzd: 9, max: 1 },
      { stronghold_id: 72, chapter_id: 7, level: 0, reward_fzd: 2 },
    ],
    client_language: [{ id: 1008709, value: '关卡' }],
    fighting: [
      { effect: 'att', fighting: 2 },
      { effect: 'hp', fighting: 0.5 },
    ],
    monster_model: [
      { id: 1, type: 1, effect: '[att:10];[hp:100]' },
      { id: 2, type: 3 },
    ],
    monster_level: [{ id: 1, effect: '[att:5]', grow: '[att:0.3];[hp:-90]' }],
    monster_list: [
      { id: 11, model_id: 1, level_id: 1 },
      { id: 12, model_id: 1 },
      { id: 21, model_id: 2 },
      { id: 22, model_id: 2, boss_hp_line: 3 },
    ],
    monster_group: [
      { id: 1, group1: '[11:1:4];[21:2:5]', group2: '[12,6,4]' },
      { id: 3, group1: '[21]' },
      { id: 2, group1: '[22:1:8];[11:2:9];[99:3:9]' },
    ],
  });
});

test('the monsters of a stage are listed once each, bosses first, and have a power', () => {
  // Group 1 gives 11, 21 and 12, and group 2 gives 22, 11 again and 99. Monster 11 keeps its first
  // level, 4 instead of 9. Monster 99 has no record and group 77 does not exist, so both drop out.
  // The third number is the level, with colons as well as commas.
  const fighters = BattleVo.getMonsters('1;2;77').map(({ heroId, level }) => [heroId, level]);
  expect(fighters).toEqual([
    [22, 8],
    [21, 5],
    [11, 4],
    [12, 4],
  ]);
  // Monster 21 shares its model with 22 but has no `boss_hp_line`, so group 1 alone has no boss.
  expect([BattleVo.getBoss('1;2')?.heroId, BattleVo.getBoss('1'), BattleVo.getMonsters('')]).toEqual([
    22,
    undefined,
    [],
  ]);
  // An entry with nothing but an id still counts.
  expect(BattleVo.getMonsters('3').map(({ heroId }) => heroId)).toEqual([21]);
  // Attack is 10 + 5 + 1 (0.3 at level 2, rounded up). Health falls below 0 and does not count.
  expect([BattleVo.getZdl(11, 2), BattleVo.getZdl(21, 2)]).toEqual([32, 0]);
});

test('build slots that the server does not mention stay, and one without an end is free', () => {
  const campaign = new BattleData();
  campaign.setSlot(2, { isOpen: true, id: 71, chapter: 7, time: 900 });
  // Slot 1 is set after slot 2 but is listed first: the order follows the slot number.
  campaign.setSlot(1, { isOpen: true, id: 71, time: 0 });
  expect(campaign.jianzhuList.map(({ isOpen, time }) => [isOpen, time])).toEqual([
    [true, 0],
    [true, 900],
  ]);
  expect(campaign.getJianzhLv()).toBe(true);
  // Only the end changes. The slot stays open, and with both slots busy none is free.
  campaign.setSlot(1, { time: 800 });
  expect(campaign.getJianzhLv()).toBe(false);
});

test('chapters follow the order of their rewards, and the player sees one beyond their own', () => {
  const chapters = ChapterDefinition.instance;
  RoleData.instance.nowChapterId = 2;
  // The rewards name chapters 7, 3, 7, 5, which gives the order 7, 3, 5. Chapter 5 comes after 3,
  // but with `nowChapterId` at 2 it is not offered yet, so the next of 3 is -1.
  expect([7, 3, 5].map((id) => [chapters.lastId(id), chapters.nextId(id)])).toEqual([
    [-1, 3],
    [7, -1],
    [3, -1],
  ]);
  expect(chapters.getVos(7).map(({ id }) => id)).toEqual([1, 3]);
});

test("strongholds have the values of their building's level", () => {
  const holds = StrongholdDefinition.instance;
  expect(holds.getVo(71, 1)).toMatchObject({ level: 1, name: '采石场', pic1: 'camp' });
  // A level above the table's last gives the last one, here 2. An unknown stronghold gives a
  // record with id 0.
  expect([holds.getVo(71, 3).level, holds.getVo(71, 9).id]).toEqual([2, 0]);
  // Each stronghold counts once, at its highest level: 9 + 2 = 11, without the 4 of level 1.
  expect([holds.getTotalFzd(7), holds.getChpeterVos(7, 0).map(({ id }) => id)]).toEqual([11, [71, 72]]);
  expect(BattleDefinition.instance.getStrongHoldGks(71)).toEqual([1, 2]);
  const hold = holds.getVo(71, 0);
  RoleData.instance.level = 4;
  // The result is the level that is missing, or 0 if the player may fight. Battle 1 asks for 5,
  // the lowest in stronghold 71; battle 3 asks for none.
  expect([hold.canFight(), holds.getVo(72, 0).canFight()]).toEqual([5, 0]);
  RoleData.instance.level = 5;
  // The same record now answers differently, because the player's level is read at each call.
  expect(hold.canFight()).toBe(0);
  expect(BattleDefinition.instance.getVo(2)).toMatchObject({ chapter_name: '群雄并起', level_name: '关卡2' });
});
