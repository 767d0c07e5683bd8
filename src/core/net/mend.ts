/** Ids, and codes that say of which kind something is: the client compares, counts and looks up by them. */
const IDS = /^(ids?|pids?|type|star)$|[a-z](Id|Pid)s?$/;

/**
 * What the server sent, as all of the client reads it:
 * - `null` is left out, in lists too, so that defaults hold. Among numbers it is a 0 and among texts an empty one: those
 *   may go by their places;
 * - an empty record is an empty list: who expects a record finds nothing in it either;
 * - an id that came as text is a number, if that is exact. All else stays as it came: a guild may be called "888".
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
