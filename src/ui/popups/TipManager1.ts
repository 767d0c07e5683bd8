/*
 * Remembers which hero and which skill belong to an object, and passes both to the panel
 * `RoleAllSkillTip1` when `TargetTips` finds a tap on that object. The tip keeps the `HeroVo`
 * itself and no finished text, so the panel receives the very object that the caller registered.
 */
import { panel } from '../../core/panels';
import { only } from '../../core/util/only';
import type { DisplayObject } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { TargetTips, type TipTarget } from './TargetTips';

/** The skill of a hero that a tip describes. */
export enum HeroSkill {
  own = 1,
  weapon = 2,
  bond = 3,
}

interface SkillTip extends TipTarget {
  vo: HeroVo;
  type: HeroSkill;
}

declare module '../../core/panels' {
  interface Panels {
    RoleAllSkillTip1: {
      setData(hero: HeroVo, kind: HeroSkill, x: number, y: number, left?: number, up?: number): void;
    };
  }
}

/** Tips about the skills of a hero. */
export class TipManager1 extends TargetTips<SkillTip> {
  static get instance(): TipManager1 {
    return only(TipManager1);
  }

  constructor() {
    super('RoleAllSkillTip1');
  }

  addTip(target: DisplayObject | undefined, vo: HeroVo, type = HeroSkill.own, num = 0, num1 = 0): void {
    // A caller may pass a part that does not exist; then nothing is registered.
    if (target) this.register({ target, vo, type, num, num1 });
  }

  protected override show(tip: SkillTip, x: number, y: number): void {
    panel('RoleAllSkillTip1')?.setData(tip.vo, tip.type, x, y, tip.num, tip.num1);
  }
}
