/*
 * Gathers what the realm brings to the game in one record: its window and end popup, its
 * controller and opening query, the commands for its change events, its battle type, its chat link
 * and its dot in the hub. The window and the popup come through dynamic imports, so their code is
 * fetched when a loader runs. The controller, the commands and the battle are imported statically
 * and exist before that.
 */
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { MiJingController } from './MiJingController';
import { MiJingData } from './MiJingData';
import {
  MiJingChangeEvent,
  MiJingChangeEvent1,
  MiJingChangeEvent2,
  MiJingChangeEvent3,
  MiJingChangeEvent4,
  MiJingEvent1,
  MiJingZhdEvent,
} from './MiJingEvents';
import {
  MiJingChangeCommand,
  MiJingChangeCommand1,
  MiJingChangeCommand2,
  MiJingChangeCommand3,
  MiJingChangeCommand4,
} from './pushCommands';
import { realmBattle } from './realmBattle';

/** The secret realm (`MiJing…`): a run over the map of a chapter. Heroes keep their wounds, and friends can help. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_COPY]: {
      fun: Fun.secretRealm,
      // `import()` yields the whole module, so `then` picks the class out of it.
      load: () => import('./MiJingModule').then((m) => m.MiJingModule),
    },
  },
  panels: {
    MiJingEndTip: () => import('./MiJingEndTip').then((m) => m.MiJingEndTip),
  },
  controllers: [MiJingController],
  queries: [{ gate: Fun.secretRealm, ask: () => dispatch(new MiJingEvent1()) }],
  commands: [
    [MiJingChangeEvent, MiJingChangeCommand],
    [MiJingChangeEvent1, MiJingChangeCommand1],
    [MiJingChangeEvent2, MiJingChangeCommand2],
    [MiJingChangeEvent3, MiJingChangeCommand3],
    [MiJingChangeEvent4, MiJingChangeCommand4],
  ],
  battles: { [WarType.TYPE24]: realmBattle },
  chatLinks: {
    realm: {
      // `Number` turns text such as "2" into 2. A field that is absent would become NaN.
      join({ sendPid, stage, hard }) {
        dispatch(new MiJingZhdEvent({ id: Number(sendPid), stage: Number(stage), hard: Number(hard) }));
      },
    },
  },
  // The dot shows while no run is under way.
  dots: [['hub.realm', () => FunVo.isOpen(Fun.secretRealm) && MiJingData.instance.startNum === 0]],
};
