/*
 * Maps the tab numbers of the timed events' window to the classes that draw them. The small
 * helpers fill in the settings that sister events share, and the table then needs only a kind and
 * a hero for each. The table is built once, when the module loads, while the shop pages look up
 * their running activity later, through a function. Its keys are the tab ids of TABS in tabs.ts,
 * not the kinds: tab 31 shows kind 130.
 */
import type { UIComponent } from '../../ui/managers/UIComponent';
import { pageOf } from '../../ui/window/pageOf';
import { TierPage } from '../offers/TierPage';
import { TimeHdAdd } from '../offers/TimeHdAdd';
import { TimeHdData } from '../TimeHdData';
import { TimeHd2 } from './exchange/TimeHd2';
import { TimeHd3, TimeHd5 } from './exchange/TimeHd5';
import { TimeHd7 } from './exchange/TimeHd7';
import { TimeHd9 } from './exchange/TimeHd9';
import { Active6 } from './packs/Active6';
import { TimeHd4 } from './packs/TimeHd4';
import { TimeHd6 } from './packs/TimeHd6';
import { TimeHd8 } from './packs/TimeHd8';
import { TimeHdAdd1 } from './packs/TimeHdAdd1';
import { TimeHd1, TimeHdAdd2 } from './packs/tiers';

/**
 * An activity number, not a kind, so tab 1 returns it directly instead of asking getBol for it.
 */
const SEASON_SHOP = 29;

const packs = (kind: number, hero: string) => pageOf(TimeHd4, { banner: 'packs', hero, kind });
const values = (kind: number, hero: string) => pageOf(TimeHd6, { banner: 'values', hero, kind });
/**
 * The number is that of the activity itself: tabs 26 and 27 pass 114 and 115, the keys under which
 * rebates.ts finds their claims, though tabs.ts lists these tabs by kinds 88 and 89.
 */
const rebate = (id: number, hero: string) => pageOf(TimeHd8, { banner: 'rebate', hero, id });
/**
 * Gives settings only, not a page, because TimeHd5, TimeHd9 and TimeHdAdd1 all share them.
 */
const shop = (kind: number, hero: string) => ({
  banner: 'exchange',
  hero,
  activity: () => TimeHdData.instance.getBol(kind),
});

/**
 * The pages of the timed events by their tabs. Events that come in several look alike; each has its kind, and a hero
 * of its own who invites to it.
 */
export const pages: Readonly<Record<number, new () => UIComponent>> = {
  0: pageOf(TierPage, TimeHd1(143, 'caocao')),
  43: pageOf(TierPage, TimeHd1(144, 'luxun')),
  1: pageOf(TimeHd3, { banner: 'season', hero: 'diaochan', activity: () => SEASON_SHOP }),
  2: TimeHd2,
  3: packs(18, 'guanyu'),
  31: packs(130, 'zhangliao'),
  32: packs(131, 'zhouyu'),
  33: packs(132, 'lvbu'),
  5: pageOf(TimeHd5, shop(136, 'zhaoyun')),
  37: pageOf(TimeHd5, shop(137, 'caoren')),
  38: pageOf(TimeHd5, shop(138, 'taishici')),
  39: pageOf(TimeHd5, shop(139, 'machao')),
  6: values(31, 'diaochan'),
  40: values(140, 'xiaoqiao'),
  41: values(141, 'zhugeliang'),
  42: values(142, 'sunce'),
  10: Active6,
  11: pageOf(TimeHdAdd, { banner: 'limited', hero: 'dongzhuo', kind: 47 }),
  13: pageOf(TierPage, TimeHdAdd2),
  14: TimeHd7,
  26: rebate(114, 'sunquan'),
  27: rebate(115, 'liubei'),
  28: pageOf(TimeHd9, shop(90, 'huanggai')),
  29: pageOf(TimeHd9, shop(91, 'lvmeng')),
};

/** Takes the place of the limited packs when none are sold. */
export const limitedExchange = pageOf(TimeHdAdd1, shop(48, 'zhouyu'));
