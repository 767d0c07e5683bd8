import { DisplayObject } from '../engine';
import { offered } from './features';
import { ifLoaded, type Load, whenLoaded } from './load';
import { missing } from './util/missing';
import { onlyIfMade } from './util/only';

/**
 * Panels, dialogs and tips that others reach by name, each with the part of it that they use. The type stands
 * in the panel's own file, or with whoever first needs it; the class in a feature's `panels`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging, beside each panel
export interface Panels {}

/** A class with one object, made at its first use with `only`; or an object that is its own `instance`. */
export interface PanelClass<T> {
  readonly instance: T;
}

type Offer<T> = PanelClass<T> | Load<PanelClass<T>>;

declare module './features' {
  interface Feature {
    /**
     * Panels that others reach by name: the class of one that is always there, or a function that loads it
     * when it is first opened with `withPanel`.
     */
    panels?: { readonly [K in keyof Panels]?: Offer<Panels[K]> } & Readonly<Record<string, Offer<unknown>>>;
  }
}

const classes = new Map<string, PanelClass<unknown>>();

const isClass = <T>(offer: Offer<T>): offer is PanelClass<T> => 'instance' in offer;

/** The class, unless it has yet to be loaded. */
function classOf(name: string): PanelClass<unknown> | undefined {
  const known = classes.get(name);
  if (known) return known;
  const offer: Offer<unknown> | undefined = offered('panels')[name];
  return offer && (isClass(offer) ? offer : ifLoaded(offer));
}

/** A panel that is always there. Nothing as long as its feature is not part of the game. */
export function panel<K extends keyof Panels>(name: K): Panels[K] | undefined {
  const type = classOf(name);
  if (!type) missing(`the panel ${name}, or it comes with withPanel`);
  return type?.instance as Panels[K] | undefined;
}

/** Does something with a panel: at once when it is there, else as soon as it is loaded. */
export function withPanel<K extends keyof Panels>(name: K, use: (panel: Panels[K]) => void): void {
  const type = classOf(name);
  const offer = offered('panels')[name] as Offer<Panels[K]> | undefined;
  if (type) use(type.instance as Panels[K]);
  else if (offer) whenLoaded(offer as Load<PanelClass<Panels[K]>>, ({ instance }) => use(instance));
  else missing(`the panel ${name}`);
}

/** The panel if it has ever been used; asking neither loads nor makes it. */
export function usedPanel(name: string): unknown {
  const type = classOf(name);
  return typeof type === 'function' ? onlyIfMade(type as new () => unknown) : undefined;
}

/** The panel if it is on the screen. */
export function openPanel(name: string): DisplayObject | undefined {
  const used = usedPanel(name);
  return used instanceof DisplayObject && used.parent ? used : undefined;
}

/** Takes panels off the screen at once, without a word to them. */
export function closePanels(names: readonly string[]): void {
  for (const name of names) {
    const open = openPanel(name);
    open?.parent?.removeChild(open);
  }
}

export function registerPanel<K extends keyof Panels>(name: K, type: PanelClass<Panels[K]>): void {
  classes.set(name, type);
}

type Named = { [K in keyof Panels]?: PanelClass<Panels[K]> } & Record<string, PanelClass<unknown>>;

/** By their names; also those that others only close. */
export function registerPanels(named: Named): void {
  for (const [name, type] of Object.entries(named)) classes.set(name, type);
}
