import type { ServerVo } from './LoginData';

/** The light that tells how a server fares: grey while it is closed, then from free to full. */
export function stateIcon({ state }: ServerVo): string {
  const pictures: Partial<Record<number, number>> = { 0: 3, 1: 2 };
  return `load_json.load${pictures[Number(state)] ?? 1}`;
}
