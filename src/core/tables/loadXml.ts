import { unzipSync } from 'fflate';
import { clock, resources } from '../../engine';
import { Channel } from '../boot/Channel';
import { ConfigManager } from '../boot/ConfigManager';
import { isOpen, openFile } from './dataFiles';

const MEMBER = 'sdata/client_sdata.xml';
const ACCOUNT_MODE = 1;

export function isAccountMode(): boolean {
  return Number(ConfigManager.instance.getConfig('login')) === ACCOUNT_MODE;
}

/** The name of the resource that holds a data file. In account mode one archive holds all tables. */
export function dataResource(file: number): string {
  if (isAccountMode()) return 'data_zip';
  return Channel.isHobbet() ? `client_sdata${file}_xml` : `data${file}_zip`;
}

/** Opens a data file from its loaded resource. Returns false if it was open already or can't be read. */
export function loadXml(file: number): boolean {
  return !isOpen(file) && openContent(file, resources.get(dataResource(file)));
}

/** Opens a data file from an archive or from plain text. If it can't be read, the earlier version stays. */
export function openContent(file: number, content: unknown): boolean {
  const xml = textOf(content);
  if (xml !== undefined) return openFile(file, xml);
  console.error(`Data file ${file} is missing or cannot be read`);
  return false;
}

function textOf(content: unknown): string | undefined {
  if (typeof content === 'string') return content;
  if (!(content instanceof Uint8Array)) return undefined;
  const zipped = content[0] === 0x50 && content[1] === 0x4b;
  if (!zipped) return new TextDecoder().decode(content);
  try {
    const xml = unzipSync(content, { filter: ({ name }) => name === MEMBER })[MEMBER];
    return xml && new TextDecoder().decode(xml);
  } catch {
    return undefined;
  }
}

/**
 * Opens files 2 and 3 one after the other, so that the login screen shows at once and does not stutter. To read their
 * tables earlier, open them with `loadXml`.
 */
export function loadXmlLater(): void {
  if (isAccountMode()) return;
  clock.after(500, () => loadXml(2));
  clock.after(1200, () => loadXml(3));
}
