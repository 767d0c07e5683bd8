import { Common } from '../../core/Common';
import { type DisplayObject, Group, isPage, List } from '../../engine';
import { type Box, overlap } from '../areas';

/** The least y of a box, so that the window's title and the way back stay visible. */
const TOP = 110;
/** A wide part that is lower than this is not a page, but a slider or a field. */
const THIN = 60;
/** Height of the lowest button. */
const BUTTON = 24;
const COLUMNS = 10;

const rowsOf = ({ height }: Box) => Math.ceil(height / BUTTON);

/** Whether a tap at this point reaches something smaller than a page. */
function isTapped(x: number, y: number): boolean {
  let inside: DisplayObject | undefined;
  for (let part = Common.stage.stage?.objectAt(x, y) ?? null; part; part = part.parent) {
    if (part.hears('tap') || part.hears('begin')) {
      // A list listens for the taps on its cells, and a group with `touchThrough` for those on its parts.
      const hearsParts = part instanceof List || (part instanceof Group && part.touchThrough);
      const tapped = (hearsParts && inside) || part;
      return !isPage(tapped) || tapped.height < THIN;
    }
    inside = part;
  }
  return false;
}

/** Whether anything on a line across the box can be tapped. */
function isTappedAlong({ x, width }: Box, y: number): boolean {
  for (let i = 0; i < COLUMNS; i++) if (isTapped(x + ((i + 0.5) * width) / COLUMNS, y)) return true;
  return false;
}

/** Whether a box covers nothing that can be tapped and nothing that is `taken`. */
export function isFree(box: Box, taken: readonly Box[] = []): boolean {
  if (taken.some((other) => overlap(other, box))) return false;
  const rows = rowsOf(box);
  for (let line = 0; line <= rows; line++) {
    if (isTappedAlong(box, box.y + (line * box.height) / rows)) return false;
  }
  return true;
}

/**
 * The `y` at which a box covers nothing that can be tapped and nothing that is `taken`: its own, or the next free one
 * above. Undefined if the screen is too crowded.
 */
export function freePlace(box: Box, taken: readonly Box[] = []): number | undefined {
  const rows = rowsOf(box);
  const step = box.height / rows;
  let { y } = box;
  // This runs every second, and each point takes a walk through the whole screen. So it tests as few as possible.
  while (y >= TOP) {
    const place = { ...box, y };
    if (taken.some((other) => overlap(other, place))) {
      y -= step;
      continue;
    }
    let line = 0;
    while (line <= rows && !isTappedAlong(box, y + line * step)) line++;
    if (line > rows) return y;
    // Any place that this line crosses is taken too, so skip them all.
    y -= (rows + 1 - line) * step;
  }
  return undefined;
}
