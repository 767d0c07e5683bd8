import type { ServerVo } from '../core/net/LoginData';

/** The light that tells how a server fares: red while it is closed, yellow when many play, else green. */
export function stateIcon({ state }: ServerVo): string {
  const pictures: Partial<Record<number, number>> = { 0: 3, 1: 2 };
  return `load_json.load${pictures[Number(state)] ?? 1}`;
}
