import { DebrisVo } from '../../core/tables/DebrisDefinition';
import type { Parts, TextValue } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, iconOf, type Thing } from '../../ui/cells/things';
import { haveAndNeed } from '../../ui/holdings';
import { fitText } from '../../ui/placing';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { CostRenderSkin } from './cellSkins';

export interface CostRender extends Parts<typeof CostRenderSkin> {}

/** One thing of a price, with the amounts held and needed. A tap shows its details. */
export class CostRender extends ListRenderer<Thing> {
  static override readonly skin = CostRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
    this.on('tap', () => this.act());
  }

  /** Runs at a tap. Screens may replace it. */
  act: () => void = () => ShowRewardPanel.instance.show(this.vo);

  protected override draw(thing: Thing): void {
    this.itemBg.source = frameOf(thing.quality);
    this.itemPic.source = iconOf(thing);
    this.pic1.visible = thing instanceof DebrisVo;
    this.write(haveAndNeed(thing));
  }

  /** Replaces the text with the amounts held and needed. */
  write(text: TextValue): void {
    this.count.text = text;
    fitText(this.count, 16, 12);
  }
}
