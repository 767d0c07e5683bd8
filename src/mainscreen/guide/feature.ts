import type { Feature } from '../../core/features';
import { GuideCommand } from './GuideCommand';
import { GuideData } from './GuideData';
import { GuideEvent } from './GuideEvents';
import { GuidePanel1 } from './GuidePanel1';

/**
 * The tutorial. Screens say what the player did, see `tutorial.ts`; which steps that ends stands in
 * `deeds.ts`.
 */
export const feature: Feature = {
  interruptions: [() => GuideData.instance.leave()],
  commands: [[GuideEvent, GuideCommand]],
  panels: {
    GuidePanel1,
    GuidePanel2: () => import('./GuidePanel2').then((m) => m.GuidePanel2),
  },
};
