import { vi } from 'vitest';
import { Common } from '../src/core/Common';
import { UpdateEvent } from '../src/core/CoreEvents';
import { ChangeWatcher } from '../src/core/mvc/ChangeWatcher';
import { Data } from '../src/core/mvc/Data';
import { mend } from '../src/core/net/mend';
import { Outbox } from '../src/core/net/Outbox';
import { UpdateCommand } from '../src/core/net/UpdateCommand';
import { Container, clock, type DisplayObject, finishLayout, Label } from '../src/engine';

interface Heard {
  readonly name: string;
  readonly data: unknown;
  /** Gives the client this answer or push again, with other data. */
  readonly replay: (data: unknown) => void;
  /** The watched properties that the message writes, once they are known. */
  writes?: ReadonlySet<string>;
  /** The screens that have drawn the message. */
  readonly screens: Set<string>;
}

/** The private fields of a ChangeWatcher. */
interface Watcher {
  _sHost?: Data;
  _sProp: string;
  _tHost?: object;
}

/** Answers and pushes that end the session or begin another. These are not replayed. */
const OF_THE_SESSION = /answer (1000|1010|1022)$|push (100[3-6]|1017|1018)$/;
/** With how many screens a message is tried at most. Some messages are drawn by half of the game. */
const MOST_TIMES = 3;
/** How many records of a long list are kept. */
const LONGEST = 6;

/**
 * Keeps all that the server answers and pushes, and replays it with each of its fields left out in turn, with `null`
 * in its place, and with `{}` in the place of each list. Replays it again when other screens draw it. This must cause
 * no error, and show no text such as "undefined".
 */
export class Replays {
  readonly faults: string[] = [];
  private readonly heard = new Map<string, Heard>();
  private readonly watchers = new Set<Watcher>();
  private writes = new Set<string>();
  private errors: unknown[] = [];
  private isPlaying = false;

  constructor() {
    const self = this;
    vi.spyOn(clock, 'onError').mockImplementation((error) => this.errors.push(error));
    around(Outbox.prototype, 'answered', function (answered, command, token) {
      const request = answered.call(this, command, token);
      if (!request?.callback) return request;
      const { callback, thisObj } = request;
      const take = (ok: boolean, data: unknown) => callback.call(thisObj, ok, data, request);
      return {
        ...request,
        callback(ok, data) {
          if (ok) self.keep(`answer ${command}`, data, (again) => take(true, again));
          take(ok, data);
        },
      };
    });
    around(UpdateCommand.prototype, 'execute', function (execute, event) {
      const { command, data } = event;
      self.keep(`push ${command}`, data, (again) => execute.call(this, new UpdateEvent(again, command)));
      execute.call(this, event);
    });
    around(ChangeWatcher.prototype, 'watch', function (watch) {
      self.watchers.add(this as unknown as Watcher);
      watch.call(this);
    });
    around(ChangeWatcher.prototype, 'pause', function (pause) {
      self.watchers.delete(this as unknown as Watcher);
      pause.call(this);
    });
    around(Data.prototype, 'changeValue', function (change, name, field, value) {
      self.writes.add(`${this.constructor.name}.${name}`);
      change.call(this, name, field, value);
    });
  }

  private keep(name: string, data: unknown, replay: Heard['replay']): void {
    if (this.isPlaying || OF_THE_SESSION.test(name) || !data || typeof data !== 'object') return;
    const key = `${name} ${Object.keys(data).slice(0, 30)}`;
    if (!this.heard.has(key))
      this.heard.set(key, { name, data: shortened(data), replay, screens: new Set() });
  }

  /** Replays what is new, or new to the screens that are open. Returns how many variants were tried. */
  play(): number {
    this.isPlaying = true;
    const request = vi.spyOn(Common.service, 'request').mockImplementation(() => {});
    let played = 0;
    for (const one of this.heard.values()) {
      const isNew = !one.writes || this.drawers(one.writes).some((screen) => !one.screens.has(screen));
      if (!isNew || one.screens.size >= MOST_TIMES) continue;
      this.writes = new Set();
      this.take(one, one.data, 'as it was');
      one.writes ??= this.writes;
      for (const screen of this.drawers(one.writes)) one.screens.add(screen);
      for (const [how, data] of variants(one.data)) {
        this.take(one, data, how);
        played++;
      }
      this.take(one, one.data, 'whole again');
    }
    request.mockRestore();
    this.isPlaying = false;
    return played;
  }

  private drawers(writes: ReadonlySet<string>): string[] {
    return [...this.watchers]
      .filter(({ _sHost, _sProp }) => writes.has(`${_sHost?.constructor.name}.${_sProp}`))
      .map(({ _tHost }) => _tHost?.constructor.name ?? '');
  }

  private take({ name, replay }: Heard, data: unknown, how: string): void {
    this.errors = [];
    try {
      replay(mend(data));
      finishLayout();
      clock.step(20);
    } catch (error) {
      this.errors.push(error);
    }
    for (const error of this.errors) this.faults.push(`${name}, ${how}: ${(error as Error).stack}`);
    // A record without an id stands for nobody, so it has no name either.
    if (!/\bid$/.test(how))
      for (const text of oddTexts(Common.stage)) this.faults.push(`${name}, ${how}: "${text}" shows`);
  }
}

const ODD = /undefined|NaN|Infinity|\[object/;

/** Texts on the screen that come from missing data. */
function oddTexts(part: DisplayObject): string[] {
  if (!part.visible) return [];
  if (part instanceof Label) return ODD.test(part.text) ? [part.text] : [];
  return part instanceof Container ? part.children.flatMap(oddTexts) : [];
}

type Method = (...args: never[]) => unknown;

/** Wraps a method in a function, which gets the original method as its first argument. */
function around<T, K extends keyof T>(
  type: T,
  name: K,
  outer: T[K] extends Method ? (this: T, inner: T[K], ...args: Parameters<T[K]>) => ReturnType<T[K]> : never,
): void {
  const inner = type[name];
  type[name] = function (this: T, ...args: never[]) {
    return (outer as Method).call(this, inner as never, ...args);
  } as T[K];
}

function shortened(data: unknown): unknown {
  if (!data || typeof data !== 'object') return data;
  if (Array.isArray(data)) return data.slice(0, LONGEST).map(shortened);
  return Object.fromEntries(Object.entries(data).map(([key, value]) => [key, shortened(value)]));
}

type Path = readonly string[];

/** Changes each field once, in the first record that has it. */
function* variants(data: unknown): Generator<[how: string, data: unknown]> {
  const seen = new Set<string>();
  for (const [path, value] of fieldsOf(data)) {
    const name = path.map((key) => (/^\d+$/.test(key) ? '#' : key)).join('.');
    if (seen.has(name)) continue;
    seen.add(name);
    yield [`without ${name}`, changed(data, path)];
    yield [`null as ${name}`, changed(data, path, null)];
    if (Array.isArray(value)) yield [`{} as ${name}`, changed(data, path, {})];
  }
}

function* fieldsOf(data: unknown, at: Path = []): Generator<[Path, unknown]> {
  if (!data || typeof data !== 'object') return;
  for (const [key, value] of Object.entries(data)) {
    yield [[...at, key], value];
    yield* fieldsOf(value, [...at, key]);
  }
}

function changed(data: unknown, path: Path, value?: unknown): unknown {
  const copy = structuredClone(data);
  const last = path.at(-1)!;
  const record = path.slice(0, -1).reduce((at, key) => at[key] as never, copy as Record<string, unknown>);
  if (value !== undefined) record[last] = value;
  else if (Array.isArray(record)) record.splice(Number(last), 1);
  else delete record[last];
  return copy;
}
