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
/** `show_type` of a stage whose boss alone is shown. */
const BOSS = 2;

/** The stage is the battle's mode. */
const gk = () => WarData.instance.warMode;

/** A stage of the duels. Each wave is a star, and the next fight goes on after the last one won. */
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

/** To the line-up for a stage of the chapter taken on. */
export const startDuel = ({ pre_type, gk }: YqdxVo) => startWar(WarType.TYPE12, pre_type, gk);
