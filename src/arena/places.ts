import { lang } from '../core/text/lang';
import { placeText } from '../ui/ranks';
import { LAST_PLACE } from './ArenaData';

/** A place on the ladder in words: "第37名"; "2000+" for who has none, and for all beyond. */
export function placeOf(rank: number): string {
  const place = placeText(rank, LAST_PLACE);
  return place === String(rank) ? lang(1002307, place) : place;
}
