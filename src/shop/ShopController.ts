import { ConfigManager } from '../core/boot/ConfigManager';
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { panel } from '../core/panels';
import { ServerClock } from '../core/time/serverNow';
import { TimeUtil } from '../core/time/TimeUtil';
import { after } from '../engine';
import { CountryEvent } from '../guild/CountryEvents';
import { GUILD_SHOP } from '../guild/shop/goods';
import { RoleData } from '../heroes/RoleData';
import { HongDianData } from '../mainscreen/HongDianData';
import { ShiChangData } from '../market/ShiChangData';
import { SingleRoleData } from '../social/profile/SingleRoleData';
import { goodsCame, type Purchased } from './goodsCame';
import { goodsIn } from './goodsSold';
import { ShopData } from './ShopData';
import {
  ShopExchangeInfoEvent,
  ShopInfoEvent,
  type ShopReply,
  type ShopUpdateInfoEvent,
  ShopUpdateInfoEvent1,
} from './ShopEvents';

const REFRESHED = 100007;
/** The shop whose reply contains the player's amount of its currency. */
const TOKEN_SHOP = 17;
/** Delay in ms until the name of a stall's owner has arrived. */
const NAME_TIME = 200;

/** Stores the reply of a shop. `owner` is the player whose market stall it is, if any. */
function takeShop(reply: ShopReply | undefined, owner: number | string = 0): void {
  if (!reply?.shopId) return;
  if (ConfigManager.instance.getConfig('showLog')) console.log('商店信息 ', reply.shopId, reply);
  const shop = ShopData.instance;
  ShiChangData.instance.takeStall(owner, reply.marketShopVo);
  if (Number(reply.shopId) === TOKEN_SHOP) shop.value = reply.value ?? 0;
  ServerClock.instance.mvcTime ||= TimeUtil.getTime();
  shop.setShop(reply, goodsIn(reply));
}

function shopChanged(): void {
  ShopData.instance.update++;
  HongDianData.instance.update++;
}

class ShopInfoCommand extends ServerQuery<ShopInfoEvent, ShopReply | undefined> {
  command = RmList.WAR_SHOP;

  override payload({ id, targetPid }: ShopInfoEvent) {
    return { shopId: id, targetPid };
  }

  done(reply: ShopReply | undefined, { targetPid }: ShopInfoEvent): void {
    if (!reply) return;
    takeShop(reply, targetPid);
    if (targetPid) SingleRoleData.instance.getsinglexx([targetPid]);
    after(targetPid ? NAME_TIME : 0, shopChanged);
  }
}

class ShopUpdateInfoCommand1 extends ServerCommand<ShopUpdateInfoEvent1, ShopReply | undefined> {
  command = RmList.WAR_SHOPUPDATE;

  override payload({ id }: ShopUpdateInfoEvent1) {
    return { shopId: id };
  }

  done(reply: ShopReply | undefined): void {
    panel('ErrorCode')?.addCode(REFRESHED);
    takeShop(reply);
    shopChanged();
  }
}

class ShopExchangeInfoCommand extends ServerCommand<ShopExchangeInfoEvent, Purchased> {
  command = RmList.WAR_SHOPEXCHANGE;
  /**
   * After a refusal, requests the shop again, because its goods may have changed. For the guild shop it requests the
   * guild, because the player may have been expelled.
   */
  override recheck = ({ shopId, targetPid }: ShopExchangeInfoEvent) =>
    shopId === GUILD_SHOP ? new CountryEvent() : new ShopInfoEvent(shopId, targetPid);
  override readonly shows = 'RecruitGetPanel';

  override payload({ shopId, goodsId, num, targetPid }: ShopExchangeInfoEvent) {
    // Reset before the purchase, so that it holds only the experience that shop 261 adds.
    RoleData.instance.zbg_add = 0;
    return { shopId, goodsId, num, targetPid };
  }

  done(reply: Purchased, event: ShopExchangeInfoEvent): void {
    goodsCame(event, reply);
    ShopData.instance.changeUpdate++;
  }
}

/** The server has sent the new goods of a shop. */
export class ShopUpdateInfoCommand implements ICommand<ShopUpdateInfoEvent> {
  execute({ data }: ShopUpdateInfoEvent): void {
    takeShop(data);
    shopChanged();
    if (data?.shopId) ShopData.instance.noteShopId = Number(data.shopId);
  }
}

/** Sends the requests of all screens that sell something. */
export class ShopController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHOP);
    this.addCommand(ShopInfoEvent, ShopInfoCommand);
    this.addCommand(ShopExchangeInfoEvent, ShopExchangeInfoCommand);
    this.addCommand(ShopUpdateInfoEvent1, ShopUpdateInfoCommand1);
  }
}
