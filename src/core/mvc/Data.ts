import { BaseEvent, Dispatcher } from '../../engine';
import { allMade } from '../util/only';

/** Tells that a watched property of a data object has a new value. */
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
 * Base of the client's copies of the server's state. Screens `watch` the properties marked `@watched` and
 * are told at once when one of them gets another value. Plain fields tell nobody: change them,
 * then raise a counter such as `update`.
 *
 *     export class MailData extends Data {
 *       static get instance() { return only(MailData); }
 *       mails: MailVo[] = [];
 *       @watched update = 0;
 *     }
 *
 * At each login all of them go back to how they were made, see `beginAnew`. Nobody has to do anything for it, but
 * screens read lists anew whenever they draw.
 */
export class Data extends Dispatcher {
  constructor() {
    super();
    const again = renewed;
    renewed = undefined;
    // The fields of the class are set on what its constructor gets from here.
    // biome-ignore lint/correctness/noConstructorReturn: sets an object that stands back to its beginning
    if (again) return again;
  }

  /** Sets all fields back to how they were made. Who watches them goes on, and is told nothing. */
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

  /** Whether a field is still right when another player logs in: what belongs to the phone, or to all players. */
  protected outlives(_field: string): boolean {
    return false;
  }

  /** Writes the field, and tells the watchers of `name` when the value is another one. */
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

/** The object that the next constructor sets back. */
let renewed: Data | undefined;
/** Changes are told later. */
let isQuiet = false;

/**
 * A player has logged in: nothing is left of the last one. `take` writes down who he is; after it the watchers hear
 * of all that is another value now, once.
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

/** Marks a property of a data object that screens can watch. Its value lies in the field `_name`. */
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

/** Whether anybody is told when the property changes. */
export function isWatched(data: Data, name: string): boolean {
  for (let at: object | null = data; at; at = Object.getPrototypeOf(at)) {
    const property = Object.getOwnPropertyDescriptor(at, name);
    if (property) return !!property.set;
  }
  return false;
}

/** The server writes a number now as 5 and now as "5": neither is news. Lists and records are told apart. */
function sameValue(a: unknown, b: unknown): boolean {
  if (typeof a === 'object' || typeof b === 'object') return (a ?? null) === (b ?? null);
  // biome-ignore lint/suspicious/noDoubleEquals: loose on purpose, see above
  return a == b;
}
