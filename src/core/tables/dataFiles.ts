import { DataFile, type Row } from './DataFile';

/** The order in which files are searched. File 4 comes only while the game runs, and overrides the others. */
const SEARCHED = [4, 1, 2, 3];

const open: (DataFile | undefined)[] = [];

/** How many files have been opened, and how often a table was asked for that no file had. */
export const files = { opened: 0, missed: 0 };

export function isOpen(file: number): boolean {
  return !!open[file];
}

/** Opens a file from its text, and returns whether that worked. If not, the earlier version of the file stays. */
export function openFile(file: number, xml: string): boolean {
  try {
    open[file] = new DataFile(xml);
    files.opened++;
    return true;
  } catch (error) {
    console.error(`Data file ${file} cannot be read`, error);
    return false;
  }
}

/** The rows of a data table; undefined if no file has it. */
export function getXML(table: string): Row[] | undefined {
  for (const file of SEARCHED) {
    const rows = open[file]?.rows(table);
    if (rows) return rows;
  }
  files.missed++;
  console.log('没有数据表格 ', table);
  return undefined;
}
