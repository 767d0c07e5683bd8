/*
 * Connects jades to the rest of the program: rewards, pushes from the server, red dots, the saved
 * setting and the popups. The popups are named here and imported only when their function is
 * called, so that other code can open them by name without importing them.
 */
import type { Feature } from '../../core/features';
import { counted } from '../../core/tables/rewardKinds';
import { HeroTab } from '../../heroes/RoleData';
import { HeroJadeDefinition, type JadeInfo } from './HeroJadeDefinition';
import { JadeData } from './JadeData';
import { BagJadeInfoEvent } from './JadeEvents';
import { jadeNote } from './jadeDots';
import { BagJadeInfoCommand } from './pushCommands';
import { Setting, SettingsController } from './savedSettings';

/**
 * Adds the name and the type of a popup to the shared list, so that the compiler can check calls
 * made by name.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** Celebrates the new star of a jade. */
    JadeStarUpPanel: { show(jade: JadeInfo): void };
  }
}

/** Jades: heroes wear four of them beside their famed weapon. */
export const feature: Feature = {
  rewardKinds: {
    jade: (entry) => counted(HeroJadeDefinition.instance.getVo1(entry.id), entry),
  },
  logParameters: { 34: (id) => HeroJadeDefinition.instance.row(id).name },
  commands: [[BagJadeInfoEvent, BagJadeInfoCommand]],
  controllers: [SettingsController],
  keepers: { jade: { count: (id) => JadeData.instance.countSpare(id) } },
  heroDots: [[HeroTab.weapon, jadeNote]],
  panels: {
    JadeMessagePanel: () => import('./JadeMessagePanel').then((m) => m.JadeMessagePanel),
    JadeSetPanel: () => import('./JadeSetPanel').then((m) => m.JadeSetPanel),
    JadeStarUpPanel: () => import('./raising/JadeStarUpPanel').then((m) => m.JadeStarUpPanel),
  },
  savedSettings: {
    // Reverses the joining in JadeSetPanel: "0;2" becomes the choices "0" and "2".
    [Setting.jadeFodder](qualities) {
      JadeData.instance.saveValue = qualities.split(';');
    },
  },
};
