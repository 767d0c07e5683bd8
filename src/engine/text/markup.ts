import { type Color, toColor } from './color';

/** A stretch of text in one style. The label gives what the run leaves out. */
export interface TextRun {
  text: string;
  color?: Color;
  strokeColor?: Color;
  stroke?: number;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Makes the run tappable: the label then emits `link` with this text. */
  link?: string;
}

type Style = Omit<TextRun, 'text'>;

const TAG = /<(\/?)(font|b|i|u|a|br)(?=[\s/>])((?:"[^"]*"|'[^']*'|[^"'<>])*)>/gi;
const ATTRIBUTE = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/g;
const ENTITIES: Record<string, string> = {
  lt: '<',
  gt: '>',
  amp: '&',
  lsqb: '[',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
};
const ENTITY = new RegExp(`&(${Object.keys(ENTITIES).join('|')});`, 'g');

/**
 * Turns markup as tables, mails and servers send it into runs: `<font color size>`, `<b>`, `<i>`, `<u>`,
 * `<a href="event:…">` and `<br>`, nested at will. Everything else shows as it stands.
 */
export function parseMarkup(html: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { tag: string; style: Style }[] = [];
  const add = (text: string) => {
    if (!text) return;
    const plain = text.replace(ENTITY, (_, name: string) => ENTITIES[name] ?? '');
    runs.push(Object.assign({ text: plain }, ...open.map((o) => o.style)));
  };

  let done = 0;
  for (const match of html.matchAll(TAG)) {
    const [whole, slash, name = '', attributes = ''] = match;
    const tag = name.toLowerCase();
    const opener = slash ? open.map((o) => o.tag).lastIndexOf(tag) : -1;
    if (slash && opener < 0) continue;
    add(html.slice(done, match.index));
    done = match.index + whole.length;
    if (tag === 'br') add('\n');
    else if (slash) open.splice(opener, 1);
    else open.push({ tag, style: styleOf(tag, attributes) });
  }
  add(html.slice(done));
  return runs;
}

/**
 * Prepares text for markup, so that it shows exactly as written. Meant for names and lines that players wrote. A
 * "[br]" in them does not break the line, as it does in texts of the tables.
 */
export function escapeMarkup(text: string | number | undefined): string {
  return String(text ?? '')
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('[', '&lsqb;');
}

function styleOf(tag: string, attributes: string): Style {
  if (tag === 'b') return { bold: true };
  if (tag === 'i') return { italic: true };
  if (tag === 'u') return { underline: true };
  const values: Record<string, string> = {};
  for (const [, key, double, single, bare] of attributes.matchAll(ATTRIBUTE))
    values[key!.toLowerCase()] = double ?? single ?? bare ?? '';
  if (tag === 'a') return values.href === undefined ? {} : { link: values.href.replace(/^event:/, '') };
  const style: Style = {};
  const color = toColor(values.color);
  const size = Number.parseFloat(values.size ?? '');
  if (color !== undefined) style.color = color;
  if (size > 0) style.size = size;
  return style;
}
