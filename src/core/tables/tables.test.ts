/*
 * Drives the table readers of the game from small made-up tables and checks the values that the
 * screens get. Most tests follow one path: `useTables` supplies rows, a reader's `instance` turns
 * them into records, and a single `expect` compares a whole list of results. The readers and
 * RoleData are shared objects, so `forgetAll` runs before each test, and a reader that already
 * holds rows needs `show()` to take up new ones. The later tests put several tables together:
 * shops with functions and player level, log lines with names from many tables.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { TowerData } from '../../challenge/tower/TowerData';
import { feature as realm } from '../../expedition/realm/feature';
import { RoleData } from '../../heroes/RoleData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { ConfigManager } from '../boot/ConfigManager';
import { setFeatures } from '../features';
import { forgetAll } from '../util/only';
import { AttributeDefinition } from './AttributeDefinition';
import { openFile } from './dataFiles';
import { FunVo } from './FunVo';
import { HeroPfDefinition } from './HeroPfDefinition';
import { ItemDefinition } from './ItemDefinition';
import { logParameter } from './logParameters';
import { MonsterGroupDefinition } from './MonsterGroupDefinition';
import { RecordDefinition } from './RecordDefinition';
import { ShopHallDefinition } from './ShopHallDefinition';
import { TaskBoxDefinition } from './TaskBoxDefinition';
import { UnitDefinition } from './UnitDefinition';

beforeEach(() => {
  forgetAll();
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

// The id ' 7' has a blank and is still found by '7' and by 7, so ids are compared as numbers. A
// number that can't be read becomes NaN, whereas a column that the row lacks gives 0 or ''.
test('getVo returns a copy, with empty fields for a row that the table lacks', () => {
  useTables({ item: [{ id: ' 7', name: '兵书', quality: 'x' }] });
  const items = ItemDefinition.instance;
  const item = items.getVo('7');
  expect(item).toMatchObject({ itemId: 7, name: '兵书', quality: Number.NaN, fold: 0, use_guide: '' });
  item.name = 'changed';
  expect(items.getVo(7).name).toBe('兵书');
  // For the missing row 8 `name` and `itemId` can be read, yet `Object.keys` lists neither: code
  // that walks over the keys of a record doesn't meet its empty fields.
  expect([items.getVo(8).name, items.getVo(8).itemId, Object.keys(items.getVo(8))]).toEqual([
    '',
    0,
    ['num', 'rwbg', 'isBox'],
  ]);
});

test('reading new data replaces rows, and keeps rows that are gone', () => {
  useTables({
    item: [
      { id: 1, name: 'old' },
      { id: 2, name: 'gone' },
    ],
    task_box: [{ id: 5, level: 1, type: 18 }],
  });
  // Both readers must exist before the second `useTables`: the name 'gone' is only in the first
  // data.
  const boxes = TaskBoxDefinition.instance;
  const items = ItemDefinition.instance;
  useTables({ item: [{ id: 1, name: 'new' }], task_box: [{ id: 5, level: 1, type: 18 }] });
  items.show();
  boxes.show();
  // Box 5 has been read twice and counts once for type 18. The 1 is its level, not a type, so
  // `getLength(1)` finds nothing and gives undefined rather than 0.
  expect([items.getVo(1).name, items.getVo(2).name, boxes.getLength(18), boxes.getLength(1)]).toEqual([
    'new',
    'gone',
    1,
    undefined,
  ]);
});

test('a reader that was asked too early reads its table once the file is open', () => {
  openFile(1, '<a><b/></a>');
  openFile(4, '<a><b/></a>');
  // A function, so that each call asks the reader afresh, once before the table is there and again
  // after each change.
  const names = () => [ItemDefinition.instance.row(7).name, ItemDefinition.instance.rows.length];
  expect(names()).toEqual(['', 0]);
  useTables({ item: [{ id: 7, name: '兵书' }] });
  expect(names()).toEqual(['兵书', 1]);
  // The reader does not read again by itself: its rows hold until the server tells of new data.
  useTables({ item: [{ id: 7, name: 'new' }] });
  expect(names()).toEqual(['兵书', 1]);
  ItemDefinition.instance.show();
  expect(names()).toEqual(['new', 1]);
});

test('the first file with a table wins, and file 4 comes before all others', () => {
  const file = (rows: string) => `<a><b><item>${rows}</item></b></a>`;
  openFile(1, file(''));
  openFile(2, file('<r><id>2</id></r>'));
  // File 1 has an `item` table without rows. That is enough to win, so row 2 of the second file
  // stays unseen.
  expect(ItemDefinition.instance.list[2]).toBeUndefined();
  openFile(4, file('<r><id>4</id></r>'));
  ItemDefinition.instance.show();
  expect(ItemDefinition.instance.list[4]).toBeDefined();
  expect(openFile(4, 'broken')).toBe(false);
  // File 4 would go on hiding the `item` tables of the other files, so it ends without one.
  openFile(4, '<a><b/></a>');
});

// The rows stand in an awkward order on purpose: heroes 12, 7, 3 and skin 122 before 121, so
// results in the order of the table would fail.
test('heroes and monsters get their fields from their tables', () => {
  useTables({
    hero_list: [
      {
        id: 12,
        quality: 4,
        pic: 'zhaoyun',
        recruit_pub: 1,
        att: 90,
        def: 20,
        heal: 500,
        hero_job: 4,
        fury_base: 50,
      },
      { id: 7, quality: 4, recruit_pub: 1 },
      {
        id: 3,
        quality: 5,
        recruit_gold: 1,
        effect: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((n) => `[a:${n}]`).join(';'),
      },
    ],
    hero_skin: [
      { id: 122, hero_id: 12, pic: 'zhaoyun2' },
      { id: 121, hero_id: 12, pic: 'zhaoyun', initial: 1 },
    ],
    hero_level_exp: [3, 4, 5].map((level) => ({ level, quality: 4, max_level: level === 5 ? 1 : 0 })),
    monster_model: [{ id: 1, pic: 'zhangjiao', name: '张角', monster_job: 3 }],
    monster_level: [{ id: 9, grow: '[att:5]' }],
    monster_list: [
      { id: 501, model_id: 1, level_id: 9, level: 25, fighting: 100 },
      { id: 502, fighting: 20 },
    ],
    monster_group: [{ id: 1, group1: '[501:3:40];[502,4,41]', group2: '[502:5:41]' }],
  });
  const units = UnitDefinition.instance;
  expect(units.getHeroList().map((hero) => hero.heroId)).toEqual([3, 7, 12]);
  const { recruitHeros0, recruitHeros1, recruitHeros2 } = units;
  const pools = [recruitHeros0, recruitHeros1, recruitHeros2];
  // Hero 3 has `recruit_gold` and lands in the first pool; 7 and 12 have `recruit_pub` and land in
  // the second. A pool without heroes is an empty list.
  expect(pools.map((pool) => pool.map((hero) => hero.heroId))).toEqual([[3], [7, 12], []]);

  const hero = units.getHero(12);
  // `heal` is in ten-thousandths: 500 becomes 0.05. `att` and `atk` are two fields; the table
  // fills only the first, and `atk` stays 0.
  expect(hero).toMatchObject({
    type: 1,
    level: 1,
    star: 1,
    atk: 0,
    att: 90,
    def: 20,
    healRate: 0.05,
    fury: 50,
  });
  // `hero_job` 4 comes out as job 3. The hero has level 1, for which `hero_level_exp` has no row,
  // so the highest level is 0. The picture is that of skin 121, the one marked `initial`.
  expect([hero.getJob(), hero.getMaxLv(), hero.pic, hero.pictureId]).toEqual([3, 0, 'zhaoyun', 121]);
  hero.level = 3;
  hero.model = 122;
  // From level 3 the search ends at 5, the row with `max_level` 1. The new model changes the
  // picture of this hero only; a second `getHero(12)` still has the old one.
  expect([hero.getMaxLv(), hero.pic, hero.pictureId, units.getHero(12).pic]).toEqual([
    5,
    'zhaoyun2',
    122,
    'zhaoyun',
  ]);
  expect(units.getHeroMaxLv(12)).toMatchObject({ level: 5, fighting: 999 });
  // All ten effects have the code `a`, so only their position tells them apart: the fourth is
  // `hitRate`, the seventh `crtDmgRate`, the tenth `blockRate`.
  expect(units.getHeroEliteProp(3)).toMatchObject({ hitRate: 4, crtDmgRate: 7, blockRate: 10, drRate: 0 });
  expect(HeroPfDefinition.instance.getAll(12).map((skin) => skin.id)).toEqual([121, 122]);

  // One monster is put together from three tables: name, picture and job come through `model_id`,
  // `grow` through `level_id`. The level 30 given here goes before the 25 of the row.
  const monster = units.getMonster(501, 30);
  expect(monster).toMatchObject({
    heroId: 501,
    name: '张角',
    pic: 'zhangjiao',
    job: 3,
    level: 30,
    grow: '[att:5]',
    type: 0,
  });
  expect(units.getMonster(501).level).toBe(25);
  const wave = MonsterGroupDefinition.instance.getVo(1);
  // The third number of an entry is the level, and it replaces that of `monster_list`: 501 has 40
  // instead of 25. Colons and commas both separate. Monster 502 is in both groups and comes back
  // once.
  expect([...wave.getMonsters().values()].map(({ heroId, level }) => [heroId, level])).toEqual([
    [501, 40],
    [502, 41],
  ]);
});

test('a function opens when the player has got far enough', () => {
  const conditions = { 1: '1_25', 2: '3_120', 3: '5_10_2', 4: 'x_9', 5: '', 6: '1_x' };
  useTables({ function: Object.entries(conditions).map(([id, condition]) => ({ id, condition })) });
  const role = RoleData.instance;
  // Ids 0 and 99 have no row and count as open.
  const open = () => [0, 1, 2, 3, 4, 5, 6, 99].map((id) => FunVo.checkCondition(id, false));
  Object.assign(role, { level: 24, dungeonId: 120 });
  TowerData.instance.lvList[2] = 9;
  // Just short of each condition: level 24 of 25, dungeon 120, tower 9 of 10. The unknown kind in
  // 'x_9' and the empty condition leave a function open, but '1_x', a known kind with an
  // unreadable number, keeps it shut.
  expect(open()).toEqual([true, false, false, false, true, true, false, true]);
  Object.assign(role, { level: 25, dungeonId: 121 });
  TowerData.instance.lvList[2] = 10;
  // Level 25 and tower 10 are enough when just reached, while '3_120' needs a dungeon beyond 120.
  expect(open()).toEqual([true, true, true, true, true, true, false, true]);
  expect([FunVo.getFunValue(2), FunVo.isFunPoint(2), FunVo.getFunValue(5)]).toEqual([120, true, 0]);
});

test('attributes in the forms that players read', () => {
  useTables({
    client_language: [{ id: 1000110, value: '万' }],
    fighting: [
      { effect: 'crt', intro: '暴击', percent: 1 },
      { effect: 'hp', intro: '生 命', percent: 0 },
    ],
  });
  const a = AttributeDefinition.instance;
  // Attributes marked `percent` are in hundredths of a percent: 200 is 2%, and 1550 twice is 3100,
  // so 31%. `getValue1` keeps two decimals and `getNameAtt` drops the last zero. 123456 is
  // shortened to 12.3万. An empty string gives the number 0, an unknown attribute an empty text.
  expect([
    a.getValue('[crt:200]'),
    a.getValue(''),
    a.getValue1('crt', 1550),
    a.getNameAtt('crt', 1550),
    a.getNameAtt1('hp', 1234),
    a.getNameAtt2('hp', 123456, true),
    a.getNameAtt3('hp', 5, ' ', false, 2),
    a.getNameAttStr1('[crt:1550]', 2),
    a.getNameAtt('none', 5),
  ]).toEqual(['2%', 0, '15.50%', '暴击+15.5%', '生 命：1234', '12.3万', '生   命 5', '暴击+31%', '']);
});

describe('shops', () => {
  // `row` is spread last, so a test can put its goods into another shop than 5.
  const shop = (id: number, row: object) => ({ id, shop_id: 5, ...row });

  test('show what the player may buy, in the right order', () => {
    useTables({
      function: [{ id: 62, condition: '1_999' }],
      shop_hall: [7, 12, 31].map((id) => ({ id, s_type: 3 })),
      shop_list: [
        shop(1, { sort: 3 }),
        shop(2, { sort: 9, lord_level: 30 }),
        shop(3, { sort: 5, function_id: 62, lord_level: 30 }),
        shop(4, { lord_level: 50 }),
        shop(6, {}),
        shop(5, {}),
        { id: 8, shop_id: 27, sort: 1 },
        { id: 9, shop_id: 27, sort: 2 },
      ],
    });
    RoleData.instance.level = 40;
    const ids = (id: number) => ShopDefinition.instance.getShopBuyType(id).map((row) => row.id);
    // Level 40 hides goods 4, which need 50, and the closed function 62 hides goods 3. The rest
    // goes by falling `sort`, and equal ones by id: 5 before 6, though the table has them the
    // other way round. Shop 27 doesn't follow the falling order.
    expect([ids(5), ids(27), ids(1)]).toEqual([[2, 1, 5, 6], [8, 9], []]);
    expect(ShopHallDefinition.instance.getShopBuyType(3)).toEqual([7, 12]);
  });

  test('are fast with thousands of goods', () => {
    const rows = Array.from({ length: 6000 }, (_, i) => shop(i + 1, { shop_id: i % 300, sort: i % 7 }));
    useTables({ shop_list: rows, shop_hall: [{ id: 5, s_type: 26 }] });
    const goods = () => ShopDefinition.instance.getShopBuyType(5).length;
    // 6000 rows over 300 shops make 20 each. This call also keeps the cost of a first reading out
    // of the measured runs.
    expect(goods()).toBe(20);
    const times = Array.from({ length: 200 }, () => {
      const start = performance.now();
      goods();
      return performance.now() - start;
    });
    // This takes 0.01 ms. Looking through all rows took 2.5. On a busy machine some runs take longer.
    expect(Math.min(...times)).toBeLessThan(0.5);
  });

  // Goods 20 guard against a search for text within '201;202', which would find "20" there.
  test('sell the owner of a monthly card more of the goods that the card names, and of no others', () => {
    useTables({
      game_config: [
        { id: 413, value: '201;202' },
        { id: 414, value: 2 },
      ],
      shop_list: [20, 201].map((id) => shop(id, { buy_type: 1, buy_number: 5 })),
    });
    vi.spyOn(WelfareData.instance, 'getVipYueKa').mockReturnValue(true);
    const limits = () => ShopDefinition.instance.getShopBuyType(5).map((row) => row.buy_number);
    // 5 and the 2 of the configuration make 7. The second call must give 7 again, not 9: the extra
    // may not be added to the stored row.
    expect([limits(), limits()]).toEqual([
      [5, 7],
      [5, 7],
    ]);
  });
});

test('a log line names the things that it is about', () => {
  useTables({
    client_language: [{ id: 1008232, value: '前往' }],
    goods: [{ coding: 'gold', name: '元宝', goods_type: 1 }],
    hero_list: [{ id: 12, name: '赵云' }],
    wf_log: [{ id: 3, function: 25, type: 1, txt: ' {1}获得{2}{3}，{4}{5}', client: '5;2;1;32;9' }],
  });
  const green = (text: string) => `<font color='#148711'>${text}</font>`;
  // The parameters stand between '#', and each has its kind at the same place in `client`. The 'x'
  // gives no text and takes no place, so the later ones move up: gold fills `{2}`, the link `{3}`,
  // the written text `{4}`, and `{5}` stays empty.
  const entry = { type: 25, state: 1, timeSec: 0, params: '12#x#[gold:0:5]#77#<b>\n&' };
  const line = RecordDefinition.instance.getVo(25, 1)?.getTxt(entry) ?? '';
  // Compares from the blank that opens the template, leaving out whatever `getTxt` puts before it.
  // In the written text the line break becomes a blank, and `<` and `&` are escaped.
  expect(line.slice(line.indexOf(' <'))).toBe(
    ` ${green('赵云')}获得${green('元宝X5')}${green(`<a href='event:77;'><u>前往</u></a>`)}，${green('&lt;b> &amp;')}`,
  );
});

test('a log line names places and posts, even if their feature has no screens', () => {
  setFeatures([realm]);
  useTables({
    client_language: [{ id: 1008232, value: '前往' }],
    wf_yewai: [{ id: 3, name: '铁矿' }],
    wf_yqdq_mian: [{ id: 3, gk_name: '虎牢关' }],
    hd_ranking: [{ id: 3, name: '战力榜' }],
    city_main: [{ id: 3, city_name: '许昌', city_level: 2 }],
    city_official: [{ id: 3, official_name: '太守' }],
  });
  // All calls share this object. The link at the end gets 9 but leads to event 3, which an earlier
  // parameter has left here, so '32' must come last.
  const line = {};
  const kinds = ['3', '6', '8', '16', '19', '32'];
  expect(kinds.map((kind) => logParameter(kind, kind === '32' ? '9' : '3', line))).toEqual([
    ...['铁矿', '虎牢关', '战力榜', '许昌 Lv.2', '太守'],
    "<a href='event:3;'><u>前往</u></a>",
  ]);
});

test("a hero's kind in words", () => {
  useTables({
    client_language: [
      { id: 1001139, value: '猛将' },
      { id: 1001143, value: '物理' },
    ],
    hero_list: [{ id: 1, hero_job: 1, act_type: 1, act_range: 2 }],
  });
  // 远程 is expected although the table above has no row for it.
  expect(ConfigManager.getHeroJobTypeRange(UnitDefinition.instance.getHero(1))).toBe('猛将、物理、远程');
});

test('colours are known before the configuration is read', () => {
  const config = ConfigManager.instance;
  // `getColor` gives a number, `getColor1` a string with '#'.
  expect([config.getConfig('purl'), config.getColor(3), config.getColor1(9)]).toEqual([
    undefined,
    0xff3939,
    '#ffffff',
  ]);
});
