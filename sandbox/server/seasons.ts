import { findRow } from '../tables/pack';
import { beginActivity, endActivity, starts } from './activities';
import { at, midnight, Turn } from './clock';
import { players } from './Player';

/**
 * Repeats an event without a pause, from midnight to midnight and for everybody at once. What players have not
 * claimed comes by mail. `between` runs after the end of one season and before the next: pay prizes and reset things
 * there. `passed` is how many days of the first season are over when the server starts.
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
