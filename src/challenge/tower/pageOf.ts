import { MILESTONE } from './TowerDefinition';

export interface Progress {
  /** The highest cleared floor, and the highest floor of the tower. */
  cleared: number;
  height: number;
  /** Whether the player has just cleared the highest floor, and its chest waits. */
  hasJustEarned: boolean;
}

const milestoneAbove = (floor: number) => MILESTONE * Math.ceil(floor / MILESTONE);

/**
 * The milestone at the top of the page that opens. The page has the next floor on it. After a new milestone it shows
 * that one with its chest first, and in a cleared tower the last floors.
 */
export function pageOf({ cleared, height, hasJustEarned }: Progress): number {
  return Math.min(milestoneAbove(hasJustEarned ? cleared : cleared + 1), milestoneAbove(height));
}
