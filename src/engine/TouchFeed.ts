import type { Point } from './display/geometry';
import type { Stage } from './display/Stage';

/** How many fingers count at a time. Further ones are ignored. */
const FINGERS = 2;

/**
 * Turns the browser's mouse and finger events into touches of a stage. Each touch ends, whatever happens to the
 * pointer, the window or the page.
 */
export class TouchFeed {
  private readonly down = new Set<number>();
  private stage: Stage | null = null;

  constructor(
    private readonly canvas: HTMLElement,
    private readonly toStage: (x: number, y: number) => Point,
  ) {}

  start(stage: Stage): void {
    this.stage = stage;
    this.canvas.addEventListener('pointerdown', this.begin);
    // A finger that came down on the canvas is followed everywhere.
    window.addEventListener('pointermove', this.move);
    window.addEventListener('pointerup', this.end);
    window.addEventListener('pointercancel', this.cancel);
    window.addEventListener('blur', this.cancelAll);
    document.addEventListener('visibilitychange', this.cancelAll);
    document.documentElement.addEventListener('pointerleave', this.leave);
  }

  stop(): void {
    this.cancelAll();
    this.canvas.removeEventListener('pointerdown', this.begin);
    window.removeEventListener('pointermove', this.move);
    window.removeEventListener('pointerup', this.end);
    window.removeEventListener('pointercancel', this.cancel);
    window.removeEventListener('blur', this.cancelAll);
    document.removeEventListener('visibilitychange', this.cancelAll);
    document.documentElement.removeEventListener('pointerleave', this.leave);
    this.stage = null;
  }

  private readonly begin = (event: PointerEvent): void => {
    if (event.button !== 0 || this.down.has(event.pointerId) || this.down.size === FINGERS) return;
    this.down.add(event.pointerId);
    const { x, y } = this.toStage(event.clientX, event.clientY);
    this.stage?.touchBegin(event.pointerId, x, y);
  };

  private readonly move = (event: PointerEvent): void => {
    if (!this.down.has(event.pointerId)) return;
    // The button was released where the page gets no events.
    if (event.buttons === 0) {
      this.cancel(event);
      return;
    }
    const { x, y } = this.toStage(event.clientX, event.clientY);
    this.stage?.touchMove(event.pointerId, x, y);
  };

  private readonly end = (event: PointerEvent): void => {
    if (!this.down.delete(event.pointerId)) return;
    const { x, y } = this.toStage(event.clientX, event.clientY);
    this.stage?.touchEnd(event.pointerId, x, y);
  };

  private readonly cancel = (event: PointerEvent): void => {
    if (this.down.delete(event.pointerId)) this.stage?.touchCancel(event.pointerId);
  };

  /** A mouse may come back with its button released. Fingers leave only when they are lifted. */
  private readonly leave = (event: PointerEvent): void => {
    if (event.pointerType === 'mouse') this.cancel(event);
  };

  private readonly cancelAll = (): void => {
    this.down.clear();
    this.stage?.touchCancelAll();
  };
}
