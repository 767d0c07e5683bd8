import { Channel } from '../../core/boot/Channel';
import { closePanels } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition, FunVo } from '../../core/tables/FunVo';
import { green, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { Collection, type Parts } from '../../engine';
import { ShopData } from '../../shop/ShopData';
import { GuideManager } from '../managers/GuideManager';
import { onRecordTap } from '../records';
import { isAlive, pagesOf } from '../window/HubPageVo';
import { type FunctionTab, FunRender } from './FunRender';
import { Popup } from './Popup';
import { GetFromPanelSkin } from './skins';

/** Functions that cost real money. They are left out where the player cannot buy anything. */
const PAID: readonly number[] = [Fun.topUp, Fun.monthlyCards, Fun.firstTopUp];

/** Panels that would cover the window to which the player goes. They close first. */
const IN_THE_WAY = [
  'EquipPanel1',
  'RoleStarPanel1',
  'RoleAwakePanel',
  'JiBanPanel4',
  'JadeUpPanel',
  'ShenBingStarPanel1',
  'ShenBingJNPanel',
  'MiJingShopPanel',
  'CountryChJPanel',
  'HaiYuTshPanel1',
  'HaiYuEvent2Panel',
  'ShiChangShopPanel2',
  'ShiChangPanel',
  'ShiChangGameRankP',
  'KaifuShopPanel',
];

const CELL = 120;
const ROW = 130;
const MOST_IN_A_ROW = 4;

declare module '../../core/panels' {
  interface Panels {
    GetFromPanel: GetFromPanel;
  }
}

export interface GetFromPanel extends Parts<typeof GetFromPanelSkin> {}

/** Shows where to get a thing: a button for each place, which leads there. */
export class GetFromPanel extends Popup {
  static override readonly skin = GetFromPanelSkin;

  static get instance(): GetFromPanel {
    return only(GetFromPanel);
  }

  private readonly ways = new Collection<FunctionTab>();
  /** Height of the box with one row of buttons. */
  private readonly boxHeight = this.box.height;
  private sought = '';

  constructor() {
    super();
    onRecordTap(this.list, this.go, this);
  }

  /** `guide` lists functions, each with an optional tab and page: "71;19,1,2". */
  show(guide: string | undefined, name = ''): void {
    if (!guide) return;
    const ways = waysOf(guide);
    if (ways.length === 0) {
      this.close();
      return;
    }
    this.sought = name;
    this.ways.source = ways;
    this.list.cellClass = FunRender;
    this.list.collection = this.ways;
    this.fit(ways.length);
    this.note.html = lang(1002511, green(`${name} `));
    this.open();
  }

  /** Places the buttons in one row, or in even rows if there are too many. The popup is as high as they need. */
  private fit(count: number): void {
    const isOneRow = count <= MOST_IN_A_ROW;
    const columns = isOneRow ? count : Math.min(MOST_IN_A_ROW, Math.ceil(count / 2));
    this.list.layout = { type: 'tile', columns, gapX: 0, gapY: 0 };
    this.list.x = 320 - (columns * CELL) / 2;
    this.box.height = this.boxHeight + ROW * (Math.ceil(count / columns) - 1);
  }

  private go(way: FunctionTab): void {
    if (FunVo.checkCondition(way.id)) {
      closePanels(IN_THE_WAY);
      if (way.id === Fun.shop) ShopData.instance.sought = this.sought;
      GuideManager.show(way.guide);
    }
    this.close();
  }
}

/** Whether a way leads to an event that has ended, where there is nothing to get. */
function isOver({ id, guide }: FunVo): boolean {
  const [, window = '', tab] = guide.split(',');
  const pages = pagesOf(window).filter((page) => page.tab === Number(tab));
  return FunVo.isOpen(id) && pages.length > 0 && !pages.some(isAlive);
}

export function waysOf(guide: string): FunctionTab[] {
  const ways: FunctionTab[] = [];
  for (const entry of guide.split(';')) {
    if (!entry) continue;
    const [id, tab = 0, page = 0] = entry.split(',').map(Number);
    if (!id || (PAID.includes(id) && !Channel.showGold)) continue;
    const way = Object.assign(FunDefinition.instance.getVo(id), { idx: tab });
    if (!way.id) continue;
    const [kind, target] = way.guide.split(',');
    if (target) way.guide = `${kind},${target},${tab},${page}`;
    if (!isOver(way)) ways.push(way);
  }
  return ways;
}
