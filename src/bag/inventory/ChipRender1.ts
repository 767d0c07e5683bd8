import { AutoUtil } from '../../ui/AutoUtil';
import { GoodRender1 } from '../../ui/cells/GoodRender';
import { frameOf, iconOf } from '../../ui/cells/things';
import { type HeldChip, isComplete } from './BagData';

/** A stack of fragments. It has a mark when there are enough to compose. */
export class ChipRender1 extends GoodRender1<HeldChip> {
  protected override draw(chip: HeldChip): void {
    this.bg.source = frameOf(chip.quality);
    this.pic.source = iconOf(chip);
    this.pic1.visible = true;
    this.count.text = chip.num > 0 ? `x${AutoUtil.getNumberStr(chip.num)}` : '';
    this.pic2.visible = isComplete(chip);
    AutoUtil.showQualityEff(chip.quality, this, 45, 45, 4);
  }
}
