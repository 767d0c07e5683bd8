import { clock, resources } from '../../engine';
import type { MvcDatasEvent } from '../CoreEvents';
import { offered } from '../features';
import type { ICommand } from '../mvc/ICommand';
import { DebrisDefinition } from './DebrisDefinition';
import { isOpen } from './dataFiles';
import { GoodsDefinition } from './GoodsDefinition';
import { HDRankRewardDefinition } from './HDRankRewardDefinition';
import { ItemDefinition } from './ItemDefinition';
import { dataResource, isAccountMode, openContent } from './loadXml';
import { ShopHallDefinition } from './ShopHallDefinition';
import { TaskBoxDefinition } from './TaskBoxDefinition';

const ALL_TABLES = 'data_zip';
/** The number of the file whose tables override those of the others. */
const OVERRIDE = 4;
const BETWEEN_FILES = 700;
const UNTIL_READ_AGAIN = 3600;

type Reader = () => { show(): void };

declare module '../features' {
  interface Feature {
    /** Readers that read their tables again when the server has new data while the game runs. */
    rereads?: readonly Reader[];
  }
}

const readers: readonly Reader[] = [
  () => ShopHallDefinition.instance,
  () => TaskBoxDefinition.instance,
  () => ItemDefinition.instance,
  () => DebrisDefinition.instance,
  () => GoodsDefinition.instance,
  () => HDRankRewardDefinition.instance,
];

/** Fetches new data tables, because the server has some. The most used readers then read them. */
export class MvcDatasCommand implements ICommand<MvcDatasEvent> {
  execute({ data }: MvcDatasEvent): void {
    if (isAccountMode() || !namesFiles(data)) fetchAnew(ALL_TABLES, OVERRIDE);
    else if (Array.isArray(data)) {
      for (const [i, file] of data.entries()) clock.after(i * BETWEEN_FILES, () => fetchFile(Number(file)));
    }
    clock.after(UNTIL_READ_AGAIN, readTablesAgain);
  }
}

function readTablesAgain(): void {
  for (const reader of [...readers, ...offered('rereads')]) reader().show();
}

/** Whether the server names data files, by a number or a list. Otherwise it only says that there is new data. */
function namesFiles(data: unknown): boolean {
  if (Array.isArray(data)) return data.length > 0 && data.every((file) => Number(file));
  return (typeof data === 'number' || typeof data === 'string') && !!Number(data);
}

function fetchFile(file: number): void {
  if (!isOpen(file)) fetchAnew(dataResource(file), file);
}

function fetchAnew(key: string, file: number): void {
  const from = clock.now;
  resources.forget(key);
  resources.load(key, (content?: Uint8Array | string) => {
    if (content === undefined) return;
    openContent(file, content);
    // On a slow connection the readers have read their tables before the file came. So they read them again.
    if (clock.now - from >= UNTIL_READ_AGAIN) readTablesAgain();
    console.log(`New data: ${key}, ${content.length} bytes`);
  });
}
