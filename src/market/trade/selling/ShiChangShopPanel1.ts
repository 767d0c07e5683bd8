import { BagData } from '../../../bag/inventory/BagData';
import { hear, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { ShopHallDefinition } from '../../../core/tables/ShopHallDefinition';
import { lang } from '../../../core/text/lang';
import { serverNow } from '../../../core/time/serverNow';
import { SECOND } from '../../../core/time/units';
import { only } from '../../../core/util/only';
import type { Label, Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { HongDianData, RedDot } from '../../../mainscreen/HongDianData';
import { ShopController } from '../../../shop/ShopController';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { ShopInfoEvent } from '../../../shop/ShopEvents';
import { Channel, openChat } from '../../../social/chat/openChat';
import { SingleRoleData } from '../../../social/profile/SingleRoleData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { iconOf, thingsOf } from '../../../ui/cells/things';
import { countdown } from '../../../ui/countdown';
import { tint } from '../../../ui/kit';
import { logText } from '../../../ui/log/logCommands';
import { RecordEvent } from '../../../ui/log/RecordEvents';
import { onRecordTap, showRecords } from '../../../ui/records';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { MarketPopup } from '../../MarketPopup';
import { ShiChangController } from '../../ShiChangController';
import { ShiChangData } from '../../ShiChangData';
import { ShiChangDefinition } from '../../ShiChangDefinition';
import { ShiChangFxiangEvent } from '../../ShiChangEvents';
import { ShiChangShopRender2 } from './ShiChangShopRender2';
import { ShiChangShopUsePanel1 } from './ShiChangShopUsePanel1';
import { ShiChangShopPanel1Skin } from './skins';
import { goodsAt } from './wares';

const [WARES, LOG] = [1008952, 1008951];
const WAIT = 1008973;
const SALES_LOG = 211;
/** This plus the group of a stall's goods is the id of their workshop. */
const WORKSHOPS = 100;
/** Tuning values: how much a stall should sell in a day, and after how many seconds it can be shown again. */
const [TARGET, PAUSE] = [464, 487];
/** The colour of the sales once a stall has reached its target. */
const REACHED = tint.bad;

enum Tab {
  wares,
  log,
}

export interface ShiChangShopPanel1 extends Parts<typeof ShiChangShopPanel1Skin> {}

/**
 * A player's stall. It buys goods at prices that change each day. The player's own stall has a log of what others
 * sold there, and can be shown in the chat, so that more of them come.
 */
export class ShiChangShopPanel1 extends MarketPopup {
  static override readonly skin = ShiChangShopPanel1Skin;

  static get instance(): ShiChangShopPanel1 {
    return only(ShiChangShopPanel1);
  }

  private readonly market = ShiChangData.instance;
  private stall = 0;
  private tab = Tab.wares;

  constructor() {
    super();
    ShiChangController.listen();
    ShopController.listen();
    this.list.cellClass = ShiChangShopRender2;
    onSubTab(this.list0, (place) => this.turnTo(place));
    onRecordTap(this.list, (goods: ShopVo) =>
      ShiChangShopUsePanel1.instance.show(goods, this.owner, this.market.shopList),
    );
    this.btn0.on('tap', this.share, this);
    this.btn1.on('tap', () => {
      if (FunVo.checkCondition(Fun.chat)) openChat(Channel.market);
    });
    watch(this, ShopData.instance, ['update', 'changeUpdate'], this.update);
    watch(this, BagData.instance, 'update', this.update);
    hear(this, this.market, 'update', this.update);
    hear(this, this.market, 'soldUpdate', () => this.isOwn && this.ask());
    watch(this, SingleRoleData.instance, 'told', this.showOwner);
    watch(this, HongDianData.instance, 'update', this.showTabs);
    watch(this, this.market, ['sharedAt', 'shareNum'], this.showPause);
  }

  /** `ShiChangData` knows whose stall it is: see `openStall`. */
  show(stall: number): void {
    this.stall = stall;
    this.tab = Tab.wares;
    this.update();
    this.bar.scrollV = 0;
    this.open();
    this.ask();
    tutorial.did('stall.open');
  }

  private get isOwn(): boolean {
    return this.market.wanjiaPid === 0;
  }

  private get owner(): number | string {
    return this.market.wanjiaPid || (RoleData.instance.pid ?? 0);
  }

  private turnTo(tab: number): void {
    this.tab = tab;
    this.update();
    this.txt.text = '';
    this.noLog.visible = false;
    this.ask();
  }

  private ask(): void {
    dispatch(new ShopInfoEvent(this.stall, this.owner));
    if (this.tab === Tab.log) this.askLog();
  }

  private update(): void {
    const { isOwn } = this;
    const { shopList: stall } = this.market;
    this.stall ||= stall?.id ?? 0;
    this.own.visible = isOwn;
    this.other.visible = !isOwn;
    this.wares.visible = this.tab === Tab.wares;
    this.log.visible = this.tab === Tab.log;
    const goods = stall ? goodsAt(stall) : [];
    showRecords(this.list, goods, this.none);
    // Until the server has answered, it is not known whether there are goods.
    if (!stall) this.none.visible = false;
    this.lb17.text = ShopHallDefinition.instance.row(stall?.id ?? this.stall).name;
    this.lb16.text = stall?.award || '0';
    this.img3.source = shareIcon(goods[0]);
    showSales(this.lb14, stall?.quantitySold);
    showSales(this.lb9, stall?.saleNum);
    showSales(this.lb10, stall?.targetQuantitySold);
    this.showTabs();
    this.showOwner();
  }

  private showTabs(): void {
    const { isOwn, tab, market } = this;
    showSubTabs(
      this.list0,
      isOwn ? [WARES, LOG] : [WARES],
      tab,
      (place) => place === Tab.log && market.hasSold,
    );
  }

  private showOwner(): void {
    if (this.isOwn) return;
    const { level = '', nickName = '' } = SingleRoleData.instance.getsingle(this.owner);
    this.pic.show(this.owner, level);
    this.nameLb.text = nickName;
  }

  private askLog(): void {
    dispatch(
      new RecordEvent(SALES_LOG, ({ selfLog = [] }) => {
        this.txt.html = logText(selfLog);
        this.txt.height = this.area.height = this.txt.textHeight + 10;
        this.noLog.visible = !this.txt.text;
        this.logBar.scrollV = 0;
        this.readLog();
      }),
    );
  }

  /** Marks the log as read. */
  private readLog(): void {
    RoleData.instance.isTrue35 = false;
    HongDianData.instance.delHongdian(RedDot.marketLog);
    HongDianData.instance.update++;
  }

  private share(): void {
    dispatch(new ShiChangFxiangEvent({ shopId: this.stall }));
    tutorial.did('stall.share');
  }

  /** Counts down until the player can show the stall again. */
  private showPause(): void {
    const end = this.market.sharedAt && this.market.sharedAt + tuning(PAUSE) * SECOND;
    const waits = end > serverNow();
    this.gift.show(this.market.shareNum === 0 ? 'yuanbaotishi' : '');
    this.btn0.enabled = !waits;
    this.cdLb.visible = waits;
    countdown(this.cdLb, end, {
      write: (left) => lang(WAIT, Math.ceil(left / SECOND)),
      onEnd: () => this.showPause(),
    });
  }

  override back(): void {
    super.back();
    tutorial.did('stall.close');
  }
}

/**
 * The icon of the owner's share. It is paid in the second thing that the goods' workshop takes, after the raw
 * material.
 */
function shareIcon(goods: ShopVo | undefined): string {
  const workshop = ShiChangDefinition.instance.getVo1(WORKSHOPS + Number(goods?.group), 1);
  const [, paid] = thingsOf(workshop?.produce_consume);
  return paid ? iconOf(paid) : '';
}

/** Shows sales as "12/200", in red when the day's target is reached. */
function showSales(label: Label, sold = 0): void {
  const target = tuning(TARGET);
  label.runs = [
    { text: AutoUtil.getNumberStr1(sold), color: sold >= target ? REACHED : undefined },
    { text: `/${AutoUtil.getNumberStr1(target)}` },
  ];
}
