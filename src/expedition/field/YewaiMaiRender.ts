/*
 * Draws one card of the mine shop from a row of the mine table. The same gold value decides the
 * label and the icon of the button, so the two always agree.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { showRecords } from '../../ui/records';
import { YewaiMaiRenderSkin } from './mineCardSkin';
import { oreOf, type YewaiVo } from './YewaiDefinition';

const YIELDS = 3;

export interface YewaiMaiRender extends Parts<typeof YewaiMaiRenderSkin> {}

/** A kind of mine, with its yield and a button that buys it. */
export class YewaiMaiRender extends ListRenderer<Readonly<YewaiVo>> {
  static override readonly skin = YewaiMaiRenderSkin;

  protected override draw({ name, place, isSafe, plunder, base_reward, gold }: Readonly<YewaiVo>): void {
    this.role.show(`kuanggong${place}`);
    this.ore.source = oreOf(place);
    this.nameLb.text = name;
    this.note.text = isSafe ? lang(1002819) : lang(1002818, plunder);
    // Shows the first three things at most: a yield of five loses its last two here, a yield of
    // two is shown whole.
    showRecords(this.list, thingsOf(base_reward).slice(0, YIELDS));
    this.btn.label = gold > 0 ? String(gold) : lang(1002228);
    this.btn.icon1.visible = gold > 0;
  }
}
