/*
 * Connects the sea to the rest of the game through one table of windows, pushes, news and chat
 * links. The window and the panels are loaded on demand, while the controller and the push
 * commands are imported at once. Invitations arrive as island news or as chat links, and both ways
 * end in `join`, which sends the request. `Fun.islands` gates the window, the building, the first
 * query and joining.
 */
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { RoleData } from '../../heroes/RoleData';
import { islandOf } from '../../social/chat/ChatLine';
import { noticeOf } from '../../ui/prompts/notices';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { HaiYuController } from './HaiYuController';
import { HaiYuData } from './HaiYuData';
import { HaiYuWfDefinition } from './HaiYuDefinition';
import {
  HaiYuEvent,
  HaiYuEventTuiSEvent,
  HaiYuFriendChangeEvent,
  HaiYuFriendChangeEvent1,
  HaiYuFriendChangeEvent2,
  HaiYuFriendEvent1,
  HaiYuRwChangeEvent,
} from './HaiYuEvents';
import {
  HaiYuEventTuiSCommand,
  HaiYuFriendChangeCommand,
  HaiYuFriendChangeCommand1,
  HaiYuFriendChangeCommand2,
  HaiYuRwChangeCommand,
  IslandNews,
} from './pushCommands';
import { seaBattle } from './seaBattle';

const OWN_INVITATION = 100353;
const [ISLAND, INVITES, REWARDED] = [1008146, 1008147, 1008149];

/**
 * Reads the level from the island table, so news and chat links need only the island's id.
 */
const levelOf = (islandId: number) => HaiYuWfDefinition.instance.row(islandId).island_level;

/** Joins another player's shared island, if the function is open. */
function join(inPid: number, islandId: number, pointId: number): void {
  // Both kinds of invitation pass this check. If it fails, no request is sent.
  if (FunVo.checkCondition(Fun.islands)) dispatch(new HaiYuFriendEvent1({ inPid, islandId, pointId }));
}

/** The sea (`HaiYu…`): islands that the player's heroes explore, some of them together with other players. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_YUANZHHAIYU]: {
      fun: Fun.islands,
      // The dynamic import keeps the window's code out of the way until `load` is called.
      load: () => import('./HaiYuModule').then((m) => m.HaiYuModule),
    },
  },
  panels: {
    HaiYuJduPanel: () => import('./islands/HaiYuJduPanel').then((m) => m.HaiYuJduPanel),
    HaiYuEvent1Panel: () => import('./HaiYuEvent1Panel').then((m) => m.HaiYuEvent1Panel),
  },
  buildings: {
    haiyu: { gate: Fun.islands, window: Constants.UI_ID_YUANZHHAIYU },
  },
  controllers: [HaiYuController],
  queries: [{ gate: Fun.islands, ask: () => dispatch(new HaiYuEvent()) }],
  commands: [
    [HaiYuEventTuiSEvent, HaiYuEventTuiSCommand],
    [HaiYuFriendChangeEvent, HaiYuFriendChangeCommand],
    [HaiYuRwChangeEvent, HaiYuRwChangeCommand],
    [HaiYuFriendChangeEvent1, HaiYuFriendChangeCommand1],
    [HaiYuFriendChangeEvent2, HaiYuFriendChangeCommand2],
  ],
  battles: { [WarType.TYPE29]: seaBattle },
  dots: [['city.haiyu', () => FunVo.isOpen(Fun.islands) && HaiYuData.instance.getNote()]],
  notices: {
    // The notice of an event at sea.
    5: noticeOf('fun_173', 1006431, Constants.UI_ID_YUANZHHAIYU),
  },
  islandNews: {
    [IslandNews.invitation]: {
      icon: 'tipBtn_json.fun_173',
      text: ({ id, name }) => `${lang(INVITES, name)}（${lang(ISLAND, levelOf(id))}）`,
      // `join` takes the owner first, then the island and its place. All three are numbers, so the
      // type check wouldn't notice if two of them were swapped.
      go({ id, pid, pos }) {
        join(pid, id, pos);
        return undefined;
      },
    },
    [IslandNews.reward]: {
      icon: 'tipBtn_json.fun_173',
      text: ({ id }) => lang(REWARDED, levelOf(id)),
      // Nothing is left to claim at sea, so a tap leads to the mail window.
      go() {
        openWindow(Constants.UI_ID_EMAIL);
        return undefined;
      },
    },
  },
  chatLinks: {
    island: {
      level: levelOf,
      join(line) {
        // Without a `pid` in the line, its sender counts as the owner: a `sendPid` of "42" gives
        // 42. The default replaces only `undefined`, so a `pid` of 0 would stay 0.
        const { sendPid, pid = Number(sendPid) } = line;
        // Compared as numbers, because an id may come as a string. Players who tap their own
        // invitation get a message, and no request is sent. Otherwise `islandOf` supplies the
        // island's id and place, in the order that `join` expects.
        if (pid === Number(RoleData.instance.pid)) ErrorCode.addCode(OWN_INVITATION);
        else join(pid, ...islandOf(line));
      },
    },
  },
};
