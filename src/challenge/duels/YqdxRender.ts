import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { STAGE_PLACES } from './places';
import { YqdxRenderSkin } from './skins';
import { YqdxData } from './YqdxData';
import type { YqdxVo } from './YqdxDefinition';

export interface YqdxRender extends Parts<typeof YqdxRenderSkin> {}

/**
 * A stage on the map. It burns while its defender is losing, and shows a white flag when it is won. Then heroes can
 * be caught there.
 */
export class YqdxRender extends ListRenderer<YqdxVo> {
  static override readonly skin = YqdxRenderSkin;

  protected override draw({ chapter, gk, gk_name, star }: YqdxVo): void {
    const data = YqdxData.instance;
    const place = STAGE_PLACES[chapter - 1];
    const stars = data.starsOf(gk);
    const isWon = stars >= star;
    this.x = place?.x[gk - 1] ?? 0;
    this.y = place?.y[gk - 1] ?? 0;
    this.bg.source = `236_json.236_${place?.looks[gk - 1] ?? 1}`;
    this.bg.grey = isWon;
    this.nameLb.text = gk_name;
    this.star.text = `${stars}/${star}`;
    this.passMc.show(isWon ? 'touxiang' : '');
    this.catchMc.show(isWon && data.isCatchGk(gk) ? 'zhuabu' : '');
    this.fireMc.show(!isWon && stars > 0 ? 'ranshaocc' : '');
  }
}
