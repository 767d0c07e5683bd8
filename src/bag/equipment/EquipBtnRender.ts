import type { Component, Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, type Thing } from '../../ui/cells/things';
import { FodderCell } from '../../ui/feeding/FodderCell';
import { fitText } from '../../ui/placing';
import type { EquipjewelVo } from '../gems/EquipjewelDefinition';
import { EquipBtnRender1Skin, EquipBtnRenderSkin, type PieceParts } from './cellSkins';
import { EquipData, EquipView } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { equipMeal, type Fodder } from './fodder';

/** What a hero can wear in a place: a piece of equipment or a gem. */
export type Worn = EquipVo | EquipjewelVo;

/** Draws icon, quality, stage and level. */
function drawPiece(cell: PieceParts & Component, thing: Thing): void {
  const piece = thing.kind === 'equip' ? thing : undefined;
  cell.bg.source = frameOf(thing.quality);
  cell.pic.source = `${thing.pic}_png`;
  cell.plate.visible = cell.lb.visible = !!piece;
  cell.lb.text = piece?.stage;
  cell.pic1.visible = !!piece && piece.suit_id > 0;
  if (piece) cell.lv.text = `+${piece.enhanceLv}`;
  else cell.lv.text = thing.kind === 'gem' ? `Lv.${thing.level}` : '';
  AutoUtil.showQualityEff(thing.quality, cell, 45, 45, 3);
}

export interface EquipBtnRender extends Parts<typeof EquipBtnRenderSkin> {}

/** One of a hero's four places. An empty one shows what belongs there. */
export class EquipBtnRender extends ListRenderer<Worn> {
  static override readonly skin = EquipBtnRenderSkin;

  /** Number of the place, counted from 0. */
  idx = 0;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override clear(): void {
    const isGem = EquipData.instance.anNiu === EquipView.gems;
    this.addPic.source = isGem ? '203_bgGem_png' : `203_json.203_${5 + this.idx}`;
    this.addPic.visible = true;
    for (const part of [this.bg, this.pic, this.pic1, this.plate, this.lb, this.lv, this.nameLb, this.zdl])
      part.visible = false;
    AutoUtil.showQualityEff(0, this, 0, 0);
  }

  protected override draw(worn: Worn): void {
    this.addPic.visible = false;
    for (const part of [this.bg, this.pic, this.lv, this.nameLb, this.zdl]) part.visible = true;
    drawPiece(this, worn);
    this.nameLb.text = worn.name;
    fitText(this.nameLb, 18, 12);
    this.zdl.text = AutoUtil.getNumberStr(worn.getZdl());
  }
}

export interface EquipBtnRender1 extends Parts<typeof EquipBtnRender1Skin> {}

/** The chosen piece or gem, whose values stand beside it. A tap shows all details. */
export class EquipBtnRender1 extends ListRenderer<Worn> {
  static override readonly skin = EquipBtnRender1Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(worn: Worn): void {
    drawPiece(this, worn);
  }
}

/** A piece or item that can be fed to another piece. */
export class EquipBtnRender2 extends FodderCell<Fodder> {
  protected readonly meal = equipMeal;
}
