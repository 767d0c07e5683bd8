/*
 * Registers equipment with the rest of the program by collecting its windows, rewards, commands,
 * red dots and saved settings in one object. The screens are imported dynamically, so their code
 * is loaded only when a loader is called. The handlers keep no state of their own: what they
 * count, remove or set lives in `EquipData`.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { counted } from '../../core/tables/rewardKinds';
import { Setting } from '../../gear/jades/savedSettings';
import { HeroTab } from '../../heroes/RoleData';
import { EquipOffCommand, EquipOnCommand } from './EquipController';
import { EquipData } from './EquipData';
import { EquipDefinition } from './EquipDefinition';
import { EquipInfoEvent, EquipOffEvent, EquipOnEvent } from './EquipEvents';
import { equipNote } from './equipDots';
import { EquipInfoCommand } from './pushCommands';

/** The equipment of heroes: four places each, and everything that improves a piece. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_EQUIP]: {
      load: () => import('./EquipModule').then((m) => m.EquipModule),
      fun: Fun.equipment,
    },
  },
  panels: {
    EquipChoosePanel: () => import('./EquipChoosePanel').then((m) => m.EquipChoosePanel),
  },
  rewardKinds: {
    // Random attributes arrive as `entry.attributes`, but a piece carries them as `rdmAttr`, so
    // they are set under that name.
    equip: (entry) =>
      Object.assign(counted(EquipDefinition.instance.getVo(entry.id), entry), { rdmAttr: entry.attributes }),
  },
  logParameters: {
    23(id) {
      const { title, name } = EquipDefinition.instance.row(id);
      return title ? `[${title}]${name}` : name;
    },
  },
  commands: [
    [EquipInfoEvent, EquipInfoCommand],
    [EquipOnEvent, EquipOnCommand],
    [EquipOffEvent, EquipOffCommand],
  ],
  heroPages: { [HeroTab.equipment]: () => import('./EquipPanel').then((m) => m.EquipPanel) },
  heroDots: [[HeroTab.equipment, equipNote]],
  keepers: {
    equip: {
      count: (id) => EquipData.instance.getEquipNum(id),
      // New pieces arrive with `EquipInfoEvent`.
      change: ({ pid, number }) => {
        // Any count other than 0 is ignored here.
        if (Number(number) === 0) EquipData.instance.delEquip(Number(pid));
      },
    },
  },
  savedSettings: {
    [Setting.equipmentFodder](qualities) {
      // '1;3' becomes ['1', '3'], so the qualities are kept as strings.
      EquipData.instance.saveValue = qualities.split(';');
    },
  },
  beginnings: [() => EquipData.instance.startNoteWatch()],
};
