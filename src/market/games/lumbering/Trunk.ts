import { Container, ease, stopTweens, tween } from '../../../engine';
import type { scg1TreeListVo } from '../ShiChangGameData';
import { ShiChangGame1Render1 } from './ShiChangGame1Render1';

/** Height of a piece. */
const PIECE = 140;
/** How many pieces show, even above the game on the tallest phones. */
const IN_VIEW = 9;
const [FALL, FLIGHT] = [130, 420];

/** The trunk, with its foot at 0, 0. When the lowest piece flies off, all others come down. */
export class Trunk extends Container {
  private pieces: ShiChangGame1Render1[] = [];
  private readonly stack = this.addChild(new Container());
  private nodes: readonly scg1TreeListVo[] = [];
  /** How many pieces are cut. */
  private cut = 0;

  show(nodes: readonly scg1TreeListVo[], cut: number): void {
    this.nodes = nodes;
    this.cut = cut;
    this.stack.removeChildren();
    stopTweens(this.stack);
    this.stack.y = 0;
    this.pieces = Array.from({ length: IN_VIEW }, (_, i) => this.grow(i));
  }

  private grow(place: number): ShiChangGame1Render1 {
    const piece = new ShiChangGame1Render1();
    piece.data = this.nodes[this.cut + place];
    piece.y = -PIECE * (place + 0.5);
    return this.stack.addChild(piece);
  }

  /** Takes out the lowest piece. With 1 it flies to the right, with -1 to the left. */
  chop(side: -1 | 1): void {
    const lowest = this.pieces.shift();
    if (!lowest) return;
    this.cut++;
    this.addChild(lowest);
    lowest.y = -PIECE / 2;
    tween(lowest).to({ x: 520 * side, rotation: 260 * side }, FLIGHT);
    tween(lowest)
      .to({ y: lowest.y - 120 }, FLIGHT * 0.45, ease.quadOut)
      .to({ y: lowest.y + 40 }, FLIGHT * 0.55, ease.quadIn)
      .call(() => lowest.detach());

    for (const piece of this.pieces) piece.y += PIECE;
    this.pieces.push(this.grow(IN_VIEW - 1));
    stopTweens(this.stack);
    this.stack.y = -PIECE;
    tween(this.stack).to({ y: 0 }, FALL, ease.quadIn);
  }
}
