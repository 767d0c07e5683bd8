import { Common } from '../../core/Common';

/** How a window is opened. It keeps that, see `UIComponent.openedFor`. */
export interface Opening {
  /** The tab, and the page of that. */
  readonly tab: number;
  readonly page: number;
  readonly about?: (() => void) | undefined;
}

/** How the last one was asked to open. */
export let wanted: Opening = { tab: 0, page: 0 };

/**
 * Opens a feature window, on one of its tabs and, where tabs have pages, on one of those. `opened` runs when it is there.
 *
 * Is it to show a certain hero, a battle or the like, `about` says so in the fields that it reads. It runs again whenever
 * the player comes back, since a window above may have used the same fields: nobody sets them beforehand.
 */
export function openWindow(
  id: string,
  tab = 0,
  page = 0,
  { about, opened }: { about?: () => void; opened?: () => void } = {},
): void {
  wanted = { tab, page, about };
  Common.ui.showUI(id, wanted, opened);
}
