import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { BagChangeEvent, BagInfoEvent } from './BagEvents';
import { BagFjPanel } from './BagFjPanel';
import { BagTip } from './BagTip';
import { BagUseData } from './BagUseData';
import { PromptPanel } from './PromptPanel';
import { BagChangeCommand, BagInfoCommand } from './pushCommands';

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_BACKPACK]: { load: () => import('./BagModule').then((m) => m.BagModule) },
  },
  commands: [
    [BagInfoEvent, BagInfoCommand],
    [BagChangeEvent, BagChangeCommand],
  ],
  panels: { BagFjPanel, BagTip, BagUseData, PromptPanel },
};
