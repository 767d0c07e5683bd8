import { DisplayObject } from '../engine';
import { holdTaps, spinUntil } from './boot/spinner';
import { offered } from './features';
import { type Load, loadAhead, whenLoaded } from './load';
import { missing } from './util/missing';
import { madeNamed } from './util/only';

/**
 * Panels, dialogs and tips that others open by name, each with the part of it that they use. The type stands
 * in the panel's own file, or with whoever first needs it; the class among the `panels` of a feature.
 *
 * These are always there: `panel('Alert')?.show(…)`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Panels {}

/** These are loaded when they are first opened: `withPanel('RecruitGetPanel', (panel) => panel.show(…))`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface LazyPanels {}

/** A class with one object, made at its first use with `only`; or an object that is its own `instance`. */
export interface PanelClass<T> {
  readonly instance: T;
}

declare module './features' {
  interface Feature {
    /** Panels that others open by name. */
    panels?: { readonly [K in keyof Panels]?: PanelClass<Panels[K]> } & {
      readonly [K in keyof LazyPanels]?: Load<PanelClass<LazyPanels[K]>>;
    };
  }
}

/** A panel that is always there. Nothing as long as its feature is not part of the game. */
export function panel<K extends keyof Panels>(name: K): Panels[K] | undefined {
  const type = offered('panels')[name] as PanelClass<Panels[K]> | undefined;
  if (!type) missing(`the panel ${name}`);
  return type?.instance;
}

type PanelLoad<K extends keyof LazyPanels> = Load<PanelClass<LazyPanels[K]>> | undefined;

/**
 * Does something with a panel that the player waits for: at once when it has been loaded before, else as soon as it has
 * come. Till then his taps wait as well.
 */
export function withPanel<K extends keyof LazyPanels>(name: K, use: (panel: LazyPanels[K]) => void): void {
  spinUntil((done) => {
    const arrived = (panel: LazyPanels[K]) => {
      done();
      use(panel);
    };
    if (!offerPanel(name, arrived, done)) done();
  }, holdTaps);
}

/** The same for what comes by itself, such as adverts and stories: nothing waits for it. */
export function offerPanel<K extends keyof LazyPanels>(
  name: K,
  use: (panel: LazyPanels[K]) => void,
  failed?: () => void,
): boolean {
  const load = offered('panels')[name] as PanelLoad<K>;
  if (load) whenLoaded(load, ({ instance }) => use(instance), failed);
  else missing(`the panel ${name}`);
  return !!load;
}

/** Gets it before it is needed. */
export function fetchPanel(name: keyof LazyPanels): void {
  const load = offered('panels')[name] as PanelLoad<typeof name>;
  if (load) loadAhead(load);
}

/** Whether the panel is part of the game. */
export function hasPanel(name: keyof Panels | keyof LazyPanels): boolean {
  return name in offered('panels');
}

/** The panel of that class if it has ever been used; asking neither loads nor makes it. */
export function usedPanel(name: string): DisplayObject | undefined {
  const used = madeNamed(name);
  return used instanceof DisplayObject ? used : undefined;
}

/** The panel if it is on the screen. */
export function openPanel(name: string): DisplayObject | undefined {
  const used = usedPanel(name);
  return used?.parent ? used : undefined;
}

/** Takes panels off the screen at once, without a word to them. Nobody has to tell their names before. */
export function closePanels(names: readonly string[]): void {
  for (const name of names) {
    const open = openPanel(name);
    open?.detach();
  }
}
