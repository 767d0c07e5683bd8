import { closest, type List, type ListCell, Scroller } from '../engine';
import { BossRWRender } from './cells/BossRWRender';
import { iconOf, type Thing, thingsOf } from './cells/things';
import { pointBeside } from './moreBelow';
import { ShowRewardPanel } from './popups/ShowRewardPanel';
import { onRecordTap, showRecords } from './records';

const GAP = 10;
/** The smallest gap between cells. They move this close together if one more fits then. */
const LEAST_GAP = 4;
const CELL = 90;
const tappable = new WeakSet<List>();
/** For each row that scrolls: the gap that its skin set, and the things that it shows. */
const rows = new WeakMap<List, { gap: number; shown: string }>();
const pointed = new WeakSet<Scroller>();

/**
 * Fills a list with cells for a reward string or for things. A list without a layout in its skin becomes a row.
 * Inside a scroller the row scrolls. A tap on a cell opens the description of the thing.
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

/**
 * Spaces a scrolling row so that only whole cells show, and adds an arrow as long as there are more. A row that gets
 * other things scrolls back to its start.
 */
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

/** Like `showRewards`, but centres the row within `width` as long as it fits. */
export function showCentredRewards(list: List, rewards: string | Thing[] | undefined, width: number): void {
  // `showRewards` measures the room from the list's x, so the offset of the last call is removed first.
  list.x = 0;
  showRewards(list, rewards);
  const gap = list.layout?.type === 'horizontal' ? (list.layout.gap ?? 0) : GAP;
  const count = list.collection?.length ?? 0;
  list.x = Math.max(0, (width - count * (CELL + gap) + gap) / 2);
}
