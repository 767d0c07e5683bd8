import type { List, ListCell } from '../engine';
import { BossRWRender } from './cells/BossRWRender';
import { type Thing, thingsOf } from './cells/things';
import { ShowRewardPanel } from './popups/ShowRewardPanel';
import { onRecordTap, showRecords } from './records';

const GAP = 10;
const CELL = 90;
const tappable = new WeakSet<List>();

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
  if (tappable.has(list)) return;
  tappable.add(list);
  onRecordTap(list, (thing: Thing) => ShowRewardPanel.instance.show(thing));
}

/** The same in the middle of so many points, as long as there is room. */
export function showCentredRewards(list: List, rewards: string | Thing[] | undefined, width: number): void {
  showRewards(list, rewards);
  const gap = list.layout?.type === 'horizontal' ? (list.layout.gap ?? 0) : GAP;
  const count = list.collection?.length ?? 0;
  list.x = Math.max(0, (width - count * (CELL + gap) + gap) / 2);
}
