/*
 * Draws one skill of a bond from a BondSkill, which JiBanPanel4 builds anew at each draw. The row
 * keeps no state of its own.
 */
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { SkillType } from '../JiBanDefinition';
import type { JiBanSkillVo } from './JiBanSkiilDefinition';
import { JiBanRender1Skin } from './skins';

const FULL = 92;

export interface BondSkill {
  type: SkillType;
  row: JiBanSkillVo;
  exp: number;
  isSelected: boolean;
  /** Whether the skill can be raised now. */
  canRise: boolean;
}

export interface JiBanRender1 extends Parts<typeof JiBanRender1Skin> {}

/** One of the five skills of a bond, with level, progress and attribute. */
export class JiBanRender1 extends ListRenderer<BondSkill> {
  static override readonly skin = JiBanRender1Skin;

  protected override draw({ type, row, exp, isSelected, canRise }: BondSkill): void {
    // With 30 of 120 experience the share is 0.25, which gives 25% and a bar of 92 * 0.25 = 23.
    // The highest level counts as full, and a need of 0 as empty.
    const share = row.max_level ? 1 : row.exp ? Math.min(1, exp / row.exp) : 0;
    // The text is cut at the plus signs: the first piece is the name, and the rest is joined again
    // as the value.
    const [name = '', ...value] = AttributeDefinition.instance.getNameAttStr1(row.effect).split('+');
    this.img.source = `268_json.type${type}`;
    this.img.grey = row.level === 0;
    this.lv.text = `Lv${row.level}`;
    this.lucky.text = `${Math.floor(100 * share)}%`;
    this.hp.width = FULL * share;
    this.hp.visible = share > 0;
    this.eff1.text = name;
    this.eff2.text = value.length > 0 ? `+${value.join('+')}` : '';
    this.xuanzh.visible = isSelected;
    this.pic.visible = canRise;
  }
}
