import { panel } from '../../core/panels';
import { only, onlyIfMade } from '../../core/util/only';
import type { DisplayObject } from '../../engine';
import { TargetTips, type TipPanel, type TipTarget } from './TargetTips';

interface TextTip extends TipTarget {
  str: string;
  content: string;
  content1: string;
  lab: string;
}

declare module '../../core/panels' {
  interface Panels {
    RoleAllSkillTip: TipPanel & {
      setData(
        title: string,
        name: string,
        suffix: string,
        description: string,
        x: number,
        y: number,
        offsetX: number,
        offsetY: number,
      ): void;
    };
  }
}

/** Tips with a title, a name with a coloured suffix, and a description. */
export class TipManager extends TargetTips<TextTip> {
  static get instance(): TipManager {
    return only(TipManager);
  }

  /** Closes the tip that shows, if any. */
  static hideTip(): void {
    onlyIfMade(TipManager)?.hideTip();
  }

  addTip(
    target: DisplayObject | undefined,
    str: string,
    content: string,
    content1: string,
    lab: string,
    num = 0,
    num1 = 0,
  ): void {
    this.register({ target, str, content, content1, lab, num, num1 });
  }

  protected override show(tip: TextTip, x: number, y: number): void {
    panel('RoleAllSkillTip')?.setData(tip.str, tip.content, tip.content1, tip.lab, x, y, tip.num, tip.num1);
  }

  override hideTip(): void {
    panel('RoleAllSkillTip')?.hide();
  }
}
