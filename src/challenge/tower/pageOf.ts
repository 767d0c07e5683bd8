import { MILESTONE } from './TowerDefinition';

export interface Progress {
  /** The highest cleared floor, and the highest floor of the tower. */
  cleared: number;
  height: number;
  /** Whether the player has just cleared a milestone, and its chest waits. */
  hasJustEarned: boolean;
}

const milestoneAbove = (floor: number) => MILESTONE * Math.ceil(floor / MILESTONE);

/**
 * The milestone at the top of the page that opens. The next floor is on that page. After a new milestone, the page
 * with its chest shows first. In a cleared tower it is the last page.
 */
export function pageOf({ cleared, height, hasJustEarned }: Progress): number {
  return Math.min(milestoneAbove(hasJustEarned ? cleared : cleared + 1), milestoneAbove(height));
}
