import { tuning } from '../../core/tables/ConfigDefinition';
import { serverTime } from '../../core/time/serverDay';
import { CrossServiceData } from './CrossServiceData';

const SATURDAY = 6;
const FINALS_FROM = 21;

/** Opens the finals for the first minutes of each hour on Saturday evenings, and closes them again. */
export function openFinals(): void {
  const { weekday, hour, minute } = serverTime();
  const [ready = 0, fight = 0, rounds = 0] = [123, 124, 125].map((id) => tuning(id));
  const minutes = ((ready + fight) * rounds) / 60;
  const open = weekday === SATURDAY && hour >= FINALS_FROM && minute <= minutes;
  const contest = CrossServiceData.instance;
  // The server may have set a state of its own for this time.
  if (open && contest.openState === 0) contest.openState = 1;
  if (!open) contest.openState = 0;
}
