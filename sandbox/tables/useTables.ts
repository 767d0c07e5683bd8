import { openFile } from '../../src/core/tables/dataFiles';
import { readRows, tableNames, toXml } from './pack';

/** For tests: gives the client these tables, or by default all tables of the sandbox. */
export function useTables(tables?: Record<string, Record<string, string | number>[]>): void {
  openFile(1, toXml(tables ?? Object.fromEntries(tableNames().map((table) => [table, readRows(table)]))));
}
