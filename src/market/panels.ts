import type { MarketGame } from './MarketGame';

/** What opens from the map of the market town. Each stands among the `panels` of the folder that has it. */
declare module '../core/panels' {
  interface LazyPanels {
    /** A workshop, 101 to 109. */
    ShiChangPanel: { show(build: number): void };
    /** The warehouse. */
    ShiChangBagPanel: { show(): void };
    /** A workshop, or 0 for the warehouse, has reached a level. */
    ShiChangLvPanel: { show(build: number, level: number): void };
    /** The supply shop. */
    ShiChangShopPanel: { show(): void };
    /** The exchange shop. */
    ShiChangShopPanel2: { show(): void };
    /** What somebody on the roads asks, by the index of his task. */
    ShiChangRandomTaskPanel: { show(index: number): void };
    /** What happened to the player in the town, or in another feature. */
    ShiChangRzhPanel: { show(logType?: number): void };
    /** The market's tasks. */
    ShiChangTaskPanel: { show(): void };
    /** Where a game begins, with its ranking. */
    ShiChangGameRankP: { show(game: MarketGame): void };
  }
}
