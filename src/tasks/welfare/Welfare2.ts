/*
 * Runs the welfare shop page: a list of goods, and the details and button of the chosen one. The
 * stock, the claims and the limits come from `ActivityData`, the marks for new goods from
 * `WelfareData`, and a change in either redraws the page. The page itself remembers only the id of
 * the choice and looks the goods up anew each time. Goods the player looks at are gathered in
 * `welfare2Dels` and reported when the page is removed.
 */
import { ActivityData } from '../../activity/ActivityData';
import { ActivityDrawEvent, ActivityPayEvent } from '../../activity/ActivityEvents';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { FunDefinition, FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { buyOne } from '../../shop/buying';
import { priceOf } from '../../shop/prices';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, iconOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { Welfare2RenderSkin, Welfare2Skin } from './skins';
import { NEW_GOODS, WELFARE_SHOP, WelfareData } from './WelfareData';
import { Welfare2Note6037Event } from './WelfareEvents';

const CLAIMABLE = 1;
const [LEFT, FOR_MONEY, CLAIM] = [1009236, 1009237, 1004201];
const [SOLD_OUT, OPEN, AFTER_STAGE, CLOSED] = [1009511, 1009512, 1009513, 1008752];
const STAGE = '3_';

/**
 * Serves two purposes: with an empty list it only asks for the marks, and with ids it also reports
 * these goods as seen.
 */
const ask = (seen: readonly number[]) => dispatch(new Welfare2Note6037Event(NEW_GOODS, seen));

const activity = () => ActivityData.instance.actList[WELFARE_SHOP];
/**
 * False as long as the activity has not arrived or has no entry for these goods.
 */
const canClaim = ({ id }: ShopVo) => activity()?.goodsMap?.[id] === CLAIMABLE;
/** How many of these goods the player may still buy. Undefined without a limit. */
const leftOf = ({ id, buy_type, buy_number }: ShopVo) =>
  buy_type > 0 ? Math.max(0, buy_number - (activity()?.limitMap?.[id] ?? 0)) : undefined;

export interface Welfare2 extends Parts<typeof Welfare2Skin> {}

/**
 * The welfare shop. Its goods unlock together with functions of the game. Goods for real money are claimed after the
 * payment.
 */
export class Welfare2 extends UIComponent {
  static override readonly skin = Welfare2Skin;

  /**
   * Id of the chosen goods. 0 stands for no choice.
   */
  private chosen = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = Welfare2Render;
    onRecordTap(this.list, this.choose, this);
    this.btn.on('tap', this.buy, this);
    watch(this, ActivityData.instance, 'update', this.showGoods);
    hear(this, WelfareData.instance, ['welfare2Note', 'welfare2Update'], this.showGoods);
    // The report waits until the page goes, so looking at several goods sends one request instead
    // of one for each.
    this.on('removed', tellSeen);
  }

  override create(): void {
    // The choice is made from the marks known so far. An answer to the request below redraws the
    // page but does not move the choice.
    this.chosen = firstOfInterest()?.id ?? 0;
    noteSeen(this.chosen);
    this.showGoods();
    ask([]);
  }

  /**
   * Undefined when nothing is chosen or the goods are no longer on sale. Then the details are
   * hidden and the button does nothing.
   */
  private get goods(): ShopVo | undefined {
    return goodsOnSale().find(({ id }) => id === this.chosen);
  }

  private choose(goods: ShopVo): void {
    // Locked goods cannot be chosen, and the earlier choice stays.
    if (!FunVo.checkCondition(goods.condition)) return;
    this.chosen = goods.id;
    // Noted before the redraw, so that the rows are drawn with the goods already counted as seen.
    noteSeen(goods.id);
    this.showGoods();
  }

  private showGoods(): void {
    showRecords(this.list, goodsOnSale(), this.none);
    // Follows `showRecords`, because the cells must hold their new goods before the frame of the
    // chosen one can be set.
    for (const cell of this.list.cellsOf(Welfare2Render)) cell.click.visible = cell.vo?.id === this.chosen;
    const { goods } = this;
    this.grp0.visible = !!goods;
    if (goods) this.showChosen(goods);
  }

  private showChosen(goods: ShopVo): void {
    const { goodsLb, lb0, rewards, btn, outPic } = this;
    // With a limit of 5 and 3 already bought, 2 are left. Without a limit the line stays empty.
    const left = leftOf(goods);
    const claims = canClaim(goods);
    goodsLb.text = goods.name;
    lb0.text = left === undefined ? '' : lang(LEFT, left, goods.buy_number);
    showRewards(rewards, goods.reward);
    // Centres the rewards by their width, so it must come after `showRewards` has filled them.
    rewards.x = (this.grp0.width - rewards.width) / 2;
    // Something left to claim takes precedence over sold out. Goods whose last purchase is paid
    // for but not yet claimed still need the button.
    outPic.visible = left === 0 && !claims;
    btn.visible = !outPic.visible;
    btn.note.visible = claims;
    const price = claims ? undefined : priceOf(goods);
    btn.priceImg.visible = !!price;
    if (price) btn.priceImg.source = iconOf(price);
    // A claim has no price. Otherwise goods with a price in game show its icon and amount, and
    // those without one show `rmb` as the price in money.
    btn.label = claims ? lang(CLAIM) : price ? `　${amountOf(price)}` : lang(FOR_MONEY, goods.rmb);
  }

  private buy(): void {
    const { goods } = this;
    if (!goods) return;
    const { id } = goods;
    // The order matches the label of the button: first claim, then buy in game, and only then pay
    // with money.
    if (canClaim(goods)) dispatch(new ActivityDrawEvent(WELFARE_SHOP, id));
    else if (priceOf(goods)) buyOne(goods, leftOf(goods));
    else dispatch(new ActivityPayEvent(WELFARE_SHOP, id));
  }
}

const goodsOnSale = () =>
  ShopDefinition.instance.getShopBuyType(WELFARE_SHOP).sort((a, b) => b.sort - a.sort);

/**
 * The goods to select first: the first that the server marks as new, or else the unlocked ones with the lowest
 * `sort`.
 */
function firstOfInterest(): ShopVo | undefined {
  const { welfare2Notes } = WelfareData.instance;
  const goods = goodsOnSale().filter(({ condition }) => FunVo.isOpen(condition));
  // The order of the marks decides, not that of the shop. Marked goods that are locked or not on
  // sale are skipped.
  const [news] = welfare2Notes.flatMap((id) => goods.find((one) => one.id === id) ?? []);
  return news ?? goods[goods.length - 1];
}

function noteSeen(goodsId: number): void {
  const { welfare2Notes, welfare2Dels } = WelfareData.instance;
  // Goods without a mark are not reported, and those already noted do not trigger another update
  // of the red dots.
  if (!welfare2Notes.includes(goodsId) || welfare2Dels.has(goodsId)) return;
  welfare2Dels.add(goodsId);
  HongDianData.instance.update++;
}

/** Tells the server which new goods the player has looked at. Runs when the player leaves the page. */
function tellSeen(): void {
  const { welfare2Dels } = WelfareData.instance;
  // Without newly seen goods nothing is sent.
  if (welfare2Dels.size > 0) ask([...welfare2Dels]);
}

export interface Welfare2Render extends Parts<typeof Welfare2RenderSkin> {}

/** Goods of the welfare shop, with the icon of the function that unlocks them. */
export class Welfare2Render extends ListRenderer<ShopVo> {
  static override readonly skin = Welfare2RenderSkin;

  protected override draw(goods: ShopVo): void {
    const open = FunVo.isOpen(goods.condition);
    this.nameLb.text = `【${goods.name}】`;
    this.pic.source = `tipBtn_json.fun_${goods.condition}`;
    this.pic.grey = !open;
    this.nameLb.color = open ? tint.ink : 0x8a8078;
    // Locked goods never show the mark, even when they are new.
    this.note.visible = open && WelfareData.instance.getNoteState(goods.id);
    const [text, color] = open ? stateOf(goods) : conditionOf(goods);
    Object.assign(this.lb1, { text, color });
  }
}

function stateOf(goods: ShopVo): [string, number] {
  // Goods without a limit have an undefined number left, which is not 0, so they count as open.
  return leftOf(goods) === 0 ? [lang(SOLD_OUT), tint.inkSoft] : [lang(OPEN), tint.good];
}

function conditionOf({ condition }: ShopVo): [string, number] {
  const text = FunDefinition.instance.row(condition).condition;
  // A condition such as `3_120` loses its first two characters, and the text names stage 120.
  // Conditions of another form get the general text for closed goods.
  return [text.startsWith(STAGE) ? lang(AFTER_STAGE, text.slice(STAGE.length)) : lang(CLOSED), tint.inkSoft];
}
