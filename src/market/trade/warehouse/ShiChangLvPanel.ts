/*
 * Fills a popup for a level just reached, then opens it and starts its animation. Whether a
 * workshop's row is found decides the content: a row leads to showGain, and no row leads to the
 * room in the warehouse before and after.
 */
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { firstOf, frameOf, iconOf } from '../../../ui/cells/things';
import { Popup } from '../../../ui/popups/Popup';
import { ShiChangDefinition, type ShiChangVo } from '../../ShiChangDefinition';
import { chanceBefore, chanceText, NEW_WARES, percent } from '../workshops/gains';
import { ShiChangLvPanelSkin } from './skins';
import { roomAt } from './stacks';

const [WAREHOUSE, LEVEL, ROOM] = [1008909, 1008959, 1008960];

export interface ShiChangLvPanel extends Parts<typeof ShiChangLvPanelSkin> {}

/** Celebrates a new level of a workshop or the warehouse, and shows what it brings. */
export class ShiChangLvPanel extends Popup {
  static override readonly skin = ShiChangLvPanelSkin;

  static get instance(): ShiChangLvPanel {
    return only(ShiChangLvPanel);
  }

  constructor() {
    super();
    this.btn.on('tap', this.close, this);
  }

  /** Workshop 0 is the warehouse. */
  show(build: number, level: number): void {
    const row = build ? ShiChangDefinition.instance.getVo1(build, level) : undefined;
    // level is the new level: show(0, 5) puts Lv.4 on the left and Lv.5 on the right.
    this.lv0.text = `${row?.name ?? lang(WAREHOUSE)}${lang(LEVEL)}Lv.${level - 1}`;
    this.lv1.text = `Lv.${level}`;
    this.group0.visible = !row;
    // The three conditions exclude each other, so exactly one group shows. A level equal to
    // NEW_WARES still shows the product rather than the chance.
    this.group1.visible = !!row && level > NEW_WARES;
    this.group2.visible = !!row && level <= NEW_WARES;
    if (row) this.showGain(row);
    else {
      this.lv2.text = `${lang(ROOM)}${roomAt(level - 1)}`;
      this.lv3.text = roomAt(level);
    }
    this.open();
    this.mc.show('shengjicg02');
    this.mc.play('daiji');
  }

  /**
   * Fills both workshop groups, whichever of them is visible.
   */
  private showGain(row: ShiChangVo): void {
    const product = firstOf(row.reward);
    if (product) {
      this.itemBg.source = frameOf(product.quality);
      this.pic.source = iconOf(product);
      this.nameLb.text = product.name;
    }
    this.lb.text = chanceText(row);
    this.lv4.text = `${percent(chanceBefore(row))}%`;
    this.lv5.text = `${percent(row.probability)}%`;
  }
}
