import type { DisplayObject, Label, Picture } from '../engine';

const MEDALS = 3;

/** A place as a number; "2000+" for who has none, and for all beyond the last that is counted. */
export const placeText = (rank: number, most: number): string =>
  rank > 0 && rank <= most ? String(rank) : `${most}+`;

/**
 * Shows a place in a ranking, also one that came as text: a medal for each of the first `medals`, else the number.
 * Several places that share something are a pair, [4, 10]. The number can have a `plate` behind it. `none` stands
 * there for no place, and "2000+" for those beyond `most`.
 */
export function showRank(
  medal: Picture,
  label: Label,
  rank: number | string | readonly [from: number, to: number] | null | undefined,
  {
    plate,
    medals = MEDALS,
    most = Number.POSITIVE_INFINITY,
    none = most < Number.POSITIVE_INFINITY ? placeText(0, most) : '',
  }: { plate?: DisplayObject; medals?: number; none?: string; most?: number } = {},
): void {
  const places = rank ?? 0;
  const [from, to] = typeof places === 'object' ? places : [Number(places), Number(places)];
  const hasMedal = from === to && from > 0 && from <= medals;
  medal.visible = hasMedal;
  if (hasMedal) medal.source = `ui_json.ui_8${from}`;
  const place = from === to || from > most ? placeText(from, most) : `${from}-${to}`;
  label.text = from > 0 ? place : none;
  label.visible = !hasMedal;
  if (plate) plate.visible = !hasMedal && label.text !== '';
}
