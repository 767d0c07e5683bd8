import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { RedDot } from '../../mainscreen/HongDianData';
import { duelBattle } from './duelBattle';
import { YqdxData } from './YqdxData';

/**
 * Duels (`Yqdx…`): one chapter a day, with six stages. Heroes who have lost all waves can be caught, and persuaded in
 * the prison.
 */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_YQDX]: { fun: Fun.duels, load: () => import('./YqdxModule').then((m) => m.YqdxModule) },
  },
  battles: { [WarType.TYPE12]: duelBattle },
  dots: [['hub.duels', () => FunVo.isOpen(Fun.duels) && YqdxData.instance.canNote]],
  // A new day ends the chance to catch heroes.
  resets: [() => YqdxData.instance.note({ canNote1: false })],
  onRedDot: {
    [RedDot.duelCapture]: () => YqdxData.instance.note({ canNote1: true }),
    [RedDot.duelPrison]: () => YqdxData.instance.note({ canNote2: true }),
  },
};
