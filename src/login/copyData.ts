/** Copies what a server has sent onto a record. Names of operations, and of what lies behind a record, are left out. */
export function copyData(source: object, target: object): void {
  for (const [name, value] of Object.entries(source)) {
    if (name === '__proto__' || typeof Reflect.get(target, name) === 'function') continue;
    Reflect.set(target, name, value);
  }
}
