/*
 * Stores text tips by the object they belong to and hands them to the panel `RoleAllSkillTip`.
 * `addTip` shows nothing yet: the tap listener in `TargetTips` later finds the tip by the tapped
 * object and calls `show` with a place on the stage. The base constructor listens on
 * `Common.stage`, so the stage must be set before `instance` is first used.
 */
import { panel } from '../../core/panels';
import { only } from '../../core/util/only';
import type { DisplayObject, TextRun } from '../../engine';
import { TargetTips, type TipTarget } from './TargetTips';

interface TextTip extends TipTarget {
  str: string | TextRun[];
  content: string;
  content1: string;
  lab: string | TextRun[];
}

declare module '../../core/panels' {
  interface Panels {
    RoleAllSkillTip: {
      setData(
        title: string | TextRun[],
        name: string,
        suffix: string,
        description: string | TextRun[],
        x: number,
        y: number,
        left?: number,
        up?: number,
      ): void;
    };
  }
}

/** Tips with a title, a name with a coloured suffix, and a description. */
export class TipManager extends TargetTips<TextTip> {
  static get instance(): TipManager {
    return only(TipManager);
  }

  constructor() {
    super('RoleAllSkillTip');
  }

  addTip(
    target: DisplayObject | undefined,
    str: string | TextRun[],
    content: string,
    content1: string,
    lab: string | TextRun[],
    num = 0,
    num1 = 0,
  ): void {
    // The object is the key, so a second tip for it replaces the first.
    if (target) this.register({ target, str, content, content1, lab, num, num1 });
  }

  protected override show(tip: TextTip, x: number, y: number): void {
    panel('RoleAllSkillTip')?.setData(tip.str, tip.content, tip.content1, tip.lab, x, y, tip.num, tip.num1);
  }
}
