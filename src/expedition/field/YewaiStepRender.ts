/*
 * Draws one place of the board from its row. A thing appears as a picture with its amount, while a
 * battle, a shop or a box appears as a monster figure. The parts that a place does not use are
 * emptied, so a cell that is drawn again keeps nothing of its former place.
 */
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, iconOf, thingsOf } from '../../ui/cells/things';
import { YewaiStepRenderSkin } from './stepSkin';
import { PlaceKind, type YewaiDestinyVo } from './YewaiDestinyDefinition';

/** How many background colours take turns. */
const GROUNDS = 3;

export interface YewaiStepRender extends Parts<typeof YewaiStepRenderSkin> {}

/** A place on the board, with the thing or the figure that is there. */
export class YewaiStepRender extends ListRenderer<Readonly<YewaiDestinyVo>> {
  static override readonly skin = YewaiStepRenderSkin;

  protected override draw({ id, type, pic, item }: Readonly<YewaiDestinyVo>): void {
    const [thing] = type === PlaceKind.thing ? thingsOf(item) : [];
    // Undoes any shift or fade that the thing part still has from before.
    Object.assign(this.thing, { x: 0, alpha: 1 });
    // The remainder picks picture 2, 3 or 4: id 92 leaves 2 and gives 217_261_4.
    this.bg.source = `217_json.217_261_${(id % GROUNDS) + 2}`;
    this.pic.source = thing ? iconOf(thing) : '';
    this.count.text = thing ? `x${AutoUtil.getNumberStr(amountOf(thing))}` : '';
    const isHeld = type !== PlaceKind.thing && type !== PlaceKind.nothing;
    this.role.show(isHeld ? UnitDefinition.instance.monstermodellist[pic]?.pic : '');
  }
}
