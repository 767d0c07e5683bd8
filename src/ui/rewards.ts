import { closest, type List, type ListCell, type TouchInput } from '../engine';
import { BossRWRender } from './cells/BossRWRender';
import { ListRenderer } from './cells/ListRenderer';
import { type Thing, thingsOf } from './cells/things';
import { ShowRewardPanel } from './popups/ShowRewardPanel';
import { showRecords } from './records';

const GAP = 10;

/**
 * Fills a list with cells for a reward string, or for records. Where the skin has no layout for the list it is a
 * row; inside a scroller it scrolls. A tap on a cell tells about the thing and goes no further.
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
  list.on('tap', tellAboutTapped);
}

function tellAboutTapped(event: TouchInput): void {
  const cell = closest(event.target, ListRenderer);
  // Beside the cells the next one up is the row that the list lies in.
  if (!cell?.vo || cell.parent !== event.currentTarget) return;
  event.stop();
  ShowRewardPanel.instance.show(cell.vo as Thing);
}
