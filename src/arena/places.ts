import { lang } from '../core/text/lang';
import { placeText } from '../ui/ranks';
import { LAST_PLACE } from './ArenaData';

/** A place on the ladder as text, such as "第37名". It is "2000+" beyond the last place, and for players without one. */
export function placeOf(rank: number): string {
  const place = placeText(rank, LAST_PLACE);
  return place === String(rank) ? lang(1002307, place) : place;
}
