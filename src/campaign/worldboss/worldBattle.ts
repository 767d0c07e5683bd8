import type { BattleKind } from '../../battle/BattleKindVo';
import { WarData } from '../../battle/WarData';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import type { UnitVo } from '../../core/tables/UnitVo';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { BattleVo } from '../BattleDefinition';
import { BossData } from '../BossData';
import { WorldBossDefinition, type WorldBossVo } from './WorldBossDefinition';

/** Tab of the world boss in the window with the bosses. */
const TAB = 2;

/** The monster of a world boss. */
export function bossOf({ monster_group }: Readonly<WorldBossVo>): UnitVo | undefined {
  return BattleVo.getBoss(String(monster_group));
}

/** The battle against the world boss. Its `mode` is the boss's level. */
export const worldBattle: BattleKind = {
  start() {
    // Clears the last ranking here, because the first new one may come before the battle's screen is there.
    BossData.instance.bossList = [];
    return [RmList.WAR_WORLDBOSS, {}];
  },

  preview() {
    const row = WorldBossDefinition.instance.row(WarData.instance.warMode);
    const boss = bossOf(row);
    if (!boss) return { title: '' };
    return { title: boss.name, map: row.map_pic, enemy: { boss }, rewards: thingsOf(row.reward) };
  },

  back: () => openWindow(Constants.UI_ID_BOSS, TAB),
};
