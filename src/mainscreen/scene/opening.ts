/*
 * Asks the server for the state of the features in one round. QUERIES is built once at load, but
 * its gates and conditions are read anew in each call of askAll, which first requests the attempt
 * counters and then takes the queries in order. A query that passes runs its hook and is sent at
 * once or after its delay. The shop queries share one running delay, so their order in the list is
 * also their order in time.
 */
import { ActivityData } from '../../activity/ActivityData';
import { PaiHangData } from '../../arena/PaiHangData';
import { BossData } from '../../campaign/BossData';
import { TowerData } from '../../challenge/TowerData';
import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { VipData } from '../../core/time/VipData';
import { after, clock } from '../../engine';
import { CountryData } from '../../guild/CountryData';
import { WelfareData } from '../../tasks/WelfareData';
import { ask, isAnswered } from './queries';

/** The server ignores a request that repeats within this time. */
const APART = 160;
/**
 * Delay in ms of the first shop query that passes; the next ones follow at 310, 470 and so on.
 */
const FIRST_SHOP = 150;

interface Query {
  event: string;
  to: string;
  args?: unknown[];
  /** Functions that must be open. */
  gates?: number[];
  /** Whether there is anything to ask for. */
  when?: () => boolean;
  /**
   * Runs when the query is accepted, ahead of any delay, not when the request leaves.
   */
  before?: () => void;
  /** ms after the others, or after the shop's query before it. */
  at?: number | 'shop';
}

/**
 * A missing time becomes NaN, which is not above 0, so such an activity counts as not running.
 */
const runs = (activity: number) => Number(ActivityData.instance.getTime(activity)) > 0;

const shop = (activity: number, ...gates: number[]): Query => ({
  event: 'ShopInfoEvent',
  to: Constants.UI_ID_SHOP,
  args: [activity],
  gates,
  // As a function this reads the activity's time in each round; a plain value would be fixed at
  // load.
  when: () => runs(activity),
  at: 'shop',
});

/**
 * Kinds 1 to 4 leave at 2370, 2740, 3110 and 3480 ms. They share one gate, so whenever they are
 * sent, kind 1 has already cleared the old lists.
 */
const tower = (kind: number): Query => ({
  event: 'TowerEvent',
  to: Constants.UI_ID_TONGQUETAI,
  args: [kind],
  gates: [Fun.tower],
  at: 2000 + 370 * kind,
  before: kind === 1 ? forgetTowers : undefined,
});

/**
 * Places 1, 2 and 3 leave at 160, 320 and 480 ms, and a closed ranking leaves its slot empty.
 * Place 1 is used without a further gate, so the old marks are cleared whenever one of the
 * rankings is asked for.
 */
const ranking = (kind: number, place: number, ...gates: number[]): Query => ({
  event: 'PaiHangRwEvent',
  to: Constants.UI_ID_RANK,
  args: [kind],
  gates: [Fun.rankings, ...gates],
  at: place * APART,
  before: place === 1 ? forgetRankings : undefined,
});

/** How the features learn their state when the player enters, and on each new day. */
const QUERIES: Query[] = [
  { event: 'ShiChangEvent', to: Constants.UI_ID_SHICHANG, gates: [Fun.market] },
  { event: 'ShenBingChxEvent', to: Constants.UI_ID_SHENBING },
  { event: 'JiBanYhEvent', to: Constants.UI_ID_JIBAN, args: [{ pid: 0 }], gates: [Fun.banquet] },
  { event: 'ShenChongEvent', to: Constants.UI_ID_SHENCHONG, gates: [Fun.petRaising] },
  { event: 'Activity1Event', to: Constants.UI_ID_ACTIVITY, gates: [Fun.sevenDays] },
  { event: 'JiBanEvent', to: Constants.UI_ID_JIBAN, gates: [Fun.bonds] },
  { event: 'ShenBingEvent', to: Constants.CORE, gates: [Fun.weapons] },
  { event: 'TowerMainEvent', to: Constants.UI_ID_TONGQUETAI, gates: [Fun.tower] },
  { event: 'LevelRewardEvent', to: Constants.UI_ID_WELFARE, gates: [Fun.levelRewards] },
  { event: 'QianDaoEvent', to: Constants.UI_ID_WELFARE, gates: [Fun.signIn] },
  {
    event: 'Welfare2Note6037Event',
    to: Constants.UI_ID_WELFARE,
    args: [8, []],
    gates: [Fun.signIn],
    when: () => WelfareData.instance.welfare2Note === 0,
  },
  { event: 'CountryEvent', to: Constants.UI_ID_COUNTRY_DATING, gates: [Fun.guild] },
  { event: 'YewaiDestinyEvent', to: Constants.UI_ID_YEWAI, gates: [Fun.destiny] },
  {
    event: 'RecruitEvent',
    to: Constants.UI_ID_RECRUIT,
    args: [{ shopHallId: 118 }],
    gates: [Fun.recruiting],
    // Looks for the same entry, 118, that the request names.
    when: () => !!ActivityData.instance.actList[118],
  },
  { event: 'LianLuDzaoCchEvent1', to: Constants.UI_ID_LIANLU, gates: [Fun.forge] },
  { event: 'ShopInfoEvent', to: Constants.UI_ID_SHOP, args: [1], gates: [Fun.shop] },
  { event: 'HaiYuEvent', to: Constants.UI_ID_YUANZHHAIYU, gates: [Fun.islands] },
  shop(30),
  shop(14, Fun.sevenDays),
  shop(12, Fun.sevenDays, Fun.monthlyCards),
  { event: 'MaoXianEvent', to: Constants.UI_ID_MAOXIAN, args: [false], gates: [Fun.pets] },
  { event: 'FriendEvent', to: Constants.UI_ID_FRIEND, gates: [Fun.friends] },
  { event: 'FriendChaXEvent', to: Constants.UI_ID_FRIEND, gates: [Fun.friends] },
  { event: 'HuoDong5Event', to: Constants.UI_ID_HUODONG, gates: [Fun.eggs] },
  shop(17, Fun.eventPacks),
  ...[1, 2, 3, 4].map(tower),
  { event: 'MiJingEvent1', to: Constants.UI_ID_COPY, gates: [Fun.secretRealm] },
  ranking(3, 1),
  ranking(1, 2, Fun.powerRanking),
  ranking(2, 3, Fun.levelRanking),
  { event: 'CrossServiceEvent', to: Constants.UI_ID_CROSSSERVICE, gates: [Fun.crossContest] },
  { event: 'YewaiEvent', to: Constants.UI_ID_YEWAI, args: [false], gates: [Fun.wilds] },
  { event: 'FristRechargeEvent', to: Constants.CORE, gates: [Fun.firstTopUp] },
  { event: 'TargetTaskHydEvent1', to: Constants.UI_ID_TARGET, args: [1], gates: [Fun.activityPoints] },
  { event: 'TargetAchieveEvent', to: Constants.UI_ID_TARGET, gates: [] },
  { event: 'TargetOfficeInfoEvent', to: Constants.UI_ID_TARGET, gates: [Fun.office] },
  { event: 'ShareEvent', to: Constants.UI_ID_SHARE, gates: [Fun.share] },
  { event: 'Backyard6500Event', to: Constants.UI_ID_BACKYARD, gates: [Fun.courtyard] },
  {
    event: 'CountryTrial5533Event',
    to: Constants.UI_ID_COUNTRY_DATING,
    gates: [Fun.guildTrial],
    when: () => !CountryData.instance.addGhBol,
    // The mark is set before the request goes out, since begin calls this ahead of ask.
    before() {
      CountryData.instance.HongdianQuery = true;
    },
  },
];

/** Attempts that many screens show, each with its function. */
const COUNTERS = [
  [101, Fun.tower],
  [105, Fun.market],
  [104, Fun.woodcutting],
  [106, Fun.lasso],
  [107, Fun.mining],
  [110, Fun.guildTrial],
  [116, Fun.fortuneCat],
  [113, Fun.fortuneCat],
] as const;

export function askAll(): void {
  if (FunVo.isOpen(Fun.worldBoss)) VipData.instance.reqNum([6]);
  const counters = COUNTERS.filter(([, gate]) => FunVo.isOpen(gate)).map(([counter]) => counter);
  // If all these functions are closed, no request is sent, rather than one with an empty list.
  if (counters.length > 0) BossData.instance.reqNum(counters);

  // Local to the call, so each round starts at 150 again.
  let nextShop = FIRST_SHOP;
  const begin = ({ event, to, args = [], gates = [], when, before, at = 0 }: Query) => {
    // An empty list of gates passes, and so does a missing condition, which gives undefined and
    // not false. A query that stops here runs no hook and uses up no shop slot.
    if (!isAnswered(event) || !gates.every(FunVo.isOpen) || when?.() === false) return;
    before?.();
    const delay = at === 'shop' ? nextShop : at;
    // If shop 30 does not run, the next shop that passes takes 150 and the one after it 310.
    if (at === 'shop') nextShop += APART;
    if (delay) after(delay, () => ask(to, event, ...args));
    else ask(to, event, ...args);
  };
  // An error in one feature must not leave the others without news.
  for (const query of QUERIES) clock.call(clock.now, () => begin(query), undefined, []);
}

/**
 * Has to stay a function declaration: tower reads this name while the module loads, when a const
 * placed here would not be set yet.
 */
function forgetTowers(): void {
  const towers = TowerData.instance;
  towers.noteList = [];
  towers.noteList1 = [];
  towers.bolList = [];
}

/**
 * Happens at least 160 ms before the first ranking request leaves, so no mark of an earlier round
 * is left by then.
 */
function forgetRankings(): void {
  PaiHangData.instance.rewBol = {};
}
