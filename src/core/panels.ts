import { DisplayObject } from '../engine';
import { onlyIfMade } from './util/only';

/**
 * Panels, dialogs and tips that lower floors reach by name, each with the part of it that they use.
 * Whoever first needs or builds one adds a line; `app/panels.ts` registers the classes that exist.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging, beside each panel
export interface Panels {}

/** A class with one object, made at its first use with `only`; or an object that is its own `instance`. */
export interface PanelClass<T> {
  readonly instance: T;
}

const classes = new Map<string, PanelClass<unknown>>();

/** The panel, or nothing as long as its feature is not part of the game. */
export function panel<K extends keyof Panels>(name: K): Panels[K] | undefined {
  return classes.get(name)?.instance as Panels[K] | undefined;
}

/** The panel if it has ever been used; asking does not make it. */
export function usedPanel(name: string): unknown {
  const type = classes.get(name);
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
