import { DebrisVo } from '../../core/tables/DebrisDefinition';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import type { Parts } from '../../engine';
import { frameOf, iconOf, type Thing } from '../cells/things';
import { holdingOf } from '../holdings';
import { centreRow } from '../placing';
import { GetFromPanel } from './GetFromPanel';
import { Popup } from './Popup';
import type { ShowRewardPanlSkin } from './skins';

export interface ThingPopup extends Parts<typeof ShowRewardPanlSkin> {}

/** A popup about one thing: what it is, how many the player has, where to get more. Its skin has `thingParts`. */
export abstract class ThingPopup extends Popup {
  protected vo: Thing | undefined;

  constructor() {
    super();
    this.btn0.on('tap', this.showWays, this);
  }

  protected describe(thing: Thing): void {
    this.vo = thing;
    this.lb0.text = thing.name;
    this.lb2.text = thing.intro;
    this.itembg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    this.pic1.visible = thing instanceof DebrisVo;
    const held = holdingOf(thing);
    this.lb1.text = `${lang(1001509)}${held}`;
    this.lb1.visible = held > 0 || !(thing instanceof GoodsVo && thing.coding === 'npc');
    AutoUtil.showQualityEff(thing.quality, this.item, 45, 45);
    this.btn0.visible = !!thing.guide && thing.guide !== '0';
  }

  protected override open(): void {
    centreRow([this.btn0, this.btn1]);
    super.open();
  }

  private showWays(): void {
    this.close();
    GetFromPanel.instance.show(this.vo?.guide, this.vo?.name);
  }
}
