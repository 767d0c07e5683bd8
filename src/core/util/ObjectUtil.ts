/** Helpers for values of any kind. */
export class ObjectUtil {
  /** Copies records and lists at every depth. Anything else in them is shared with the original. */
  static baseClone<T>(value: T): T {
    const kind = ObjectUtil.getClassName(value);
    if (kind === 'Array') return (value as unknown[]).map((v) => ObjectUtil.baseClone(v)) as T;
    if (kind !== 'Object') return value;
    const copy: Record<string, unknown> = {};
    // Inherited fields belong to the record as well.
    for (const key in value) copy[key] = ObjectUtil.baseClone<unknown>(value[key]);
    return copy as T;
  }

  /**
   * The built-in kind of a value: "Object" for every record, "Array", "Number" and so on, "Null" for null and
   * undefined.
   */
  static getClassName(value: unknown): string {
    if (value === undefined || value === null) return 'Null';
    return Object.prototype.toString.call(value).slice(8, -1);
  }
}
