/**
 * Copies what a server has sent onto a record; what it has not sent stays as it was. Names of operations, and of what
 * lies behind a record, are left out.
 */
export function copyData(source: object, target: object): void {
  for (const [name, value] of Object.entries(source)) {
    if (value === undefined || name === '__proto__' || typeof Reflect.get(target, name) === 'function')
      continue;
    Reflect.set(target, name, value);
  }
}
