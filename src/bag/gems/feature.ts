/*
 * Connects the gems to the rest of the program: rewards, the server's push, counting, red dots,
 * panels and saved settings. Apart from the command pair, the entries are functions, so `GemData`
 * and the tables are first used when one of them is called, not when this module loads.
 */
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { counted } from '../../core/tables/rewardKinds';
import { Setting } from '../../gear/jades/savedSettings';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroTab } from '../../heroes/RoleData';
import { EquipjewelDefinition } from './EquipjewelDefinition';
import { GemData } from './GemData';
import { BagGemInfoEvent } from './GemEvents';
import { BagGemInfoCommand } from './pushCommands';

/** Gems: heroes wear them in four holes, and three equal ones merge into a better one. */
export const feature: Feature = {
  rewardKinds: {
    gem: (entry) => counted(EquipjewelDefinition.instance.getVoById(entry.id), entry),
  },
  commands: [[BagGemInfoEvent, BagGemInfoCommand]],
  keepers: { gem: { count: (id) => GemData.instance.getGemNum(id, 2) } },
  dots: [['bar.bag', () => GemData.instance.setNote2()]],
  heroDots: [
    [
      HeroTab.equipment,
      (hero) =>
        FunVo.isOpen(Fun.gems) && RoleAllData.instance.getBol1(hero) && GemData.instance.setNoteAll(hero.id),
    ],
  ],
  panels: {
    // The panels are imported on demand, so their code stays out of the start of the program.
    // `then` takes the class out of the loaded module.
    GemPanel: () => import('./GemPanel').then((m) => m.GemPanel),
    GemChangePanel: () => import('./GemChangePanel').then((m) => m.GemChangePanel),
    GemMessagePanel: () => import('./GemMessagePanel').then((m) => m.GemMessagePanel),
  },
  savedSettings: {
    // `Number` lets the saved value be text: "2" is stored as 2.
    [Setting.gemOrder](order) {
      GemData.instance.sortIdx = Number(order);
    },
    [Setting.mergeLevel](level) {
      GemData.instance.saveLv = Number(level);
    },
  },
};
