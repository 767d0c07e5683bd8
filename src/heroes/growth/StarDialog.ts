/*
 * Lays out the choice of a further star and leaves the hero, the price and the request to a
 * subclass. The subclass passes two stages to `compare` and the price to `offer`, and does so
 * again when its data changes. A tap on `btn1` runs its `gainStar`. Both stages go through
 * `describe` for the skill and `showBonus` for the attributes.
 */
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import type { Attribute } from '../../core/tables/attributes';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { SkillLvDefinition } from '../../core/tables/SkillLvDefinition';
import { lang } from '../../core/text/lang';
import type { Label, Parts, Picture } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { attributeSign } from '../../ui/cells/AttributeTile';
import type { Thing } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { TipManager } from '../../ui/popups/TipManager';
import { RoleStarPanel1Skin } from './popupSkins';

const RULES = 1005068;
const AT_BEST = 1001128;
const GAIN_A_STAR = 1001105;

/** The bonus at a number of stars. The number is also the level of the skill. */
export interface StarStage {
  stars: number;
  bonus: readonly Attribute[];
}

export interface StarDialog extends Parts<typeof RoleStarPanel1Skin> {}

/** Offers a star: the skill and the bonus before and after, and the cost. */
export abstract class StarDialog extends Popup {
  static override readonly skin = RoleStarPanel1Skin;

  /** Text id that says whose skill it is. */
  protected abstract readonly skillOwner: number;

  /**
   * Fields of a subclass, `skillOwner` among them, are not set yet while this runs. They may be
   * read only later, as `describe` does.
   */
  constructor() {
    super();
    this.btn1.on('tap', this.gainStar, this);
    this.note.on('tap', () => RulePanel.instance.show(RULES, 6));
  }

  protected abstract gainStar(): void;

  /** `next` is undefined when all stars are reached. */
  protected compare(skill: number, now: StarStage, next: StarStage | undefined): void {
    this.stars.lit = now.stars;
    this.describe(skill, this.skillPic, this.skillLb, now.stars, 66, 126);
    showBonus([this.att, this.def, this.hp], [this.attSign, this.defSign, this.hpSign], now.bonus);
    this.group.visible = !!next;
    this.max.visible = !next;
    // Without a next stage, `max` stands in for `group`, and the second set of labels is left as
    // it was.
    if (!next) return;
    this.stars0.lit = next.stars;
    this.describe(skill, this.skillPic0, this.skillLb0, next.stars, 15, 15);
    showBonus([this.att0, this.def0, this.hp0], [this.attSign0, this.defSign0, this.hpSign0], next.bonus);
  }

  /** With all stars reached (`isBest`) it only shows how many fragments the player holds. */
  protected offer(price: Thing | undefined, isBest: boolean): void {
    const held = price ? holdingOf(price) : 0;
    this.chipCell.visible = !!price;
    this.chipCell.data = price;
    if (isBest) this.chipCell.count.text = AutoUtil.getNumberStr1(held);
    this.btn1.label = lang(isBest ? AT_BEST : GAIN_A_STAR);
    AutoUtil.setBtnEabled(this.btn1, !isBest);
    // The dot tells that the star can be paid for: with a price of 20 it shows for 30 held, but
    // not for 10. At the top star it stays off.
    this.btn1.note.visible = !isBest && held >= (price?.num ?? 0);
  }

  private describe(
    skill: number,
    icon: Picture,
    line: Label,
    level: number,
    iconLeft: number,
    lineLeft: number,
  ): void {
    const { name, icon: picture } = SkillDefinition.instance.row(skill);
    const title = `${name} Lv.${level}`;
    icon.source = `${picture}_png`;
    // At 0 stars the tip uses the text of level 1, and the line shows the name with a note in
    // place of "Lv.0". At 3 stars both the text and the title are those of level 3.
    const { intro } = SkillLvDefinition.instance.row(skill, Math.max(1, level));
    const note = level === 0 ? lang(1001174) : '';
    line.text = note ? name + note : title;
    TipManager.instance.addTip(icon, lang(this.skillOwner), title, note, intro, iconLeft);
    TipManager.instance.addTip(line, lang(this.skillOwner), title, note, intro, lineLeft, 22);
  }
}

/**
 * Matches labels, signs and bonuses by index, so `signs` must be as long as `labels`. With two
 * bonuses for three labels, the third label and sign are emptied, which also removes what an
 * earlier call wrote there.
 */
function showBonus(labels: Label[], signs: Picture[], bonus: readonly Attribute[]): void {
  const names = AttributeDefinition.instance;
  labels.forEach((label, i) => {
    const [code, value] = bonus[i] ?? [];
    signs[i]!.source = code ? attributeSign(code) : '';
    label.text = code ? `${names.getName(code)} +${names.getValue1(code, value ?? 0)}` : '';
  });
}
