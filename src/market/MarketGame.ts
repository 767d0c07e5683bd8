/** The three games of the market town. */
export enum MarketGame {
  woodcutting,
  lasso,
  mining,
}

/** The counter of each game's attempts. */
export const gameTries: Readonly<Record<MarketGame, number>> = {
  [MarketGame.woodcutting]: 104,
  [MarketGame.lasso]: 106,
  [MarketGame.mining]: 107,
};
