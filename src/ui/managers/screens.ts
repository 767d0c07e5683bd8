import type { Scene } from './Scene';
import type { UIComponent } from './UIComponent';

type Table<T> = Partial<Record<string, () => T>>;

/**
 * What the managers build under each id, filled by `app/screens.ts`. An id that is missing opens nothing,
 * so a feature comes alive by its line there.
 */
export const screens = {
  scenes: {} as Table<Scene>,
  windows: {} as Table<UIComponent>,
  popups: {} as Table<UIComponent | undefined>,
  /** Ids that open a panel of their own in place of a window. */
  actions: {} as Table<void>,
  /** Function whose gate stands before a window. */
  gates: {} as Partial<Record<string, number>>,
  /** What a jump link to a window does first; 'done' when it has opened the place itself. */
  links: {} as Partial<Record<string, (tab: number) => 'done' | undefined>>,
};
