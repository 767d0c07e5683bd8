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

/** The tab of the world boss in the window of the bosses. */
const TAB = 2;

/** The monster that a world boss is. */
export function bossOf({ monster_group }: Readonly<WorldBossVo>): UnitVo | undefined {
  return BattleVo.getBoss(String(monster_group));
}

/** The fight against the world boss; the mode is its level. */
export const worldBattle: BattleKind = {
  start() {
    // Nobody has fought yet. The first ranking may come before the field stands.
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
