import { Channel } from '../../core/boot/Channel';
import { Main } from '../../core/boot/Main';
import { Common } from '../../core/Common';
import { whenLoaded } from '../../core/load';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { LoginData } from '../../core/net/LoginData';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { after } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { ask } from '../../ui/dialogs/ask';
import { ActivityPayEvent, type LogUpdateEvent, type PayChangeEvent, PaySureEvent } from '../ActivityEvents';
import { ownersOf } from '../owners';
import type { PayReply } from './orders';

const CANNOT_PAY = '无法充值！';
const FAILED = '充值失败!';
const BOUGHT = 100155;
/** In the Vietnamese edition, purchases are paid from a balance that the player tops up first. */
const TOP_UP_FIRST = 'Không đủ Bích Ngọc, bạn có muốn nạp thêm không?';
const THANKS = 1004621;

const float = (text: string) => panel('ErrorCode')?.addCode(0, text);
const orders = () => import('./orders');

/** Goods whose order is on its way to the phone, or was just opened there. */
const atPhone = new Set<number>();
/** ms until the phone's payment screen covers the game. The client is not told when the player leaves that screen. */
const OPENING = 2000;

/** Forgets goods that would be ordered after a top-up. */
function stopWaiting(goods: number): void {
  const shop = ShopData.instance;
  if (shop.buyId === goods) shop.buyId = 0;
}

/** Buys goods for real money: the server makes the order, and the phone app takes the money. */
export class ActivityPayCommand extends ServerCommand<ActivityPayEvent, PayReply | undefined> {
  command = RmList.ACTIVITTY_PAY;
  /**
   * Whether the player has read that the purchase failed. They may have ordered again since, so a late reply must not
   * open a second payment.
   */
  private hasFailed = false;

  override payload({ shopId, goodsId }: ActivityPayEvent) {
    return { shopId, goodsId };
  }

  override execute(event: ActivityPayEvent): void {
    const isClosed =
      (Channel.isVeskType() && Channel.isIOS) || Number(Common.config.getConfig('notPay')) === 1;
    if (isClosed) {
      float(CANNOT_PAY);
      return;
    }
    if (atPhone.has(event.goodsId) && !event.isToppedUp) return;
    ShopData.instance.buyId = 0;
    const { rmb } = ShopDefinition.instance.row(event.goodsId);
    if (!Channel.is_YN || rmb <= RoleData.instance.recharge_amount) {
      super.execute(event);
      return;
    }
    Object.assign(ShopData.instance, { buyType: event.shopId, buyId: event.goodsId });
    // If the player cancels, their next top-up must not buy these goods without asking.
    ask(TOP_UP_FIRST, { ok: () => Main.pay(), cancel: () => stopWaiting(event.goodsId) });
  }

  done(reply: PayReply | undefined, { goodsId, isToppedUp }: ActivityPayEvent): void {
    if (reply && isToppedUp && Channel.is_YN) ask(panel('ErrorCode')?.getCode(BOUGHT), { onlyOk: true });
    if (this.hasFailed) return;
    if (!reply) {
      this.refused();
      return;
    }
    atPhone.add(goodsId);
    const fail = () => {
      atPhone.delete(goodsId);
      this.refused();
    };
    const open = ({ orderOf }: Awaited<ReturnType<typeof orders>>) => {
      try {
        const order = orderOf(ShopDefinition.instance.getVo(goodsId), reply);
        if (order) Main.pay(order);
        after(order ? OPENING : 0, () => atPhone.delete(goodsId));
      } catch (error) {
        console.error(error);
        fail();
      }
    };
    whenLoaded(orders, open, fail);
  }

  override refused(): void {
    this.hasFailed = true;
    float(FAILED);
  }
}

/** After a top-up, orders the goods that the player had topped up for. */
export function buyWhatWaited(): void {
  const login = LoginData.instance;
  if (!login.isToppedUp) return;
  login.isToppedUp = false;
  const { buyId, buyType } = ShopData.instance;
  if (buyId) dispatch(new ActivityPayEvent(buyType, buyId, true));
}

/** A payment went through: informs the owners of the goods, and thanks the player. */
export class PayChangeCommand implements ICommand<PayChangeEvent> {
  execute({ data }: PayChangeEvent): void {
    const goods = ShopDefinition.instance.list[data?.goodsId ?? 0];
    if (!goods) return;
    atPhone.delete(goods.id);
    // The phone app may still ask for the goods to be ordered again.
    stopWaiting(goods.id);
    for (const owner of ownersOf(goods.shopId)) owner.paid?.(goods);
    const text = lang(THANKS, goods.name);
    ShopData.instance.thanks.push(text);
    const sure = () => hasRead(text);
    if (Channel.is_YN) sure();
    else ask(text, { onlyOk: true, ok: sure, cancel: sure });
  }
}

/**
 * Number of payments that the player has read about but the server has not confirmed yet. They are sent one after the
 * other.
 */
let unheard = 0;

/** Runs when the player has read the thanks. Several payments for the same goods share one message. */
function hasRead(text: string): void {
  const shop = ShopData.instance;
  const others = shop.thanks.filter((other) => other !== text);
  const isBusy = unheard > 0;
  unheard += shop.thanks.length - others.length;
  shop.thanks = others;
  if (!isBusy && unheard > 0) dispatch(new PaySureEvent());
}

/** Tells the server that the player has read the thanks. Otherwise it repeats them at each login. */
export class PaySureCommand extends ServerCommand<PaySureEvent> {
  command = RmList.PAY_SURE;
  override readonly goesOut = 'repeatedly';

  done(): void {
    unheard--;
    if (unheard > 0) dispatch(new PaySureEvent());
  }

  override refused(): void {
    unheard = 0;
  }
}

export class LogUpdateCommand extends ServerCommand<LogUpdateEvent> {
  command = RmList.LOG_UPDATE;

  override payload({ labelId }: LogUpdateEvent) {
    return { labelId };
  }
  done(): void {}
}
