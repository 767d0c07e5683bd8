import type { Feature } from '../../core/features';

export const feature: Feature = {
  panels: {
    EquipMessagePanel: () => import('./EquipMessagePanel').then((m) => m.EquipMessagePanel),
  },
};
