/*
 * Fills a popup with the name, level, power and attributes of one star. The star may be the
 * player's own, with its raised level, or a table row found by item id. Both are LifeStarVo, so
 * the same methods work out the numbers for either.
 */
import { Common } from '../../core/Common';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import type { Thing } from '../../ui/cells/things';
import { Popup } from '../../ui/popups/Popup';
import { LifeStarDefinition, LifeStarVo } from './LifeStarDefinition';
import { LifeStarTipSkin } from './skins';

export interface LifeStarTip extends Parts<typeof LifeStarTipSkin> {}

/** Shows the details of a life star, which the player owns or can win. */
export class LifeStarTip extends Popup {
  static override readonly skin = LifeStarTipSkin;

  static get instance(): LifeStarTip {
    return only(LifeStarTip);
  }

  constructor() {
    super();
    this.btn0.on('tap', this.close, this);
  }

  show(thing: Thing): void {
    // An owned star is used as it is, because the table row would show the wrong level. For an id
    // that the table lacks, the popup doesn't open. A table row is shared and must only be read
    // here.
    const star = thing instanceof LifeStarVo ? thing : LifeStarDefinition.instance.rowOf(thing.itemId ?? 0);
    if (!star) return;
    this.star.show(`${star.pic}_1`);
    this.nameLb.text = star.name;
    this.nameLb.color = Common.config.getColor(star.quality);
    this.lv.text = lang(1001137, star.level);
    this.zdl.text = RoleAllData.instance.getZdl(star.getZdl());
    const attributes = star.getEffetAll();
    // There is room for two attributes. A missing one clears its line.
    for (const [i, line] of [this.effect0, this.effect1].entries()) {
      const [code, value = 0] = attributes[i] ?? [];
      line.text = code && AttributeDefinition.instance.getNameAtt2(code, value);
    }
    this.open();
  }
}
