import type { BattleKind } from '../../battle/BattleKindVo';
import { enemiesOf } from '../../battle/lineup/enemies';
import { startWar } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { YqdxData } from './YqdxData';
import type { YqdxVo } from './YqdxDefinition';

const WAVE = 1006105;
const NOTE = 1006130;
/** The `show_type` of a stage whose line-up shows only the boss. */
const BOSS = 2;

/** The battle's mode is the number of the stage. */
const gk = () => WarData.instance.warMode;

/**
 * A fight on a stage of the duels. Each wave is worth a star, and the next fight begins after the last wave that was
 * won.
 */
export const duelBattle: BattleKind = {
  start: () => [RmList.YQDX_FIGHT, { gk: gk() }],

  preview() {
    const { stage, waves, first } = YqdxData.instance.fightOf(gk());
    return {
      title: stage.chapter_name,
      heading: lang(WAVE, first, waves),
      map: stage.map,
      waves,
      first,
      enemy: enemiesOf(stage.monster_group, stage.show_type !== BOSS),
      rewards: thingsOf(stage.reward),
      note: lang(NOTE),
      time: stage.time,
    };
  },

  team: { key: gk },

  back: () => openWindow(Constants.UI_ID_YQDX),
};

/** Opens the line-up for a stage of today's chapter. */
export const startDuel = ({ pre_type, gk }: YqdxVo) => startWar(WarType.TYPE12, pre_type, gk);
