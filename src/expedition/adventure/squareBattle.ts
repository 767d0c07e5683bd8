/*
 * Connects a monster's square with the battle system. `fightOn` starts a war with the square's id,
 * and `squareBattle` reads that id back from `warMode`, both for the request and for the preview.
 * `prizeOf` gives the reward.
 */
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
import { type Grid, Kind, MaoXianData } from './MaoXianData';

/**
 * The tab of the pets window that opens when the player comes back from the battle.
 */
const BOARD = 0;

/** The reward for beating the monster on a square. */
export function prizeOf({ eventType }: Grid): string {
  // Without `maoVo` the rewards are empty strings, so the function does not throw.
  const {
    monster1_reward = '',
    monster2_reward = '',
    monster3_reward = '',
  } = MaoXianData.instance.maoVo ?? {};
  if (eventType === Kind.weak) return monster1_reward;
  // Every kind but weak and strong gets the third reward, so callers should pass only squares with
  // monsters.
  return eventType === Kind.strong ? monster2_reward : monster3_reward;
}

export function fightOn({ id }: Grid): void {
  startWar(WarType.TYPE14, MaoXianData.instance.maoVo?.pre_type ?? 0, id);
}

/** A fight against a strong monster of the board, or its boss. */
export const squareBattle: BattleKind = {
  start: () => [RmList.WAR_MAOXIANGEZI, { gridId: WarData.instance.warMode }],
  preview() {
    const { maoVo, mapInfo } = MaoXianData.instance;
    // The square may be absent. Then the preview has a title and a map but no enemies or rewards.
    const grid = mapInfo[WarData.instance.warMode];
    const isBoss = grid?.eventType === Kind.boss;
    return {
      title: lang(1005628, maoVo?.id) + lang(isBoss ? 1005621 : 1005649),
      map: maoVo?.map,
      ...(grid && { enemy: enemiesOf(String(grid.eventId), !isBoss), rewards: thingsOf(prizeOf(grid)) }),
    };
  },
  back: () => openWindow(Constants.UI_ID_SHENCHONG, BOARD),
};
