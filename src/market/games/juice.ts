import { type Container, type DisplayObject, ease, Label, Picture, stopTweens, tween } from '../../engine';
import { centred } from '../../ui/kit';

// Effects that make a hit felt: parts that leap, fly apart, rise and shake. None of them takes touches.

/** Makes a part that has just changed leap up and come back to its size. */
export function leap(part: DisplayObject, by = 1.35, ms = 220): void {
  stopTweens(part);
  Object.assign(part, { scaleX: by, scaleY: by });
  tween(part).to({ scaleX: 1, scaleY: 1 }, ms, ease.backOut);
}

/** Makes the ground tremble. */
export function shake(part: Container, reach = 10): void {
  stopTweens(part);
  const trembling = tween(part);
  for (const share of [1, -0.8, 0.5, -0.3, 0]) trembling.to({ x: reach * share, y: reach * share * 0.4 }, 45);
}

interface Burst {
  x: number;
  y: number;
  count?: number;
  size?: number;
  /** The side to which most of them fly, from -1 to 1. */
  side?: number;
}

/** Makes splinters or sparks fly apart and fall. */
export function burst(
  parent: Container,
  source: string,
  { x, y, count = 9, size = 22, side = 0 }: Burst,
): void {
  for (let i = 0; i < count; i++) {
    const width = size * (0.5 + Math.random() * 0.8);
    const chip = Object.assign(new Picture(), {
      source,
      width,
      height: width,
      pivotX: width / 2,
      pivotY: width / 2,
      x,
      y,
      touchEnabled: false,
      rotation: Math.random() * 360,
    });
    parent.addChild(chip);
    const far = (Math.random() - 0.5 + side * 0.7) * 260;
    const high = 40 + Math.random() * 110;
    const ms = 380 + Math.random() * 240;
    tween(chip).to({ x: x + far, rotation: chip.rotation + far * 3 }, ms);
    tween(chip)
      .to({ y: y - high }, ms * 0.4, ease.quadOut)
      .to({ y: y + 90, alpha: 0 }, ms * 0.6, ease.quadIn)
      .call(() => chip.detach());
  }
}

interface Gain {
  x: number;
  y: number;
  text: string;
  color?: number;
  size?: number;
  /** Stands before the text. */
  icon?: string;
}

const ICON = 44;

/** Makes a gain rise from where it was won. */
export function rise(parent: Container, { x, y, text, color = 0xffe58a, size = 38, icon = '' }: Gain): void {
  const label = Object.assign(new Label(), {
    text,
    size,
    color,
    bold: true,
    stroke: 5,
    strokeColor: 0x3a1a0c,
    width: 240,
    height: 60,
    pivotX: 120,
    pivotY: 30,
    x,
    y,
    touchEnabled: false,
    ...centred,
  });
  const parts: DisplayObject[] = [parent.addChild(label)];
  if (icon) {
    const pivot = { pivotX: ICON / 2, pivotY: ICON / 2 };
    const left = x - label.textWidth / 2 - ICON / 2 - 4;
    const picture = { source: icon, width: ICON, height: ICON, ...pivot, x: left, y, touchEnabled: false };
    parts.push(parent.addChild(Object.assign(new Picture(), picture)));
  }
  for (const part of parts) {
    Object.assign(part, { scaleX: 0.3, scaleY: 0.3 });
    tween(part)
      .to({ scaleX: 1, scaleY: 1 }, 200, ease.backOut)
      .wait(260)
      .to({ y: y - 70, alpha: 0 }, 320, ease.quadIn)
      .call(() => part.detach());
  }
}
