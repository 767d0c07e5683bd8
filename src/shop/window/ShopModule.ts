/*
 * Shows the shops for in-game currencies in one window, with tabs, sub-tabs and a grid of goods.
 * `tab` and `page` pick a shop out of `TABS`, and the getter `shop` turns them into the record
 * that the drawing code reads. Opening a shop draws what `ShopData` already holds and asks the
 * server; an `update` event then draws the shop again. So `show` can run many times during one
 * visit and must not undo what the player has done, such as scrolling.
 */
import { everySecond, hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { hasPanel, withPanel } from '../../core/panels';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { ItemType, ItemVo } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import type { Parts } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { AutoUtil } from '../../ui/AutoUtil';
import { iconOf, thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { holdingOf } from '../../ui/holdings';
import { pointBelow } from '../../ui/moreBelow';
import { onRecordTap } from '../../ui/records';
import { VipPowerDefinition } from '../../ui/tries/VipPowerDefinition';
import { showWayToGet } from '../../ui/window/currency';
import { Module } from '../../ui/window/Module';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { TabRender } from '../../ui/window/TabRender';
import { askShop } from '../askShop';
import { chooseHowMany, lacksVip } from '../buying';
import { GoodsCell } from '../GoodsCell';
import { OFFER_SHOP, ShopData } from '../ShopData';
import type { ShopVo } from '../ShopDefinition';
import { ShopUpdateInfoEvent1 } from '../ShopEvents';
import { showGoods } from '../showGoods';
import { ShopModuleSkin } from './skins';

/**
 * One shop: `txt` is the text id of its sub-tab, `currency` the item code of its wallet, and `fun`
 * the feature that unlocks it. Without `fun`, the number 0 is checked instead.
 */
interface Shop {
  id: number;
  txt: number;
  currency: string;
  fun?: number;
}

/** The tabs of the window, with the shops on each and the shopkeeper. */
const TABS: readonly { txt: number; fun: number; keeper: string; shops: readonly Shop[] }[] = [
  {
    txt: 1002701,
    fun: Fun.shop,
    keeper: 'shopmc2',
    shops: [
      { id: OFFER_SHOP, txt: 1002751, currency: 'gold' },
      { id: 1, txt: 1002750, currency: 'gold' },
    ],
  },
  {
    txt: 1002702,
    fun: Fun.recruitShop,
    keeper: 'shopmc1',
    shops: [
      { id: 124, txt: 1002760, currency: 'friendly', fun: Fun.friendShop },
      { id: 125, txt: 1002761, currency: 'gongxun', fun: Fun.meritShop },
      { id: 8, txt: 1002762, currency: 'hero_point', fun: Fun.recruitShop },
    ],
  },
  {
    txt: 1002703,
    fun: Fun.skinShop,
    keeper: 'shopmc3',
    shops: [{ id: 126, txt: 1002703, currency: 'skin_ticket' }],
  },
];
/**
 * The place of the skin shop in `TABS`, so it must follow when tabs are moved.
 */
const SKINS_TAB = 2;
const FRAGMENTS = 'skin_ticket_s';

/** Text id for the shopkeepers' lines. There are two lines, which alternate each minute. */
const NOTES = 1002722;

/** The grid of goods: number of columns, and height of a row. */
const COLUMNS = 4;
const ROW = 214;

/**
 * The row of `VipPowerDefinition` with the number of free refreshes, used when the server's reply
 * gives no total.
 */
const REFRESHES = 15;
const REFRESH_PRICES = 448;

export interface ShopModule extends Parts<typeof ShopModuleSkin> {}

/** The window of the shops for in-game currencies. */
export class ShopModule extends Module {
  static override readonly skin = ShopModuleSkin;

  protected override background = 'room_market_jpg';

  /** The tab that `page` belongs to. Undefined while the window opens. */
  private pagedTab: number | undefined;

  constructor() {
    super();
    this.dataList = TABS.map(({ txt, fun }, idx) => ({ idx, txt, fun }));
    this.topUi.title.source = 'wz_json.22';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = GoodsCell;
    pointBelow(this.bar);
    onSubTab(this.pages, (place) => this.turnPage(place));
    onRecordTap(this.list, this.open, this);
    this.btn.on('tap', () => showWayToGet(this.shop.currency));
    this.btn0.on('tap', () => showWayToGet(FRAGMENTS));
    this.btn1.on('tap', () => {
      dispatch(new ShopUpdateInfoEvent1(OFFER_SHOP));
    });

    const shops = ShopData.instance;
    hear(this, shops, 'update', this.show);
    hear(this, shops, 'changeUpdate', () => this.list.refresh());
    hear(this, shops, 'noteShopId', () => {
      // The player is looking at this shop already.
      if (shops.noteShopId === this.shop.id) shops.noteShopId = 0;
      else this.showDots();
    });
    watch(this, HongDianData.instance, 'update', this.showWallets);
    everySecond(this, this.showNote);
  }

  private get shops(): readonly Shop[] {
    return (TABS[this.tab] ?? TABS[0]!).shops;
  }

  /**
   * A page that the tab lacks falls back to its first shop: page 2 exists on the second tab but
   * not on the others.
   */
  private get shop(): Shop {
    return this.shops[this.page] ?? this.shops[0]!;
  }

  /**
   * Forgets the tab of the last visit, so that `showPanel` keeps the page that the window was
   * opened with.
   */
  override create(): void {
    this.pagedTab = undefined;
    super.create();
  }

  /**
   * Goods that never turned up would otherwise move the grid on a later visit.
   */
  override hide(): void {
    ShopData.instance.sought = '';
    super.hide();
  }

  override showPanel(): void {
    const { shops } = this;
    // When the player switches to another tab, its first shop opens.
    const page = [undefined, this.tab].includes(this.pagedTab) ? this.page : 0;
    // Set only after the comparison above, which would otherwise never see a change of tab.
    this.pagedTab = this.tab;
    // A page beyond the last shop counts as locked. The first open shop replaces a locked one:
    // with shop 124 locked, tab 1 opens page 1. If all are locked, `findIndex` gives -1, which
    // becomes page 0.
    const isOpen = (shop: Shop | undefined) => !!shop && FunVo.isOpen(shop.fun ?? 0);
    this.page = isOpen(shops[page]) ? page : Math.max(0, shops.findIndex(isOpen));
    this.keeper.show(TABS[this.tab]!.keeper);
    this.showNote();
    this.showShop();
  }

  private turnPage(page: number): void {
    if (!FunVo.checkCondition(this.shops[page]?.fun ?? 0)) return;
    this.page = page;
    this.showShop();
  }

  private showShop(): void {
    const shops = ShopData.instance;
    if (shops.noteShopId === this.shop.id) shops.noteShopId = 0;
    // `show` may scroll to sought goods, so the grid goes to the top before it, not afterwards.
    this.bar.scrollV = 0;
    this.show();
    askShop(this.shop.id);
  }

  private show(): void {
    const { id } = this.shop;
    const reply = ShopData.instance.replyOf(id);
    showGoods(this.list, id, this.none);
    this.showSought();
    this.fragments.visible = this.tab === SKINS_TAB;
    this.goodGroup.visible = id === OFFER_SHOP;
    this.timeLb.visible = this.tab === 1 && !!reply?.nextAutoResetTime;
    // The reply gives seconds, and the countdown takes milliseconds. When the time is up, the shop
    // is asked for anew.
    countdown(this.timeLb, (reply?.nextAutoResetTime ?? 0) * 1000, {
      before: 1002715,
      onEnd: () => askShop(id),
    });
    this.showRefreshPrice();
    this.showWallets();
    this.showDots();
  }

  /** Scrolls to the goods that the player was sent here for. */
  private showSought(): void {
    const { sought } = ShopData.instance;
    const isSought = ({ reward }: ShopVo) => thingsOf(reward).some(({ name }) => name.startsWith(sought));
    const place = sought ? ShopData.instance.goodsOf(this.shop.id).findIndex(isSought) : -1;
    // The goods may not have arrived yet. `sought` is then kept, and the next `show` tries again.
    if (place < 0) return;
    // Cleared at the first hit, so later updates leave the player's scrolling alone.
    ShopData.instance.sought = '';
    // With four columns, place 9 is in row 2, so the grid scrolls by 428.
    this.bar.scrollV = ROW * Math.floor(place / COLUMNS);
  }

  /**
   * Subtracts the free refreshes from those used. With 3 free, 1 used gives -2, shown as 2 left
   * and no price; 3 used gives 0, the first price. Beyond the end of the list, the last price
   * stays.
   */
  private showRefreshPrice(): void {
    const { resetNum = 0, resetTotalNum = 0 } = ShopData.instance.replyOf(OFFER_SHOP) ?? {};
    const paid = resetNum - (resetTotalNum || VipPowerDefinition.instance.row(REFRESHES).base_num);
    const prices = tuningText(REFRESH_PRICES).split(';');
    this.img2.visible = this.countLb1.visible = paid >= 0;
    this.countLb1.text = prices[Math.min(Math.max(0, paid), prices.length - 1)];
    this.countLb2.text = paid < 0 ? lang(1002716, -paid) : '';
  }

  private showWallets(): void {
    const wallets = [
      [this.shop.currency, this.countPic, this.countLb],
      [FRAGMENTS, this.countPic0, this.countLb0],
    ] as const;
    for (const [code, icon, count] of wallets) {
      const [wallet] = thingsOf(`[${code}:0:1]`);
      if (!wallet) continue;
      icon.source = iconOf(wallet);
      count.text = AutoUtil.getNumberStr(holdingOf(wallet));
    }
  }

  private showNote(): void {
    this.note.text = lang(NOTES + this.tab + (Math.floor(serverNow() / MINUTE) % 2));
  }

  /** Marks the shop with new goods, and its tab. */
  private showDots(): void {
    const { noteShopId } = ShopData.instance;
    for (const tab of this.tabList.cellsOf(TabRender))
      tab.show(!!TABS[tab.idx]?.shops.some(({ id }) => id === noteShopId));
    // A tab with a single shop needs no sub-tabs, so it gets no names.
    const names = this.shops.length > 1 ? this.shops.map(({ txt }) => txt) : [];
    showSubTabs(this.pages, names, this.page, (place) => this.shops[place]?.id === noteShopId);
  }

  /**
   * Hero skins go to their preview where that panel exists. Other goods, and skins without the
   * panel, go to the choice of a number.
   */
  private open(goods: ShopVo): void {
    if (ShopData.instance.left(goods) <= 0 || lacksVip(goods)) return;
    const [thing] = thingsOf(goods.reward);
    const isSkin = thing instanceof ItemVo && thing.lbtype === ItemType.heroSkin;
    if (isSkin && hasPanel('RolePfPanel1')) withPanel('RolePfPanel1', (preview) => preview.show(goods, 1));
    else chooseHowMany(goods);
  }
}
