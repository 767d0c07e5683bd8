import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ThingPopup } from '../../ui/popups/ThingPopup';
import { type HeldChip, isComplete } from './BagData';
import { BagUseData } from './BagUseData';
import { ChipPanlSkin } from './skins';

const HELD = 1001509;

export interface ChipPanel extends Parts<typeof ChipPanlSkin> {}

/**
 * Shows a fragment, with a button to compose it when there are enough. Each window with fragments makes its own
 * panel.
 */
export class ChipPanel extends ThingPopup {
  static override readonly skin = ChipPanlSkin;

  declare protected vo: HeldChip | undefined;

  constructor() {
    super();
    this.btn1.on('tap', this.compose, this);
  }

  show(chip: HeldChip): void {
    this.describe(chip);
    this.lb1.text = `${lang(HELD)}${chip.num}/${chip.requirement}`;
    this.btn0.visible = true;
    this.btn1.visible = isComplete(chip);
    this.open();
  }

  private compose(): void {
    if (this.vo) BagUseData.instance.use(this.vo, 1);
    this.close();
  }
}
