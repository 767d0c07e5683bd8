import { ActivityData } from '../../activity/ActivityData';
import { PaiHangData } from '../../arena/PaiHangData';
import { BossData } from '../../campaign/BossData';
import { TowerData } from '../../challenge/TowerData';
import { Constants } from '../../core/Constants';
import { FunVo } from '../../core/tables/FunVo';
import { VipData } from '../../core/time/VipData';
import { after } from '../../engine';
import { CountryData } from '../../guild/CountryData';
import { WelfareData } from '../../tasks/WelfareData';
import { ask, isAnswered } from './queries';

/** The server ignores a request that repeats within this time. */
const APART = 160;
const FIRST_SHOP = 150;

interface Query {
  event: string;
  to: string;
  args?: unknown[];
  /** Functions that must be open. */
  gates?: number[];
  /** Whether there is anything to ask for. */
  when?: () => boolean;
  before?: () => void;
  /** ms after the others, or after the shop's query before it. */
  at?: number | 'shop';
}

const runs = (activity: number) => Number(ActivityData.instance.getTime(activity)) > 0;

const shop = (activity: number, ...gates: number[]): Query => ({
  event: 'ShopInfoEvent',
  to: Constants.UI_ID_SHOP,
  args: [activity],
  gates,
  when: () => runs(activity),
  at: 'shop',
});

const tower = (kind: number): Query => ({
  event: 'TowerEvent',
  to: Constants.UI_ID_TONGQUETAI,
  args: [kind],
  gates: [27],
  at: 2000 + 370 * kind,
  before: kind === 1 ? forgetTowers : undefined,
});

const ranking = (kind: number, place: number, ...gates: number[]): Query => ({
  event: 'PaiHangRwEvent',
  to: Constants.UI_ID_RANK,
  args: [kind],
  gates: [49, ...gates],
  at: place * APART,
  before: place === 1 ? forgetRankings : undefined,
});

/** How the features learn their state when the player enters, and on each new day. */
const QUERIES: Query[] = [
  { event: 'ShiChangEvent', to: Constants.UI_ID_SHICHANG, gates: [211] },
  { event: 'ShenBingChxEvent', to: Constants.UI_ID_SHENBING },
  { event: 'JiBanYhEvent', to: Constants.UI_ID_JIBAN, args: [0], gates: [188] },
  { event: 'ShenChongEvent', to: Constants.UI_ID_SHENCHONG, gates: [88] },
  { event: 'Activity1Event', to: Constants.UI_ID_ACTIVITY, gates: [45] },
  { event: 'JiBanEvent', to: Constants.UI_ID_JIBAN, gates: [175] },
  { event: 'ShenBingEvent', to: Constants.CORE, gates: [32] },
  { event: 'TowerMainEvent', to: Constants.UI_ID_TONGQUETAI, gates: [27] },
  { event: 'LevelRewardEvent', to: Constants.UI_ID_WELFARE, gates: [59] },
  { event: 'QianDaoEvent', to: Constants.UI_ID_WELFARE, gates: [55] },
  {
    event: 'Welfare2Note6037Event',
    to: Constants.UI_ID_WELFARE,
    args: [8, []],
    gates: [55],
    when: () => WelfareData.instance.welfare2Note === 0,
  },
  { event: 'CountryEvent', to: Constants.UI_ID_COUNTRY_DATING, gates: [90] },
  { event: 'YewaiDestinyEvent', to: Constants.UI_ID_YEWAI, gates: [139] },
  {
    event: 'RecruitEvent',
    to: Constants.UI_ID_RECRUIT,
    args: [118],
    gates: [176],
    when: () => !!ActivityData.instance.actList[118],
  },
  { event: 'LianLuDzaoCchEvent1', to: Constants.UI_ID_LIANLU, gates: [31] },
  { event: 'ShopInfoEvent', to: Constants.UI_ID_SHOP, args: [1], gates: [19] },
  { event: 'HaiYuEvent', to: Constants.UI_ID_YUANZHHAIYU, gates: [173] },
  shop(30),
  shop(14, 45),
  shop(12, 45, 77),
  { event: 'MaoXianEvent', to: Constants.UI_ID_MAOXIAN, args: [false], gates: [87] },
  { event: 'FriendEvent', to: Constants.UI_ID_FRIEND, gates: [35] },
  { event: 'FriendChaXEvent', to: Constants.UI_ID_FRIEND, gates: [35] },
  { event: 'HuoDong5Event', to: Constants.UI_ID_HUODONG, gates: [42] },
  shop(17, 60),
  ...[1, 2, 3, 4].map(tower),
  { event: 'MiJingEvent1', to: Constants.UI_ID_COPY, gates: [154] },
  ranking(3, 1),
  ranking(1, 2, 202),
  ranking(2, 3, 203),
  { event: 'CrossServiceEvent', to: Constants.UI_ID_CROSSSERVICE, gates: [78] },
  { event: 'YewaiEvent', to: Constants.UI_ID_YEWAI, args: [false], gates: [38] },
  { event: 'FristRechargeEvent', to: Constants.CORE, gates: [46] },
  { event: 'TargetTaskHydEvent1', to: Constants.UI_ID_TARGET, args: [1], gates: [36] },
  { event: 'TargetOfficeInfoEvent', to: Constants.UI_ID_TARGET, gates: [33] },
  { event: 'ShareEvent', to: Constants.UI_ID_SHARE, gates: [82] },
  { event: 'Backyard6500Event', to: Constants.UI_ID_BACKYARD, gates: [194] },
  {
    event: 'CountryTrial5533Event',
    to: Constants.UI_ID_COUNTRY_DATING,
    gates: [95],
    when: () => !CountryData.instance.addGhBol,
    before() {
      CountryData.instance.HongdianQuery = true;
    },
  },
];

/** Attempts that many screens show, each with its function. */
const COUNTERS = [
  [101, 27],
  [105, 211],
  [104, 213],
  [106, 212],
  [107, 214],
  [110, 95],
  [116, 247],
  [113, 247],
] as const;

export function askAll(): void {
  if (FunVo.isOpen(22)) VipData.instance.reqNum([6]);
  const counters = COUNTERS.filter(([, gate]) => FunVo.isOpen(gate)).map(([counter]) => counter);
  if (counters.length > 0) BossData.instance.reqNum(counters);

  let nextShop = FIRST_SHOP;
  for (const { event, to, args = [], gates = [], when, before, at = 0 } of QUERIES) {
    if (!isAnswered(event) || !gates.every(FunVo.isOpen) || when?.() === false) continue;
    before?.();
    const delay = at === 'shop' ? nextShop : at;
    if (at === 'shop') nextShop += APART;
    if (delay) after(delay, () => ask(to, event, ...args));
    else ask(to, event, ...args);
  }
}

function forgetTowers(): void {
  const towers = TowerData.instance;
  towers.noteList = [];
  towers.noteList1 = [];
  towers.bolList = [];
}

function forgetRankings(): void {
  PaiHangData.instance.rewBol = {};
}
