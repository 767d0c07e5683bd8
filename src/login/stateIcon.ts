import type { ServerVo } from '../core/net/LoginData';

/** The light that shows the state of a server: red if it is closed, yellow if it is busy, otherwise green. */
export function stateIcon({ state }: ServerVo): string {
  const pictures: Partial<Record<number, number>> = { 0: 3, 1: 2 };
  return `load_json.load${pictures[Number(state)] ?? 1}`;
}
