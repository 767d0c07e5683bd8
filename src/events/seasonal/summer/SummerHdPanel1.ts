import { ActivityData } from '../../../activity/ActivityData';
import { TimeHdData } from '../../../activity/TimeHdData';
import { startBattle } from '../../../battle/startBattle';
import { WarType } from '../../../battle/WarType';
import { everyFrame, hear, watch, whileSeen } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning, tuningText } from '../../../core/tables/ConfigDefinition';
import { GoodsDefinition } from '../../../core/tables/GoodsDefinition';
import { NO_GOLD } from '../../../core/text/errorTexts';
import { lang } from '../../../core/text/lang';
import { serverNow } from '../../../core/time/serverNow';
import { SECOND } from '../../../core/time/units';
import { clock, type Parts } from '../../../engine';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { amountOf, type Thing, thingsOf } from '../../../ui/cells/things';
import { countdown } from '../../../ui/countdown';
import { ask } from '../../../ui/dialogs/ask';
import { canPay } from '../../../ui/holdings';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { showRewards } from '../../../ui/rewards';
import { needTry, sellTries, triesText, watchTries } from '../../../ui/tries/tries';
import { type Crossing, SummerHdData } from './SummerHdData';
import { SummerKind } from './SummerHdDefinition';
import { Ask, SummerHdEvent, SummerHdRenewEvent, SummerHdRewardEvent } from './SummerHdEvents';
import { SummerHdPanel } from './SummerHdPanel';
import { SummerHdRender } from './SummerHdRender';
import { SummerHdPanel1Skin } from './skins';

const EVENT = { kind: 33 };
const ATTEMPTS = { vip: 24 };
const [TRIES, OPEN, RENEW, COOL_DOWN] = [1006907, 1006924, 1006920, 1006928];
/** Tuning value: the price of a new beach. It is either a price text or an amount of gold. */
const PRICE = 164;
/** How long the player must wait before paying for the next beach, in ms. */
const COOLS = 3000;
const GOODS = ['hd_item1', 'hd_item2', 'hd_item3', 'hd_item4', 'hd_item5'] as const;

/** An event item with the amount that the player has, even if it is 0. */
class Find extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.visible = true;
  }
}

export interface SummerHdPanel1 extends Parts<typeof SummerHdPanel1Skin> {}

/** The beach: monsters run across it in five lanes, and boxes appear for a while. */
export class SummerHdPanel1 extends UIComponent {
  static override readonly skin = SummerHdPanel1Skin;

  private readonly cells = new Map<Crossing, SummerHdRender>();
  /**
   * The server's clock runs by the second. This is its last value, and the page's time at that moment, so that the
   * beach moves smoothly in between.
   */
  private tick = { time: 0, at: 0 };

  constructor() {
    super();
    this.rewardBtn.on('tap', () => SummerHdPanel.instance.show());
    this.shuaxBtn.on('tap', this.renew, this);
    sellTries(this.addBtn, ATTEMPTS);
  }

  protected override childrenCreated(): void {
    const summer = SummerHdData.instance;
    everyFrame(this, this.move);
    whileSeen(this, SECOND, this.askForNew);
    watchTries(this, ATTEMPTS, this.showTries);
    // The server may end the event early.
    hear(this, ActivityData.instance, 'update', () => {
      if (this.shuaxBtn.enabled !== TimeHdData.instance.isOn(EVENT)) this.create();
    });
    watch(this, summer, 'update', this.show);
    watch(this, summer, GOODS, () => {
      const goods = GOODS.map((code) => GoodsDefinition.instance.getVo(code));
      showRewards(this.list, goods, Find);
    });
    hear(this, summer, 'cDupdate', this.coolDown);
  }

  override create(): void {
    this.lb0.visible = false;
    countdown(this.time, TimeHdData.instance.endOf(EVENT), {
      before: 1006923,
      days: 1004312,
      ended: 1004325,
      endedAlone: true,
      onEnd: () => this.empty(),
    });
    this.empty();
    if (this.shuaxBtn.enabled) this.askAll();
  }

  /** Clears the beach until the server has sent it. After the event it stays empty. */
  private empty(): void {
    this.shuaxBtn.enabled = this.addBtn.enabled = TimeHdData.instance.isOn(EVENT);
    SummerHdData.instance.take([]);
  }

  private askAll(): void {
    dispatch(new SummerHdEvent({ Type: Ask.all, lo: 0 }));
  }

  private showTries(): void {
    this.buyCount.text = triesText(ATTEMPTS, TRIES);
  }

  private get now(): number {
    const time = serverNow();
    if (time !== this.tick.time) this.tick = { time, at: clock.now };
    return time + Math.min(1000, clock.now - this.tick.at);
  }

  private show(): void {
    const { shown } = SummerHdData.instance;
    for (const [crossing, cell] of this.cells) {
      if (shown.includes(crossing)) continue;
      this.beach.removeChild(cell);
      this.cells.delete(crossing);
    }
    for (const crossing of shown) {
      if (this.cells.has(crossing)) continue;
      const cell = Object.assign(new SummerHdRender(), { data: crossing });
      cell.on('tap', () => this.meet(crossing));
      this.cells.set(crossing, this.beach.addChild(cell));
    }
    this.move();
  }

  /** Moves everything to its current position, and removes what has crossed. */
  private move(): void {
    const { now } = this;
    for (const [crossing, cell] of this.cells) {
      if (crossing.endTime > now) {
        cell.moveTo(now);
        continue;
      }
      this.beach.removeChild(cell);
      this.cells.delete(crossing);
      SummerHdData.instance.leave(crossing);
    }
  }

  /** Requests the whole beach if the server has laid out a new one, otherwise the lanes that wait for a monster. */
  private askForNew(): void {
    const summer = SummerHdData.instance;
    if (summer.renewsAt > 0 && summer.renewsAt <= serverNow()) {
      summer.renewsAt = 0;
      this.askAll();
    } else for (const lo of summer.awaited) dispatch(new SummerHdEvent({ Type: Ask.lane, lo }));
  }

  private meet({ type, box_cost, isBox, location }: Crossing): void {
    const open = () => dispatch(new SummerHdRewardEvent({ id: location }));
    if (!isBox) {
      if (needTry(ATTEMPTS)) startBattle(WarType.TYPE18, { mode: location });
    } else if (type === SummerKind.box) open();
    else this.pay(box_cost, OPEN, open);
  }

  private renew(): void {
    if (this.lb0.visible) return;
    const gold = tuning(PRICE);
    const price = gold ? `[gold:0:${gold}]` : tuningText(PRICE);
    this.pay(price, RENEW, () => dispatch(new SummerHdRenewEvent()));
  }

  private pay(price: string, question: number, then: () => void): void {
    const [thing] = thingsOf(price);
    ask(lang(question, thing ? amountOf(thing) : 0), { ok: () => canPay(price, NO_GOLD) && then() });
  }

  private coolDown(): void {
    this.lb0.visible = true;
    const write = (ms: number) => lang(COOL_DOWN, Math.ceil(ms / 1000));
    countdown(this.lb0, serverNow() + COOLS, {
      write,
      onEnd: () => {
        this.lb0.visible = false;
      },
    });
  }
}
