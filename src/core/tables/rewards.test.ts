/*
 * Runs reward strings and attribute strings through their parsers against one small set of tables
 * that all tests share. Rewards become records by way of the maker for their code, while
 * attributes stay pairs of code and value that are summed, raised and finally weighed as power.
 * The registered feature stays in place after its test, so tests that need `equip` to be unknown
 * must come before it.
 */
import { beforeAll, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { setFeatures } from '../features';
import { powerOf } from './AttributeDefinition';
import {
  type Attribute,
  addAttribute,
  getAttributesArray,
  getAttributesList,
  raiseByPercent,
} from './attributes';
import type { Reward } from './RewardVo';
import { counted, type RewardMaker } from './rewardKinds';
import { addAllRewards, getRewardNum, getRewards, getRewardsString } from './rewards';

/**
 * `equip` is listed as goods but has no built-in maker, so it yields nothing until a feature
 * supplies one.
 */
const kinds = ['item', 'chip', 'hero', 'drop', 'equip'].map((coding) => ({ coding, goods_type: 2 }));

beforeAll(() => {
  useTables({
    goods: [
      ...kinds,
      { coding: 'gold', name: '元宝', goods_type: 1 },
      { coding: 'npc', name: '敌军', goods_type: 1 },
      { coding: 'ploy_res', name: '代币', goods_type: 1, show_type: 17 },
    ],
    item: [
      { id: 7, name: '兵书' },
      { id: 8, name: '虎符' },
    ],
    item_chip: [{ id: 7, name: '碎片' }],
    hero_list: [{ id: 101, name: '赵云' }],
    monster_model: [{ id: 1, pic: 'zhangjiao', quality: 3 }],
    monster_list: [{ id: 501, model_id: 1 }],
    monster_level: [],
    fighting: [
      { effect: 'att', fighting: 4 },
      { effect: 'hp_percent', fighting: 0.5 },
    ],
    drop_list: [{ id: 1, client_reward: '[item:7:2];[gold:0:5]' }],
  });
});

const brief = (rewards: Reward[]) => rewards.map(({ name, num, rwbg }) => [name, num, rwbg]);

// Equal things merge only if their badges match, and the suffixes gl and zd give badges 1 and 3.
// Counts are cut to whole numbers: 3 × 0.5 is 1.5 and gives 1. A hero entry counts as one hero, so
// a count of 5 gives 1 while two entries give 2. A drop is replaced by its contents before
// merging: gold 1 + 5 is 6, and item 7 has 2 + 1, which is 3.
test.each<[string, number, ReturnType<typeof brief>]>([
  ['', 1, []],
  ['[item:7:100];[item:7:50]', 1, [['兵书', 150, 0]]],
  [
    '[item:7:3],gl;[item:7:3]',
    1,
    [
      ['兵书', 3, 1],
      ['兵书', 3, 0],
    ],
  ],
  [
    '[item,7,2];;[chip:7:1],zd',
    1,
    [
      ['兵书', 2, 0],
      ['碎片', 1, 3],
    ],
  ],
  ['[item:7:3]', 0.5, [['兵书', 1, 0]]],
  ['[hero:101:5]', 1, [['赵云', 1, 0]]],
  ['[hero:101:1];[hero:101:1]', 1, [['赵云', 2, 0]]],
  ['[ploy_res:17:4];[ploy_res:3:4]', 1, [['代币', 4, 0]]],
  ['[unknown:1:1];[item:7];[];x', 1, []],
  [
    '[gold:0:1];[drop:1:1];[item:7:1]',
    1,
    [
      ['元宝', 6, 0],
      ['兵书', 3, 0],
    ],
  ],
])('%s × %d', (rewards, multiplier, expected) => {
  expect(brief(getRewards(rewards, multiplier))).toEqual(expected);
});

test('each record is a new one, and knows whether it lies in a chest', () => {
  // The third argument marks the records as lying in a chest, and false as the fourth keeps equal
  // entries apart.
  const [first, second] = getRewards('[item:7:100];[item:7:50]', 1, true, false);
  expect([first?.num, second?.num, first?.isBox]).toEqual([100, 50, true]);
  if (first) first.name = 'changed';
  expect(getRewardsString('[item:7:1];[gold:0:2]')).toBe('兵书x1 元宝x2 ');
});

test("a goods record for a monster has the monster's picture", () => {
  // The id 501 leads through the monster list to model 1, which supplies the picture and the
  // quality.
  expect(getRewards('[npc:501:2]')).toMatchObject([{ num: 2, pic: 'zhangjiao', quality: 3, biaoId: 501 }]);
});

test('equal entries are added up, and keep their badge and random attributes', () => {
  // Random attributes are part of what makes entries equal, so the one with `def=3` stays separate
  // while the other two become a count of 2. Commas come out as colons.
  expect(addAllRewards('[a,1,2];[b:1:1],sj|atk=5#def=3;[a:1:3];[b:1:1],sj|atk=5;[b:1:1],sj|atk=5')).toBe(
    '[a:1:5];[b:1:1],sj|atk=5#def=3;[b:1:2],sj|atk=5',
  );
  expect(getRewardNum('[item:5:2];[item:5:3]')).toBe(5);
  expect(getRewardNum('')).toBe(0);
});

test('a feature can add its own kind of thing', () => {
  expect(getRewards('[equip:3:1]')).toEqual([]);
  // The spread makes a plain copy of the item's own fields, and `counted` then replaces its count
  // and badge with those of the entry.
  const equip: RewardMaker = (entry) =>
    counted({ ...getRewards('[item:7:1]')[0]!, rdmAttr: entry.attributes }, entry);
  setFeatures([{ rewardKinds: { equip } }]);
  expect(getRewards('[equip:3:1]|atk=5#def=3')).toMatchObject([{ num: 1, rdmAttr: { atk: 5, def: 3 } }]);
});

test('attribute strings', () => {
  const text = '[atk:100];[atk,50];;[def:7];[hp]';
  expect(getAttributesArray(text)).toEqual([
    ['atk', 100],
    ['atk', 50],
    ['def', 7],
  ]);
  // The list adds both `atk` entries, 100 + 50, whereas the array above keeps them apart; `[hp]`
  // has no value and is left out of both.
  expect(getAttributesList(text)).toEqual({ atk: 150, def: 7 });
  expect(getAttributesArray(undefined)).toEqual([]);
});

test('equal attributes are added up, and percentages raise those that are there', () => {
  const sums: Attribute[] = [];
  for (const one of getAttributesArray('[att:60];[crt:5];[att:40]')) addAttribute(sums, one);
  // The two `att` entries sum to 100, and 1000 stands for 10 percent, so this gives 110. There is
  // no `hp` to raise below, so that percentage is kept as an entry.
  raiseByPercent(sums, ['att_percent', 1000], Math.ceil);
  raiseByPercent(sums, ['hp_percent', 20], Math.ceil);
  expect(sums).toEqual([
    ['att', 110],
    ['crt', 5],
    ['hp_percent', 20],
  ]);
  // 110 × 4 plus 20 × 0.5 is 450; `crt` has no row in the power table and adds nothing.
  expect(powerOf(sums)).toBe(450);
});
