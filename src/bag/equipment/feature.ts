import type { Feature } from '../../core/features';
import { EquipOffCommand, EquipOnCommand } from './EquipController';
import { EquipData } from './EquipData';
import { EquipInfoEvent, EquipOffEvent, EquipOnEvent } from './EquipEvents';
import { EquipInfoCommand } from './pushCommands';

export const feature: Feature = {
  commands: [
    [EquipInfoEvent, EquipInfoCommand],
    [EquipOnEvent, EquipOnCommand],
    [EquipOffEvent, EquipOffCommand],
  ],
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
