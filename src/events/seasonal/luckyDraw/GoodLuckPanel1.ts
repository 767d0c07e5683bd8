/*
 * Page of one lucky draw, whose kind comes from the event row. On creation it requests the state
 * from the server. Updates of `GoodLuckData` then redraw the prizes, the price and the button, and
 * open the cards while a turn is due. The page holds no draw state itself: prices, counts and the
 * due turn are read from the data singleton each time.
 */
import { followEvent } from '../../../activity/offers/face';
import type { EventRow } from '../../../activity/offers/kinds';
import { Channel } from '../../../core/boot/Channel';
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { NO_GOLD } from '../../../core/text/errorTexts';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { amountOf, iconOf, thingsOf } from '../../../ui/cells/things';
import { ask } from '../../../ui/dialogs/ask';
import { canPay } from '../../../ui/holdings';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { onCircle } from '../../../ui/placing';
import { RulePanel } from '../../../ui/popups/RulePanel';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { GoodLuckData } from './GoodLuckData';
import { GoodLuckChaXEvent, GoodLuckEvent } from './GoodLuckEvents';
import { GoodLuckPanel } from './GoodLuckPanel';
import { GoodLuckRender1 } from './GoodLuckRender1';
import { GoodLuckPanel1Skin, SHRINE } from './skins';

/**
 * Labels of the button: `PRAY` next to a price, `FREE` without one.
 */
const [PRAY, FREE] = [1006901, 1006902];
const RULES = 1006904;
const SURE = 1006929;

export interface GoodLuckPanel1 extends Parts<typeof GoodLuckPanel1Skin> {}

/** A lucky draw. After a prayer, the player turns a card and wins one of the ten prizes around the shrine. */
export class GoodLuckPanel1 extends UIComponent {
  static override readonly skin = GoodLuckPanel1Skin;

  private readonly cells: GoodLuckRender1[] = [];

  private readonly kind: number;

  constructor(private readonly event: EventRow) {
    super();
    const [run] = event.runs;
    // The first run decides the kind. Without a run that has one it is 0, a kind for which
    // `GoodLuckData` has no rules.
    this.kind = run && 'kind' in run ? run.kind : 0;
    this.btn.on('tap', this.pray, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES));
  }

  protected override childrenCreated(): void {
    // Passing the button lets it be disabled when the event ends.
    followEvent(this, this.event, [this.btn]);
    watch(this, GoodLuckData.instance, 'update', this.show);
  }

  /**
   * Kind 92 depends on this request, because the feature asks in advance for kinds 32 and 27 only.
   */
  override create(): void {
    dispatch(new GoodLuckChaXEvent({ kind: this.kind }));
  }

  private show(): void {
    const { kind } = this;
    const luck = GoodLuckData.instance;
    this.showPrizes();
    // With `rewardNum` 0 no price is shown: the label is `FREE`, and coin and count are hidden.
    // From the first turned card on, the price comes from the list.
    const price = luck.of(kind).rewardNum > 0 ? this.price : undefined;
    this.btn.label = lang(price ? PRAY : FREE);
    this.coin.visible = this.count.visible = !!price;
    if (price) {
      this.coin.source = iconOf(price);
      this.count.text = `${amountOf(price)}`;
    }
    // This runs on each update, but `GoodLuckPanel.show` returns at once if the board is open or a
    // turned card has no reply yet, so the cards aren't dealt twice.
    if (luck.waits(kind)) GoodLuckPanel.instance.show(kind);
  }

  private get price() {
    return GoodLuckData.instance.priceOf(this.kind);
  }

  /** Places the prizes clockwise around the shrine, starting at the top. */
  private showPrizes(): void {
    const goods = GoodLuckData.instance.goodsOf(this.kind);
    // Cells are reused: with ten goods the first call creates ten and later calls none, so each
    // cell gets its tap listener once. The listener reads `cell.vo` at the tap and so finds the
    // current goods.
    while (this.cells.length < goods.length) {
      const cell = new GoodLuckRender1();
      cell.on('tap', () => ShowRewardPanel.instance.show(thingsOf(cell.vo?.goods.reward)[0]));
      this.cells.push(cell);
      this.addChild(cell);
    }
    const places = onCircle(goods.length, SHRINE);
    this.cells.forEach((cell, i) => {
      Object.assign(cell, places[i]);
      // If there are fewer goods than cells, the surplus cells are hidden and their data becomes
      // undefined.
      cell.visible = i < goods.length;
      cell.data = goods[i] && { goods: goods[i], kind: this.kind };
    });
  }

  /** If the player has not turned a card since the last prayer, opens the cards instead of praying again. */
  private pray(): void {
    const { kind, price } = this;
    const empty = GoodLuckData.instance.emptyCode(kind);
    // A due turn is tested before `emptyCode`, so a prayer already made still leads to the cards.
    if (GoodLuckData.instance.waits(kind)) GoodLuckPanel.instance.show(kind);
    else if (empty) ErrorCode.addCode(empty);
    else if (!price || canPay([price], NO_GOLD)) {
      const pray = () => dispatch(new GoodLuckEvent({ kind }));
      const cost = price ? amountOf(price) : 0;
      // Where `Channel.is_jp` holds, a prayer with a cost must be confirmed first. A cost of 0 is
      // sent without asking.
      if (Channel.is_jp && cost > 0) ask(lang(SURE, cost), { ok: pray });
      else pray();
    }
  }
}
