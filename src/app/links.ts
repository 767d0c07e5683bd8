/*
 * Prepares the data of a window before a jump link shows it, so that it opens on the right hero,
 * boss or tab. The table is keyed by window id. Handlers that return 'done' have shown their
 * window themselves; those that return undefined have only set the state and open nothing here.
 */
import { SingleRoleData } from '../arena/SingleRoleData';
import { BattleData } from '../campaign/BattleData';
import { BossData } from '../campaign/BossData';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { panel } from '../core/panels';
import { ShenChongData } from '../gear/ShenChongData';
import { ShenChongDefinition } from '../gear/ShenChongDefinition';
import { RoleAllData } from '../heroes/RoleAllData';
import { RoleData } from '../heroes/RoleData';
import { LiaoTianData } from '../social/chat/LiaoTianData';
import { WelfareData } from '../tasks/WelfareData';
import type { screens } from '../ui/managers/screens';
import { Module } from '../ui/window/Module';

/** Jump links that choose more than a tab, or a tab in a way of their own. */
export const LINKS: typeof screens.links = {
  [Constants.UI_ID_ROLE]() {
    const heroes = RoleAllData.instance;
    // The first hero after sorting becomes the chosen one; with no heroes, vo becomes undefined.
    heroes.vo = heroes.getHeros(0).sort(heroes.sort)[0];
    return undefined;
  },
  [Constants.UI_ID_SHENCHONG]() {
    // Without any group, anNiu2 falls back to 0.
    const [first] = ShenChongDefinition.instance.getGroup();
    Object.assign(ShenChongData.instance, { anNiu2: first?.[0] ?? 0, anNiu3: 1 });
    return undefined;
  },
  [Constants.UI_ID_BOSS]() {
    const bosses = BossData.instance;
    // An empty list leaves the earlier choice as it was.
    bosses.anNiu = bosses.typeList[0] ?? bosses.anNiu;
    return undefined;
  },
  [Constants.UI_ID_BATTLE]() {
    BattleData.instance.toId = RoleData.instance.nowChapterId;
    return undefined;
  },
  [Constants.UI_ID_WELFARE](tab) {
    // Links count tabs in their own way, so the number is translated first. It must be set before
    // showUI.
    Module.curIdx = WelfareData.instance.guideIdxArr[tab];
    Common.ui.showUI(Constants.UI_ID_WELFARE);
    return 'done';
  },
  [Constants.UI_ID_CHAT](tab) {
    LiaoTianData.instance.anNiu = tab;
    Common.ui.showUI(Constants.UI_ID_CHAT);
    return 'done';
  },
  [Constants.UI_ID_SINGLEROLE](tab) {
    // Shows the player's own record, hence his own pid, turned into a number.
    Object.assign(SingleRoleData.instance, { anNiu: tab, pid: Number(RoleData.instance.pid) });
    panel('SingleRoleModule')?.show();
    return 'done';
  },
};
