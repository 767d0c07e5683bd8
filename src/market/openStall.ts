import { withPanel } from '../core/panels';
import { ShiChangData } from './ShiChangData';

declare module '../core/panels' {
  interface LazyPanels {
    /** A stall of the player whom `ShiChangData` names. */
    ShiChangShopPanel1: { show(stall: number): void };
  }
}

/** Shows a stall in the market; player 0 is the player himself. */
export function openStall(stall: number, pid = 0): void {
  ShiChangData.instance.wanjiaPid = pid;
  withPanel('ShiChangShopPanel1', (panel) => panel.show(stall));
}
