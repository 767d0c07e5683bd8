import { AutoUtil } from '../../ui/AutoUtil';
import { GoodRender1 } from '../../ui/cells/GoodRender';
import { frameOf, iconOf } from '../../ui/cells/things';
import { showVoucher } from '../../ui/cells/voucher';
import type { HeldItem } from './BagData';

/** An item in the bag with its count, and a mark while it is new. */
export class ItemRender1 extends GoodRender1<HeldItem> {
  protected override draw(item: HeldItem): void {
    this.bg.source = frameOf(item.quality);
    this.pic.source = iconOf(item);
    this.count.text = item.num > 0 ? `x${AutoUtil.getNumberStr(item.num)}` : '';
    this.pic3.visible = !!item.redStatus;
    const isVoucher = showVoucher(this, item);
    AutoUtil.showQualityEff(isVoucher ? 0 : item.quality, this, 45, 45, 4);
  }
}
