import type { Feature } from '../../core/features';

/** All about one piece of equipment. */
export const feature: Feature = {
  panels: {
    EquipMessagePanel: () => import('./EquipMessagePanel').then((m) => m.EquipMessagePanel),
  },
};
