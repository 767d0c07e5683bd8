import { later } from '../../core/mvc/life';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { SkillLvDefinition } from '../../core/tables/SkillLvDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { type Parts, tween } from '../../engine';
import { lightStar } from '../../ui/anim/lightStar';
import { Popup } from '../../ui/popups/Popup';
import type { HeroVo } from '../HeroVo';
import { RoleData } from '../RoleData';
import { appear, hide } from './appear';
import { RoleStarPanelSkin } from './popupSkins';
import { nameStats, statsOf, writeStats } from './stats';

const BEGIN = 200;
const LIGHTS = 800;
const COUNT = 520;
const FLIGHT = { scale: 5, x: 70, y: 66, rest: 600 };

export interface RoleStarPanel extends Parts<typeof RoleStarPanelSkin> {}

/** What a new star brings: attack, defence and health before and after, and a higher skill level. */
interface StarGain {
  stars: number;
  before: readonly number[];
  /** Called only when the values start to count up, because the server may send them late. */
  after(): readonly number[];
  skill: number;
  /** Text id that says whose skill it is. */
  owner: number;
}

/**
 * Celebrates the new star of a hero or weapon: the star flies to its place, the attributes count up, the skill rises.
 * It can be closed once everything shows.
 */
export class RoleStarPanel extends Popup {
  static override readonly skin = RoleStarPanelSkin;

  static get instance(): RoleStarPanel {
    return only(RoleStarPanel);
  }

  private isOver = false;

  constructor() {
    super();
    nameStats(this);
  }

  show(hero: HeroVo): void {
    const { starList1: before } = RoleData.instance;
    // The server's preview may be missing, or already be about the next star.
    const isThis = ({ heroId, star }: HeroVo) => heroId === hero.heroId && star === hero.star;
    const after = () => statsOf(RoleData.instance.starList.find(isThis) ?? hero);
    this.celebrate({ stars: hero.star, before, after, skill: hero.skill_hero, owner: 1001175 });
  }

  celebrate({ stars: count, before, after, skill, owner }: StarGain): void {
    const { eft, group, group0, group1, img1, lv, img, title, stars } = this;
    this.isOver = false;
    this.open();
    hide(group, group0, group1, img1, lv, img, title);
    stars.lit = count - 1;
    writeStats(this, before);

    const { name, icon } = SkillDefinition.instance.row(skill);
    this.skillPic.source = `${icon}_png`;
    this.skillLb.text = `${lang(owner)} ${name} Lv.${count - 1}`;
    this.intro.text = SkillLvDefinition.instance.row(skill, count).intro;
    lv.text = `Lv.${count}`;
    const end = this.skillLb.x + this.skillLb.textWidth;
    img1.x = end + 9;
    lv.x = end + 54;

    eft.show();
    eft.show('shengxing01');
    later(this, BEGIN, () => appear(this, [[group, 300]]));
    later(this, LIGHTS, () => {
      const place = stars.stars[count - 1];
      if (place)
        lightStar(place, () => appear(this, [[group0, 300]], () => this.count(before, after())), FLIGHT);
      else this.end();
    });
  }

  private count(before: readonly number[], after: readonly number[]): void {
    const counter = { share: 0 };
    const write = () =>
      writeStats(
        this,
        after.map((value, i) => (before[i] ?? 0) + counter.share * (value - (before[i] ?? 0))),
      );
    tween(counter).onStep(write).to({ share: 1 }, COUNT);
    later(this, COUNT, this.end);
  }

  private end(): void {
    const { group1, img1, lv, img, title } = this;
    const steps = [
      [group1, 200],
      [img1, 450],
      [lv, 450],
      [img, 100],
      [title, 100],
    ] as const;
    appear(this, steps, () => {
      this.isOver = true;
    });
  }

  protected override onTap(): void {
    this.back();
  }

  override back(): void {
    if (this.isOver) this.close();
  }
}
