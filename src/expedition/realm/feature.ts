import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { hasTries } from '../../mainscreen/dots';
import { ATTACKS, realmBattles } from './realmBattles';
import {
  YtTianxiaChangeCommand,
  YtTianxiaChangeCommand1,
  YtTianxiaChangeCommand2,
  YtTianxiaNPCCommand,
  YtTianxiaRwChangeCommand,
} from './realmPushes';
import { YtTianxiaController } from './YtTianxiaController';
import { YtTianxiaData } from './YtTianxiaData';
import {
  YtTianxiaChangeEvent,
  YtTianxiaChangeEvent1,
  YtTianxiaChangeEvent2,
  YtTianxiaNPCEvent,
  YtTianxiaRwChangeEvent,
} from './YtTianxiaEvents';

/** So many incomes call the player. */
const MANY = 4;
const canAttack = hasTries(Fun.realm, ATTACKS);

/** The campaign for the realm (`YtTianxia…`): cities that fall to all, and posts in them that players take from one another. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_YITONGTIANX]: {
      fun: Fun.realm,
      load: () => import('./YtTianxiaModule').then((m) => m.YtTianxiaModule),
    },
  },
  panels: {
    YtTianxiaGzhPanel: () => import('./YtTianxiaGzhPanel').then((m) => m.YtTianxiaGzhPanel),
    YtTianxiaSetPanel: () => import('./YtTianxiaSetPanel').then((m) => m.YtTianxiaSetPanel),
  },
  controllers: [YtTianxiaController],
  commands: [
    [YtTianxiaChangeEvent, YtTianxiaChangeCommand],
    [YtTianxiaChangeEvent1, YtTianxiaChangeCommand1],
    [YtTianxiaChangeEvent2, YtTianxiaChangeCommand2],
    [YtTianxiaRwChangeEvent, YtTianxiaRwChangeCommand],
    [YtTianxiaNPCEvent, YtTianxiaNPCCommand],
  ],
  tries: [{ of: ATTACKS, gate: Fun.realm }],
  dots: [
    ['city.realm', () => canAttack() || (FunVo.isOpen(Fun.realm) && YtTianxiaData.instance.gzhRwBol >= MANY)],
  ],
  battles: realmBattles,
};
