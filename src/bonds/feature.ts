/*
 * Registers the bonds with the rest of the game: the window, the server requests, the red dots,
 * the two kinds of battle and a notice. It is one object of declarations, and most entries are
 * functions, so the data classes are asked when an entry is used and not when this is loaded. The
 * key `city.jiban` is listed four times, once for each reason to show a dot on that building. The
 * change of the battle count goes through `numChange`, which `JiBanPanel3` listens to.
 */
import { WarType } from '../battle/WarType';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { Fun } from '../core/tables/Fun';
import { coloured, lang } from '../core/text/lang';
import { escapeMarkup } from '../engine';
import { RoleAllData } from '../heroes/RoleAllData';
import { SingleRoleData } from '../social/profile/SingleRoleData';
import { openWindow } from '../ui/window/openWindow';
import { BanquetData, INVITATIONS } from './banquet/BanquetData';
import { JiBanchargeEvent1, JiBanYhEvent } from './banquet/BanquetEvents';
import { JiBanChangeCommand1 } from './banquet/banquetCommands';
import { bondBattle } from './battles/bondBattle';
import { JiBanChangeCommand, JiBanController } from './JiBanController';
import { BATTLES, JiBanData } from './JiBanData';
import { JiBanchargeEvent, JiBanEvent } from './JiBanEvents';
import { BondPage } from './pages';
import { StoryData } from './stories/StoryData';
import { storyBattle } from './stories/storyBattle';

/**
 * Bonds between heroes (`JiBan…`). The window opens with the garden, which leads to the banquet, the bonds and their
 * battles. Life stars have a window of their own, in `stars/`.
 */
export const feature: Feature = {
  tries: [
    // The battles are requested together with the fortune cat's draws, whose function unlocks first.
    { of: BATTLES, gate: Fun.fortuneCat, changed: () => JiBanData.instance.numChange++ },
    { of: INVITATIONS, gate: Fun.banquet },
  ],
  buildings: {
    jiban: { gate: Fun.courtyard, window: Constants.UI_ID_JIBAN },
  },
  windows: {
    [Constants.UI_ID_JIBAN]: {
      fun: [Fun.courtyard, Fun.bonds, Fun.banquet, Fun.bondBattles],
      // Imported on demand, so the window's code is not loaded until it is needed. A static import
      // of the module elsewhere would undo that.
      load: () => import('./JiBanModule').then((m) => m.JiBanModule),
    },
  },
  controllers: [JiBanController],
  queries: [
    { gate: Fun.banquet, ask: () => dispatch(new JiBanYhEvent({ pid: 0 })) },
    { gate: Fun.bonds, ask: () => dispatch(new JiBanEvent()) },
  ],
  resets: [() => StoryData.instance.beginDay()],
  panels: { JiBanPanel4: () => import('./skills/JiBanPanel4').then((m) => m.JiBanPanel4) },
  heroDots: [
    ['bonds', (hero) => RoleAllData.instance.getBol1(hero) && JiBanData.instance.jibanUpEnough(hero)],
  ],
  battles: { [WarType.TYPE26]: storyBattle, [WarType.TYPE27]: bondBattle },
  commands: [
    [JiBanchargeEvent, JiBanChangeCommand],
    [JiBanchargeEvent1, JiBanChangeCommand1],
  ],
  dots: [
    ['city.jiban', () => JiBanData.instance.getNote()],
    ['city.jiban', () => JiBanData.instance.setNote2()],
    ['city.jiban', () => JiBanData.instance.setNote3()],
    ['city.jiban', () => BanquetData.instance.setNote()],
  ],
  // The notice that a friend has given a gift at the player's banquet.
  notices: {
    11: {
      title: 1008291,
      button: 1008293,
      // The nickname is the player's own text, so it is escaped before `coloured` adds its markup.
      // Escaping the finished string instead would turn the colours into plain text.
      text({ pid }) {
        const { nickName } = SingleRoleData.instance.getsingle(pid);
        return coloured('#374e5e', `【${escapeMarkup(nickName)}】`) + coloured('#c06128', lang(1008292));
      },
      // Renames the fields to those of a face: `pictureId` becomes `sex` and `level` becomes `lv`,
      // with 0 if no level is known.
      face({ pid }) {
        const { pictureId, titleId, level = 0 } = SingleRoleData.instance.getsingle(pid);
        return { sex: pictureId, titleId, lv: level };
      },
      // Opens the window directly on the banquet page instead of the garden.
      go() {
        openWindow(Constants.UI_ID_JIBAN, BondPage.banquet);
        return undefined;
      },
    },
  },
};
