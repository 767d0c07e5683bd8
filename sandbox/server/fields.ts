/** Fields that hold text. */
const WORDS = [
  ...['openid', 'token', 'reconntionToken', 'name', 'nickname', 'roleName', 'realName', 'idCard'],
  ...['message', 'notice', 'code', 'txt', 'v'],
];
/**
 * Fields that hold text in some requests, such as a code of the tables or places with their heroes. In others they
 * are numbers.
 */
const CODES = ['type', 'army'];
/** Fields that may be -1, which stands for no boss, no hero, the end of a choice, or a demotion. */
const SIGNED = ['type', 'id', 'bossId'];
const FLAGS = ['isOpen', 'lable'];
/** A record in which all fields hold text. It describes heroes of the battle simulator, apart from their levels. */
const ALL_WORDS = 'ext';
/** What the phone app says about the account. Each app has its own form, so this is not checked. */
const FOREIGN = ['date', 'pf'];

const isNumeral = (text: string) => /^\d{1,15}$/.test(text);

/**
 * Checks the payload of a request, and throws if something is wrong with it. Fields hold whole numbers, as ids and
 * counts are, or lists of them. All fields that hold something else are named above.
 */
export function readFields(payload: object): object {
  return readList('payload', payload);
}

function readList(name: string, list: object): object {
  for (const [key, value] of Object.entries(list))
    Object.assign(list, { [key]: readField(isNumeral(key) || name === ALL_WORDS ? name : key, value) });
  // Without this, the list [2] would pass for the number 2 wherever it is compared or looked up.
  return Object.defineProperty(list, Symbol.toPrimitive, { value: () => refuseField(name, list) });
}

function readField(name: string, value: unknown): unknown {
  if (FOREIGN.includes(name)) return value;
  // A field that is null counts as left out.
  if (value === null) return undefined;
  if (typeof value === 'object')
    return WORDS.includes(name) ? refuseField(name, value) : readList(name, value);
  if (WORDS.includes(name) || name === ALL_WORDS) return String(value);
  if (typeof value === 'boolean' && FLAGS.includes(name)) return value;
  if (typeof value === 'string' && CODES.includes(name) && !isNumeral(value)) return value;
  // Some ids come as text.
  const number = typeof value === 'string' && isNumeral(value) ? Number(value) : value;
  const least = SIGNED.includes(name) ? -1 : 0;
  return Number.isSafeInteger(number) && Number(number) >= least ? number : refuseField(name, value);
}

function refuseField(name: string, value: unknown): never {
  throw new Error(`"${name}" cannot be ${JSON.stringify(value)}`);
}
