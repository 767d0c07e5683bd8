import type { Feature } from '../../core/features';
import { GuideCommand } from './GuideCommand';
import { GuideData } from './GuideData';
import { GuideEvent } from './GuideEvents';
import { GuidePanel1 } from './GuidePanel1';

/** The tutorial. Screens report what the player has done, see `tutorial.ts`. `deeds.ts` says which steps that ends. */
export const feature: Feature = {
  interruptions: [() => GuideData.instance.leave()],
  commands: [[GuideEvent, GuideCommand]],
  panels: {
    GuidePanel1,
    GuidePanel2: () => import('./GuidePanel2').then((m) => m.GuidePanel2),
  },
};
