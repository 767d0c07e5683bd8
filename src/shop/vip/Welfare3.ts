import { ActivityData, MONTHLY_CARDS } from '../../activity/ActivityData';
import { ActivityDrawEvent, ActivityPayEvent } from '../../activity/ActivityEvents';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { Component, type Parts, type TextRun } from '../../engine';
import { thingsOf } from '../../ui/cells/things';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { showRewards } from '../../ui/rewards';
import { WanjNumDefinition } from '../../ui/tries/WanjNumDefinition';
import { showPrice } from '../realMoney';
import { ShopDefinition } from '../ShopDefinition';
import { MonthlyCardSkin, Welfare3Skin } from './skins';

const RULES = { text: 1005136, parts: 5 };
/** Text id for the first benefit. The others follow it. */
const BENEFITS = 1008618;
const AFTER_BENEFIT = 1008616;
const VALUE_COLOR = 0x8df7ff;

const entries = (id: number) => tuningText(id).split(';').length;
const percent = (id: number) => `${tuning(id)}%`;
const purchases = (counter: number) => WanjNumDefinition.instance.row(counter).add_buy_num;

/** Values of the benefits of the monthly card and of the lifetime card, in the order of their texts. */
const VALUES: readonly (() => string | number)[][] = [
  [
    () => percent(103),
    () => entries(403) - entries(402),
    () => purchases(100),
    () => purchases(101),
    () => purchases(103),
    () => tuning(510),
  ],
  [
    () => percent(103),
    () => tuning(512),
    () => tuning(513),
    () => tuning(414),
    () => tuning(514),
    () => percent(103),
  ],
];

export interface MonthlyCard extends Parts<typeof MonthlyCardSkin> {}

/** A card that is paid for once and gives a reward each day, with a list of its other benefits. */
export class MonthlyCard extends Component {
  static override readonly skin = MonthlyCardSkin;

  private readonly goods;

  constructor(private readonly nr: 0 | 1) {
    super();
    this.goods = ShopDefinition.instance.getVo(1900 + nr);
    const { id, rmb, name, reward, pay_give } = this.goods;
    this.card.source = `213_json.card${nr + 1}`;
    this.title.text = name;
    this.once.text = lang(1008617, pay_give);
    this.benefits.runs = this.written();
    showPrice(this.buy, rmb);
    showRewards(this.list, thingsOf(reward).slice(0, 1));
    this.buy.on('tap', () => dispatch(new ActivityPayEvent(MONTHLY_CARDS, id)));
    this.claim.on('tap', () => {
      dispatch(new ActivityDrawEvent(MONTHLY_CARDS, id));
    });
  }

  private written(): TextRun[] {
    const values = VALUES[this.nr]!;
    return values.flatMap((value, i) => [
      { text: `${i > 0 ? '\n' : ''}${lang(BENEFITS + values.length * this.nr + i)} ` },
      { text: `+${value()}`, color: VALUE_COLOR, bold: true },
      { text: lang(AFTER_BENEFIT, '') },
    ]);
  }

  /**
   * Shows the card's state. `claimed` is the number of claimed days, negative if today's reward is claimed, and
   * undefined if the player does not have the card.
   */
  show(claimed: number | undefined): void {
    const { condition: days } = this.goods;
    const isOwned = claimed !== undefined;
    const waits = isOwned && (claimed >= 0 || (days > 0 && claimed < -days));
    this.buy.visible = !isOwned;
    this.claim.visible = this.days.visible = isOwned;
    this.claim.enabled = this.claim.note.visible = waits;
    this.claim.label = lang(waits ? 1002808 : 1004202);
    this.days.text = days > 0 ? lang(1004712, Math.max(0, days - Math.abs(claimed ?? 0))) : lang(1004713);
  }
}

export interface Welfare3 extends Parts<typeof Welfare3Skin> {}

/** The page with the monthly card and the lifetime card. */
export class Welfare3 extends UIComponent {
  static override readonly skin = Welfare3Skin;

  private readonly cards = [new MonthlyCard(0), new MonthlyCard(1)];

  protected override childrenCreated(): void {
    for (const [i, card] of this.cards.entries()) {
      Object.assign(card, { x: 12 + 312 * i, y: 156 });
      this.addChild(card);
    }
    this.note.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    watch(this, ActivityData.instance, 'update', this.show);
  }

  private show(): void {
    const owned = ActivityData.instance.actList[MONTHLY_CARDS]?.goodsMap;
    for (const [i, card] of this.cards.entries()) {
      const claimed = owned?.[1900 + i];
      card.show(claimed === undefined ? undefined : Number(claimed));
    }
  }
}
