import type { Feature } from '../../core/features';
import { EquipData } from './EquipData';
import { EquipInfoEvent } from './EquipEvents';
import { EquipInfoCommand } from './pushCommands';

export const feature: Feature = {
  commands: [[EquipInfoEvent, EquipInfoCommand]],
  forgets: [() => EquipData.instance.forget()],
  keepers: {
    equip: {
      count: (id) => EquipData.instance.getEquipNum(id),
      // New ones are told as records.
      change: ({ pid, number }) => {
        if (Number(number) === 0) EquipData.instance.delEquip(Number(pid));
      },
    },
  },
  beginnings: [() => EquipData.instance.startNoteWatch()],
};
