import { whileOnStage } from '../../core/mvc/life';
import { type DisplayObject, offFrame, onFrame, type Point, Shape, type TouchInput } from '../../engine';

const COLOR = 0xffffff;
const WIDEST = 10;
/** How many frames a piece of the trail stays. */
const LIFE = 7;
/** The place where the trail is widest, as a share of its length. */
const THICK = 3 / 5;

interface Piece {
  from: Point;
  to: Point;
  left: number;
}

/** Draws the trail of a finger that swipes over an area. While the finger moves, `swiped` runs at every other frame. */
export class DrawLine extends Shape {
  private pieces: Piece[] = [];
  private last: Point | null = null;
  private count = 0;
  private swiped = () => {};

  constructor() {
    super();
    this.touchEnabled = false;
    const stop = () => {
      offFrame(this.step, this);
      this.pieces = [];
      this.last = null;
      this.clear();
    };
    whileOnStage(this, () => onFrame(this.step, this), stop);
  }

  follow(area: DisplayObject, swiped: () => void): void {
    this.swiped = swiped;
    const lift = () => {
      this.last = null;
    };
    area.on('begin', ({ stageX, stageY }: TouchInput) => {
      this.last = this.fromStage(stageX, stageY);
    });
    area.on('move', ({ stageX, stageY }: TouchInput) => {
      if (!this.last) return;
      const to = this.fromStage(stageX, stageY);
      if (to) this.pieces.push({ from: this.last, to, left: LIFE });
      this.last = to;
    });
    area.on('end', lift).on('endOutside', lift);
  }

  private step(): void {
    this.clear();
    if (this.pieces.length === 0) return;
    const swell = this.pieces.length * THICK;
    this.pieces.forEach(({ from, to }, i) => {
      const share = i < swell ? i / swell : (this.pieces.length - i) / (this.pieces.length - swell);
      this.line([from.x, from.y, to.x, to.y], WIDEST * share, COLOR);
    });
    for (const piece of this.pieces) piece.left--;
    this.pieces = this.pieces.filter(({ left }) => left > 0);
    this.count++;
    if (this.pieces.length > 1 && this.count % 2 === 0) this.swiped();
  }
}
