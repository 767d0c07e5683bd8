import type { BattleKind, TeamRules } from '../battle/BattleKindVo';
import { FormationData } from '../battle/FormationData';
import { WarData } from '../battle/WarData';
import { Constants } from '../core/Constants';
import { RmList } from '../core/net/RmList';
import { lang } from '../core/text/lang';
import { openWindow } from '../ui/window/openWindow';
import { ArenaData, defendersOf } from './ArenaData';

/** Counters of the daily fights, on the ladder and in the graded arena. */
export const FIGHTS = { vip: 10 };
export const GRADED_FIGHTS = { vip: 11 };
/** How many heroes fight, and how many defend. */
export const TEAM = 8;

const MAP = 11;
const GRADED = 1;

/** A fight for another player's place. The battle's `mode` is that place. */
export const ladderFight: BattleKind = {
  start() {
    const { warMode, warPid } = WarData.instance;
    return [RmList.ARENA_CHALLEGE, { rank: warMode, pid: warPid }];
  },

  preview() {
    const { rival } = ArenaData.instance;
    const { name = '', level = 0, pictureId = 0, title: titleId = 0, fighting = 0 } = rival ?? {};
    return {
      title: lang(1002345),
      map: MAP,
      ...(rival && {
        enemy: { rival: { name, level, pictureId, titleId, fighting }, heroes: defendersOf(rival) },
      }),
    };
  },

  back: () => openWindow(Constants.UI_ID_ARENA),
  page: () => import('../battle/result/RankPage').then((m) => m.RankPage),
};

/** A fight for stars. It starts without the line-up screen. */
export const gradedFight: BattleKind = {
  start: () => [RmList.ARENA_STEP_CHALLEGE, { pid: WarData.instance.warPid }],
  back: () => openWindow(Constants.UI_ID_ARENA, GRADED),
};

/** The team that defends the player's place. */
export const defence: BattleKind & { team: TeamRules } = {
  preview: () => ({ title: lang(1002344) }),
  team: {
    size: () => TEAM,
    saved() {
      ArenaData.instance.isShangzhen = 1;
      ArenaData.instance.fighting = FormationData.instance.zdl;
    },
  },
};
