import { tuningList } from '../../core/tables/ConfigDefinition';

/** "30;100" */
const LEVELS = 341;

/** The levels from which a guild can take players, as its leader chooses. */
export function levelRange(): [least: number, most: number] {
  const [least, most] = tuningList(LEVELS);
  return [least || 1, most || 100];
}
