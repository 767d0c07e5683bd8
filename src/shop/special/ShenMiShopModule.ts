import { Channel } from '../../core/boot/Channel';
import { hear } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { HubModule, type HubTab } from '../../ui/window/HubModule';
import { pageOf } from '../../ui/window/pageOf';
import { askShop } from '../askShop';
import { ShopData } from '../ShopData';
import { COIN_TAB, type GoodsList, GoodsPage } from './GoodsPage';
import { ShenMiRolePanel } from './ShenMiRolePanel';
import { ShenMiShopController } from './ShenMiShopController';
import { COIN_SHOP, ShenMiShopData } from './ShenMiShopData';
import { ShenMiShopPanel } from './ShenMiShopPanel';

const GROUP_SHOP = 24;
const TAB_SHOP = 27;
const NAMES = 1005301;
const LABELS = 1001;

const listOf = (shown: GoodsList) => () => pageOf(GoodsPage, shown);

/** A tab for one of the five groups of shop 24. Only the last group is listed, the others are reached by links. */
function groupTab(id: number, group: number): HubTab {
  return {
    id,
    label: () => lang(NAMES + id),
    icon: () => `241_json.241_a${id + 1}`,
    listed: () => id === 5 && FunVo.isOpen(Fun.rareGoods),
    page: listOf({
      shopId: GROUP_SHOP,
      begin() {
        ShenMiShopData.instance.groupId = group;
      },
      goods: () => ShopData.instance.goodsOf(GROUP_SHOP).filter((goods) => goods.group === group),
      label: () => LABELS + group,
    }),
  };
}

/** A tab of shop 27. The server decides how many there are, and the shop table has their names. */
function dailyTab(tab: number): HubTab {
  const goods = () => ShenMiShopData.instance.getlist(tab);
  return {
    id: tab + 6,
    label: () => goods()[0]?.tab_name ?? '',
    icon: () => `${goods()[0]?.tab_pic}_png`,
    listed: () => goods().length > 0,
    page: listOf({ shopId: TAB_SHOP, goods, packs: true, daily: true, label: () => goods()[0]?.label_id }),
  };
}

const TABS: readonly HubTab[] = [
  {
    id: 11,
    label: () => lang(1005330),
    icon: () => '241_json.241_a10',
    listed: () => ShenMiShopData.instance.getBol1(),
    dot: () => ShenMiShopData.instance.getBol1() && ShenMiShopData.instance.hasPoints,
    flag: 'isTrue21',
    page: () => ShenMiRolePanel,
  },
  {
    id: 10,
    label: () => lang(1005327),
    icon: () => '241_json.241_a9',
    listed: () => ShenMiShopData.instance.getBol(),
    flag: 'isTrue17',
    page: () => ShenMiShopPanel,
  },
  ...[1, 2, 3].map(dailyTab),
  groupTab(5, 5),
  {
    id: COIN_TAB,
    label: () => lang(NAMES + COIN_TAB),
    icon: () => '241_json.241_a7',
    listed: () => Channel.showGold && !Channel.is_sh,
    page: listOf({
      shopId: COIN_SHOP,
      goods: () => ShopData.instance.goodsOf(COIN_SHOP),
      packs: true,
      label: () => LABELS,
    }),
  },
  ...[0, 1, 2, 3].map((id) => groupTab(id, id + 1)),
];

/** The window of the special shops: rare goods, daily packs, and everything for dragon coins. */
export class ShenMiShopModule extends HubModule {
  protected override background = 'room_court_jpg';
  /** Shows the player's currencies at the top, because some of these shops take them. */
  protected override hasCurrencies = true;

  constructor() {
    super();
    ShenMiShopController.listen();
    this.tabs = TABS;
    this.topUi.title.source = 'wz_json.22';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    // Some tabs are listed only if their shop has goods, which is known once it has replied.
    hear(this, ShopData.instance, 'update', this.listAnew);
  }

  /** Lists the tabs again. The open tab may have moved or disappeared. */
  private listAnew(): void {
    const { length } = this.listed;
    this.listTabs();
    if (this.listed.length !== length) this.showPanel();
  }

  override create(): void {
    super.create();
    if (!ShopData.instance.replyOf(TAB_SHOP)) askShop(TAB_SHOP);
  }
}
