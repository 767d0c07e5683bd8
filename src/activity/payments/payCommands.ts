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
/** The Vietnamese edition is paid from what the player has topped up before. */
const TOP_UP_FIRST = 'Không đủ Bích Ngọc, bạn có muốn nạp thêm không?';
const THANKS = 1004621;

const float = (text: string) => panel('ErrorCode')?.addCode(0, text);
const orders = () => import('./orders');

/** Goods whose order is on its way to the phone, or there. */
const atPhone = new Set<number>();
/** By then its own screen covers the game. Nobody tells when the player leaves that. */
const OPENING = 2000;

/** These goods are not to be ordered by themselves any more. */
function stopWaiting(goods: number): void {
  const shop = ShopData.instance;
  if (shop.buyId === goods) shop.buyId = 0;
}

/** Buys goods for real money: the server makes the order, and the phone app takes the money. */
export class ActivityPayCommand extends ServerCommand<ActivityPayEvent, PayReply | undefined> {
  command = RmList.ACTIVITTY_PAY;
  /** The player has read that it failed, and may have ordered anew: a late answer opens no second payment. */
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
    // The next top-up is for something else then, and takes no money without a question.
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

/** The player has topped up for something: orders it, now that the server answers. */
export function buyWhatWaited(): void {
  const login = LoginData.instance;
  if (!login.isToppedUp) return;
  login.isToppedUp = false;
  const { buyId, buyType } = ShopData.instance;
  if (buyId) dispatch(new ActivityPayEvent(buyType, buyId, true));
}

/** The money has come: whoever sold the goods asks for his new state, and the player is thanked. */
export class PayChangeCommand implements ICommand<PayChangeEvent> {
  execute({ data }: PayChangeEvent): void {
    const goods = ShopDefinition.instance.list[data?.goodsId ?? 0];
    if (!goods) return;
    atPhone.delete(goods.id);
    // The app may still ask for it to be ordered again.
    stopWaiting(goods.id);
    for (const owner of ownersOf(goods.shopId)) owner.paid?.(goods);
    const text = lang(THANKS, goods.name);
    ShopData.instance.thanks.push(text);
    const sure = () => hasRead(text);
    if (Channel.is_YN) sure();
    else ask(text, { onlyOk: true, ok: sure, cancel: sure });
  }
}

/** How many payments the server has still to hear of, one after the other, that the player knows of them. */
let unheard = 0;

/** Who has paid for several of the same reads it once. */
function hasRead(text: string): void {
  const shop = ShopData.instance;
  const others = shop.thanks.filter((other) => other !== text);
  const isBusy = unheard > 0;
  unheard += shop.thanks.length - others.length;
  shop.thanks = others;
  if (!isBusy && unheard > 0) dispatch(new PaySureEvent());
}

/** Until then the server repeats the thanks at each login. */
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
