import type { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';

/** No fields besides the part itself. */
export type None = Record<never, never>;

/**
 * One part of a skin, as plain data: tools can read from it what a screen shows and how large.
 * `T` is the part's class, `F` the parts inside it that the component gets as fields as well.
 */
export interface Part<T extends DisplayObject = DisplayObject, F = None> {
  readonly kind: string;
  readonly type: new () => T;
  /** Properties that are set on the part, in this order. `mask` is the key of another part. */
  readonly options: Readonly<Record<string, unknown>>;
  /** Children of the part. */
  readonly parts?: PartList;
  /** Whether the parts inside are fields of this part, as in a button, and not of the whole component. */
  readonly closed?: boolean;
  /** Never set; it only carries the type `F`. */
  readonly fields?: F;
}

// Any parts will do, whatever fields they bring.
export type PartList = Readonly<Record<string, Part<DisplayObject, unknown>>>;

/** The layout of a component. A width or height of 0 means that of the content. */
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

/** Reports parts that would take the place of one of the engine's own members and break the component later on. */
function checkKeys(parts: PartList, host: object): void {
  if (checked.has(parts)) return;
  checked.add(parts);
  for (const key of Object.keys(parts)) {
    if (key in host) console.error(`Part "${key}" hides a member of ${host.constructor.name}`);
  }
}

const checked = new WeakSet<PartList>();
const checkedClasses = new WeakSet<object>();

/** Reports fields of the class that have taken the place of a part of the same name. */
export function checkFields(parts: PartList, host: object): void {
  if (checkedClasses.has(host.constructor)) return;
  checkedClasses.add(host.constructor);
  for (const key of fieldKeys(parts)) {
    const { name } = (host as Record<string, { name?: string } | undefined>)[key] ?? {};
    if (name !== key) console.error(`A field of ${host.constructor.name} hides the part "${key}"`);
  }
}

/** Makes the parts and adds them to `into`, on top of what is there. `host` gets them as fields. */
export function buildParts(parts: PartList, into: Container, host: object): void {
  const masks: [DisplayObject, string][] = [];
  checkKeys(parts, host);
  build(parts, into, host as Record<string, DisplayObject>, masks);
  for (const [part, key] of masks) part.mask = (host as Record<string, DisplayObject>)[key] ?? null;
}

/** Makes a single part without a skin: `make(image('ceiling_jpg', { y: -212 }))`. Parts inside it become its fields. */
export function make<T extends DisplayObject, F>(part: Part<T, F>): T & F {
  const made = newPart(part);
  if (part.parts) buildParts(part.parts, made as unknown as Container, made);
  return made as T & F;
}

function newPart<T extends DisplayObject>({ type: Type, options }: Part<T, unknown>): T {
  const part = new Type();
  for (const name in options)
    if (name !== 'mask') (part as unknown as Record<string, unknown>)[name] = options[name];
  return part;
}

function build(
  parts: PartList,
  into: Container,
  host: Record<string, DisplayObject>,
  masks: [DisplayObject, string][],
): void {
  for (const key in parts) {
    const { options, parts: inner, closed } = parts[key]!;
    const part = newPart(parts[key]!);
    part.name = key;
    if (options.mask) masks.push([part, options.mask as string]);
    if (inner && closed) buildParts(inner, part as Container, part);
    else if (inner) build(inner, part as Container, host, masks);
    host[key] = part;
    into.addChild(part);
  }
}

/** All keys under which a skin gives fields to its component. */
function fieldKeys(parts: PartList): string[] {
  return Object.entries(parts).flatMap(([key, part]) =>
    part.parts && !part.closed ? [key, ...fieldKeys(part.parts)] : [key],
  );
}
