import { BaseEvent, Dispatcher } from '../../engine';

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
 */
export class Data extends Dispatcher {
  /** Writes the field, and tells the watchers of `name` when the value is another one. */
  changeValue(name: string, field: string, value: unknown): void {
    const old = this.getProperty(field);
    this.setProperty(field, value);
    if (!sameValue(old, value) && this.hears(ValueChangeEvent.VALUE_CHANGE))
      this.emit(new ValueChangeEvent(ValueChangeEvent.VALUE_CHANGE, name, old, value));
  }

  getProperty(field: string): unknown {
    return (this as Record<string, unknown>)[field];
  }

  setProperty(field: string, value: unknown): void {
    (this as Record<string, unknown>)[field] = value;
  }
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

/** The server writes a number now as 5 and now as "5": neither is news. Lists and records are told apart. */
function sameValue(a: unknown, b: unknown): boolean {
  if (typeof a === 'object' || typeof b === 'object') return (a ?? null) === (b ?? null);
  // biome-ignore lint/suspicious/noDoubleEquals: loose on purpose, see above
  return a == b;
}
