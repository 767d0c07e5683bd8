import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { storage } from '../../core/util/storage';
import { hasTries } from '../../mainscreen/dots';
import { gameTries, MarketGame } from '../MarketGame';
import { SILENT } from './mine/MineData';

const games = [
  [Fun.woodcutting, gameTries[MarketGame.woodcutting]],
  [Fun.lasso, gameTries[MarketGame.lasso]],
  [Fun.mining, gameTries[MarketGame.mining]],
] as const;

/**
 * Games of the market town (`ShiChangGame…`): woodcutting (1) and the lasso (2) go against the clock, the mine (3) does
 * not. Each begins in its lobby. The client times and judges what the player does; the server counts it.
 */
export const feature: Feature = {
  panels: {
    ShiChangGameRankP: () => import('./ShiChangGameRankP').then((m) => m.ShiChangGameRankP),
  },
  beginnings: [() => storage.set(SILENT, '0')],
  tries: games.map(([gate, of]) => ({ of, gate })),
  dots: games.map(([gate, of]) => ['city.shchang', hasTries(gate, of)]),
};
