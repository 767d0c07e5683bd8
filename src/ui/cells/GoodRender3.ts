import type { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from './ListRenderer';
import { GoodRender3Skin } from './skins';
import { frameOf } from './things';

/** Text id of the first kingdom. The ids of the others follow. */
const COUNTRY = 1001190;

export interface GoodRender3 extends Parts<typeof GoodRender3Skin> {}

/** An enemy that the player will meet. */
export class GoodRender3 extends ListRenderer<UnitVo> {
  static override readonly skin = GoodRender3Skin;

  protected override draw({ quality, pic, country, show_country }: UnitVo): void {
    if (quality) this.bg.source = frameOf(quality);
    if (pic) this.pic.source = `${pic}_png`;
    this.country.text = country && show_country ? lang(COUNTRY + country - 1) : '';
  }
}
