import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { Data, watched } from '../../core/mvc/Data';
import { panel, withPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { only } from '../../core/util/only';
import { VeskerData } from '../../events/seasonal/redPackets/VeskerData';
import { YtTianxiaData } from '../../expedition/realm/YtTianxiaData';
import { ShenMiShopData } from '../../shop/ShenMiShopData';

declare module '../../core/panels' {
  interface LazyPanels {
    HDZaiXianPanel: { show(): void };
  }
}

type Order = Readonly<Partial<Record<number, number>>>;

/** What an icon's status says; `gone` only takes it away. */
export enum IconStatus {
  gone = -1,
  shown = 0,
  dotted = 1,
}

/** An icon that shows at present. */
export class TopVo {
  /** The places of the icons, one table a row. */
  static readonly sortObj: Order = {
    ...{ 0: 0, 1: 1, 3: 3, 4: 4, 5: 5, 11: 6, 8: 7 },
    ...{ 2: 100, 6: 101, 7: 102, 9: 103, 10: 104 },
  };
  static readonly sortObj1: Order = {
    ...{ 2: 2, 3: 3, 4: 4, 5: 5, 7: 7, 9: 8, 8: 9, 10: 10, 11: 11 },
    ...{ 12: 12, 13: 13, 14: 14, 15: 15, 16: 16, 17: 17, 1: 1111 },
  };
  static readonly sortObj2: Order = { 1: 1, 2: 2, 3: 3, 4: 4, 5: 5 };
  static readonly sortObj3: Order = { 4: 1, 2: 2, 1: 3, 3: 4, 5: 5 };

  constructor(
    readonly id: number,
    /** The row. */
    readonly idx: number,
    public status: number,
  ) {}
}

/** Each counter keeps a row in order. */
const ROWS = {
  listUpdate: ['list', TopVo.sortObj],
  listUpdate1: ['list1', TopVo.sortObj1],
  listUpdate2: ['list2', TopVo.sortObj2],
  listUpdate3: ['list3', TopVo.sortObj3],
  listUpdate4: ['list3', TopVo.sortObj3],
} as const;

/** The icons of events and features that come and go, in rows. */
export class TopIconData extends Data {
  static get instance(): TopIconData {
    return only(TopIconData);
  }

  /** The home city's row. */
  readonly list: TopVo[] = [];
  /** Its second row stays empty. */
  readonly list1: TopVo[] = [];
  readonly list2: TopVo[] = [];
  /** The column of events on the main screen. */
  readonly list3: TopVo[] = [];

  @watched listUpdate = 0;
  @watched listUpdate1 = 0;
  @watched listUpdate2 = 0;
  /** An icon came or went in the column. */
  @watched listUpdate3 = 0;
  /** One of its red dots was set. */
  @watched listUpdate4 = 0;

  override changeValue(name: string, field: string, value: unknown): void {
    const [row, order] = ROWS[name as keyof typeof ROWS];
    this[row].sort((a, b) => (order[a.id] ?? 0) - (order[b.id] ?? 0));
    super.changeValue(name, field, value);
  }

  addIcon(id: number, status: number = IconStatus.shown): void {
    if (put(this.list, 0, id, status)) this.listUpdate++;
  }

  addIcon1(_id: number, _status: number = IconStatus.shown): void {}

  addIcon2(id: number, status: number = IconStatus.shown): void {
    if (put(this.list2, 2, id, status)) this.listUpdate2++;
  }

  addIcon3(id: number, status: number = IconStatus.shown): void {
    const change = put(this.list3, 3, id, status);
    if (change === 'status') this.listUpdate4++;
    else if (change) this.listUpdate3++;
  }

  /** An icon of the home city's row was tapped; the others are for the rows in their order. */
  onTap(icon?: TopVo): void {
    open(WAYS[0], icon);
  }
  onTap1(icon?: TopVo): void {
    open(WAYS[1], icon);
  }
  onTap2(icon?: TopVo): void {
    open(WAYS[2], icon);
  }
  onTap3(icon?: TopVo): void {
    open(WAYS[3], icon);
  }
}

function put(row: TopVo[], idx: number, id: number, status: number): 'row' | 'status' | undefined {
  const at = row.findIndex((icon) => icon.id === id);
  const icon = row[at];
  if (!icon && status === IconStatus.gone) return undefined;
  if (!icon) row.push(new TopVo(id, idx, status));
  else if (status === IconStatus.gone) row.splice(at, 1);
  else {
    icon.status = status;
    return 'status';
  }
  return 'row';
}

interface Way {
  /** The function that must be open. */
  gate?: number;
  open(): void;
}

function open(ways: Ways | undefined, icon: TopVo | undefined): void {
  const way = icon && ways?.[icon.id];
  if (way && FunVo.checkCondition(way.gate ?? 0)) way.open();
}

/** The way to a window, on one of its tabs. */
function to(id: string, tab: number | (() => number), gate?: number): Way {
  return {
    gate,
    open: () => panel('GuideManager')?.show(`1,${id},${typeof tab === 'number' ? tab : tab()}`),
  };
}

/** The same for windows that keep their tab to themselves. */
function openFirstTab(id: string, window: { anNiu: number }): void {
  window.anNiu = 0;
  Common.ui.showUI(id);
}

function specialShop(): number {
  const shop = ShenMiShopData.instance;
  if (shop.getBol1()) return 11;
  return shop.getBol() ? 10 : 7;
}

function realmFromItsGate(): number {
  YtTianxiaData.instance.lookAtMiddle();
  return 0;
}

type Ways = Partial<Record<number, Way>>;

const WAYS: Ways[] = [
  {
    0: { open: () => withPanel('HDZaiXianPanel', (panel) => panel.show()) },
    1: to(Constants.UI_ID_RANK, 0, Fun.rankings),
    2: to(Constants.UI_ID_BOSS, 2, Fun.worldBoss),
    3: to(Constants.UI_ID_CROSSSERVICE, 2, Fun.crossContest),
    4: to(Constants.UI_ID_FRISTZHD, 0),
    5: to(Constants.UI_ID_YITONGTIANX, realmFromItsGate, Fun.realm),
    6: to(Constants.UI_ID_SHARE, 2, Fun.microClient),
    8: to(Constants.UI_ID_SHARE, 1, Fun.follow),
    9: to(Constants.UI_ID_SHARE, 3, Fun.realName),
    10: to(Constants.UI_ID_SHENMISHOP, specialShop),
  },
  {
    3: to(Constants.UI_ID_HDRANKING, 0, Fun.rankingEvents),
    7: to(Constants.UI_ID_JIPINEQUIP, 0),
    8: to(Constants.UI_ID_BOSS, 2, Fun.worldBoss),
    9: to(Constants.UI_ID_REDZHUANBEI, 0),
    11: to(Constants.UI_ID_SUMMERHDONG, 0),
    12: to(Constants.UI_ID_CHINAHUODONG, 0),
    13: to(Constants.UI_ID_YEARSHOU, 0),
    14: to(Constants.UI_ID_JIERIHD, 0),
    15: { open: () => openFirstTab(Constants.UI_ID_VESKERHB, VeskerData.instance) },
    16: to(Constants.UI_ID_TIMELIBAO, 0),
  },
  {
    1: to(Constants.UI_ID_TUJIAN, 0),
    2: to(Constants.UI_ID_HUODONGADD, 0),
    3: to(Constants.UI_ID_TARGET, 1, Fun.onlineRewards),
    4: to(Constants.UI_ID_TIMETASK, 0, Fun.timedTasks),
    5: to(Constants.UI_ID_CROSSSERVICE, 2, Fun.crossContest),
  },
  {
    1: { gate: Fun.firstTopUp, open: () => Common.ui.showUI(Constants.UI_ID_FIRST_RECHARGE) },
    2: to(Constants.UI_ID_KAIFUHUODONG, 0, Fun.opening),
    3: to(Constants.UI_ID_LIMITHUODONG, 0),
    4: to(Constants.UI_ID_WELFARE, 0, Fun.signIn),
  },
];
