import type { BattleKind } from '../../battle/BattleKindVo';
import { WarData } from '../../battle/WarData';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { WorldBossDefinition, type WorldBossVo } from '../WorldBossDefinition';

/** The tab of the world boss in the window of the bosses. */
const TAB = 2;

/** The monster that a world boss is. */
export function bossOf({ monster_group }: Pick<WorldBossVo, 'monster_group'>): UnitVo | undefined {
  const monsters = MonsterGroupDefinition.instance.row(monster_group).getMonsters();
  return [...monsters.values()].find(({ boss_hp_line }) => boss_hp_line > 0);
}

/** The fight against the world boss; the mode is its level. */
export const worldBattle: BattleKind = {
  start: () => [RmList.WAR_WORLDBOSS, {}],

  preview() {
    const row = WorldBossDefinition.instance.row(WarData.instance.warMode);
    const boss = bossOf(row);
    if (!boss) return { title: '' };
    return { title: boss.name, map: row.map_pic, enemy: { boss }, rewards: thingsOf(row.reward) };
  },

  back: () => openWindow(Constants.UI_ID_BOSS, TAB),
};
