import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { hasTries } from '../../mainscreen/dots';
import { SILENT } from './mine/MineData';

/**
 * Games of the market town (`ShiChangGame…`): woodcutting (1) and the lasso (2) go against the clock, the mine (3) does
 * not. Each begins in its lobby. The client times and judges what the player does; the server counts it.
 */
export const feature: Feature = {
  panels: {
    ShiChangGameRankP: () => import('./ShiChangGameRankP').then((m) => m.ShiChangGameRankP),
  },
  beginnings: [() => localStorage.setItem(SILENT, '0')],
  tries: [
    { of: 104, gate: Fun.woodcutting },
    { of: 106, gate: Fun.lasso },
    { of: 107, gate: Fun.mining },
  ],
  dots: [
    ['city.shchang', hasTries(Fun.woodcutting, 104)],
    ['city.shchang', hasTries(Fun.lasso, 106)],
    ['city.shchang', hasTries(Fun.mining, 107)],
  ],
};
