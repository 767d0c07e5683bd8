/** Fields that hold words. */
const WORDS = [
  ...['openid', 'token', 'reconntionToken', 'name', 'nickname', 'roleName', 'realName', 'idCard'],
  ...['message', 'notice', 'code', 'txt', 'v'],
];
/** They hold a code of the tables, or places with their heroes, as words; in other requests they are numbers. */
const CODES = ['type', 'army'];
/** Here -1 stands for nobody, or for less. */
const SIGNED = ['type', 'id', 'bossId'];
const FLAGS = ['isOpen', 'lable'];
/** What heroes of the simulator have besides their levels: each of its fields holds words. */
const ALL_WORDS = 'ext';
/** What the phone's app says about the account, each in its own way. */
const FOREIGN = ['date', 'pf'];

const isNumeral = (text: string) => /^\d{1,15}$/.test(text);

/**
 * Reads what a request says, or throws: words where words belong, and all else whole numbers, as ids and counts are, or
 * lists of them. Who adds a field of another kind names it above.
 */
export function readFields(payload: object): object {
  return readList('payload', payload);
}

function readList(name: string, list: object): object {
  for (const [key, value] of Object.entries(list))
    Object.assign(list, { [key]: readField(isNumeral(key) || name === ALL_WORDS ? name : key, value) });
  // Or [2] would pass for a 2 wherever it is compared or looked up.
  return Object.defineProperty(list, Symbol.toPrimitive, { value: () => refuseField(name, list) });
}

function readField(name: string, value: unknown): unknown {
  if (FOREIGN.includes(name)) return value;
  // What is null is left out.
  if (value === null) return undefined;
  if (typeof value === 'object')
    return WORDS.includes(name) ? refuseField(name, value) : readList(name, value);
  if (WORDS.includes(name) || name === ALL_WORDS) return String(value);
  if (typeof value === 'boolean' && FLAGS.includes(name)) return value;
  if (typeof value === 'string' && CODES.includes(name) && !isNumeral(value)) return value;
  // Some ids come as words.
  const number = typeof value === 'string' && isNumeral(value) ? Number(value) : value;
  const least = SIGNED.includes(name) ? -1 : 0;
  return Number.isSafeInteger(number) && Number(number) >= least ? number : refuseField(name, value);
}

function refuseField(name: string, value: unknown): never {
  throw new Error(`"${name}" cannot be ${JSON.stringify(value)}`);
}
