import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { strToU8, zipSync } from 'fflate';
import type { ClientConfig } from '../../src/core/boot/ConfigManager';

/** One row of a table as it stands in its file: column → text. */
export type Row = Record<string, string>;

/** The client loads either one archive with all tables, or three with a part of them each. */
export type DataFile = 1 | 2 | 3 | 'all';

const folder = import.meta.dirname;
const MEMBER = 'sdata/client_sdata.xml';

/** The client opens file 1 before it shows anything, and the others while the player logs in. */
const FILE_1 = [
  'banner',
  'client_error',
  'client_language',
  'function',
  'game_config',
  'goods',
  'guide_main',
  'namedata',
  'server_name',
];
const FILE_2 = [
  'battle',
  'battle_chapter_reward',
  'battle_pic',
  'battle_stronghold_reward',
  'buff_list',
  'hero_level_exp',
  'hero_list',
  'hero_skin',
  'hero_star',
  'monster_group',
  'monster_level',
  'monster_list',
  'monster_model',
  'monster_reward',
  'skill_level',
  'skill_list',
];

/**
 * Most tables find their rows by `id`. These do so by other columns: 'id type' is the `id` within each `type`. Two
 * rows must not have the same number.
 */
const NUMBERS: Partial<Record<string, string[]>> = {
  battle_pic: ['id type'],
  client_error: ['code'],
  wf_log: ['id', 'type function'],
};

/** How often the files are checked for edits. The server asks for the same tables all the time. */
const LOOK_MS = 1000;
let looked = Number.NEGATIVE_INFINITY;
let written = 0;
const known = new Map<string, Row[]>();
const archives = new Map<DataFile, Uint8Array>();

/** Forgets all that was read or made of the tables if one of them was edited. */
function lookForEdits(): void {
  looked = performance.now();
  const all = ['.', ...readdirSync(folder, { recursive: true, encoding: 'utf8' })];
  const times = all.reduce((sum, file) => sum + statSync(join(folder, file)).mtimeMs, 0);
  if (times === written) return;
  written = times;
  known.clear();
  archives.clear();
}

/** The rows of `<table>.tsv`, or of all files in the folder `<table>`. Everybody shares them, so never change one. */
export function readRows(table: string): Row[] {
  if (performance.now() - looked > LOOK_MS) lookForEdits();
  const rows =
    known.get(table) ??
    (table === 'function' ? parse(table).map(closeUnbuilt) : hideUnbuilt(table, parse(table)));
  known.set(table, rows);
  return rows;
}

/** Keeps functions closed whose screens do not exist yet, whatever their condition says. */
function closeUnbuilt(row: Row): Row {
  return row.closed ? { ...row, condition: '1_999', note: `${row.name}尚未开放，敬请期待` } : row;
}

/** The column that says how to get a thing, by table. */
const WAYS: Partial<Record<string, string>> = {
  item: 'guide',
  item_chip: 'guide',
  equip: 'guide',
  goods: 'guide_2',
};

/**
 * Hides ways to get a thing if they lead to closed functions. So the tables can already name functions whose screens
 * do not exist yet.
 */
function hideUnbuilt(table: string, rows: Row[]): Row[] {
  const column = WAYS[table];
  if (!column) return rows;
  const closed = new Set(readRows('function').flatMap(({ id, closed }) => (closed ? id : [])));
  const isOpen = (way: string) => !closed.has(way.split(',')[0]);
  return rows.map((row) => ({ ...row, [column]: (row[column] ?? '').split(';').filter(isOpen).join(';') }));
}

/** The answers of `findRow`, kept as long as the rows are the same. */
const found = new WeakMap<Row[], Map<string, Row | undefined>>();

/** All rows with these values: `findRows('shop_list', { shop_id: 2 })`. */
export function findRows(table: string, values: Record<string, string | number>): Row[] {
  const wanted = Object.entries(values);
  return readRows(table).filter((row) => wanted.every(([column, value]) => row[column] === String(value)));
}

/** The first row with these values: `findRow('hero_star', { quality: 4, star: 1 })`. */
export function findRow(table: string, values: Record<string, string | number>): Row | undefined {
  const rows = readRows(table);
  let known = found.get(rows);
  if (!known) {
    known = new Map();
    found.set(rows, known);
  }
  const wanted = Object.entries(values);
  const key = JSON.stringify(wanted);
  if (!known.has(key)) {
    const row = rows.find((one) => wanted.every(([column, value]) => one[column] === String(value)));
    known.set(key, row);
  }
  return known.get(key);
}

/** Reads a table: first a line of column names, then one line for each row. */
function parse(table: string): Row[] {
  const rows = filesOf(table).flatMap((file) => {
    const [header = '', ...lines] = readFileSync(join(folder, file), 'utf8').trimEnd().split(/\r?\n/);
    const columns = header.split('\t');
    return lines.filter(isRow).map((line) => {
      const cells = line.split('\t');
      if (cells.length > columns.length)
        throw new Error(`${file}: too many columns in "${line.slice(0, 60)}"`);
      return Object.fromEntries(columns.map((column, i) => [column, cells[i] ?? '']));
    });
  });
  for (const numbers of NUMBERS[table] ?? ['id']) expectNumbersApart(table, rows, numbers);
  return rows;
}

function expectNumbersApart(table: string, rows: Row[], numbers: string): void {
  const [column = '', within = ''] = numbers.split(' ');
  for (const group of new Set(rows.map((row) => row[within]))) {
    const given = rows.flatMap((row) => (row[within] === group && row[column] ? Number(row[column]) : []));
    expectApart(group ? `${table} of ${within} ${group}` : table, given);
  }
}

/** New numbers go into gaps of more than this many free ones. Smaller gaps are left to the numbers before them. */
const ROOM = 20;

/** Throws if a number stands twice, and says from where on there is room for others. */
export function expectApart(what: string, numbers: readonly number[]): void {
  const known = new Set<number>();
  const twice = numbers.find((number) => known.has(number) || !known.add(number));
  if (twice === undefined) return;
  const later = numbers.filter((number) => number >= twice).sort((a, b) => a - b);
  const last = later.find((number, i) => !(later[i + 1]! - number <= ROOM));
  throw new Error(`${what}: ${twice} stands twice; there is room from ${last! + 1} on`);
}

/** Empty lines and those that begin with "#" are only for people who read the file. */
function isRow(line: string): boolean {
  return line.trim() !== '' && !line.startsWith('#');
}

function filesOf(table: string): string[] {
  const entry = readdirSync(folder, { withFileTypes: true }).find(
    ({ name }) => name.replace('.tsv', '') === table,
  );
  if (!entry) return [];
  if (entry.isFile()) return [entry.name];
  const files = readdirSync(join(folder, table)).filter((name) => name.endsWith('.tsv'));
  return files.sort().map((name) => join(table, name));
}

export function tableNames(): string[] {
  return readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isDirectory() || entry.name.endsWith('.tsv'))
    .map(({ name }) => name.replace('.tsv', ''));
}

const encode = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/** Tables as the client reads them. Empty cells are left out. */
export function toXml(tables: Record<string, Record<string, string | number>[]>): string {
  const body = Object.entries(tables).map(([table, rows]) => {
    const lines = rows.map((row) => {
      const cells = Object.entries(row).filter(([, value]) => value !== '');
      return `<row>${cells.map(([column, value]) => `<${column}>${encode(String(value))}</${column}>`).join('')}</row>`;
    });
    return `<${table}>\n${lines.join('\n')}\n</${table}>`;
  });
  return `<root><tables>\n${body.join('\n')}\n</tables></root>`;
}

function fileOf(table: string): 1 | 2 | 3 {
  if (FILE_1.includes(table)) return 1;
  return FILE_2.includes(table) ? 2 : 3;
}

/**
 * The archive that the client loads as `data1_zip`, `data2_zip` or `data3_zip`, or with all tables as `data_zip`. It
 * is not compressed itself: the server compresses it on the way, and that makes it a quarter smaller.
 */
export function dataArchive(file: DataFile): Uint8Array {
  lookForEdits();
  const archive = archives.get(file) ?? makeArchive(file);
  archives.set(file, archive);
  return archive;
}

function makeArchive(file: DataFile): Uint8Array {
  const names = tableNames().filter((table) => file === 'all' || fileOf(table) === file);
  const xml = toXml(Object.fromEntries(names.map((table) => [table, readRows(table)])));
  return zipSync({ [MEMBER]: strToU8(xml) }, { level: 0 });
}

/** The terms of use that the player accepts at the login, or with 1 the privacy policy. */
export function agreement(nr: '' | 1 = ''): { txt: string } {
  return { txt: readFileSync(join(folder, `UserAgreement${nr}.txt`), 'utf8').trimEnd() };
}

/** What the client loads as `config_json`. */
export function clientConfig(): ClientConfig {
  return JSON.parse(readFileSync(join(folder, 'config.json'), 'utf8'));
}
