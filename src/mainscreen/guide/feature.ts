import type { Feature } from '../../core/features';
import { GuideCommand } from './GuideCommand';
import { GuideEvent } from './GuideEvents';
import { GuidePanel } from './GuidePanel';
import { GuidePanel1 } from './GuidePanel1';
import { GuidePanel2 } from './GuidePanel2';

export const feature: Feature = {
  commands: [[GuideEvent, GuideCommand]],
  panels: { GuidePanel, GuidePanel1, GuidePanel2 },
};
