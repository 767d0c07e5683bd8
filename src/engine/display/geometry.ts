export interface Point {
  x: number;
  y: number;
}

export const DEGREE = Math.PI / 180;

/** How a child sits in a group that may change its size. A position set by code ends its side of it. */
export interface Anchors {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** Distance of the child's centre from the group's. */
  centerX?: number;
  centerY?: number;
}

/** The same anchors but for some sides. Objects that have none of these sides are not copied. */
export function without(anchors: Anchors, ...sides: (keyof Anchors)[]): Anchors {
  if (sides.every((side) => anchors[side] === undefined)) return anchors;
  const rest = { ...anchors };
  for (const side of sides) delete rest[side];
  return rest;
}

/** What two opposite anchors leave of a group's width or height. */
export function lengthBetween<K extends 'width' | 'height'>(
  near: number | undefined,
  far: number | undefined,
  group: Record<K, number>,
  side: K,
): number | undefined {
  return near === undefined || far === undefined ? undefined : Math.max(0, group[side] - near - far);
}
