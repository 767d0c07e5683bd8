import { Common } from '../../core/Common';

/** Where the next window opens: its tab, and the page of that. `Module.curIdx` and `curIdx1` are the same. */
export const wanted: { tab: number | undefined; page: number } = { tab: 0, page: 0 };

/** Opens a feature window, on one of its tabs and, where tabs have pages, on one of those. */
export function openWindow(id: string, tab: number | undefined = 0, page = 0): void {
  Object.assign(wanted, { tab, page });
  Common.ui.showUI(id);
}
