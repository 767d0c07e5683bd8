/*
 * Draws a blueprint, either as a cell in the list below or as the large one that the player has
 * chosen. `ChosenBlueprint` lets the list cell draw everything first and then changes what should
 * differ, so its own steps must follow `super.draw`.
 */
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, iconOf, writeNameBelow } from '../../ui/cells/things';
import { fitText } from '../../ui/placing';
import type { HeldItem } from '../inventory/BagData';
import { LianLuRender2Skin } from './cellSkins';
import { LianLuData } from './LianLuData';

export interface LianLuRender2 extends Parts<typeof LianLuRender2Skin> {}

/** A blueprint with its stage and how many copies the player has. */
export class LianLuRender2 extends ListRenderer<HeldItem> {
  static override readonly skin = LianLuRender2Skin;

  protected override draw(blueprint: HeldItem): void {
    this.bg.source = frameOf(blueprint.quality);
    this.pic.source = iconOf(blueprint);
    this.img.visible = this.lb1.visible = true;
    this.lb1.text = blueprint.e_stage;
    this.count.text = blueprint.num > 0 ? `x${AutoUtil.getNumberStr(blueprint.num)}` : '';
    writeNameBelow(this.nameLb, blueprint);
    // Compared by table id, because the chosen record may be an older object for the same
    // blueprint. With nothing chosen no cell is marked.
    this.select.visible = blueprint.itemId === LianLuData.instance.dZaoXuanVo?.itemId;
  }
}

/** The chosen blueprint. Its name gets a single, wider line. */
export class ChosenBlueprint extends LianLuRender2 {
  constructor() {
    super();
    Object.assign(this.nameLb, { x: -35, width: 160, height: 24 });
  }

  protected override draw(blueprint: HeldItem): void {
    super.draw(blueprint);
    // The base class has just set the mark, which would be on for the chosen blueprint, so it is
    // hidden afterwards.
    this.select.visible = this.count.visible = false;
    // Replaces the name that `writeNameBelow` wrote, before `fitText` adjusts the text to the
    // label.
    this.nameLb.text = blueprint.name;
    fitText(this.nameLb, 17, 11);
  }
}
