import { tuning } from '../../core/tables/ConfigDefinition';
import { serverTime } from '../../core/time/serverDay';
import { CrossServiceData } from './CrossServiceData';

const SATURDAY = 6;
const FINALS_FROM = 21;

/** On Saturday evenings the finals across servers are on for the first minutes of each hour. */
export function openFinals(): void {
  const { weekday, hour, minute } = serverTime();
  const [ready = 0, fight = 0, rounds = 0] = [123, 124, 125].map((id) => tuning(id));
  const minutes = ((ready + fight) * rounds) / 60;
  const open = weekday === SATURDAY && hour >= FINALS_FROM && minute <= minutes;
  const contest = CrossServiceData.instance;
  // The server may have set a state of its own for the time that they are on.
  if (open && contest.openState === 0) contest.openState = 1;
  if (!open) contest.openState = 0;
}
