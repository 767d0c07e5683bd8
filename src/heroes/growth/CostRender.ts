import { DebrisVo } from '../../core/tables/DebrisDefinition';
import type { Parts, TextValue } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, iconOf, type Thing } from '../../ui/cells/things';
import { haveAndNeed } from '../../ui/holdings';
import { fitText } from '../../ui/placing';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { CostRenderSkin } from './cellSkins';

export interface CostRender extends Parts<typeof CostRenderSkin> {}

/** A thing that something costs, with what there is of it; a tap tells about it. */
export class CostRender extends ListRenderer<Thing> {
  static override readonly skin = CostRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
    this.on('tap', () => this.act());
  }

  /** What a tap does: it tells about the thing, unless the screen has something better. */
  act: () => void = () => ShowRewardPanel.instance.show(this.vo);

  protected override draw(thing: Thing): void {
    this.itemBg.source = frameOf(thing.quality);
    this.itemPic.source = iconOf(thing);
    this.pic1.visible = thing instanceof DebrisVo;
    this.write(haveAndNeed(thing));
  }

  /** Writes something else than what there is and what is needed. */
  write(text: TextValue): void {
    this.count.text = text;
    fitText(this.count, 16, 12);
  }
}
