/**
 * Names of fields that hold an id, or a code for a kind of thing. The client compares these, counts with them and
 * looks things up by them.
 */
const IDS = /^(ids?|pids?|type|star)$|[a-z](Id|Pid)s?$/;

/**
 * Brings what the server sent into the form that all of the client relies on:
 * - `null` is left out, also in lists, so that defaults apply. In a list of numbers it becomes 0 and in a list of
 *   texts "", because each place of such a list may have its meaning.
 * - An empty record becomes an empty list. Code that expects a record finds nothing in it either.
 * - An id that came as text becomes a number, if that is exact. Other texts stay as they are: a guild may be called
 *   "888".
 */
export function mend(value: unknown, name = ''): unknown {
  if (value === null) return undefined;
  if (typeof value === 'string') return IDS.test(name) ? numberIn(value) : value;
  if (typeof value !== 'object') return value;
  if (Array.isArray(value)) {
    const blank = blankIn(value);
    const entries =
      blank === undefined ? value.filter((one) => one !== null) : value.map((one) => one ?? blank);
    return entries.map((one) => mend(one, name));
  }
  const fields = Object.entries(value as object).filter(([, field]) => field !== null);
  return fields.length > 0 ? Object.fromEntries(fields.map(([key, field]) => [key, mend(field, key)])) : [];
}

function blankIn(list: readonly unknown[]): 0 | '' | undefined {
  const has = (kind: string) => list.some((one) => typeof one === kind);
  if (has('number')) return 0;
  return has('string') && list.every((one) => one === null || typeof one === 'string') ? '' : undefined;
}

function numberIn(text: string): string | number {
  const number = Number(text);
  return Number.isSafeInteger(number) && String(number) === text ? number : text;
}
