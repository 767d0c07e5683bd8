import { Main } from '../../core/boot/Main';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { HuoDongData } from '../../events/panels/HuoDongData';
import type { DayFlag } from '../../heroes/RoleData';
import type { EventTab } from '../../ui/window/EventHub';
import { TimeHdData } from '../TimeHdData';

/** Backgrounds that several tabs share. */
const HALL = 'activityBg_jpg';
const TREASURY = 'activityBg3_jpg';

/** Shops that open for a time by their own number, not by their kind. */
const SHOWCASE = 30;
const SEASON_SHOP = 29;

interface Row {
  id: number;
  /** The text of its name; a number behind it tells sister events apart. */
  name: number;
  nr?: number;
  /** Its frame among the pictures of the window. */
  icon: string;
  /** The kind of event that it shows: it is listed while one runs. */
  kind?: number;
  /** The function that must be open. */
  gate?: number;
  /** Sells for real money: not where nothing of that may show. */
  paid?: boolean;
  /** Whether it is listed, where the kind alone does not say. */
  listed?(): boolean;
  flag?: DayFlag;
  background?: string;
}

const packs = { gate: Fun.directPacks, paid: true, background: HALL };
const tiers = { icon: '247_json.247_5', background: TREASURY };
const exchange = { icon: '247_json.247_6', gate: Fun.timedExchange };
const values = { icon: '247_json.247_7', gate: Fun.valuePacks, paid: true };
const wheel = { icon: '247_json.261_16a' };
const tasks = { icon: '247_json.247_n2_1', name: 1009039 };
const rebate = { icon: '247_json.247_n1_1' };
const ranking = { icon: '272_json.272_3', name: 1008804 };
const shopRuns = (id: number) => () => HuoDongData.instance.getTime(id) > 0;
const daily = { icon: '247_json.247_1', name: 1006320, gate: Fun.dailyPacks, paid: true };

/** In the order of the strip. */
const LISTED: readonly Row[] = [
  { id: 2, name: 1006302, icon: '247_json.247_3', listed: shopRuns(SHOWCASE), background: HALL },
  {
    id: 1,
    name: 1006301,
    icon: '247_json.247_2',
    listed: shopRuns(SEASON_SHOP),
    background: '247_3_bg_jpg',
  },
  { id: 0, nr: 1, kind: 143, flag: 'isTrue6', ...daily },
  { id: 43, nr: 2, kind: 144, flag: 'isTrue34', ...daily },
  { id: 3, name: 1006314, nr: 1, icon: '247_json.247_4', kind: 18, flag: 'isTrue8', ...packs },
  { id: 4, name: 1006315, nr: 1, kind: 26, gate: Fun.topUpTiers, paid: true, flag: 'isTrue5', ...tiers },
  { id: 34, name: 1006315, nr: 2, kind: 133, flag: 'isTrue5v1', ...tiers },
  { id: 35, name: 1006315, nr: 3, kind: 134, flag: 'isTrue5v2', ...tiers },
  { id: 36, name: 1006315, nr: 4, kind: 135, flag: 'isTrue5v3', ...tiers },
  { id: 5, name: 1006316, nr: 1, kind: 136, flag: 'isTrue9', ...exchange },
  { id: 37, name: 1006316, nr: 2, kind: 137, flag: 'isTrue28', ...exchange },
  { id: 38, name: 1006316, nr: 3, kind: 138, flag: 'isTrue29', ...exchange },
  { id: 39, name: 1006316, nr: 4, kind: 139, flag: 'isTrue30', ...exchange },
  { id: 6, name: 1006300, nr: 1, kind: 31, flag: 'isTrue10', ...values },
  { id: 40, name: 1006300, nr: 2, kind: 140, flag: 'isTrue31', ...values },
  { id: 41, name: 1006300, nr: 3, kind: 141, flag: 'isTrue32', ...values },
  { id: 42, name: 1006300, nr: 4, kind: 142, flag: 'isTrue33', ...values },
  { id: 7, name: 1006900, nr: 1, icon: '247_json.247_8', kind: 32, gate: Fun.luckyDraw, flag: 'isTrue11' },
  { id: 8, name: 1006321, icon: '247_json.247_9', kind: 38, gate: Fun.editionEggs, flag: 'isTrue15' },
  { id: 9, name: 1006322, icon: '247_json.247_10', kind: 39, gate: Fun.editionWheel },
  { id: 12, name: 1006900, nr: 2, icon: '247_json.247_13', kind: 27, gate: Fun.luckyDraw2, flag: 'isTrue19' },
  { id: 15, name: 1006333, kind: 57, gate: Fun.festivalWheel1, ...wheel },
  { id: 16, name: 1006334, kind: 58, gate: Fun.festivalWheel2, ...wheel },
  { id: 17, name: 1006335, kind: 59, gate: Fun.festivalWheel3, ...wheel },
  { id: 18, name: 1006336, kind: 86, gate: Fun.festivalWheel4, ...wheel },
  { id: 26, name: 1006355, kind: 88, gate: Fun.spendingRebate, ...rebate },
  { id: 27, name: 1006356, kind: 89, gate: Fun.spendingRebate2, ...rebate },
  { id: 31, name: 1006314, nr: 2, icon: '247_json.247_32', kind: 130, flag: 'isTrue25', ...packs },
  { id: 32, name: 1006314, nr: 3, icon: '247_json.247_33', kind: 131, flag: 'isTrue26', ...packs },
  { id: 33, name: 1006314, nr: 4, icon: '247_json.247_34', kind: 132, flag: 'isTrue27', ...packs },
  { id: 44, nr: 1, kind: 61, ...tasks },
  { id: 45, nr: 2, kind: 87, ...tasks },
  { id: 46, nr: 1, kind: 222, gate: Fun.recruitRanking1, ...ranking },
  { id: 47, nr: 2, kind: 223, gate: Fun.recruitRanking2, ...ranking },
];

/** Never in the strip: a link shows them while nothing of it runs. */
const BY_LINK: readonly Pick<EventTab, 'id' | 'flag' | 'background'>[] = [
  { id: 10, flag: 'isTrue13' },
  { id: 11, flag: 'isTrue18' },
  { id: 13, flag: 'isTrue20', background: 'activityBg1_jpg' },
  { id: 14, flag: 'isTrue22', background: '247_55_bg_jpg' },
  ...[19, 20, 21, 22, 23, 28, 29].map((id) => ({ id })),
  { id: 30, flag: 'isTrue24' },
];

function runs({ kind = 0, gate = 0, paid, listed }: Row): boolean {
  if (paid && !Main.showGold) return false;
  return FunVo.isOpen(gate) && (listed?.() ?? TimeHdData.instance.getBol1(kind));
}

/** All tabs of the window of the timed events. */
export const TABS: readonly EventTab[] = [
  ...LISTED.map((row) => ({
    id: row.id,
    label: () => `${lang(row.name)}${row.nr ?? ''}`,
    icon: () => row.icon,
    listed: () => runs(row),
    flag: row.flag,
    background: row.background,
  })),
  ...BY_LINK.map((row) => ({ label: () => '', icon: () => '', listed: () => false, ...row })),
];
