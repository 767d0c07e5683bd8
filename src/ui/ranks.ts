import type { DisplayObject, Label, Picture } from '../engine';

const MEDALS = 3;

/** A rank as text. Players without a rank, and those beyond `most`, have `most` with a plus: "2000+". */
export const placeText = (rank: number, most: number): string =>
  rank > 0 && rank <= most ? String(rank) : `${most}+`;

/**
 * Shows a rank: a medal for each of the first `medals` places, else the number. Ranks that the server sends as text
 * work too. A pair such as [4, 10] is a range of places. `plate` is a picture behind the number, and hides with it.
 * `none` is the text for no rank. Ranks beyond `most` show as "2000+".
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
