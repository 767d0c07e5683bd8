import { button } from '../engine';
import { tint } from '../ui/kit';

/** A heart with the number of likes that a player has. A tap adds one. */
export const likeButton = (x: number, y: number) =>
  button('248_json.like', {
    ...{ x, y, width: 88, height: 32 },
    labelStyle: { x: 30, width: 52, height: 32, size: 18, bold: true, color: tint.cream },
  });
