/**
 * Copies what a server has sent to a record. Fields that it has not sent stay as they were. Names of the record's
 * methods and of its prototype are skipped, so that a server can't overwrite them.
 */
export function copyData(source: object, target: object): void {
  for (const [name, value] of Object.entries(source)) {
    if (value === undefined || name === '__proto__' || typeof Reflect.get(target, name) === 'function')
      continue;
    Reflect.set(target, name, value);
  }
}
