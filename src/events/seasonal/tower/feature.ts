/*
 * Registers the tower with the game: its window, its battle, the pages for floors and shop, and
 * the handlers of its activity. The window and the floors page are imported only when their
 * functions are called. The handlers write into ChinaHdData, where the pages and the shop's total
 * read.
 */
import { exchange } from '../../../activity/offers/kinds';
import { WarType } from '../../../battle/WarType';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { Fun } from '../../../core/tables/Fun';
import { lang } from '../../../core/text/lang';
import { chooseHowMany } from '../../../shop/buying';
import { AutoUtil } from '../../../ui/AutoUtil';
import { keptIn } from '../../../ui/keepers';
import { tint } from '../../../ui/kit';
import { openWindow } from '../../../ui/window/openWindow';
import { ChinaHdData, EVENT } from './ChinaHdData';
import { towerBattle } from './towerBattle';

const window = Constants.UI_ID_CHINAHUODONG;
/**
 * The battle returns to tab 0 by its plain number, so these values can't be changed here alone.
 */
const [FLOORS, SHOP] = [0, 1];
const [HELD, MORE] = [1005822, 1005825];
/** Both pages stay after the event, so that the player can see the final ranking and spend the remaining coins. */
const kept = () => true;

/** The holiday tower: a card and then a battle for each floor, and a shop for the coins won there. */
export const feature: Feature = {
  windows: {
    [window]: { fun: Fun.holidayTower, load: () => import('./ChinaHdModule').then((m) => m.ChinaHdModule) },
  },
  battles: { [WarType.TYPE21]: towerBattle },
  hubPages: [
    {
      window,
      tab: FLOORS,
      runs: [{ ...EVENT, gate: Fun.holidayTower }],
      name: 1005800,
      icon: '256_json.256_6',
      background: '256_bg_jpg',
      flag: 'isTrue14',
      kept,
      page: () => import('./ChinaHdPanel').then((m) => m.ChinaHdPanel),
    },
    exchange({
      window,
      tab: SHOP,
      runs: [{ ...EVENT, gate: Fun.holidayShop }],
      name: 1005801,
      icon: '256_json.256_7',
      hero: 'diaochan',
      cells: 'tiles',
      buy: chooseHowMany,
      kept,
      stays: true,
      total: () => [
        { text: `${lang(HELD)} ` },
        { text: AutoUtil.getNumberStr(ChinaHdData.instance.hd_gold1), color: tint.gold },
      ],
      source: {
        label: MORE,
        go: () => openWindow(window, FLOORS),
        // Follows isOn, unlike kept: the floors page remains after the event, but no coins can be
        // won there.
        leads: () => ChinaHdData.instance.isOn,
      },
    }),
  ],
  activities: [
    {
      ...EVENT,
      // Level 0 hides the floors until the server sends the new one, so that progress from an
      // earlier run is not shown.
      begins() {
        ChinaHdData.instance.level = 0;
      },
      changed({ num }) {
        // An update without num leaves the coins alone. The check is against undefined because 0
        // is a valid amount.
        if (num !== undefined) ChinaHdData.instance.hd_gold1 = num;
      },
    },
  ],
  keepers: { hd_gold1: keptIn(() => ChinaHdData.instance, 'hd_gold1') },
};
