import { counted } from '../../core/config/rewardKinds';
import type { Feature } from '../../core/features';
import { HeroTab } from '../../heroes/RoleData';
import { HeroJadeDefinition } from './HeroJadeDefinition';
import { JadeData } from './JadeData';
import { BagJadeInfoEvent } from './JadeEvents';
import { jadeNote } from './jadeDots';
import { BagJadeInfoCommand } from './pushCommands';
import { expectSettings, Setting } from './savedSettings';

/** Jades: what heroes wear beside their famed weapon. */
export const feature: Feature = {
  rewardKinds: {
    jade: (entry) => counted(HeroJadeDefinition.instance.getVo1(entry.id), entry),
  },
  commands: [[BagJadeInfoEvent, BagJadeInfoCommand]],
  forgets: [expectSettings, () => JadeData.instance.forget()],
  keepers: { jade: { count: (id) => JadeData.instance.countSpare(id) } },
  heroDots: [[HeroTab.weapon, jadeNote]],
  savedSettings: {
    [Setting.jadeFodder](qualities) {
      JadeData.instance.saveValue = qualities.split(';');
    },
  },
};
