import type { Feature } from '../../core/features';
import { GemData } from './GemData';
import { BagGemInfoEvent } from './GemEvents';
import { BagGemInfoCommand } from './pushCommands';

export const feature: Feature = {
  commands: [[BagGemInfoEvent, BagGemInfoCommand]],
  forgets: [() => GemData.instance.forget()],
  keepers: { gem: { count: (id) => GemData.instance.getGemNum(id, 2) } },
};
