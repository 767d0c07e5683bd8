/**
 * The ids that name screens. One id stands for a screen, for the resource group that is loaded before it,
 * for the dispatcher that its feature listens on, and for the target of jump links in the data tables.
 */
export class Constants {
  /**
   * Dispatchers that belong to no single feature: one for frames from the server, one for events that cross features.
   */
  static readonly COMMON = 'common';
  /**
   * Event names such as `'core.UpdateEvent'` in `CoreEvents.ts` begin with this text, and
   * `'common.SocketDataProcessEvent'` with the one above. They are separate string literals, so
   * the compiler does not notice if only one of them is changed.
   */
  static readonly CORE = 'core';

  /**
   * Ids are text, not numbers. Even `'0'` is truthy in JavaScript, so a plain truth test does not
   * tell this id from that of a real scene; compare with the constant.
   */
  static readonly SCENE_ID_NULL = '0';
  static readonly SCENE_ID_LOGIN = '1';
  static readonly SCENE_ID_MAIN = '2';
  static readonly SCENE_ID_WAR = '3';
  static readonly SCENE_ID_CREATE_ROLE = '4';
  static readonly SCENE_ID_HOME = '5';
  static readonly SCENE_ID_COUNTRY = '6';
  static readonly SCENE_ID_EVERYDAYMIJ = '7';
  static readonly SCENE_ID_PVPZHDOU = '8';

  /**
   * Ids for `Common.popUp`. Scenes have one digit, popups start at 101 and windows at 201, so no
   * id stands for two kinds of screen. The managers take any string, so the compiler accepts a
   * popup id where a window id is needed.
   */
  static readonly POP_ID_LOAD_WAR = '101';
  static readonly POP_ID_WARRESULT = '102';
  static readonly POP_ID_COUNTRY_WARRESULT = '103';

  /**
   * Ids for windows, which features open through `openWindow` and not through `Common.ui.showUI`.
   */
  static readonly UI_ID_TOP_UI = '201';
  static readonly UI_ID_BOTTOM_UI = '202';
  static readonly UI_ID_ROLE = '203';
  static readonly UI_ID_FORMATION = '204';
  static readonly UI_ID_BACKPACK = '205';
  static readonly UI_ID_TARGET = '206';
  static readonly UI_ID_BOSS = '207';
  static readonly UI_ID_EQUIP = '208';
  /**
   * The numbers have gaps, here at 209 and later at 214, 222, 228, 251 and 258. Don't work out an
   * id by counting from a neighbour.
   */
  static readonly UI_ID_COPY = '210';
  static readonly UI_ID_ARENA = '211';
  static readonly UI_ID_EMAIL = '212';
  static readonly UI_ID_VIPSHOP = '213';
  static readonly UI_ID_YITONGTIANX = '215';
  static readonly UI_ID_SHOP = '216';
  static readonly UI_ID_YEWAI = '217';
  static readonly UI_ID_RECRUIT = '218';
  static readonly UI_ID_SHENBING = '219';
  static readonly UI_ID_LIANLU = '220';
  static readonly UI_ID_LIFESTAR = '221';
  static readonly UI_ID_RANK = '223';
  static readonly UI_ID_FRIEND = '224';
  static readonly UI_ID_CHAT = '225';
  static readonly UI_ID_TONGQUETAI = '226';
  static readonly UI_ID_SINGLEROLE = '227';
  static readonly UI_ID_HDZAIXIAN = '229';
  static readonly UI_ID_HDRANKING = '230';
  static readonly UI_ID_FIRST_RECHARGE = '231';
  static readonly UI_ID_ACTIVITY = '232';
  static readonly UI_ID_WELFARE = '233';
  static readonly UI_ID_HUODONG = '234';
  static readonly UI_ID_HEROAWAKEN = '235';
  static readonly UI_ID_YQDX = '236';
  static readonly UI_ID_JIPINEQUIP = '237';
  static readonly UI_ID_TUJIAN = '238';
  static readonly UI_ID_BAOWU = '239';
  static readonly UI_ID_CROSSSERVICE = '240';
  static readonly UI_ID_SHENMISHOP = '241';
  static readonly UI_ID_SHARE = '242';
  static readonly UI_ID_GONGGAO = '243';
  static readonly UI_ID_MAOXIAN = '244';
  static readonly UI_ID_SHENCHONG = '245';
  static readonly UI_ID_REDZHUANBEI = '246';
  static readonly UI_ID_TIMEHUODONG = '247';
  /**
   * The skins of this window spell the number out in resource names such as `248_json.won` and
   * `248_map_jpg`. Those names don't follow the constant, so a new value here would leave them
   * behind.
   */
  static readonly UI_ID_COUNTRY_WAR = '248';
  static readonly UI_ID_COUNTRY_SHOP = '249';
  static readonly UI_ID_COUNTRY_DATING = '250';
  static readonly UI_ID_COUNTRY_TRIAL = '252';
  static readonly UI_ID_HUODONGADD = '253';
  static readonly UI_ID_GOODLUCK = '254';
  static readonly UI_ID_SUMMERHDONG = '255';
  static readonly UI_ID_CHINAHUODONG = '256';
  static readonly UI_ID_GUAJI = '257';
  static readonly UI_ID_TIMETASK = '259';
  static readonly UI_ID_YEARSHOU = '260';
  static readonly UI_ID_JIERIHD = '261';
  static readonly UI_ID_VESKERHB = '262';
  static readonly UI_ID_MIJING = '263';
  static readonly UI_ID_TIMELIBAO = '264';
  static readonly UI_ID_FRISTZHD = '265';
  static readonly UI_ID_ROLE_ALL = '266';
  static readonly UI_ID_YUANZHHAIYU = '267';
  static readonly UI_ID_JIBAN = '268';
  static readonly UI_ID_BATTLE = '269';
  static readonly UI_ID_MONIZHD = '270';
  static readonly UI_ID_BACKYARD = '271';
  static readonly UI_ID_KAIFUHUODONG = '272';
  static readonly UI_ID_SHICHANG = '273';
  /**
   * The highest id so far. A new one must differ from every value above: two constants with the
   * same text would compile, but a lookup by id could not tell the screens apart.
   */
  static readonly UI_ID_LIMITHUODONG = '274';
}
