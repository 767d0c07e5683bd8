/*
 * Ties the numbers that the server sends to typed events. `PUSHES` holds the rows, `PushEventId`
 * is derived from their second column, and `pushEvent` accepts nothing but such an id, so a new
 * push needs its row here before an event class built on it will compile. `as const` carries this
 * check: without it the ids would lose their literal types, and a misspelt id would pass. Numbers
 * may share an id: 1003 to 1006 all become `core.LoginErrorEvent`, and `LoginErrorCommand` tells
 * them apart by `data.command`.
 */
import { Constants } from '../Constants';
import { mvcEvent } from '../mvc/MvcEvent';

/**
 * These fill the first column of the table and choose the dispatcher for an event. The prefix of
 * an event's id does not tell it: 1313 goes to `UI_ID_BATTLE` although its id begins with `core.`,
 * while 1107 goes to `CORE` with an id that begins with `war.`. So when a listener moves to
 * another dispatcher, its row must change too. The values are read once, when this module is first
 * loaded, so `Constants` must be filled by then.
 */
const {
  CORE,
  UI_ID_SHENBING,
  SCENE_ID_WAR,
  UI_ID_BATTLE,
  UI_ID_ARENA,
  UI_ID_FRIEND,
  UI_ID_ACTIVITY,
  UI_ID_SHARE,
  UI_ID_YEWAI,
  UI_ID_SHICHANG,
} = Constants;

/**
 * Every push of the game server by its number: the dispatcher on which its feature listens, the event that it
 * becomes, and for some a delay in ms. A push is dropped if its feature is missing, or if the window whose
 * controller listens for it has never been opened.
 */
export const PUSHES = {
  1003: [CORE, 'core.LoginErrorEvent'],
  1004: [CORE, 'core.LoginErrorEvent'],
  1005: [CORE, 'core.LoginErrorEvent'],
  1006: [CORE, 'core.LoginErrorEvent'],
  1017: [CORE, 'VerifiedOutEvent'],
  1018: [CORE, 'core.MvcDatasEvent'],
  1019: [CORE, 'core.BagErrorChangeEvent'],
  1021: [UI_ID_SHENBING, 'Gem1021Event', 5000],
  1100: [SCENE_ID_WAR, 'WarUpdateEvent1'],
  1101: [SCENE_ID_WAR, 'WarUpdateEvent'],
  1102: [SCENE_ID_WAR, 'WarEndEvent'],
  1107: [CORE, 'war.MoniZhdChangeEvent'],
  1218: [CORE, 'core.SinglePfEvent'],
  1220: [CORE, 'core.HeroInfoEvent2'],
  1304: [CORE, 'core.OffLineRewardEvent'],
  1313: [UI_ID_BATTLE, 'core.StrongHoldChangeEvent'],
  1315: [CORE, 'core.OffLineExpEvent'],
  1316: [CORE, 'core.BattleChangeEvent'],
  1406: [CORE, 'core.GuajRewardEvent'],
  1407: [CORE, 'core.GuajZhdEvent'],
  1809: [SCENE_ID_WAR, 'BossPaiHInfoEvent'],
  1818: [CORE, 'war.BossFriendChangeEvent'],
  1821: [CORE, 'war.BossFjChangeEvent1'],
  1823: [CORE, 'war.BossFjChangeEvent'],
  1826: [CORE, 'war.BossZhdChangeEvent'],
  2304: [CORE, 'war.ShopUpdateInfoEvent'],
  2506: [UI_ID_ARENA, 'core.ArenaUpChangeEvent'],
  2800: [CORE, 'core.YtTianxiaChangeEvent'],
  2801: [CORE, 'core.YtTianxiaChangeEvent1'],
  2805: [CORE, 'core.YtTianxiaRWChangeEvent'],
  2808: [CORE, 'core.YtTianxiaNPCEvent'],
  2811: [CORE, 'core.YtTianxiaChangeEvent2'],
  3907: [UI_ID_FRIEND, 'core.Friend80Event'],
  4302: [CORE, 'core.ActiveChangeEvent'],
  4307: [UI_ID_ACTIVITY, 'core.PayChangeEvent'],
  4310: [CORE, 'core.ActiveDelEvent'],
  4910: [CORE, 'core.CrossStateChangeEvent'],
  5052: [CORE, 'core.CrossAllEvent'],
  5057: [CORE, 'core.CrossAllChaEvent1'],
  5103: [UI_ID_SHARE, 'core.ShareChangeEvent'],
  5525: [CORE, 'war.CountryGhGgChangeEvent'],
  5610: [CORE, 'core.CountryWarSeqChangeEvent'],
  5611: [CORE, 'core.CountryWarStateChangeEvent'],
  6000: [CORE, 'core.BagChangeEvent'],
  6001: [CORE, 'core.BagInfoEvent'],
  6002: [CORE, 'core.HeroInfoEvent'],
  6003: [CORE, 'core.EquipInfoEvent'],
  6006: [CORE, 'core.HongDianEvent'],
  6008: [UI_ID_YEWAI, 'core.YewaiTuiSEvent'],
  6009: [CORE, 'core.LifeStarChangeEvent'],
  6010: [CORE, 'core.TargetTaskChangeEvent'],
  6011: [CORE, 'core.LiaoTianSingleEvent'],
  6012: [CORE, 'core.LiaoTianWordXXEvent'],
  6013: [CORE, 'core.LiaoTianXTEvent'],
  6014: [CORE, 'core.IconInfoEvent'],
  6016: [CORE, 'core.LiaoTianAnyEvent'],
  6018: [CORE, 'core.GongGaoChangeEvent'],
  6019: [CORE, 'core.MaoXianChangeEvent'],
  6020: [CORE, 'core.ShenChongBagEvent'],
  6021: [CORE, 'core.HaiYuEventTuiSEvent'],
  6024: [CORE, 'core.GoodsChangeEvent'],
  6025: [CORE, 'core.ActiveChangeEvent2'],
  6028: [CORE, 'core.TimeHdChangeEvent'],
  6029: [CORE, 'core.YearShouChangeEvent'],
  6030: [CORE, 'core.YearShouChangeEvent1'],
  6031: [CORE, 'core.JieRiHdChangeEvent'],
  6032: [CORE, 'core.JieRiHdChangeEvent1'],
  6033: [CORE, 'core.LiaoTianGhEvent'],
  6034: [CORE, 'core.HeroInfoEvent1'],
  6035: [CORE, 'core.LiaoTianShchEvent'],
  6036: [CORE, 'core.BagJadeInfoEvent'],
  6038: [CORE, 'core.BagGemInfoEvent'],
  6313: [CORE, 'war.HaiYuFriendChangeEvent'],
  6315: [CORE, 'war.HaiYuRwChangeEvent'],
  6316: [CORE, 'war.HaiYuFriendChangeEvent1'],
  6319: [CORE, 'war.HaiYuFriendChangeEvent2'],
  6413: [CORE, 'war.JiBanchargeEvent'],
  6421: [CORE, 'war.JiBanchargeEvent1'],
  6903: [UI_ID_SHICHANG, 'ShiChangGame6903Event'],
  6913: [UI_ID_SHICHANG, 'ShiChangGame6913Event'],
  7003: [CORE, 'war.TimetaskWanChEvent'],
  7004: [CORE, 'core.TimetaskChangeEvent'],
  7018: [CORE, 'core.MiJingChangeEvent'],
  7019: [CORE, 'core.MiJingChangeEvent1'],
  7020: [CORE, 'core.MiJingChangeEvent2'],
  7028: [CORE, 'FristZhdppEvent1'],
  7042: [CORE, 'core.FristZhdChangeEvent'],
  7044: [CORE, 'core.FristZhdChangeEvent1'],
  7045: [CORE, 'FristZhdppEvent2'],
  7047: [CORE, 'core.MiJingChangeEvent3'],
  7048: [CORE, 'core.MiJingChangeEvent4'],
} as const;

/** The ids of the events that pushes become. */
export type PushEventId = (typeof PUSHES)[keyof typeof PUSHES][1];

/**
 * The base of a push's event class; `data` is what the server sent.
 *
 *     export class BagInfoEvent extends pushEvent<BagEntry[]>('core.BagInfoEvent') {}
 */
export function pushEvent<T>(id: PushEventId) {
  // `undefined` in the type makes handlers check for a push without data first, as
  // `VerifiedOutCommand` does with `if (!data) return`. `T` cannot be inferred from the id, so the
  // caller names it, and nothing here compares it with the data at run time. The id is passed on
  // as it stands and must match its row letter for letter: `core.BagInfoEvent` belongs to row
  // 6001.
  return mvcEvent<T | undefined>(id);
}
