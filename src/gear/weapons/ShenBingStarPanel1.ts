import { BagData } from '../../bag/inventory/BagData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { type Attribute, getAttributesArray } from '../../core/tables/attributes';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { StarDialog, type StarStage } from '../../heroes/growth/StarDialog';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { firstOf } from '../../ui/cells/things';
import { canPay } from '../../ui/holdings';
import { ShenBingDefinition } from './ShenBingDefinition';
import { ShenBingLvEvent } from './ShenBingEvents';

const TOO_FEW = 1358;

/** Attack, defence and health that a weapon gives at a level. */
export const bonusOf = (type: number, level: number): Attribute[] =>
  getAttributesArray(ShenBingDefinition.instance.row(type, level).star_effect).slice(0, 3);

/** Offers the next level of a hero's famed weapon. */
export class ShenBingStarPanel1 extends StarDialog {
  static get instance(): ShenBingStarPanel1 {
    return only(ShenBingStarPanel1);
  }

  protected readonly skillOwner = 1001176;
  private shown!: HeroVo;
  /** Whether `shown` is one of the player's heroes, and not a preview. */
  private isOwn = false;

  constructor() {
    super();
    // Moves the picture, because wide weapons such as fans and books would cover the name.
    Object.assign(this.pic, { y: 238, scale: 1 });
    hear(this, BagData.instance, 'update', this.draw);
    hear(this, RoleData.instance, 'update', this.draw);
  }

  /** The current record of the hero. The reply to the last request may arrive after the popup was opened again. */
  private get hero(): HeroVo {
    return this.isOwn ? RoleData.instance.asNow(this.shown) : this.shown;
  }

  show(hero: HeroVo): void {
    this.shown = hero;
    this.isOwn = RoleData.instance.getHero(hero.id) === hero;
    this.title.text = lang(1003140);
    this.draw();
    this.open();
  }

  private get weapon() {
    return ShenBingDefinition.instance.row(this.hero.mq_type, this.hero.outfitLevel);
  }

  private draw(): void {
    const { weapon } = this;
    const { mq_type, outfitLevel, skill_mq } = this.hero;
    const isBest = !ShenBingDefinition.instance.row(mq_type, outfitLevel + 1).name;
    const stage = (stars: number): StarStage => ({ stars, bonus: bonusOf(mq_type, stars) });
    this.nameLb.text = weapon.name;
    this.pic.show(weapon.pic);
    this.compare(skill_mq, stage(outfitLevel), isBest ? undefined : stage(outfitLevel + 1));
    this.offer(firstOf(weapon.cost), isBest);
  }

  protected gainStar(): void {
    const { hero, weapon } = this;
    if (!canPay(weapon.cost, TOO_FEW)) return;
    dispatch(new ShenBingLvEvent({ heroId: hero.id }));
    this.close();
  }
}
