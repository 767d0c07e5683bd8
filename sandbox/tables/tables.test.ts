/*
 * Holds the game's tables, the scripts that use them and the archives made of them against each
 * other. The rows are read once through `readRows` and shared by both groups of tests, so no test
 * may change them. The first group follows ids, reward strings and jump links from table to table;
 * the second searches the text of the scripts for numbers and columns and looks these up in the
 * tables. Many checks gather the offending entries in a list and expect it to be empty, so that a
 * failure prints them. Where a pattern picks what to check, a minimum count often makes the test
 * fail if the pattern stops matching.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { unzipSync } from 'fflate';
import { describe, expect, test } from 'vitest';
import { Constants } from '../../src/core/Constants';
import { DataFile } from '../../src/core/tables/DataFile';
import { Definition, Table } from '../../src/core/tables/Definition';
import { Fun } from '../../src/core/tables/Fun';
import { DEEDS } from '../../src/mainscreen/guide/deeds';
import { dataArchive, expectApart, type Row, readRows, tableNames } from './pack';

/**
 * This runs while the module loads. A number that stands twice or a row with too many cells makes
 * `parse` throw here, before any test has run.
 */
const tables = new Map(tableNames().map((name) => [name, readRows(name)]));
/**
 * An unknown name counts as a table without rows: as the target of a link it makes each id lost,
 * as the source it has nothing to check.
 */
const rowsOf = (table: string): Row[] => tables.get(table) ?? [];
/**
 * Cells are text, so the set must be asked with strings: `has('7')`, not `has(7)`. Each call
 * builds a new set, so fetch it before a loop rather than inside.
 */
const idsOf = (table: string, column = 'id') => new Set(rowsOf(table).map((row) => row[column]));

/** Columns that hold ids of another table, one or several. 0 means none. */
const LINKS: Record<string, string> = {
  'hero_list.skill': 'skill_list',
  'hero_list.skill_hero': 'skill_list',
  'hero_list.skill_mq': 'skill_list',
  'hero_list.skill_yoke': 'skill_list',
  'hero_list.comb_hero_id': 'hero_list',
  'hero_list.awaken': 'item',
  'hero_skin.hero_id': 'hero_list',
  'skill_list.buff_id': 'buff_list',
  'skill_level.skill_id': 'skill_list',
  'monster_model.skill': 'skill_list',
  'monster_model.skill_hero': 'skill_list',
  'monster_list.model_id': 'monster_model',
  'monster_list.level_id': 'monster_level',
  'monster_list.monster_reward_id': 'monster_reward',
  'monster_group.client_monster': 'monster_list',
  'battle.monster_group': 'monster_group',
  'battle.boss_hp': 'monster_list',
  'battle.follow_id': 'battle',
  'battle.chapter_id': 'battle_pic',
  'battle.stronghold_id': 'battle_pic',
  'equip.cast_id': 'equip',
  'equip_suit.suit_equip': 'equip',
  'recruit_main.shop_hall_id': 'shop_hall',
  'shop_list.shop_id': 'shop_hall',
  'shop_list.function_id': 'function',
  'task_daily.function_id': 'function',
  'item.lock': 'function',
  'battle.story': 'story',
  'boss_world.monster_group': 'monster_group',
  'boss_reward.boss_level': 'boss_world',
  'stage_daily.open_level': 'battle',
  'yoke_main.hero_id': 'hero_list',
  'yoke_stage.hero_id': 'hero_list',
  'yoke_stage.mq6_stage': 'monster_group',
};

/** The tables that hold the things of a reward string, by code. All other codes are resources that are only counted. */
const KINDS: Record<string, string> = {
  item: 'item',
  chip: 'item_chip',
  hero: 'hero_list',
  drop: 'drop_list',
  hero_skin: 'hero_skin',
  equip: 'equip',
  gem: 'equip_gem',
  jade: 'hero_mq_jade',
  pet: 'pet_main',
  treasure: 'treasure_main',
  star: 'hero_fate',
};

/** The scripts of a folder, without their comments. */
const filesOf = (folder: string): [file: string, code: string][] =>
  readdirSync(join(import.meta.dirname, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map((file) => [file, readFileSync(join(import.meta.dirname, folder, file), 'utf8')])
    .map(([file = '', code = '']) => [file, code.replace(/^\s*(\/\/|\/?\*).*$/gm, '')]);

/** Columns that the client reads and the sandbox does without. */
const UNUSED_COLUMNS: Record<string, string> = {
  drop_list: 'base_reward',
  equip: 'att hp def m_def page',
  function: 'reward level',
  goods: 'guide',
  guide_task: 'type function_id active progress_bar group quantity',
  hero_mq_jade: 'page',
  item: 'donate e_limit param2 remind',
  shop_hall: 'reset_day open_limit',
  shop_list: 'add_reward vip_exp card tw_client dace_pid tw_pid ios_pid function_id lord_level',
  skill_list: 'range angle cast_time start_eff',
  task_daily: 'progress_bar',
  title: 'getfrom',
};

describe('the tables', () => {
  test('functions that open with a tutorial have one, because nothing else announces them', () => {
    // A tutorial counts by its row with step 1. The empty array makes `flatMap` drop the later
    // steps.
    const begun = new Set(rowsOf('guide_main').flatMap((row) => (row.step === '1' ? row.function_id : [])));
    const silent = rowsOf('function').filter(
      ({ id, win_type, closed }) => win_type === '1' && !closed && !begun.has(id),
    );
    expect(silent.map(({ name }) => name)).toEqual([]);
  });

  test('no tutorial starts together with a list of new functions, where it would hide the window that the player chooses', () => {
    // True gives the conditions of functions whose `win_type` is neither empty nor 1, false those
    // with 1. Closed functions must stay out: `readRows` gives them all the same condition, so
    // they would seem to open together.
    const openedBy = (isListed: boolean) =>
      rowsOf('function')
        .filter(({ win_type, closed }) => win_type && !closed && (win_type !== '1') === isListed)
        .map(({ condition = '' }) => condition);
    const listed = openedBy(true);
    // If the filter found nothing, the comparison below would pass without having compared
    // anything.
    expect(listed.length).toBeGreaterThan(5);
    expect(openedBy(false).filter((condition) => listed.includes(condition))).toEqual([]);
  });

  test('the tutorial only waits for deeds that a screen reports', () => {
    // `until` and `since` may be empty, which means that the row waits for nothing there.
    const awaited = rowsOf('guide_main').flatMap(({ until, since }) => [until, since].filter(Boolean));
    expect(awaited.filter((deed) => !(deed! in DEEDS))).toEqual([]);
  });

  test('all ids lead to a row', () => {
    const lost: string[] = [];
    for (const [link, target] of Object.entries(LINKS)) {
      const [table = '', column = ''] = link.split('.');
      const known = idsOf(target);
      for (const row of rowsOf(table)) {
        // A cell may hold several ids: "101;0;205" gives 101 and 205. `Number` turns an empty part
        // into 0 and a word into NaN, so both are dropped along with the 0 that means none.
        const ids = (row[column] ?? '').split(';').filter((id) => Number(id));
        lost.push(...ids.filter((id) => !known.has(id)).map((id) => `${link} ${id}`));
      }
    }
    expect(lost).toEqual([]);
  });

  test('rewards, attributes and enemies exist', () => {
    const goods = idsOf('goods', 'coding');
    const attributes = idsOf('fighting', 'effect');
    const monsters = idsOf('monster_list');
    // Tells three forms apart: a first part that begins with a digit is a monster, two parts are
    // an attribute and its value, three parts are a thing with id and count. The digit must be
    // tested first, because a monster may come with two parts or three.
    const exists = (first: string, id: string, count?: string) => {
      if (/^\d/.test(first)) return monsters.has(first);
      if (count === undefined) return attributes.has(first);
      // The code must stand in `goods`. For the codes in `KINDS` the id must also have a row in
      // its own table; with other codes the id is not looked at.
      return goods.has(first) && (!KINDS[first] || idsOf(KINDS[first]).has(id));
    };
    const lost: string[] = [];
    const texts = new Map(
      [...tables].map(([table, rows]) => [table, rows.flatMap((row) => Object.values(row))]),
    );
    // The server's scripts write rewards in the same form, so their whole text is searched like
    // one big cell.
    for (const [file, code] of filesOf('../server')) texts.set(file, [code]);
    for (const [place, cells] of texts) {
      for (const cell of cells) {
        // "[item:12:3]" gives first "item", id "12" and count "3". With two parts count stays
        // undefined, on which `exists` relies. The second part may be negative.
        for (const [entry, first = '', id = '', count] of cell.matchAll(/\[(\w+):(-?\w+)(?::(\w+))?\]/g)) {
          if (!exists(first, id, count)) lost.push(`${place} ${entry}`);
        }
      }
    }
    expect(lost).toEqual([]);
  });

  test('ways to get a thing lead to a function of the game, and to the tab that has it', () => {
    // The tab is the third part of the function's own `guide`: "1,305,2" gives 2. Without a third
    // part it is 0, the first tab.
    const tabs = new Map(rowsOf('function').map(({ id, guide }) => [id, Number(guide?.split(',')[2] ?? 0)]));
    const guides = [...rowsOf('item'), ...rowsOf('item_chip'), ...rowsOf('equip')].map(
      (row) => row.guide ?? '',
    );
    // `readRows` has already taken out the ways to closed functions. That can leave an empty text,
    // which splits into one empty way.
    const places = [...guides, ...rowsOf('goods').map((row) => row.guide_2 ?? '')].flatMap((list) =>
      list.split(';'),
    );
    // Without a tab the way leads to the first one.
    const lost = places.filter((place) => {
      const [id, tab] = place.split(',');
      // Empty ways pass. A way without a tab needs a function whose own tab is 0; an unknown id
      // gives undefined and so is lost too. A way that names a tab only needs the function to
      // exist.
      return id && (tab === undefined ? tabs.get(id) !== 0 : !tabs.has(id));
    });
    expect(lost).toEqual([]);
  });

  test('things that the shop is said to have are sold there, or their fragments are', () => {
    const SHOP = 19;
    /** The shops on each of its tabs, page by page. */
    const shops = [['2', '1'], ['124', '125', '8'], ['126']];
    // Joins all rewards of a shop to one text, so that a search for "[item:12:" tells whether the
    // shop sells that item.
    const soldBy = (shop: string) =>
      rowsOf('shop_list')
        .filter((goods) => goods.shop_id === shop)
        .map(({ reward }) => reward)
        .join(';');
    const sold = shops.map((tab) => tab.map(soldBy));
    const lost: string[] = [];
    for (const [kind, table] of [
      ['item', 'item'],
      ['chip', 'item_chip'],
    ] as const) {
      for (const { id, name, guide = '' } of rowsOf(table)) {
        // The fragments that can be turned into this thing. The colon behind the id matters:
        // without it, 12 would also match 123.
        const parts = rowsOf('item_chip').filter(({ reward }) => reward?.includes(`[${kind}:${id}:`));
        const known = [`[${kind}:${id}:`, ...parts.map((part) => `[chip:${part.id}:`)];
        // The way "19,1,2" means the shop, tab 1, page 2, and so shop 8 in the list above. Missing
        // parts count as 0. An empty guide becomes function 0 and is passed over.
        for (const [fun, tab = 0, page = 0] of guide.split(';').map((way) => way.split(',').map(Number))) {
          // One of the known things is enough, the thing itself or a fragment of it. A tab or page
          // that `shops` lacks gives undefined, so the way is reported.
          if (fun !== SHOP || known.some((thing) => sold[tab]?.[page]?.includes(thing))) continue;
          lost.push(`${table} ${id} ${name}`);
        }
      }
    }
    // Goods are looked up by their code alone, whatever id follows it, and have no fragments to
    // fall back on.
    for (const { coding, name, guide_2 = '' } of rowsOf('goods'))
      for (const [fun, tab = 0, page = 0] of guide_2.split(';').map((way) => way.split(',').map(Number)))
        if (fun === SHOP && !sold[tab]?.[page]?.includes(`[${coding}:`)) lost.push(`goods ${name}`);
    expect(lost).toEqual([]);
  });

  test('no shop sells things that the player can’t use', () => {
    /** Items for rebirths, for pets' skills and for refreshing. No screen asks for them. */
    const useless = ['111', '117', '1101', '1102', '1103'];
    const sold = [...rowsOf('shop_list'), ...rowsOf('task_box')].filter(({ reward }) =>
      useless.some((id) => reward?.includes(`[item:${id}:`)),
    );
    expect(sold).toEqual([]);
  });

  test('jump links lead to windows and scenes', () => {
    // A link begins with 0 for a scene and with 1 for a window, followed by the number of the
    // constant. The name of the constant decides which of the two it is.
    const ids = Object.entries(Constants).map(([name, id]) => `${name.startsWith('SCENE') ? 0 : 1},${id}`);
    const lost: string[] = [];
    for (const [table, rows] of tables) {
      for (const { guide = '', use_guide = '' } of rows) {
        // Takes "1,305" from "1,305,2". The lookbehind keeps it from starting inside a longer
        // list, as at the "1,0" of the way "19,1,0". The space that joins the two columns must be
        // allowed as an end, or a link at the end of `guide` would be missed.
        for (const [link] of `${guide} ${use_guide}`.matchAll(/(?<![\d;,])[01],\d+(?=,|$| )/g)) {
          if (!ids.includes(link)) lost.push(`${table} ${link}`);
        }
      }
    }
    expect(lost).toEqual([]);
  });

  test('a closed function says what opens it', () => {
    const silent = rowsOf('function').filter(({ condition = '', note = '', closed }) => {
      // The condition "3_20" gives "20", which the note must contain. Closed functions are left
      // out because `closeUnbuilt` has replaced both their condition and their note.
      const value = condition.split('_')[1];
      return value && !closed && !note.includes(value);
    });
    expect(silent).toEqual([]);
  });

  test('only [br] breaks a line', () => {
    // This looks for a backslash followed by an "n". A real line break can't occur in a cell,
    // since `parse` splits the file there.
    const broken = [...rowsOf('client_language'), ...rowsOf('client_error')].filter(({ value }) =>
      value?.includes('\\n'),
    );
    expect(broken).toEqual([]);
  });

  test('the words that rules fill in follow them in the table, and are no rules themselves', () => {
    const texts = new Map(rowsOf('client_language').map(({ id, value = '' }) => [Number(id), value]));
    // A text that begins with "1、" is taken for rules. A place counts from the id of the rules:
    // {3} in text 1000 is filled with text 1003.
    const places = [...texts]
      .filter(([, rules]) => rules.startsWith('1、'))
      .flatMap(([id, rules]) => [...rules.matchAll(/\{(\d+)\}/g)].map(([, place]) => id + Number(place)));
    expect(places.length).toBeGreaterThan(50);
    // Reports a text that is missing or empty, that has places of its own, or that breaks a line.
    expect(places.filter((id) => /^$|\{\d|\[br\]/.test(texts.get(id) ?? ''))).toEqual([]);
  });

  test('a number that stands twice is reported, with where there is room for others', () => {
    // From 5 on the sorted numbers are 5, 5, 6, 7, 90. The first gap of more than 20 comes after
    // 7, so there is room from 8 on.
    expect(() => expectApart('texts', [90, 7, 5, 6, 5])).toThrow(
      'texts: 5 stands twice; there is room from 8 on',
    );
    // Numbers below the one that stands twice play no part, so the gap after 5 is not offered.
    // Nothing follows 90, so the room begins right behind it.
    expect(() => expectApart('texts', [90, 5, 90])).toThrow('room from 91 on');
    expect(() => expectApart('texts', [7, 5, 6])).not.toThrow();
  });

  test('the client reads what is in the files', () => {
    // Goes the whole way of the client: unpack the archive, decode the text and let the client's
    // own `DataFile` read it.
    const open = (file: 1 | 2 | 3 | 'all') =>
      new DataFile(new TextDecoder().decode(unzipSync(dataArchive(file))['sdata/client_sdata.xml']));
    const [first, second, third, all] = [open(1), open(2), open(3), open('all')];
    for (const [table, rows] of tables) {
      expect(all.rows(table)?.length, table).toBe(rows.length);
      // Each table must be in exactly one of the three files. The name is passed as the message,
      // since the count alone would not tell which table failed.
      expect(
        [first, second, third].filter((file) => file.rows(table)),
        table,
      ).toHaveLength(1);
    }
    // Equal counts don't prove equal contents, so one row is compared as well. `FILE_1` names this
    // table, so the row must come from the first archive.
    expect(first.rows('client_language')?.[0]).toEqual(rowsOf('client_language')[0]);
  });
});

describe('the code', () => {
  const codeOf = new Map(filesOf('../../src'));

  /**
   * The number that a constant of a file stands for. The constant can be one of several:
   * `const [RULES, NONE] = [1007221, 100223]`.
   */
  function standsFor(name: string, code: string): string | undefined {
    // For a single constant the first group stays empty and `names` falls back to the name itself.
    // If the file does not declare the constant, `values` is empty and the result undefined.
    const [, names = name, values = ''] =
      new RegExp(`const (?:\\[([^\\]]*\\b${name}\\b[^\\]]*)\\]|${name}) = \\[?([^\\];]*)`).exec(code) ?? [];
    // The position among the names is also the position among the values: NONE is second in the
    // example, so it gets 100223.
    const place = names.split(',').findIndex((one) => one.trim() === name);
    return /^\s*'?(\d+)/.exec(values.split(',')[place] ?? '')?.[1];
  }

  /** The numbers that a file passes to these functions, either directly or by a constant of its own. */
  function given(calls: string, [file, code]: [string, string]): { file: string; id: string }[] {
    // `calls` is the source of a pattern that ends just before the number, bracket or comma
    // included. It must not capture groups of its own, because the three groups here are read by
    // position. The comma or bracket required behind the number leaves out sums such as `RULES +
    // 1`.
    const numbers = new RegExp(`\\b(?:${calls})\\s*(?:'(\\d+)'|(\\d+)|([A-Z][A-Z\\d_]+))\\s*[,)]`, 'g');
    return [...code.matchAll(numbers)].flatMap(([, text, number, name = '']) => {
      const id = text ?? number ?? standsFor(name, code);
      // A constant from another file has no value here and is passed over, as is 0.
      return id && id !== '0' ? [{ file, id }] : [];
    });
  }

  test('asks for no text that the table lacks', () => {
    const known = idsOf('client_language');
    const lost: string[] = [];
    for (const [file, code] of codeOf) {
      // Every number of this form is the id of a text, wherever the code keeps it. With a "+" behind it, it is the
      // first of a row of texts.
      for (const [, id = '', plus] of code.matchAll(
        /(?<![\w.#])((?:100\d|200\d)\d{3})(?![\w.])'?(\s*\+)?/g,
      )) {
        // The round numbers 1000000 and 2000000 have the form of an id too, but are not treated as
        // one.
        if (Number(id) % 1000000 === 0) continue;
        // For "1007221 +" the ids 1007221 to 1007230 are tried, and one that exists is enough,
        // because the row of texts need not begin at the number itself.
        const ids = plus ? Array.from({ length: 10 }, (_, i) => String(Number(id) + i)) : [id];
        if (!ids.some((one) => known.has(one))) lost.push(`${file} ${id}`);
      }
    }
    expect(lost).toEqual([]);
  });

  test('asks for no tuning values that the table lacks', () => {
    const known = idsOf('game_config');
    const asked = [...codeOf].flatMap((file) => given('(?:getValueById|tuning)\\(', file));
    expect(asked.length).toBeGreaterThan(100);
    expect(asked.filter(({ id }) => !known.has(id))).toEqual([]);
  });

  test('has a text for each error that the player can read', () => {
    const known = idsOf('client_error', 'code');
    // Every number of this form is an error code, wherever the code keeps it.
    const plain = /(?<![\w.#:])10[09]\d{3}(?![\w.$])/g;
    // Short error codes look like any other number. They are recognised by the call in which they stand, or by a
    // name.
    const calls = '(?:addCode|getCode|errorText|refuse)\\(|canPay\\([^;]*?,';
    // Takes the rest of a line from a word that begins with "short", the declaration of TOO_LITTLE
    // up to its semicolon, and `Refusal` up to its closing brace. Numbers of four or five digits
    // in there count as codes.
    const named = /\bshort.*|const TOO_LITTLE\b[^;]*|(?:enum|const) Refusal\b[^}]*/gi;
    const told = [...codeOf, ...filesOf('../server')].flatMap((entry) => {
      const [file, code] = entry;
      const short = (code.match(named) ?? []).flatMap((words) => words.match(/\b\d{4,5}\b/g) ?? []);
      // The three ways of finding a code may overlap. A code found twice does no harm, as each is
      // merely looked up.
      return [...(code.match(plain) ?? []), ...short].map((id) => ({ file, id })).concat(given(calls, entry));
    });
    expect(told.length).toBeGreaterThan(500);
    expect(told.filter(({ id }) => !known.has(id))).toEqual([]);
  });

  test('reads no table or column that does not exist', async () => {
    // Importing a module runs it, so just the files that mention a table are loaded.
    const files = [...codeOf].flatMap(([file, code]) => (/\btable\(|\bTable\b/.test(code) ? file : []));
    const modules: object[] = await Promise.all(
      files.map((file) => import(/* @vite-ignore */ `../../src/${file}`)),
    );
    // Keeps the exported classes that extend `Table`, except `Definition`. `Object(one)` is needed
    // because an export may be null or undefined, and reading `prototype` from that would throw.
    const readers = modules
      .flatMap((module): unknown[] => Object.values(module))
      .filter(
        (one): one is new () => Table<object> => Object(one).prototype instanceof Table && one !== Definition,
      )
      .map((Reader) => new Reader());
    expect(readers.length).toBeGreaterThan(50);
    const lost = readers.flatMap((reader) => {
      const { table: name, type } = reader;
      // The known columns come from the rows, so a table without rows knows none but those listed
      // in `UNUSED_COLUMNS`.
      const known = [...rowsOf(name).flatMap(Object.keys), ...(UNUSED_COLUMNS[name]?.split(' ') ?? [])];
      // A field without a `column` of its own is read from the column with the field's name.
      const read = Object.entries(type.columns).map(([field, { column = field }]) => column);
      return read.filter((column) => !known.includes(column)).map((column) => `${name}.${column}`);
    });
    expect(lost).toEqual([]);
  });

  test('names no function that the table lacks', () => {
    const known = idsOf('function');
    // The ids in the table are text, so the values of `Fun` are turned into strings before the
    // lookup.
    expect(Object.entries(Fun).filter(([, id]) => !known.has(String(id)))).toEqual([]);
  });
});
