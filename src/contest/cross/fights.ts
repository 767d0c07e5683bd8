import type { BattleKind } from '../../battle/BattleKindVo';
import { FormationData } from '../../battle/FormationData';
import { startWar } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { openWindow } from '../../ui/window/openWindow';
import { CrossServiceData } from './CrossServiceData';

/** Counter of the daily fights in the selection. */
export const FIGHTS = { vip: 18 };

const [SELECTION, FINALS] = [0, 1];
const MAP = 11;
/** Tuning value: the number of teams, and the number of heroes in each. */
const TEAMS = 329;

const page = () => import('../../battle/result/TeamsPage').then((m) => m.TeamsPage);

/** Opens the line-up of three teams against the opponent who was found. */
export function lineUpTeams(): void {
  const [, heroes] = tuningText(TEAMS).split(',').map(Number);
  startWar(WarType.TYPE13, heroes ?? 0);
}

/** A fight of three teams against those of a player of another server. */
export const selectionFight: BattleKind = {
  start: () => [RmList.CROSS_FIGHT],
  preview() {
    const {
      name = '',
      level = 0,
      pictureId = 0,
      titleId = 0,
      fighting = 0,
    } = CrossServiceData.instance.energyInfo ?? {};
    return {
      title: name,
      map: MAP,
      enemy: {
        rival: { name, level, pictureId, titleId, fighting },
        heroes: [...FormationData.instance.defInfo],
      },
    };
  },
  team: {
    told({ fighting }) {
      const rival = CrossServiceData.instance.energyInfo;
      if (rival && fighting) rival.fighting = fighting;
    },
  },
  rivalName: () => CrossServiceData.instance.energyInfo?.name,
  page,
  back: () => openWindow(Constants.UI_ID_CROSSSERVICE, SELECTION),
};

/** A match of the finals that the player watches. */
export const finalsReplay: BattleKind = {
  page,
  back: () => openWindow(Constants.UI_ID_CROSSSERVICE, FINALS),
};
