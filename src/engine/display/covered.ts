import type { DisplayObject } from './DisplayObject';
import type { Picture } from './Picture';
import type { Stage } from './Stage';

/** Pictures on the stage that have no holes. */
const solid = new Set<Picture>();

/** To be called when a picture comes, goes, or gets another source. */
export function noteSolid(picture: Picture): void {
  if (picture.stage && picture.mayBeSolid) solid.add(picture);
  else solid.delete(picture);
}

/** The rows of the stage that a picture fills from side to side. */
interface Wall {
  picture: Picture;
  top: number;
  bottom: number;
}

/** What could be left out is found so many frames later at most. What has to be drawn again is so at once. */
const PAUSE = 15;

let standing: Picture[] = [];
let covered = new Set<DisplayObject>();
let pause = 0;

/**
 * Leaves out of the drawing what lies below pictures that fill the screen: a phone pays for each layer, seen or not.
 * To be called before each frame, with the rows of the stage that the screen shows, and whether anything has come, gone
 * or changed its place among the others since the last one.
 */
export function skipCovered(stage: Stage, top: number, bottom: number, isNew: boolean): void {
  const wallsOf = (pictures: Iterable<Picture>) =>
    [...pictures].flatMap((picture) => wallOf(picture, stage) ?? []);
  const holds = standing.length === 0 || fill(wallsOf(standing), top, bottom);
  const isRight = holds && (!isNew || covered.size === 0);
  if (isRight && --pause > 0) return;
  pause = PAUSE;
  const walls = wallsOf(solid).sort((a, b) => (isAbove(a.picture, b.picture) ? -1 : 1));
  const last = walls.findIndex((_, i) => fill(walls.slice(0, i + 1), top, bottom));
  standing = walls.slice(0, last + 1).map(({ picture }) => picture);
  const now = new Set(last < 0 ? [] : allBelow(walls[last]!.picture));
  for (const object of covered) if (!now.has(object)) object.view.culled = false;
  for (const object of now) if (!covered.has(object)) object.view.culled = true;
  covered = now;
}

/** Nothing when something shines through, or when it is too narrow. */
function wallOf(picture: Picture, stage: Stage): Wall | undefined {
  if (!picture.isSolid) return undefined;
  let { width: right, height: bottom } = picture;
  let [left, top] = [0, 0];
  for (let o: DisplayObject = picture; o !== stage; o = o.parent) {
    const { x, y, scaleX, scaleY, pivotX, pivotY } = o;
    if (!o.parent || !o.visible || o.view.alpha < 1 || o.rotation !== 0 || o.mask) return undefined;
    [left, right] = [x + (left - pivotX) * scaleX, x + (right - pivotX) * scaleX];
    [top, bottom] = [y + (top - pivotY) * scaleY, y + (bottom - pivotY) * scaleY];
  }
  if (Math.min(left, right) > 0 || Math.max(left, right) < stage.width) return undefined;
  return { picture, top: Math.min(top, bottom), bottom: Math.max(top, bottom) };
}

/** Whether they leave no row free. */
function fill(walls: readonly Wall[], top: number, bottom: number): boolean {
  let end = top;
  for (const wall of [...walls].sort((a, b) => a.top - b.top))
    if (wall.top <= end) end = Math.max(end, wall.bottom);
  return end >= bottom;
}

/** From the stage down. */
function wayTo(object: DisplayObject): DisplayObject[] {
  return object.parent ? [...wayTo(object.parent), object] : [object];
}

function isAbove(a: DisplayObject, b: DisplayObject): boolean {
  const [toA, toB] = [wayTo(a), wayTo(b)];
  const fork = toA.findIndex((object, i) => object !== toB[i]);
  const parent = toA[fork]?.parent;
  return !!parent && parent.indexOf(toA[fork]!) > parent.indexOf(toB[fork]!);
}

/** What is drawn before the object. Masks have to stay ready for what they mask. */
function allBelow(object: DisplayObject): DisplayObject[] {
  return wayTo(object).flatMap((part) => {
    const siblings = part.parent?.children ?? [];
    return siblings.slice(0, siblings.indexOf(part)).filter(({ view }) => view.includeInBuild);
  });
}
