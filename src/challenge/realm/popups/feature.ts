import type { Feature } from '../../../core/features';

declare module '../../../core/panels' {
  interface LazyPanels {
    /** What the player has of the things that count in the realm. */
    MiJingBagPanel: { show(): void };
    /** The buffs that he holds. */
    MiJingRzhPanel: { show(): void };
    /** How his heroes are. */
    MiJingSetPanel: { show(): void };
  }
}

/** What opens over the map of the secret realm: whom the player meets, a shop, his things, his heroes and his friends. */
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
