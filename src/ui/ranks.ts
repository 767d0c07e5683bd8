import type { DisplayObject, Label, Picture } from '../engine';

const MEDALS = 3;

/**
 * Shows a place in a ranking: a medal for each of the first three, else the number. Several places that share
 * something are a pair, [4, 10]. The number can have a `plate` behind it, and `none` stands there for no place.
 */
export function showRank(
  medal: Picture,
  label: Label,
  rank: number | readonly [from: number, to: number],
  { plate, none = '' }: { plate?: DisplayObject; none?: string } = {},
): void {
  const [from, to] = typeof rank === 'number' ? [rank, rank] : rank;
  const hasMedal = from === to && from > 0 && from <= MEDALS;
  medal.visible = hasMedal;
  if (hasMedal) medal.source = `ui_json.ui_8${from}`;
  const place = from === to ? String(from) : `${from}-${to}`;
  label.text = from > 0 ? place : none;
  label.visible = !hasMedal;
  if (plate) plate.visible = !hasMedal && label.text !== '';
}
