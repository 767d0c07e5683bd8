import type { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';

/** Nothing in addition to the part itself. */
export type None = Record<never, never>;

/**
 * One part of a skin, as plain data: tools can read from it what a screen shows and how large.
 * `T` is the part's class, `F` the parts inside it that the component gets as fields as well.
 */
export interface Part<T extends DisplayObject = DisplayObject, F = None> {
  readonly kind: string;
  /** The class to make, or the name under which `registerClasses` knows it. */
  readonly type: (new () => T) | string;
  /** Set on the part, in this order. A `mask` is the key of another part. */
  readonly options: Readonly<Record<string, unknown>>;
  /** Children of the part. */
  readonly parts?: PartList;
  /** Whether the parts inside are fields of this part, as in a button, and not of the whole component. */
  readonly closed?: boolean;
  /** Only for the compiler. */
  readonly fields?: F;
}

// The fields of a part inside a list of any parts do not matter.
export type PartList = Readonly<Record<string, Part<DisplayObject, unknown>>>;

/** The layout of a component. A width or height of 0 is that of the content. */
export interface Skin<P extends PartList = PartList> {
  readonly width: number;
  readonly height: number;
  readonly parts: P;
}

type Merge<U> = (U extends unknown ? (fields: U) => void : never) extends (fields: infer I) => void
  ? I
  : never;

type InnerFields<P extends PartList> = Merge<
  { [K in keyof P]: P[K] extends Part<DisplayObject, infer F> ? F : None }[keyof P]
>;

/** The fields that a list of parts gives, with those inside groups and scrollers. */
export type Fields<P extends PartList> = {
  [K in keyof P]: P[K] extends Part<infer T, unknown> ? T : never;
} & InnerFields<P>;

/** The parts of a skin as fields: `interface MailRow extends Parts<typeof MailRowSkin> {}`. */
export type Parts<S extends Skin> = Fields<S['parts']>;

export function skin<P extends PartList>(width: number, height: number, parts: P): Skin<P> {
  return { width, height, parts };
}

const skins = new Map<string, Skin>();
const classes = new Map<string, new () => DisplayObject>();
/** The skin that belongs to a class by its name; null when there is none. */
let skinsOfClasses = new WeakMap<object, Skin | null>();

/** Makes skins known by name: `registerSkins({ MailRowSkin, … })`. */
export function registerSkins(named: Readonly<Record<string, Skin>>): void {
  for (const name of Object.keys(named)) skins.set(name, named[name]!);
  skinsOfClasses = new WeakMap();
}

/** Makes classes of the game's own known to skins that name them with `part`. */
export function registerClasses(named: Readonly<Record<string, new () => DisplayObject>>): void {
  for (const name of Object.keys(named)) classes.set(name, named[name]!);
}

export function skinNamed(name: string): Skin | undefined {
  return skins.get(name);
}

/** The skin named after the object's class, or after the nearest class that it extends. */
export function skinOfClass(object: object): Skin | undefined {
  const type = object.constructor;
  let found = skinsOfClasses.get(type);
  if (found === undefined) {
    found = null;
    for (let c: unknown = type; !found && typeof c === 'function'; c = Object.getPrototypeOf(c))
      found = skins.get(`${c.name}Skin`) ?? null;
    skinsOfClasses.set(type, found);
  }
  return found ?? undefined;
}

const checked = new WeakSet<PartList>();

/** A part that took the place of one of the engine's own members would break the component later on. */
function checkKeys(parts: PartList, host: object): void {
  if (checked.has(parts)) return;
  checked.add(parts);
  for (const key of Object.keys(parts)) {
    if (key in host) console.error(`Part "${key}" hides a member of ${host.constructor.name}`);
  }
}

/**
 * Makes the parts and puts them into `into`, from the given child index on; `host` gets them as fields.
 * Returns those that are direct children.
 */
export function buildParts(parts: PartList, into: Container, host: object, index = 0): DisplayObject[] {
  const masks: [DisplayObject, string][] = [];
  checkKeys(parts, host);
  const made = build(parts, into, host as Record<string, DisplayObject>, index, masks);
  for (const [part, key] of masks) part.mask = (host as Record<string, DisplayObject>)[key] ?? null;
  return made;
}

function build(
  parts: PartList,
  into: Container,
  host: Record<string, DisplayObject>,
  index: number,
  masks: [DisplayObject, string][],
): DisplayObject[] {
  const made: DisplayObject[] = [];
  for (const key in parts) {
    const { type, options, parts: inner, closed } = parts[key]!;
    const Class = typeof type === 'string' ? classes.get(type) : type;
    if (!Class) {
      console.error(`No class "${type}" for the part "${key}"`);
      continue;
    }
    const part = new Class();
    part.name = key;
    for (const name in options) {
      if (name === 'mask') masks.push([part, options.mask as string]);
      else (part as unknown as Record<string, unknown>)[name] = options[name];
    }
    if (inner && closed) buildParts(inner, part as Container, part, (part as Container).numChildren);
    else if (inner) build(inner, part as Container, host, 0, masks);
    host[key] = part;
    made.push(into.addChildAt(part, index + made.length));
  }
  return made;
}

/** All keys under which a skin gives fields to its component. */
export function fieldKeys(parts: PartList): string[] {
  return Object.entries(parts).flatMap(([key, part]) =>
    part.parts && !part.closed ? [key, ...fieldKeys(part.parts)] : [key],
  );
}
