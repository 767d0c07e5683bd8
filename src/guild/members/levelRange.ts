import { tuningList } from '../../core/tables/ConfigDefinition';

/** Tuning value, such as "30;100". */
const LEVELS = 341;

/** The range from which the leader can choose the lowest level for applications. */
export function levelRange(): [least: number, most: number] {
  const [least, most] = tuningList(LEVELS);
  return [least || 1, most || 100];
}
