import { tuning } from '../core/tables/ConfigDefinition';
import { MINUTE } from '../core/time/units';
import { Alert1 } from '../ui/dialogs/Alert1';
import { BagData, type SpeedUp, type Wait } from './inventory/BagData';

/** Tuning value: a wait with this many minutes left or fewer ends for free. */
const FREE_MINUTES = 370;

/** Whether a wait with `left` ms can be ended for free. */
export const endsFree = (left: number): boolean => left <= tuning(FREE_MINUTES) * MINUTE;

/**
 * Ends waits at once; `waits` holds the ms left of each. If that costs items or gold, it asks the player first. `then`
 * sends the request. `leave` is called if the player goes to the shop instead.
 */
export function speedUp(kind: Wait, waits: readonly number[], then: () => void, leave?: () => void): void {
  let cost: SpeedUp | undefined;
  for (const left of waits)
    if (!endsFree(left)) cost = BagData.instance.getGold(kind, Math.ceil(left / MINUTE), cost);
  if (cost) Alert1.instance.show(cost, { ok: then, leave });
  else then();
}
