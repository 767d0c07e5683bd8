/*
 * Plugs the campaign into the main program through one record of windows, panels, commands, icons
 * and battles. Events are paired with the commands that write them into YtTianxiaData, and the
 * icon reads that same instance for its red dot. The window and the two popups are imported on
 * demand, so their code loads only when something asks for it.
 */
import { TimeHdData } from '../../activity/TimeHdData';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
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
import { YtTianxiaGzhDefinition, YtTianxiaMainDefinition } from './YtTianxiaDefinition';
import {
  YtTianxiaChangeEvent,
  YtTianxiaChangeEvent1,
  YtTianxiaChangeEvent2,
  YtTianxiaNPCEvent,
  YtTianxiaRwChangeEvent,
} from './YtTianxiaEvents';

/** The activity that is a season of the campaign. */
const SEASON = { kind: 282, gate: Fun.realm };
/** With this many waiting incomes, the icon has a red dot. */
const MANY = 4;
/**
 * This holds a function, not an answer. The icon calls it anew in waits, so the dot follows the
 * counter of attacks.
 */
const canAttack = hasTries(Fun.realm, ATTACKS);

/** The realm campaign (`YtTianxia…`). Cities fall to all players, who then take the posts in them from one another. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_YITONGTIANX]: {
      fun: Fun.realm,
      load: () => import('./YtTianxiaModule').then((m) => m.YtTianxiaModule),
    },
  },
  panels: {
    // The keys of panels have to match the names in LazyPanels, because withPanel finds a popup by
    // that name.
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
  activities: [{ kind: SEASON.kind, gone: () => YtTianxiaData.instance.closeCities() }],
  logParameters: {
    // Besides returning the city's title, this keeps the raw id on the log line.
    16(city, line) {
      line.city = city;
      return YtTianxiaMainDefinition.instance.row(city).title;
    },
    19: (post) => YtTianxiaGzhDefinition.instance.row(post).official_name,
  },
  tries: [{ of: ATTACKS, gate: Fun.realm }],
  icons: [
    {
      at: 'city',
      id: 5,
      name: 1004405,
      picture: 'tipBtn_json.topBtn_5',
      effect: 'glow',
      gate: Fun.realm,
      window: Constants.UI_ID_YITONGTIANX,
      tab() {
        // Runs as a side effect when the icon asks for its tab. The way back from a battle calls
        // openWindow directly, with a city, and so does not pass through here.
        YtTianxiaData.instance.lookAtMiddle();
        return 0;
      },
      isThere: () => TimeHdData.instance.isOn(SEASON),
      // Either reason is enough. With no attacks left, 3 waiting incomes give no dot and 4 do.
      waits: () => canAttack() || YtTianxiaData.instance.gzhRwBol >= MANY,
      until: () => TimeHdData.instance.endOf(SEASON),
    },
  ],
  battles: realmBattles,
};
