/** One row of a data table: its columns as text, in the order of the file. */
export type Row = Readonly<Record<string, string | undefined>>;

const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };

function decode(text: string): string {
  if (!text.includes('&')) return text;
  return text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (all, hex, decimal, name) => {
    if (name) return ENTITIES[name] ?? all;
    const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
    return code <= 0x10ffff ? String.fromCodePoint(code) : all;
  });
}

/** Walks over the elements of a data file. It reads only what tables need: no attributes, no namespaces. */
class Walker {
  constructor(
    readonly source: string,
    public at = 0,
  ) {}

  /** Steps into the next element and returns its name; undefined at the end of the element around it. */
  open(): string | undefined {
    for (;;) {
      const start = this.source.indexOf('<', this.at);
      if (start < 0) throw new Error('the file ends too early');
      const next = this.source.charCodeAt(start + 1);
      if (next === SLASH) return undefined;
      if (next !== BANG && next !== QUESTION) {
        const end = this.after('>', start);
        this.at = end;
        this.empty = this.source.charCodeAt(end - 2) === SLASH;
        const name = this.source.slice(start + 1, this.empty ? end - 2 : end - 1);
        return name.includes(' ') ? name.slice(0, name.indexOf(' ')) : name;
      }
      this.at = this.afterAside(start);
    }
  }

  /** Whether the element just opened has no content, as in `<a/>`. */
  empty = false;

  /** Steps out of an element whose content has been read to its end. */
  close() {
    if (this.empty) this.empty = false;
    else this.at = this.after('>', this.source.indexOf('</', this.at));
  }

  /** Returns the text at the start of the element just opened, and steps out of the element. */
  text(): string {
    if (this.empty) {
      this.empty = false;
      return '';
    }
    const from = this.at;
    const end = this.source.indexOf('<', from);
    if (this.source.charCodeAt(end + 1) === SLASH) {
      this.at = this.source.indexOf('>', end) + 1;
      return decode(this.source.slice(from, end));
    }
    const raw = end === from && this.source.startsWith(CDATA, from);
    const text = raw
      ? this.source.slice(from + CDATA.length, this.source.indexOf(']]>', from))
      : decode(this.source.slice(from, end));
    this.skip();
    return text;
  }

  /** Steps out of the element just opened, whatever its content is. */
  skip() {
    if (this.empty) {
      this.empty = false;
      return;
    }
    const { source } = this;
    let depth = 1;
    let at = this.at;
    while (depth > 0) {
      const start = source.indexOf('<', at);
      if (start < 0) throw new Error('the file ends too early');
      const next = source.charCodeAt(start + 1);
      if (next === BANG || next === QUESTION) {
        at = this.afterAside(start);
        continue;
      }
      at = this.after('>', start);
      if (next === SLASH) depth--;
      else if (source.charCodeAt(at - 2) !== SLASH) depth++;
    }
    this.at = at;
  }

  private afterAside(start: number): number {
    if (this.source.startsWith(CDATA, start)) return this.after(']]>', start);
    if (this.source.startsWith('<!--', start)) return this.after('-->', start);
    return this.after('>', start);
  }

  private after(mark: string, from: number): number {
    const at = from < 0 ? -1 : this.source.indexOf(mark, from);
    if (at < 0) throw new Error('the file ends too early');
    return at + mark.length;
  }
}

const SLASH = 47;
const BANG = 33;
const QUESTION = 63;
const CDATA = '<![CDATA[';

/**
 * A file of data tables. Opening it only finds where each table starts. The rows of a table are read when they are
 * asked for, so unused tables cost next to nothing.
 */
export class DataFile {
  private readonly tables = new Map<string, number>();

  /** Throws if the text is not a file of tables. */
  constructor(private readonly source: string) {
    const walker = new Walker(source);
    if (!walker.open() || walker.empty || !walker.open()) throw new Error('no tables');
    if (walker.empty) return;
    for (let name = walker.open(); name; name = walker.open()) {
      if (!this.tables.has(name)) this.tables.set(name, walker.empty ? -1 : walker.at);
      walker.skip();
    }
  }

  /** The rows of a table in file order; undefined if the file lacks the table. */
  rows(table: string): Row[] | undefined {
    const start = this.tables.get(table);
    if (start === undefined) return undefined;
    const rows: Row[] = [];
    if (start < 0) return rows;
    const walker = new Walker(this.source, start);
    while (walker.open()) {
      const row: Record<string, string> = {};
      if (!walker.empty) {
        for (let column = walker.open(); column; column = walker.open()) {
          const text = walker.text();
          if (row[column] === undefined) row[column] = text;
        }
      }
      walker.close();
      rows.push(row);
    }
    return rows;
  }
}
