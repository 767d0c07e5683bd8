import { BaseEvent, Dispatcher } from '../../engine';
import { allMade } from '../util/only';

/** Emitted when a watched property of a data object gets a new value. */
export class ValueChangeEvent extends BaseEvent {
  static readonly VALUE_CHANGE = 'valueChange';

  constructor(
    type: string,
    readonly valueName: string,
    readonly oldValue: unknown,
    readonly newValue: unknown,
  ) {
    super(type);
  }
}

/**
 * Base of the client's copies of the server's state. Screens `watch` the properties marked `@watched`, and are told
 * at once when one of them gets another value. Nobody hears when a plain field changes, so raise a counter such as
 * `update` afterwards.
 *
 *     export class MailData extends Data {
 *       static get instance() { return only(MailData); }
 *       mails: MailVo[] = [];
 *       @watched update = 0;
 *     }
 *
 * At each login all data objects go back to their initial values, see `beginAnew`. That needs no code here, but a
 * screen must read lists anew whenever it draws, and not keep them.
 */
export class Data extends Dispatcher {
  constructor() {
    super();
    const again = renewed;
    renewed = undefined;
    // The subclass then sets its fields on this object, not on a new one.
    // biome-ignore lint/correctness/noConstructorReturn: resets an existing object
    if (again) return again;
  }

  /** Sets all fields back to their initial values. Watchers stay attached, and are not told. */
  renew(): void {
    const wasQuiet = isQuiet;
    const kept = Object.entries(this).filter(([field]) => field === 'listeners' || this.outlives(field));
    const none = Object.keys(this).map((field) => [field, undefined]);
    isQuiet = true;
    Object.assign(this, Object.fromEntries(none));
    renewed = this;
    new (this.constructor as new () => Data)();
    Object.assign(this, Object.fromEntries(kept));
    isQuiet = wasQuiet;
  }

  /** Whether a field stays valid when another player logs in, because it belongs to the phone or to all players. */
  protected outlives(_field: string): boolean {
    return false;
  }

  /** Writes the field. If its value has changed, the watchers of `name` are told. */
  changeValue(name: string, field: string, value: unknown): void {
    const old = this.getProperty(field);
    this.setProperty(field, value);
    if (!isQuiet) tell(this, name, old, value);
  }

  getProperty(field: string): unknown {
    return (this as Record<string, unknown>)[field];
  }

  setProperty(field: string, value: unknown): void {
    (this as Record<string, unknown>)[field] = value;
  }
}

/** The object that the next constructor call resets, instead of making a new one. */
let renewed: Data | undefined;
/** While this is true, watchers are not told of changes. `beginAnew` tells them afterwards. */
let isQuiet = false;

/**
 * Clears the state of the last player when the next one logs in. `take` then stores who the new player is. Afterwards
 * watchers are told once of each property whose value differs.
 */
export function beginAnew(take: () => void): void {
  const before = allMade(Data).map((data) => ({ data, fields: Object.entries(data) }));
  isQuiet = true;
  try {
    for (const { data } of before) data.renew();
    take();
  } finally {
    isQuiet = false;
  }
  for (const { data, fields } of before) {
    for (const [field, old] of fields)
      if (field.startsWith('_')) tell(data, field.slice(1), old, data.getProperty(field));
  }
}

function tell(data: Data, name: string, old: unknown, value: unknown): void {
  if (!sameValue(old, value) && data.hears(ValueChangeEvent.VALUE_CHANGE))
    data.emit(new ValueChangeEvent(ValueChangeEvent.VALUE_CHANGE, name, old, value));
}

/** Marks a property of a data object that screens can watch. Its value is kept in the field `_name`. */
export function watched(data: Data, name: string): void {
  const field = `_${name}`;
  Object.defineProperty(data, name, {
    configurable: true,
    enumerable: true,
    get(this: Data) {
      return this.getProperty(field);
    },
    set(this: Data, value: unknown) {
      this.changeValue(name, field, value);
    },
  });
}

/** Whether the property is marked `@watched`. */
export function isWatched(data: Data, name: string): boolean {
  for (let at: object | null = data; at; at = Object.getPrototypeOf(at)) {
    const property = Object.getOwnPropertyDescriptor(at, name);
    if (property) return !!property.set;
  }
  return false;
}

/**
 * The server sends a number sometimes as 5 and sometimes as "5", which is no change. Lists and records are compared
 * by identity.
 */
function sameValue(a: unknown, b: unknown): boolean {
  if (typeof a === 'object' || typeof b === 'object') return (a ?? null) === (b ?? null);
  // biome-ignore lint/suspicious/noDoubleEquals: loose on purpose, see above
  return a == b;
}
