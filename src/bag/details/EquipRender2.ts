/*
 * Draws a piece into the parts inherited from `GoodRender`: the constructor restyles the name
 * label once, and `draw` refills the parts from the piece it is given.
 */
import { lang } from '../../core/text/lang';
import { GoodRender } from '../../ui/cells/GoodRender';
import { showHeroEffect } from '../../ui/cells/heroEffect';
import { frameOf, iconOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { fitText } from '../../ui/placing';
import type { EquipVo } from '../equipment/EquipDefinition';

/** A piece of equipment with its name, in colours for a parchment ground. */
export class EquipRender2 extends GoodRender<EquipVo> {
  constructor() {
    super();
    Object.assign(this.nameLb, { x: -16, width: 122, height: 22, stroke: 0, color: tint.ink });
  }

  protected override draw(piece: EquipVo): void {
    const { enhanceLv, quality, stage } = piece;
    this.nameLb.text = piece.name;
    fitText(this.nameLb, 17, 11);
    this.bg.source = frameOf(quality);
    this.pic.source = iconOf(piece);
    // Level 1 shows nothing; from level 2 on the number is followed by the level text. Writing ''
    // also clears what an earlier piece left in the cell.
    this.count.text = enhanceLv > 1 ? `${enhanceLv}${lang(1001506)}` : '';
    this.pic0.visible = piece.getIsuit();
    this.img.visible = this.lb1.visible = true;
    this.lb1.text = stage;
    showHeroEffect(this, quality);
  }
}
