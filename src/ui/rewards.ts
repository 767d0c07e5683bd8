import { closest, type List, type ListCell, Scroller } from '../engine';
import { BossRWRender } from './cells/BossRWRender';
import { type Thing, thingsOf } from './cells/things';
import { ShowRewardPanel } from './popups/ShowRewardPanel';
import { onRecordTap, showRecords } from './records';

const GAP = 10;
const CELL = 90;
const tappable = new WeakSet<List>();
/** The gaps that the skins have given to rows that scroll. */
const gaps = new WeakMap<List, number>();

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
  hintAtMore(list, things.length);
  showRecords(list, things);
  if (tappable.has(list)) return;
  tappable.add(list);
  onRecordTap(list, (thing: Thing) => ShowRewardPanel.instance.show(thing));
}

/** Of a row that goes on, a third of the next cell is to be seen at least, and never all of it. */
function hintAtMore(list: List, count: number): void {
  const { layout } = list;
  const bar = closest(list, Scroller);
  if (bar?.viewport !== list || layout?.type !== 'horizontal') return;
  const own = gaps.get(list) ?? layout.gap ?? 0;
  gaps.set(list, own);
  const room = (bar.width - list.x) / list.scaleX;
  const hints = (gap: number) => {
    const seen = (room % (CELL + gap)) / CELL;
    return seen > 0.33 && seen < 0.7;
  };
  const fits = count * (CELL + own) - own <= room;
  const wider = Array.from({ length: 2 * CELL }, (_, i) => own + (i % 2 ? -1 : 1) * Math.ceil(i / 2));
  const gap = fits ? own : (wider.find((one) => one > 0 && hints(one)) ?? own);
  if (gap !== layout.gap) list.layout = { ...layout, gap };
}

/** The same in the middle of so many points, as long as there is room. */
export function showCentredRewards(list: List, rewards: string | Thing[] | undefined, width: number): void {
  showRewards(list, rewards);
  const gap = list.layout?.type === 'horizontal' ? (list.layout.gap ?? 0) : GAP;
  const count = list.collection?.length ?? 0;
  list.x = Math.max(0, (width - count * (CELL + gap) + gap) / 2);
}
