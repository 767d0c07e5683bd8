/*
 * Draws one cell for a hero or a thing, using the shared goods skin with a selection frame and a
 * plus sign added. `draw` fills the cell from a record and `clear` empties it. Both set the same
 * parts, so a reused cell shows nothing of its last record. Neither touches `select`, which starts
 * hidden and is left to the owner of the cell.
 */
import { LifeStarVo } from '../../../bonds/stars/LifeStarDefinition';
import { image, type Parts, skin } from '../../../engine';
import { HeroVo } from '../../../heroes/HeroVo';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { GoodRenderSkin } from '../../../ui/cells/skins';
import { frameOf, type Thing, writeNameBelow } from '../../../ui/cells/things';
import { EquipVo } from '../../equipment/EquipDefinition';

const LianLuRenderSkin = skin(90, 116, {
  ...GoodRenderSkin.parts,
  select: image('ui_json.select', {
    x: -6,
    y: -6,
    width: 102,
    height: 102,
    visible: false,
    touchEnabled: false,
  }),
  addBtn: image('btn_json.plus', { x: 23, y: 23, width: 44, height: 44, touchEnabled: false }),
});

export interface LianLuRender extends Parts<typeof LianLuRenderSkin> {}

/** A place for a hero or a thing. An empty one shows a plus. */
export class LianLuRender extends ListRenderer<Thing | HeroVo> {
  static override readonly skin = LianLuRenderSkin;

  protected override clear(): void {
    this.addBtn.visible = true;
    this.bg.source = frameOf(0);
    this.pic.source = this.nameLb.text = this.count.text = '';
    this.img.visible = this.lb1.visible = this.pic0.visible = false;
  }

  protected override draw(one: Thing | HeroVo): void {
    this.addBtn.visible = false;
    this.bg.source = frameOf(one.quality);
    this.pic.source = `${one.pic}_png`;
    writeNameBelow(this.nameLb, one);
    const piece = one instanceof EquipVo ? one : undefined;
    // Equipment has its own stage; other records may carry one in `e_stage`. Without either, the
    // stage is 0, which hides the badge and its number.
    const stage = piece?.stage ?? ('e_stage' in one ? Number(one.e_stage) : 0);
    this.img.visible = this.lb1.visible = stage > 0;
    this.lb1.text = stage;
    this.pic0.visible = !!piece?.getIsuit();
    const grows = one instanceof HeroVo || one instanceof LifeStarVo;
    // An `undefined` level selects the amount below. A level of 0 does not: it leaves the text
    // empty, so neither `Lv.0` nor an amount appears.
    const level = piece?.enhanceLv ?? (grows ? one.level : undefined);
    if (level !== undefined) this.count.text = level ? `Lv.${level}` : '';
    else this.count.text = 'num' in one && one.num ? `x${AutoUtil.getNumberStr(one.num)}` : '';
  }
}
