import { findRow } from '../tables/pack';
import { now } from './clock';
import type { Feature } from './Feature';
import { type Player, playerState } from './Player';

const DAY = 24 * 3600;
/** Of those that never end. */
const YEARS = 3650;

/** An activity as the client keeps it. Each adds fields of its own. */
export interface Activity {
  shopId: number;
  /** Seconds. */
  endTime: number;
  /** What has become of its goods, by their ids. */
  goodsMap: Record<number, number>;
  paramMap: Record<string, unknown>;
  [field: string]: unknown;
}

/** The activities that run for a player, by their id among the shops. */
const running = playerState(() => new Map(standing.map((id) => [id, made(id)])));

/** Those that run for everybody from the start. Features add theirs: `standing.push(118)`. */
export const standing: number[] = [];

function made(shopId: number): Activity {
  const row = findRow('shop_hall', { id: shopId });
  const days = row?.type === '2' ? Number(row.run_day) : YEARS;
  return { shopId, endTime: Math.floor(now() / 1000) + days * DAY, goodsMap: {}, paramMap: {} };
}

/** One that runs for him, to be changed and then told; nothing when it does not run. */
export function activity(player: Player, id: number): Activity | undefined {
  const one = running(player).get(id);
  return one && one.endTime > now() / 1000 ? one : undefined;
}

/** Begins one, or one anew. */
export function beginActivity(player: Player, id: number, fields: Partial<Activity> = {}): void {
  running(player).set(id, Object.assign(made(id), fields));
  tellActivities(player, id);
}

export function endActivity(player: Player, id: number): void {
  running(player).delete(id);
  player.push(4310, [id]);
}

/** Tells the client how some of them stand. What it claims it counts itself: tell it after the answer then. */
export function tellActivities(player: Player, ...ids: number[]): void {
  const told = ids.flatMap((id) => activity(player, id) ?? []);
  if (told.length > 0) player.push(4302, told);
}

/** Events and pools that run for a time. */
export const feature: Feature = {
  order: 3,
  enter: (player) => tellActivities(player, ...running(player).keys()),
};
