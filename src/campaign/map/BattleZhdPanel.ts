import { WarData } from '../../battle/WarData';
import { Common } from '../../core/Common';
import { later } from '../../core/mvc/life';
import { offerPanel } from '../../core/panels';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import { Component, type DisplayObject, type Parts, type Picture, stopTweens, tween } from '../../engine';
import { clipFiles, loadAll } from '../../ui/anim/loadAll';
import { BattleData } from '../BattleData';
import { BattleZhdPanelSkin } from './skins';

const FADE_IN = 800;
/** The boss steps aside, then the skills appear one after the other. `at`, `step` and `ms` are in ms. */
const ASIDE = { at: 1120, ms: 120, x: 322, rays: 366 };
const SKILLS = { at: 1440, step: 120, ms: 200, pitch: 102 };
const FLASH = 600;
const END = 3600;
/** ms that the introduction waits for the boss's picture. */
const PATIENCE = 3000;

export interface BattleZhdPanel extends Parts<typeof BattleZhdPanelSkin> {}

/** Introduces the boss of a stage while the battle is paused. The battle goes on after that. */
export class BattleZhdPanel extends Component {
  static override readonly skin = BattleZhdPanelSkin;

  static get instance(): BattleZhdPanel {
    return only(BattleZhdPanel);
  }

  show(): void {
    const boss = UnitDefinition.instance.getMonster(BattleData.instance.boss_pic);
    if (!boss.heroId) {
      this.end();
      return;
    }
    Common.stage.addChild(this);
    this.quality.source = `ui_json.ui_q${boss.quality}`;
    this.roleBg.source = `ui_json.ui_rolebg${boss.quality}`;
    this.typePic.source = `ui_json.ui_ty${boss.act_type}${boss.job}`;
    this.country.source = `rolewz1_json.${boss.pic}_269`;
    this.nameLb.text = boss.name;
    this.boss.show(`${boss.pic}_l`);
    const skills = [boss.skill_hero, boss.skill_mq, boss.skill_yoke].filter(Boolean);
    const icons = skills.map((id) => `${SkillDefinition.instance.row(id).icon}_png`);
    for (const part of this.children.slice(1)) part.alpha = 0;
    // The introduction begins as soon as the boss's picture has loaded.
    let isWaiting = true;
    const begin = () => {
      if (isWaiting && this.parent) this.enter(icons);
      isWaiting = false;
    };
    later(this, PATIENCE, begin);
    loadAll(clipFiles(`${boss.pic}_l`), begin);
  }

  private enter(icons: string[]): void {
    const { boss, rays, group } = this;
    Object.assign(rays, { x: 320, alpha: 1 });
    this.flash.alpha = 1;
    boss.x = 279;
    for (const part of [group, boss]) appear(part, 0, FADE_IN);
    tween(boss).wait(ASIDE.at).to({ x: ASIDE.x }, ASIDE.ms);
    tween(rays).wait(ASIDE.at).to({ x: ASIDE.rays }, ASIDE.ms);
    const frames = [this.skillBg0, this.skillBg1, this.skillBg2];
    [this.skillPic0, this.skillPic1, this.skillPic2].forEach((pic: Picture, i) => {
      const shown = i < icons.length;
      // Centres the row of skills, however many there are.
      frames[i]!.x = 320 + (i - icons.length / 2) * SKILLS.pitch + 3;
      pic.x = frames[i]!.x + 6;
      pic.visible = frames[i]!.visible = shown;
      pic.source = icons[i] ?? '';
      for (const part of [frames[i]!, pic]) appear(part, SKILLS.at + i * SKILLS.step, SKILLS.ms);
    });
    later(this, FLASH, () => {
      this.flash.flash('tiaozhanqd01');
    });
    later(this, END, this.end);
  }

  /** Runs when the player presses the phone's back button. */
  back(): void {
    this.end();
  }

  /** Goes on with the stage's story if it has one, or else with the battle. */
  private end(): void {
    this.detach();
    const war = WarData.instance;
    const { stage, totalWarRound } = war;
    if (totalWarRound <= 1 && stage?.story) {
      war.duihuaNum = 1;
      offerPanel('GuidePanel2', (story) => story.play(stage));
      return;
    }
    war.pause = false;
    war.pauseChange++;
  }
}

function appear(part: DisplayObject, at: number, ms: number): void {
  stopTweens(part);
  part.alpha = 0;
  tween(part).wait(at).to({ alpha: 1 }, ms);
}
