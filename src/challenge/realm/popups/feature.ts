import type { Feature } from '../../../core/features';

/**
 * The popups over the map of the secret realm: meetings, the shop, and the player's items, buffs, heroes and friends.
 */
export const feature: Feature = {
  panels: {
    MiJingTshPanel1: () => import('./MiJingTshPanel1').then((m) => m.MiJingTshPanel1),
    MiJingTshPanel: () => import('./MiJingTshPanel').then((m) => m.MiJingTshPanel),
    MiJingTshPanel2: () => import('./MiJingTshPanel2').then((m) => m.MiJingTshPanel2),
    MiJingTshPanel3: () => import('./MiJingTshPanel3').then((m) => m.MiJingTshPanel3),
    MiJingShopPanel: () => import('./MiJingShopPanel').then((m) => m.MiJingShopPanel),
    MiJingBagPanel: () => import('./MiJingBagPanel').then((m) => m.MiJingBagPanel),
    MiJingRzhPanel: () => import('./MiJingRzhPanel').then((m) => m.MiJingRzhPanel),
    MiJingSetPanel: () => import('./MiJingSetPanel').then((m) => m.MiJingSetPanel),
  },
};
