import type { Output } from '../ui/cells/SmallGoodRender';
import { thingsOf } from '../ui/cells/things';
import type { Income } from './BattleData';

/** Each thing that comes in, with the minutes between two deliveries. */
export function outputsOf(income: Income): Output[] {
  return Object.entries(income)
    .filter(([minutes]) => Number(minutes) > 0)
    .flatMap(([minutes, reward]) => thingsOf(reward).map((thing): Output => [Number(minutes), thing]));
}
