import { Common } from '../../core/Common';
import { type DisplayObject, isPage, List } from '../../engine';

/** The window's title and the way back stay in sight. */
const TOP = 110;
/** What is wide and lower than this is no page, but a slider or a field. */
const THIN = 60;
const ROWS = 8;
const COLUMNS = 10;

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Whether a tap there does something of its own. */
function isTapped(x: number, y: number): boolean {
  let inside: DisplayObject | undefined;
  for (let part = Common.stage.stage?.objectAt(x, y) ?? null; part; part = part.parent) {
    if (part.hears('tap') || part.hears('begin')) {
      // A list hears the taps on its cells.
      const tapped = (part instanceof List && inside) || part;
      return !isPage(tapped) || tapped.height < THIN;
    }
    inside = part;
  }
  return false;
}

/** How many points of a line across the box can be tapped. */
const tappedAlong = ({ x, width }: Box, y: number) =>
  Array.from({ length: COLUMNS }, (_, i) => x + ((i + 0.5) * width) / COLUMNS).filter((at) => isTapped(at, y))
    .length;

const overlap = (a: Box, b: Box) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/**
 * The `y` at which a box covers nothing that can be tapped and nothing that is `taken`: its own, or the next one above.
 * On a crowded screen it has none.
 */
export function freePlace(box: Box, taken: readonly Box[] = []): number | undefined {
  const lines: number[] = [];
  const { x, width, height } = box;
  for (let y = box.y + box.height; y >= TOP; y -= box.height / ROWS) {
    lines.push(tappedAlong(box, y));
    if (lines.length <= ROWS || lines.slice(-ROWS - 1).some((points) => points > 0)) continue;
    if (!taken.some((other) => overlap(other, { x, y, width, height }))) return y;
  }
  return undefined;
}
