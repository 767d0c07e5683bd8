/*
 * Shows the key's icon with the number in the bag, which is read again through a watch on
 * `BagData`. The plus button leads to ways to get more, and a tap elsewhere on the counter shows
 * the item itself.
 */
import { BagData } from '../../../bag/inventory/BagData';
import { watch } from '../../../core/mvc/life';
import { ItemDefinition } from '../../../core/tables/ItemDefinition';
import type { Parts } from '../../../engine';
import { AutoUtil } from '../../../ui/AutoUtil';
import { showWaysTo } from '../../../ui/holdings';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { KEY } from './bydPopPanel2';
import { TopUiGoodsUnitSkin } from './skins';

export interface bydTopUi extends Parts<typeof TopUiGoodsUnitSkin> {}

/** How many keys of the courtyard the player has. */
export class bydTopUi extends UIComponent {
  static override readonly skin = TopUiGoodsUnitSkin;

  /**
   * Uses the same `KEY` that the place page charges, so both mean one item.
   */
  private readonly item = ItemDefinition.instance.getVo(KEY);

  /**
   * The parts of the skin are wired only after the parent's `childrenCreated()` has run.
   */
  override childrenCreated(): void {
    super.childrenCreated();
    this.good0Img.source = `${this.item.pic}_png`;
    this.addBtn0.on('tap', () => showWaysTo(this.item));
    const tell = () => ShowRewardPanel.instance.show(this.item);
    for (const part of [this.good0Bg, this.good0Img, this.good0Lb]) part.on('tap', tell);
    watch(this, BagData.instance, 'update', () => {
      this.good0Lb.text = AutoUtil.getNumberStr(BagData.instance.getCount(KEY));
    });
  }
}
