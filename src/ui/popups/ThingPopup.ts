import { DebrisVo } from '../../core/tables/DebrisDefinition';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../AutoUtil';
import { frameOf, iconOf, type Thing } from '../cells/things';
import { holdingOf } from '../holdings';
import { GuideManager } from '../managers/GuideManager';
import { centreRow, fitText } from '../placing';
import { showWayToGet } from '../window/currency';
import { GetFromPanel, waysOf } from './GetFromPanel';
import { Popup } from './Popup';
import type { ShowRewardPanlSkin } from './skins';

/** Distance of the words from the edges of their ground. */
const MARGIN = 8;

export interface ThingPopup extends Parts<typeof ShowRewardPanlSkin> {}

/**
 * A popup about one thing: what it is, how many the player has, where to get more. A subclass has `...thingParts()`
 * in its skin, and calls `describe(thing)` before `open()`.
 */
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
    this.btn0.visible = hasWay(thing);
  }

  protected override open(): void {
    centreRow([this.btn0, this.btn1]);
    fitText(this.lb0, 26);
    this.lb2.height = this.words.height - 2 * MARGIN;
    fitText(this.lb2, 22, 14);
    super.open();
  }

  private showWays(): void {
    this.close();
    const { vo } = this;
    if (vo instanceof GoodsVo) showWayToGet(vo.coding);
    else GetFromPanel.instance.show(vo?.guide, vo?.name);
  }
}

/** Whether the player can get more of a thing somewhere just now. Some goods have a link that leads straight there. */
function hasWay(thing: Thing): boolean {
  if (thing instanceof GoodsVo) return GuideManager.leads(thing.guide) || waysOf(thing.guide_2).length > 0;
  return waysOf(thing.guide ?? '').length > 0;
}
