/*
 * Explains one skill of a hero in a shared tip. `skillOf` picks the skill and its level from the
 * hero, `setData` looks up the texts for this level and the next, and `stack` lays the parts out
 * once the texts are set, so that the tip is placed with its final height.
 */
import { SkillDefinition } from '../core/tables/SkillDefinition';
import { SkillLvDefinition } from '../core/tables/SkillLvDefinition';
import { coloured, lang } from '../core/text/lang';
import { only } from '../core/util/only';
import { Component, type Parts } from '../engine';
import { placeTip } from '../ui/popups/TargetTips';
import { HeroSkill } from '../ui/popups/TipManager1';
import type { HeroVo } from './HeroVo';
import { RoleAllSkillTip1Skin } from './tipSkins';

const INDENT = '     ';
const NOT_YET = '#a8440c';

export interface RoleAllSkillTip1 extends Parts<typeof RoleAllSkillTip1Skin> {}

/** The tip of a hero's skill: its effect now, and at the next level. */
export class RoleAllSkillTip1 extends Component {
  static override readonly skin = RoleAllSkillTip1Skin;

  static get instance(): RoleAllSkillTip1 {
    return only(RoleAllSkillTip1);
  }

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  setData(hero: HeroVo, kind: HeroSkill, x: number, y: number, left = 0, up = 0): void {
    const [skill, level] = skillOf(hero, kind);
    const intro = (at: number) => SkillLvDefinition.instance.row(skill, at).intro;
    const locked = lang(kind === HeroSkill.own ? 1001761 : 1001760);
    const next = intro(level + 1);

    this.pic.source = `203_json.203_skill${kind}`;
    // At level 0 the name still says Lv.1, `txt0` shows the locked note, and the lower part
    // describes level 1.
    this.nameLb.text = `${SkillDefinition.instance.row(skill).name} Lv.${level || 1}`;
    this.txt0.html = INDENT + (level > 0 ? intro(level) : locked + coloured(NOT_YET, lang(1001757)));
    this.title1.text = next ? `${lang(1001759)}${lang(1001761 + kind)} Lv.${level + 1}` : lang(1001758);
    this.txt1.text = INDENT + next;
    this.ground1.visible = !!next;

    const height = this.stack();
    placeTip(this, this.bg.width, height, x, y, left, up);
  }

  /** Puts the parts below one another and returns the total height. */
  private stack(): number {
    const { bg, title0, txt0, title1, ground1, txt1 } = this;
    // Goes from top to bottom, because each y builds on the part above it.
    txt0.y = title0.y + title0.height + 6;
    title1.y = txt0.y + txt0.textHeight + 18;
    ground1.y = title1.y + title1.height + 8;
    txt1.y = ground1.y + 12;
    ground1.height = txt1.textHeight + 24;
    // Without a next level the background ends below `title1`: y 200 and height 20 give 220, plus
    // 36 makes 256.
    const end = ground1.visible ? ground1.y + ground1.height : title1.y + title1.height;
    bg.height = end + 36;
    return bg.height;
  }
}

/** The hero's skill of this kind, and its level. Level 0: not learned yet. */
export function skillOf(hero: HeroVo, kind: HeroSkill): [id: number, level: number] {
  if (kind === HeroSkill.weapon) return [hero.skill_mq, hero.outfitLevel];
  if (kind === HeroSkill.bond) return [hero.skill_yoke, hero.fetterSkillLevel];
  // The hero's own skill has no counter of its own: with 3 stars it is at level 3, and the tip
  // previews level 4.
  return [hero.skill_hero, hero.star];
}
