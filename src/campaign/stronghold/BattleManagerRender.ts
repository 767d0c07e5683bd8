import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { SmallGoodRender3 } from '../../ui/cells/SmallGoodRender';
import { showRecords } from '../../ui/records';
import { BattleData } from '../BattleData';
import { outputsOf } from '../outputsOf';
import { StrongholdDefinition } from '../StrongholdDefinition';
import { SmallStrongHoldRender } from './SmallStrongHoldRender';
import { BattleManagerRenderSkin } from './skins';

const DEVELOPMENT = 1008705;
/**
 * How many things fit into the line with the output. If there are more, they shrink, so that a part of the next one
 * shows.
 */
const LINE = 5;

export interface BattleManagerRender extends Parts<typeof BattleManagerRenderSkin> {}

/** A chapter in the list of all chapters, with its strongholds, their output and its development. */
export class BattleManagerRender extends ListRenderer<number> {
  static override readonly skin = BattleManagerRenderSkin;

  constructor() {
    super();
    this.list.cellClass = SmallStrongHoldRender;
    this.list1.cellClass = SmallGoodRender3;
  }

  protected override draw(chapterId: number): void {
    const data = BattleData.instance;
    const city = data.addNullCity(chapterId);
    const isOpen = chapterId <= RoleData.instance.nowChapterId;
    const development = city.getFazhandu();
    const whole = StrongholdDefinition.instance.getTotalFzd(chapterId);
    this.title.text = city.name;
    this.lb0.text = lang(DEVELOPMENT, development, whole);
    this.note.visible = isOpen && development === whole;
    this.lb0.visible = !this.note.visible;
    this.dot.visible = isOpen && data.getNote1(chapterId);
    this.slip.alpha = isOpen ? 1 : 0.6;
    showRecords(this.list, city.strongholds);
    this.list1.visible = isOpen;
    this.lb2.visible = !isOpen;
    const outputs = outputsOf(city.award);
    showRecords(this.list1, outputs);
    this.list1.scaleX = this.list1.scaleY = outputs.length > LINE ? 0.88 : 1;
    this.bar.scrollH = 0;
  }
}
