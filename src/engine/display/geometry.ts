export interface Point {
  x: number;
  y: number;
}

export const DEGREE = Math.PI / 180;

/**
 * How a child keeps its place in a group that changes size. When code sets x or y, the anchors in that direction are
 * dropped.
 */
export interface Anchors {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** Distance of the child's centre from the group's. */
  centerX?: number;
  centerY?: number;
}

/** The anchors without some sides. Copies nothing when none of these sides is set. */
export function without(anchors: Anchors, ...sides: (keyof Anchors)[]): Anchors {
  if (sides.every((side) => anchors[side] === undefined)) return anchors;
  const rest = { ...anchors };
  for (const side of sides) delete rest[side];
  return rest;
}

/** What two opposite anchors leave of a group's width or height. Undefined unless both are set. */
export function lengthBetween<K extends 'width' | 'height'>(
  near: number | undefined,
  far: number | undefined,
  group: Record<K, number>,
  side: K,
): number | undefined {
  return near === undefined || far === undefined ? undefined : Math.max(0, group[side] - near - far);
}
