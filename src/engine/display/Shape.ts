import { Graphics } from 'pixi.js';
import { DisplayObject } from './DisplayObject';
import { DEGREE, type Point } from './geometry';
import type { MaskView } from './mask';

class ShapeView extends Graphics implements MaskView {
  readonly maskDrawn = true;
}

/**
 * Drawn figures, each with a colour and an opacity. `clear` and draw again as often as you like.
 * Touches and masks go by what is drawn, also where it is fully transparent. Angles are in degrees.
 */
export class Shape extends DisplayObject<ShapeView> {
  constructor() {
    super(new ShapeView());
    // Otherwise large figures would need a draw call of their own.
    this.view.context.batchMode = 'batch';
  }

  clear(): this {
    this.view.clear();
    return this.drawn();
  }

  /** With rounded corners when a radius is given. */
  rect(x: number, y: number, width: number, height: number, color: number, alpha = 1, radius = 0): this {
    if (radius > 0) this.view.roundRect(x, y, width, height, radius);
    else this.view.rect(x, y, width, height);
    return this.fill(color, alpha);
  }

  circle(x: number, y: number, radius: number, color: number, alpha = 1): this {
    this.view.circle(x, y, radius);
    return this.fill(color, alpha);
  }

  /** A piece of pie between two angles, clockwise from the right; backwards when `to` is the smaller one. */
  sector(x: number, y: number, radius: number, from: number, to: number, color: number, alpha = 1): this {
    if (Math.abs(to - from) >= 360) return this.circle(x, y, radius, color, alpha);
    if (to === from) return this;
    this.view
      .moveTo(x, y)
      .arc(x, y, radius, from * DEGREE, to * DEGREE, to < from)
      .closePath();
    return this.fill(color, alpha);
  }

  /** Corners as x, y, x, y and so on. */
  polygon(points: number[], color: number, alpha = 1): this {
    this.view.poly(points);
    return this.fill(color, alpha);
  }

  /** A line through points given as x, y, x, y and so on; `closed` joins its ends. */
  line(points: readonly number[], width: number, color: number, alpha = 1, closed = false): this {
    const [x, y, ...rest] = points;
    if (x === undefined || y === undefined) return this;
    this.view.moveTo(x, y);
    for (let i = 0; i + 1 < rest.length; i += 2) this.view.lineTo(rest[i]!, rest[i + 1]!);
    if (closed) this.view.closePath();
    this.view.stroke({ width, color, alpha });
    return this.drawn();
  }

  override covers(x: number, y: number): boolean {
    return this.view.context.containsPoint({ x, y } as never);
  }

  protected override measure(): Point {
    const { maxX, maxY, isValid } = this.view.context.bounds;
    return isValid ? { x: Math.max(0, maxX), y: Math.max(0, maxY) } : { x: 0, y: 0 };
  }

  private fill(color: number, alpha: number): this {
    this.view.fill({ color, alpha });
    return this.drawn();
  }

  private drawn(): this {
    if (this.parent && (this.ownWidth === undefined || this.ownHeight === undefined)) this.resized();
    return this;
  }
}
