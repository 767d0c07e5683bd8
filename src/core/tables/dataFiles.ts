import { DataFile, type Row } from './DataFile';

/** File 4 comes only with a reload and overrides the others. */
const SEARCHED = [4, 1, 2, 3];

const files: (DataFile | undefined)[] = [];
let opened = 0;

/** How often a file was opened: who missed a table looks again when this has changed. */
export function timesOpened(): number {
  return opened;
}

export function isOpen(file: number): boolean {
  return !!files[file];
}

/** Takes a file's text; tells whether it can be read. A file that cannot leaves the earlier one in place. */
export function openFile(file: number, xml: string): boolean {
  try {
    files[file] = new DataFile(xml);
    opened++;
    return true;
  } catch (error) {
    console.error(`Data file ${file} cannot be read`, error);
    return false;
  }
}

/** The rows of a data table, or nothing when no file holds it. */
export function getXML(table: string): Row[] | undefined {
  for (const file of SEARCHED) {
    const rows = files[file]?.rows(table);
    if (rows) return rows;
  }
  console.log('没有数据表格 ', table);
  return undefined;
}
