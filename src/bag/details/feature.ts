import type { Feature } from '../../core/features';

/** The details of a piece of equipment. */
export const feature: Feature = {
  panels: {
    EquipMessagePanel: () => import('./EquipMessagePanel').then((m) => m.EquipMessagePanel),
  },
};
