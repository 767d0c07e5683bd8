import { Common } from '../../core/Common';
import type { DisplayObject, TouchInput } from '../../engine';

export interface TipTarget {
  target: DisplayObject;
  /** Taken off the tip's place. */
  num: number;
  num1: number;
}

/** The panel that shows a tip; a feature's own. */
export interface TipPanel {
  hide(): void;
}

/**
 * Tips of small things on the screen: a tap on exactly the registered object shows its tip beside it,
 * any other tap closes it. An object that has left its parent is forgotten.
 */
export abstract class TargetTips<T extends TipTarget> {
  private tips: T[] = [];

  constructor() {
    Common.stage.on('tap', this.onTap, this);
  }

  protected register(tip: Partial<TipTarget> & Omit<T, 'target'>): void {
    if (!tip.target) return;
    this.forgetGone();
    const at = this.tips.findIndex(({ target }) => target === tip.target);
    if (at < 0) this.tips.push(tip as unknown as T);
    else this.tips[at] = tip as unknown as T;
  }

  remove(target: DisplayObject): void {
    this.forgetGone();
    this.tips = this.tips.filter((tip) => tip.target !== target);
  }

  protected abstract show(tip: T, x: number, y: number): void;
  abstract hideTip(): void;

  private forgetGone(): void {
    this.tips = this.tips.filter(({ target }) => target.parent);
  }

  private onTap({ target }: TouchInput): void {
    this.forgetGone();
    const tip = this.tips.find((one) => one.target === target);
    if (!tip) {
      this.hideTip();
      return;
    }
    const at = target.toStage(target.pivotX, target.pivotY);
    this.show(tip, at.x, at.y - 10);
  }
}

const TOP = 30;

/** Puts a tip with its lower edge a little below y, where it does not leave the screen. */
export function placeTip(tip: DisplayObject, width: number, height: number, x: number, y: number): void {
  const left = x + width > Common.stageWidth ? Common.stageWidth - width : x;
  let foot = y;
  if (y + height > Common.stageHeight) foot = Common.stageHeight - height;
  else if (y - height < TOP) foot = 10 + height;
  tip.x = left;
  tip.y = foot - height + TOP;
  Common.stage.addChild(tip);
}
