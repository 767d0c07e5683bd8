import { BagData } from '../../bag/inventory/BagData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { getAttributesArray } from '../../core/tables/attributes';
import { only } from '../../core/util/only';
import { thingsOf } from '../../ui/cells/things';
import { canPay } from '../../ui/holdings';
import { RoleStarEvent, RoleStarEvent1 } from '../HeroEvents';
import type { HeroVo } from '../HeroVo';
import { hasAllStars } from '../levelDots';
import { RoleData } from '../RoleData';
import { StarDefinition } from '../StarDefinition';
import { StarDialog, type StarStage } from './StarDialog';

const FEW_CHIPS = 1354;

/** Offers a hero's next star for its fragments. */
export class RoleStarPanel1 extends StarDialog {
  static get instance(): RoleStarPanel1 {
    return only(RoleStarPanel1);
  }

  protected readonly skillOwner = 1001175;
  private shown!: HeroVo;

  constructor() {
    super();
    hear(this, BagData.instance, 'update', this.refresh);
    // The reply to the last request may arrive while the popup shows the next star.
    hear(this, RoleData.instance, 'update', this.refresh);
  }

  private refresh(): void {
    if (this.isOpen) this.show1();
  }

  private get vo(): HeroVo {
    return RoleData.instance.asNow(this.shown);
  }

  show(hero: HeroVo): void {
    this.shown = hero;
    // Filled by the reply to `RoleStarEvent1`. `RoleStarPanel` later counts up to these values.
    RoleData.instance.starList = [];
    this.show1();
    this.open();
    dispatch(new RoleStarEvent1({ heroId: hero.heroId }));
  }

  private show1(): void {
    const { star, quality, name, pic, skill_hero } = this.vo;
    const isBest = hasAllStars(this.vo);
    const stage = (stars: number): StarStage => {
      const { effect } = StarDefinition.instance.row(quality, stars);
      return { stars, bonus: getAttributesArray(effect) };
    };
    this.nameLb.text = name;
    this.pic.show(pic);
    this.compare(skill_hero, stage(star), isBest ? undefined : stage(star + 1));
    this.offer(this.chip, isBest);
  }

  /** The hero's fragments, in the number that the next star costs. */
  private get chip() {
    const { quality, star, chip } = this.vo;
    const [fragment] = thingsOf(chip);
    return fragment && Object.assign(fragment, { num: StarDefinition.instance.row(quality, star).cost });
  }

  protected gainStar(): void {
    const { chip, vo } = this;
    if (!chip || !canPay([chip], FEW_CHIPS)) return;
    dispatch(new RoleStarEvent({ heroId: vo.id }));
    this.close();
  }
}
