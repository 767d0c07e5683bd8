import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { Fun } from '../../core/tables/Fun';
import { noticeOf } from '../../ui/prompts/notices';
import { openWindow } from '../../ui/window/openWindow';
import { DestinyData } from './DestinyData';
import { YewaiDestinyEvent } from './DestinyEvents';
import { MORE_TRIES } from './moreTries';
import { YewaiController } from './YewaiController';
import { YewaiEvent } from './YewaiEvents';

const BOARD = 3;

/** The field (`Yewai…`): mines to dig and to plunder, and the board of destiny (`Destiny…`). */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_YEWAI]: { load: () => import('./YewaiModule').then((m) => m.YewaiModule) },
  },
  panels: {
    YeiWaiOpenPanel: () => import('./YeiWaiOpenPanel').then((m) => m.YeiWaiOpenPanel),
  },
  controllers: [YewaiController],
  queries: [
    { gate: Fun.wilds, ask: () => dispatch(new YewaiEvent()) },
    { gate: Fun.destiny, ask: () => dispatch(new YewaiDestinyEvent()) },
  ],
  // Bought tries also add plunders, which the server counts.
  tries: [{ of: MORE_TRIES, gate: Fun.wilds, bought: () => dispatch(new YewaiEvent()) }],
  notices: {
    // The notice of a finished mine.
    2: noticeOf('fun_38', 1002806, Constants.UI_ID_YEWAI),
  },
  dots: [['hub.destiny', () => DestinyData.instance.hasDesnityBox()]],
  battles: {
    // The battle against a figure on the board.
    [WarType.TYPE22]: {
      start() {
        DestinyData.instance.fight();
        return [RmList.DESTINY_RESULT, {}];
      },
      back: () => openWindow(Constants.UI_ID_YEWAI, BOARD),
    },
  },
};
