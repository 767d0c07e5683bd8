import { panel } from '../../core/panels';
import { only, onlyIfMade } from '../../core/util/only';
import type { DisplayObject } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { TargetTips, type TipPanel, type TipTarget } from './TargetTips';

/** Which of a hero's skills a tip tells about. */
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
    RoleAllSkillTip1: TipPanel & {
      setData(vo: HeroVo, type: HeroSkill, x: number, y: number, offsetX: number, offsetY: number): void;
    };
  }
}

/** Tips about the skills of a hero. */
export class TipManager1 extends TargetTips<SkillTip> {
  static get instance(): TipManager1 {
    return only(TipManager1);
  }

  /** Closes the tip that shows, if any. */
  static hideTip(): void {
    onlyIfMade(TipManager1)?.hideTip();
  }

  addTip(target: DisplayObject | undefined, vo: HeroVo, type = HeroSkill.own, num = 0, num1 = 0): void {
    this.register({ target, vo, type, num, num1 });
  }

  protected override show(tip: SkillTip, x: number, y: number): void {
    panel('RoleAllSkillTip1')?.setData(tip.vo, tip.type, x, y, tip.num, tip.num1);
  }

  override hideTip(): void {
    panel('RoleAllSkillTip1')?.hide();
  }
}
