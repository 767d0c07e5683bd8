import { Channel } from '../../core/boot/Channel';
import { watch } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { NO_GOLD } from '../../core/text/errorTexts';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { Component, type Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, iconOf, thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { holdingOf } from '../../ui/holdings';
import { RulePanel } from '../../ui/popups/RulePanel';
import { RoleData } from '../RoleData';
import { RecruitPanelSkin } from './olderSkins';
import { RecruitData } from './RecruitData';
import { RecruitShopPanel } from './RecruitShopPanel';
import { RecruitViewPanel } from './RecruitViewPanel';

/** Recruiting of ordinary (1) and famed heroes (2): token item, tuning ids of the prices, and text ids. */
const KINDS = {
  1: {
    token: 105,
    one: 74,
    ten: 77,
    word: 1002904,
    rules: 1002942,
    bg: 4,
    tab: 0,
    short: 100257,
    money: 1003843,
  },
  2: {
    token: 107,
    one: 82,
    ten: 85,
    word: 1002905,
    rules: 1002943,
    bg: 3,
    tab: 2,
    short: NO_GOLD,
    money: 1004856,
  },
} as const;
/** Message for too few dragon coins, which famed heroes cost in the Japanese edition. */
const SHORT_OF_COINS = 100170;
/** From this many points on, the exchange has a red dot. */
const ENOUGH_POINTS = 50;

export interface RecruitPanel extends Parts<typeof RecruitPanelSkin> {}

/** An older page that recruits ordinary or famed heroes. Dormant. */
export class RecruitPanel extends Component {
  static override readonly skin = RecruitPanelSkin;

  private kind: keyof typeof KINDS = 1;

  constructor() {
    super();
    this.get0.text = `x${tuning(86)}`;
    this.get1.text = `x${tuning(87)}`;
    this.rules.touchEnabled = true;
    this.backBtn.on('tap', () => AutoUtil.remove(this));
    this.viewBtn.on('tap', () => RecruitViewPanel.instance.show(KINDS[this.kind].tab));
    this.exchangeBtn.on('tap', () => RecruitShopPanel.instance.show(8));
    this.rules.on('tap', () => RulePanel.instance.show(KINDS[this.kind].rules, 0, lang(1002941)));
    this.allBtn.on('tap', this.recruitTen, this);
    watch(this, RoleData.instance, ['hero_point', 'friendly'], this.showPoints);
  }

  update(kind: number): void {
    this.kind = kind === 1 ? 1 : 2;
    const { bg, word } = KINDS[this.kind];
    const { list, canNote } = RecruitData.instance;
    const { num = 0, time = 0 } = list[this.kind === 1 ? 0 : 2] ?? {};
    this.pic.visible = this.friendly.visible = this.kind === 1;
    this.vip.visible = this.kind === 2;
    this.recruitBtn.note.visible = !!canNote[this.kind];
    this.bg1.source = `218_bg${bg}_jpg`;
    this.note1.text = lang(1002903, 1);
    this.note0.text = num > 0 ? lang(1002902, num, lang(word)) : lang(1002937, lang(word));
    const isFree = time <= serverNow();
    this.recruitBtn.label = lang(isFree ? 1002935 : 1002916);
    countdown(this.timeLb, isFree ? 0 : time, { before: 1002906, onEnd: () => this.update(this.kind) });
    this.timeLb.visible = this.onePic.visible = this.oneLb.visible = !isFree;
    this.showCost('one', 1);
    this.showCost('ten', 10);
  }

  private get tokens(): number {
    return holdingOf(ItemDefinition.instance.getVo(KINDS[this.kind].token));
  }

  private priceOf(draws: 'one' | 'ten') {
    return thingsOf(tuningText(KINDS[this.kind][draws]))[0];
  }

  /** Shows the price in tokens if the player has enough of them, otherwise in money. */
  private showCost(draws: 'one' | 'ten', count: number): void {
    const { tokens } = this;
    const token = ItemDefinition.instance.getVo(KINDS[this.kind].token);
    const price = this.priceOf(draws);
    const hasTokens = tokens >= count;
    this[`${draws}Pic`].source = hasTokens || !price ? iconOf(token) : iconOf(price);
    this[`${draws}Lb`].text = hasTokens
      ? `x${count} ${lang(1001509)}${tokens}`
      : `x${price ? amountOf(price) : count}`;
  }

  private showPoints(): void {
    const { hero_point, friendly } = RoleData.instance;
    this.countLb.text = `${lang(1002925)}${hero_point}`;
    this.exchangeBtn.dot.visible = hero_point >= ENOUGH_POINTS;
    this.friendly.text = AutoUtil.getNumberStr(Number(friendly) || 0);
  }

  /** Asks whether to pay for ten draws. It never draws, because the server has no request for it. */
  private recruitTen(): void {
    const { short, money, token } = KINDS[this.kind];
    const paysCoins = Channel.is_jp && this.kind === 2;
    const price = this.priceOf('ten');
    const needed = price ? amountOf(price) : 0;
    const hasTokens = this.tokens >= 10;
    if (!hasTokens && !(price && holdingOf(price) >= needed)) {
      panel('ErrorCode')?.addCode(paysCoins ? SHORT_OF_COINS : short);
      return;
    }
    const taken = hasTokens
      ? ` ${ItemDefinition.instance.row(token).name} x10`
      : ` ${needed}${paysCoins ? '' : lang(money)}`;
    ask(lang(paysCoins ? 1005342 : 1002944, taken));
  }
}
