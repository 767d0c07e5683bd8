/*
 * Draws the board of ten eggs with its buttons, prices and news, and turns taps into smash
 * requests. A reply does not come back here directly: it is stored in `ZaJinDanData`, whose change
 * runs `play`, which takes the smash, starts the hammers and redraws the idle eggs. The smash then
 * waits in `unseen` until a prize has appeared or the page is removed, and only then reaches the
 * reward window. `create` belongs to each opening, because it restarts the rocking and the news.
 */
import { ActivityData } from '../../activity/ActivityData';
import { followEvent } from '../../activity/offers/face';
import type { EventRow } from '../../activity/offers/kinds';
import { TimeHdData } from '../../activity/TimeHdData';
import { BagData } from '../../bag/inventory/BagData';
import { Channel } from '../../core/boot/Channel';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { NO_GOLD } from '../../core/text/errorTexts';
import { lang } from '../../core/text/lang';
import type { Button, List, Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import type { ChatLine } from '../../social/chat/ChatLine';
import { LiaoTianData } from '../../social/chat/LiaoTianData';
import { GoodRender2 } from '../../ui/cells/GoodRender2';
import { amountOf, type Thing, thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { canPay } from '../../ui/holdings';
import { RecordEvent } from '../../ui/log/RecordEvents';
import { UIComponent } from '../../ui/managers/UIComponent';
import { centreRow } from '../../ui/placing';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { colourOf } from '../../ui/window/HubPageVo';
import { EggPrice } from './EggPrice';
import { eggEvent } from './eggEvents';
import { HuoDong5Event, HuoDong5FiveEvent, HuoDong5OneEvent } from './HuoDong5Events';
import { HuoDong5Panel1 } from './HuoDong5Panel1';
import { HuoDong5Render } from './HuoDong5Render';
import { EGG_LOG, loggedNews, newsOf } from './news';
import { BOARD, HuoDong5Skin } from './skins';
import { type Smash, ZaJinDanData } from './ZaJinDanData';

const [FREE, ONE, RENEW] = [1004824, 1004825, 1004827];
/**
 * Asked before a single smash that costs gold if `Channel.is_jp` is set, and before smashing all
 * eggs at any cost.
 */
const [SURE, SURE_ALL] = [1007041, 1004855];
const GOLD_NAME = 1004856;
/** The `group` of the grand prizes, and how many of them are shown. */
const [GREAT, SHOWN] = [1, 4];
/** Delay between the hammers when all eggs are smashed, in ms. */
const APART = 130;
/** Delay between the eggs' rocking animations, in ms. */
const ROCKS = 320;

/**
 * A whole egg has 0 on the board, so it gives undefined here, just like a place without an entry.
 */
const goodsOf = (id: number | undefined) => (id ? ShopDefinition.instance.row(id) : undefined);

/**
 * The leading space lets `smashAll` join the parts without a separator.
 */
const priceText = (thing: Thing) =>
  thing instanceof GoodsVo ? ` ${amountOf(thing)}${lang(GOLD_NAME)}` : ` ${thing.name} x${amountOf(thing)}`;

export interface HuoDong5 extends Parts<typeof HuoDong5Skin> {}

/** Ten golden eggs. The player smashes them for free, with a hammer or for gold, and keeps the prizes inside. */
export class HuoDong5 extends UIComponent {
  static override readonly skin = HuoDong5Skin;

  /**
   * Each egg is inserted right below `newsBg`, so the news stays above the board until a smash
   * brings an egg to the front.
   */
  private readonly eggs = Array.from({ length: 10 }, (_, place) => {
    const [column, row] = [place % BOARD.columns, Math.floor(place / BOARD.columns)];
    const egg = new HuoDong5Render();
    egg.x = BOARD.x + column * BOARD.width;
    egg.y = BOARD.y + row * BOARD.height;
    egg.on('tap', () => this.tapEgg(place));
    return this.addChildAt(egg, this.children.indexOf(this.newsBg));
  });

  /** News since the page opened, and older news from the log. */
  private told: string[] = [];
  private logged: string[] = [];
  /** The last line of the announcements that this page has read. */
  private lastLine: ChatLine | undefined;

  /** Smashes whose prizes the player has not seen yet. */
  private readonly unseen = new Set<Smash>();

  constructor(private readonly event: EventRow) {
    super();
    this.card.source = `247_json.shelf${colourOf(event)}`;
    this.list.cellClass = GoodRender2;
    onRecordTap(this.list, ({ reward }: ShopVo) => ShowRewardPanel.instance.show(thingsOf(reward)[0]));
    this.cost.cellClass = this.cost0.cellClass = EggPrice;
    this.btn.on('tap', this.tapMain, this);
    this.btn0.on('tap', this.smashAll, this);
    this.poolBtn.on('tap', () => HuoDong5Panel1.instance.show(this.activity));
  }

  /**
   * Looked up on each use instead of being stored, so that requests, board and prices follow the
   * activity that `TimeHdData` returns at that moment.
   */
  private get activity(): number {
    return TimeHdData.instance.faceOf(...this.event.runs);
  }

  protected override childrenCreated(): void {
    followEvent(this, this.event, [this.btn0]);
    hear(this, ActivityData.instance, 'update', this.showButtons);
    hear(this, ZaJinDanData.instance, 'zajindan', this.play);
    hear(this, BagData.instance, 'Chaangeupdate', this.showButtons);
    hear(this, RoleData.instance, 'gold', this.showButtons);
    hear(this, LiaoTianData.instance, 'chuanwenUpdate', this.hearNews);
    this.on('removed', this.halt, this);
  }

  override create(): void {
    const { activity } = this;
    this.showPrizes();
    this.told = [];
    [this.lastLine] = LiaoTianData.instance.chuanwenList.slice(-1);
    this.showNews();
    // Has to come before `rock`, because it cancels the waiting steps of the eggs and would cancel
    // the new ones too.
    this.halt();
    this.eggs.forEach((egg, place) => {
      // 3 and 10 share no factor, so the ten delays all differ: places 0, 1, 2, 3 and 4 wait 0,
      // 960, 1920, 2880 and 640 ms.
      egg.rock(ROCKS * ((place * 3) % this.eggs.length));
    });
    // Draws the board known so far, without waiting for the reply to the request below.
    this.play();
    dispatch(new HuoDong5Event({ activity }));
    dispatch(
      new RecordEvent(EGG_LOG, ({ allLog = [] }) => {
        this.logged = loggedNews(allLog);
        this.showNews();
      }),
    );
  }

  /** If the player leaves before a prize has appeared, the reward window opens at once. */
  private halt(): void {
    // Stopped eggs no longer call `bring`, so a smash that is told here is not told again by its
    // animation.
    for (const egg of this.eggs) egg.halt();
    this.unseen.forEach(this.tell, this);
  }

  private showPrizes(): void {
    const { activity } = this;
    const prizes = ShopDefinition.instance.getShopBuyType1(activity, GREAT);
    showRecords(this.list, prizes.slice(0, SHOWN));
    this.poolBtn.visible = !!eggEvent(activity).hasPool;
  }

  // News

  private hearNews(): void {
    // If the last line read has index 4 in a list of 7, reading starts at 5. If it has left the
    // list, `indexOf` gives -1 and reading starts at 0.
    const { chuanwenList } = LiaoTianData.instance;
    // Several announcements may have arrived while another window covered the page.
    const lines = chuanwenList.slice(this.lastLine ? chuanwenList.indexOf(this.lastLine) + 1 : 0);
    // Moves on even if no line holds egg news, so that the same lines are not searched again.
    [this.lastLine] = chuanwenList.slice(-1);
    // The list runs from old to new, the page from new to old.
    const news = lines.flatMap(newsOf).reverse();
    if (news.length === 0) return;
    this.told.unshift(...news);
    this.showNews();
  }

  private showNews(): void {
    this.txt.html = [...this.told, ...this.logged].join('\n');
    this.txt.height = this.txt.textHeight;
    // A bar of 200 and a text of 120 give 40. A text taller than the bar starts at 0, so that its
    // first lines stay within reach.
    this.txt.y = Math.max(0, (this.bar.height - this.txt.height) / 2);
    this.bar.scrollV = 0;
  }

  // The eggs

  /** Plays the hammers on eggs that were just smashed, and redraws the others. */
  private play(): void {
    const { activity } = this;
    const smash = ZaJinDanData.instance.take(activity);
    if (smash) this.unseen.add(smash);
    const board = ZaJinDanData.instance.of(activity).eggs;
    // The board already holds the new prizes, although their eggs still look whole. The hammers
    // wait 0, 130, 260 ms and so on, up to 1170 ms for the tenth egg.
    smash?.places.forEach((place, i) => {
      const goods = goodsOf(board[place]);
      if (goods) this.eggs[place]?.smash(goods, APART * i, () => this.bring(goods, smash));
    });
    // Comes after the hammers, since `smash` marks those eggs as busy. The other way round, the
    // prizes would show before the first blow.
    this.eggs.forEach((egg, place) => {
      if (!egg.isBusy) egg.show(goodsOf(board[place]));
    });
    this.showButtons();
  }

  /** A prize has appeared: shows it in the reward window, or lets it fly into the bag. */
  private bring({ reward }: ShopVo, smash: Smash): void {
    if (!smash.award) panel('BagUseData')?.getRewardFromBack(thingsOf(reward));
    this.tell(smash);
    // The egg is no longer busy by now, so after the last prize the button for new eggs can be
    // enabled.
    this.showButtons();
  }

  private tell(smash: Smash): void {
    // When several eggs share a smash, the first prize to appear removes it, so leaving the page
    // later does not tell it once more.
    this.unseen.delete(smash);
    ShowRwPanel.instance.show(smash.award);
  }

  private tapEgg(place: number): void {
    const egg = this.eggs[place]!;
    const goods = goodsOf(ZaJinDanData.instance.of(this.activity).eggs[place]);
    // While the hammer falls, the board already knows the prize, and a tap would give it away.
    if (egg.isBusy) return;
    if (goods) ShowRewardPanel.instance.show(thingsOf(goods.reward)[0]);
    else this.smash(place);
  }

  // The buttons

  private showButtons(): void {
    const { activity, eggs } = this;
    const data = ZaJinDanData.instance;
    const left = data.whole(activity).length;
    this.btn.label = lang(left === 0 ? RENEW : data.of(activity).isFree ? FREE : ONE);
    // New eggs can be laid out only after the last prize has appeared.
    const isOver = TimeHdData.instance.isOver(activity);
    this.btn.enabled = !isOver && (left > 0 || !eggs.some(({ isBusy }) => isBusy));
    this.btn0.visible = left > 0 && !!eggEvent(activity).hasAll;
    // Moves the buttons, so it must come before the prices, which are centred on them.
    centreRow([this.btn, this.btn0]);
    // With no egg left the count is 0, which empties the price.
    this.showCost(this.cost, this.btn, Math.min(1, left));
    this.showCost(this.cost0, this.btn0, this.btn0.visible ? left : 0);
  }

  private showCost(list: List, { x, width }: Button, count: number): void {
    showRecords(list, ZaJinDanData.instance.costOf(this.activity, count));
    centreRow([list], 0, x + width / 2);
  }

  private tapMain(): void {
    const [place] = ZaJinDanData.instance.whole(this.activity);
    // Place 0 is a valid egg, hence the comparison with undefined. Otherwise the lowest whole
    // place is smashed.
    if (place === undefined) ZaJinDanData.instance.layOut(this.activity);
    else this.smash(place);
  }

  private smash(place: number): void {
    const { activity } = this;
    const cost = ZaJinDanData.instance.costOf(activity, 1);
    if (!canPay(cost, NO_GOLD)) return;
    const smash = () => dispatch(new HuoDong5OneEvent({ activity, num: place }));
    // A free smash or a hammer leaves no gold in the cost, so nothing is asked then.
    const gold = cost.find((thing) => thing instanceof GoodsVo);
    if (Channel.is_jp && gold) ask(lang(SURE, amountOf(gold)), { ok: smash });
    else smash();
  }

  private smashAll(): void {
    const { activity } = this;
    const data = ZaJinDanData.instance;
    // For ten whole eggs, a free smash and 2 hammers, this is 2 hammers and the gold for 7 eggs.
    const cost = data.costOf(activity, data.whole(activity).length);
    if (!canPay(cost, NO_GOLD)) return;
    const smash = () => dispatch(new HuoDong5FiveEvent({ activity }));
    if (cost.length > 0) ask(lang(SURE_ALL, cost.map(priceText).join('')), { ok: smash });
    else smash();
  }
}
