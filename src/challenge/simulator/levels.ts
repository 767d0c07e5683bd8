import { tuningList } from '../../core/tables/ConfigDefinition';

/** Tuning value: the highest values of everything that can be set, separated by ";". */
const CAPS = 417;

export function capOf(place: number): number {
  return tuningList(CAPS)[place] ?? Number.NaN;
}
