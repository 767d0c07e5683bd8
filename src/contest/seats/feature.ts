/*
 * Connects the fight for the seats to the rest of the game: its icon in the city, its popup, the
 * commands for the two pushed events, and its kind of battle. The entries are mostly functions
 * that read `SeatData` when called, so they follow its current state. `SeatTable` puts the
 * challenged seat in `xuanZhvo`, and the battle entry takes the rival from there.
 */
import { FormationData } from '../../battle/FormationData';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { RmList } from '../../core/net/RmList';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { openWindow } from '../../ui/window/openWindow';
import { CrossAllChaCommand1, CrossAllCommand } from './SeatController';
import { SeatData } from './SeatData';
import { CrossAllChaEvent1, CrossAllEvent } from './SeatEvents';

/**
 * Tabs count from 0, so this is the third one.
 */
const TAB = 2;

/**
 * The fight for twenty-four seats between all servers of a zone (`CrossAll…`). It is the third tab of the contest
 * across servers.
 */
export const feature: Feature = {
  icons: [
    {
      at: 'city',
      id: 3,
      name: 1004403,
      picture: 'tipBtn_json.topBtn_3',
      effect: 'glow',
      gate: Fun.crossContest,
      window: Constants.UI_ID_CROSSSERVICE,
      tab: TAB,
      // The icon needs an open function, the waiting phase with status 1, and a start that lies
      // ahead. `endTime` is 0 when the start is not known, which fails the last test.
      isThere() {
        const { endTime, isWaiting, status } = SeatData.instance;
        return FunVo.isOpen(Fun.seatBattle) && isWaiting && status === 1 && endTime > serverNow();
      },
      until: () => SeatData.instance.endTime,
    },
  ],
  panels: {
    // Loaded on demand. The key must match the name declared in `LazyPanels` in SeatController.ts.
    CrossAllChangePanel: () => import('./CrossAllChangePanel').then((m) => m.CrossAllChangePanel),
  },
  commands: [
    [CrossAllEvent, CrossAllCommand],
    [CrossAllChaEvent1, CrossAllChaCommand1],
  ],
  battles: {
    // The fight against the holder of a seat. Without a chosen seat it is the team that defends the player's own.
    [WarType.TYPE23]: {
      start: () => [RmList.CROSS_ALL_ZHANDONG, { lo: WarData.instance.warMode }],
      back: () => openWindow(Constants.UI_ID_CROSSSERVICE, TAB),
      page: () => import('../../battle/result/TeamsPage').then((m) => m.TeamsPage),
      rivalName: () => SeatData.instance.xuanZhvo?.name,
      preview() {
        const {
          name = '',
          level = 0,
          picture = 0,
          titleId = 0,
          fighting = 0,
        } = SeatData.instance.xuanZhvo ?? {};
        const rival = { name, level, pictureId: picture, titleId, fighting };
        // Without a name, the title falls back to a text and `enemy` is left out, because
        // spreading an empty name adds no keys. The heroes are copied into a new array, so changes
        // to the list do not reach `defInfo`.
        return {
          title: name || lang(1007433),
          ...(name && { enemy: { rival, heroes: [...FormationData.instance.defInfo] } }),
        };
      },
      team: {
        size: () => 5,
        // Gives the number of the challenged card, such as [5], or an empty list for the team that
        // defends the player's own seat.
        params() {
          const { xuanZhvo } = SeatData.instance;
          return xuanZhvo ? [xuanZhvo.lo] : [];
        },
        // Lets `SeatTable.tap` pass its check for a team at once, without waiting for the next
        // full state from the server.
        saved() {
          SeatData.instance.zhrBol = 1;
        },
      },
    },
  },
};
