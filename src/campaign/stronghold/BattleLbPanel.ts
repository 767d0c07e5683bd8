/*
 * Offers the gift packs of the present chapter in a fixed order. The first entry of the price list
 * is the pack on sale, and an empty list means that all are sold. Buying only dispatches an event,
 * and the panel moves on to the next pack when BattleData reports an update.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Popup } from '../../ui/popups/Popup';
import { showRewards } from '../../ui/rewards';
import { BattleData } from '../BattleData';
import { BattleLbEvent1 } from '../BattleEvents';
import { BattleLbPanelSkin } from './skins';

/** Type of the gift packs in the table of chests. */
const PACK = 19;
const LEFT = 1008742;
const CHAPTER = '“{1}”物资';

export interface BattleLbPanel extends Parts<typeof BattleLbPanelSkin> {}

/** Sells the gift packs of the player's chapter one after the other, each at its own price. */
export class BattleLbPanel extends Popup {
  static override readonly skin = BattleLbPanelSkin;

  static get instance(): BattleLbPanel {
    return only(BattleLbPanel);
  }

  constructor() {
    super();
    this.btn1.on('tap', this.buy, this);
    watch(this, BattleData.instance, 'update', this.draw);
  }

  show(): void {
    const stage = RoleData.instance.nowBattleVo;
    // Without a present stage there is no chapter to take the packs from, so the panel stays
    // closed.
    if (!stage) return;
    this.num.text = lang(CHAPTER, stage.chapter_name);
    showRewards(this.list, TaskBoxDefinition.instance.row(stage.chapter_id, PACK).reward);
    this.open();
  }

  private draw(): void {
    const { prices, count } = BattleData.instance.packs;
    // With prices 60 and 90 left out of 3 packs, the title gets 2 and 3, and the cost is 60.
    const [price] = prices;
    this.title1.text = lang(LEFT, prices.length, count);
    this.cost.text = price ?? '';
    this.btn1.visible = this.img.visible = this.cost.visible = price !== undefined;
    this.btn2.visible = price === undefined;
  }

  private buy(): void {
    const [price] = BattleData.instance.packs.prices;
    if (price !== undefined && RoleData.instance.isGoldEnough(price)) dispatch(new BattleLbEvent1());
  }
}
