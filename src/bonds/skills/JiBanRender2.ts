import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { JiBanData } from '../JiBanData';
import type { JiBanVo } from '../JiBanDefinition';
import { JiBanSkillLvDefinition } from '../JiBanSkillLvDefinition';
import { JiBanRender2Skin } from './skins';

const FULL = 166;
/** Width of the area for the heroes. The level of the bond is to the right of it. */
const ROOM = 412;

export interface JiBanRender2 extends Parts<typeof JiBanRender2Skin> {}

/** A bond in the list, with its heroes and its level, or a seal if every skill is at the highest level. */
export class JiBanRender2 extends ListRenderer<JiBanVo> {
  static override readonly skin = JiBanRender2Skin;

  protected override draw(bond: JiBanVo): void {
    const data = JiBanData.instance;
    const isPerfect = data.jibanArr.includes(bond.id);
    const level = data.herojbanList1[bond.id] ?? 0;
    const exp = data.herojbanList[bond.id] ?? 0;
    const { exp: need, max_level } = JiBanSkillLvDefinition.instance.growth(level);
    this.heroes.show(bond);
    this.heroes.x = (ROOM - this.heroes.extent) / 2 + 6;
    this.bg.grey = this.grove.grey = !data.jibanBol(bond);
    this.img.visible = isPerfect;
    for (const part of [this.lv, this.hpbg, this.exp]) part.visible = !isPerfect;
    this.lv.text = `Lv.${level}`;
    this.exp.text = max_level ? 'MAX' : `${exp}/${need}`;
    this.hp.width = max_level ? FULL : need ? Math.min(FULL, (FULL * exp) / need) : 0;
    this.hp.visible = !isPerfect && this.hp.width > 0;
    this.pic.visible = data.canRaise(bond);
  }
}
