import { Common } from '../../core/Common';
import { closePanels } from '../../core/panels';
import type { BaseEvent, DisplayObject, TouchInput } from '../../engine';

export interface TipTarget {
  target: DisplayObject;
  /** How far the tip moves to the left (`num`) and up (`num1`). */
  num: number;
  num1: number;
}

/**
 * Tips for small things on the screen. A tap on exactly the registered object shows its tip beside it, and any other
 * tap closes the tip. An object that leaves its parent loses its tip.
 */
export abstract class TargetTips<T extends TipTarget> {
  /** Weak, because most windows are forgotten after a while, and their objects with them. */
  private readonly tips = new WeakMap<DisplayObject, T>();

  /** The panel that shows the tips belongs to a feature, so only its name is known here. */
  constructor(private readonly panelName: string) {
    Common.stage.on('tap', this.hideTip, this, { capture: true }).on('tap', this.onTap, this);
  }

  protected register(tip: T): void {
    this.tips.set(tip.target, tip);
    tip.target.on('removed', this.forgetGone, this);
  }

  remove(target: DisplayObject): void {
    this.tips.delete(target);
  }

  /** Whether a tap on the object shows a tip. */
  has(target: DisplayObject): boolean {
    return this.tips.has(target);
  }

  protected abstract show(tip: T, x: number, y: number): void;

  hideTip(): void {
    closePanels([this.panelName]);
  }

  private forgetGone({ currentTarget }: BaseEvent): void {
    const target = currentTarget as DisplayObject;
    if (!target.parent) this.tips.delete(target);
  }

  private onTap({ target }: TouchInput): void {
    const tip = this.tips.get(target);
    if (!tip) return;
    const { x, y } = target.toStage(target.pivotX, target.pivotY);
    this.show(tip, x, y - 10);
  }
}

const TOP = 30;
/** Distance of a tip from the screen's left edge. */
const SIDE = 8;

/**
 * Places a tip with its lower edge a little below `y`, and keeps it on the screen. Then it moves the tip by `left`
 * and `up`.
 */
export function placeTip(
  tip: DisplayObject,
  width: number,
  height: number,
  x: number,
  y: number,
  left = 0,
  up = 0,
): void {
  const { stageWidth, stageHeight } = Common;
  let foot = y;
  if (y + height > stageHeight) foot = stageHeight - height;
  else if (y - height < TOP) foot = 10 + height;
  tip.x = Math.max(SIDE, Math.min(x, stageWidth - width) - left);
  tip.y = foot - up - height + TOP;
  Common.stage.addChild(tip);
}
