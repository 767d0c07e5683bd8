import { type Container, type Effect, Matrix, type Texture } from 'pixi.js';
import type { DisplayObject } from './DisplayObject';
import type { Point } from './geometry';
import type { MaskAtlas } from './MaskAtlas';

/** How a view masks others. Views without these fields mask by the rectangle of their object. */
export interface MaskView {
  /** The texture whose opacity masks. */
  readonly maskTexture?: Texture;
  /** Whether the view masks by what it draws. */
  readonly maskDrawn?: boolean;
  /** Runs when the view is no longer a mask. */
  redraw?(): void;
}

/** How many numbers a mask hands to the shader. */
export const MASK_SIZE = 12;

/**
 * Lets an object's view show only what lies inside another one. The shader does the cutting, by numbers that are
 * worked out anew for each frame: masks may move and change their size at no cost. Where one picture masks inside
 * another, the outer one counts as its rectangle.
 */
export class Mask implements Effect {
  readonly pipe = 'batch';
  readonly priority = 0;
  readonly view: Container & MaskView;

  /** Set by the renderer: the mask around this one, and where the shader finds this one. */
  outer: Mask | null = null;
  page = 0;
  slot = 0;

  /** The part that shows, in points of the masking object. */
  private left = 0;
  private top = 0;
  private right = 0;
  private bottom = 0;
  private readonly inverse = new Matrix();

  constructor(readonly by: DisplayObject) {
    this.view = by.view;
  }

  /** Read by the stencil, which does the masking for drawn shapes. */
  get mask(): Container {
    return this.view;
  }

  destroy(): void {}

  /** Whether a point of the masked object shows. */
  shows(masked: DisplayObject, point: Point): boolean {
    const { by } = this;
    if (by !== masked) {
      const at = masked.toStage(point.x, point.y);
      const inside = by.fromStage(at.x, at.y);
      if (!inside) return false;
      point = inside;
    }
    if (this.view.maskDrawn) return by.covers(point.x, point.y);
    return point.x >= 0 && point.y >= 0 && point.x < by.width && point.y < by.height;
  }

  /**
   * Writes where the mask lies: how a drawn point maps to 0…1 inside it, across and down, and how that maps to the
   * mask's picture.
   */
  write(to: Float32Array, at: number, atlas: MaskAtlas): void {
    const { width, height } = this.by;
    this.right = width;
    this.bottom = height;
    this.left = 0;
    this.top = 0;
    const m = this.view.relativeGroupTransform;
    to.fill(0, at, at + MASK_SIZE);
    if (m.a * m.d !== m.b * m.c) {
      this.inverse.copyFrom(m).invert();
      if (this.outer) this.cutBy(this.outer);
    } else this.right = 0;
    const w = this.right - this.left;
    const h = this.bottom - this.top;
    if (!(w > 0 && h > 0)) {
      // No point lies inside.
      this.right = this.left;
      to[at + 2] = -1;
      return;
    }
    const { a, b, c, d, tx, ty } = this.inverse;
    to[at] = a / w;
    to[at + 1] = c / w;
    to[at + 2] = (tx - this.left) / w;
    to[at + 4] = b / h;
    to[at + 5] = d / h;
    to[at + 6] = (ty - this.top) / h;
    if (!this.view.maskTexture) return;
    const place = atlas.placeOf(this.view.maskTexture);
    to[at + 8] = place.x + (place.width * this.left) / width;
    to[at + 9] = place.y + (place.height * this.top) / height;
    to[at + 10] = (place.width * w) / width;
    to[at + 11] = (place.height * h) / height;
  }

  /**
   * Cuts this mask by the one around it. Exact unless one of the two is turned against the other. Runs for each cell
   * of a list in each frame.
   */
  private cutBy(outer: Mask): void {
    const m = outer.view.relativeGroupTransform;
    const { a, b, c, d, tx, ty } = this.inverse;
    let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
    for (let corner = 0; corner < 4; corner++) {
      const x = corner & 1 ? outer.right : outer.left;
      const y = corner & 2 ? outer.bottom : outer.top;
      const drawnX = m.a * x + m.c * y + m.tx;
      const drawnY = m.b * x + m.d * y + m.ty;
      const ownX = a * drawnX + c * drawnY + tx;
      const ownY = b * drawnX + d * drawnY + ty;
      left = Math.min(left, ownX);
      right = Math.max(right, ownX);
      top = Math.min(top, ownY);
      bottom = Math.max(bottom, ownY);
    }
    this.left = Math.max(this.left, left);
    this.top = Math.max(this.top, top);
    this.right = Math.min(this.right, right);
    this.bottom = Math.min(this.bottom, bottom);
  }
}

/** Draws the view, with all that hangs on it, in greys. */
export const GREY: Effect = { pipe: 'batch', priority: 1, destroy() {} };

/** How many other objects each object masks. */
const uses = new WeakMap<DisplayObject, number>();

export function maskBy(masked: DisplayObject, by: DisplayObject): Mask {
  const mask = new Mask(by);
  masked.view.addEffect(mask);
  if (by !== masked) count(by, 1);
  return mask;
}

export function unmask(masked: DisplayObject, mask: Mask): void {
  masked.view.removeEffect(mask);
  if (mask.by !== masked) count(mask.by, -1);
}

/** Counts what an object masks. As long as it masks anything, it is not drawn itself. */
function count(by: DisplayObject, change: 1 | -1): void {
  const now = (uses.get(by) ?? 0) + change;
  uses.set(by, now);
  const view: Container & MaskView = by.view;
  view.includeInBuild = now === 0;
  // Shapes that mask by what they draw must stay ready for it.
  view.renderable = now === 0 || !!view.maskDrawn;
  if (now === 0) view.redraw?.();
}
