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
