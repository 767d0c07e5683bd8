import { Common } from '../../core/Common';

/** How a window was asked to open. The window keeps it in `openedFor`. */
export interface Opening {
  /** The tab, and the page within it. */
  readonly tab: number;
  readonly page: number;
  readonly about?: (() => void) | undefined;
}

/** How a window was last asked to open. */
export let wanted: Opening = { tab: 0, page: 0 };

/**
 * Opens a feature window on one of its tabs, and on a page within the tab if it has pages. `opened` runs when the
 * window is there.
 *
 * If the window shows a certain hero, a battle or the like, set the fields that it reads in `about`, and never before
 * the call. `about` runs again whenever the player comes back, because a window above may have changed the same fields.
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
