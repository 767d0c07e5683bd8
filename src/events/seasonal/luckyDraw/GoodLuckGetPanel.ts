/*
 * Popup for a single prize: `show` looks up the goods by id, fills the cell and the name, and then
 * opens. The goods stay in `won`, so that a tap on the prize can show its details later.
 */
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { ShopDefinition, type ShopVo } from '../../../shop/ShopDefinition';
import { thingsOf } from '../../../ui/cells/things';
import { Popup } from '../../../ui/popups/Popup';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { GoodLuckGetPanelSkin } from './skins';

/**
 * Merges with the class of the same name, which types the skin's parts as its members.
 */
export interface GoodLuckGetPanel extends Parts<typeof GoodLuckGetPanelSkin> {}

/** Shows the prize of the turned card. */
export class GoodLuckGetPanel extends Popup {
  static override readonly skin = GoodLuckGetPanelSkin;

  static get instance(): GoodLuckGetPanel {
    return only(GoodLuckGetPanel);
  }

  private won: ShopVo | undefined;

  constructor() {
    super();
    this.btn.on('tap', this.close, this);
    // `won` is read at the tap, because no goods are known yet when the constructor runs.
    this.prize.on('tap', () => ShowRewardPanel.instance.show(thingsOf(this.won?.reward)[0]));
  }

  show(goodsId: number): void {
    this.won = ShopDefinition.instance.getVo(goodsId);
    const [thing] = thingsOf(this.won.reward);
    this.prize.data = this.won;
    this.lb.text = thing?.name ?? '';
    this.open();
  }
}
