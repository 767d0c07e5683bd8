import type { BattleKind } from '../battle/BattleKindVo';
import { WarData } from '../battle/WarData';
import { Constants } from '../core/Constants';
import { RmList } from '../core/net/RmList';
import { panel, withPanel } from '../core/panels';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { after } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { GuideData } from '../mainscreen/guide/GuideData';
import { TargetData } from '../tasks/TargetData';
import { screenOnTop } from '../ui/managers/onTop';
import { whenBackOn } from '../ui/popups/Popup';
import { openWindow } from '../ui/window/openWindow';
import { BattleData } from './BattleData';
import { prepareStage, stagePreview } from './fightStage';

declare module '../core/panels' {
  interface LazyPanels {
    BattleGksPanel: { show(): void };
  }
}

const ALL_CLEARED = 1759;

/** The battle for the player's present stage of the campaign. */
export const stageBattle: BattleKind = {
  start: () => [RmList.WAR_BOSS, {}],

  preview() {
    const stage = RoleData.instance.nowBattleVo;
    return stage ? stagePreview(stage) : { title: '' };
  },

  ended(won) {
    const role = RoleData.instance;
    const stage = WarData.instance.stage ?? role.nowBattleVo;
    if (!won || !stage?.follow_id) {
      role.autoFight = false;
      return;
    }
    role.passCnt = 0;
    // After a lost connection the player may be at the next stage already, so this must not count up.
    role.dungeonId = stage.id + 1;
    const target = TargetData.instance;
    target.dungeonChange = true;
    if (!role.isMaxDungeonId && role.nowChapterId === stage.chapter_id) return;
    target.areaChange = true;
    role.autoFight = false;
  },

  /** Leads to the next stage of the stronghold, to the chapter, or to the map if a new chapter begins. */
  back(_won, way) {
    const role = RoleData.instance;
    if (way === 'exit') role.autoFight = false;
    // The main screen starts the next battle by itself.
    if (!way || role.autoFight) return;
    const { stage } = WarData.instance;
    const isInChapter = role.isMaxDungeonId || stage?.chapter_id === role.nowChapterId;
    BattleData.instance.toId = isInChapter ? role.nowChapterId : 0;
    const goesOn = way === 'next' && stage?.stronghold_id === role.nowStrongHold;
    // Functions that the stage has opened are announced first.
    GuideData.instance.update++;
    const opened = () => {
      const map = screenOnTop();
      // The line-up lies over the list of stages, which lies over the chapter.
      if (goesOn) after(0, () => whenBackOn(map, toNextStage));
    };
    openWindow(Constants.UI_ID_BATTLE, 0, 0, { opened });
  },

  repeat: {
    get on() {
      return RoleData.instance.autoFight && !RoleData.instance.isMaxDungeonId;
    },
    set on(on) {
      RoleData.instance.autoFight = on;
    },
    mayChange() {
      if (!FunVo.checkCondition(Fun.autoFight)) return false;
      if (!RoleData.instance.isMaxDungeonId) return true;
      panel('ErrorCode')?.addCode(ALL_CLEARED);
      return false;
    },
  },

  experience: () => WarData.instance.stage?.exp_reward,
};

function toNextStage(): void {
  withPanel('BattleGksPanel', (panel) => {
    panel.show();
    prepareStage();
  });
}
