/*
 * Shows the four towers as cards and, after a tap on one, the tabs with its floors and seats. The
 * tapped number goes into `TowerData.anNiu`, which the tabs read for their dots, their background
 * and the function they depend on. On the overview, `showPanel` requests fresh numbers and plays
 * the entrance, and `showTowers` fills the cards whenever the data or the attempts change.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import { ease, type Parts, resources, stopTweens, tween } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { RulePanel } from '../../ui/popups/RulePanel';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { Module } from '../../ui/window/Module';
import type { TabVo } from '../../ui/window/TabRender';
import { TowerModuleSkin } from './skins';
import { SWEEPS, TowerData } from './TowerData';
import { TOWERS } from './TowerDefinition';
import { TowerMainEvent } from './TowerEvents';
import { TowerGiftPanel } from './TowerGiftPanel';
import { TowerTab } from './towerBattles';

const ATTEMPTS = 1003376;
const RULES = 1003370;
const RULE_WORDS = 5;
const TOTAL = 1009036;

/** ms in which the towers slide in from both sides. Their lords appear after that. */
const ARRIVAL = 700;

/** The background inside a tower. */
const landOf = (tower: number) => `226_tower${tower}_jpg`;

export interface TowerModule extends Parts<typeof TowerModuleSkin> {}

/** Four towers side by side. A tap opens the floors and the lords' seats of one of them. */
export class TowerModule extends Module {
  static override readonly skin = TowerModuleSkin;

  protected override readonly firstTab = TowerTab.floors;
  protected override readonly isOutside = true;
  protected override background = '226_bg_jpg';

  private readonly data = TowerData.instance;
  /**
   * The order matters, because a card's place in this list plus one is the number of its tower.
   */
  private readonly cards = [this.card1, this.card2, this.card3, this.card4];

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.36';
    this.dataList = [this.floors(), this.seats()];
  }

  private floors(): TabVo {
    const { data } = this;
    return {
      idx: TowerTab.floors,
      txt: 1003303,
      page: () => import('./TowerPanel').then((m) => m.TowerPanel),
      dot: () => data.canSweep(data.anNiu) || data.hasChest(data.anNiu),
      // A getter, because the tabs are built once in the constructor while `anNiu` changes with
      // each tapped card. A plain value would keep the land of the tower that was set at that
      // time.
      get background() {
        return landOf(data.anNiu);
      },
    };
  }

  private seats(): TabVo {
    const { data } = this;
    return {
      idx: TowerTab.seats,
      txt: 1003304,
      page: () => import('./TowerBZHPanel').then((m) => m.TowerBZHPanel),
      dot: () => data.hasFreeSeat(data.anNiu),
      // Each tower has its own function for the seats, and the four numbers must follow each
      // other: tower 1 gives `Fun.towerSeats` itself, tower 3 gives `Fun.towerSeats + 2`.
      get fun() {
        return Fun.towerSeats + data.anNiu - 1;
      },
      get background() {
        return landOf(data.anNiu);
      },
    };
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.cards.forEach((card, i) => {
      card.data = i + 1;
      card.on('tap', () => {
        // The tower must be set before the tab opens, since the page and its background read it
        // from the data.
        this.data.anNiu = i + 1;
        this.goTo(TowerTab.floors);
      });
    });
    sellTries(this.addBtn, SWEEPS);
    this.rulesBtn.on('tap', () => RulePanel.instance.show(RULES, RULE_WORDS));
    this.giftBtn.on('tap', () => TowerGiftPanel.instance.show());
    watch(this, this.data, ['update', 'update1', 'bazhUpdate'], this.showTowers);
    watchTries(this, SWEEPS, this.showTowers);
  }

  override showPanel(): void {
    const isInside = this.tab !== TowerTab.overview;
    this.tabList.visible = isInside;
    this.towers.visible = !isInside;
    // What follows is for the overview alone: inside a tower there is no request and no entrance.
    if (isInside) return;
    // The player has followed the server's call, so its dots go out.
    for (const dot of [RedDot.towerReward, RedDot.tower]) HongDianData.instance.delHongdian(dot);
    dispatch(new TowerMainEvent());
    for (const tower of TOWERS) resources.loadLast(landOf(tower));
    tutorial.did('tower.open');
    for (const [column, from] of [
      [this.left, -640],
      [this.right, 640],
    ] as const) {
      // The overview can come back while the columns are still moving. Old tweens have to end
      // first, or they would pull against the new ones.
      stopTweens(column);
      column.x = from;
      tween(column).to({ x: 0 }, ARRIVAL, ease.quartOut);
    }
    for (const { lord } of this.cards) {
      stopTweens(lord);
      lord.alpha = 0;
      tween(lord).wait(ARRIVAL).to({ alpha: 1 }, 300);
    }
  }

  /** The back button leads from a tower to the overview first. */
  override leaves(button: 'back' | 'main'): boolean {
    // False means that the button has been dealt with here by a change of tab. On the overview,
    // and for the main button, the answer is true.
    if (button === 'main' || this.tab === TowerTab.overview) return true;
    this.goTo(TowerTab.overview);
    return false;
  }

  private showTowers(): void {
    const { data } = this;
    for (const card of this.cards) {
      const tower = card.vo!;
      // The number stays the same. It is set again so that the card draws the changed data. `vo`
      // is there because `childrenCreated` has given each card its number.
      card.data = tower;
      card.dot.visible = data.canSweep(tower) || data.hasChest(tower) || data.hasFreeSeat(tower);
    }
    this.total.text = lang(TOTAL, data.totalLevel);
    this.giftBtn.note.visible = data.hasGift;
    this.num.text = `${lang(ATTEMPTS)}${triesLeft(SWEEPS)}`;
  }
}
