/*
 * Runs a shop page where things are exchanged for others, one sub-tab for each group of goods,
 * with an extra block for converting a hero in the group `HEROES`. `create` sets the conversion
 * mode before it turns to a group, because the store files the choice by that mode. Redrawing
 * follows the counters of the shop, the bag and the workshop. A conversion leaves through
 * `convert` as an event, and its result arrives through `herochangeupdate`, which runs
 * `converted`.
 */
import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { panel } from '../../../core/panels';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import type { HeroVo } from '../../../heroes/HeroVo';
import { askShop } from '../../../shop/askShop';
import { buyOne } from '../../../shop/buying';
import { limitText, priceOf } from '../../../shop/prices';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { thingsOf } from '../../../ui/cells/things';
import { haveAndNeed } from '../../../ui/holdings';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../../ui/records';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { BagData } from '../../inventory/BagData';
import { LianLuData } from '../LianLuData';
import { LianLuRoleEvent } from '../LianLuEvents';
import { LianLuZHHRenderSkin } from './cellSkins';
import { LianLuChoosePanel } from './LianLuChoosePanel';
import { LianLuZHHPanelSkin } from './pageSkins';
import { WorkshopController } from './WorkshopController';
import { Mode } from './WorkshopData';

const SHOP = 9;
/** Shop rows that are sold elsewhere. */
const HIDDEN = [900, 901];
/** The group of goods whose page can also convert heroes. */
const HEROES = 2;
/**
 * Text ids of the sub-tabs, in the order of the groups. Group 1 takes the first id, so a sixth
 * group would need a sixth id.
 */
const LABELS = [1003244, 1003246, 1003247, 1003254, 1003263];
const CHOOSE = 1003259;
const GAIN = 1003261;
/**
 * The room for the hero block. The list starts this much lower and becomes this much shorter, so
 * its lower edge stays put: 152 + 860 and 352 + 660 are both 1012.
 */
const BLOCK = 200;
/** The height of a row, with the gap below it. */
const ROW = 136;

export interface LianLuZHHRender extends Parts<typeof LianLuZHHRenderSkin> {}

/** An exchange: what the player gives, and what they get. */
export class LianLuZHHRender extends ListRenderer<ShopVo> {
  static override readonly skin = LianLuZHHRenderSkin;

  constructor() {
    super();
    // The handlers read `vo` at the moment of the tap, so they stay right when the row is reused
    // for other goods.
    this.btn.on('tap', () => this.vo && buyOne(this.vo));
    for (const cell of [this.pic, this.pic0])
      cell.on('tap', () => cell.vo && ShowRewardPanel.instance.show(cell.vo));
  }

  protected override draw(goods: ShopVo): void {
    const price = priceOf(goods);
    this.pic.data = price;
    this.pic0.data = thingsOf(goods.reward)[0];
    // Drawing the cell writes its name and amount, so they are emptied after `data` is set. The
    // price appears in `num` instead.
    this.pic.count.text = this.pic.nameLb.text = '';
    if (price) this.num.runs = haveAndNeed(price);
    this.limit.text = limitText(goods);
  }
}

export interface LianLuZHHPanel extends Parts<typeof LianLuZHHPanelSkin> {}

/** Exchanges things for others, and converts heroes on which nothing was spent into items that awaken heroes. */
export class LianLuZHHPanel extends UIComponent {
  static override readonly skin = LianLuZHHPanelSkin;

  /**
   * The group on view, counted from 1. Sub-tabs count from 0, hence the `+ 1` and `- 1` where the
   * two meet.
   */
  private shown = 1;

  override childrenCreated(): void {
    super.childrenCreated();
    WorkshopController.listen();
    this.touchThrough = true;
    this.list.cellClass = LianLuZHHRender;
    onSubTab(this.tabs, (place) => this.turnTo(place + 1));
    this.hero.on('tap', () => LianLuChoosePanel.instance.show());
    this.item.on('tap', () => this.item.vo && ShowRewardPanel.instance.show(this.item.vo));
    this.btn.on('tap', this.convert, this);
    hear(this, ShopData.instance, ['update', 'changeUpdate'], this.show);
    hear(this, BagData.instance, 'update', this.show);
    hear(this, LianLuData.instance, 'chshengupdate', this.show);
    hear(this, LianLuData.instance, 'herochangeupdate', this.converted);
  }

  override create(): void {
    LianLuData.instance.anNiu1 = Mode.conversion;
    askShop(SHOP);
    this.turnTo(1);
  }

  /**
   * Drops the chosen hero and scrolls to the top. It need not call `show`: `choose` raises
   * `chshengupdate` even when the choice was already empty, and the page hears that.
   */
  private turnTo(group: number): void {
    this.shown = group;
    this.bar.scrollV = 0;
    LianLuData.instance.choose([]);
  }

  private show(): void {
    const goods = ShopData.instance.goodsOf(SHOP).filter(({ id }) => !HIDDEN.includes(id));
    // The leading 0 covers a shop without goods: the maximum is then 0, not minus infinity, and no
    // labels are passed on.
    const groups = Math.max(0, ...goods.map(({ group }) => group));
    showSubTabs(this.tabs, LABELS.slice(0, groups), this.shown - 1);
    const hasHeroes = this.shown === HEROES;
    this.block.visible = hasHeroes;
    this.bar.y = 152 + (hasHeroes ? BLOCK : 0);
    this.bar.height = 860 - (hasHeroes ? BLOCK : 0);
    const rows = goods.filter(({ group }) => group === this.shown);
    showRecords(this.list, rows, this.none);
    // Shows the arrow when rows lie below the edge. Beside the hero block the list is 660 high, so
    // four rows (544) fit and five (680) do not; elsewhere six rows (816) fit into 860.
    this.more.visible = rows.length * ROW > this.bar.height;
    const hero = this.chosen;
    this.hero.data = hero;
    this.item.data = thingsOf(hero?.exchange_awaken_item)[0];
    // An empty cell shows a plus, but this one displays a result and is not a place to choose for.
    this.item.addBtn.visible = false;
    if (hero) return;
    this.hero.nameLb.text = lang(CHOOSE);
    this.item.nameLb.text = lang(GAIN);
  }

  private get chosen(): HeroVo | undefined {
    return LianLuData.instance.heroList[0];
  }

  /**
   * Sends the id alone. The hero stays chosen until the reply, because `converted` reads the
   * reward from it.
   */
  private convert(): void {
    const { chosen } = this;
    if (chosen) dispatch(new LianLuRoleEvent({ targetPid: chosen.id }));
  }

  /**
   * The reward is worked out from the hero that is still chosen, so the choice must be emptied
   * last.
   */
  private converted(): void {
    const { chosen } = this;
    if (chosen) panel('BagUseData')?.getRewardFromBack(thingsOf(chosen.exchange_awaken_item));
    LianLuData.instance.choose([]);
  }
}
