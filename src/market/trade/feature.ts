import type { Feature } from '../../core/features';
import { RedDot } from '../../mainscreen/HongDianData';
import { ShiChangData } from '../ShiChangData';

/**
 * What the player makes and sells in the market town: `workshops/` make goods, the `warehouse/` keeps them, the supply
 * shop and the stalls buy them (`selling/`), and the exchange shop takes what they bring (`exchange/`). The market's
 * `tasks/` reward all of that.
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
