/*
 * Builds the same grid of 400 texts from engine labels or from plain PixiJS texts. The caller's
 * function makes each text and adds it to its parent; the shared part places it and returns the
 * step that changes some of them.
 */
import { type Container, TextStyle } from 'pixi.js';
import { Label, type Stage } from '../../src/engine';
import type { Step } from './case';

const COUNT = 400;
const SIZE = 20;

function words(number: number): string {
  return `攻击力 +${number % 10_000} 级`;
}

/** Fills the screen with texts. `changing` of them change before each frame. */
function scene<T extends { text: string; x: number; y: number }>(newText: () => T, changing: number): Step {
  const texts = Array.from({ length: COUNT }, (_, i) => {
    const text = newText();
    text.text = words(i * 37);
    text.x = (i % 5) * 128;
    // Five columns of 128 fill the width of 640, and 80 rows of 14 take 1,120.
    text.y = Math.floor(i / 5) * 14;
    return text;
  });
  return (frame) => {
    // As 7 and 400 share no factor, no label is hit twice in a frame. With 50 changing, i = 2 in
    // frame 3 gives label 14 the number 152.
    for (let i = 0; i < changing; i++) texts[(i * 7) % COUNT]!.text = words(frame * changing + i);
  };
}

export function labels(stage: Stage, changing: number): Step {
  return scene(() => {
    const label = stage.addChild(new Label());
    label.size = SIZE;
    label.bold = true;
    label.stroke = 2;
    return label;
  }, changing);
}

type BareText = Container & { text: string };

export function bareTexts(
  root: Container,
  newText: (options: { style: TextStyle }) => BareText,
  changing: number,
): Step {
  const style = new TextStyle({
    fontFamily: 'Microsoft YaHei, Noto Sans CJK SC',
    fontSize: SIZE,
    fontWeight: 'bold',
    fill: 0xffffff,
    stroke: { width: 4, color: 0 },
  });
  return scene(() => root.addChild(newText({ style })), changing);
}
