import type { BattleKind, TeamRules } from '../battle/BattleKindVo';
import { FormationData } from '../battle/FormationData';
import { WarData } from '../battle/WarData';
import { Constants } from '../core/Constants';
import { RmList } from '../core/net/RmList';
import { lang } from '../core/text/lang';
import { openWindow } from '../ui/window/openWindow';
import { ArenaData, defendersOf } from './ArenaData';

/** So often a day, on the ladder and in the graded arena. */
export const FIGHTS = { vip: 10 };
export const GRADED_FIGHTS = { vip: 11 };
/** So many heroes fight, and defend. */
export const TEAM = 8;

const MAP = 11;
const GRADED = 1;

/** A fight for somebody's place, the mode. */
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

/** A fight for stars, with the team as it stands. */
export const gradedFight: BattleKind = {
  start: () => [RmList.ARENA_STEP_CHALLEGE, { pid: WarData.instance.warPid }],
  back: () => openWindow(Constants.UI_ID_ARENA, GRADED),
};

/** Who stands in for the player when others fight for his place. */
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
