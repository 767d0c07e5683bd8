/*
 * Plugs the arena into the game by handing over one `feature` object with its window, panel,
 * battles, counters of tries, log parameters and dots. The window and the panel are imported on
 * demand, inside functions, while the battles come from `fights` at once. Both counters of tries
 * share one callback.
 */
import { WarType } from '../battle/WarType';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { VipData } from '../ui/tries/VipData';
import { ArenaData } from './ArenaData';
import { ArenaStepDefinition } from './ArenaStepDefinition';
import { defence, FIGHTS, GRADED_FIGHTS, gradedFight, ladderFight } from './fights';

const changed = () => void ArenaData.instance.countUpdate++;
/**
 * The gate is tested first, so the tries are not read while it is closed. With 0 tries left there
 * is no dot.
 */
const canFight = () => FunVo.isOpen(Fun.arena) && VipData.instance.getLastTime(FIGHTS.vip) > 0;

const grade = (id: string) => ArenaStepDefinition.instance.row(id).name;

/** The ladder of all players. Whoever beats a better player takes their place. The graded arena is dormant. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_ARENA]: {
      fun: Fun.arena,
      load: () => import('./ArenaModule').then((m) => m.ArenaModule),
    },
  },
  panels: { ArenaUpPanel: () => import('./ArenaUpPanel').then((m) => m.ArenaUpPanel) },
  battles: {
    [WarType.TYPE6]: ladderFight,
    [WarType.TYPE7]: gradedFight,
    [WarType.TYPE30]: defence,
  },
  tries: [
    { of: FIGHTS, gate: Fun.arena, changed },
    { of: GRADED_FIGHTS, changed },
  ],
  logParameters: { 12: grade, 14: grade },
  dots: [
    ['city.arena', canFight],
    ['pvp.arena', canFight],
  ],
};
