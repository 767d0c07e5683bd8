import { findRow } from '../tables/pack';
import { beginActivity, endActivity, starts } from './activities';
import { at, midnight, Turn } from './clock';
import { players } from './Player';

/**
 * Has one season of an event follow the other, from midnight to midnight and for everybody at once. What nobody has
 * claimed comes by mail; `between` the two is the time for prizes, and for all that begins anew. Of the first one so
 * many days have passed when the server starts.
 */
export function seasons(id: number, between = () => {}, passed = 0): void {
  const days = Number(findRow('shop_hall', { id })?.run_day);
  const fields = starts[id];
  let end = 0;
  starts[id] = (player) => ({ endTime: end / 1000, showTime: end / 1000, ...fields?.(player) });
  const begin = (left = days) => {
    end = midnight(left);
    const turnOver = () => {
      for (const player of players.all()) endActivity(player, id);
      between();
      begin();
      for (const player of players.all()) beginActivity(player, id);
    };
    at(end, turnOver, Turn.begins);
  };
  begin(days - passed);
}
