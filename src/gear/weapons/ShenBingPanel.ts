/*
 * Shows the weapon of the hero on the page, with its stars, skill and the price of the next level,
 * and switches the lower part between two views. Every redraw goes through draw, which takes all
 * values from the hero's record and the tables; the chosen view is the only state kept here.
 * Raising a level is left to ShenBingStarPanel1. Its success comes back as effupdate from
 * ShenBingData and starts the celebration in raised.
 */
import { BagData } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { hear, whileOnStage } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { SkillLvDefinition } from '../../core/tables/SkillLvDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { HeroPage } from '../../heroes/cards/HeroPage';
import { RoleStarPanel } from '../../heroes/growth/RoleStarPanel';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroView, RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { AutoUtil } from '../../ui/AutoUtil';
import { firstOf } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { RulePanel } from '../../ui/popups/RulePanel';
import { TipManager } from '../../ui/popups/TipManager';
import { openWindow } from '../../ui/window/openWindow';
import { jadeNote } from '../jades/jadeDots';
import { ShenBingController } from './ShenBingController';
import { HOLES, holeWaits, levelWaits, ShenBingData } from './ShenBingData';
import { ShenBingDefinition, type ShenBingVo } from './ShenBingDefinition';
import { bonusOf, ShenBingStarPanel1 } from './ShenBingStarPanel1';
import { ShenBingPanelSkin } from './skins';

const RULES = 1003160;
/**
 * The text code that heads the tip of the skill, also passed to the celebration as the skill's
 * owner.
 */
const SKILL = 1001176;
/** The page of the bag with the jades. */
const JADES = { tab: 1, page: 2 };

export interface ShenBingPanel extends Parts<typeof ShenBingPanelSkin> {}

/** The page of a hero's famed weapon. Below it are either the hero's jades or the weapon's holes. */
export class ShenBingPanel extends HeroPage {
  static override readonly skin = ShenBingPanelSkin;

  /**
   * False shows the jades in grp0, true the holes in grp1.
   */
  private showsHoles = false;

  constructor() {
    super();
    ShenBingController.listen();
    this.count0.on('tap', this.raise, this);
    // A tap on the price opens the same popup as the button count0.
    this.cost.act = () => this.raise();
    this.btn.on('tap', () => this.showView(false));
    this.btn0.on('tap', () => this.showView(true));
    this.bagBtn.on('tap', () => {
      if (FunVo.checkCondition(Fun.bag)) openWindow(Constants.UI_ID_BACKPACK, JADES.tab, JADES.page);
    });
    this.note1.on('tap', () => RulePanel.instance.show(RULES, 4));
    // Each time the page comes on stage it starts with the jades, whatever was chosen before.
    whileOnStage(this, () => {
      this.showsHoles = false;
    });
    // Only a gained level celebrates. Changes to the lines of a hole just redraw the page.
    hear(this, ShenBingData.instance, 'effupdate', this.raised);
    hear(this, ShenBingData.instance, ['effupdate1', 'texiaoUpdate'], this.redraw);
    hear(this, RoleData.instance, 'update', this.redraw);
    hear(this, BagData.instance, 'update', this.redraw);
    whenDotsMayChange(this, this.setNote);
  }

  /**
   * The mode decides what is offered: a preview hides the fighting power and both view buttons and
   * shows the tip, and the bag and the rules appear for the player's own heroes only.
   */
  protected override draw(hero: HeroVo): void {
    const { isOwn, mode } = this;
    const { mq_type, outfitLevel, fighting } = hero;
    const weapon = ShenBingDefinition.instance.row(mq_type, outfitLevel);
    const isPreview = mode === HeroView.preview;
    this.heading.show(hero);
    this.tjNo.visible = this.zdl.visible = !isPreview;
    this.zdl.text = RoleAllData.instance.getZdl(fighting);
    this.max0.text = this.owner;
    for (const part of [this.bagBtn, this.note1]) part.visible = isOwn;

    this.eff.show(weapon.pic);
    this.nameLb.text = weapon.name;
    this.stars.lit = outfitLevel;
    this.showSkill(hero);
    // A foreign hero gets neither price nor button, and neither does a weapon whose row has no
    // name.
    this.showCost(weapon, mode !== HeroView.foreign && !!weapon.name);

    // The button and its group share one value, so the selected button matches the visible group.
    this.btn.selected = this.grp0.visible = !this.showsHoles;
    this.btn0.selected = this.grp1.visible = this.showsHoles;
    this.btn.visible = this.btn0.visible = !isPreview;
    this.tip.visible = isPreview;
    this.grp0.show(hero, mode);
    [this.hole1, this.hole2, this.hole3].forEach((cell, i) => {
      cell.show(hero, HOLES[i] ?? 0, isOwn);
    });
    this.setNote();
  }

  /** Draws the price of the next level, and the button to the popup that sells it. */
  private showCost({ cost, star, star_max }: ShenBingVo, isShown: boolean): void {
    // A level without a cost gives no price, which hides the cell and moves the button from 290 to
    // 234.
    const price = firstOf(cost);
    this.cost.visible = isShown && !!price;
    this.cost.data = price;
    // At the last level the cell is given the amount the player holds. This must follow the
    // assignment of data, which would set the cell again.
    if (price && star_max === 1) this.cost.write(AutoUtil.getNumberStr1(holdingOf(price)));
    this.count0.visible = isShown;
    this.count0.x = price ? 290 : 234;
    // Level 0 has its own label, as the weapon is not yet gained there.
    this.count0.label = lang(star ? 1003129 : 1003115);
  }

  /** Draws the weapon's skill, whose level is that of the weapon. */
  private showSkill({ skill_mq, outfitLevel }: HeroVo): void {
    const { name, icon } = SkillDefinition.instance.row(skill_mq);
    // At level 0 the tip describes level 1 with an extra note, while the label stays blank and suo
    // is shown. At level 3 all of them use 3.
    const level = Math.max(1, outfitLevel);
    this.skillPic.source = `${icon}_png`;
    this.skillLv.text = outfitLevel ? `Lv.${outfitLevel}` : '';
    this.suo.visible = outfitLevel === 0;
    const { intro } = SkillLvDefinition.instance.row(skill_mq, level);
    const note = outfitLevel ? '' : lang(1001174);
    TipManager.instance.addTip(this.skillPic, lang(SKILL), `${name} Lv.${level}`, note, intro, 53);
  }

  private setNote(): void {
    const { hero, isOwn } = this;
    // The marks on the two view buttons also depend on getBol1 for this hero. The mark on count0
    // does not.
    const isHeard = !!hero && isOwn && RoleAllData.instance.getBol1(hero);
    this.btn.note.visible = isHeard && jadeNote(hero);
    this.btn0.note.visible = isHeard && HOLES.some((hole) => holeWaits(hero, hole));
    this.count0.note.visible = !!hero && isOwn && levelWaits(hero);
  }

  private showView(holes: boolean): void {
    // If the holes are not open to the player, the old view stays. The redraw follows in either
    // case and sets the buttons to match it.
    if (!holes || FunVo.checkCondition(Fun.weaponHoles)) this.showsHoles = holes;
    this.redraw();
  }

  private raise(): void {
    const { hero } = this;
    if (hero) ShenBingStarPanel1.instance.show(hero);
  }

  private raised(): void {
    const { hero } = this;
    // The player may have turned to another hero meanwhile.
    if (hero?.id !== ShenBingData.instance.changed.heroId) return;
    // The record already holds the new level here. For a gain from 4 to 5, outfitLevel is 5,
    // before takes the bonus of level 4 and after that of level 5.
    const { mq_type, outfitLevel, skill_mq } = hero;
    RoleStarPanel.instance.celebrate({
      stars: outfitLevel,
      before: bonusOf(mq_type, outfitLevel - 1).map(([, value]) => value),
      after: () => bonusOf(mq_type, outfitLevel).map(([, value]) => value),
      skill: skill_mq,
      owner: SKILL,
    });
  }
}
