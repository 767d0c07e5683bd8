import type { MarketGame } from './MarketGame';

/**
 * The panels that open from the map of the market town. Each stands among the `panels` of its folder's `feature.ts`.
 */
declare module '../core/panels' {
  interface LazyPanels {
    /** A workshop, 101 to 109. */
    ShiChangPanel: { show(build: number): void };
    /** The warehouse. */
    ShiChangBagPanel: { show(): void };
    /** Celebrates the new level of a workshop; 0: the warehouse. */
    ShiChangLvPanel: { show(build: number, level: number): void };
    /** The supply shop. */
    ShiChangShopPanel: { show(): void };
    /** The exchange shop. */
    ShiChangShopPanel2: { show(): void };
    /** A caravan's task, by its index. */
    ShiChangRandomTaskPanel: { show(index: number): void };
    /** The log of the market town, or of another feature. */
    ShiChangRzhPanel: { show(logType?: number): void };
    /** The market's tasks. */
    ShiChangTaskPanel: { show(): void };
    /** The lobby of a game, with its ranking. */
    ShiChangGameRankP: { show(game: MarketGame): void };
  }
}
