import { tuning } from '../core/tables/ConfigDefinition';
import { MINUTE } from '../core/time/units';
import { Alert1 } from '../ui/dialogs/Alert1';
import { BagData, type SpeedUp, type Wait } from './inventory/BagData';

/** Tuning: a wait that has no more minutes left than this ends for nothing. */
const FREE_MINUTES = 370;

/** Whether a wait with so many ms left can be ended for nothing. */
export const endsFree = (left: number): boolean => left <= tuning(FREE_MINUTES) * MINUTE;

/**
 * Ends waits at once, each with so many ms left: `then` sends the request. What is not free costs items, and gold
 * for those that are missing; the player is asked first. `leave` runs when he goes to the shop instead.
 */
export function speedUp(kind: Wait, waits: readonly number[], then: () => void, leave?: () => void): void {
  let cost: SpeedUp | undefined;
  for (const left of waits)
    if (!endsFree(left)) cost = BagData.instance.getGold(kind, Math.ceil(left / MINUTE), cost);
  if (cost) Alert1.instance.show(cost, { ok: then, leave });
  else then();
}
