import { later } from '../../core/mvc/life';
import { AutoUtil } from '../../core/util/AutoUtil';
import { type Parts, stopTweens, tween } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { UpDefinition } from '../../heroes/UpDefinition';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { BAR, WarRewardUnitSkin } from './skins';

export interface Learner {
  hero: HeroVo;
  /** Experience that the battle has brought him. */
  gained: number;
}

/** How far he was in his level before the battle and is now, from 0 to 1, and whether it is a new one. */
export function progressOf({ hero, gained }: Learner): { before: number; now: number; isNew: boolean } {
  const { exp } = UpDefinition.instance.row(hero.level, hero.quality);
  const part = (value: number) => (exp > 0 ? Math.min(1, Math.max(0, value / exp)) : 0);
  const before = Math.max(0, hero.heroExp - gained);
  return {
    before: part(before),
    now: part(hero.heroExp),
    // A new level begins with what was left of it. Who has none has not learnt anything.
    isNew: hero.heroExp > 0 && hero.heroExp < gained,
  };
}

/** ms until a new level is celebrated: the others have their experience by then. */
const TO_LEVEL = 2000;

/** A hero who has fought, with what he has learnt. */
export interface WarRewardUnit extends Parts<typeof WarRewardUnitSkin> {}
export class WarRewardUnit extends ListRenderer<Learner> {
  static override readonly skin = WarRewardUnitSkin;

  protected override draw(learner: Learner): void {
    const { hero, gained } = learner;
    const { before, isNew } = progressOf(learner);
    // Nobody gets beyond the level of his lord.
    const isHeld = RoleData.instance.level <= hero.level;
    this.body.show(hero.pic);
    this.mc.show();
    stopTweens(this.bar);
    this.bar.width = isHeld ? 0 : before * BAR.hero;
    this.lb.text = `+${isHeld ? 0 : gained}`;
    this.lb.visible = gained > 0;
    if (isNew && !isHeld)
      later(this, TO_LEVEL, () => {
        if (this.vo === learner) this.mc.show('zhanlitisheng02');
      });
  }

  playExp(): void {
    if (!this.vo) return;
    tween(this.bar).to({ width: progressOf(this.vo).now * BAR.hero }, 100);
    this.body.play('shengli');
    if (this.lb.visible) AutoUtil.lightDis(this.lb);
  }
}
