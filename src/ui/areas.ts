import { Container, type DisplayObject, Label, Scroller } from '../engine';

/** A rectangle on the stage. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const overlap = (a: Box, b: Box) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** Size of the area in which two boxes overlap. */
export function shared(a: Box, b: Box): number {
  const wide = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const high = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return Math.max(0, wide) * Math.max(0, high);
}

function onStage(part: DisplayObject, { x, y, width, height }: Box): Box {
  const [from, to] = [part.toStage(x, y), part.toStage(x + width, y + height)];
  return { ...from, width: to.x - from.x, height: to.y - from.y };
}

/** Finds where a screen has texts, and other parts for which `wanted` is true. What a scroller hides is left out. */
export function areasIn(part: DisplayObject | undefined, wanted?: (part: DisplayObject) => boolean): Box[] {
  if (!part?.visible || part.alpha === 0) return [];
  if (part instanceof Label) {
    const ink = part.inkArea();
    return ink ? [onStage(part, ink)] : [];
  }
  const whole = () => onStage(part, { x: 0, y: 0, width: part.width, height: part.height });
  if (wanted?.(part)) return [whole()];
  if (!(part instanceof Container)) return [];
  const areas = part.children.flatMap((child) => areasIn(child, wanted));
  if (!(part instanceof Scroller)) return areas;
  const view = whole();
  return areas.filter((area) => overlap(area, view));
}
