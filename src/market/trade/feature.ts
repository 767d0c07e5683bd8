import type { Feature } from '../../core/features';
import { RedDot } from '../../mainscreen/HongDianData';
import { ShiChangData } from '../ShiChangData';

/**
 * What the player makes and sells in the market town. Workshops make goods (`workshops/`), and the warehouse keeps
 * them (`warehouse/`). The supply shop and the stalls buy them (`selling/`). The exchange shop sells treasures for
 * the proceeds (`exchange/`). The market's tasks reward all of that (`tasks/`).
 */
export const feature: Feature = {
  onRedDot: { [RedDot.marketLog]: () => ShiChangData.instance.soldUpdate++ },
  panels: {
    ShiChangPanel: () => import('./workshops/ShiChangPanel').then((m) => m.ShiChangPanel),
    ShiChangBagPanel: () => import('./warehouse/ShiChangBagPanel').then((m) => m.ShiChangBagPanel),
    ShiChangLvPanel: () => import('./warehouse/ShiChangLvPanel').then((m) => m.ShiChangLvPanel),
    ShiChangShopPanel: () => import('./selling/ShiChangShopPanel').then((m) => m.ShiChangShopPanel),
    ShiChangShopPanel1: () => import('./selling/ShiChangShopPanel1').then((m) => m.ShiChangShopPanel1),
    ShiChangShopPanel2: () => import('./exchange/ShiChangShopPanel2').then((m) => m.ShiChangShopPanel2),
    ShiChangTaskPanel: () => import('./tasks/ShiChangTaskPanel').then((m) => m.ShiChangTaskPanel),
  },
};
