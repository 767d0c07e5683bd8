import { DisplayObject } from '../engine';
import { holdTaps, spinUntil } from './boot/spinner';
import { offered } from './features';
import { type Load, loadAhead, whenLoaded } from './load';
import { missing } from './util/missing';
import { madeNamed } from './util/only';

/**
 * Panels, dialogs and tips that other features open by name. An entry here lists the methods of a panel that they may
 * use. Declare it in the panel's own file, or where it is first needed. The class itself is listed under `panels` in a
 * `feature.ts`.
 *
 * The panels declared here are always loaded: `panel('Alert')?.show(…)`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Panels {}

/** The panels declared here are loaded at their first use: `withPanel('RecruitGetPanel', (panel) => panel.show(…))`. */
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

/** A panel that is always loaded; undefined if its feature is not part of the game. */
export function panel<K extends keyof Panels>(name: K): Panels[K] | undefined {
  const type = offered('panels')[name] as PanelClass<Panels[K]> | undefined;
  if (!type) missing(`the panel ${name}`);
  return type?.instance;
}

type PanelLoad<K extends keyof LazyPanels> = Load<PanelClass<LazyPanels[K]>> | undefined;

/**
 * Passes a panel to `use`: at once if it is loaded, otherwise as soon as it is. Until then the player sees a spinner,
 * and taps do nothing.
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

/**
 * Like `withPanel`, but the player can go on while it loads. Use it for what opens by itself, such as adverts and
 * stories. Returns false if no feature has the panel.
 */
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

/** Loads a panel before it is needed. */
export function fetchPanel(name: keyof LazyPanels): void {
  const load = offered('panels')[name] as PanelLoad<typeof name>;
  if (load) loadAhead(load);
}

/** Whether the panel is part of the game. */
export function hasPanel(name: keyof Panels | keyof LazyPanels): boolean {
  return name in offered('panels');
}

/** The panel with this class name, if it has ever been used. This neither loads nor makes it. */
export function usedPanel(name: string): DisplayObject | undefined {
  const used = madeNamed(name);
  return used instanceof DisplayObject ? used : undefined;
}

/** The panel with this class name, if it is on the screen. */
export function openPanel(name: string): DisplayObject | undefined {
  const used = usedPanel(name);
  return used?.parent ? used : undefined;
}

/**
 * Takes panels off the screen at once, without calling their `close`. Any class name will do: it need not be listed
 * in a `feature.ts`.
 */
export function closePanels(names: readonly string[]): void {
  for (const name of names) {
    const open = openPanel(name);
    open?.detach();
  }
}
