/** The latest game server; ids begin at 1. */
export const NEWEST = 18;
/** The servers that fight one another in the server war. */
export const REGION = [NEWEST, 1, 2, 3];
const UNDER_MAINTENANCE = [6, 16];
const QUIET_FROM = 15;

/** The state of a server: 0 under maintenance, 1 busy, 2 quiet. */
export function serverState(id: number): number {
  if (UNDER_MAINTENANCE.includes(id)) return 0;
  return id < QUIET_FROM ? 1 : 2;
}
