import { closest, type List, type ListCell, Scroller } from '../engine';
import { BossRWRender } from './cells/BossRWRender';
import { iconOf, type Thing, thingsOf } from './cells/things';
import { pointBeside } from './moreBelow';
import { ShowRewardPanel } from './popups/ShowRewardPanel';
import { onRecordTap, showRecords } from './records';

const GAP = 10;
/** So close cells may come to each other where one more fits then. */
const LEAST_GAP = 4;
const CELL = 90;
const tappable = new WeakSet<List>();
/** Of rows that scroll the gap that the skin has given them, and what they show. */
const rows = new WeakMap<List, { gap: number; shown: string }>();
const pointed = new WeakSet<Scroller>();

/**
 * Fills a list with cells for a reward string, or for records. Where the skin has no layout for the list it is a
 * row; inside a scroller it scrolls. A tap on a cell tells about the thing.
 */
export function showRewards(
  list: List,
  rewards: string | Thing[] | undefined,
  cell: new () => ListCell = BossRWRender,
): void {
  const things = typeof rewards === 'string' ? thingsOf(rewards) : (rewards ?? []);
  list.cellClass = cell;
  list.layout ??= { type: 'horizontal', gap: GAP };
  showRecords(list, things);
  fitRow(list, things);
  if (tappable.has(list)) return;
  tappable.add(list);
  onRecordTap(list, (thing: Thing) => ShowRewardPanel.instance.show(thing));
}

/** A row that goes on shows whole cells, and an arrow as long as there are more. With other things it begins anew. */
function fitRow(list: List, things: readonly Thing[]): void {
  const { layout } = list;
  const bar = closest(list, Scroller);
  if (bar?.viewport !== list || layout?.type !== 'horizontal') return;
  const last = rows.get(list);
  const own = last?.gap ?? layout.gap ?? 0;
  const shown = things.map(iconOf).join();
  rows.set(list, { gap: own, shown });
  if (shown !== last?.shown) bar.scrollH = 0;
  const count = things.length;
  const room = (bar.width - list.x) / list.scaleX;
  const inView = Math.max(1, Math.floor((room + LEAST_GAP) / (CELL + LEAST_GAP)));
  const gap = count * (CELL + own) - own > room ? Math.ceil(room / inView - CELL) : own;
  if (gap !== layout.gap) list.layout = { ...layout, gap };
  if (count <= inView || pointed.has(bar)) return;
  pointed.add(bar);
  pointBeside(bar);
}

/** The same in the middle of so many points, as long as there is room. */
export function showCentredRewards(list: List, rewards: string | Thing[] | undefined, width: number): void {
  // The row has all of its room again.
  list.x = 0;
  showRewards(list, rewards);
  const gap = list.layout?.type === 'horizontal' ? (list.layout.gap ?? 0) : GAP;
  const count = list.collection?.length ?? 0;
  list.x = Math.max(0, (width - count * (CELL + gap) + gap) / 2);
}
