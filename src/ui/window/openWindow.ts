import { Common } from '../../core/Common';
import { Module } from './Module';

/** Opens a feature window, on one of its tabs and, where tabs have pages, on one of those. */
export function openWindow(id: string, tab = 0, page = 0): void {
  Module.curIdx = tab;
  Module.curIdx1 = page;
  Common.ui.showUI(id);
}
