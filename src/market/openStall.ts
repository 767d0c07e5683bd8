import { withPanel } from '../core/panels';
import { ShiChangData } from './ShiChangData';

declare module '../core/panels' {
  interface LazyPanels {
    /** Shows a stall of the player whose id is in `ShiChangData.wanjiaPid`. */
    ShiChangShopPanel1: { show(stall: number): void };
  }
}

/** Shows a stall of player `pid` in the market; 0 stands for the player's own. */
export function openStall(stall: number, pid = 0): void {
  ShiChangData.instance.wanjiaPid = pid;
  withPanel('ShiChangShopPanel1', (panel) => panel.show(stall));
}
