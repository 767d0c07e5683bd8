/*
 * Registers the war with the rest of the game: its window, the handlers for two pushes, a red dot,
 * the way back from its battles and a notice. Most entries are functions, so the state of the war
 * is read when the game asks for it and not when this object is built.
 */
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CountryData } from '../../guild/CountryData';
import { noticeOf } from '../../ui/prompts/notices';
import { openWindow } from '../../ui/window/openWindow';
import { CountryWarData } from './CountryWarData';
import { CountryWarSeqChangeEvent, CountryWarStateChangeEvent } from './CountryWarEvents';
import { CountryWarSeqChangeCommand, CountryWarStateChangeCommand } from './warPushes';

/** The war between servers (`CountryWar…`). Each day is a round, and its fights show in the evening. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_COUNTRY_WAR]: {
      fun: Fun.serverWar,
      // The dynamic import keeps the window's code out of the first load until the window is
      // needed.
      load: () => import('./CountryWarModule').then((m) => m.CountryWarModule),
    },
  },
  commands: [
    [CountryWarSeqChangeEvent, CountryWarSeqChangeCommand],
    [CountryWarStateChangeEvent, CountryWarStateChangeCommand],
  ],
  dots: [
    [
      'city.siege',
      () => {
        const war = CountryWarData.instance;
        // The way there leads through the guild's hall.
        const isInHall = !CountryData.instance.addGhBol;
        // The guild hall and the open feature are both required. After that, either a possible
        // sign-up or likes to give is enough.
        return isInHall && FunVo.isOpen(Fun.serverWar) && (war.canSignUp() || war.hasLikes());
      },
    ],
  ],
  battles: {
    [WarType.TYPE15]: { back: () => openWindow(Constants.UI_ID_COUNTRY_WAR) },
  },
  notices: {
    // The notice that the fights begin.
    6: {
      ...noticeOf('fun_92', 1006573, Constants.UI_ID_COUNTRY_WAR),
      // Stands after the spread, so it takes the place of any `go` that `noticeOf` returns. The
      // scene is changed first and the window is opened after it.
      go() {
        Common.scene.showScene(Constants.SCENE_ID_COUNTRY);
        openWindow(Constants.UI_ID_COUNTRY_WAR);
        return undefined;
      },
    },
  },
};
