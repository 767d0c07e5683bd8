import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { YqdxCatchRenderSkin } from './skins';
import { Capture, type YqdxCatchVo, YqdxData } from './YqdxData';

const RATE = 1006120;
const RESULTS = { [Capture.untried]: '', [Capture.caught]: 'zhuabucg', [Capture.failed]: 'zhuabuzb' };

export interface YqdxCatchRender extends Parts<typeof YqdxCatchRenderSkin> {}

/** A hero to catch, with the chance of success, and the result of an attempt. */
export class YqdxCatchRender extends ListRenderer<YqdxCatchVo> {
  static override readonly skin = YqdxCatchRenderSkin;

  protected override draw({ pos, heroId, captureState }: YqdxCatchVo): void {
    const data = YqdxData.instance;
    const { pic, quality } = UnitDefinition.instance.getHero(heroId);
    this.pic.source = `${pic}_png`;
    this.quality.source = `ui_json.ui_5${quality}`;
    this.lb.text = lang(RATE, data.getNowRate(quality));
    this.ring.visible = pos === data.selectCatchId;
    this.result.show(RESULTS[captureState]);
    if (pos !== data.catchId) return;
    // The result of a new attempt is played once.
    data.catchId = 0;
    this.result.play('daiji01');
  }
}
