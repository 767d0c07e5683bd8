import { MILESTONE } from './TowerDefinition';

export interface Progress {
  /** The highest floor cleared, and the highest there is. */
  cleared: number;
  height: number;
  /** The chest of the highest floor cleared waits, and the player comes from there. */
  hasJustEarned: boolean;
}

const milestoneAbove = (floor: number) => MILESTONE * Math.ceil(floor / MILESTONE);

/**
 * The milestone on top of the page that opens: the next floor is on it. Who has just reached a chest sees that first,
 * and above the last floor there is nothing.
 */
export function pageOf({ cleared, height, hasJustEarned }: Progress): number {
  return Math.min(milestoneAbove(hasJustEarned ? cleared : cleared + 1), milestoneAbove(height));
}
