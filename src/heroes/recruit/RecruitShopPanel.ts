import { Constants } from '../../core/Constants';
import { watch } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { closest, type Parts, Picture, type TouchInput } from '../../engine';
import { askShop } from '../../shop/askShop';
import { chooseHowMany } from '../../shop/buying';
import { priceOf } from '../../shop/prices';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import { DRAGON_RECRUITING } from '../../shop/special/ShenMiShopData';
import { iconOf, thingsOf } from '../../ui/cells/things';
import { holdingOf, isHeld } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { openWindow } from '../../ui/window/openWindow';
import { RoleData } from '../RoleData';
import { RecruitShopPanelSkin } from './popupSkins';
import { RecruitShopRender } from './RecruitShopRender';

/** What the shop sells and for which points, by the `kind` it is opened with. */
const KINDS = {
  /** For life stars. */
  7: { shop: 7, points: 'star_point', title: 1003407, label: 1003428 },
  8: { shop: 8, points: 'hero_point', title: 1002911, label: 1002925 },
  /** For recruiting with dragon coins. */
  [DRAGON_RECRUITING]: { shop: 8, points: 'hero_point', title: 1005339, label: 1005343 },
} as const;
type Kind = keyof typeof KINDS;

const TOO_FEW_POINTS = 13610;
/** The tab of the special shops that is about recruiting. */
const RECRUITING_TAB = 11;

export interface RecruitShopPanel extends Parts<typeof RecruitShopPanelSkin> {}

/** A shop that takes the points from recruiting or from life stars. */
export class RecruitShopPanel extends Popup {
  static override readonly skin = RecruitShopPanelSkin;

  static get instance(): RecruitShopPanel {
    return only(RecruitShopPanel);
  }

  private kind: Kind = 8;

  constructor() {
    super();
    this.list.cellClass = RecruitShopRender;
    this.list.on('tap', this.onGoods, this);
    for (const label of [this.exchange, this.exchange1]) label.touchEnabled = true;
    this.exchange.on('tap', () => this.goTo(Constants.UI_ID_RECRUIT));
    this.exchange1.on('tap', () => this.goTo(Constants.UI_ID_SHENMISHOP, RECRUITING_TAB));
    watch(this, RoleData.instance, ['hero_point', 'star_point'], this.heroPoint);
  }

  show(kind: number): void {
    this.kind = kind in KINDS ? (kind as Kind) : 8;
    const { shop, title, label } = KINDS[this.kind];
    this.title.text = lang(title);
    this.countLb0.text = lang(label);
    this.exchange.visible = this.kind !== 7;
    this.exchange1.visible = this.kind === DRAGON_RECRUITING;
    showRecords(this.list, ShopDefinition.instance.getShopBuyType(shop), this.none);
    this.bar.scrollV = 0;
    // Asks how many of each the player may still buy.
    askShop(shop);
    this.open();
    this.heroPoint();
  }

  private heroPoint(): void {
    const [points] = thingsOf(`[${KINDS[this.kind].points}:0:1]`);
    if (!points) return;
    this.countPic.source = iconOf(points);
    this.countLb1.text = holdingOf(points);
    this.list.refresh();
  }

  private goTo(window: string, tab = 0): void {
    this.close();
    openWindow(window, tab);
  }

  private onGoods({ target }: TouchInput): void {
    const cell = closest(target, RecruitShopRender);
    if (!cell?.vo) return;
    if (target === cell.btn) this.buy(cell.vo);
    else if (target instanceof Picture && target === cell.pic)
      panel('ShowRewardPanel')?.show(thingsOf(cell.vo.reward)[0]);
  }

  private buy(goods: ShopVo): void {
    const price = priceOf(goods);
    if (price && !isHeld(price)) panel('ErrorCode')?.addCode(TOO_FEW_POINTS);
    else chooseHowMany(goods);
  }
}
