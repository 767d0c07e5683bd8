import { later } from '../../core/mvc/life';
import { type Parts, stopTweens, tween } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { UpDefinition } from '../../heroes/UpDefinition';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { WarData } from '../WarData';
import { BAR, WarRewardUnitSkin } from './skins';

export interface Learner {
  hero: HeroVo;
  /** Experience that the hero gets from the battle. */
  gained: number;
  /**
   * Whether the text stands higher up. In a large team that is so for every other hero, so that the texts don't
   * overlap.
   */
  isHigh: boolean;
}

/** How much of the level the hero had before the battle and has now, from 0 to 1, and whether the level is new. */
export function progressOf({ id, level, quality, heroExp }: HeroVo): {
  before: number;
  now: number;
  isNew: boolean;
} {
  const { exp } = UpDefinition.instance.row(level, quality);
  const part = (value: number) => (exp > 0 ? Math.min(1, Math.max(0, value / exp)) : 0);
  const then = WarData.instance.heroesBefore.get(id);
  const isNew = !!then && then.level < level;
  return { before: isNew ? 0 : part(then?.exp ?? heroExp), now: part(heroExp), isNew };
}

/**
 * Whether the hero could learn nothing from the battle. A hero can't rise above the player's level, and the player's
 * level after the battle counts.
 */
export const isHeld = ({ id, level }: HeroVo): boolean =>
  RoleData.instance.level <= (WarData.instance.heroesBefore.get(id)?.level ?? level);

/** y of the text about a hero. It leaves the face free. */
const WORDS = { low: 182, high: 64 };

/** ms until a new level is celebrated. By then the other heroes have got their experience. */
const TO_LEVEL = 1000;

export interface WarRewardUnit extends Parts<typeof WarRewardUnitSkin> {}

/** A hero who has fought, with the experience from the battle. */
export class WarRewardUnit extends ListRenderer<Learner> {
  static override readonly skin = WarRewardUnitSkin;

  protected override draw(learner: Learner): void {
    const { hero, isHigh } = learner;
    this.body.show(hero.pic);
    this.mc.show();
    this.mc.y = isHigh ? WORDS.high : WORDS.low;
    stopTweens(this.bar);
    this.bar.width = progressOf(hero).before * BAR.hero;
    this.showGain(learner);
  }

  private showGain({ hero, gained }: Learner): void {
    this.lb.text = `+${isHeld(hero) ? 0 : gained}`;
    this.lb.visible = gained > 0;
  }

  /** Plays the gain of experience. By now the server has sent it, in a new record of the hero. */
  playExp(): void {
    const learner = this.vo;
    if (!learner) return;
    const { hero } = learner;
    const { before, now, isNew } = progressOf(RoleData.instance.getHero(hero.id) ?? hero);
    this.bar.width = before * BAR.hero;
    tween(this.bar).to({ width: now * BAR.hero }, 100);
    this.body.play('shengli');
    this.showGain(learner);
    if (this.lb.visible) AutoUtil.lightDis(this.lb);
    if (isNew)
      later(this, TO_LEVEL, () => {
        if (this.vo !== learner) return;
        this.mc.flash('zhanlitisheng02');
      });
  }
}
