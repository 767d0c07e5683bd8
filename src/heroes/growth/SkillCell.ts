/*
 * Shows one skill of a hero, with `skillOf` supplying both the skill and its level.
 */
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { Component, type Parts } from '../../engine';
import { type HeroSkill, TipManager1 } from '../../ui/popups/TipManager1';
import type { HeroVo } from '../HeroVo';
import { skillOf } from '../RoleAllSkillTip1';
import { SkillCellSkin } from './cellSkins';

const TIP_LEFT = 53;

export interface SkillCell extends Parts<typeof SkillCellSkin> {}

/** One of a hero's skills: its level, or a lock. A tap shows its tip. */
export class SkillCell extends Component {
  static override readonly skin = SkillCellSkin;

  show(hero: HeroVo, kind: HeroSkill): void {
    // A level of 3 shows as "Lv.3" without the lock. At 0 or below the level text is empty and the
    // lock shows, but the skill's picture and its tip stay.
    const [skill, level] = skillOf(hero, kind);
    this.kind.source = `203_json.203_skill${kind}`;
    this.pic.source = `${SkillDefinition.instance.row(skill).icon}_png`;
    this.lv.text = level > 0 ? `Lv.${level}` : '';
    this.suo.visible = level <= 0;
    TipManager1.instance.addTip(this.pic, hero, kind, TIP_LEFT);
  }
}
