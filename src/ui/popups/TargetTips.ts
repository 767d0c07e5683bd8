import { Common } from '../../core/Common';
import { closePanels } from '../../core/panels';
import type { BaseEvent, DisplayObject, TouchInput } from '../../engine';

export interface TipTarget {
  target: DisplayObject;
  /** How far the tip is moved to the left, and up. */
  num: number;
  num1: number;
}

/**
 * Tips of small things on the screen: a tap on exactly the registered object shows its tip beside it,
 * any other tap closes it. An object that has left its parent is forgotten.
 */
export abstract class TargetTips<T extends TipTarget> {
  /** Most windows are forgotten after a while, and their objects with them. */
  private readonly tips = new WeakMap<DisplayObject, T>();

  /** The panel that shows the tips belongs to a feature and is known by its name. */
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
/** A tip keeps so far from the screen's left edge. */
const SIDE = 8;

/** Puts a tip with its lower edge a little below y, where it does not leave the screen; then moves it. */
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
